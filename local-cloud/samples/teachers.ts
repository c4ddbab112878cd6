/*
 * Holds the sample teachers and stores each of them as a Teacher record. The table's key is what
 * ties things together: the record's id and the folder of the avatar are both made from it. Other
 * samples can refer to a teacher through the exported key type and `teacherId`, without looking up
 * the record.
 */
import type { Cloud } from "../cloud";
import { file } from "./builders/files";

/**
 * Gives all entries one shape, with `licence` present even when it is left out. It is then
 * undefined, as for `zamudio`, and so is that record's `medical_id`.
 */
const teacher = (name: string, specialty: string, about: string, licence?: string) => ({
  name,
  specialty,
  about,
  licence,
});

/**
 * Changing a key changes the teacher's id and avatar path, so links made from the old key would no
 * longer match. Changing a name leaves the id alone. The table has no type annotation on purpose
 * of its keys: one such as `Record<string, …>` would widen `TeacherKey` to any string.
 */
export const TEACHERS = {
  lozano: teacher(
    "Dra. Renata Lozano Ibarra",
    "Cirugía general",
    "Cirujana general con alta especialidad en cirugía endoscópica. Dirige el centro de simulación del Hospital General del Valle y ha formado a más de doscientos residentes.",
    "7418532",
  ),
  villasenor: teacher(
    "Dr. Andrés Villaseñor Paz",
    "Cirugía digestiva",
    "Cirujano del aparato digestivo, dedicado a la cirugía hepatobiliar y colorrectal de mínima invasión.",
    "5620914",
  ),
  quiroga: teacher(
    "Dr. Mateo Quiroga Salas",
    "Cirugía cardiotorácica",
    "Cirujano cardiotorácico con veinte años de experiencia en reparación valvular y cirugía videoasistida.",
    "4871206",
  ),
  ferrer: teacher(
    "Dra. Camila Ferrer Ocampo",
    "Ginecología y Obstetricia",
    "Ginecóloga y obstetra. Coordina el equipo de respuesta a emergencias obstétricas de la Clínica Santa Aurelia.",
    "8035771",
  ),
  ugalde: teacher(
    "Dr. Joaquín Ugalde Rey",
    "Urología",
    "Urólogo especializado en endourología y trasplante renal.",
    "6394058",
  ),
  bermejo: teacher(
    "Dr. Sebastián Bermejo Lara",
    "Traumatología y Ortopedia",
    "Ortopedista dedicado a la artroscopia y al reemplazo articular.",
    "7752340",
  ),
  alcantara: teacher(
    "Dra. Irene Alcántara Gil",
    "Neurocirugía",
    "Neurocirujana vascular y de columna, y profesora de neuroanatomía.",
    "6128493",
  ),
  zamudio: teacher(
    "Dra. Elisa Zamudio Parra",
    "Oftalmología",
    "Oftalmóloga con formación en segmento anterior y retina.",
  ),
  olmedo: teacher(
    "Dr. Rafael Olmedo Tapia",
    "Cirugía vascular",
    "Angiólogo y cirujano endovascular, al frente de una clínica de salvamento de extremidades.",
    "5507619",
  ),
  carranza: teacher(
    "Dra. Natalia Carranza Puig",
    "Cirugía de cabeza y cuello",
    "Cirujana de cabeza y cuello, con especial interés en tiroides y vía aérea.",
    "8246105",
  ),
  beltran: teacher(
    "Dra. Adriana Beltrán Soler",
    "Cardiología",
    "Cardióloga clínica del Instituto Cardiovascular del Altiplano. Enseña electrocardiografía desde hace quince años.",
    "6903184",
  ),
  navarrete: teacher(
    "Dr. Emilio Navarrete Roca",
    "Neumología",
    "Neumólogo e intensivista, instructor de ventilación mecánica.",
    "7180462",
  ),
  duarte: teacher(
    "Dra. Ximena Duarte Leal",
    "Medicina interna",
    "Internista y jefa de enseñanza. Su tema favorito es el razonamiento clínico.",
    "8461927",
  ),
  pizarro: teacher(
    "Dr. Gonzalo Pizarro Mena",
    "Urgencias",
    "Urgenciólogo e instructor de reanimación avanzada y ecografía a pie de cama.",
    "9024753",
  ),
  solorzano: teacher(
    "Dra. Teresa Solórzano Vidal",
    "Pediatría",
    "Pediatra de urgencias y divulgadora de la salud infantil.",
    "5938210",
  ),
  echeverri: teacher(
    "Dr. Martín Echeverri Luna",
    "Neurología",
    "Neurólogo vascular y coordinador de una red regional de atención al ictus.",
  ),
  montalvo: teacher(
    "Mtra. Elisa Montalvo Cruz",
    "Enfermería",
    "Enfermera con maestría en administración de hospitales. Dirige la división de enfermería del Hospital General del Valle.",
  ),
  arce: teacher(
    "Dra. Julia Arce Benavides",
    "Infectología",
    "Infectóloga, responsable de un programa de optimización de antimicrobianos.",
    "7619038",
  ),
  cifuentes: teacher("Dr. Iván Cifuentes Mar", "Radiología e imagen", "Radiólogo de tórax y de urgencias.", "8873164"),
};

/**
 * Follows the table: a new entry extends it, and a misspelt key fails the type check.
 */
export type TeacherKey = keyof typeof TEACHERS;

/**
 * Accepts any string, because `Object.entries` below gives its keys as plain strings. Callers that
 * want their key checked should type it as `TeacherKey`. For `lozano` the result is
 * `docente-lozano`.
 */
export const teacherId = (key: string) => `docente-${key}`;

export function addTeachers(cloud: Cloud) {
  // The specialty isn't taken from the entry, so it stays in the table and isn't written to the
  // Teacher record.
  for (const [key, { name, about, licence }] of Object.entries(TEACHERS)) {
    // The avatar's file name depends on how the name begins: `lozano`, with "Dra.", gets
    // `teachers/lozano/avatar-dra.webp`, and `villasenor`, with "Dr.", gets
    // `teachers/villasenor/avatar-dr.webp`. A new entry needs its title at the very start of the
    // name for this to work.
    cloud.records.put("Teacher", {
      id: teacherId(key),
      type: "Teacher",
      name,
      about_author: about,
      medical_id: licence,
      avatar: file(cloud, `teachers/${key}/avatar-${name.startsWith("Dra.") ? "dra" : "dr"}.webp`),
    });
  }
}
