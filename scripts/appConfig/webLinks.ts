import type { ExpoConfig } from "expo/config";

/** The site's sections that have a screen. The rest, such as the legal pages, must stay in the browser. */
const SECTIONS = ["inicio", "qx", "dx", "curso", "pm", "sesiones-academicas", "texto", "playlists", "diplomado"];
const LANGUAGES = ["", "/es", "/pt"];

type WebLinks = { ios: ExpoConfig["ios"]; android: ExpoConfig["android"] };

/** Lets the site's links open the app. On iOS the site itself lists the paths, in its association file. */
export function webLinks(site: string | undefined): WebLinks {
  if (!site) return { ios: {}, android: {} };
  const host = new URL(site).hostname;
  const data = LANGUAGES.flatMap((language) =>
    SECTIONS.map((section) => ({ scheme: "https", host, pathPrefix: `${language}/${section}` })),
  );
  return {
    ios: { associatedDomains: [`applinks:${host}`] },
    android: { intentFilters: [{ action: "VIEW", autoVerify: true, category: ["BROWSABLE", "DEFAULT"], data }] },
  };
}
