import { settings } from "@/backend/settings/settings";
import { warn } from "@/lib/log";
import type { ParamName } from "./routes";

const APP_SEGMENT = new Map([
  ["curso", "course"],
  ["pm", "talk"],
  ["sesiones-academicas", "webinar"],
  ["texto", "article"],
  ["playlists", "playlist"],
  ["diplomado", "diploma"],
]);

const LANGUAGES = ["es", "pt"];

/**
 * Which parameters may come from outside: in a link, or in a notification, since on Android any app can pose as a push.
 * One that is an address, a storage key or a record would have a screen fetch or write on a stranger's word, so it
 * passes only from screen to screen.
 */
const LINK_MAY_GIVE: Record<ParamName, boolean> = {
  answer: true,
  calculatorId: true,
  context: true,
  current_value: true,
  eventData: false,
  feedScreen: true,
  fromScreen: true,
  id: true,
  initialIndex: true,
  itemId: true,
  // Only its id and positions are read, to find it in its course.
  lesson: true,
  lessonId: true,
  lessonIndex: true,
  mail: true,
  message: true,
  moduleId: true,
  moduleIndex: true,
  notebookId: true,
  // It announces a change that only the app can have made.
  passwordChange: false,
  path: true,
  playlist: false,
  playListData: false,
  productDataId: true,
  productId: true,
  productID: true,
  productType: true,
  programId: true,
  question: true,
  refs: false,
  s3Key: false,
  s3Keys: false,
  scrollToTop: true,
  step: true,
  subtitle: true,
  tempScore: true,
  title: true,
  type: true,
  uri: false,
  url: false,
  userData: false,
  video: false,
};

const REFUSED = new Set(Object.entries(LINK_MAY_GIVE).flatMap(([name, allowed]) => (allowed ? [] : [name])));
// The router would take it for the state of the screens inside the one that opens, and could not draw them.
REFUSED.add("state");

/** Those that no screen reads are let through: a campaign's, for one. */
export const linkMayGive = (name: string) => !REFUSED.has(name);

function harmlessQuery(url: URL): string {
  for (const name of REFUSED) if (url.searchParams.has(name)) url.searchParams.delete(name);
  return url.search;
}

let openOverApp: ((address: string) => void) | undefined;

/** Has `open` take the links that come while the app runs, until the result is called. */
export function onLinkWhileRunning(open: (address: string) => void): () => void {
  openOverApp = open;
  return () => {
    openOverApp = undefined;
  };
}

/**
 * Gives the router the address of the link that started the app. For a later one it would close whatever lies above the
 * first screen of the same kind, such as an application that is being filled in, so it is left with nothing to open.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  const address = addressOf(path);
  if (initial || !openOverApp || !address.startsWith("/")) return address;
  openOverApp(address);
  return "";
}

/** Turns a link of the web site, or of the app's own scheme, into an address of the app. */
function addressOf(path: string): string {
  // The development client's own launch link is for the router to unwrap.
  if (path === "" || (__DEV__ && /^[^/?]+:\/\/expo-development-client\//.test(path))) return path;
  try {
    // The URL standard would read "talk" in "ozmi://talk/t1" as a host.
    const url = new URL(path.replace(/^ozmi:\/*/i, "/"), settings.hosts.site);
    const parts = url.pathname.split("/").filter(Boolean);
    if (LANGUAGES.includes(parts[0] ?? "")) parts.shift();

    // The profile group has no index route: it would share the address "/" with the home tab.
    if (parts.at(-1) === "(profile)") parts.push("profile-home");

    const [first, ...rest] = parts;
    if (first === undefined || (first === "inicio" && rest.length === 0)) return "/";
    return `/${[APP_SEGMENT.get(first) ?? first, ...rest].join("/")}${harmlessQuery(url)}`;
  } catch (error) {
    // The router may still make something of it, so it goes on without its parameters.
    const bare = path.replace(/[?#].*/s, "");
    warn("[+native-intent] failed to normalize path", { path: bare, error });
    return bare;
  }
}
