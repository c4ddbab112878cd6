import { setUpCloud } from "@testing/cloud";
import { ignore } from "@/lib/errors";
import { warn, warnAs } from "@/lib/log";
import { sendChatMessage } from "./ai/chat";
import { generateFlashcards } from "./ai/flashcards";
import { generatePodcast } from "./ai/podcast";
import { createProductComment } from "./generated/operations/comments";
import { playlistByUser, updatePlaylistProduct } from "./generated/operations/playlists";
import { graphqlWithAuthFallback } from "./graphql/authFallback";
import { getClient } from "./graphql/client";
import { createOnce, updateUnlessGone } from "./graphql/repeatableWrites";
import { changePassword } from "./identity/passwords";
import { signIn } from "./identity/signIn";
import { getSpotifyPodcast } from "./podcasts/podcastEpisodes";
import { postToApi } from "./rest";
import { getProductRecommendations } from "./search/recommendations";
import { downloadJson, readSigned, uploadObject } from "./storage/objects";

const cloud = setUpCloud();
const { complete } = cloud.accounts;
const { email, password } = complete;

const WRITTEN = 'Paciente Zacarías,\ncon "sífilis" tardía';
const comment = { input: { productID: "t1", productType: "Talk", userId: email, content: WRITTEN } };
const postComment = () => getClient().graphql({ query: createProductComment, variables: comment });
const playlists = { query: playlistByUser, variables: { userId: email } };
const key = `notes/${email}/Zacarías.json`;

let logged: jest.SpyInstance;
beforeEach(async () => {
  await cloud.signIn(complete);
  logged = jest.spyOn(console, "warn").mockClear();
});

const echo = `Refused ${JSON.stringify(WRITTEN)} of ${email}`;

test.each<[string, string, string, () => Promise<unknown>]>([
  ["createComment", "graphql", "createComment (userPool)", postComment],
  ["/like", "rest", "/like", () => postToApi("statistics", "/like", { id: WRITTEN })],
  ["s3.put", "storage", "put notes/…", () => uploadObject(key, "{}", { contentType: "application/json" })],
  ["s3.get", "storage", "get notes/…", () => downloadJson(key)],
  ["s3.get", "storage", "get notes/…", () => readSigned(key, (response) => response.text())],
  ["ChangePassword", "identity", "updatePassword", () => changePassword(password, WRITTEN)],
  ["recommendations", "search", "/1/indexes/*/recommendations", () => getProductRecommendations("t_1", WRITTEN)],
  ["flashcards", "ai", "flashcards", () => generateFlashcards({ noteContent: WRITTEN })],
  ["medisearch", "ai", "medisearch", () => sendChatMessage({ prompt: WRITTEN, history: [] }, ignore)],
  ["podcasts.episodes", "podcasts", "episodes", () => getSpotifyPodcast("show")],
])("a refused %s is logged once by %s, without what was sent", async (name, service, operation, send) => {
  await cloud.fail(name, { status: 400, message: service === "storage" ? `Refused ${key}` : echo });
  await send().catch(ignore);

  expect(logged.mock.calls).toEqual([
    [`[${service}] a request failed`, { operation, error: expect.stringMatching(/400|Refused/) }],
  ]);
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/Zacarías|sífilis|tardía|@|Signature/);
});

test.each([
  [200, "ValidationError"],
  [400, "ValidationError 400"],
])("the reason in a reply of %i is kept, also in a caller's own warning, and the echo is not", async (status, kind) => {
  await cloud.fail("createComment", {
    status,
    error: "ValidationError",
    message: `Field content is too long: ${WRITTEN}`,
  });
  const error = await postComment().catch((failure: unknown) => failure);
  warnAs("[test] swallowed")(error);
  warn("[test] not posted", { error });

  const cause = `${kind}: Field content is too long: …`;
  expect(logged.mock.calls.map(([sentence, detail]) => [sentence, detail.error])).toEqual([
    ["[graphql] a request failed", cause],
    ["[test] not posted", cause],
  ]);
});

test("a failure that is no request's loses its addresses, e-mails and tokens", () => {
  warnAs("[test] failed")(new TypeError(`No https://s3.test/a.pdf?X-Amz-Signature=1 for ${email}, eyJhbGci.eyJzdWIi`));
  expect(logged.mock.calls).toEqual([["[test] failed", { error: "TypeError: No … for … …" }]]);
});

test("expected failures stay quiet", async () => {
  await cloud.loseAnswer("createComment", { times: 1 });
  await createOnce(createProductComment, comment).catch(ignore);
  logged.mockClear();

  expect(await createOnce(createProductComment, comment)).toMatchObject({ data: null });
  await updateUnlessGone(updatePlaylistProduct, { input: { id: "gone", position: 1 } });
  expect(await downloadJson(key)).toBeNull();
  expect(await signIn(email, "not-the-password")).toMatchObject({ message: "Contraseña incorrecta" });
  expect(logged).not.toHaveBeenCalled();
});

test("of a fallback to guest access, only the guest's refusal is logged", async () => {
  await cloud.fail("playlistByUser", { error: "Unauthorized" });
  await expect(graphqlWithAuthFallback(playlists)).rejects.toBeDefined();
  expect(logged.mock.calls.map(([, detail]) => detail.operation)).toEqual(["playlistByUser (iam)"]);
});

test("a podcast that breaks off is logged, although its start is kept", async () => {
  await cloud.vary("podcast", "error-after-two");
  await generatePodcast({ noteContent: "Apendicitis" });
  expect(logged.mock.calls).toEqual([["[ai] a request failed", expect.objectContaining({ operation: "podcast" })]]);
});
