/*
 * Exercises the studio's jobs and lists against a simulated cloud, from the request to the AI
 * service through to the JSON lists and media that end up in storage. Each test starts signed in,
 * with the notebook's local data cleared and a session built on it. Uploads go on after an action
 * has resolved, so what the cloud should hold is polled for rather than checked at once. Several
 * tests hold or fail a transfer and wait until its request has been seen before they go on, which
 * fixes the order of otherwise racing steps.
 */
import { setUpCloud } from "@testing/cloud";
import { scheduleNotificationAsync } from "@testing/device/notifications";
import { listedNotebook } from "@testing/notebooks";
import { waitFor as eventually } from "@testing-library/react-native";
import { parseJson } from "@/lib/json";
import { listOf } from "@/lib/looseValues";
import { documentDirectory, listEntries } from "@/platform/files/fileSystem";
import type { Notebook } from "../../notebooks/notebook";
import { JOB_FAILURES } from "./jobRules";
import { logFlashcardsFailure } from "./studioJobs";
import { NO_JOB, studioSession } from "./studioSession";
import { flashcardsSlot, infographicsSlot, podcastsSlot } from "./studioSlots";

const cloud = setUpCloud();
const { email } = cloud.accounts.complete;
const FULL = "nb_full";
const NOTES = "Apendicitis aguda";

/**
 * Reads one list as the cloud holds it at this moment. It does not wait for uploads, so
 * expectations about them have to call it again and again.
 */
const inCloud = async (slot: string) =>
  parseJson((await cloud.object(`public/talyx/${email}/${FULL}/${slot}.json`))?.bytes.toString());
const filesIn = (folder: string) => listEntries(`${documentDirectory}talyx/${FULL}/${folder}`).map(({ name }) => name);

let notebook: Notebook;
let studio: ReturnType<typeof studioSession>;

jest.setTimeout(60_000);

beforeEach(async () => {
  await cloud.signIn(cloud.accounts.complete);
  // Clearing comes before the lookup below, so the session starts from a notebook obtained after
  // the data of the preceding test were gone.
  await (await listedNotebook(FULL)).storage.clearNotebookData();
  notebook = await listedNotebook(FULL);
  studio = studioSession(notebook);
  // The mock is shared by the tests, and without this reset the call counts below would include
  // earlier notifications.
  scheduleNotificationAsync.mockClear();
});

test("one job runs at a time, and a podcast that breaks off keeps and uploads what arrived", async () => {
  await cloud.vary("podcast", "error-after-two");
  // Both calls are made in the same tick. The podcast job marks itself as running before its first
  // await, so the flashcards call already finds it and gives null.
  const [podcast, refused] = await Promise.all([
    studio.actions.createPodcast(NOTES),
    studio.actions.createFlashcards(NOTES),
  ]);
  expect(refused).toBeNull();
  expect(studio.job.get()).toEqual(NO_JOB);
  // The stream breaks off after two of six segments. Those two have a local file, and the other
  // four stay in the script without audio.
  expect(podcast?.segments.map(({ audioUri }) => audioUri !== null)).toEqual([true, true, false, false, false, false]);

  const uploaded = { audioS3Key: expect.stringMatching(/\.mp3$/) };
  const silent = { audioS3Key: null };
  await eventually(async () =>
    expect(await inCloud("podcasts")).toMatchObject([
      { id: podcast?.id, segments: [uploaded, uploaded, silent, silent, silent, silent] },
      {},
      {},
    ]),
  );
});

test("an id from the service never leaves the folder, and an answer without a picture is an error", async () => {
  // The id holds path steps and would name a file outside the image folder. It is replaced by a
  // generated one, and the folder listing shows that the file was written under that name.
  await cloud.answer("infographic", { infographicId: "../../fuera", image: "AAAA" }, { times: 1 });
  const renamed = await studio.actions.createInfographic(NOTES);
  expect(renamed?.id).toMatch(/^infographic_\d+$/);
  expect(filesIn("images")).toEqual([`${renamed?.id}.png`]);

  // Without a picture the record is still kept, with no image address, while the job reports an
  // error. Of the two jobs in this test only the first one notifies.
  await cloud.answer("infographic", { infographicId: "vacia" });
  await studio.actions.createInfographic(NOTES);
  expect(infographicsSlot.of(notebook).get()[0]).toMatchObject({ id: "vacia", imageUri: null });
  expect(studio.job.get().error).toBe(JOB_FAILURES.infographic);
  expect(scheduleNotificationAsync).toHaveBeenCalledTimes(1);
  await eventually(async () => expect(await inCloud("infographics")).toHaveLength(4));
});

