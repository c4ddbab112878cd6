/*
 * Builds a table that pairs screen files with sample parameters and an expected text, prepares the
 * data some entries depend on, and turns an entry into a URL. Entries pass through `route`, which
 * keeps each file name as a literal type, and then through `sameScreens`, which compares those
 * literals with `Path` at compile time and returns the list unchanged. `unlockRoutes` writes
 * enrolment records for the same course and diploma ids that the table uses, so it has to run
 * before the entries that need that progress are opened. `addressOf` works on one entry alone and
 * needs no records.
 */
import type { CloudControls } from "../local-cloud/controls/client";
import { accounts } from "../local-cloud/samples/accounts";
import { diplomaLessons, ids, moduleId, pdfKeys } from "../local-cloud/samples/ids";
import type { Path } from "../src/navigation/routes";

/**
 * Values are strings because they travel in a URL: indexes are written "0", flags "true", and
 * objects go through `JSON.stringify`.
 */
type Params = Record<string, string>;

/**
 * `File` holds the literal file name while the table is being checked. The default of `string`
 * lets code that uses the finished list ignore it.
 */
export interface SampleRoute<File extends string = string> {
  /** Its file in src/screens. */
  file: File;
  /** Part of a text that the complete account sees there, or where it is sent on to. Null for a screen without words. */
  shows: string | null;
  /** Each that it reads. An empty one is left out of its address. */
  params: Params;
}

/**
 * Works on each member of a union of file names separately. "index" gives "/", "course/[id]/index"
 * gives "/course/[id]", and "qx/[id]" gives "/qx/[id]". Groups such as "(tabs)" stay in the
 * result, unlike in `addressOf`, because this has to match the spelling of `Path`.
 */
type PathOf<File> = File extends "index"
  ? "/"
  : File extends `${infer Folder}/index`
    ? `/${Folder}`
    : `/${File & string}`;

/** Compiles only while the samples and the app's own table of screens name the same ones. */
const sameScreens = <File extends string>(
  routes: SampleRoute<File>[] & ([Path, PathOf<File>] extends [PathOf<File>, Path] ? unknown : never),
): SampleRoute[] => routes;

/**
 * The type parameter makes TypeScript infer "qx/index" rather than `string`. With a plain `string`
 * the comparison in `sameScreens` would have no separate names to check.
 */
const route = <File extends string>(file: File, shows: string | null, params: Params = {}): SampleRoute<File> => ({
  file,
  shows,
  params,
});

const mail = { mail: accounts.unconfirmed.email };
/**
 * Spread or passed whole where a screen reads `productId`. The note screen's entry spells its key
 * `productID`, so it takes only the value from here.
 */
const talk = { productId: ids.talk.plain, productType: "Talk" };
const course = { id: ids.course.flat };
/**
 * `unlockRoutes` stores a "joined" record for this same id, so changing it here moves both the
 * routes and the record.
 */
const diploma = { id: ids.diploma.featured };
/**
 * `unlockRoutes` writes no record for this id, so the application form opens for a diploma to
 * which it has added no application.
 */
const openDiploma = { id: ids.diploma.open };
/**
 * Derived from `diploma.id`, so the module route's `id` and `moduleId` belong to the same diploma.
 */
const firstModule = moduleId(diploma.id, 1);
const source = { id: "doc_apendicitis" };
const infographic = { id: "infographic_sample" };
/**
 * Kept as an object for readability and serialised in its route, since a parameter can only be a
 * string.
 */
const classEvent = { id: "e1", title: "Sesión en vivo", type: "video", startDate: "2030-03-04", startTime: "18:00" };

