// The text shown is the text stored, so a changed spelling orphans stored profiles. "" means no choice.

export const ozmiGenres: readonly string[] = ["", "Femenino", "Masculino", "Prefiero no decir"];

export const ozmiAcademicGrades: readonly string[] = [
  "",
  "Estudiante",
  "Licenciatura",
  "Técnico",
  "Residente",
  "Especialidad",
  "Maestría",
  "Doctorado",
];
