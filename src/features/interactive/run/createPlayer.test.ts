/*
 * Plays games against a simulated cloud and checks both the state on screen and the records that
 * end up stored. Tests press through chapters with the same actions that a chapter is given, then
 * read the records back or open another player, as a later visit would. Requests are made to fail,
 * hang or lag by the name of their operation, which shows what a player keeps, sends again or
 * gives up.
 */
import { setUpCloud } from "@testing/cloud";
import { eventually } from "@testing/eventually";
import { loadChapterCustomData, loadGameProgress, saveChapterProgress } from "@/backend/games/gameProgress";
import { parseJson } from "@/lib/json";
import { createPlayer } from "./createPlayer";

const cloud = setUpCloud();
/**
 * None of these is a title card, so no celebration stands between two of them and one onNextClick
 * leads straight to the next chapter. With three chapters, the first one completed makes 33
 * percent.
 */
const CHAPTERS = ["a", "b", "c"].map((id) => ({ id, title: id, type: "GameQuiz", settings: {} }));

/**
 * Runs and chapter results are both ViewedProduct records, told apart by their productID: "game"
 * finds the runs, "a" the results of chapter a.
 */
const recordsOf = (productID: string) => cloud.records("ViewedProduct", { productID });

/**
 * Puts the chapter actions beside the player's own functions, so a test can call either on one
 * object. They close over the player's variables and need no `this`, so they may also be taken off
 * it.
 */
async function openPlayer(chapters = CHAPTERS) {
  const player = createPlayer("game", chapters, async () => undefined);
  await player.open();
  return { ...player, ...player.chapterActions };
}

let users = 0;
let userId: string;
beforeEach(async () => {
  jest.spyOn(console, "warn").mockImplementation();
  // A user for each test, since what one could not send is held for the rest of the file.
  userId = (await cloud.signIn(await cloud.addUser(`jugadora${++users}`))).email;
});

test("a run that could not be read at first is resumed at the first save, not written over", async () => {
  const first = await openPlayer();
  first.onAnswer("x", true);
  await first.onNextClick();
  await first.onNextClick();
  const stored = await recordsOf("game");

  // The lookup on opening fails once, so the second player starts at chapter 0 without a record.
  // Its first save looks again, finds a run that holds progress and opens it. That raises
  // `openings`, so the save of chapter a is dropped and the records stay equal to those stored
  // before.
  await cloud.fail("viewedProductByUser", { times: 1 });
  const second = await openPlayer();
  expect(second.get()).toMatchObject({ currentChapter: 0, viewedProduct: null });
  await second.onNextClick();
  expect(second.get()).toMatchObject({ currentChapter: 2, saving: false, gameStats: { points: 100 } });
  expect(await recordsOf("game")).toEqual(stored);
});

test("a reviewed chapter counts nothing, and its result is not saved under the chapter in play", async () => {
  const player = await openPlayer();
  await player.onNextClick();
  player.goToCompletedChapter(0);
  player.setChapterCustomData(0, { grade: 100 });
  player.onAnswer("x", true);
  // In a review onNextClick goes back to chapter b before it looks at the result, so "restart"
  // starts nothing over. The press after it ends b.
  await player.onNextClick("restart");
  await player.onNextClick();

  expect(player.get()).toMatchObject({ currentChapter: 2, gameStats: { points: 0 } });
  const [record] = await recordsOf("b");
  expect(parseJson(record?.customData)).toEqual({ timeElapsed: expect.any(Number) });
});

test("a chapter that was left half-done for a review is paid once, and what it had saved stays paid", async () => {
  const player = await openPlayer();
  await player.onNextClick();
  const review = async () => {
    player.goToCompletedChapter(0);
    await player.onNextClick();
  };
  // Nothing keeps this answer. Opening the review sets gameStats back to keptStats, last set when
  // chapter a ended, so the points return to 0.
  player.onAnswer("x", true);
  await review();
  expect(player.get().gameStats).toMatchObject({ points: 0, totalTotalAnswers: 0, unlockedBadges: [], newBadge: null });

  player.onAnswer("x", true);
  await player.completedChapter({ passed: false });
  // completedChapter has just kept 100 points. This answer makes them 200, and the review takes
  // them back to the 100 that were kept.
  player.onAnswer("x", true);
  await review();
  expect(player.get()).toMatchObject({ currentChapter: 1, gameStats: { points: 100, completedChapters: [0] } });
});

