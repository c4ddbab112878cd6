import { settings } from "@/backend/settings/settings";

const APP_SEGMENT = new Map([
  ["curso", "course"],
  ["pm", "talk"],
  ["sesiones-academicas", "webinar"],
  ["texto", "article"],
  ["playlists", "playlist"],
  ["diplomado", "diploma"],
]);

const LANGUAGES = ["es", "pt"];

/** Turns a link of the web site, or of the app's own scheme, into an address of the app. */
export function redirectSystemPath({ path }: { path: string; initial: boolean }): string {
  // The development client's own launch link is for the router to unwrap.
  if (path === "" || path.includes("://expo-development-client/")) return path;
  try {
    // The URL standard would read "talk" in "ozmi://talk/t1" as a host.
    const url = new URL(path.replace(/^ozmi:\/*/i, "/"), settings.hosts.site);
    const parts = url.pathname.split("/").filter(Boolean);
    if (LANGUAGES.includes(parts[0] ?? "")) parts.shift();

    // The profile group has no index route: it would share the address "/" with the home tab.
    if (parts.at(-1) === "(profile)") parts.push("profile-home");

    const [first, ...rest] = parts;
    if (first === undefined || (first === "inicio" && rest.length === 0)) return "/";
    return `/${[APP_SEGMENT.get(first) ?? first, ...rest].join("/")}${url.search}`;
  } catch (error) {
    console.warn("[+native-intent] failed to normalize path", { path, error });
    return path;
  }
}
