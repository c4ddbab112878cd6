/*
 * Runs GraphQL documents through `prepare` and `run` against a record store that each test creates
 * anew, and checks what different viewers get back. Records written with `store.put` or
 * `store.update` skip the access rules, which is how a test sets its scene; what goes through
 * `send` is subject to them and also sets off the backend's own counting. Results are read either
 * from the reply or straight from the store, the latter to see effects that a reply does not show.
 * Tests that depend on time replace `Date` and move it by hand.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { generatedDocuments } from "../../src/backend/schema/documents";
import type { Viewer } from "./access";
import { prepare, run } from "./api";
import { RecordStore, type Row } from "./store";

const { mutations, queries } = generatedDocuments();
const DOCUMENTS = { ...mutations, ...queries };

const GUEST: Viewer = { kind: "guest" };
/**
 * One address is the beginning of the other, so an ownership check that compared only a prefix
 * would take Beto for Ana.
 */
const ANA = { kind: "user", email: "a@x.co" } as const;
const BETO = { kind: "user", email: "a@x.com" } as const;
const CONDITION_FAILED = "DynamoDB:ConditionalCheckFailedException";

/** An empty backend. `send` takes a standard document's name, or a document, and gives its root field's value. */
function backend() {
  const store = new RecordStore();
  function send(viewer: Viewer, document: string, variables: Row = {}) {
    // A text that is not the name of a standard document is sent as it stands, which lets a test
    // pass its own query or even a broken one.
    const prepared = prepare({ query: DOCUMENTS[document] ?? document, variables });
    // `prepare` gives either a document to run or the errors that kept it from running, and both
    // end up in the same shape here.
    const { data, errors } = "document" in prepared ? run(prepared, { store, viewer }) : prepared;
    const [error] = errors ?? [];
    // The round trip through JSON leaves plain objects without undefined fields, so that strict
    // comparisons look at the data alone. The error is its type where it has one, and otherwise
    // its message, as with a syntax error.
    return {
      value: JSON.parse(JSON.stringify(Object.values(data ?? {})[0] ?? null)),
      error: error?.errorType ?? error?.message,
    };
  }
  // Works only for queries that return a list: a refused one has a null value, and reading its
  // items would throw.
  const ids = (...request: Parameters<typeof send>) => send(...request).value.items.map(({ id }: Row) => id);
  return { store, send, ids };
}

test("an index orders and narrows by its sort key, and leaves out records that lack it", () => {
  const { store, ids } = backend();
  // Each pair is status and likes. The last entry has no likes, so it must be absent from every
  // result below, even where its status of 1 would fit.
  const webinars = { nine: [1, 9], hundred: [1, 100], ten: [1, 10], draft: [0, 50], other: [10, 5], unliked: [1] };
  for (const [id, [status, likes]] of Object.entries(webinars)) {
    store.put("Product", { id, type: "Webinar", status, likes, specialty: id === "ten" ? "Urología" : null });
  }
  // Same status, another type: it would show up if the index did not keep types apart.
  store.put("Product", { id: "diploma", type: "Master", status: 1, likes: 1 });

  // Joined as text, the keys run "0#50", "1#10", "1#100", "1#9", "10#5". So a beginning of "1"
  // also takes in status 10, 100 likes come before 9, and a range that ends at "10" leaves out
  // "10#5", which is longer. With likes as the only sort field the order is numeric: 9, 10, 50,
  // both bounds included.
  const byBoth = "productByTypeAndStatusOrderByLikes";
  const cases: [string, Row, string[]][] = [
    // Two sort fields are compared as one text.
    [
      byBoth,
      { statusLikes: { beginsWith: { status: 1 } }, sortDirection: "DESC" },
      ["other", "nine", "hundred", "ten"],
    ],
    [byBoth, { statusLikes: { eq: { status: 1, likes: 10 } } }, ["ten"]],
    [byBoth, { statusLikes: { gt: { status: 1, likes: 10 } } }, ["hundred", "nine", "other"]],
    [byBoth, { statusLikes: { between: [{ status: 1, likes: 100 }, { status: 10 }] } }, ["hundred", "nine"]],
    ["productByTypeAndLikes", { likes: { between: [9, 50] }, filter: null }, ["nine", "ten", "draft"]],
    ["productByTypeAndLikes", { filter: { specialty: { beginsWith: "Uro" } } }, ["ten"]],
    [
      "productByTypeAndLikes",
      { filter: { or: [{ likes: { lt: 9 } }, { not: { status: { ge: 1 } } }] } },
      ["other", "draft"],
    ],
  ];
  for (const [index, variables, expected] of cases) {
    assert.deepEqual(ids(GUEST, index, { type: "Webinar", ...variables }), expected, JSON.stringify(variables));
  }
});

