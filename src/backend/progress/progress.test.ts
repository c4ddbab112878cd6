/*
 * Runs viewing progress, video answers and the recently viewed list against a simulated cloud, and
 * compares what the user reads with what the cloud has stored. The tests of a bad connection break
 * an operation by its name, save something, and then let a read or a change of app state send what
 * was kept. Sends that no caller waits for are polled for with `eventually`. `userId` holds the
 * address of the user who signs in before each test, and it ties the records that a test puts in
 * by hand to her reads.
 */
import { setUpCloud } from "@testing/cloud";
import { changeAppState } from "@testing/device/appState";
import { eventually } from "@testing/eventually";
import { getUserViewedProducts } from "./recentlyViewed";
import { getNewestUserQuiz, keepAnswers, newViewing } from "./userQuizzes";
import {
  getViewedProductByUser,
  initViewedProductByUser,
  keepProgress,
  updateViewedProductByUser,
  withOwnProgress,
} from "./viewedProducts";

const cloud = setUpCloud();

let userId: string;
beforeEach(async () => {
  userId = (await cloud.signIn(await cloud.addUser("ana"))).email;
});

test("the first opening creates the record and later ones count, without waiting for the count", async () => {
  const created = await initViewedProductByUser("t1", "Talk");
  expect(created).toMatchObject({ current_minute: "0", percentage: 0, finished: false });
  expect(await initViewedProductByUser("c1", "Course")).toMatchObject({ current_minute: null, percentage: null });

  await updateViewedProductByUser(created?.id ?? "", () => ({ current_minute: 42 }));
  expect(await initViewedProductByUser("t1", "Talk")).toMatchObject({ id: created?.id, current_minute: 42 });
  const counted = () => cloud.records("ViewedProduct", { userId, productID: "t1" });
  // Two openings give 2, so the creation counts as the first. The array must match in length too,
  // which rules out a second record for the item.
  await eventually(async () => expect(await counted()).toMatchObject([{ views: 2 }]));
  // With the count held back, an opening that waited for it would never answer and the test would
  // time out.
  await cloud.hold("increaseViewedProduct");
  expect(await initViewedProductByUser("t1", "Talk")).toMatchObject({ id: created?.id });
});

test("a failed lookup creates no second record", async () => {
  await cloud.fail("viewedProductByUser");
  // The failure must stay distinct from "no record yet". If it were taken for that, each opening
  // on a bad connection would add a duplicate.
  expect(await initViewedProductByUser("t1", "Talk")).toBeNull();
  expect(await getViewedProductByUser("t1")).toBeNull();
  expect(await cloud.records("ViewedProduct", { userId })).toEqual([]);
});

test("an item opened twice during its first load gets one record, also when the creation's answer is lost", async () => {
  await cloud.loseAnswer("createViewedProduct");
  // Neither call has an answer when the other starts, so a lookup alone cannot stop the second
  // from creating. Both must still come back with the id of the one record.
  const opened = await Promise.all([initViewedProductByUser("l1", "Lesson"), initViewedProductByUser("l1", "Lesson")]);
  const [only, ...more] = await cloud.records("ViewedProduct", { userId });
  expect(more).toEqual([]);
  expect(opened).toMatchObject([{ id: only?.id }, { id: only?.id }]);
});

test.each([
  ["a watched video", {}, { percentage: 40 }],
  ["a finished lesson", { percentage: 60 }, { finished: true }],
  ["the better quiz", { finished: true, grade: 20 }, { finished: true, grade: 90 }],
  ["an application", {}, { status: "applied" }],
  ["an enrolment", { status: "pending" }, { status: "joined" }],
])("of several records, the one with %s is read", async (_name, less, more) => {
  // The record that should win is put between two weaker ones, so neither taking the first nor
  // taking the last would pass.
  for (const [id, work] of Object.entries({ a: less, b: more, c: less })) {
    await cloud.putRecord("ViewedProduct", { id, userId, productID: "item", productType: "Lesson", ...work });
  }
  expect((await getViewedProductByUser("item"))?.id).toBe("b");
});

