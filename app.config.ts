import "tsx/cjs";
import type { ExpoConfig } from "expo/config";

const config: ExpoConfig = {
  name: "Ozmi",
  slug: "ozmi",
  scheme: "ozmi",
  version: "1.0.0",
  userInterfaceStyle: "dark",
  backgroundColor: "#000000",
  web: { output: "single", lang: "es" },
  plugins: [["expo-router", { root: "./src/screens" }]],
  experiments: { reactCompiler: true },
};

export default config;
