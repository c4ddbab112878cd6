// These come first: one sets up Fast Refresh, the other the loading of further scripts.
import "@expo/metro-runtime";
import "expo";
import { warnAs } from "@/lib/log";

if (__DEV__) {
  require("expo-router/entry");
} else {
  // A browser parses a script whole before it runs any of it. With the screens in a script of their own, React and
  // the router are set up while that is being parsed. A phone runs bytecode, and has nothing to parse.
  import("expo-router/entry").catch(warnAs("[startup] the screens could not be loaded"));
  void require("expo-router").ExpoRoot;
}
