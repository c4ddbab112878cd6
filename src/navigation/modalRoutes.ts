import { router } from "expo-router";

type Item = { productId: string; productType: string };
type None = Record<string, never>;

/** The parameters of each sheet. All are texts; a structured value travels as JSON. */
type ModalRouteParams = {
  comments: Item;
  note: { noteData?: string; productType: string; productID: string; title: string; loadingNoteInfo: "true" | "false" };
  "playlist-menu": Item;
  "feature-request": None;
  "profile-edit": None;
  "daily-challenge": None;
  "app-icon": None;
  "notebook-switcher": None;
  "notebook-conversations": None;
  "talyx-audio": { uri: string; title?: string; subtitle?: string };
  "talyx-podcast": { id: string };
  "talyx-flashcards": { id: string };
  "talyx-infographic": { id: string };
  "talyx-document": { id: string };
  "download-article": { id: string };
  "download-dx": { id: string };
  "lesson-pdf": { title?: string; s3Keys?: string; s3Key?: string; url?: string };
  "game-certificate": { uri: string; title?: string };
  "ai-feedback": { question: string; answer: string; tempScore?: string };
  "general-review": { context?: string; message?: string; path?: string };
  "calendar-event": { eventData: string; programId?: string };
};

export function openModal<Name extends keyof ModalRouteParams>(name: Name, params: ModalRouteParams[Name]): void {
  router.push({ pathname: `/(modals)/${name}`, params });
}
