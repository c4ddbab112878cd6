/*
 * Checks what guests, owners and other signed-in users may read and write through the backend, and
 * that lists, subscriptions and tokens behave as the app expects. The Amplify client is shared by
 * the whole process, so the current user is state that carries from call to call: the hook signs
 * out before each test, and `become` switches users within one. `send` acts for whoever is signed
 * in, and `sendAsGuest` states its mode in the call. The last test builds its inputs and documents
 * from the schema, so it covers records that the others do not touch.
 */
import { expect } from "@playwright/test";
import { confirmSignUp, fetchAuthSession, signIn, signOut, signUp } from "aws-amplify/auth";
import { z } from "zod";
import { accounts, type SampleAccount } from "../local-cloud/samples/accounts";
import { configureAmplify } from "../src/backend/clientSetup/configureAmplify";
import * as catalog from "../src/backend/generated/operations/catalog";
import * as comments from "../src/backend/generated/operations/comments";
import * as content from "../src/backend/generated/operations/content";
import { getCourse } from "../src/backend/generated/operations/courses";
import * as playlists from "../src/backend/generated/operations/playlists";
import * as progress from "../src/backend/generated/operations/progress";
import { getUser } from "../src/backend/generated/operations/user";
import { getClient } from "../src/backend/graphql/client";
import type { TypedDocument } from "../src/backend/graphql/typedDocument";
import { generatedDocuments } from "../src/backend/schema/documents";
import { loadRecords } from "../src/backend/schema/loadRecords";
import { isValue, keyFields, named, type ObjectModel } from "../src/backend/schema/model";
import { capitalised } from "../src/backend/schema/rootFields";
import { localSettings } from "../src/backend/settings/localSettings";
import { test } from "./support/fixtures";

// The app's own client and documents against the local cloud, without any screen in between.

const NEWEST = { status: 1, sortDirection: "DESC", limit: 20, filter: null } as const;
/**
 * Compared as a partial match, so an error's message and path are free to change.
 */
const UNAUTHORIZED = { errors: [{ errorType: "Unauthorized" }] };
/**
 * Checks the shape of pages fetched by document name, which carry no types. A null `nextToken`
 * marks the last page.
 */
const pageSchema = z.object({ items: z.array(z.unknown()), nextToken: z.string().nullable() });

/**
 * `NoInfer` makes the document alone decide the type of the variables. A misspelt or missing
 * variable is then a compile error, where otherwise it could widen the inferred type.
 */
const send = async <Result, Variables>(query: TypedDocument<Result, Variables>, variables: NoInfer<Variables>) =>
  (await getClient().graphql({ query, variables })).data;

/**
 * Naming `iam` overrides the client's default mode for this request, so that it goes out with
 * guest credentials.
 */
const sendAsGuest = async <Result, Variables>(query: TypedDocument<Result, Variables>, variables: NoInfer<Variables>) =>
  (await getClient().graphql({ query, variables, authMode: "iam" })).data;

/**
 * Amplify refuses a sign-in while another user is signed in, so the sign-out must come first. A
 * wrong password therefore leaves nobody signed in.
 */
async function become({ email, password }: Pick<SampleAccount, "email" | "password">): Promise<void> {
  await signOut();
  await signIn({ username: email, password });
}

/**
 * An empty list gives `undefined` here, which `idOf` turns into an error at the point of failure.
 */
function firstId({ items }: { items: readonly { id: string }[] }): string {
  return idOf(items[0]);
}

function idOf(record: { id: string } | null | undefined): string {
  if (!record) throw new Error("The backend gave no record.");
  return record.id;
}

/**
 * Gives at most 20 published talks, newest first. It asks as a guest, so it works whoever is
 * signed in.
 */
async function talkIds(): Promise<string[]> {
  return (await sendAsGuest(catalog.talksByStatus, NEWEST)).talksByStatus.items.map(idOf);
}

/**
 * Sends with the current session, so call `become` for the author first. The returned id is the
 * one the backend gave the comment.
 */
async function writeComment(userId: string, productID: string, text: string): Promise<string> {
  const input = { userId, productID, productType: "Talk", content: text, status: 1, totalReports: 0, type: "Comment" };
  return idOf((await send(comments.createProductComment, { input })).createComment);
}