test("an index follows a write after its delay, and a read by id at once", (t) => {
  t.mock.timers.enable({ apis: ["Date"], now: 0 });
  const { store, send, ids } = backend();
  for (const id of ["changed", "moved", "deleted"]) store.put("Playlist", { id, userId: ANA.email, title: "old" });
  // Set only after the three playlists are stored, so these are listed from the start.
  store.indexDelay = 1000;
  const listed = () => send(ANA, "playlistByUser", { userId: ANA.email }).value.items;
  // Sorted by the test itself, because the playlists' order in the list is not what is being
  // checked.
  const titles = () =>
    listed()
      .map(({ id, title }: Row) => `${id}: ${title}`)
      .sort();
  // Has to be read before the writes, as it is what the lists must go on showing until the delay
  // is over.
  const old = titles();

  // Two writes within one delay: the list must keep the title from before both, not the one in
  // between.
  for (const title of ["newer", "newest"]) send(ANA, "updatePlaylist", { input: { id: "changed", title } });
  store.update("Playlist", "moved", { userId: BETO.email });
  send(ANA, "deletePlaylist", { input: { id: "deleted" } });
  t.mock.timers.tick(999);
  // Written at 999, so it is due in the lists at 1999, while the writes made at 0 are due at 1000.
  send(ANA, "createPlaylist", { input: { id: "added", userId: ANA.email, title: "new" } });

  assert.deepEqual(titles(), old);
  assert.deepEqual(ids(BETO, "playlistByUser", { userId: BETO.email }), []);
  assert.equal(send(ANA, "getPlaylist", { id: "changed" }).value.title, "newest");
  // The clock reaches 1000: the rename, the move and the deletion show, and the new playlist does
  // not yet.
  t.mock.timers.tick(1);
  assert.deepEqual(titles(), ["changed: newest"]);
  // Without a delay the pending playlist is listed at once, with the clock still at 1000.
  store.indexDelay = 0;
  assert.deepEqual(titles(), ["added: new", "changed: newest"]);
});

test("paging is not upset by changes between pages, and a foreign token is refused", () => {
  const { store, send } = backend();
  const put = (id: string) => store.put("Talk", { id, status: 1, createdAt: `2025-01-0${id}T00:00:00.000Z` });
  for (const id of ["1", "2", "3", "4"]) put(id);
  const request = { status: 1, sortDirection: "DESC", limit: 2 };

  const { nextToken } = send(GUEST, "talksByStatus", request).value;
  // The first page held talks 4 and 3. Talk 5 now sorts ahead of it, and talk 3, where the page
  // ended, is gone, so the token has to mark a place in the order and not depend on that record.
  put("5");
  store.delete("Talk", "3");
  const full = send(GUEST, "talksByStatus", { ...request, nextToken }).value;
  assert.deepEqual(
    full.items.map(({ id }: Row) => id),
    ["2", "1"],
  );
  // The page before was full and so carried a token, although nothing followed it. The end shows
  // only in an empty page without a token.
  const last = send(GUEST, "talksByStatus", { ...request, nextToken: full.nextToken }).value;
  assert.deepEqual([last.items, last.nextToken], [[], null]);
  // A token belongs to the query that issued it, even where another takes the same arguments.
  assert.equal(send(GUEST, "surgeriesByStatus", { ...request, nextToken }).error, "InvalidArgumentsError");
});

