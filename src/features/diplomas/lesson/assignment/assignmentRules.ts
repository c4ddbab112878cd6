const MOST_BYTES = 10 * 1024 * 1024;

export const AWAITING_GRADE = "pending-evaluation";
export const GRADED = "graded";

export const validateFileSize = (bytes: number | undefined) => bytes !== undefined && bytes <= MOST_BYTES;

/** A lesson holds one object for each extension. A slash in the extension would file it in another folder. */
export function assignmentFileName(lessonId: string, pickedName: string): string {
  const extension = pickedName.slice(pickedName.lastIndexOf(".") + 1).replace(/[/\\]/g, "_");
  return `lessons/${lessonId}/assignment.${extension}`;
}

export function statusLabel(status: string | null): string {
  if (status === GRADED) return "Calificado";
  return status === AWAITING_GRADE ? "Pendiente de evaluar" : "Sin enviar";
}
