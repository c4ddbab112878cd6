import { chatSlot, threadsSlot } from "../chat/state/chatSlots";
import { patientSlot } from "../patient/state/patientSlot";
import { documentsSlot, selectionSlot } from "../sources/state/sourceSlots";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "../studio/state/studioSlots";
import type { Notebook } from "./notebook";
import type { AnySlot } from "./slot";

const KINDS = [
  chatSlot,
  threadsSlot,
  documentsSlot,
  selectionSlot,
  flashcardsSlot,
  podcastsSlot,
  infographicsSlot,
  patientSlot,
];

export const allSlots = (notebook: Notebook): AnySlot[] => KINDS.map((kind) => kind.of(notebook));