test("the points of an evaluation that has been passed outlast the app's end, since it is never played again", async () => {
  const player = await openPlayer();
  await player.onNextClick();
  player.onAnswer("x", true);
  // completedChapter names the chapter itself as the place to resume, so the points are saved
  // while the run still stands at b. That is why the reopened player is at 1 with only chapter 0
  // completed.
  await player.completedChapter({ passed: true, grade: 100 });

  const { currentChapter, gameStats } = (await openPlayer()).get();
  expect([currentChapter, gameStats.points, gameStats.completedChapters]).toEqual([1, 100, [0]]);
});

test("a failed restart keeps the run; after one that succeeds, the new run is the one that is found", async () => {
  const player = await openPlayer();
  for (const _chapter of CHAPTERS) await player.onNextClick();
  await cloud.fail("createViewedProduct", { times: 1 });
  await player.restartGame();
  expect(player.get()).toMatchObject({ showCompletion: true, loading: false });

  await player.restartGame();
  await player.onNextClick();
  expect(await recordsOf("game")).toMatchObject([{ finished: true, percentage: 100 }, { percentage: 33 }]);
  expect(await loadGameProgress("game")).toMatchObject({ finished: false, currentLessonID: "b" });
});

test("a restart that has no answer gives the screen back, and the next press goes on with it", async () => {
  const player = await openPlayer(CHAPTERS.slice(0, 1));
  await player.onNextClick();
  // The request hangs for longer than a restart may cover the screen, so restartGame gives up but
  // keeps the pending promise. The second press waits for that same promise instead of asking for
  // another run, which leaves two records and not three.
  const silence = await cloud.hold("createViewedProduct");
  await player.restartGame();
  expect(player.get()).toMatchObject({ showCompletion: true, loading: false });

  await silence.lift();
  await player.restartGame();
  expect(player.get()).toMatchObject({ showCompletion: false, loading: false });
  expect(await recordsOf("game")).toHaveLength(2);
});

test("the end of a run that could not be sent does not come before the next one", async () => {
  const player = await openPlayer();
  await player.onNextClick();
  await player.onNextClick();
  await cloud.fail("updateViewedProduct", { times: 1 });
  await player.onNextClick();
  await player.restartGame();
  // The end of the old run may arrive after restartGame has returned, so the records are read
  // until they fit.
  await eventually(async () =>
    expect(await recordsOf("game")).toMatchObject([{ finished: true }, { finished: false }]),
  );
  expect(await loadGameProgress("game")).toMatchObject({ finished: false, points: 0 });
});

test("play goes on through failed saves, and a double press ends one chapter only", async () => {
  const player = await openPlayer();
  await cloud.fail("updateViewedProduct", { times: 1, status: 400 });
  // The first call sets `saving` before it awaits anything, so the second finds it set and
  // returns. If it were set later, both would advance and chapter b would be skipped.
  await Promise.all([player.onNextClick(), player.onNextClick()]);
  expect(player.get().currentChapter).toBe(1);
  await player.onNextClick();
  // Each save carries the whole list of completed chapters, so the one after b also makes up for
  // the failed one after a.
  expect(await loadGameProgress("game")).toMatchObject({ completedChapters: [0, 1], currentLessonID: "c" });
});

test("attempts that are saved at the same time end in one record, which holds the last", async () => {
  const { completedChapter } = await openPlayer();
  // Both saves start before chapter a has a record, so each on its own would see a reason to
  // create one.
  await Promise.all([completedChapter({ passed: false, grade: 20 }), completedChapter({ passed: true, grade: 80 })]);
  expect(await recordsOf("a")).toMatchObject([{ finished: true, grade: 80 }]);
});

test("a chapter tried again before lists show its first try has one record", async () => {
  const { completedChapter } = await openPlayer();
  // While lists lag, a lookup can miss the record of the first try. The second try must still
  // update that one.
  await cloud.delayIndexes(1500);
  await completedChapter({ passed: false, grade: 20 });
  await completedChapter({ passed: true, grade: 80 });
  await cloud.delayIndexes(0);
  expect(await recordsOf("a")).toMatchObject([{ finished: true, grade: 80 }]);
});