// The client is configured before the sign-out, which needs the settings. The request log is
// cleared last, so that a test counts its own requests only.
test.beforeEach(async ({ origin, cloud }) => {
  configureAmplify(localSettings(origin));
  // The client outlives a test, and would bring the last one's user along.
  await signOut();
  await cloud.clearRequests();
});

test("a guest opens the first item of every list, but no user's record", async () => {
  const webinars = { type: "Webinar", statusCreatedAt: { beginsWith: { status: 1 } }, sortDirection: "DESC" } as const;
  const surgery = firstId((await sendAsGuest(catalog.surgeriesByStatus, NEWEST)).surgeriesByStatus);
  const talk = firstId((await sendAsGuest(catalog.talksByStatus, NEWEST)).talksByStatus);
  const course = firstId((await sendAsGuest(catalog.coursesByStatus, NEWEST)).coursesByStatus);
  const quiz = firstId((await sendAsGuest(catalog.quizzesByStatus, NEWEST)).quizzesByStatus);
  const webinar = firstId((await sendAsGuest(catalog.productByTypeAndStatus, webinars)).productByTypeAndStatus);

  // Ties the opened item to the id taken from the list; the title and the video need only exist.
  const withVideo = (id: string) => ({ id, title: expect.any(String), video: { id: expect.any(String) } });
  expect((await sendAsGuest(content.getSurgery, { id: surgery })).getSurgery).toMatchObject(withVideo(surgery));
  expect((await sendAsGuest(content.getTalk, { id: talk })).getTalk).toMatchObject(withVideo(talk));
  expect((await sendAsGuest(content.getProduct, { id: webinar })).getProduct).toMatchObject(withVideo(webinar));
  expect((await sendAsGuest(getCourse, { productId: course })).getCourse).toMatchObject({ id: course, type: "Course" });
  // A case names its right answer by text, which must be among the texts of its answers, or no
  // choice could be right.
  const firstCase = (await sendAsGuest(content.getQuiz, { id: quiz })).getQuiz?.cases.items[0]?.case;
  expect(firstCase?.answers.items.map(({ answer }) => answer)).toContain(firstCase?.rightAnswer);

  // An unknown id is answered with null and no error, whereas another user's record is refused
  // outright.
  expect(await sendAsGuest(content.getTalk, { id: "unknown" })).toEqual({ getTalk: null });
  await expect(sendAsGuest(getUser, { mail: accounts.complete.email })).rejects.toMatchObject(UNAUTHORIZED);
});

test("paging gives every published surgery once, newest first", async ({ cloud }) => {
  const listed: { id: string; createdAt: string }[] = [];
  // Starts undefined, which asks for the first page. The loop runs until the backend answers null,
  // so the type has to allow both.
  let nextToken: string | null | undefined;
  do {
    const page = (await sendAsGuest(catalog.surgeriesByStatus, { ...NEWEST, nextToken })).surgeriesByStatus;
    listed.push(...page.items);
    nextToken = page.nextToken;
  } while (nextToken !== null);

  const published = await cloud.records("Surgery", { status: 1 });
  const dates = listed.map(({ createdAt }) => createdAt);
  // Makes sure that the test means something: with 20 records or fewer, one page would hold them
  // all and paging would go untested.
  expect(published.length).toBeGreaterThan(NEWEST.limit);
  // Sorted on both sides, the ids match only if none is missing or listed twice. The order is
  // checked separately through the dates, which sort correctly as text.
  expect(listed.map(idOf).sort()).toEqual(published.map(({ id }) => id).sort());
  expect(dates).toEqual([...dates].sort().reverse());
});

