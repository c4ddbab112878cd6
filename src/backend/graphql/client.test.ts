import { setUpCloud } from "@testing/cloud";
import { waitFor } from "@testing-library/react-native";
import { createProductComment, onCreateCommentByProductId } from "../generated/operations/comments";
import { playlistByUser } from "../generated/operations/playlists";
import { viewedProductByUser } from "../generated/operations/progress";
import { getClient } from "./client";
import { extractGraphQLError } from "./extractGraphQLError";

const cloud = setUpCloud();

test("a subscription's event holds the record under its root field", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  const item = { productID: "t1", productType: "Talk" };
  const heard: unknown[] = [];
  const subscription = getClient()
    .graphql({ query: onCreateCommentByProductId, variables: item })
    .subscribe({ next: ({ data }) => heard.push(data.onCreateCommentByProductId?.content) });
  await waitFor(async () => expect(await cloud.requests("onCreateCommentByProductId")).toHaveLength(1));

  await getClient().graphql({
    query: createProductComment,
    variables: { input: { ...item, userId: email, content: "Hola" } },
  });
  await waitFor(() => expect(heard).toEqual(["Hola"]));
  subscription.unsubscribe();
});

test("a query whose answer is lost is asked again, and a mutation is not sent twice", async () => {
  const { email } = await cloud.signIn(await cloud.addUser("ana"));
  await cloud.loseAnswer("viewedProductByUser", { times: 1 });
  await cloud.loseAnswer("createComment", { times: 1 });

  const lookup = getClient().graphql({ query: viewedProductByUser, variables: { productID: "t1" } });
  await expect(lookup).resolves.toMatchObject({ data: { viewedProductByUser: { items: [] } } });
  const input = { productID: "t1", productType: "Talk", userId: email, content: "Hola" };
  await expect(getClient().graphql({ query: createProductComment, variables: { input } })).rejects.toBeDefined();
  expect(await cloud.records("Comment", { userId: email })).toHaveLength(1);
});

test("a lost connection is explained in Spanish, whichever client noticed it", async () => {
  const { email: userId } = await cloud.signIn(await cloud.addUser("ana"));
  for (const operation of ["viewedProductByUser", "createComment"]) await cloud.cut(operation);
  const reasonOf = (request: Promise<unknown>) => request.then(() => "", extractGraphQLError);
  const query = getClient().graphql({ query: viewedProductByUser, variables: { productID: "t1" } });
  const input = { productID: "t1", productType: "Talk", userId, content: "Hola" };
  const mutation = getClient().graphql({ query: createProductComment, variables: { input } });
  await cloud.fail("playlistByUser", { status: 200, body: "<html>Acceso a la red</html>" });
  const atLoginPage = getClient().graphql({ query: playlistByUser, variables: { userId } });
  const reason = "Revisa tu conexión a internet e inténtalo de nuevo.";
  expect(await Promise.all([query, mutation, atLoginPage].map(reasonOf))).toEqual([reason, reason, reason]);
});

describe("a reply", () => {
  const { complete } = cloud.accounts;
  const readPlaylists = () => getClient().graphql({ query: playlistByUser, variables: { userId: complete.email } });
  beforeEach(() => cloud.signIn(complete));

  test("loses the null items of its pages, however deep they lie", async () => {
    const sound = await readPlaylists();
    expect(sound.data.playlistByUser.items.flatMap(({ products }) => products.items)).not.toEqual([]);
    await cloud.vary("playlistByUser", "null-items");
    expect(await readPlaylists()).toEqual(sound);
  });

  const playlist = { id: "p1", title: null, products: { items: [] } };
  const at = (...path: (string | number)[]) => ({ path: ["playlistByUser", "items", ...path] });
  const forbidden = { errorType: "Unauthorized", message: "Not Authorized to access title on type Playlist" };
  const deleted = { message: "Cannot return null for non-nullable type: 'Talk' within parent 'PlaylistProduct'" };

  test("stands when its errors only tell why an item is null", async () => {
    await cloud.answer("playlistByUser", {
      data: { playlistByUser: { items: [null, { ...playlist, products: { items: [null] } }] } },
      errors: [
        { ...forbidden, ...at(0, "title") },
        { ...deleted, ...at(1, "products", "items", 0, "talk") },
      ],
    });
    expect(await readPlaylists()).toEqual({ data: { playlistByUser: { items: [playlist] } } });
  });

  test.each([
    ["an item that could be read another time", [null, playlist], { errorType: "DynamoDB:Throttling", ...at(0) }],
    ["a field of an item that stays", [null, playlist], { ...forbidden, ...at(1, "title") }],
    ["all that was asked for", [null], { ...forbidden, ...at(0) }],
  ])("fails with an error about %s", async (_, items, error) => {
    await cloud.answer("playlistByUser", { data: { playlistByUser: { items } }, errors: [error] });
    await expect(readPlaylists()).rejects.toMatchObject({ errors: [error] });
  });

  test.each([{}, { data: null }])("of %j is a failure", async (body) => {
    await cloud.answer("playlistByUser", body);
    await expect(readPlaylists()).rejects.toMatchObject({ errors: [{ message: "The reply holds no data" }] });
  });
});
