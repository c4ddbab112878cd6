import { accounts } from "../local-cloud/samples/accounts";
import { ids, lessonId, moduleId, pdfKeys } from "../local-cloud/samples/ids";

type Params = Record<string, string>;

export interface SampleRoute {
  /** Its file in src/screens. */
  file: string;
  /** Part of a text that it shows to the complete account. Null for a screen without words. */
  shows: string | null;
  params: Params;
}

const route = (file: string, shows: string | null, params: Params = {}): SampleRoute => ({ file, shows, params });

const mail = { mail: accounts.unconfirmed.email };
const talk = { productId: ids.talk.plain, productType: "Talk" };
const course = { id: ids.course.flat };
const diploma = { id: ids.diploma.featured };
const openDiploma = { id: ids.diploma.open };
const firstModule = moduleId(diploma.id, 1);
const firstLesson = { ...diploma, lessonId: lessonId(moduleId(firstModule, 1), 1) };
const source = { id: "doc_apendicitis" };
const infographic = { id: "infographic_sample" };
const classEvent = { id: "e1", title: "Sesión en vivo", type: "video", startDate: "2030-03-04", startTime: "18:00" };

/** Every screen of the app, with parameters that find something among the samples. */
export const ROUTES: SampleRoute[] = [
  route("index", "?"),
  route("+not-found", "?"),

  route("(auth)/accept-terms", "?"),
  route("(auth)/change-password", "?", mail),
  route("(auth)/confirm-sign-up", "?", mail),
  route("(auth)/download-version", "?"),
  route("(auth)/first", "?"),
  route("(auth)/forgot-password", "?"),
  route("(auth)/register-modal", "?"),
  route("(auth)/sign-in", "?"),
  route("(auth)/sign-up", "?"),
  route("(auth)/tutorial", "?"),
  route("change-password-in", "?"),
  route("list-options", "?", { itemId: "country", current_value: "México" }),
  route("wizard", "?"),

  route("(tabs)/index", "?"),
  route("(tabs)/categories/index", "?"),
  route("(tabs)/categories/filter", "?", { type: "talks" }),
  route("(tabs)/categories/calculators", "?"),
  route("(tabs)/categories/calculator-detail", "?", { calculatorId: "glasgow-coma-scale" }),
  route("(tabs)/downloads", "?"),
  route("search", "?", { playlist: "" }),
  route("feature-video", "?", { url: "", title: "Paciente virtual" }),

  route("qx/index", "?"),
  route("qx/[id]", "?", { id: ids.surgery.plain }),
  route("talk/[id]", "?", { id: ids.talk.plain }),
  route("webinar/[id]", "?", { id: ids.webinar.plain }),
  route("article/[id]", "?", { id: ids.article.inline }),
  route("dx/[id]", "?", { id: ids.quiz.fiveCases }),
  route("video-fullscreen", "?", { video: "", itemId: ids.talk.plain, userData: "{}" }),
  route("(modals)/comments", "?", talk),
  route("(modals)/note", "?", { productID: talk.productId, productType: "Talk", title: "Apuntes", noteData: "" }),
  route("(modals)/download-article", "?", { id: ids.article.inline }),
  route("(modals)/download-dx", "?", { id: ids.quiz.fiveCases }),

  route("course/[id]/index", "?", { ...course, lesson: "" }),
  route("course/[id]/lesson", "?", { ...course, lessonIndex: "0", moduleIndex: "0" }),
  route("course/[id]/quiz", "?", course),
  route("course/[id]/certificate", "?", course),
  route("(modals)/lesson-pdf", "?", { title: "Lista de verificación", s3Key: pdfKeys.onePage, s3Keys: "", url: "" }),

  route("diplomado-landing", "?", { itemId: "" }),
  route("diploma/[id]/index", "?", diploma),
  route("diploma/[id]/detail", "?", diploma),
  route("diploma/[id]/application", "?", openDiploma),
  route("diploma/[id]/pending", "?", { ...openDiploma, step: "applied" }),
  route("diploma/[id]/upload", "?", diploma),
  route("(modals)/calendar-event", "?", { eventData: JSON.stringify(classEvent), programId: diploma.id }),

  route("aprendizaje-interactivo/index", "?"),
  route("aprendizaje-interactivo/[id]", "?", { id: ids.game.showcase }),
  route("minigame-dev", "?"),
  route("(modals)/game-certificate", "?", { uri: "", title: "Certificado" }),

  route("(tabs)/ai/index", "?"),
  route("(modals)/notebook-switcher", "?"),
  route("(modals)/notebook-conversations", "?"),
  route("(modals)/ai-feedback", "?", { question: "¿Dosis?", answer: "500 mg", tempScore: "4" }),
  route("(modals)/talyx-document", "?", source),
  route("talyx-document-viewer", "?", source),
  route("talyx-reference", "?", { refs: JSON.stringify([{ title: "Guía de sepsis" }]), initialIndex: "0" }),
  route("(modals)/talyx-audio", "?", { uri: "", title: "Respuesta de OzmiIA", subtitle: "Texto a voz" }),
  route("(modals)/talyx-podcast", "?", { id: "podcast_sample" }),
  route("(modals)/talyx-flashcards", "?", { id: "flashcards_sample" }),
  route("(modals)/talyx-infographic", "?", infographic),
  route("talyx-infographic-viewer", "?", infographic),

  route("(modals)/daily-challenge", "?"),
  route("house-picker", "?"),
  route("leaderboard", "?"),

  route("(tabs)/(profile)/profile-home", "?", { fromScreen: "", feedScreen: "", passwordChange: "" }),
  route("(modals)/profile-edit", "?"),
  route("(modals)/app-icon", "?"),
  route("(modals)/feature-request", "?"),
  route("(modals)/general-review", "?", { context: "perfil", message: "", path: "/" }),
  route("(modals)/playlist-menu", "?", talk),
  route("my-content", "?"),
  route("playlist/[id]", "?", { id: ids.playlist.allKinds }),
  route("playlist-form", "?", { playListData: "", ...talk }),
];

export function addressOf({ file, params }: SampleRoute): string {
  const query = new URLSearchParams(Object.entries(params).filter(([, value]) => value !== ""));
  const segments = file.split("/").filter((segment) => segment !== "index" && !segment.startsWith("("));
  const path = segments.join("/").replace(/\[(\w+)\]/g, (_, name: string) => {
    query.delete(name);
    return encodeURIComponent(params[name] ?? "");
  });
  return `/${path}${query.size > 0 ? `?${query}` : ""}`;
}