test("what has equal sort keys is not in order of creation, and is paged without loss", () => {
  const { store, send, ids } = backend();
  // Twenty records make it very unlikely that an unrelated order matches the order of creation, or
  // its reverse, by chance.
  const created = Array.from({ length: 20 }, (_, index) => `talk ${index}`);
  for (const id of created) store.put("Talk", { id, status: 1, createdAt: "2025-01-01T00:00:00.000Z" });
  const listed = ids(GUEST, "talksByStatus", { status: 1 });
  assert.notDeepEqual(listed, created);
  assert.notDeepEqual(listed.toReversed(), created);

  // The page ends among records with the same sort key, so a token that held only that key would
  // repeat or skip some of them.
  const { items, nextToken } = send(GUEST, "talksByStatus", { status: 1, limit: 7 }).value;
  const rest = ids(GUEST, "talksByStatus", { status: 1, nextToken });
  assert.deepEqual([...items.map(({ id }: Row) => id), ...rest], listed);
});

test("links follow hidden keys, take arguments, and are null when their target is gone", () => {
  const { store, send } = backend();
  store.put("Course", { productId: "c", trailerID: "gone", titleID: "t" });
  store.put("videoObject", { id: "v" });
  // Positions 10 and 2 also tell numbers from text: compared as text, 2 would come before 10 in
  // descending order.
  for (const position of [10, 2, 0]) store.put("Lesson", { courseID: "c", position, videoID: "v" });
  store.put("Content", { id: "t" });
  for (const languageID of ["pt", "es"]) store.put("Translation", { contentID: "t", languageID });

  // `$unset` is declared but not given, so its condition drops out and both translations are
  // returned. They come ordered by language, although "pt" was stored first.
  const { value, error } = send(
    GUEST,
    `query ($unset: ID) { getCourse(productId: "c") {
      trailer { id }
      lessons(sortDirection: DESC, limit: 2) { items { position video { id } } }
      titleMultiLang {
        pt: translations(languageID: { eq: "pt" }) { items { languageID } }
        all: translations(languageID: { eq: $unset }) { items { languageID } }
      }
    } }`,
  );
  assert.equal(error, undefined);
  assert.deepEqual(value, {
    trailer: null,
    lessons: { items: [10, 2].map((position) => ({ position, video: { id: "v" } })) },
    titleMultiLang: {
      pt: { items: [{ languageID: "pt" }] },
      all: { items: [{ languageID: "es" }, { languageID: "pt" }] },
    },
  });
});

test("an update changes only what it names, and bad writes change nothing", () => {
  const { store, send } = backend();
  const createdAt = "2025-01-01T00:00:00.000Z";
  const own = { id: "p", userId: ANA.email, productID: "t", productType: "Talk" };
  const attempts = [{ grade: "50.00" }, { grade: "75.00" }];
  send(ANA, "createViewedProduct", {
    input: { ...own, createdAt, current_minute: "0", status: "x", quizResult: attempts },
  });
  // The three ways to change a field: a new value may turn text into a number, null removes the
  // field, and a list is replaced whole, not merged, so two attempts become one.
  send(ANA, "updateViewedProduct", {
    input: { id: "p", current_minute: 7.5, status: null, quizResult: [{ grade: "1" }] },
  });

  // In order: an id already taken, a record that does not exist, a condition that does not hold, a
  // required field set to null, two malformed values, and a document that cannot be parsed.
  const refused: [string, Row, RegExp][] = [
    ["createViewedProduct", { input: own }, /ConditionalCheckFailed/],
    ["updateViewedProduct", { input: { id: "missing" } }, /ConditionalCheckFailed/],
    ["deleteViewedProduct", { input: { id: "p" }, condition: { finished: { eq: true } } }, /ConditionalCheckFailed/],
    ["updateViewedProduct", { input: { id: "p", productID: null } }, /InvalidArguments/],
    ["updateViewedProduct", { input: { id: "p", customData: "{" } }, /not a valid AWSJSON/],
    ["updateViewedProduct", { input: { id: "p", grade: [] } }, /not a valid TextOrNumber/],
    ["mutation {", {}, /Syntax Error/],
  ];
  // Without an error the text is empty and matches none of the patterns, so a write that went
  // through fails the test.
  for (const [name, variables, error] of refused) assert.match(send(ANA, name, variables).error ?? "", error);
  // Deleting what does not exist is no error, unlike updating it.
  const nothingToDelete = send(ANA, "deleteViewedProduct", { input: { id: "missing" } });
  assert.deepEqual(nothingToDelete, { value: null, error: undefined });

  // Read after all the refused writes, so it also proves that none of them left a trace. A missing
  // `updatedAt` becomes "", which sorts before any date and fails the last check.
  const { updatedAt = "", ...stored } = store.get("ViewedProduct", "p") ?? {};
  assert.deepEqual(stored, { ...own, createdAt, current_minute: 7.5, quizResult: [{ grade: "1" }] });
  assert.ok(updatedAt > createdAt);
});

