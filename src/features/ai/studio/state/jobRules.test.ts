/*
 * Pins the order of infographicTitle's sources: title, description, first note line of at most 80
 * characters once its markers are stripped, and finally the date.
 */
import { infographicTitle } from "./jobRules";

const NOW = new Date(2026, 2, 20, 8);

test.each([
  [{ title: " Asma ", description: "Crisis", noteContent: "" }, "Asma"],
  [{ title: " ", description: " Crisis ", noteContent: "Notas" }, "Crisis"],
  [{ description: "", noteContent: `\n---\r\n${"x".repeat(81)}\n## > Sepsis ` }, "Sepsis"],
  [{ description: "", noteContent: "#" }, "Infografía 20 mar"],
])("an infographic takes the first title there is: %j", (texts, title) => {
  expect(infographicTitle(texts, NOW)).toBe(title);
});