test("what was just stored is read at once, also while lists lag", async () => {
  await cloud.delayIndexes(1000);
  const id = (await initViewedProductByUser("l1", "Lesson"))?.id ?? "";
  const handedIn = { finished: true, status: "pending-evaluation" };
  await updateViewedProductByUser(id, () => handedIn);
  expect(await getViewedProductByUser("l1")).toMatchObject({ id, ...handedIn });
  // The list handed in is empty, as a lagging index would leave it, so the finished record can
  // come only from what this device remembers of its own writes.
  expect(withOwnProgress(userId, "l1", [])).toMatchObject([{ id, finished: true }]);
});

test("a video's answers are the user's newest, not those of an address that begins with hers", async () => {
  const quiz = (id: string, owner: string, day: string) =>
    cloud.putRecord("UserQuiz", { id, quizID: "q1", userId: owner, createdAt: `2025-01-${day}T00:00:00.000Z` });
  // These hundred are dated the 3rd, after both of hers, and their owner's address starts with
  // hers. A search by bare prefix, newest first, would put them all ahead of hers, and picking out
  // her records from that page afterwards would find none.
  const aFullPage = Array.from({ length: 100 }, (_, index) => quiz(`other ${index}`, `${userId}.mx`, "03"));
  await Promise.all([...aFullPage, quiz("newer", userId, "02"), quiz("older", userId, "01")]);
  expect(await getNewestUserQuiz("q1")).toMatchObject({ id: "newer" });
});

test("a read waits for no save and shows them all, of which the last position wins and `finished` survives", async () => {
  const id = (await initViewedProductByUser("l1", "Lesson"))?.id ?? "";
  const slow = await cloud.hold("updateViewedProduct");
  keepProgress({ id, percentage: 10 });
  // The first save must be on its way before the next two are made, or they could join it and the
  // number of requests below would prove nothing.
  await eventually(async () => expect(await cloud.requests("updateViewedProduct")).toHaveLength(1));
  keepProgress({ id, percentage: 100, finished: true });
  keepProgress({ id, percentage: 40 });
  const progress = { percentage: 40, finished: true };
  // The update is still held here, so the read has to lay all three changes over the stored
  // record: 10, then 100 with the tick, then 40, which gives 40 and finished.
  expect(await getViewedProductByUser("l1")).toMatchObject(progress);
  await slow.lift();
  await eventually(async () => expect(await cloud.record("ViewedProduct", id)).toMatchObject(progress));
  // Three changes take two requests: the first goes alone, and the two made while it was held go
  // together.
  expect(await cloud.requests("updateViewedProduct")).toHaveLength(2);
});

test("progress that could not be sent is not forgotten, and goes out after the next read", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const id = (await initViewedProductByUser("l2", "Lesson"))?.id ?? "";
  await cloud.fail("updateViewedProduct", { times: 1 });
  keepProgress({ id, finished: true });
  // The read does two things here: it shows the tick although its save failed, and it starts the
  // second attempt. Nothing else in this test asks for one.
  expect(await getViewedProductByUser("l2")).toMatchObject({ finished: true });
  await eventually(async () => expect(await cloud.record("ViewedProduct", id)).toMatchObject({ finished: true }));
});

test("progress that could not be sent goes out when the app is put away, with nothing else asked", async () => {
  const warned = jest.spyOn(console, "warn").mockImplementation();
  const id = (await initViewedProductByUser("l3", "Lesson"))?.id ?? "";
  await cloud.cut("updateViewedProduct", { times: 1 });
  // Clears earlier warnings, so that the wait below ends only at the one for this save.
  warned.mockClear();
  keepProgress({ id, finished: true });
  await eventually(() => expect(warned).toHaveBeenCalled());
  changeAppState("background");
  await eventually(async () => expect(await cloud.record("ViewedProduct", id)).toMatchObject({ finished: true }));
});

test("a position that was sent late does not undo another device's, but its tick is kept", async () => {
  const id = (await initViewedProductByUser("l4", "Lesson"))?.id ?? "";
  const warned = jest.spyOn(console, "warn").mockImplementation();
  // Breaks the lookup that comes before the write, so the change fails without reaching the record
  // and counts as late from then on.
  const offline = await cloud.cut("getViewedProduct");
  warned.mockClear();
  keepProgress({ id, current_minute: 90, percentage: 80, finished: true });
  await eventually(() => expect(warned).toHaveBeenCalled());
  // Plays the other device, which stores its position while this one's change is waiting.
  await cloud.updateRecord("ViewedProduct", id, { current_minute: 60, percentage: 50 });
  await offline.lift();
  changeAppState("background");
  // The late change said minute 90 and 80 percent, but gives way to the 60 and 50 stored since.
  // Its `finished` is still added, because a tick is never taken back by a position.
  const merged = { current_minute: 60, percentage: 50, finished: true };
  await eventually(async () => expect(await cloud.record("ViewedProduct", id)).toMatchObject(merged));
});

