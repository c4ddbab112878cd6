import "./src/shell/startup/launchLink";
import "./src/shell/startup/startRouter";
import "./src/shell/startup/requestFonts";