test("media whose upload failed are uploaded at the next load", async () => {
  // The match covers the image files but not the JSON list, so the infographic itself can still be
  // synced while its picture is refused.
  const outage = await cloud.fail("s3.put", { status: 403, match: "/images/" });
  const infographic = await studio.actions.createInfographic(NOTES);
  // The outage may only be lifted once the upload has been tried. Otherwise the first attempt
  // could succeed and the reload would have nothing to make up for.
  await eventually(async () => expect(JSON.stringify(await cloud.requests("s3.put"))).toContain("/images/"));
  await outage.lift();

  // Opening the slot again runs its step after loading, which uploads pictures that still lack a
  // key.
  await infographicsSlot.of(notebook).open();
  const uploaded = expect.objectContaining({ id: infographic?.id, imageS3Key: expect.stringMatching(/\.png$/) });
  await eventually(async () => expect(await inCloud("infographics")).toContainEqual(uploaded));
});

test("a podcast with neither script nor segment is a failure", async () => {
  await cloud.answer("podcast", { type: "done", podcastId: "vacio" });
  expect(await studio.actions.createPodcast(NOTES)).toBeNull();
  expect(studio.job.get().error).toBe(JOB_FAILURES.podcast);
  expect(scheduleNotificationAsync).not.toHaveBeenCalled();
});

test("a job whose notebook is deleted meanwhile leaves nothing behind", async () => {
  await cloud.answer("flashcards", { flashcards: [] });
  // The job is deliberately not awaited here, so that the notebook's data are cleared while it is
  // still running.
  const job = studio.actions.createFlashcards(NOTES);
  await notebook.storage.clearNotebookData();
  expect(await job).toBeNull();
  expect(flashcardsSlot.of(notebook).get()).toEqual([]);
  expect(scheduleNotificationAsync).not.toHaveBeenCalled();
});

test("a podcast deleted while the audio downloads stays deleted, here and in the cloud", async () => {
  const slot = podcastsSlot.of(notebook);
  // Held downloads keep the slot in its second phase: the list is already shown, but opening has
  // not finished because the audio is still on its way.
  const downloads = await cloud.hold("s3.get", { match: ".mp3" });
  const opened = slot.open();
  await eventually(async () => expect(JSON.stringify(await cloud.requests("s3.get"))).toContain(".mp3"));
  // Deleting now, between the request and the arrival of the file, is what the test is about. The
  // late audio must neither bring the podcast back nor remain on disk.
  studio.actions.deletePodcast("podcast_sample");
  await downloads.lift();
  await opened;

  expect(slot.get()).toMatchObject([{ id: "podcast_summary", segments: [{ audioUri: expect.any(String) }] }]);
  expect(filesIn("audio/podcasts")).toEqual(["podcast_summary_podcast_summary_0.mp3"]);
  await eventually(async () => expect(await inCloud("podcasts")).toMatchObject([{ id: "podcast_summary" }]));
});

test("a podcast of another device that comes with a change made here can be played", async () => {
  const slot = podcastsSlot.of(notebook);
  const key = `public/talyx/${email}/${FULL}/podcasts.json`;
  const both = listOf(await inCloud("podcasts"));
  // The cloud first offers one podcast and only after the opening both. The second is therefore
  // met while the deletion is being synced, not during the load, and its audio has to be fetched
  // from there.
  await cloud.putObject(key, JSON.stringify(both.slice(0, 1)));
  await slot.open();
  await cloud.putObject(key, JSON.stringify(both));
  studio.actions.deletePodcast("podcast_sample");
  const playable = { id: "podcast_summary", segments: [{ audioUri: expect.any(String) }] };
  await eventually(() => expect(slot.get()).toMatchObject([playable]));
});

test("audio that could not be fetched leaves its list to be loaded again", async () => {
  const slot = podcastsSlot.of(notebook);
  // The list itself loads, but its segments have a key and no local file. That makes the step
  // after loading report false, so the slot does not count as loaded until a later opening gets
  // the audio.
  const outage = await cloud.fail("s3.get", { status: 403, match: ".mp3" });
  await slot.open();
  expect(slot.isLoaded()).toBe(false);
  await outage.lift();
  await slot.open();
  expect(slot.isLoaded()).toBe(true);
});

test("failed flashcards log which host answered, and no cookie", () => {
  // Clearing the spy drops warnings that were recorded before this test.
  const logged = jest.spyOn(console, "warn").mockClear();
  const responseHeaders = { server: "edge-7", "set-cookie": "session=s3cret" };
  // The error is thrown again after logging, so a job that uses this function as its catch handler
  // still fails.
  expect(() => logFlashcardsFailure(Object.assign(new Error("Refused"), { responseHeaders }))).toThrow("Refused");
  expect(JSON.stringify(logged.mock.calls)).toContain("edge-7");
  expect(JSON.stringify(logged.mock.calls)).not.toContain("s3cret");
});