/**
 * One attempt is the least that counts as an answer: `withAnswers` sees no news in a result with
 * zero attempts.
 */
const answer = (caseId: string, correct = true) => ({ caseId, correct, attempts: 1 });

test("two devices' answers to a video meet in one record, and a question keeps its first", async () => {
  await cloud.putRecord("UserQuiz", { id: "stored", quizID: "q2", userId, results: [answer("a")] });
  const offline = await cloud.cut("getUserQuiz");
  // The lookup by id is what fails here, while the search for the newest record still works. The
  // answers therefore stay unsent, yet the next read can lay them over the stored record.
  await expect(keepAnswers("q2", newViewing([answer("a", false), answer("b")]))).rejects.toBeDefined();
  expect(await getNewestUserQuiz("q2")).toMatchObject({ id: "stored", results: [answer("a"), answer("b")] });

  await cloud.updateRecord("UserQuiz", "stored", { results: [answer("a"), answer("c")] });
  await offline.lift();
  changeAppState("background");
  // The stored answers keep their order and the news is added behind them. The late wrong answer
  // to "a" is dropped, as that question already has its first one.
  const all = [answer("a"), answer("c"), answer("b")];
  await eventually(async () =>
    expect(await cloud.records("UserQuiz", { quizID: "q2" })).toMatchObject([{ results: all }]),
  );
});

test.each(["fail", "loseAnswer"] as const)(
  "after %s, a restarted video's answers stay in its one record, also once it is opened again",
  async (fault) => {
    await cloud.putRecord("UserQuiz", { id: "first", quizID: "q3", userId, results: [answer("a")] });
    await cloud[fault]("createUserQuiz", { times: 1 });
    const again = newViewing([answer("a", false)]);
    await expect(keepAnswers("q3", again, "new")).rejects.toBeDefined();
    // After "fail" the restarted viewing is found among the unsent changes, after "loseAnswer" in
    // the cloud. Either way it comes back under the id of `again`.
    const reopened = await getNewestUserQuiz("q3");
    // That id is known by now as unsent or stored, so "b" is kept under the viewing's own key
    // although no "new" is passed, and cannot slip into the record "first".
    await keepAnswers("q3", { ...again, ...reopened, results: [answer("b")] });
    expect(await cloud.records("UserQuiz", { quizID: "q3" })).toMatchObject([
      { id: "first", results: [answer("a")] },
      { id: again.id, results: [answer("a", false), answer("b")] },
    ]);
  },
);

test.each(["createUserQuiz", "updateUserQuiz"])(
  "an answer that waits after a failed %s keeps out of the viewing that was restarted since",
  async (operation) => {
    const first = newViewing([]);
    // An update needs a record to go to, so the empty viewing is stored first. In the other case
    // the answer itself makes the first attempt to create it.
    if (operation === "updateUserQuiz") await keepAnswers("q4", first);
    await cloud.fail(operation, { times: 1 });
    await expect(keepAnswers("q4", { ...first, results: [answer("a")] })).rejects.toBeDefined();
    await keepAnswers("q4", newViewing([]), "new");

    const reopened = { ...first, ...(await getNewestUserQuiz("q4")) };
    expect(reopened.results).toEqual([]);
    await keepAnswers("q4", { ...reopened, results: [answer("a", false)] });
    changeAppState("background");
    const resultsOf = async ({ id }: typeof first) => (await cloud.record("UserQuiz", id))?.results;
    // After a failed creation the answer waits as "newest", but the newest record was begun later
    // and `takesIn` turns it down. So a record with the first viewing's own id is created. After a
    // failed update the answer goes straight to its record by id.
    await eventually(async () => expect(await resultsOf(first)).toEqual([answer("a")]));
    expect(await resultsOf(reopened)).toEqual([answer("a", false)]);
  },
);

