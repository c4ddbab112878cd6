const shared = {
  moduleNameMapper: {
    "^@/(.*)$": "<rootDir>/src/$1",
    "^@assets/(.*)$": "<rootDir>/assets/$1",
    "^@testing/(.*)$": "<rootDir>/testing/$1",
    "^ozmi-deployment$": "<rootDir>/src/backend/settings/noDeployment.json",
  },
  modulePathIgnorePatterns: ["<rootDir>/dist/"],
};

/** Packages that are published as source or as ES modules only. */
const UNCOMPILED = [
  "(jest-)?react-native",
  "@react-native",
  "expo",
  "@expo",
  "@react-navigation",
  "@shopify",
  "standard-navigation",
  "marked",
  "uuid",
];

/** The app's own code runs through the React Compiler, as it does on a phone. Libraries and the tests do not. */
function compiledAsInTheApp(system) {
  const [transformer, { caller }] = require(`jest-expo/${system}/jest-preset`).transform["\\.[jt]sx?$"];
  const appSource = "^(?!.*/node_modules/).*/src/.*(?<!\\.test)\\.tsx?$";
  return { [appSource]: [transformer, { caller: { ...caller, supportsReactCompiler: true } }] };
}

const phone = (system, testMatch) => ({
  ...shared,
  displayName: system,
  preset: `jest-expo/${system}`,
  resolver: "<rootDir>/testing/resolver.js",
  testEnvironment: "<rootDir>/testing/environment.js",
  setupFiles: ["<rootDir>/testing/phoneSetup.ts"],
  transform: compiledAsInTheApp(system),
  transformIgnorePatterns: [`/node_modules/(?!(${UNCOMPILED.join("|")}))`],
  testMatch,
});

module.exports = {
  testTimeout: 120_000,
  // A worker grows to nearly 2 GB otherwise, and there is one for each core.
  workerIdleMemoryLimit: "300MB",
  projects: [
    phone("ios", ["<rootDir>/src/**/*.test.{ts,tsx}"]),
    // Tests named *.phones.test.tsx run as both systems.
    phone("android", ["<rootDir>/src/**/*.phones.test.{ts,tsx}"]),
  ],
};
