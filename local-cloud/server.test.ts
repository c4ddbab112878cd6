/*
 * Tests the whole local cloud over real HTTP and WebSocket connections, each test starting its own
 * server on a free port. They cover what the server adds around its services: serving a web build,
 * guarding the controls, proxying to a dev server, keeping data between runs and injecting faults.
 * State is set up and read back through the control client, while the calls under test use plain
 * `fetch` or sockets.
 */
import assert from "node:assert/strict";
import { once } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type TestContext, test } from "node:test";
import { WebSocket, WebSocketServer } from "ws";
import { localSettings } from "../src/backend/settings/localSettings";
import { cloudControls } from "./controls/client";
import { resetDataDir } from "./lifecycle";
import { type CloudOptions, startCloud } from "./server";

function tempFolder(t: TestContext): string {
  const folder = mkdtempSync(join(tmpdir(), "local-cloud-"));
  t.after(() => rmSync(folder, { recursive: true }));
  return folder;
}

/**
 * The options are spread last, so a test can override the port or the quiet mode. The addresses in
 * `settings` are derived from the origin, which is known once the server listens.
 */
async function start(t: TestContext, options: Partial<CloudOptions> = {}) {
  const { origin, close } = await startCloud({ port: 0, quiet: true, ...options });
  t.after(close);
  return { origin, controls: cloudControls(origin), settings: localSettings(origin) };
}

test("serves a web build, with the app's page for its routes and nothing from outside it", async (t) => {
  const folder = tempFolder(t);
  const webRoot = join(folder, "web");
  mkdirSync(webRoot);
  writeFileSync(join(folder, "secret.txt"), "secret");
  writeFileSync(join(webRoot, "index.html"), "page");
  writeFileSync(join(webRoot, "app.js"), "script");
  const { origin } = await start(t, { webRoot });
  // The long query exceeds Node's default header limit, so it passes thanks to the server's raised
  // one. A missing path with a file extension is a 404, while an app route gets the page. The
  // slash in the last path is encoded because `fetch` would otherwise resolve the dots before
  // sending.
  const cases = {
    "/app.js": "script",
    "/course/1/lesson": "page",
    [`/search?playlist=${"x".repeat(500_000)}`]: "page",
    "/gone.js": "404 Not Found",
    "/cloud/unknown": "404 Not Found",
    "/..%2Fsecret.txt": "404 Not Found",
  };
  for (const [path, text] of Object.entries(cases)) assert.equal(await (await fetch(origin + path)).text(), text);
});

test("the controls refuse a web page of another origin", async (t) => {
  const { origin, controls } = await start(t);
  await controls.putRecord("Tag", { id: "kept" });
  const reset = (from: string) => fetch(`${origin}/cloud/control/reset`, { method: "POST", headers: { origin: from } });
  // Browsers send "null" as the origin of a sandboxed page, so it has to count as foreign. The
  // record that is still there afterwards shows that the refused resets did nothing.
  for (const foreign of ["https://evil.test", "null"]) assert.equal((await reset(foreign)).status, 403);
  assert.equal((await controls.records("Tag", { id: "kept" })).length, 1);
  assert.equal((await reset(origin)).status, 200);
});

test("hands what is not its own to the dev server, sockets included", async (t) => {
  // This server echoes the address it was asked for, which shows both who answered and that the
  // path and query arrived unchanged.
  const metro = createServer((request, response) => response.end(`metro ${request.url}`));
  new WebSocketServer({ server: metro }).on("connection", (socket, request) => socket.send(`hot ${request.url}`));
  await once(metro.listen(0, "127.0.0.1"), "listening");
  t.after(() => metro.close());
  const address = metro.address();
  assert.ok(address && typeof address === "object");
  const { origin, controls } = await start(t, { devServer: `http://127.0.0.1:${address.port}` });

  assert.equal(await (await fetch(`${origin}/index.bundle?platform=web`)).text(), "metro /index.bundle?platform=web");
  // Control calls must still reach the cloud; the dev server would have answered with its own
  // text.
  assert.deepEqual(await controls.mailbox(), []);
  const [message] = await once(new WebSocket(`${origin.replace("http", "ws")}/hot`), "message");
  assert.equal(String(message), "hot /hot");
});

