import { createWidget } from "expo-widgets";
import { DailyChallengeWidget } from "./DailyChallengeWidget";

/** Hands the layout to the widget host, under the name that app.config.ts declares. */
export function registerHomeWidget(): void {
  // With no entry in its timeline, even an empty one, the system would show only a grey placeholder.
  createWidget("DailyChallengeWidget", DailyChallengeWidget).updateSnapshot({});
}
