/*
 * Describes the recorded speech samples and reads them from disk. Each recording ties a file name
 * to its speaker and its spoken text, so callers can send the words and the sound together.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { MEDIA_FOLDER } from "../video/clips";

export const SPEECH_FOLDER = join(MEDIA_FOLDER, "speech");

export const VOICES = { Elena: "es-419+f3", Marcos: "es-419+m3" };

export interface Recording {
  file: string;
  speaker: keyof typeof VOICES;
  text: string;
}

export const READ_ALOUD: Recording = {
  file: "read-aloud.mp3",
  speaker: "Elena",
  text: "Esta es una lectura de muestra. Con el servicio real escucharías aquí la respuesta completa.",
};

/**
 * Order matters: position sets both the file number and the speaker. The first line is
 * podcast-1.mp3 by Elena, the second podcast-2.mp3 by Marcos, and so on in turn. Inserting a line
 * shifts all the later ones to another file and voice.
 */
const PODCAST_LINES = [
  "Te damos la bienvenida a este repaso. Hoy hablamos de la apendicitis aguda, la causa más frecuente de abdomen agudo quirúrgico. Marcos, ¿cómo llega el paciente?",
  "Casi siempre cuenta la misma historia. El dolor empieza alrededor del ombligo y, en unas horas, migra a la fosa iliaca derecha. Pierde el apetito, tiene náusea y después aparece la fiebre. Ese orden es una gran pista.",
  "Y si la historia no es tan clara, ¿qué estudio pedimos primero?",
  "La escala de Alvarado ayuda a estimar el riesgo. En niños y embarazadas empezamos con ultrasonido. En los demás adultos, la tomografía es el estudio más preciso. Y nunca hay que olvidar la prueba de embarazo.",
  "El tratamiento de elección es la apendicectomía laparoscópica, con una dosis de antibiótico antes de la incisión. Y un mito que conviene desterrar: la analgesia no oculta el diagnóstico.",
  "Exacto. Quédate con tres ideas: el dolor que migra, la imagen según el paciente y la cirugía a tiempo. Hasta el próximo repaso.",
];

export const PODCAST = PODCAST_LINES.map(
  (text, index): Recording => ({ file: `podcast-${index + 1}.mp3`, speaker: index % 2 ? "Marcos" : "Elena", text }),
);

/**
 * Reads the file again at each call and blocks meanwhile; a missing file throws.
 */
export function audioOf({ file }: Recording): Buffer {
  return readFileSync(join(SPEECH_FOLDER, file));
}
