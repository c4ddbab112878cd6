type None = Record<never, never>;
type ById = { id: string };
/** Without `notebookId`, of the notebook that is open. */
type StudioItem = ById & { notebookId?: string };
type Item = { productId: string; productType: string };
/** "true" when a content screen sent the user to sign in, and waits for them to come back. */
type FromScreen = { fromScreen?: string };

/** The sheets of the "(modals)" group. */
type ModalRouteParams = {
  "/(modals)/comments": Item;
  "/(modals)/note": { productType: string; productID: string; title: string };
  "/(modals)/download-article": ById;
  "/(modals)/download-dx": ById;
  "/(modals)/lesson-pdf": { title?: string; s3Keys?: string; s3Key?: string; url?: string };
  "/(modals)/calendar-event": { eventData: string; programId?: string };
  "/(modals)/game-certificate": { uri: string; title?: string };
  "/(modals)/notebook-switcher": None;
  "/(modals)/notebook-conversations": None;
  "/(modals)/ai-feedback": { question: string; answer: string; tempScore?: string };
  "/(modals)/talyx-document": ById;
  "/(modals)/talyx-audio": { uri: string; title?: string; subtitle?: string };
  "/(modals)/talyx-podcast": StudioItem;
  "/(modals)/talyx-flashcards": StudioItem;
  "/(modals)/talyx-infographic": ById;
  "/(modals)/daily-challenge": None;
  "/(modals)/profile-edit": None;
  "/(modals)/app-icon": None;
  "/(modals)/feature-request": None;
  "/(modals)/general-review": { context?: string; message?: string; path?: string };
  "/(modals)/playlist-menu": Item;
};

/** Every screen of `src/screens` with its parameters. All are texts; a structured value travels as JSON. */
export type Screens = ModalRouteParams & {
  "/": None;
  "/+not-found": None;

  "/(tabs)": None;
  "/(tabs)/categories": None;
  "/(tabs)/categories/filter": { type: string };
  "/(tabs)/categories/calculators": None;
  "/(tabs)/categories/calculator-detail": { calculatorId: string; title?: string };
  "/(tabs)/ai": None;
  "/(tabs)/downloads": None;
  "/(tabs)/(profile)/profile-home": FromScreen & { feedScreen?: string; passwordChange?: string };

  "/(auth)/accept-terms": None;
  "/(auth)/change-password": { mail: string };
  "/(auth)/confirm-sign-up": FromScreen & { mail: string };
  "/(auth)/download-version": None;
  "/(auth)/first": None;
  "/(auth)/forgot-password": None;
  "/(auth)/register-modal": None;
  "/(auth)/sign-in": None;
  "/(auth)/sign-up": FromScreen;
  "/(auth)/tutorial": None;
  "/change-password-in": None;
  "/list-options": { itemId: string; current_value?: string };
  "/wizard": FromScreen;

  "/search": { playlist?: string };
  "/feature-video": { url: string; title: string };
  "/qx": None;
  "/qx/[id]": ById;
  "/talk/[id]": ById;
  "/webinar/[id]": ById;
  "/article/[id]": ById;
  "/dx/[id]": ById;
  "/video-fullscreen": { video?: string; title?: string; itemId?: string; url?: string; userData?: string };

  "/course/[id]": ById & { lesson?: string };
  "/course/[id]/lesson": ById & { lessonIndex?: string; moduleIndex?: string };
  "/course/[id]/quiz": ById;
  "/course/[id]/certificate": ById;

  "/diplomado-landing": None;
  "/diploma/[id]": ById;
  "/diploma/[id]/detail": ById;
  "/diploma/[id]/application": ById;
  "/diploma/[id]/pending": ById & { step?: string };
  "/diploma/[id]/upload": ById;
  "/diploma/[id]/module": ById & { moduleId: string; scrollToTop?: "true" | "false" };
  "/diploma/[id]/qia": ById & { productDataId?: string; lessonId?: string };
  "/diploma/[id]/lesson": ById & { lessonId: string };
  "/diploma/[id]/lesson/[lessonId]": ById & { lessonId: string };
  "/scholar": None;

  "/aprendizaje-interactivo": None;
  "/aprendizaje-interactivo/[id]": ById;
  "/minigame-dev": None;

  "/talyx-document-viewer": ById;
  "/talyx-reference": { refs: string; initialIndex: string };
  "/talyx-infographic-viewer": StudioItem;

  "/house-picker": None;
  "/leaderboard": None;

  "/my-content": None;
  "/playlist/[id]": ById;
  "/playlist-form": Partial<Item> & { playListData?: string };
};

export type Path = keyof Screens;

export type ParamName = { [P in Path]: keyof Screens[P] }[Path];

/** A screen with its parameters, or its path alone when it needs none. */
export type Route = {
  [P in Path]:
    | (None extends Screens[P] ? P : never)
    | (keyof Screens[P] extends never ? never : { pathname: P; params: Screens[P] });
}[Path];

export const HOME = "/(tabs)";
export const PROFILE = "/(tabs)/(profile)/profile-home";

/** The sign-in form, which comes back to the current screen afterwards. */
export const SIGN_IN: Route = { pathname: PROFILE, params: { fromScreen: "true" } };

export type CatalogType =
  "courses" | "surgeries" | "talks" | "webinars" | "all_articles" | "quizzes" | "podcasts" | "playlists";

/** The list of one kind. */
export const catalogRoute = (type: CatalogType): Route => ({ pathname: "/(tabs)/categories/filter", params: { type } });
