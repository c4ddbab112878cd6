import "./src/shell/startup/launchLink";
import "expo-router/entry";
