/*
 * Gathers the motifs into one table and finds the one that a list of words asks for. The table
 * pairs a drawing function with Spanish word beginnings and, for some, a flag that allows freer
 * framing. The lookup and the plain list of entries both derive from the table, so a new motif
 * needs only its import and its entry there.
 */
import type { Motif } from "../pen";
import { bowel, gallbladder, kidney, liver, pancreas, stomach, uterus } from "./abdomen";
import { ecg, heart, lungs, radiograph, thyroid, vessel } from "./chest";
import { book, lecture, microphone, stethoscope } from "./classroom";
import { brain, eye, neuron } from "./head";
import { cells, dna, medicine, microbe } from "./laboratory";
import { hip, knee, spine } from "./skeleton";
import { instruments, lamp, scalpel, suture } from "./theatre";

interface Entry {
  draw: Motif;
  /** Beginnings of the Spanish words that ask for this motif, as its own name does. */
  stems: string;
  /** Organs can be turned, cropped and operated on; furniture stands upright. */
  organ?: true;
}

/**
 * Order matters, since the first entry that matches a word wins. Stems are split on single spaces,
 * so an empty list or a doubled space would yield an empty stem, which every word begins with.
 * Stems carry no capitals or accents, so words must arrive in that form: "corazón" would miss
 * "corazon". Using satisfies checks the entries while keeping their exact keys.
 */
export const MOTIFS = {
  heart: { draw: heart, stems: "corazon cardi coronari valvul infarto", organ: true },
  lungs: { draw: lungs, stems: "pulmon neumo respira asma epoc torac ventila", organ: true },
  thyroid: { draw: thyroid, stems: "tiroid cuello traque endocrin", organ: true },
  vessel: { draw: vessel, stems: "vascul arteri sangre tromb hemat aort", organ: true },
  liver: { draw: liver, stems: "higado hepat cirrosis", organ: true },
  gallbladder: { draw: gallbladder, stems: "vesicula colecist biliar", organ: true },
  stomach: { draw: stomach, stems: "estomago gastr esofag bariatr", organ: true },
  bowel: { draw: bowel, stems: "intestin colon colectom apendic abdom digest", organ: true },
  pancreas: { draw: pancreas, stems: "pancrea diabet", organ: true },
  kidney: { draw: kidney, stems: "rinon renal nefr urolog", organ: true },
  uterus: { draw: uterus, stems: "utero gineco obstetr embarazo", organ: true },
  brain: { draw: brain, stems: "cerebr neurolog ictus crane", organ: true },
  neuron: { draw: neuron, stems: "nervio sinapsis dolor", organ: true },
  eye: { draw: eye, stems: "ojo oftalm retin catarata", organ: true },
  knee: { draw: knee, stems: "bone hueso rodilla ortoped fractura", organ: true },
  hip: { draw: hip, stems: "cadera pelvis", organ: true },
  spine: { draw: spine, stems: "columna lumbar vertebr", organ: true },
  cells: { draw: cells, stems: "celula onco cancer histolog", organ: true },
  dna: { draw: dna, stems: "adn genet genom", organ: true },
  microbe: { draw: microbe, stems: "virus bacteri infec sepsis vacuna", organ: true },
  medicine: { draw: medicine, stems: "farmac antibiotic medicamento", organ: true },
  ecg: { draw: ecg, stems: "electrocardio arritmia monitor urgencia" },
  radiograph: { draw: radiograph, stems: "radiograf radiolog rayos" },
  instruments: { draw: instruments, stems: "laparoscop instrument" },
  scalpel: { draw: scalpel, stems: "bisturi cirugia" },
  suture: { draw: suture, stems: "sutura herida hernia" },
  lamp: { draw: lamp, stems: "quirofano anestesi" },
  stethoscope: { draw: stethoscope, stems: "estetoscopio consulta guardia pediatr" },
  lecture: { draw: lecture, stems: "conferencia sesion clase" },
  book: { draw: book, stems: "libro lectura evidencia" },
  microphone: { draw: microphone, stems: "podcast episod microfono" },
} satisfies Record<string, Entry>;

/**
 * Stays a union of the exact names because the table is not annotated as a Record, which would
 * widen its keys to string.
 */
export type MotifName = keyof typeof MOTIFS;

/**
 * The wider type makes organ readable on any entry, including those that leave it out. Table order
 * is kept, and the lookup relies on it.
 */
const entries: [string, Entry][] = Object.entries(MOTIFS);

/**
 * Holds the same entry objects as the table, without their names.
 */
export const ANY_MOTIF = entries.map(([, entry]) => entry);

/** The last word that names a motif wins, so a file name outranks its folders. */
export function findMotif(words: string[]): Entry | undefined {
  // toReversed works on a copy, so the caller's array keeps its order. Given "corazon" and then
  // "libro", the book is found first and the heart is never tried.
  for (const word of words.toReversed()) {
    // A name must equal the whole word, while a stem only has to begin it: "cardiologia" reaches
    // the heart through "cardi", but "electrocardiograma" does not, and goes to the ecg.
    const found = entries.find(
      ([name, { stems }]) => word === name || stems.split(" ").some((stem) => word.startsWith(stem)),
    );
    // Stops at the first hit; index 1 is the entry, since the pair holds the name first.
    if (found) return found[1];
  }
  // Reached when the list is empty or no word matches, so callers need a choice of their own for
  // that case.
  return undefined;
}
