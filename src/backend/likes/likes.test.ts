import { setUpCloud } from "@testing/cloud";
import { required } from "../graphql/required";
import { createLike, deleteLike } from "./likes";
import { getUserLikeByProduct } from "./userLike";

const cloud = setUpCloud();

test("a like is found and counted, and a removal that fails leaves both as they are", async () => {
  const webinar = { id: "w1", type: "Webinar" };
  const state = async () => [await getUserLikeByProduct("w1", "Webinar"), (await cloud.record("Product", "w1"))?.likes];
  await cloud.putRecord("Product", { ...webinar, likes: 5 });
  await cloud.putRecord("UserProduct", { userId: "otro@ozmi.example", productID: "w1" });
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  expect(await state()).toEqual([null, 5]);

  await cloud.delayIndexes(1000);
  const like = required(await createLike(email, webinar));
  await cloud.fail("deleteUserProduct", { times: 1 });
  expect(await deleteLike(like, webinar)).toBe(like);
  expect(await state()).toEqual([{ id: like.id }, 6]);

  expect(await deleteLike(like, webinar)).toBeNull();
  expect(await state()).toEqual([null, 5]);
});

test("what two devices do to one heart is one like, counted once", async () => {
  const talk = { id: "t1", type: "Talk" };
  await cloud.putRecord("Talk", { ...talk, likes: 5 });
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const likes = await Promise.all([createLike(email, talk), createLike(email, talk)]);
  expect([await cloud.records("UserProduct", { userId: email }), await cloud.record("Talk", "t1")]).toMatchObject([
    [likes[0]],
    { likes: 6 },
  ]);

  for (const like of likes) expect(await deleteLike(required(like), talk)).toBeNull();
  expect([await cloud.records("UserProduct", { userId: email }), await cloud.record("Talk", "t1")]).toMatchObject([
    [],
    { likes: 5 },
  ]);
});