test("progress counts every opening and heads the recently viewed", async ({ cloud }) => {
  const userId = accounts.complete.email;
  await become(accounts.complete);
  const [productID = ""] = await talkIds();
  // The minute starts as the text "0" and is later updated to the number 754.3, so the field must
  // accept both.
  const input = { userId, productID, productType: "Talk", type: "ViewedProduct", views: 1, current_minute: "0" };
  const id = idOf((await send(progress.createViewedProduct, { input })).createViewedProduct);

  // Sent together on purpose: starting from 1 view, three openings must make 4. An increase that
  // read the count and then wrote it back could lose some.
  await Promise.all([1, 2, 3].map(() => send(progress.increaseViewedProduct, { id })));
  await send(progress.updateViewedProduct, { input: { id, current_minute: 754.3, percentage: 40 } });

  // The update just made puts this record first. Of its product links, the one for its own type is
  // filled and `Surgery` is null.
  const recent = await send(progress.viewedProductsByUserAndUpdatedAt, { userId, sortDirection: "DESC", limit: 10 });
  expect(recent.viewedProductsByUserAndUpdatedAt.items[0]).toMatchObject({
    id,
    current_minute: 754.3,
    Talk: { id: productID, __typename: "Talk" },
    Surgery: null,
  });
  expect(await cloud.record("ViewedProduct", id)).toMatchObject({ views: 4 });
});

test("comments reach those who follow their talk, in order, and nobody else", async ({ cloud }) => {
  const [talk = "", otherTalk = ""] = await talkIds();
  // All the subscriptions write to this one list, each under its label. Errors go in as well, so a
  // failing subscription breaks the final comparison.
  const events: unknown[] = [];
  const observer = (label: string) => ({
    next: ({ data }: { data: object }) => events.push([label, ...Object.values(data)]),
    error: (error: unknown) => events.push([label, error]),
  });
  // Opens three subscriptions, one each for created, updated and deleted comments, that differ
  // from another call's only in product and label.
  const follow = (label: string, productID: string, productType: string) => {
    const variables = { productID, productType };
    return [
      getClient().graphql({ query: comments.onCreateCommentByProductId, variables }).subscribe(observer(label)),
      getClient().graphql({ query: comments.onUpdateCommentByProductId, variables }).subscribe(observer(label)),
      getClient().graphql({ query: comments.onDeleteCommentByProductId, variables }).subscribe(observer(label)),
    ];
  };

  // The listener is a different user from the author. Two of the three sets follow the wrong talk
  // or the wrong kind of product and must stay silent.
  await become(accounts.second);
  const subscriptions = [
    ...follow("other talk", otherTalk, "Talk"),
    ...follow("other kind", talk, "Surgery"),
    ...follow("talk", talk, "Talk"),
  ];
  // Waits until all nine subscriptions, three sets of three, have reached the cloud. A comment
  // written earlier would be lost to those not yet listening.
  const listening = async () => (await cloud.requests()).filter(({ method }) => method === "WS");
  await expect.poll(listening).toHaveLength(subscriptions.length);

  // Switches the user while the subscriptions stay open; they must go on delivering after it.
  await become(accounts.complete);
  const id = await writeComment(accounts.complete.email, talk, "Muy clara");
  await send(comments.updateProductComment, { input: { id, content: "Clarísima" } });
  await send(comments.deleteProductComment, { input: { id } });

  const author = expect.objectContaining({ first_name: accounts.complete.name });
  // Compares the whole list, so an extra event, a wrong order or one from the other labels fails.
  // The update carries just the id and the changed text, and the deletion just the id.
  await expect
    .poll(() => events)
    .toEqual([
      ["talk", expect.objectContaining({ id, content: "Muy clara", user: author })],
      ["talk", { id, content: "Clarísima" }],
      ["talk", { id }],
    ]);
  // Closes the subscriptions, since the client lives on into the next test.
  for (const subscription of subscriptions) subscription.unsubscribe();
});

test("a playlist keeps the order that its owner gave it, also for a guest", async () => {
  await become(accounts.complete);
  const talks = (await talkIds()).slice(0, 3);
  const id = "guardia";
  await send(playlists.createPlaylist, { input: { id, title: "Guardia", status: 1, userId: accounts.complete.email } });
  const entries: string[] = [];
  // Added one at a time, with positions 0, 1 and 2 in the order of `talks`.
  for (const [position, productID] of talks.entries()) {
    const input = { playlistID: id, productID, productType: "Talk", position };
    entries.push(idOf((await send(playlists.createPlaylistProduct, { input })).createPlaylistProduct));
  }

  const [first = "", second = "", third = ""] = entries;
  // Reverses the order: the third entry gets position 0, the second 1 and the first 2. Deleting
  // the second leaves 0 and 2, so the list must read `talks[2]`, `talks[0]` despite the gap.
  await Promise.all(
    [third, second, first].map((id, position) => send(playlists.updatePlaylistProduct, { input: { id, position } })),
  );
  await send(playlists.deletePlaylistProduct, { input: { id: second } });

  const expected = {
    user: { first_name: accounts.complete.name },
    products: { items: [{ talk: { id: talks[2] } }, { talk: { id: talks[0] } }] },
  };
  expect((await send(playlists.getPlaylist, { id })).getPlaylist).toMatchObject(expected);
  // The same playlist is read again as a guest, who must see the same order and the owner's first
  // name.
  await signOut();
  expect((await sendAsGuest(playlists.getPlaylist, { id })).getPlaylist).toMatchObject(expected);
});

