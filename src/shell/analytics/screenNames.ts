/*
 * Turns a place in the app into the name and parameters of a "screen_view" event. baseName looks
 * for the path in the exact list, then in the patterns, and falls back to the route's segments.
 * screenView adds a type or id to that name and copies over the parameters that pass both the
 * personal check and linkMayGive.
 */
import { linkMayGive } from "@/navigation/incomingLinks";

const BY_PATH = new Map([
  ["/", "Inicio"],
  ["/index", "Inicio"],
  ["/categories", "Categorias"],
  ["/categories/filter", "Filtrado"],
  ["/downloads", "Descargas"],
  ["/ai", "AIChat"],
  ["/ai/documents", "TalyxDocuments"],
  ["/ai/studio", "TalyxStudio"],
  ["/ai/patient", "TalyxPatient"],
  ["/profile-home", "PerfilHome"],
  ["/(profile)", "PerfilHome"],
  ["/(profile)/profile-home", "PerfilHome"],
  ["/search", "Buscar"],
  ["/wizard", "WizardScreen"],
  ["/leaderboard", "Leaderboard"],
  ["/my-content", "MyContentScreen"],
  ["/list-options", "ListOptionsScreen"],
  ["/house-picker", "HousePicker"],
  ["/scholar", "Scholar"],
  ["/playlist-form", "PlaylistForm"],
  ["/video-fullscreen", "VideoFullScreen"],
  ["/change-password-in", "ChangePasswordIn"],
  ["/diplomado-landing", "LandingDiplomaScreen"],
  ["/sign-in", "SignIn"],
  ["/sign-up", "SignUp"],
  ["/confirm-sign-up", "ConfirmSignUp"],
  ["/forgot-password", "ForgotPassword"],
  ["/change-password", "ChangePassword"],
  ["/tutorial", "Tutorial"],
  ["/accept-terms", "AcceptTerms"],
  ["/download-version", "DownloadVersion"],
]);

/** "*" stands for one segment. */
const BY_PATTERN = Object.entries({
  "/course/*": "CourseScreen",
  "/course/*/lesson": "LessonScreen",
  "/course/*/quiz": "QuizCourse",
  "/course/*/certificate": "CertificateModularView",
  "/playlist/*": "Playlist",
  "/article/*": "Article",
  "/qx/*": "Qx",
  "/talk/*": "Talk",
  "/dx/*": "Dx",
  "/webinar/*": "Webinar",
  "/diploma/*": "DiplomadoIndexScreen",
  "/diploma/*/detail": "DiplomadoDetailScreen",
  "/diploma/*/module": "DiplomadoModuleIndexScreen",
  "/diploma/*/lesson": "DiplomadoLessonIndexScreen",
  "/diploma/*/lesson/*": "DiplomadoLessonIndexScreen",
  "/diploma/*/application": "DiplomadoApplicationScreen",
  "/diploma/*/upload": "DiplomadoUploadScreen",
  "/diploma/*/pending": "DiplomadoPendingScreen",
  "/diploma/*/qia": "DiplomadoQIAScreen",
}).map(([pattern, name]) => ({ pattern: new RegExp(`^${pattern.replace(/\*/g, "[^/]+")}$`), name }));

type Location = { path: string; segments: readonly string[]; params: Record<string, unknown> };

function baseName({ path, segments }: Location): string {
  // "/(tabs)/categories/" becomes "/categories", and "/(tabs)" alone becomes empty and so "/".
  const plain = path.replace(/^\/\(tabs\)/, "").replace(/\/+$/, "") || "/";
  // The patterns are anchored at both ends and a wildcard takes no slash, so "/course/c1/lesson"
  // can match only its own entry and their order does not matter.
  const listed = BY_PATH.get(plain) ?? BY_PATTERN.find(({ pattern }) => pattern.test(plain))?.name;
  // Brackets are dropped from the segments: "aprendizaje-interactivo" and "[id]" give
  // "aprendizaje-interactivo/id". With no segments the name is "index".
  const words = segments.filter(Boolean).map((segment) => segment.replace(/[()[\]]/g, ""));
  return listed ?? (words.join("/") || "index");
}

/** What the user wrote, or is known by. */
const PERSONAL = ["question", "answer", "mail"];

/** A saved note opens with the title that its user typed. Other screens' titles are the catalogue's. */
const isPersonal = (key: string, path: string) => PERSONAL.includes(key) || (key === "title" && path === "/note");

/** The parameters of the "screen_view" event for a place in the app. No signed address or record goes with it. */
export function screenView(location: Location) {
  // A type wins over an id: "/categories/filter" with type "courses" and id "x" gives
  // "Filtrado/courses". An empty type falls through to the id.
  const suffix = location.params.type || location.params.id;
  const name = suffix ? `${baseName(location)}/${suffix}` : baseName(location);
  const params: Record<string, string> = {};
  for (const [key, value] of Object.entries(location.params)) {
    // Only missing and empty values are left out; 0 and false are reported as "0" and "false".
    if (value === undefined || value === null || value === "") continue;
    if (isPersonal(key, location.path) || !linkMayGive(key)) continue;
    params[`param_${key}`] = typeof value === "object" ? JSON.stringify(value) : String(value);
  }
  // The "param_" prefix keeps a route's own parameter from overwriting screen_name or
  // screen_class, although the parameters are spread last.
  return { screen_name: name, screen_class: location.path || name, ...params };
}