test("a chapter's record is updated until it is finished, and only a pass holds for later runs", async () => {
  const save = (id: string, parentId: string, gameData: Record<string, unknown>) =>
    saveChapterProgress(id, { userId, parentId, timeElapsed: 1, gameData });
  // A grade of 0 has to be stored as a grade, not treated as missing.
  await save("exam", "run1", { passed: false, grade: 0, progress: 0 });
  expect(await recordsOf("exam")).toMatchObject([{ finished: false, grade: 0, percentage: 100 }]);
  await save("exam", "run1", { passed: true, grade: 80 });
  await save("exam", "run2", { passed: false, grade: 20 });
  expect(await recordsOf("exam")).toMatchObject([{ finished: true, grade: 80, parentViewedProductID: "run1" }]);

  // Without a `passed` field the first save already finishes the record, so the 60 changes nothing
  // in run1, while run2 gets a record of its own.
  await save("quiz", "run1", { grade: 50 });
  await save("quiz", "run1", { grade: 60 });
  await save("quiz", "run2", { grade: 70 });
  expect(await recordsOf("quiz")).toMatchObject([{ grade: 50 }, { grade: 70 }]);
});

test("a game opened twice during its first load gets one run", async () => {
  await Promise.all([openPlayer(), openPlayer()]);
  expect(await recordsOf("game")).toHaveLength(1);
});

test("of a run and a chapter that were stored twice, those with the work in them are read", async () => {
  const put = (id: string, productID: string, fields = {}) =>
    cloud.putRecord("ViewedProduct", { id, userId, productID, productType: "Lesson", ...fields });
  const at = (created: number, updated: number) => ({
    createdAt: new Date(created * 1000).toISOString(),
    updatedAt: new Date(updated * 1000).toISOString(),
  });
  // The played run was created before the blank one but holds a current lesson. Likewise the pass
  // is older than the failed try in both times, so picking simply the newest record would be wrong
  // twice.
  await put("played", "game", { ...at(1, 9), currentLessonID: "c" });
  await put("blank", "game", at(2, 2));
  await put("passed", "c", { ...at(3, 3), customData: '{"passed":true}' });
  await put("failed", "c", { ...at(4, 4), customData: '{"passed":false}' });
  expect((await loadGameProgress("game")).viewedProduct.id).toBe("played");
  expect(await loadChapterCustomData("c")).toMatchObject({ customData: { passed: true } });
});

test("a hanging save frees the screen, the next one sooner, and a player opened meanwhile resumes after both", async () => {
  const player = await openPlayer();
  const hanging = await cloud.hold("createViewedProduct");
  await player.onNextClick();
  const freed = Date.now();
  // The first press waited out the full limit and left `lastSaved` false, so this one waits only
  // 500 milliseconds before play goes on.
  await player.onNextClick();
  // The whole wait again would take longer, on any machine.
  expect(Date.now() - freed).toBeLessThan(8000);
  expect(player.get()).toMatchObject({ currentChapter: 2, saving: false });

  const reopened = openPlayer();
  await hanging.lift();
  expect((await reopened).get().currentChapter).toBe(2);
});

test("an attempt counts on the way back while it is being saved, and so does a pass that could not be sent", async () => {
  const { completedChapter } = await openPlayer();
  const slow = await cloud.hold("createViewedProduct");
  const attempt = completedChapter({ passed: false, currentAttempt: 1 });
  const onReturn = loadChapterCustomData("a");
  // One request created the run on opening, the other is the held attempt. Waiting for both makes
  // sure that the attempt is under way before it is let through.
  await eventually(async () => expect(await cloud.requests("createViewedProduct")).toHaveLength(2));
  await slow.lift();
  expect(await onReturn).toMatchObject({ customData: { currentAttempt: 1 } });
  await attempt;

  const outage = await cloud.fail("updateViewedProduct");
  // Unlike onNextClick, which logs a failed save and goes on, completedChapter passes the failure
  // to its caller.
  await expect(completedChapter({ passed: true, currentAttempt: 2 })).rejects.toBeDefined();
  expect(await loadChapterCustomData("a")).toMatchObject({ customData: { passed: true } });
  await outage.lift();
  // The chapter that shows the restored pass ends without a result of its own.
  await (await openPlayer()).onNextClick();
  expect(parseJson((await recordsOf("a"))[0]?.customData)).toMatchObject({ passed: true, currentAttempt: 2 });
});

