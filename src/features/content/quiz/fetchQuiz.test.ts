/*
 * Checks which cases `fetchQuiz` keeps and whether it takes the quiz from the device or the
 * backend. The backend is mocked, while the copies are written as files, and differing titles show
 * which source was used.
 */
import { queryGraphQLData } from "@/backend/graphql/authMode";
import { documentDirectory } from "@/platform/files/fileSystem";
import { createDirectory, writeFile } from "@/platform/files/localFiles";
import { fetchQuiz } from "./fetchQuiz";

jest.mock("@/backend/graphql/authMode");

const quiz = (title: string) => ({ id: "q1", title, cases: { items: [] } });
/**
 * The shape of a downloaded file. Its first 20 characters are not valid JSON, which makes the
 * cut-off copy.
 */
const copy = JSON.stringify({ main_data: quiz("Guardado") });

test("a question without options is left out, and so keeps nobody from the end", async () => {
  // The array index becomes the id: case 0 has no options and case 1 has one, so only 1 remains.
  const cases = { items: [[], [{ answer: "sí" }]].map((items, id) => ({ case: { id, answers: { items } } })) };
  jest.mocked(queryGraphQLData).mockResolvedValue({ data: { getQuiz: { ...quiz("En línea"), cases } } });
  expect((await fetchQuiz("online"))?.cases).toMatchObject([{ id: 1 }]);
});

test.each([
  ["a whole copy", "q1", copy, "Guardado"],
  ["a copy that was cut off", "q1", copy.slice(0, 20), "En línea"],
  ["an id that climbs to another's copy", "../dx/q1", copy, "En línea"],
])("with %s, the quiz comes from where it can be trusted", async (_case, id, text, title) => {
  jest.mocked(queryGraphQLData).mockResolvedValue({ data: { getQuiz: quiz("En línea") } });
  // The file is there in each row. The climbing id would resolve to this same file, yet the
  // backend's title is expected.
  await writeFile(`${await createDirectory(`${documentDirectory}dx`)}/q1`, text);
  expect((await fetchQuiz(id))?.quiz.title).toBe(title);
});
