import { setUpCloud } from "@testing/cloud";
import { searchRecordId } from "../catalog/ozmiProducts";
import { getProductRecommendations } from "./recommendations";

const cloud = setUpCloud();

test("a talk has up to five related items with ready pictures, and an id outside the index has none", async () => {
  const [talk] = await cloud.records("Talk", { status: 1 });
  const related = await getProductRecommendations(searchRecordId("Talk", String(talk?.id)));
  expect(related).toHaveLength(5);
  for (const item of related) expect((item.feed_mobile_img ?? item.thumbnail_img)?.url).toMatch(/^http/);

  expect(await getProductRecommendations("t_unknown")).toEqual([]);
});

test("a hit of unknown kind or without an id is dropped alone", async () => {
  const hits = [{ id: "g1", type: "Game" }, { type: "Talk" }, { id: "s1", type: "Surgery", feed_mobile_img: "nulo" }];
  await cloud.answer("recommendations", { results: [{ hits }] });
  expect(await getProductRecommendations("t_any")).toMatchObject([{ id: "s1", path: "/qx/", screen: "Qx" }]);
});
