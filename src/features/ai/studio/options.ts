// What a job can be asked for. The ids are the values that the AI service takes.

export const FLASHCARD_COUNTS = [5, 10, 15, 20];

/**
 * The ids are also the keys of the card's words and dots in cardRules. One added only here would
 * show up there as its raw id, with two dots lit.
 */
export const FLASHCARD_DIFFICULTIES = [
  { id: "basic", name: "Básico", description: "Definiciones y conceptos fundamentales" },
  { id: "intermediate", name: "Intermedio", description: "Mecanismos y relaciones" },
  { id: "advanced", name: "Avanzado", description: "Casos clínicos y diagnósticos" },
];

/**
 * Finds a name by id: "advanced" gives "Avanzado".
 */
export const DIFFICULTY_LABELS = new Map(FLASHCARD_DIFFICULTIES.map(({ id, name }) => [id, name]));

/**
 * The const assertion keeps ids and icon names as literal types instead of plain strings.
 */
export const INFOGRAPHIC_TEMPLATES = [
  {
    id: "sections",
    name: "Secciones",
    description: "Información organizada en secciones temáticas",
    icon: "view-grid-outline",
  },
  {
    id: "timeline",
    name: "Línea de tiempo",
    description: "Pasos o eventos en secuencia",
    icon: "chart-timeline-variant",
  },
  { id: "comparison", name: "Comparación", description: "Comparar dos conceptos o tratamientos", icon: "compare" },
  { id: "stats", name: "Estadísticas", description: "Datos y cifras clave", icon: "chart-bar" },
] as const;

export const INFOGRAPHIC_ASPECT_RATIOS = [
  { id: "9:16", name: "Vertical" },
  { id: "3:4", name: "Documento" },
  { id: "1:1", name: "Cuadrada" },
  { id: "4:3", name: "Diapositiva" },
  { id: "16:9", name: "Panorámica" },
];

export const INFOGRAPHIC_COLOR_SCHEMES = [
  { id: "green", name: "Verde", hex: "#4ade80" },
  { id: "blue", name: "Azul", hex: "#60a5fa" },
  { id: "purple", name: "Violeta", hex: "#c084fc" },
  { id: "red", name: "Rojo", hex: "#f87171" },
  { id: "teal", name: "Turquesa", hex: "#2dd4bf" },
  { id: "orange", name: "Naranja", hex: "#fb923c" },
];

/**
 * Each value must be one that the lists above offer, or the sheet would open on a choice it
 * doesn't list.
 */
export const DEFAULT_CHOICES = {
  count: 10,
  difficulty: "intermediate",
  template: "sections",
  aspectRatio: "1:1",
  colorScheme: "green",
};

/**
 * Its ids are plain strings, since the defaults have no const assertion, so the compiler won't
 * catch a misspelt one.
 */
export type Choices = typeof DEFAULT_CHOICES;