// Uses an account created on the spot, whose profile is expected as soon as the sign-up is
// confirmed, with no request here that creates it.
test("a new user gets a profile, and nobody gets in with a wrong password or a forged token", async ({
  cloud,
  origin,
}) => {
  const email = "recien.llegada@ozmi.example";
  const password = "Bisturí-2026";
  const userAttributes = { email, name: "Renata", family_name: "Ocampo", birthdate: "1995-02-03" };
  await signUp({ username: email, password, options: { userAttributes } });
  await confirmSignUp({ username: email, confirmationCode: (await cloud.lastCode(email)) ?? "" });

  await expect(become({ email, password: "Bisturí-2025" })).rejects.toMatchObject({ name: "NotAuthorizedException" });
  await become({ email, password });
  // With `true` the session is renewed even though the token is still valid, and the new token
  // must differ from the one before.
  const tokenAfter = async (forceRefresh: boolean) =>
    String((await fetchAuthSession({ forceRefresh })).tokens?.accessToken);
  const original = await tokenAfter(false);
  const refreshed = await tokenAfter(true);
  expect(refreshed).not.toBe(original);
  expect((await send(getUser, { mail: email })).getUser).toMatchObject({
    first_name: "Renata",
    last_name: "Ocampo",
    userStats: { finishedTotalContent: 0 },
  });

  // A token has three parts parted by dots: header, claims and signature. The claims are rewritten
  // to name another user while the old signature is kept, so it no longer fits them.
  const [header, claims = "", signature] = refreshed.split(".");
  const stolen = Buffer.from(claims, "base64url").toString().replaceAll(email, accounts.complete.email);
  const forged = [header, Buffer.from(stolen).toString("base64url"), signature].join(".");
  const body = JSON.stringify({ query: getUser, variables: { mail: accounts.complete.email } });
  // Sent with plain `fetch`, because the client would attach its own valid token in place of the
  // forged one.
  const response = await fetch(localSettings(origin).aws.graphqlEndpoint, {
    method: "POST",
    headers: { Authorization: forged },
    body,
  });
  expect(response.status).toBe(401);
  expect(await response.json()).toMatchObject({ errors: [{ errorType: "UnauthorizedException" }] });
});

test("a user cannot change another's comment, playlist or progress", async ({ cloud }) => {
  const userId = accounts.complete.email;
  const [productID = ""] = await talkIds();
  await become(accounts.complete);
  const comment = await writeComment(userId, productID, "Mío");
  // The playlist and the progress record get a fixed id, so that the second user can aim at them
  // without having to find them.
  await send(playlists.createPlaylist, { input: { id: "mine", title: "Mía", status: 1, userId } });
  await send(progress.createViewedProduct, { input: { id: "mine", userId, productID, productType: "Talk" } });

  await become(accounts.second);
  // Kept as functions so that each request is sent only when its turn comes and its rejection is
  // caught by the assertion. An array of started promises could reject before anyone listens.
  const attempts = [
    () => send(comments.updateProductComment, { input: { id: comment, content: "Ajeno" } }),
    () => send(comments.deleteProductComment, { input: { id: comment } }),
    () => send(playlists.updatePlaylist, { input: { id: "mine", userId: accounts.second.email } }),
    () => send(progress.updateViewedProduct, { input: { id: "mine", finished: true } }),
  ];
  for (const attempt of attempts) await expect(attempt()).rejects.toMatchObject(UNAUTHORIZED);
  // A refusal alone could still hide a write, so the stored comment is read too.
  expect(await cloud.record("Comment", comment)).toMatchObject({ content: "Mío" });
});