test("access follows ownership, also through links and parents", () => {
  const { store, send, ids } = backend();
  store.put("User", { mail: ANA.email, first_name: "Ana", country: "México", phone: "555" });
  store.put("Playlist", { id: "public", userId: ANA.email, status: 1 });
  store.put("Playlist", { id: "private", userId: ANA.email, status: 0 });
  store.put("Playlist", { id: "beto", userId: BETO.email, status: 0 });
  const item = { productID: "t", productType: "Talk" };
  // An entry has no owner of its own: access to it follows the playlist that it is in.
  store.put("PlaylistProduct", { id: "entry", playlistID: "private", position: 0, ...item });
  store.put("ViewedProduct", { id: "progress", userId: ANA.email, ...item });
  store.put("Comment", { id: "comment", userId: ANA.email, content: "Hola", ...item });
  store.put("Talk", { id: "t" });
  const owner = (fields: string) => `{ getPlaylist(id: "public") { user { ${fields} } } }`;

  // Besides reading and changing what is another's, these try to take over a playlist, to give one
  // away, and to move an entry out of a playlist that is not the viewer's. A guest is refused even
  // for a missing record. The last two show that Ana cannot set counters herself, not even in her
  // own statistics.
  const refused: [Viewer, string, Row?][] = [
    [GUEST, "getUser", { mail: ANA.email }],
    [GUEST, "listComments"],
    [GUEST, owner("country")],
    [GUEST, "upTotalReport", { id: "any" }],
    [GUEST, "deletePlaylist", { input: { id: "missing" } }],
    [BETO, owner("phone")],
    [BETO, owner("notes { nextToken }")],
    [BETO, "deletePlaylistProduct", { input: { id: "entry" } }],
    [BETO, "increaseViewedProduct", { id: "progress" }],
    [BETO, "updateComment", { input: { id: "comment", content: "Adiós" } }],
    [BETO, "deleteComment", { input: { id: "comment" } }],
    [BETO, "updateUser", { input: { mail: ANA.email, phone: "0" } }],
    [BETO, "updatePlaylist", { input: { id: "public", userId: BETO.email } }],
    [BETO, "updatePlaylist", { input: { id: "beto", userId: ANA.email } }],
    [BETO, "createUserProduct", { input: { userId: ANA.email, productID: "t" } }],
    [BETO, "createPlaylistProduct", { input: { playlistID: "public", ...item } }],
    [BETO, "updatePlaylistProduct", { input: { id: "entry", playlistID: "beto" } }],
    [ANA, "updateTalk", { input: { id: "t", likes: 99 } }],
    [ANA, "createUserStats", { input: { userID: ANA.email, finishedTotalContent: 99 } }],
  ];
  for (const [viewer, document, variables] of refused) {
    assert.equal(send(viewer, document, variables).error, "Unauthorized", `${document} ${JSON.stringify(variables)}`);
  }

  assert.deepEqual(send(GUEST, owner("first_name")).value, { user: { first_name: "Ana" } });
  assert.deepEqual(send(BETO, owner("country")).value, { user: { country: "México" } });
  // Lists leave out what the viewer may not see in place of failing, so Ana's private playlist is
  // simply absent.
  assert.deepEqual(ids(BETO, "playlistByUser", { userId: ANA.email }), ["public"]);
  assert.deepEqual(ids(BETO, "listPlaylistProducts"), []);
  // Naming the playlist is enough to read it, private or not, and its entries come with it, though
  // the list above hides them.
  const unlisted = send(GUEST, '{ getPlaylist(id: "private") { products { items { id } } } }');
  assert.deepEqual(unlisted.value, { products: { items: [{ id: "entry" }] } });
  const progress = '{ getTalk(id: "t") { viewedProducts { items { id } } } }';
  // The same query succeeds for all three viewers, and only Ana finds her own progress in it.
  const seen = [GUEST, BETO, ANA].map((viewer) => send(viewer, progress).value.viewedProducts.items.length);
  assert.deepEqual(seen, [0, 0, 1]);
});

