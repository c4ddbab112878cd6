/*
 * Stores records in the test cloud and reads them back through the catalogue's lists, so paging,
 * filtering, ranking and pictures are checked together. Paged lists use a status of their own and
 * a limit of two, which makes three records span two pages. The top lists read status 1, where
 * samples may stand too, so those tests either outrank the samples with huge like counts or delete
 * them first.
 */
import { setUpCloud } from "@testing/cloud";
import { fetchInteractiveProducts } from "../games/gameCatalogue";
import { productByTypeAndStatus, talksByStatus } from "../generated/operations/catalog";
import type { PageToken } from "../graphql/paging";
import { getStaticUrlImg } from "../storage/addresses";
import { getProduct, getProductByType, type ListedProduct, type ListedTalk } from "./catalogLists";
import { getMyPlaylists, getPlaylists } from "./playlistLists";
import { getTopProducts } from "./topProducts";

const cloud = setUpCloud();

const picture = (key: string) => ({ bucket: "b", region: "r", key });
/** No sample has this status. */
const paging = { status: 7, sortDirection: "DESC", limit: 2 } as const;
/**
 * Without a token this asks for the first page; the token of an earlier page continues from there.
 */
const talks = (nextToken?: PageToken) =>
  getProduct({ query: talksByStatus, rootField: "talksByStatus", ...paging, nextToken });

test("a guest pages a list to its end, where nothing more is asked, and a failure rejects", async () => {
  for (const id of ["t1", "t2", "t3"]) await cloud.putRecord("Talk", { id, status: 7, feed_mobile_img: picture(id) });

  const first = await talks();
  const second = await talks(first.nextToken);
  const listed: ListedTalk[] = [...first.data, ...second.data];
  expect(listed.map((talk) => talk.feed_mobile_img?.url)).toEqual(["t3", "t2", "t1"].map(getStaticUrlImg));
  // The last page's token marks the end, unlike an absent one, so this call answers by itself and
  // the request count stays at two.
  expect(await talks(second.nextToken)).toEqual({ data: [], nextToken: null });
  expect(await cloud.requests("talksByStatus")).toHaveLength(2);

  await cloud.fail("talksByStatus");
  await expect(talks()).rejects.toBeDefined();
});

// Newest first, the first two records read are t3 and t2, and the filter drops both. Reading has
// to go on to t1, or the caller would get an empty page although a match exists.
test("a page of which nothing is left does not end the list", async () => {
  for (const id of ["t1", "t2", "t3"]) {
    await cloud.putRecord("Talk", { id, status: 7, specialty: id === "t1" ? "Urología" : "Pediatría" });
  }
  const filter = { specialty: { eq: "Urología" } };
  const page = await getProduct({ query: talksByStatus, rootField: "talksByStatus", ...paging, filter });
  expect(page.data.map(({ id }) => id)).toEqual(["t1"]);
});

test("products are listed by type and status", async () => {
  await cloud.putRecord("Product", { id: "webinar", type: "Webinar", status: 7 });
  await cloud.putRecord("Product", { id: "diploma", type: "Master", status: 7 });
  const list = { query: productByTypeAndStatus, rootField: "productByTypeAndStatus", ...paging } as const;
  const listed: ListedProduct[] = (await getProductByType({ ...list, type: "Webinar" })).data;
  expect(listed.map(({ id }) => id)).toEqual(["webinar"]);
});

test("the top products skip an item of unknown kind, and are none when a list fails", async () => {
  // This type is not a key of `ozmiProducts`. With one like more than the next record it would
  // come first if it were not left out.
  await cloud.putRecord("Surgery", { id: "odd", type: "Cirugía", status: 1, likes: 900_001 });
  await cloud.putRecord("Surgery", { id: "top", type: "Surgery", status: 1, likes: 900_000 });

  const { topProducts } = await getTopProducts();
  expect(topProducts[0]).toMatchObject({ id: "top", path: "/qx/", screen: "Qx" });

  // One failing list of the five is enough to empty the whole result.
  await cloud.fail("talksBySatusAndLikes");
  expect(await getTopProducts()).toEqual({ topProducts: [], error: expect.anything() });
});

test("the most liked sessions and games are chosen by number, from all that there are", async () => {
  // Sorted downwards as text, these run 95, 90, the hundred 9s, 7, 386, 1000. The highest numbers
  // thus stand at both ends, and a single page could not be relied on to hold them all.
  const likes = [90, 386, 1000, 95, 7, ...Array<number>(100).fill(9)];
  for (const type of ["Webinar", "InteractiveGame"]) {
    // Products already stored would compete with the numbers below.
    for (const product of await cloud.records("Product", { type }))
      await cloud.deleteRecord("Product", `${product.id}`);
    for (const number of likes) await cloud.putRecord("Product", { type, status: 1, likes: number });
  }
  const likesOf = (items: readonly { likes: number | null }[]) => items.map((item) => item.likes);

  const sessions = (await getTopProducts()).topProducts.filter(({ type }) => type === "Webinar");
  expect(likesOf(sessions)).toEqual([1000, 386, 95]);
  expect(likesOf(await fetchInteractiveProducts(4))).toEqual([1000, 386, 95, 90]);
});

test("a playlist carries the picture of its first entry, and the user's own list needs a user", async () => {
  const ana = await cloud.addUser("ana");
  await cloud.putRecord("Lesson", { id: "l1", thumbnail_img: picture("lesson.webp") });
  await cloud.putRecord("Playlist", { id: "public", userId: ana.email, status: 1 });
  await cloud.putRecord("Playlist", { id: "private", userId: ana.email, status: 0 });
  await cloud.putRecord("PlaylistProduct", {
    playlistID: "public",
    productID: "l1",
    productType: "Lesson",
    position: 0,
  });

  expect((await getPlaylists()).data[0]).toMatchObject({ id: "public", thumbnails: [getStaticUrlImg("lesson.webp")] });
  // The user is looked up before the token is considered, so being signed out gives the error
  // result even with a null token.
  expect(await getMyPlaylists(null)).toEqual({ error: "Error al obtener tus playlist", data: [] });
  await cloud.signIn(ana);
  // The private playlist was stored last and so comes first; it has no entries to take a picture
  // from.
  expect((await getMyPlaylists()).data).toMatchObject([{ id: "private", thumbnails: [] }, { id: "public" }]);
});
