import { assignmentFileName, validateFileSize } from "./assignment/assignmentRules";
import { buildCandidateKeys } from "./lessonRules";

const bare = { id: "L", s3_content: null, reference: null, infographic: null, settings: null };
const settings = JSON.stringify({ url: "plain.pdf", material: { key: "material.pdf" }, pdf: { key: "" } });

test.each([
  [{ reference: { key: "own.pdf" }, settings }, "own.pdf"],
  [{ settings }, "material.pdf"],
  [{ settings: JSON.stringify(JSON.stringify({ file: "twice.pdf" })) }, "twice.pdf"],
  [{ settings: "{" }, "lesson/L/content.pdf"],
])("the PDF of a lesson with %j", (fields, key) => {
  expect(buildCandidateKeys({ ...bare, ...fields })).toEqual([key]);
});

test.each([
  ["informe.final.pdf", "pdf"],
  ["informe", "informe"],
  ["x./otro\\y", "_otro_y"],
])("the work %s is stored under its extension", (name, extension) => {
  expect(assignmentFileName("L", name)).toBe(`lessons/L/assignment.${extension}`);
});

test("work may weigh up to 10 MB, and its size must be known", () => {
  expect([10_485_760, 10_485_761, undefined].map(validateFileSize)).toEqual([true, false, false]);
});