/** Every screen of the app, with parameters that find something among the samples. */
export const ROUTES = sameScreens([
  route("index", "Continúa"),

  route("(auth)/accept-terms", "Aviso de privacidad"),
  route("(auth)/change-password", "Nueva Contraseña", mail),
  route("(auth)/confirm-sign-up", "Código de verificación", mail),
  route("(auth)/download-version", "Actualización Disponible"),
  route("(auth)/first", "Mariana"),
  route("(auth)/forgot-password", "Ingresa tu correo"),
  route("(auth)/register-modal", "Mariana"),
  route("(auth)/sign-in", "Mariana"),
  route("(auth)/sign-up", "Mariana"),
  route("(auth)/tutorial", "Bienvenido a Ozmi."),
  route("change-password-in", "Contraseña Actual"),
  route("list-options", "Afganistán", { itemId: "country", current_value: "México" }),
  route("wizard", "Datos académicos"),

  route("(tabs)/index", "Abrir mis cuadernos"),
  route("(tabs)/categories/index", "Crea tu siguiente categoría"),
  route("(tabs)/categories/filter", "Insuficiencia cardiaca", { type: "talks" }),
  route("(tabs)/categories/calculators", "Depuración de Creatinina"),
  route("(tabs)/categories/calculator-detail", "Respuesta ocular", { calculatorId: "glasgow-coma-scale" }),
  route("(tabs)/downloads", "Sin descargas aún"),
  route("search", "Para mi próxima guardia", { playlist: "" }),
  route("feature-video", "Diseñado para estudiantes", { url: "", title: "Paciente virtual" }),

  route("qx/index", "Programación del mes"),
  route("qx/[id]", "Colecistectomía laparoscópica", { id: ids.surgery.plain }),
  route("talk/[id]", "Insuficiencia cardiaca", { id: ids.talk.plain }),
  route("webinar/[id]", "Sepsis: la primera hora", { id: ids.webinar.plain }),
  route("article/[id]", "Apendicitis aguda", { id: ids.article.inline }),
  route("dx/[id]", "Abdomen agudo", { id: ids.quiz.fiveCases }),
  route("video-fullscreen", null, { video: "", itemId: ids.talk.plain, userData: "{}" }),
  route("(modals)/comments", "Reportar", talk),
  route("(modals)/note", "Ideas principales", {
    productID: talk.productId,
    productType: "Talk",
    title: "Apuntes",
  }),
  route("(modals)/download-article", "Apendicitis aguda", { id: ids.article.inline }),
  route("(modals)/download-dx", "Abdomen agudo", { id: ids.quiz.fiveCases }),

  route("course/[id]/index", "ECG en la guardia", { ...course, lesson: "" }),
  route("course/[id]/lesson", "El trazo normal", { ...course, lessonIndex: "0", moduleIndex: "0" }),
  route("course/[id]/quiz", "Comenzar Evaluación", course),
  route("course/[id]/certificate", "CONAMEGE", { id: ids.course.modular }),
  route("(modals)/lesson-pdf", "Lista de verificación", {
    title: "Lista de verificación",
    s3Key: pdfKeys.onePage,
    s3Keys: "",
    url: "",
  }),

  route("diplomado-landing", "Cirugía Laparoscópica", { itemId: "" }),
  route("diploma/[id]/index", "Cirugía Laparoscópica", diploma),
  route("diploma/[id]/detail", "Equipo y acceso", diploma),
  route("diploma/[id]/application", "Celular", openDiploma),
  route("diploma/[id]/pending", "Hemos recibido tu solicitud", { id: ids.diploma.empty, step: "applied" }),
  route("diploma/[id]/upload", "documentos", { id: ids.diploma.empty }),
  route("diploma/[id]/module", "Equipo y acceso", { ...diploma, moduleId: firstModule, scrollToTop: "true" }),
  route("diploma/[id]/qia", null, { ...diploma, productDataId: diplomaLessons.interactive }),
  route("diploma/[id]/lesson/index", "La torre y el instrumental", { ...diploma, lessonId: diplomaLessons.firstVideo }),
  route("diploma/[id]/lesson/[lessonId]", "La vesícula difícil", { ...diploma, lessonId: diplomaLessons.forum }),
  route("scholar", "Lun"),
  route("(modals)/calendar-event", "Añadir al Calendario", {
    eventData: JSON.stringify(classEvent),
    programId: diploma.id,
  }),

  route("aprendizaje-interactivo/index", "Código infarto"),
  route("aprendizaje-interactivo/[id]", "Jugar", { id: ids.game.bare }),
  route("minigame-dev", "MiniGame"),
  route("(modals)/game-certificate", "Certificado", { uri: "", title: "Certificado" }),

  route("(tabs)/ai/index", "Tus preguntas y respuestas"),
  route("(modals)/notebook-switcher", "Farmacología"),
  route("(modals)/notebook-conversations", "Sin conversaciones guardadas"),
  route("(modals)/ai-feedback", "¿Qué te pareció esta respuesta?", {
    question: "¿Dosis?",
    answer: "500 mg",
    tempScore: "4",
  }),
  route("(modals)/talyx-document", "apendicitis-aguda.pdf", source),
  route("talyx-document-viewer", "apendicitis-aguda.pdf", source),
  route("talyx-reference", "Guía de sepsis", {
    refs: JSON.stringify([{ title: "Guía de sepsis" }]),
    initialIndex: "0",
  }),
  route("(modals)/talyx-audio", "Respuesta de OzmiIA", {
    uri: "",
    title: "Respuesta de OzmiIA",
    subtitle: "Texto a voz",
  }),
  route("(modals)/talyx-podcast", "Apendicitis aguda", { id: "podcast_sample" }),
  route("(modals)/talyx-flashcards", "1 / 5 · Intermedio", { id: "flashcards_sample" }),
  route("(modals)/talyx-infographic", "Es la inflamación del apéndice", infographic),
  route("talyx-infographic-viewer", "Es la inflamación del apéndice", infographic),

  route("(modals)/daily-challenge", "Caso Clínico del Día"),
  route("house-picker", "Pertenece a una casa"),
  route("leaderboard", "Tus medallas"),

  route("(tabs)/(profile)/profile-home", "Hola, Mariana", { fromScreen: "", feedScreen: "", passwordChange: "" }),
  route("(modals)/profile-edit", "Información Académica"),
  route("(modals)/app-icon", "Ozmisa"),
  route("(modals)/feature-request", "Proponer mi idea"),
  route("(modals)/general-review", "¿Qué tal ha sido tu experiencia", { context: "perfil", message: "", path: "/" }),
  route("(modals)/playlist-menu", "Pendientes por ver", talk),
  route("my-content", "Más cursos"),
  route("playlist/[id]", "Para mi próxima guardia", { id: ids.playlist.allKinds }),
  route("playlist-form", "Privada", { playListData: "", ...talk }),

  route("+not-found", "Esta pantalla no existe."),
]);

