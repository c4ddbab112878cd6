import { setUpCloud } from "@testing/cloud";
import { getForumMessages } from "./forumMessages";

const cloud = setUpCloud();

test("messages and their answers are read oldest first", async () => {
  const { email: userId } = await cloud.signIn(cloud.accounts.complete);
  const days = ["1", "2", "3", "4", "5", "6"];
  const put = (id: string, day: string, place: object) =>
    cloud.putRecord("Comment", {
      id,
      userId,
      content: id,
      status: 1,
      createdAt: `2025-01-0${day}T00:00:00.000Z`,
      ...place,
    });
  for (const day of days) {
    await put(`message ${day}`, day, { productID: "l1", productType: "Lesson" });
    await put(`answer ${day}`, day, {
      productID: "message 1",
      productType: "Comment",
      parentCommentID: "message 1",
    });
  }

  const messages = await getForumMessages({ productID: "l1", productType: "Lesson" });
  expect(messages.map(({ id }) => id)).toEqual(days.map((day) => `message ${day}`));
  expect(messages[0]?.children.map(({ id }) => id)).toEqual(days.map((day) => `answer ${day}`));
});
