import { setUpCloud } from "@testing/cloud";
import { createGameCertification, loadCertificationByProductIDAndUserID } from "./certifications";

const cloud = setUpCloud();

test("a certificate is never that of an address which begins with the user's, and the own one is there at once", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.putRecord("Certification", {
    id: "other",
    productID: "game",
    userID: `${email}.mx`,
    username: "Ana Mex",
  });
  expect(await loadCertificationByProductIDAndUserID("game")).toBeNull();

  await cloud.delayIndexes(1000);
  const own = await createGameCertification("game", 90, "Ana Prado Gil");
  expect(own).toMatchObject({ userID: email, username: "Ana Prado Gil" });
  expect(await loadCertificationByProductIDAndUserID("game")).toMatchObject({ id: own.id });
});

test("a game's certificate is issued once, also when its answer is lost while lists lag", async () => {
  const { email: userID } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.delayIndexes(1000);
  await cloud.loseAnswer("createCertification", { times: 1 });
  const issue = () => createGameCertification("game", 90, "Ana Prado Gil");
  await expect(issue()).rejects.toBeDefined();
  const own = await issue();
  expect(await issue()).toMatchObject({ id: own.id });
  expect(await cloud.records("Certification", { userID })).toMatchObject([{ id: own.id, grade: "90" }]);
});
