/**
 * Holds the steps of an application in order, with their texts, and reads a step number from a
 * route. A step is known by its place here, so adding or moving an entry changes what existing
 * numbers mean.
 */
export const applicationSteps = [
  { title: "Solicitud enviada", description: "Hemos recibido tu solicitud y está en cola para procesamiento." },
  { title: "En revisión", description: "Tu solicitud está siendo analizada por nuestro equipo." },
  { title: "Aprobación de solicitud", description: "Estamos esperando la aprobación de tu solicitud." },
  { title: "Entrega de documentos", description: "Por favor, entrega los documentos necesarios para continuar." },
  {
    title: "Aprobación de documentos",
    description: "Tus documentos están siendo verificados para la aprobación final.",
  },
] as const;

/** The step, counted from 1, that a route parameter names. */
export function readStep(parameter: string | undefined): number {
  // A missing or wordy parameter becomes NaN and ends at 1, as does "2.5". Whole numbers are
  // clamped: "0" gives 1, "9" gives 5.
  const step = Number(parameter);
  return Number.isInteger(step) ? Math.min(Math.max(step, 1), applicationSteps.length) : 1;
}
