/*
 * Checks the texts and score bands of a patient case at their edges: missing values, nested values
 * and exact limits.
 */
import { readPatientCase } from "@/backend/ai/patient/patientCase";
import { scoreBand } from "./caseTables";
import { characteristicsOf, collapsedReply, formatCaseTimestamp } from "./caseTexts";

test("a patient's card takes each value from its first source, in whatever form, and leaves out the empty ones", () => {
  // Age 0 and the empty sex must leave no row, job stands in for the missing occupation, and the
  // nested history is flattened.
  const patient = { name: "Ana", age: 0, job: "Maestra", history: { personal: ["Asma", "Migraña"], familiar: "" } };
  expect(characteristicsOf(readPatientCase({ patient, patientSex: "", persona: { traits: ["seria"] } }))).toEqual([
    ["Nombre", "Ana"],
    ["Ocupación", "Maestra"],
    ["Antecedentes", "Asma, Migraña"],
    ["Personalidad", "seria"],
  ]);
});

test("bands, long replies and dates turn at their limits", () => {
  expect([80, 79, 50, 49].map((score) => scoreBand(score).label)).toEqual([
    "Excelente",
    "Aceptable",
    "Aceptable",
    "Necesita mejorar",
  ]);
  expect(collapsedReply("a".repeat(260))).toBeNull();
  // The cut after 260 characters ends in the space, which is trimmed before the ellipsis.
  expect(collapsedReply(`${"a".repeat(259)} b`)).toBe(`${"a".repeat(259)}…`);
  expect([0, 1e20].map(formatCaseTimestamp)).toEqual(["Recién creado", "Recién creado"]);
});
