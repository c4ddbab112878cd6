import { localFileName, parseS3Keys, sanitizeFilename } from "./lessonPdfRules";

test.each([
  [' ["a", "", 3, "b"] ', ["a", "b"]],
  ["[not json", ["[not json"]],
  ["12", ["12"]],
  ["", []],
])("the keys in %j are %j", (value, keys) => expect(parseS3Keys(value)).toEqual(keys));

test.each([
  ["abc", "lesson-pdf-22ci.pdf"],
  ["abc?X-Amz-Signature=1", "lesson-pdf-22ci.pdf"],
  ["lesson.pdf", "lesson-pdf-i03kxw.pdf"],
])("%s is kept as %s", (key, name) => expect(localFileName(key)).toBe(name));

test.each([
  ["Clase 1: Anatomía (parte 2)", "Clase 1 Anatomía parte 2"],
  ["¿?", "archivo"],
])("the title %s shows as %s", (title, shown) => expect(sanitizeFilename(title)).toBe(shown));