test("answers given before and after the stored ones were read are all kept when they are sent together", async () => {
  // The early date matters: answers of a "newest" viewing join only a record that was begun before
  // them.
  const stored = { quizID: "q5", userId, createdAt: "2025-01-01T00:00:00.000Z", results: [answer("a")] };
  await cloud.putRecord("UserQuiz", { id: "q5", ...stored });
  const outage = await cloud.fail("updateUserQuiz");
  await expect(keepAnswers("q5", newViewing([answer("b")]))).rejects.toBeDefined();
  const read = { ...newViewing([]), ...(await getNewestUserQuiz("q5")) };
  // The read has made the stored id known, so this change gets a second key beside that of "b".
  // `turnOf` gives both keys one turn, so the later send reads what the earlier one wrote and does
  // not overwrite it.
  await expect(keepAnswers("q5", { ...read, results: [...read.results, answer("c")] })).rejects.toBeDefined();

  await outage.lift();
  changeAppState("background");
  await eventually(async () =>
    expect(await cloud.records("UserQuiz", { quizID: "q5" })).toMatchObject([
      { results: ["a", "b", "c"].map((id) => answer(id)) },
    ]),
  );
});

test("answers that a video got in two visits without network end in one record", async () => {
  const outage = await Promise.all(["quizByQuizIDAndUser", "createUserQuiz"].map((name) => cloud.fail(name)));
  for (const id of ["a", "b"]) {
    await expect(getNewestUserQuiz("q6")).rejects.toBeDefined();
    await expect(keepAnswers("q6", newViewing([answer(id)]))).rejects.toBeDefined();
  }

  // A record created now would not show in a search yet, so two separate sends would create two.
  // Both visits share one key, where `combine` has made them one change with the first visit's id.
  await cloud.delayIndexes(1000);
  await Promise.all(outage.map(({ lift }) => lift()));
  changeAppState("background");
  await eventually(async () =>
    expect(await cloud.records("UserQuiz", { quizID: "q6" })).toMatchObject([{ results: [answer("a"), answer("b")] }]),
  );
});

test("the recently viewed list reads on past a game's chapters until it has ten different items", async () => {
  const opened = ["Talk", "Lesson"].flatMap((kind) =>
    Array.from({ length: 12 }, (_, index) => [`${kind}${index}`, kind]),
  );
  // One at a time, because the list is sorted by when a record was updated. The lessons end up
  // newer than the talks.
  for (const [productID = "", productType] of opened) {
    if (productType === "Talk") await cloud.putRecord("Talk", { id: productID });
    await cloud.putRecord("ViewedProduct", { userId, productID, productType });
  }
  // Now the newest of 25 records. The first page of ten holds it and nine lessons, so one entry is
  // shown. The second page brings three lessons, the older Talk11, which is skipped, and eleven
  // more talks. The twelve are cut to Talk11 down to Talk2.
  await cloud.putRecord("ViewedProduct", { userId, productID: "Talk11", productType: "Talk" });
  const { viewedProducts } = await getUserViewedProducts();
  expect(viewedProducts.map(({ element }) => element.id)).toEqual(
    Array.from({ length: 10 }, (_, index) => `Talk${11 - index}`),
  );
});

test("the recently viewed list leaves out other kinds and deleted items, and keeps the rest", async () => {
  await cloud.putRecord("Product", { id: "w1", type: "Webinar" });
  await cloud.putRecord("Course", { productId: "c1", feed_mobile_img: { bucket: "b", region: "r", key: "c.webp" } });
  await cloud.putRecord("Article", { id: "a1" });
  // "gone" has no Talk behind it, while "a1" does have its item and drops out by its kind alone.
  // "w1" is opened last and so comes first.
  const opened = { c1: "Course", gone: "Talk", a1: "Article", l1: "Lesson", w1: "Webinar" };
  for (const [productID, productType] of Object.entries(opened)) {
    await cloud.putRecord("ViewedProduct", { userId, productID, productType, percentage: 30 });
  }

  expect(await getUserViewedProducts()).toMatchObject({
    error: null,
    algoliaRecommendInput: ["w_w1", "c_c1"],
    viewedProducts: [
      { path: "/sesiones-academicas/w1", element: { percentage: 30, feed_mobile_img: null } },
      { path: "/curso/c1", element: { id: "c1", feed_mobile_img: { url: expect.stringContaining("/images/") } } },
    ],
  });
});
