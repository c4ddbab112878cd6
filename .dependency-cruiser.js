/** A folder may import only from those after it. */
const LAYERS = ["screens", "shell", "features", "ui", "session", "navigation", "backend", "platform", "lib"];

const CLOUD_CLIENTS = ["aws-amplify", "@aws-amplify/[^/]+", "algoliasearch"];

/** Libraries that do nothing, or too little, in a browser. Each has a module in `platform/`. */
const PHONE_ONLY = [
  "@react-native-community/(datetimepicker|netinfo)",
  "@react-native-firebase/[^/]+",
  "@react-native-masked-view/masked-view",
  "@expo/ui",
  "expo-(alternate-app-icons|calendar|device|document-picker|file-system|haptics|image-manipulator|image-picker)",
  "expo-(media-library|notifications|print|screen-orientation|secure-store|sharing|store-review)",
  "expo-(tracking-transparency|updates|widgets)",
  "react-native-(fbsdk-next|webview)",
];

/**
 * Joins the names into one pattern for a resolved path. They go in unescaped, which lets an entry
 * hold a group such as `(datetimepicker|netinfo)`. The closing slash makes a name match whole:
 * `expo-print` does not catch `expo-printer`.
 */
const packages = (names) => `(^|/)node_modules/(${names.join("|")})/`;
/**
 * The double backslash leaves `\.` in the pattern, a literal dot, so it matches `a.test.ts` and
 * `a.test.tsx`. Given as `pathNot`, it exempts tests from a rule.
 */
const TESTS = "\\.test\\.tsx?$";
/**
 * The comment tells a developer the way out when the rule is broken, so word it as an instruction.
 */
const rule = (name, comment, from, to) => ({ name, comment, severity: "error", from, to });

// The layer rules rest on a shift by one: `slice(1)` drops `screens`, which has nothing above it,
// so `index + 1` counts the layers before the current one. For `features` the index is 1, and
// `slice(0, 2)` forbids `screens` and `shell`. Inserting a name in `LAYERS` is enough to give it a
// rule.
module.exports = {
  forbidden: [
    ...LAYERS.slice(1).map((layer, index) =>
      rule(
        `${layer}-imports-down`,
        "Move the shared piece down, or hand the higher one in as a prop.",
        { path: `^src/${layer}/` },
        { path: `^src/(${LAYERS.slice(0, index + 1).join("|")})/` },
      ),
    ),
    rule("no-cycles", "Move what both need into a module of its own.", {}, { circular: true }),
    {
      ...rule(
        "features-do-not-import-each-other-both-ways",
        "Move what both need down, or into a small feature of its own.",
        { path: "^src/features/[^/]+$" },
        { circular: true },
      ),
      scope: "folder",
    },
    rule(
      "cloud-clients-stay-in-backend",
      "Call a service of src/backend.",
      { path: "^src/", pathNot: "^src/backend/" },
      { path: packages(CLOUD_CLIENTS) },
    ),
    rule(
      "requests-are-sent-from-backend",
      "Write a service in src/backend that sends the document.",
      { path: "^src/", pathNot: "^src/backend/" },
      { path: "^src/backend/(generated/(operations|documents)|operations)/" },
    ),
    rule(
      "phone-libraries-stay-in-platform",
      "Use the module of src/platform that wraps it.",
      { path: "^src/", pathNot: ["^src/platform/", TESTS] },
      { path: packages(PHONE_ONLY) },
    ),
    rule(
      "app-ships-no-tooling",
      "The local cloud, the scripts and the test support never ship.",
      { path: "^src/", pathNot: TESTS },
      { path: "^(local-cloud|scripts|e2e|testing)/" },
    ),
    rule(
      "local-cloud-stands-alone",
      "The scripts and the tests start the local cloud, so it cannot depend on them.",
      { path: "^local-cloud/" },
      { path: "^(scripts|e2e|testing)/" },
    ),
    rule(
      "tests-reach-the-cloud-over-the-wire",
      "Start it with @testing/cloud.",
      { path: "^src/" },
      { path: "^local-cloud/" },
    ),
  ],
  options: {
    doNotFollow: { path: "node_modules" },
    tsConfig: { fileName: "tsconfig.json" },
    tsPreCompilationDeps: true,
    skipAnalysisNotInRules: true,
    enhancedResolveOptions: {
      exportsFields: ["exports"],
      conditionNames: ["react-native", "import", "require", "default"],
      extensions: [".ts", ".tsx", ".js", ".json"],
    },
  },
};
