/*
 * Runs the store with the real jobs and file functions, while fetch and the alert are mocked. Each
 * test compares the store's entries with the folders on disk, since the two have to agree after a
 * failure, a removal or a restart.
 */
import { showAlert } from "@/platform/dialogs";
import { documentDirectory } from "@/platform/files/fileSystem";
import { createDirectory, deleteFileOrDirectory, listDirectory, writeFile } from "@/platform/files/localFiles";
import { lessonJob, videoJob } from "./downloadJobs";
import { createDownloadStore } from "./downloadStore";

jest.mock("@/platform/dialogs");

const picture = { key: "foto.webp" };
const surgery = { id: "s1", title: "Tiroidectomía", video: { id: "v1" }, square_thumbnail: picture };

/** Answers every download, except that `decide` may refuse one or hold it back. */
function serve(decide: (isVideo: boolean) => boolean | Promise<boolean> = () => true) {
  jest.spyOn(globalThis, "fetch").mockImplementation(
    jest.fn().mockImplementation(async (url: string) => ({
      ok: await decide(url.endsWith(".mp4")),
      headers: new Map(),
      // Four zero bytes stand in for every file's content.
      arrayBuffer: async () => new ArrayBuffer(4),
    })),
  );
}

/**
 * The scan lists what is on disk, so calling this a second time acts as a restart of the app.
 */
async function started() {
  const store = createDownloadStore();
  await store.scan();
  return store;
}

const stored = async (folder: string) => (await listDirectory(documentDirectory + folder)).map(({ name }) => name);

// Files outlast a test, and the next scan would list them.
beforeEach(async () => {
  jest.mocked(showAlert).mockClear();
  for (const folder of ["qx", "courses"]) await deleteFileOrDirectory(documentDirectory + folder);
});

test.each([
  ["whose video is refused", surgery],
  ["whose id would leave its folder", { ...surgery, id: ".." }],
])("a download %s ends with the alert, and leaves neither entry nor files", async (_, item) => {
  // Only the video is refused, after the item's text has been written, so there is something to
  // clear away.
  serve((isVideo) => !isVideo);
  const store = await started();
  await store.run(videoJob(item, "qx"));
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect([store.get().products.qx, await stored("qx")]).toEqual([{}, []]);
});

test("a video or lesson is complete without a picture that fails or is missing", async () => {
  // The reverse of the test above: videos arrive and pictures are refused. The lesson itself has
  // no picture at all, which covers the missing case.
  serve((isVideo) => isVideo);
  const store = await started();
  await store.run(videoJob(surgery, "qx"));
  await store.run(
    lessonJob({ id: "c1", square_thumbnail: picture }, { id: "l1", position: 3, video: { id: "v1" } }, 0),
  );
  expect(showAlert).not.toHaveBeenCalled();
  // The course is not modular, so the lesson's key is its position alone, "3".
  expect(store.get().products.courses.c1?.course_lessons?.["3"]).toMatchObject({ downloaded: true });
  // Checks both the store that ran the download and a new one that knows only the files.
  for (const { get } of [store, await started()]) {
    const entry = get().products.qx.s1;
    expect(entry).toMatchObject({ downloaded: true, video: `${documentDirectory}qx/s1/video.mp4` });
    expect(entry?.image).toBeUndefined();
  }
});

test("an item removed while it downloads stays away, without an alert", async () => {
  const store = await started();
  // The first request is for the video, so the removal happens in the middle of the transfer. The
  // answer that follows is a good one, which leaves the removal as the reason for stopping.
  serve(() => store.remove({ kind: "qx", id: "s1" }).then(() => true));
  await store.run(videoJob(surgery, "qx"));
  expect(showAlert).not.toHaveBeenCalled();
  expect([store.get().products.qx, await stored("qx")]).toEqual([{}, []]);
});

test("lessons downloaded side by side share their course, which goes with the last of them", async () => {
  serve();
  // The same position in modules 0 and 2 has to give two separate folders, "0-3" and "2-3".
  const course = { id: "c1", title: "Urgencias", courseType: "modular", square_thumbnail: picture };
  const lesson = { id: "l1", position: 3, video: { id: "v1" }, thumbnail_img: picture };
  const first = await started();
  // Both jobs run at once, so each updates the shared course while the other is under way.
  await Promise.all([0, 2].map((moduleIndex) => first.run(lessonJob(course, lesson, moduleIndex))));
  // One that a restart cut off before its video.
  await writeFile(`${await createDirectory(`${documentDirectory}courses/c1/1-0`)}/text`, "{}");

  const store = await started();
  // "1-0" is not listed, since its folder holds text but no video.
  expect(Object.keys(store.get().products.courses.c1?.course_lessons ?? {}).sort()).toEqual(["0-3", "2-3"]);
  await store.remove({ kind: "courses", id: "c1", lesson: "0-3" });
  // Removing one lesson must leave the other's folder in place.
  expect(await stored("courses/c1")).toContain("2-3");
  // No lesson is left after this, so the course's entry and folder have to go as well.
  await store.remove({ kind: "courses", id: "c1", lesson: "2-3" });
  expect([store.get().products.courses, await stored("courses")]).toEqual([{}, []]);
});
