/*
 * Fills the test cloud with more comments than one page holds, both on a lesson and under its
 * first message, then reads them through getForumMessages. It proves that paging goes on to the
 * end at both levels and that the order follows the creation time.
 */
import { setUpCloud } from "@testing/cloud";
import { getForumMessages } from "./forumMessages";

const cloud = setUpCloud();

test("all messages and their answers are read, oldest first", async () => {
  const { email: userId } = await cloud.signIn(cloud.accounts.complete);
  // One more than a page holds.
  const times = Array.from({ length: 51 }, (_, minute) => new Date(Date.UTC(2025, 0, 1, 0, minute)).toISOString());
  // `place` ties the record to the lesson or to a message.
  const put = (id: string, createdAt: string, place: object) =>
    cloud.putRecord("Comment", { id, userId, content: id, status: 1, createdAt, ...place });
  // As text "answer 10" sorts before "answer 2", so an order by id would fail.
  const answers = Array.from({ length: 101 }, (_, place) => `answer ${place}`);
  // A message's time is also its id, so times[0] is the parent here.
  const answered = { productID: times[0], productType: "Comment", parentCommentID: times[0] };
  await Promise.all([
    ...times.map((time) => put(time, time, { productID: "l1", productType: "Lesson" })),
    // And one more than a nested page does.
    ...answers.map((id, place) => put(id, new Date(Date.UTC(2025, 1, 1, 0, place)).toISOString(), answered)),
  ]);

  const messages = await getForumMessages({ productID: "l1", productType: "Lesson" });
  expect(messages.map(({ id }) => id)).toEqual(times);
  expect(messages[0]?.children.map(({ id }) => id)).toEqual(answers);
});
