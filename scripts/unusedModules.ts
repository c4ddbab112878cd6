/**
 * Metro bundles all that a library's index exports, used or not. For each index here, which of its modules the app
 * needs; the rest are bundled as empty, on every system alike, so the journeys run what a phone runs. `biome.json`
 * refuses an import of what is left out of the calendar and the search.
 */
const NEEDED: Record<string, RegExp> = {
  // The others bring moment, the whole of lodash and a list library.
  "react-native-calendars/src/index.ts": /^(\.\/calendar|xdate)$/,
  // The others bring a chat client and widgets for the DOM.
  "react-instantsearch-core/dist/es/index.js":
    /\/(Configure|InstantSearch|useInfiniteHits|useInstantSearch|useSearchBox)\.js$/,
  // The GraphQL client parses, prints and makes errors. It builds no schema and executes nothing.
  "@aws-amplify/api-graphql/node_modules/graphql/index.mjs": /^\.\/(language|error)\//,
  // Messages in sixty languages. The English ones are imported on their own.
  "zod/v4/locales/index.js": /^\.\/en\.js$/,
};

export function isUnusedModule(importer: string, name: string): boolean {
  const index = importer.replaceAll("\\", "/").replace(/^.*?\/node_modules\//, "");
  // The helpers are what Babel adds to the index itself.
  return NEEDED[index]?.test(name) === false && !name.startsWith("@babel/runtime/");
}
