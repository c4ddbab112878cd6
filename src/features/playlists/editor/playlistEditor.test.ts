/*
 * Runs the editor's reading and saving code against a test cloud whose operations can be made to
 * fail. Most cases open a stored playlist, build a saver from it, change the cloud behind its back
 * or inject a fault, and then compare the stored records. Together they pin down two promises: a
 * repeated save completes the job, and a save leaves other devices' changes in place.
 */
import { setUpCloud } from "@testing/cloud";
import { required } from "@/backend/graphql/required";
import { fetchPlaylist } from "@/backend/playlists/playlists";
import { readOwnPlaylist } from "./editedPlaylist";
import { creationSaver, editSaver } from "./playlistSaver";

const cloud = setUpCloud();
const form = { title: "Guardia", isPublic: false };

/**
 * Sends the stored records through JSON and the ownership check, as the editor's parameter would
 * go, so the saver starts from the validated shape.
 */
async function openEditor(email: string) {
  const items = await cloud.records("PlaylistProduct", { playlistID: "p" });
  const playlist = { ...(await cloud.record("Playlist", "p")), products: { items } };
  return required(readOwnPlaylist(JSON.stringify(playlist), email));
}

test("a link opens the editor only on a sound playlist of the user's own", () => {
  const own = { id: "p", userId: "ana", products: { items: [] } };
  const read = (changes: object, email = "ana") => readOwnPlaylist(JSON.stringify({ ...own, ...changes }), email);
  expect(read({})).toEqual(own);
  // The empty `userId` equals the empty e-mail, so here the schema's minimum length has to refuse
  // it and not the comparison. With the two reads below, six cases must give null.
  const refused = [read({}, "beto"), read({ userId: "" }, ""), read({ id: "a/b" }), read({ id: ".." })];
  expect([...refused, read({ products: 1 }), readOwnPlaylist("{", "ana")]).toEqual(Array(6).fill(null));
});

test("saving an edit again does only what failed before", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.putRecord("Playlist", { id: "p", userId: email, title: "Antes" });
  const entries = [..."abcd"].map((letter, position) => ({ id: `entry-${letter}`, position }));
  for (const entry of entries) {
    await cloud.putRecord("PlaylistProduct", { ...entry, playlistID: "p", productID: "t", productType: "Talk" });
  }
  const save = editSaver(await openEditor(email));
  // Leaves d, c: entries a and b are to be deleted and the remaining two swapped.
  const kept = entries.slice(2).reverse();
  await cloud.fail("deletePlaylistProduct", { match: "entry-a", times: 1 });
  await cloud.loseAnswer("deletePlaylistProduct", { match: "entry-b", times: 1 });
  await cloud.fail("updatePlaylistProduct", { match: "entry-d", times: 1 });

  // A failed deletion ends the save before the positions and the form are sent, hence the old
  // title below.
  expect(await save(form, kept)).toEqual(["Error al guardar el contenido. Inténtelo más tarde."]);
  expect(await cloud.record("Playlist", "p")).toMatchObject({ title: "Antes" });
  // Both deletions now pass, including that of b, whose answer was lost. The title is stored too,
  // and only the position of d is still missing.
  expect(await save(form, kept)).toEqual(["Error al actualizar las posciones en la playlist"]);
  expect(await save(form, kept)).toEqual([]);
  expect(await cloud.records("PlaylistProduct", { playlistID: "p" })).toMatchObject([
    { id: "entry-c", position: 1 },
    { id: "entry-d", position: 0 },
  ]);
});

// The other device changes title and status after the editor has opened. The form still shows the
// old values of both, so just the description differs from what was loaded and is sent.
test("an edit leaves alone what another device has changed meanwhile", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const stored = { id: "p", userId: email, title: "Antes", description: "Antes", status: 0 };
  await cloud.putRecord("Playlist", stored);
  const entry = { id: "entry", position: 0, playlistID: "p", productID: "t", productType: "Talk" };
  await cloud.putRecord("PlaylistProduct", entry);
  const save = editSaver(await openEditor(email));

  await cloud.updateRecord("Playlist", "p", { title: "Guardia", status: 1 });
  expect(await save({ title: "Antes", description: "Después", isPublic: false }, [])).toEqual([]);
  expect(await cloud.records("PlaylistProduct", { playlistID: "p" })).toEqual([]);
  expect(await cloud.record("Playlist", "p")).toMatchObject({ title: "Guardia", description: "Después", status: 1 });
});

test("an order made on one device holds, and one that was not made undoes none", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.putRecord("Playlist", { id: "p", userId: email, title: "Antes" });
  const add = (id: string, position: number) =>
    cloud.putRecord("PlaylistProduct", { id, position, playlistID: "p", productID: "t", productType: "Talk" });
  for (const [position, id] of [..."abcd"].entries()) await add(id, position);
  const stored = async () => (await fetchPlaylist("p"))?.products.items.map(({ id }) => id).join("");
  // All three editors open before any of them saves, so each takes abcd as the original order.
  const [phone, tablet, late] = await Promise.all([1, 2, 3].map(async () => editSaver(await openEditor(email))));
  // The positions are null because the saver goes by ids and their sequence, not by the numbers
  // the entries carry.
  const shown = (order: string) => [...order].map((id) => ({ id, position: null }));

  expect([await phone?.(form, shown("dcba")), await stored()]).toEqual([[], "dcba"]);
  await add("e", 4);
  // The tablet did reorder, so its cabd replaces the phone's order, and e, which it never saw,
  // follows at the end.
  expect([await tablet?.(form, shown("cabd")), await stored()]).toEqual([[], "cabde"]);
  // This editor only removed b: a, c, d stand in their original sequence. The stored order cabde
  // therefore stays and merely loses b.
  expect([await late?.(form, shown("acd")), await stored()]).toEqual([[], "cade"]);

  await cloud.fail("updatePlaylistProduct", { times: 1 });
  const unsure = await editSaver(await openEditor(email));
  // One position update fails, so the stored order may be a mixture; the next save must still end
  // in exactly the order it is given.
  expect(await unsure(form, shown("edac"))).toHaveLength(1);
  expect([await unsure(form, shown("acde")), await stored()]).toEqual([[], "acde"]);
});

// The saver picks the playlist's id once, when it is built. A second save therefore meets whatever
// the first one managed to store instead of adding another playlist.
test.each([
  ["fail", "createPlaylistProduct"],
  ["loseAnswer", "createPlaylistProduct"],
  ["loseAnswer", "createPlaylist"],
] as const)("after %s of %s, saving again leaves one playlist with one entry", async (fault, operation) => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const save = creationSaver({ productId: "t", productType: "Talk" });
  await cloud[fault](operation, { times: 1 });

  // The empty list does not matter here: a creation takes its entry from the item given to the
  // saver.
  expect(await save({ ...form, description: "Borrador" }, [])).toEqual(["Error al crear la playlist"]);
  expect(await save({ ...form, title: "Otra" }, [])).toEqual([]);
  const playlists = await cloud.records("Playlist", { userId: email });
  expect(playlists).toMatchObject([{ title: "Otra" }]);
  // The draft description belonged to the first attempt only and must not survive the second.
  expect(playlists[0]?.description).toBeFalsy();
  expect(await cloud.records("PlaylistProduct", { playlistID: playlists[0]?.id })).toMatchObject([{ position: 0 }]);
});
