import { setUpCloud } from "@testing/cloud";
import { getUserFlashCards, getUserNotes } from "./savedNotes";

const cloud = setUpCloud();

test("each page reads its first ten bodies, and a lost body or card costs no note", async () => {
  await cloud.signIn(cloud.accounts.complete);
  const listed = (await getUserNotes()).data;
  await cloud.deleteObject(`public/${listed[3]?.note?.key}`);
  const [card] = (await cloud.records("FlashCard")).map(({ id }) => String(id));
  for (const flashCardID of [card, "gone"]) {
    await cloud.putRecord("FlashCardNote", { flashCardID, userNotesID: listed[0]?.id });
  }

  const first = await getUserNotes();
  expect(first.data).toHaveLength(50);
  expect(first.data.flatMap(({ content }, index) => (content ? index : []))).toEqual([0, 1, 2, 4, 5, 6, 7, 8, 9]);
  expect(first.data[0]?.flashCards.map(({ id }) => id)).toEqual([card]);
  expect((await getUserFlashCards([`${card}`])).map(({ id }) => id)).toEqual([card]);

  const second = await getUserNotes(first.nextToken);
  expect([second.data.length, second.data.some(({ content }) => content), second.nextToken]).toEqual([2, true, null]);
});
