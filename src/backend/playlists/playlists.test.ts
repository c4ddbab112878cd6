import { setUpCloud } from "@testing/cloud";
import { getMyPlaylists as getListedOwn, getPlaylists } from "../catalog/playlistLists";
import { required } from "../graphql/required";
import {
  addProductToPlaylist,
  deleteProductsInPlaylist,
  productInPlaylist,
  updateAllProductsPositionInPlaylist,
} from "./playlistEntries";
import { createPlaylist_, fetchPlaylist, getMyPlaylists, removePlaylist, updatePlaylist_ } from "./playlists";

const cloud = setUpCloud();

const form = { title: "Guardia", description: "Para repasar", isPublic: false };
const photo = new Uint8Array([1, 2, 3]);

beforeEach(async () => {
  await cloud.signIn(await cloud.addUser("ana"));
});

async function playlistOf(...items: string[]) {
  const { id } = required((await createPlaylist_(form)).data);
  const entries = [];
  for (const [position, item] of items.entries()) {
    entries.push(required((await addProductToPlaylist(id, item, "Talk", position)).data));
  }
  return { id, entries };
}

async function storedEntries() {
  return required((await getMyPlaylists()).data?.[0]).products.items;
}

test("each cover gets a key of its own, no cover keeps the stored one, and an emptied description is cleared", async () => {
  const { id, status, thumbnail_img } = required((await createPlaylist_({ ...form, photo })).data);
  expect([status, thumbnail_img?.key]).toEqual([0, `playlist/${id}/thumbnail_img.webp`]);

  const first = (await updatePlaylist_({ ...form, id, photo })).data?.thumbnail_img;
  const second = (await updatePlaylist_({ ...form, id, photo })).data?.thumbnail_img;
  expect(second?.url).not.toBe(first?.url);
  expect([...((await cloud.object(`public/${second?.key}`))?.bytes ?? [])]).toEqual([1, 2, 3]);

  const { data } = await updatePlaylist_({ id, title: "Otra", description: "", isPublic: true });
  expect(data).toMatchObject({ title: "Otra", description: null, status: 1, thumbnail_img: second });
});

test("nothing is saved when the cover fails, and an id cannot steer the upload", async () => {
  const { id } = await playlistOf();
  expect(await updatePlaylist_({ ...form, id: "../users/x", photo })).toEqual({
    error: "Error al actualizar la playlist",
  });
  expect(await cloud.requests("s3.put")).toEqual([]);

  await cloud.fail("s3.put", { error: "AccessDenied", status: 403 });
  expect(await createPlaylist_({ ...form, photo })).toEqual({ error: "Error al crear la playlist" });
  expect((await updatePlaylist_({ ...form, id, title: "Otra", photo })).error).toBe("Error al actualizar la playlist");
  expect((await getMyPlaylists()).data).toMatchObject([{ id, title: "Guardia" }]);
});

test("an entry whose answer was lost is not added twice", async () => {
  const { id } = await playlistOf();
  await cloud.loseAnswer("createPlaylistProduct", { times: 1 });
  expect((await addProductToPlaylist(id, "t1", "Talk", 0)).error).toBe("Error al agregar el contenido en la playlist");
  const { data } = await addProductToPlaylist(id, "t1", "Talk", 0);

  const entries = await storedEntries();
  expect(entries).toMatchObject([{ id: data?.id }]);
  expect([productInPlaylist(entries, "t1", "Talk"), productInPlaylist(entries, "t1", "Quiz")]).toEqual([true, false]);
});

test("a playlist is read with its entries of all pages", async () => {
  const { id } = await playlistOf();
  const entries = Array.from({ length: 101 }, (_, position) => ({ playlistID: id, productType: "Talk", position }));
  await Promise.all(entries.map((entry) => cloud.putRecord("PlaylistProduct", { ...entry, productID: "t" })));
  for (const { products } of [required(await fetchPlaylist(id)), ...required((await getMyPlaylists()).data)]) {
    expect(products.items.map(({ position }) => position)).toEqual([...entries.keys()]);
  }

  await cloud.delayIndexes(700);
  await removePlaylist(id);
  expect((await getMyPlaylists()).data).toEqual([]);
});

test("renumbering writes only what moved, and can be undone after a partial failure", async () => {
  const { entries } = await playlistOf("a", "b", "c");
  await cloud.fail("updatePlaylistProduct", { match: entries[0]?.id, times: 1 });

  const failed = await updateAllProductsPositionInPlaylist(entries.toReversed());
  expect(failed.error).toBe("Error al actualizar las posciones en la playlist");
  expect(await cloud.requests("updatePlaylistProduct")).toHaveLength(2);

  expect((await updateAllProductsPositionInPlaylist(failed.entries.toReversed())).error).toBeNull();
  expect((await storedEntries()).map((entry) => `${entry.productID}${entry.position}`)).toEqual(["a0", "b1", "c2"]);
});

test("every list shows at once what was just done to a playlist", async () => {
  const gone = await playlistOf("a");
  const { id, entries } = await playlistOf("a", "b", "c");
  await cloud.delayIndexes(700);
  const own = async () => {
    const lists = [required((await getMyPlaylists()).data), (await getListedOwn()).data];
    const [seen, again] = lists.map((list) =>
      list.map(({ title, products }) => [title, ...products.items.map((entry) => entry.productID)].join(" ")),
    );
    expect(again).toEqual(seen);
    return seen;
  };

  await addProductToPlaylist(id, "d", "Talk", 3);
  expect(await own()).toEqual(["Guardia a b c d", "Guardia a"]);

  await deleteProductsInPlaylist(entries.slice(1, 2));
  await updateAllProductsPositionInPlaylist([...entries.slice(2), ...entries.slice(0, 1)]);
  await removePlaylist(gone.id);
  expect(await fetchPlaylist(gone.id)).toBeNull();
  await updatePlaylist_({ ...form, id, title: "Pública", isPublic: true });
  expect(await own()).toEqual(["Pública c a d"]);

  await createPlaylist_({ ...form, title: "Nueva" });
  expect(await own()).toEqual(["Nueva", "Pública c a d"]);
  await removePlaylist(id);
  expect((await getPlaylists()).data.some((playlist) => playlist.id === id)).toBe(false);
});
