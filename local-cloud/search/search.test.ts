/*
 * Drives the search routes through Algolia's own lite client, pointed at a test cloud that both
 * tests share. Each test first stores the same handful of items, whose rare specialty keeps the
 * samples out of the results, then checks ids, order and refusals.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { liteClient } from "algoliasearch/lite";
import { testCloud } from "../testing/testCloud";

const cloud = testCloud();

function client(key = cloud.settings.search.searchKey) {
  // Replaces the client's default hosts, so that its calls reach the test cloud over plain HTTP.
  const hosts = [{ url: new URL(cloud.origin).host, protocol: "http", accept: "readWrite" } as const];
  return liteClient(cloud.settings.search.applicationId, key, { hosts });
}

/** A specialty that no sample has. */
const specialty = "Xenología";

async function addItems() {
  const { putRecord } = cloud.controls;
  // The day sets the place in the index, newest first. It must be a single digit, as a 0 is put
  // before it.
  const on = (day: number) => ({ specialty, status: 1, createdAt: `2030-01-0${day}T00:00:00.000Z` });
  await putRecord("Surgery", {
    ...on(1),
    id: "s1",
    title: "Xenoinjerto",
    feed_mobile_img: { bucket: "b", region: "r", key: "s1.webp" },
  });
  await putRecord("Surgery", { ...on(2), id: "s2", title: "Otra", doctor: "Dra. Ñandú" });
  await putRecord("Surgery", { ...on(3), id: "s3", title: "Tercera" });
  await putRecord("Talk", { ...on(4), id: "draft", status: 0 });
  await putRecord("Course", { ...on(1), productId: "c1" });
  await putRecord("Article", { ...on(5), id: "a1" });
  await putRecord("Playlist", { id: "p1", userId: "u", title: "Lista de xenología", status: 1 });
  await putRecord("Playlist", { id: "private", userId: "u", title: "Lista de xenología", status: 0 });
  await putRecord("PlaylistProduct", { playlistID: "p1", productID: "s3", productType: "Surgery", position: 0 });
}

test("finds by the start of words, ranks titles first, filters and pages", async () => {
  await addItems();
  const find = async (parameters: { query: string; filters?: string; page?: number; hitsPerPage?: number }) => {
    const { results } = await client().searchForHits({
      requests: [{ indexName: "produ_articlesAndAllProducts", ...parameters }],
    });
    return `${results[0]?.hits.map((hit) => hit.objectID).join(" ")} /${results[0]?.nbPages}`;
  };
  // Just s1 has the word in its title, so it leads; the others match by specialty and keep the
  // newest-first order: days 5, 3, 2, 1.
  assert.equal(await find({ query: "XENO", filters: "status:1 AND NOT type:Playlist" }), "s_s1 a_a1 s_s3 s_s2 c_c1 /1");
  assert.equal(await find({ query: "xenologia", filters: "type:Surgery", hitsPerPage: 2, page: 1 }), "s_s1 /2");
  assert.equal(await find({ query: "xenol", filters: "(type:Talk OR type:Playlist)" }), "pl_p1 t_draft /1");
  // The two words are found in different fields, the doctor and the specialty, and accents do not
  // count.
  assert.equal(await find({ query: "nandu xeno", filters: "status:1 " }), "s_s2 /1");
  // The dangling AND has no space after it, so it is not split off and the condition fails to
  // parse.
  await assert.rejects(find({ query: "", filters: "status:1 AND" }), { status: 400 });
  await assert.rejects(client("wrong").search({ requests: [{ indexName: "produ_allProducts" }] }), { status: 403 });
});

test("recommends published items of mixed kinds, with pictures that load", async () => {
  await addItems();
  const related = async (objectID: string) => {
    const request = { indexName: "produ_allProducts", objectID, threshold: 0, maxRecommendations: 4 };
    const { results } = await client().getRecommendations({
      requests: [{ ...request, model: "related-products", queryParameters: { filters: "status=1" } }],
    });
    return JSON.parse(JSON.stringify(results[0]?.hits));
  };
  const hits: { objectID: string; feed_mobile_img: { url: string } }[] = await related("s_s3");
  assert.deepEqual(hits.map((hit) => hit.objectID).sort(), ["c_c1", "pl_p1", "s_s1", "s_s2"]);
  // Kinds take turns, so the second surgery, s1, comes last, and it has a picture. The sort above
  // works on a mapped copy and leaves `hits` in order.
  assert.equal((await fetch(hits.at(-1)?.feed_mobile_img.url ?? "")).status, 200);
  await assert.rejects(related("s_unknown"), { status: 404, message: "ObjectID does not exist" });
});
