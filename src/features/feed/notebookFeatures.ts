/*
 * Supplies the wording, accent colour and video file name of each notebook feature, and finds the
 * wording that belongs to a title. An entry holds its display text and its lookup label in one
 * object, so a title equal to a label gets that whole entry back, and a title without a match gets
 * the general text.
 */
import type MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";

export const TEAL = "#00eace";
export const VIOLET = "#b9a6ff";
export const AMBER = "#ffc36b";
export const RED = "#ff7b7b";

type Copy = { accent: string; eyebrow: string; headline: string; benefit: string };
/**
 * The label is also the key that featureCopy compares, so changing it changes which titles find
 * the entry.
 */
type Feature = Copy & { label: string; icon: keyof typeof MaterialCommunityIcons.glyphMap; file: string };

/** The notebook features that have a demo video, with what its sheet says of each. */
export const NOTEBOOK_FEATURES: Feature[] = [
  {
    label: "Chats",
    icon: "message-text-outline",
    file: "chat.mp4",
    accent: TEAL,
    eyebrow: "CHAT IA",
    headline: "Consulta con\ntu tutor IA",
    benefit: "Citas de más de 40 M de artículos científicos.",
  },
  {
    label: "Flashcards",
    icon: "cards-outline",
    file: "flashcards.mp4",
    accent: VIOLET,
    eyebrow: "FLASHCARDS",
    headline: "Memoriza con\nrepaso inteligente",
    benefit: "Generadas automáticamente desde tus apuntes.",
  },
  {
    label: "Infografías",
    icon: "image-text",
    file: "infografias.mp4",
    accent: AMBER,
    eyebrow: "INFOGRAFÍAS",
    headline: "Entiende cada tema\nde un vistazo",
    benefit: "Al instante, sobre cualquier concepto clínico.",
  },
  {
    label: "Pacientes",
    icon: "account-heart-outline",
    file: "paciente.mp4",
    accent: RED,
    eyebrow: "CASOS CLÍNICOS",
    headline: "Razona como\nun residente",
    benefit: "Pacientes simulados con labs y signos vitales.",
  },
  {
    label: "Podcasts",
    icon: "podcast",
    file: "podcast.mp4",
    accent: "#57c66b",
    eyebrow: "PODCASTS",
    headline: "Aprende\nescuchando",
    benefit: "Episodios generados desde tu temario.",
  },
];

const GENERAL_COPY: Copy = {
  accent: TEAL,
  eyebrow: "CUADERNO IA",
  headline: "Así funciona\nen tu cuaderno",
  benefit: "Diseñado para estudiantes de medicina.",
};

/**
 * The match is exact, capitals and accents included: "Chats" finds the entry with the eyebrow
 * "CHAT IA", while "chats" or undefined gets GENERAL_COPY. The result is the shared object itself,
 * not a copy, so callers must not alter it.
 */
export const featureCopy = (title: string | undefined): Copy =>
  NOTEBOOK_FEATURES.find(({ label }) => label === title) ?? GENERAL_COPY;
