const LessonTypes = new Map([
  ["video", { name: "Video" }],
  ["qia", { name: "Video interactivo" }],
  ["assignment", { name: "Actividad" }],
  ["text", { name: "Lectura" }],
  ["live", { name: "Sesión en vivo" }],
  ["quiz", { name: "Cuestionario" }],
  ["foro", { name: "Foro" }],
  ["download", { name: "Lectura" }],
]);

/** Undefined for a type that the app does not know. */
export const lessonTypeName = (type: string | null | undefined) => LessonTypes.get(type ?? "")?.name;
