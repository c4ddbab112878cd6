/*
 * Narrows the catalogue of calculators to those that match both a chosen category and a typed
 * search. The category ids are the values compared with a calculator's specialty, plus "all",
 * which switches that comparison off.
 */
import { calculatorList } from "../definitions/catalogue";
import type { CalculatorDefinition, Specialty } from "../engine/model";

export type CategoryId = Specialty | "all";

export const calculatorCategories: { id: CategoryId; label: string }[] = [
  { id: "all", label: "Todas" },
  { id: "nefrologia", label: "Nefrología" },
  { id: "cardiologia", label: "Cardiología" },
  { id: "psiquiatria", label: "Psiquiatría" },
  { id: "neumologia", label: "Neumología" },
  { id: "neurologia", label: "Neurología" },
  { id: "hepatologia", label: "Hepatología" },
  { id: "medicina_critica", label: "Med. Crítica" },
  { id: "emergencias", label: "Urgencias" },
  { id: "pediatria", label: "Pediatría" },
  { id: "general", label: "General" },
];

export function filterCalculators(category: CategoryId, search: string): CalculatorDefinition[] {
  // A blank search becomes "", which any text includes, so the category decides alone. Accents
  // count: "nefrologia" does not match "Nefrología".
  const wanted = search.trim().toLowerCase();
  return calculatorList.filter(
    ({ specialty, name, shortName, description }) =>
      (category === "all" || specialty === category) &&
      [name, shortName, description].some((text) => text.toLowerCase().includes(wanted)),
  );
}
