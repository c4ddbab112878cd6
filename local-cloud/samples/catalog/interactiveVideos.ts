/*
 * Turns one surgery, one talk and one webinar into interactive videos and gives one viewer a
 * history with them. For each entry of `VIDEOS` the cases get times and become an evaluation,
 * whose id is written to the product's record, and then chapters and flash cards are added under
 * the same product. The records are updated, not created, so the surgeries, talks and webinars
 * must be added first. Two surgeries also receive references that lead to no visible text.
 */
import type { Cloud } from "../../cloud";
import { CLIP_SECONDS } from "../../video/clips";
import { accounts } from "../accounts";
import { addProgress } from "../builders/activity";
import { addJson } from "../builders/files";
import { addEvaluation, type CaseRow } from "../builders/quizzes";
import { paragraph } from "../builders/richText";
import { addChapters, addFlashCards, type FlashCardRow } from "../builders/videos";
import { caseId, ids, quizId } from "../ids";
import { sponsorLink } from "../organisations";
import { CASES } from "./cases";

/** Stored out of order, with the second as text and as a number. A fourth case has none and is never asked. */
const TIMING = [{ time: 45, duration: 15 }, { time: "15", duration: 20 }, { time: 75, duration: 15 }, { time: "" }];

/**
 * One product with what gets attached to it. `record` names the table to update and `productType`
 * is what chapters, cards and progress are filed under. They are separate because they can differ:
 * the webinar lives in "Product" but has the type "Webinar".
 */
interface InteractiveVideo {
  record: "Surgery" | "Talk" | "Product";
  productID: string;
  productType: string;
  chapters: [string, string, string];
  cases: CaseRow[];
  cards: FlashCardRow[];
}

// biome-ignore format: one card to a line
const VIDEOS: InteractiveVideo[] = [
  {
    record: "Surgery",
    productID: ids.surgery.interactive,
    productType: "Surgery",
    chapters: ["Anatomía y abordaje", "Disección", "Revisión y cierre"],
    cases: CASES.abdomen.slice(0, 4),
    cards: [
      { front: "¿Cómo se localiza la base del apéndice?", back: "Siguiendo las tenias del ciego hasta el punto en que convergen.", hidden: "Las tres tenias convergen en la base apendicular.", frontPicture: "bowel", backPicture: "bowel-operated" },
      { front: "¿De dónde nace la arteria apendicular?", back: "De la arteria ileocólica, rama de la mesentérica superior.", hidden: "La arteria apendicular corre por el mesoapéndice.", frontPicture: "vessel" },
      { front: "¿Qué presión de neumoperitoneo se usa?", back: "De 12 a 15 mmHg de CO₂, la menor que permita ver bien." },
      { front: "TA <90 mmHg & taquicardia al insuflar: ¿qué haces?", back: "Detén la insuflación y libera el neumoperitoneo. Avisa al anestesiólogo, coloca al paciente en posición neutra y administra oxígeno al 100 %. Descarta en orden una lesión vascular con el trócar, una embolia gaseosa y un neumotórax. Si la presión no se recupera en segundos o hay sangre en la cavidad, convierte a laparotomía sin demora y comprime el punto de sangrado mientras llega la ayuda.", hidden: "Ante un colapso, lo primero es desinsuflar." },
    ],
  },
  {
    record: "Talk",
    productID: ids.talk.interactive,
    productType: "Talk",
    chapters: ["Reconocer el ictus", "Imagen urgente", "Reperfusión"],
    cases: CASES.stroke,
    cards: [
      { front: "¿Qué presión permite trombolizar?", back: "Menos de 185/110 mmHg.", hidden: "Controlar la presión antes de la trombólisis.", frontPicture: "brain" },
      { front: "¿Qué es la penumbra?", back: "Tejido isquémico que aún puede salvarse si se restablece el flujo.", hidden: "La reperfusión rescata la penumbra.", backPicture: "neuron" },
    ],
  },
  {
    record: "Product",
    productID: ids.webinar.interactive,
    productType: "Webinar",
    chapters: ["Causas que matan", "El electrocardiograma", "Decidir el destino"],
    cases: CASES.ecg.slice(0, 3),
    cards: [
      { front: "¿En cuánto tiempo debe leerse el primer ECG?", back: "En los primeros 10 minutos desde el contacto médico.", hidden: "ECG en menos de 10 minutos.", frontPicture: "ecg", backPicture: "heart" },
      { front: "¿Qué derivaciones se añaden en un infarto inferior?", back: "Las derechas, V3R y V4R, y las posteriores, de V7 a V9.", hidden: "Buscar extensión derecha y posterior." },
    ],
  },
];

