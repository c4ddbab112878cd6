/*
 * Checks folders and texts through `localFiles`, ids that try to leave their folder, and transfers
 * through `download`. `answer` replaces the global `fetch`, so a test sets the status, body and
 * announced length that a transfer meets.
 */
import { DownloadRefusedError, downloadFile, downloadWithProgress, removePartialDownloads } from "./download";
import {
  cacheDirectory,
  directoryExists,
  documentDirectory,
  fileExists,
  listEntries,
  removeEntry,
  writeContent,
} from "./fileSystem";
import {
  createCourseDir,
  createIdDirectory,
  deleteFileOrDirectory,
  getLocalFile,
  listDirectory,
  readFile,
  writeFile,
} from "./localFiles";

/**
 * A `Map` is enough for the headers, as it has `get` too. Without `length` it gives undefined, and
 * the size counts as unknown.
 */
const answer = (body: string, status: number, length?: number) =>
  jest.spyOn(globalThis, "fetch").mockImplementation(
    jest.fn().mockResolvedValue({
      ok: status < 300,
      status,
      headers: new Map([["content-length", length]]),
      arrayBuffer: async () => new TextEncoder().encode(body).buffer,
    }),
  );

test("folders are made with their parents, listed and deleted with all they hold", async () => {
  // Lesson 3 of module 2 in a modular course is named "2-3". Its parents `courses` and `c1` are
  // made on the way.
  const lesson = await createCourseDir("courses/", "c1", 3, 2, true);
  const course = `${documentDirectory}courses/c1`;
  expect(lesson).toBe(`${course}/2-3`);
  // Making a folder that exists must neither fail nor empty it.
  await createIdDirectory("courses/", "c1/");
  await writeFile(`${course}/text`, "Anatomía");

  expect(await listDirectory(`${course}/`)).toEqual([
    { name: "2-3", isDirectory: true, uri: lesson },
    { name: "text", isDirectory: false, uri: `${course}/text` },
  ]);
  expect(await getLocalFile("courses/c1/text")).toBe("Anatomía");

  await deleteFileOrDirectory(course);
  // The second deletion finds nothing and must still resolve.
  await deleteFileOrDirectory(course);
  expect([await listDirectory(course), await readFile(`${course}/text`)]).toEqual([[], ""]);
});

// A URL drops the tab in ".\t./secret", which leaves "../secret". A "#" or "?" ends the path, so
// the address would mean the `articles` folder itself.
test.each(["../secret", "%2e%2E/secret", "..%2fsecret", ".\t./secret", "..", "#", "?"])(
  "the id %j reaches nothing outside its own folder",
  async (id) => {
    await createIdDirectory("articles/", "");
    await writeFile(`${documentDirectory}secret`, "kept");
    const path = `${documentDirectory}articles/${id}`;

    // A refused address reads as a missing file, while writing to it throws and deleting it does
    // nothing.
    expect(await readFile(path)).toBe("");
    await expect(writeFile(path, "lost")).rejects.toThrow();
    await expect(createIdDirectory("articles/", id)).rejects.toThrow();
    await deleteFileOrDirectory(path);
    expect([await getLocalFile("secret"), directoryExists(`${documentDirectory}articles`)]).toEqual(["kept", true]);
  },
);

// The body "video" has 5 bytes. With no announced length the report stays at 0 of 100, whatever
// has been written.
test.each([
  [5, { totalBytesWritten: 5, totalBytesExpectedToWrite: 5 }],
  [undefined, { totalBytesWritten: 0, totalBytesExpectedToWrite: 100 }],
])("a download of announced length %s reports its progress and replaces the file", async (length, report) => {
  answer("video", 200, length);
  const path = `${documentDirectory}qx/a/video.mp4`;
  const onProgress = jest.fn();

  expect(await downloadWithProgress("https://cdn.test/a", path, onProgress)).toEqual({ uri: path });
  expect(onProgress).toHaveBeenCalledWith(report);
  expect(await readFile(path)).toBe("video");
});

test("what an earlier run left of a download is deleted, and a download under way is not", () => {
  // The first time lies before this run's start and the second after it. "clase.pdf" has no time,
  // which gives NaN, and NaN is not less than anything.
  const names = ["download-1700000000000-a", `download-${Date.now() + 1}-b`, "clase.pdf"];
  for (const name of names) writeContent(cacheDirectory + name, "part");
  removePartialDownloads();
  expect(listEntries(cacheDirectory).map(({ name }) => name)).toEqual(names.slice(1));
  // The next test expects an empty cache.
  for (const name of names) removeEntry(cacheDirectory + name);
});

test("a refused or cancelled download leaves no file", async () => {
  const path = `${documentDirectory}thumbnail.png`;
  answer("<Error/>", 403);
  await expect(downloadFile("https://cdn.test/a", path)).rejects.toEqual(new DownloadRefusedError());

  answer("picture", 200);
  const cancelling = new AbortController();
  const download = downloadFile("https://cdn.test/a", path, cancelling.signal);
  // The mocked `fetch` pays no heed to the signal, so even a transfer that comes through whole has
  // to be rejected by the check in `transfer`.
  cancelling.abort();
  await expect(download).rejects.toThrow();

  // Neither the target nor the partial file in the cache may remain.
  expect([fileExists(path), listEntries(cacheDirectory)]).toEqual([false, []]);
});

test("without network a download fails, rather than wait for it as iOS would", async () => {
  jest.spyOn(globalThis, "fetch").mockRejectedValue(new Error("offline"));
  // With `inBackground` left out, the phone's disk asks for a foreground session.
  await expect(downloadWithProgress("https://cdn.test/a", `${documentDirectory}guide.pdf`)).rejects.toThrow("offline");
});
