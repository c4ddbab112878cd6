/*
 * Describes a title card with a subtitle and a wide picture below.
 */
import { art, type SampleChapter } from "../gameRecords";

export const titleCard = {
  type: "GameChapterPresentation",
  title: "El reloj corre",
  settings: { subtitle: "Cada minuto de retraso cuesta miocardio.", footerImage: art("ecg") },
} satisfies SampleChapter;
