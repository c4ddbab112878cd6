/**
 * Decides from the route whether the app header shows and whether the profile look applies, and
 * makes the texts of the greeting.
 */
const AI_SCREENS = /^\/(talyx|\(modals\)\/(talyx-|notebook-|ai-feedback))/;
const PROFILE = /^\/(profile-home$|\(tabs\)\/\(profile\)(\/|$))/;

/** Screens that draw their own top area get no app header. */
export function wantsHeader(path: string, segments: readonly string[]): boolean {
  // Drops the group name first, so ["(tabs)", "categories", "filter"] gives tab "categories" and
  // inner ["filter"], which hides the header.
  const [tab, ...inner] = segments[0] === "(tabs)" ? segments.slice(1) : segments;
  const categoriesSubScreen = tab === "categories" && inner.length > 0;
  return !categoriesSubScreen && tab !== "ai" && !AI_SCREENS.test(path);
}

export const isProfilePath = (path: string) => PROFILE.test(path);

export function getGreeting(now: Date): string {
  if (now.getHours() < 12) return "Buenos dias";
  return now.getHours() < 19 ? "Buenas tardes" : "Buenas noches";
}

/**
 * An empty name, or one that starts with a space, gives "".
 */
export const firstNameOf = (name: string) => name.split(" ")[0] ?? "";
