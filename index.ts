import "./src/shell/startup/launchLink";
import "expo-router/entry";
import "./src/shell/startup/requestFonts";