// The schema drives this test: a record added there is covered without a change here, as long as
// its fields can be filled by the rules below.
test("every record can be created, read, found, updated and deleted with its standard documents", async ({ cloud }) => {
  const { records, embedded } = loadRecords();
  const { mutations, queries } = generatedDocuments();
  // Sample values by scalar type. A type that is not listed gets a text made of the object's and
  // the field's name, such as "Talk title".
  const SCALARS: Record<string, unknown> = {
    Int: 77,
    Float: 1.5,
    Boolean: true,
    TextOrNumber: 12,
    AWSJSON: '{"a":1}',
    AWSDateTime: "2001-02-03T04:05:06.000Z",
  };

  /** A value for each field, as deep as the standard documents select. */
  function filled(object: ObjectModel, isEmbedded = false): Record<string, unknown> {
    // Embedded objects are filled one level deep: inside them only scalar fields remain, which
    // also ends the recursion. A list field gets a list of one value.
    const fields = object.fields.filter(isValue).filter(({ kind }) => kind === "scalar" || !isEmbedded);
    const values = fields.map(({ name, kind, type, list }) => {
      const value =
        kind === "embedded" ? filled(named(embedded, type), true) : (SCALARS[type] ?? `${object.name} ${name}`);
      return [name, list ? [value] : value];
    });
    return Object.fromEntries(values);
  }

  // Finds the document by its root field, first among the mutations and then among the queries.
  // The field's name is passed to the assertion, so a failure says which operation broke.
  async function ask(field: string, variables: Record<string, unknown>) {
    const { data, errors } = await cloud.graphql(mutations[field] ?? queries[field] ?? "", variables);
    expect(errors, field).toBeUndefined();
    return data?.[field];
  }

  /** A filter sifts each page after it is cut, so a match can be on any of them. */
  async function askAllPages(field: string, variables: Record<string, unknown>): Promise<unknown[]> {
    // Collects the pages by calling itself with the next token. An empty page does not end the
    // search; only a null token does.
    const { items, nextToken } = pageSchema.parse(await ask(field, variables));
    return nextToken === null ? items : [...items, ...(await askAllPages(field, { ...variables, nextToken }))];
  }

  for (const record of records) {
    await test.step(record.name, async () => {
      const name = capitalised(record.name);
      const input = filled(record);
      const pick = (names: string[]) => Object.fromEntries(names.map((field) => [field, input[field]]));
      // Holds just the fields of the record's key, picked from the same input, so that reading,
      // updating and deleting aim at the record created here.
      const key = pick(keyFields(record.key));
      // Hidden fields are sent in the input but not expected in an answer, so they are left out of
      // the comparisons.
      const visible = record.fields.filter(isValue).filter((field) => !field.hidden);
      const whole = { ...pick(visible.map((field) => field.name)), __typename: record.name };
      // Lists are compared by scalar fields alone, while a single record is compared with its
      // embedded objects too.
      const scalars = pick(visible.filter((field) => field.kind === "scalar").map((field) => field.name));
      // Filtering by the key's first field leaves this record as the one match; the comparison
      // with a list of one would fail on a second.
      const filter = { [record.key.hash]: { eq: input[record.key.hash] } };

      expect(await ask(`create${name}`, { input })).toMatchObject(whole);
      expect(await ask(`get${name}`, key)).toMatchObject(whole);
      expect(await askAllPages(`list${name}s`, { filter })).toMatchObject([scalars]);
      // Each index must find the record by its own hash field, without any filter.
      for (const { query, hash } of record.indexes)
        expect(await askAllPages(query, pick([hash]))).toMatchObject([scalars]);

      // The input dated the record in 2001. The update sends a new `createdAt` but no `updatedAt`,
      // which must still have moved away from 2001, so the backend has to set it.
      const change = { createdAt: "2002-02-02T02:02:02.000Z" };
      const updated = { ...whole, ...change, updatedAt: expect.not.stringMatching(/^2001/) };
      expect(await ask(`update${name}`, { input: { ...key, ...change } })).toMatchObject(updated);
      // A deletion answers with the record as it last stood, and reading it afterwards must give
      // null.
      expect(await ask(`delete${name}`, { input: key })).toMatchObject(updated);
      expect(await ask(`get${name}`, key)).toBeNull();
    });
  }
});