export function addInteractiveVideos(cloud: Cloud) {
  // After the named fields are taken out, `owner` holds exactly `productID` and `productType`, the
  // pair that chapters and cards expect. A new field on `InteractiveVideo` would slip into `owner`
  // unless it is named here too.
  for (const { record, chapters, cases, cards, ...owner } of VIDEOS) {
    // Pairs cases with times by position, so the second case is asked first, at "15", then the
    // first at 45 and the third at 75. A case past the fourth would find no entry, and spreading
    // `undefined` adds nothing, so it would stay without a time. The shared `CASES` rows are
    // copied, not changed.
    const timed = cases.map((one, index) => ({ ...one, ...TIMING[index] }));
    const quizID = addEvaluation(cloud, owner.productID, "Preguntas del video", timed);
    // Needs the id from the line before, so the evaluation comes first. The update relies on a
    // record put earlier, such as the surgery from `addSurgeries`.
    cloud.records.update(record, owner.productID, { version: 2, quizID, enterprise_link: sponsorLink(cloud) });
    // The starts 0, 30 and 65 put one timed question in each chapter: 15 in the first, 45 in the
    // second and 75 in the third. Check both lists when moving either.
    addChapters(
      cloud,
      owner,
      [
        [0, chapters[0]],
        [30, chapters[1]],
        [65, chapters[2]],
      ],
      CLIP_SECONDS.surgery,
    );
    addFlashCards(cloud, owner, cards);
  }
  // Comes after the loop because the stored answers refer to the surgery's quiz, which the loop
  // creates.
  addReturningViewer(cloud);

  // Two items whose references show nothing: a document left empty, and one that is not in storage.
  const blank = addJson(cloud, `${ids.surgery.noTeachers}/referencias.json`, [paragraph("")]);
  cloud.records.update("Surgery", ids.surgery.noTeachers, { reference: blank });
  // Copies the reference of the blank document but swaps its key for one under which nothing is
  // stored here. The spread leaves `blank` as it is, so the other surgery still points to the
  // empty document.
  cloud.records.update("Surgery", ids.surgery.noDoctor, { reference: { ...blank, key: "extraviadas.json" } });
}

/** `accounts.otherArea` left the surgery just before its second question, the talk at its start and the session at its end. */
function addReturningViewer(cloud: Cloud) {
  const userId = accounts.otherArea.email;
  // Despite its name, `current_minute` holds seconds here: 43 is two seconds before the question
  // at 45. The percentage is stored on its own and is not worked out from the position, so both
  // need changing together.
  const stops = [
    { productType: "Surgery", productID: ids.surgery.interactive, current_minute: 43, percentage: 40 },
    { productType: "Talk", productID: ids.talk.interactive, current_minute: 5, percentage: 0 },
    { productType: "Webinar", productID: ids.webinar.interactive, current_minute: 99.5, percentage: 100 },
  ];
  for (const stop of stops) addProgress(cloud, { userId, ...stop });

  // Derives the id from the product instead of taking the one `addEvaluation` returned in the
  // loop, so the two must agree for these answers to belong to the quiz.
  const quizID = quizId(ids.surgery.interactive);
  // Listed as 2, 1, 3, so a reader has to match by `caseId` and not by position. `correct: false`
  // alone does not mean a wrong answer: the last entry has 0 attempts and was not answered, while
  // the first was tried once and missed.
  const results = [
    { caseId: caseId(quizID, 2), correct: false, attempts: 1 },
    { caseId: caseId(quizID, 1), correct: true, attempts: 1 },
    { caseId: caseId(quizID, 3), correct: false, attempts: 0 },
  ];
  // One record holds the answers to the whole quiz, under the same user id as the progress
  // entries.
  cloud.records.put("UserQuiz", { userId, quizID, results });
}