test("the backend counts finished content once, and comments as they come and go", () => {
  const { store, send } = backend();
  store.put("User", { mail: ANA.email, userStatsID: "stats" });
  store.put("UserStats", { id: "stats", userID: ANA.email, finishedTotalContent: 4 });
  store.put("Talk", { id: "t", number_of_comments: 2 });
  const item = { userId: ANA.email, productID: "t", productType: "Talk" };

  send(ANA, "createViewedProduct", { input: { id: "p", ...item, finished: false } });
  // Finished is sent twice, but only the step from unfinished to finished counts, so the total
  // goes from 4 to 5 and not to 6.
  for (const percentage of [80, 100])
    send(ANA, "updateViewedProduct", { input: { id: "p", percentage, finished: true } });
  const stats = store.get("UserStats", "stats");
  assert.deepEqual([stats?.viewedTalks, stats?.finishedTalks, stats?.finishedTotalContent], [1, 1, 5]);

  for (const id of ["a", "b"]) send(ANA, "createComment", { input: { id, ...item, content: "Hola" } });
  send(ANA, "updateComment", { input: { id: "a", content: "Adiós" } });
  send(ANA, "deleteComment", { input: { id: "b" } });
  // Starts at 2, gains two and loses one. The edit in between leaves it alone.
  assert.equal(store.get("Talk", "t")?.number_of_comments, 3);

  // Beto may report a comment that he may not edit, and each report adds one.
  for (const viewer of [ANA, BETO]) send(viewer, "upTotalReport", { id: "a" });
  assert.equal(store.get("Comment", "a")?.totalReports, 2);
  assert.equal(send(ANA, "upTotalReport", {}).error, CONDITION_FAILED);
});

test("a daily case earns its points once in both rankings, and a video's quiz earns none", (t) => {
  // Month 2 is March, as months count from 0. The middle of the month stays in March in every time
  // zone.
  t.mock.timers.enable({ apis: ["Date"], now: new Date(2025, 2, 15) });
  const { store, send } = backend();
  store.put("User", { mail: ANA.email, houseID: "salutis" });
  // Only this quiz has a record, which is what sets it apart from the daily cases answered below.
  store.put("Quiz", { id: "video" });
  store.put("Leaderboard", { id: "all", name: "Global Leaderboard" });
  store.put("Leaderboard", { id: "month", name: "Monthly Leaderboard" });
  // Beto's 5000 points keep Ana second in the global ranking, while she is alone in that of March.
  store.put("UserLeaderboard", { leaderboardID: "all", userID: BETO.email, score: 5000 });
  store.put("UserLeaderboard", { leaderboardID: "all", userID: ANA.email, score: 7 });
  store.put("UserLeaderboard", {
    leaderboardID: "month",
    leaderboardIDDate: "month#2025-02",
    userID: ANA.email,
    score: 7,
  });

  // Monday is answered twice to show that the repeat adds nothing.
  const answers = [
    ["monday", true],
    ["monday", true],
    ["tuesday", false],
    ["video", true],
  ] as const;
  for (const [quizID, correct] of answers) {
    const results = [{ caseId: quizID, correct, attempts: 1 }];
    send(ANA, "createUserQuiz", { input: { userId: ANA.email, quizID, results } });
  }

  const entries = store.all("UserLeaderboard", { userID: ANA.email });
  // Monday once and Tuesday together give 1100, so the global score goes from 7 to 1107. February
  // keeps its 7 points and gets no position, and March gets an entry of its own, which starts from
  // nothing.
  assert.deepEqual(
    entries.map((entry) => [entry.leaderboardIDDate, entry.score, entry.lastPosition, entry.userHouse]),
    [
      [undefined, 1107, 2, "salutis"],
      ["month#2025-02", 7, undefined, undefined],
      ["month#2025-03", 1100, 1, "salutis"],
    ],
  );
});
