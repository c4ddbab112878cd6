/*
 * Stores the sample games and everything below them. Each entry of `GAMES` becomes a catalogue
 * item, then a program of type "InteractiveGame", and then the module, lesson and video records
 * that `moduleRecords` derives from the item's id. The place of an entry in the list sets its
 * likes, so moving one changes the ranking. The player's runs come last and point at lessons of
 * two of these games by ids worked out separately.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import type { UnknownRecord } from "../../../src/lib/json";
import type { Cloud } from "../../cloud";
import { type CatalogRow, catalogItem } from "../builders/catalogItem";
import { addProgram } from "../builders/courses";
import { addCertificateTemplate } from "../builders/pdf";
import { ids } from "../ids";
import { oneRightOption, severalRightOptions } from "./chapters/chooseOptions";
import { finalEvaluation } from "./chapters/finalEvaluation";
import { moduleRecords, type SampleChapter, type SampleModule } from "./gameRecords";
import { addPlayerRuns } from "./playerRuns";
import { SHOWCASE_MODULES } from "./showcase";

interface Game {
  /**
   * The fifth value, where present, is an id from `ids.game`. Games that nothing else refers to go
   * without it.
   */
  row: CatalogRow;
  modules: SampleModule[];
  /** Gives the game a certificate template. */
  certified?: boolean;
  /**
   * Merged into the product's settings, before the certificate template.
   */
  settings?: UnknownRecord;
  /**
   * Product fields that replace those `addGames` works out.
   */
  more?: Partial<NewRecords["Product"]>;
}

/** Fitted to the gaps of the sample template. */
const PLACED_FIELDS = {
  certificate_fields: [
    { key: "name", x: 561, y: 335, size: 38, color: "#00FFD1" },
    { key: "date", x: 675, y: 610, align: "left" },
    { key: "grade", x: 977, y: 293, align: "left" },
    { key: "identification", x: 561, y: 140, size: 11 },
    { key: "id", x: 561, y: 120, size: 11 },
    { key: "qr", x: 930, y: 70, size: 120 },
  ],
};

/**
 * Passed as `more`, so the null `subtitle` replaces the one that `addGames` takes from the
 * description.
 */
const NOTHING_TO_SHOW = {
  subtitle: null,
  specialty: null,
  feed_mobile_img: null,
  feed_desktop_img: null,
  square_thumbnail: null,
  banner_mobile_img: null,
};

/**
 * One module with the given chapter first and the evaluation second. `evaluationOf` in the
 * player's runs counts on the evaluation being lesson 2, so a chapter added before it would make
 * those runs point elsewhere.
 */
const short = (title: string, chapter: SampleChapter = oneRightOption): SampleModule[] => [
  { title, settings: { subtitle: "Un caso y su evaluación" }, chapters: [chapter, finalEvaluation] },
];

/** From the most liked down. */
const GAMES: Game[] = [
  {
    row: [
      "Código infarto",
      "beltran",
      "heart",
      "Acompaña a un paciente con dolor torácico desde el triaje hasta el alta.",
      ids.game.showcase,
    ],
    modules: SHOWCASE_MODULES,
    certified: true,
    settings: PLACED_FIELDS,
  },
  {
    row: ["Dolor torácico", "pizarro", "radiograph", "Descarta primero lo que mata.", ids.game.placedCertificate],
    modules: short("En la sala de choque"),
    certified: true,
    settings: { ...PLACED_FIELDS, certificateTitle: "Constancia en dolor torácico" },
  },
  {
    row: ["Diez minutos", "beltran", "ecg", "Del primer trazo a la decisión.", ids.game.fixedCertificate],
    modules: short("El primer trazo"),
    certified: true,
  },
  {
    row: ["Riesgo cardiovascular", "duarte", "vessel", "Lo que sí se puede cambiar.", ids.game.noTemplate],
    modules: short("Antes del infarto", severalRightOptions),
  },
  {
    row: ["Primer contacto", "duarte", "stethoscope", "Un infarto en tu consultorio.", ids.game.partner],
    modules: short("En el consultorio"),
    settings: { extSource: "ZPR" },
  },
  {
    row: ["Botiquín coronario", "beltran", "medicine", "Qué dar, cuándo y a quién no."],
    modules: short("Los primeros fármacos"),
  },
  {
    row: ["Guardia de noche: el paciente de la cama cuatro", "pizarro", "lamp", "Son las tres y suena el monitor."],
    modules: short("La llamada"),
  },
  {
    row: ["Repaso exprés", "duarte", "book", "Cinco preguntas antes del examen.", ids.game.bare],
    modules: short("Repaso"),
    more: NOTHING_TO_SHOW,
  },
  { row: ["Arritmias", "beltran", "ecg", "Un juego aún en preparación.", ids.game.noModules], modules: [] },
  {
    row: ["Borrador de juego", "beltran", "heart", "Aún sin publicar.", ids.game.unpublished],
    modules: short("Borrador"),
    more: { status: 0, likes: 999 },
  },
];

export function addGames(cloud: Cloud, now: Date) {
  for (const [place, { row, modules, certified, settings, more }] of GAMES.entries()) {
    // Likes fall by 35 with each place: 480 for the first game, 445 for the second and 165 for the
    // tenth. A fifteenth entry would go below zero.
    const item = { ...catalogItem("juego", now, place, row), likes: 480 - place * 35 };
    // For a game that is not certified this is undefined, and spreading it below adds no key to
    // the settings.
    const template = certified && addCertificateTemplate(cloud, `${item.id}/certificado.pdf`, item.title);
    // `more` is spread last so that its fields win over `subtitle` and `settings`. A `settings` in
    // it would replace the whole JSON text, template included.
    addProgram(cloud, item, "InteractiveGame", [], {
      subtitle: item.description,
      settings: JSON.stringify({ ...settings, ...(template && { certificate_template: template }) }),
      ...more,
    });
    // An empty list of modules gives no records, which leaves "Arritmias" with its product alone.
    for (const [name, fields] of moduleRecords(item.id, modules)) cloud.records.put(name, fields);
  }
  addPlayerRuns(cloud, now);
}
