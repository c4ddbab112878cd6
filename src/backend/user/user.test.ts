/*
 * Runs the user modules against a test cloud whose requests can be counted, held, delayed or made
 * to fail. Each test starts with a signed-in user, changes something through the modules, then
 * reads it back through the profile, the lists or the stored record. The cases centre on partial
 * failures, overlapping work and reads that lag behind writes.
 */
import { setUpCloud } from "@testing/cloud";
import { waitFor } from "@testing-library/react-native";
import { cacheDirectory, writeContent } from "@/platform/files/fileSystem";
import { createNewMedal } from "../gamification/medals";
import { required } from "../graphql/required";
import { getUserAttributes } from "../identity/currentUser";
import { signOut } from "../identity/signOut";
import { saveAvatar } from "./avatar";
import { updateUserInterests } from "./interests";
import type { InterestTag, MedalItem } from "./profileRecords";
import { updateUserData, updateUserData_ } from "./profileUpdates";
import { getUserCoursesData } from "./userCourses";
import { getUserData, getUserMedals } from "./userData";

const cloud = setUpCloud();

let email: string;
beforeEach(async () => {
  ({ email } = await cloud.signIn(await cloud.addUser("ana")));
});

/**
 * Reads attributes and record afresh on each call, so it shows what was stored and not what a
 * write returned.
 */
const profile = async () => (await getUserData(await getUserAttributes())).user;

test("a field is written where it lives, and a failed write says so", async () => {
  expect([await updateUserData("name", "Anabel"), await updateUserData("country", "Perú")]).toEqual([true, true]);
  expect(await profile()).toMatchObject({ name: "Anabel", country: "Perú", gender: "" });
  // Two fields were written but only the country went to the record; the name went to the identity
  // service.
  expect(await cloud.requests("updateUser")).toHaveLength(1);

  await cloud.fail("updateUser");
  expect(await updateUserData_({ houseID: "h1" })).toBe(false);
});

describe("a photo that is on its way at a sign-out", () => {
  const photoOf = async (mail: string) => (await cloud.record("User", mail))?.photo;

  async function startSlowly() {
    const picked = `${cacheDirectory}picked.jpg`;
    writeContent(picked, "photo");
    // The hold has to be in place before the save starts, or the upload could end before the test
    // reaches its sign-out.
    const upload = await cloud.hold("s3.put");
    const saving = saveAvatar(picked);
    // `storeAvatar` reads the user before it uploads, so once this request is seen the save
    // already carries its owner's mail.
    await waitFor(async () => expect(await cloud.requests("s3.put")).toHaveLength(1));
    return { saving, lift: upload.lift };
  }

  test("is waited for", async () => {
    const { saving, lift } = await startSlowly();
    // The sign-out is called first, while the upload is still held, so it really has something to
    // wait for.
    await Promise.all([signOut(), lift()]);
    expect(await photoOf(email)).toEqual(await saving);
  });

  test("does not become the next user's when it takes too long", async () => {
    const { saving, lift } = await startSlowly();
    // This signs out through the cloud helper and not the app's `signOut`, so the held upload
    // outlives its user's session.
    await cloud.signOut();
    const next = await cloud.signIn(await cloud.addUser("eva"));
    await lift();
    // The upload itself succeeds, but the record write names the first user's mail while the
    // second is signed in, and fails.
    await expect(saving).rejects.toThrow("not updated");
    expect(await photoOf(next.email)).toBeUndefined();
  });
});

test("the interests come back as the backend holds them, whichever writes fail", async () => {
  const tag = (id: string) => ({ id, name: id.toUpperCase() });
  for (const id of ["kept", "dropped", "stuck", "added", "refused"]) await cloud.putRecord("Tag", tag(id));
  // Nothing is current yet, so the result follows the order of selection and `current[0]` is the
  // link to "stuck".
  const current = await updateUserInterests(email, ["stuck", "kept", "dropped"].map(tag), []);
  await cloud.fail("createUserTag", { match: "refused" });
  await cloud.fail("deleteUserTag", { match: current[0]?.userTagId });

  const interests = await updateUserInterests(email, ["refused", "added", "kept"].map(tag), current);
  // Kept interests come first, then the added, then those whose removal failed. "refused" was
  // never linked and "dropped" was unlinked, so neither appears.
  expect(interests.map(({ label }) => label)).toEqual(["KEPT", "ADDED", "STUCK"]);
  // Compared as sets, since the profile lists its links in an order of its own.
  expect(new Set((await profile()).interests)).toEqual(new Set(interests));
});

test("an interest that two devices have chosen is one, and goes when either drops it", async () => {
  const [shared, other] = [
    { id: "shared", name: "UCI" },
    { id: "other", name: "Trauma" },
  ];
  for (const tag of [shared, other]) await cloud.putRecord("Tag", tag);
  const choose = () => updateUserInterests(email, [shared], []);
  // Both calls start with no current interests and may read the links before either has written,
  // which can leave two links to one tag.
  const [held] = await Promise.all([choose(), choose()]);
  // With an empty `current`, this device never showed "shared", so leaving it out of the selection
  // must not remove it.
  await updateUserInterests(email, [other], []);
  expect((await profile()).interests.map(({ id }) => id).sort()).toEqual(["other", "shared"]);

  // `held` knows one link to "shared". The update also reads the other and deletes both, but
  // spares "other", which is not in `held`.
  await updateUserInterests(email, [], held);
  expect((await profile()).interests).toMatchObject([other]);
});

test("a profile that is read at once shows the interests and the medal that were just changed", async () => {
  const [old, next] = ["UCI", "Trauma"].map((name) => ({ id: name, name })) as [InterestTag, InterestTag];
  for (const tag of [old, next]) await cloud.putRecord("Tag", { ...tag });
  const held = await updateUserInterests(email, [old], []);
  const isOpen = (medal: MedalItem) => !medal.haveMedal;
  const medal = required((await getUserMedals(email)).find(isOpen));

  // From here on a read may miss the latest writes, so the new link has to come from
  // `recentLinks`, where the old one is marked null.
  await cloud.delayIndexes(1000);
  const interests = await updateUserInterests(email, [next], held);
  expect(await createNewMedal(medal)).toBe(true);
  expect((await profile()).interests).toEqual(interests);
  // `medal` was read while unclaimed, so an unchanged copy of it among the open ones would mean
  // that the claim was missed.
  expect((await getUserMedals(email)).filter(isOpen)).not.toContainEqual(medal);
});

test("a medal without a picture or a course without one does not empty its list", async () => {
  // The threshold of -1 puts this medal at the front of the rising order, hence the `[0]` below.
  await cloud.putRecord("Medal", { id: "bare", type: "Medals", finishedTotalContent: -1 });
  await cloud.putRecord("UserMedal", { userId: email, medalId: "bare" });
  expect((await getUserMedals(email))[0]).toMatchObject({ id: "bare", img: null, haveMedal: true });

  await cloud.putRecord("Course", { productId: "bare" });
  // "deleted" has an enrolment but no course record. The expected array has one entry, so it also
  // proves that this enrolment is dropped.
  for (const course of ["deleted", "bare"]) {
    await cloud.putRecord("UserCourse", { userCourseUserId: email, userCourseCourseId: course });
  }
  expect(await getUserCoursesData()).toMatchObject({
    courses: [{ course: { productId: "bare", square_thumbnail: null } }],
    error: null,
    newNextToken: null,
  });
});
