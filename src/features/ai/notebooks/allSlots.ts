import type { ContentSlot } from "@/backend/notebooks/contentSlots";
import { chatSlot, threadsSlot } from "../chat/state/chatSlots";
import { patientSlot } from "../patient/state/patientSlot";
import { documentsSlot, selectionSlot } from "../sources/state/sourceSlots";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "../studio/state/studioSlots";
import type { Notebook } from "./notebook";
import type { AnySlot } from "./slot";

/** One that is missing here would not be sent at a sign-out, so the compiler asks for every slot of the cloud copy. */
const KINDS = {
  chat: chatSlot,
  threads: threadsSlot,
  documents: documentsSlot,
  selectedDocs: selectionSlot,
  flashcards: flashcardsSlot,
  podcasts: podcastsSlot,
  infographics: infographicsSlot,
  virtualPatient: patientSlot,
} satisfies Record<ContentSlot | "threads", unknown>;

export const allSlots = (notebook: Notebook): AnySlot[] => Object.values(KINDS).map((kind) => kind.of(notebook));
