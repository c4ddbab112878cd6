import { setUpCloud } from "@testing/cloud";
import { createComment, sendCommentDeletion } from "../comments/comments";
import { createLike, deleteLike } from "../likes/likes";
import { deleteProductsInPlaylist } from "../playlists/playlistEntries";
import { removePlaylist } from "../playlists/playlists";
import { updateUserInterests } from "../user/interests";
import type { Interest } from "../user/profileRecords";
import { required } from "./required";

const cloud = setUpCloud();

let userId: string;
beforeEach(async () => {
  ({ email: userId } = await cloud.signIn(await cloud.addUser("ana")));
});

async function loseFirstAnswers(...operations: string[]) {
  for (const operation of operations) await cloud.loseAnswer(operation, { times: 1 });
}

test("a like whose answers are lost is stored once, can be taken back, and is counted once each way", async () => {
  const talk = { id: "t1", type: "Talk" };
  await loseFirstAnswers("createUserProduct", "deleteUserProduct");

  expect(await createLike(userId, talk)).toBeNull();
  const like = required(await createLike(userId, talk));
  expect(await cloud.records("UserProduct", { userId })).toMatchObject([like]);

  expect([await deleteLike(like, talk), await deleteLike(like, talk)]).toEqual([like, null]);
  expect(await cloud.requests("/like")).toMatchObject([{ body: { operation: "+" } }, { body: { operation: "-" } }]);
});

test("a comment sent again after a lost answer is stored once, and the same words can be said anew", async () => {
  const fields = { productID: "t1", productType: "Talk", content: "Gracias", userId };
  await loseFirstAnswers("createComment", "deleteComment");

  await expect(createComment(fields)).rejects.toBeDefined();
  const first = await createComment(fields);
  expect(await cloud.records("Comment", { userId })).toMatchObject([{ id: first.id, content: first.content }]);

  const second = await createComment(fields);
  await expect(sendCommentDeletion(first.id)).rejects.toBeDefined();
  await sendCommentDeletion(first.id);
  expect(await cloud.records("Comment", { userId })).toMatchObject([{ id: second.id }]);
});

test("an interest whose answers are lost is linked once and can be unlinked", async () => {
  const tag = { id: "uci", name: "UCI" };
  await cloud.putRecord("Tag", tag);
  await loseFirstAnswers("createUserTag", "deleteUserTag");

  const update = (selected: (typeof tag)[], current: Interest[]) => updateUserInterests(userId, selected, current);
  const linked = await update([tag], await update([tag], []));
  expect(await cloud.records("UserTag", { userID: userId })).toMatchObject([{ id: linked[0]?.userTagId }]);
  expect(await update([], await update([], linked))).toEqual([]);
});

test("a refused deletion leaves the record there, and is reported", async () => {
  const refused = { error: "DynamoDB:ConditionalCheckFailedException" };
  for (const record of ["UserProduct", "Comment", "Playlist", "PlaylistProduct"]) {
    await cloud.fail(`delete${record}`, refused);
  }
  const like = { id: "like" };
  expect(await deleteLike(like, { id: "t1", type: "Talk" })).toBe(like);
  expect(await cloud.requests("/like")).toEqual([]);
  for (const deletion of [sendCommentDeletion("c1"), removePlaylist("p1"), deleteProductsInPlaylist([{ id: "e1" }])]) {
    await expect(deletion).rejects.toBeDefined();
  }
});