test("a chapter's result that could not be sent goes out at the next chapter's end", async () => {
  const player = await openPlayer();
  const outage = await cloud.fail("createViewedProduct");
  await player.onNextClick();
  await outage.lift();
  await player.onNextClick();
  expect(await recordsOf("a")).toMatchObject([{ finished: true }]);
});

test("a chapter end that could not be sent is resumed from, and sent then", async () => {
  const player = await openPlayer();
  await cloud.fail("updateViewedProduct", { times: 1 });
  await player.onNextClick();
  // The position comes from the progress that could not be sent, since the server's record was not
  // updated. Sending it again is not awaited by the opening, hence the polling below.
  expect((await openPlayer()).get().currentChapter).toBe(1);
  await eventually(async () => expect(await recordsOf("game")).toMatchObject([{ currentLessonID: "b" }]));
});

test("a game that another device has finished stays finished, and its points stay, when this one plays on", async () => {
  const player = await openPlayer();
  const [run] = await recordsOf("game");
  const customData = JSON.stringify({ completedChapters: [0, 1, 2], points: 900, unlockedBadges: ["first_steps"] });
  const theirs = { percentage: 100, finished: true, currentLessonID: "c" };
  // Written past the player, which still holds a run at chapter a without points. Its own save
  // then brings 33 percent and lesson b, and neither may replace what is further along.
  await cloud.updateRecord("ViewedProduct", String(run?.id), { ...theirs, customData });

  await player.onNextClick();
  expect(await recordsOf("game")).toMatchObject([theirs]);
  expect(await loadGameProgress("game")).toMatchObject({ points: 900, completedChapters: [0, 1, 2] });
});

test("editors may add and take out chapters under a run", async () => {
  // Returns the id of the chapter that play resumed at and the percentage stored after ending it.
  const ending = async (...ids: string[]) => {
    const player = await openPlayer(ids.map((id) => ({ id, title: id, type: "GameQuiz", settings: {} })));
    const start = player.get();
    await player.onNextClick();
    return [ids[start.currentChapter], (await loadGameProgress("game")).percentage];
  };
  expect(await ending("a", "b", "c", "d", "e")).toEqual(["a", 20]);
  expect(await ending("a", "b", "c", "d", "e")).toEqual(["b", 40]);
  expect(await ending("a", "b", "c", "d", "e")).toEqual(["c", 60]);
  // The chapter at which the run stands is gone.
  expect(await ending("a", "b", "c", "e", "f")).toEqual(["e", 80]);
  // The share that is completed has shrunk.
  const grown = ["a", "b", "c", "e", "f", "g", "h", "i", "j", "k"];
  // The run stands at f, position 4. Ending it completes positions 0 to 4, which is 5 of 10
  // chapters, so the share falls from 80 to 50.
  expect(await ending(...grown)).toEqual(["f", 50]);
  expect(await ending(...grown)).toEqual(["g", 60]);
  // Positions 0 to 5 are completed, but only those below 4 count in a game of four chapters. That
  // makes 4 of 4, so 100 and not 150, although the run still goes on to i.
  expect(await ending("f", "g", "h", "i")).toEqual(["h", 100]);
  expect(await ending("f", "g", "h", "i")).toEqual(["i", 100]);
});

test("a review leads back to the chapter that it interrupted, also when editors have moved that one", async () => {
  await (await openPlayer()).onNextClick();
  // The order is now c, a, b. The run stood at b, which is found by its id at position 2, while
  // completed chapters are kept as positions, so 0 may be reviewed although it is now c. Returning
  // to the chapter after the reviewed one would give 1.
  const player = await openPlayer([...CHAPTERS.slice(2), ...CHAPTERS.slice(0, 2)]);
  expect(player.get().currentChapter).toBe(2);
  player.goToCompletedChapter(0);
  await player.onNextClick();
  expect(player.get()).toMatchObject({ currentChapter: 2, reviewMode: false });
});

test("once a game was started over and played elsewhere, what this device plays in the old run brings it not back", async () => {
  const player = await openPlayer();
  const again = { id: "again", userId, productID: "game", productType: "InteractiveGame", percentage: 33 };
  await cloud.putRecord("ViewedProduct", { ...again, customData: '{"completedChapters":[0]}' });
  // This saves into the old run, which the player still holds, and so writes to it last. Loading
  // must prefer the newer run all the same.
  await player.onNextClick();
  expect((await loadGameProgress("game")).viewedProduct.id).toBe("again");
});
