import { formatTime, readVideoAddress, UNSEEN, viewingAt } from "./videoChapter";

test("skipping opens at 30 %, the end comes at 99.9 %, and seeking back undoes neither", () => {
  const after = (...places: number[]) => places.reduce((viewing, place) => viewingAt(viewing, place, 100), UNSEEN);
  expect(after(0.299)).toMatchObject({ skipAllowed: false, ended: false });
  expect(after(0.3, 0.998, 0)).toMatchObject({ skipAllowed: true, ended: false, progress: 0 });
  expect(after(0.999, 0.1)).toMatchObject({ ended: true, progress: 0.1 });
});

test("only a text that is not the placeholder is an address", () => {
  const authored = [{ url: "", videoUrl: "a.m3u8", video: "b.m3u8" }, { video: "agap" }, { url: { key: "a" } }, {}];
  expect(authored.map(readVideoAddress)).toEqual(["a.m3u8", null, null, null]);
});

test("writes times without hours", () => {
  expect([0, 65.9, 3700, -1, Number.NaN].map(formatTime)).toEqual(["0:00", "1:05", "61:40", "0:00", "0:00"]);
});
