/*
 * Checks whose certificate is found and that repeated issuing leaves a single record, using the
 * test cloud to delay its lists and lose an answer.
 */
import { setUpCloud } from "@testing/cloud";
import { createGameCertification, loadCertificationByProductIDAndUserID } from "./certifications";

const cloud = setUpCloud();

test("a certificate is the user's own, never that of an address which begins with hers", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const issue = (id: string, userID: string) => cloud.putRecord("Certification", { id, productID: "game", userID });
  // The stored address begins with the user's own, so a search by prefix alone could return it;
  // only the comparison of the whole address rules it out.
  await issue("other", `${email}.mx`);
  expect(await loadCertificationByProductIDAndUserID("game")).toBeNull();
  await issue("own", email);
  expect(await loadCertificationByProductIDAndUserID("game")).toMatchObject({ id: "own" });
});

test("a game's certificate is issued once, also when its answer is lost while lists lag", async () => {
  const { email: userID } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.delayIndexes(1000);
  await cloud.loseAnswer("createCertification", { times: 1 });
  const issue = () => createGameCertification("game", 90, "Ana Prado Gil");
  await expect(issue()).rejects.toBeDefined();
  // The first try stored the record but lost its answer, and the delayed list may not show it yet.
  // This try must settle on that record, and the next one must find it again.
  const own = await issue();
  expect(await issue()).toMatchObject({ id: own.id });
  expect(await cloud.records("Certification", { userID })).toMatchObject([{ id: own.id, grade: "90" }]);
});