/** Takes the complete account far enough in two courses and two diplomas for all of their screens to open. */
export async function unlockRoutes(cloud: Pick<CloudControls, "putRecord">): Promise<void> {
  const { email } = accounts.complete;
  // Ids are the positions as strings: `finished(2)` gives "0" and "1", each marked finished.
  const finished = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ id: String(index), current_minute: "0", finished: true }));
  const enrolment = { userCourseUserId: email };
  const application = { userId: email, productType: "Master" };
  // Borrows only the ids from `finished(3)`, giving modules "0", "1" and "2", each with its own
  // two finished lessons.
  const modules = finished(3).map(({ id }) => ({ id, lessons: finished(2), finished: true }));

  // The flat course keeps its progress in a top-level `lessons` list, here "0" to "4". The modular
  // course below nests its lessons under `modules` instead.
  await cloud.putRecord("UserCourse", { ...enrolment, userCourseCourseId: ids.course.flat, lessons: finished(5) });
  await cloud.putRecord("UserCourse", { ...enrolment, userCourseCourseId: ids.course.modular, modules });
  // This diploma stays at the "documents" stage, and the pending and upload routes both open it.
  // The writes are awaited in turn, so a rejected one stops those after it.
  await cloud.putRecord("ViewedProduct", { ...application, productID: ids.diploma.empty, status: "documents" });
  // Unlike the record above, this one has a `classID` along with the "joined" status.
  await cloud.putRecord("ViewedProduct", {
    ...application,
    productID: diploma.id,
    status: "joined",
    classID: ids.diploma.activeClass,
  });
}

/**
 * Builds the URL for an entry: folders become the path, bracketed names are filled from `params`,
 * and what remains becomes the query. "course/[id]/lesson" ends as "/course/", the id, then
 * "/lesson?lessonIndex=0&moduleIndex=0". Different files can share an address: "index" and
 * "(tabs)/index" both give "/".
 */
export function addressOf({ file, params }: SampleRoute): string {
  // Starts with every non-empty parameter, including those meant for the path, which are taken out
  // again below.
  const query = new URLSearchParams(Object.entries(params).filter(([, value]) => value !== ""));
  // Groups in parentheses and "index" add nothing to a URL, so "(tabs)/(profile)/profile-home"
  // leaves just "profile-home".
  const segments = file.split("/").filter((segment) => segment !== "index" && !segment.startsWith("("));
  // Must run before the query is turned into text, because the callback also removes entries from
  // it.
  const path = segments.join("/").replace(/\[(\w+)\]/g, (_, name: string) => {
    // Keeps a value from appearing twice. `lessonId` leaves the query for "lesson/[lessonId]" but
    // stays in it for "lesson/index", which has no such placeholder.
    query.delete(name);
    // Encoding keeps a slash or question mark inside an id from splitting the path. A missing
    // parameter leaves an empty segment instead of the word "undefined".
    return encodeURIComponent(params[name] ?? "");
  });
  // An empty query is filtered out, so no "?" is left hanging. The path part always has its
  // leading slash and so is never dropped.
  return [`/${path}`, query.toString()].filter(Boolean).join("?");
}
