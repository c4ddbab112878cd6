/*
 * Checks which template wins when a game holds several. One candidate sits in the game's settings
 * and the other in a lesson two levels down, so the search through sub-modules is covered as well.
 */
import type { GameLesson, GameModule } from "@/backend/games/gameCatalogue";
import type { UnknownRecord } from "@/lib/json";
import { findCertificateTemplate } from "./certificateTemplate";

function lesson(id: string, type: string, more?: Partial<GameLesson>): GameLesson {
  return { id, type, title: id, position: 0, settings: {}, video: null, ...more };
}

function section(id: string, more?: Partial<GameModule>): GameModule {
  return { id, title: id, position: 0, settings: {}, lessons: [], subModules: [], ...more };
}

describe("the certificate template", () => {
  // The two helpers differ in spelling as well as in fields, so both names of the setting are
  // exercised.
  const bare = (key: string) => ({ certificate_template: { key } });
  const placed = (key: string) => ({ certificateTemplate: { key }, certificate_fields: [{ key: "name" }] });

  // The second case shows that fields outweigh order: the game's template comes first but has
  // none, so the lesson's wins. Plain text has no key, so nothing is found.
  test.each<[string, UnknownRecord, UnknownRecord, string | undefined]>([
    ["the first of two without fields", bare("game"), bare("lesson"), "game"],
    ["a later one that has fields", bare("game"), placed("lesson"), "lesson"],
    ["the first of two with fields", placed("game"), placed("lesson"), "game"],
    ["never a plain text", { certificate_template: "a.pdf" }, {}, undefined],
  ])("is %s", (_case, settings, inSubModule, key) => {
    const subModules = [section("inner", { lessons: [lesson("l", "GameQuiz", { settings: inSubModule })] })];
    const found = findCertificateTemplate({ id: "g", title: "", settings, modules: [section("m", { subModules })] });
    expect(found?.template.key).toBe(key);
  });
});
