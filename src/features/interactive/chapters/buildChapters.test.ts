/*
 * Builds one small game and checks the order of its chapters and the settings they receive. The
 * modules and lessons are listed out of order on purpose, so the expected ids also prove the
 * sorting.
 */
import type { GameLesson, GameModule } from "@/backend/games/gameCatalogue";
import { buildInteractiveChapters } from "./buildChapters";

/**
 * Defaults fill what a case does not care about. The id doubles as the title.
 */
function lesson(id: string, type: string, more?: Partial<GameLesson>): GameLesson {
  return { id, type, title: id, position: 0, settings: {}, video: null, ...more };
}

function section(id: string, more?: Partial<GameModule>): GameModule {
  return { id, title: id, position: 0, settings: {}, lessons: [], subModules: [], ...more };
}

describe("the chapter list", () => {
  const video = lesson("video", "GameVideo", { position: 1, video: { id: "v1" }, settings: { url: "old" } });
  const file = lesson("file", "GameFile", { position: 2, settings: { pdf: { key: "a.pdf" } } });
  const chapters = buildInteractiveChapters({
    modules: [
      section("late", { position: 2, lessons: [lesson("slide", "GamePresentation")] }),
      section("early", {
        position: 1,
        lessons: [file, video],
        subModules: [section("inner", { lessons: [lesson("unplayed", "GameQuiz")] })],
      }),
    ],
  });

  test("has the slides first, then each module behind its cover, and no sub-modules", () => {
    // The slide leaves its module and moves to the front, while that module, now without other
    // lessons, keeps its cover.
    expect(chapters.map(({ id }) => id)).toEqual(["slide", "module-cover-early", "video", "file", "module-cover-late"]);
  });

  test("lists a module's files on its cover, and gives a video its stream", () => {
    // The slice holds the early cover, the video and the file. The stream address has to replace
    // the authored "old", and the file, having no video, gets "agap".
    expect(chapters.slice(1, 4)).toMatchObject([
      { settings: { resources: [{ id: "file", type: "pdf", pdf: { key: "a.pdf" } }] } },
      { settings: { url: expect.stringMatching(/\/public\/v1\/v1\.m3u8$/) } },
      { video: "agap" },
    ]);
  });
});