test("keeps its data, its unread samples and its sign-ins across a move to another port, until it is reset", async (t) => {
  const dataDir = tempFolder(t);
  // Started without the `start` helper, because this cloud has to be closed in the middle of the
  // test, before the second one opens the same folder.
  const first = await startCloud({ port: 0, quiet: true, dataDir });
  const before = cloudControls(first.origin);
  // Taken before anything is added: the same list later shows that the samples survived the move
  // and that the reset removed the rest.
  const sampleKeys = await before.objectKeys();
  await before.addAccount({ email: "a@test.example", password: "una clave" });
  await before.putObject("public/../kept", "kept");
  // Stored addresses contain the first port. After the move they are expected to point at the new
  // site address, both inside a JSON object and in a record's field.
  await before.putObject("public/link.json", `"${first.origin}/cloud/site"`, "application/json");
  await before.putRecord("Lesson", { id: "linked", url: `${first.origin}/cloud/site` });
  const { idToken } = await before.openSession("a@test.example");
  await first.close();

  const { controls, settings } = await start(t, { dataDir });
  assert.equal(String((await controls.object("public/../kept"))?.bytes), "kept");
  assert.equal(String((await controls.object("public/link.json"))?.bytes), `"${settings.hosts.site}"`);
  assert.equal((await controls.record("Lesson", "linked"))?.url, settings.hosts.site);
  for (const key of sampleKeys) assert.ok(await controls.object(key), key);
  // The token was issued by the first cloud; the second must still recognise its user.
  await fetch(`${settings.hosts.webService}/feedback`, { method: "POST", headers: { Authorization: idToken } });
  assert.equal((await controls.requests("/feedback"))[0]?.caller.kind, "user");

  await resetDataDir(dataDir);
  assert.deepEqual(await controls.objectKeys(), sampleKeys);
});

test("fails, holds, cuts and paces the calls that a fault names, and no others", async (t) => {
  const { controls, settings } = await start(t);
  for (const name of ["a", "b"]) await controls.putObject(`public/fault-${name}`, name.repeat(100));
  const get = (name: string) => fetch(`${settings.hosts.storage}/public/fault-${name}`);
  // The calls run one after another, since `skip` and `times` count them in order.
  const statuses = async (...names: string[]) => {
    const answers = [];
    for (const name of names) answers.push((await get(name)).status);
    return answers;
  };

  await controls.fail("s3.get", { match: "fault-a", skip: 1, times: 1, status: 503 });
  await controls.fail("*", { match: "fault-b", times: 1 });
  await controls.fail("*", { match: "fault-b", times: 1, status: 500 });
  // For a, one call is skipped, the next gets 503 and the fault is then used up. For b, the two
  // faults apply in the order they were set: 403, the status when none is given, then 500.
  assert.deepEqual(await statuses("a", "a", "a", "b", "b", "b"), [200, 503, 200, 403, 500, 200]);

  const held = await controls.hold("s3.get", { match: "fault-a" });
  // Not awaited, so that b can overtake it while it is held.
  const waiting = get("a");
  assert.equal(await Promise.race([waiting, get("b").then(() => "b first")]), "b first");
  await held.lift();
  assert.equal((await waiting).status, 200);

  await controls.cut("s3.get", { times: 1 });
  await assert.rejects(get("a"), TypeError);
  // With no pieces sent, `fetch` itself rejects. After three pieces the headers have arrived, so
  // `fetch` succeeds and reading the body is what fails.
  await controls.cut("s3.get", { times: 1, afterPieces: 3 });
  const cutShort = await get("a");
  await assert.rejects(cutShort.text());

  await controls.vary("s3.get", "no-length");
  const unsized = await get("a");
  assert.deepEqual([unsized.headers.get("content-length"), (await unsized.text()).length], [null, 100]);
  assert.equal(unsized.headers.get("access-control-allow-origin"), "*");
});
