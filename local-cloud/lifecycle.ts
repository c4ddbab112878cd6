import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { DatabaseSync } from "node:sqlite";
import { ignore } from "../src/lib/errors";
import { type Cloud, createCloud } from "./cloud";
import { seed } from "./samples/seed";

function openDatabase(dataDir?: string): DatabaseSync {
  if (!dataDir) return new DatabaseSync(":memory:");
  mkdirSync(dataDir, { recursive: true });
  const db = new DatabaseSync(join(dataDir, "cloud.sqlite"), { timeout: 5000 });
  // Seeding is thousands of small writes, and nothing here is worth waiting for the disk.
  db.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = OFF");
  return db;
}

/** The origin that the stored samples' addresses begin with; undefined until a seeding has run to its end. */
function seededFor(db: DatabaseSync): string | undefined {
  db.exec("CREATE TABLE IF NOT EXISTS seeding (origin TEXT)");
  return db.prepare("SELECT origin FROM seeding").get()?.origin?.toString();
}

function markSeeded(db: DatabaseSync, origin: string | undefined): void {
  if (seededFor(db)) db.exec("DELETE FROM seeding");
  if (origin) db.prepare("INSERT INTO seeding VALUES (?)").run(origin);
}

/** The cloud has moved to another port, or to the network for a phone, and its stored addresses follow it. */
function moveAddresses({ db, origin }: Cloud, from: string): void {
  const change = [`${from}/`, `${origin}/`];
  db.prepare("UPDATE records SET data = replace(data, ?, ?)").run(...change);
  db.prepare(
    "UPDATE objects SET bytes = CAST(replace(bytes, ?, ?) AS BLOB) WHERE contentType = 'application/json'",
  ).run(...change);
  markSeeded(db, origin);
}

/** Forgets everything but the signing key, so that a signed-in app stays signed in, and puts the samples back. */
export async function resetCloud(cloud: Cloud): Promise<void> {
  markSeeded(cloud.db, undefined);
  cloud.faults.liftAll();
  cloud.requests.length = 0;
  cloud.records.indexDelay = 0;
  for (const store of [cloud.records, cloud.objects, cloud.accounts, cloud.tokens, cloud.mailbox]) store.clear();
  await seed(cloud, new Date());
  markSeeded(cloud.db, cloud.origin);
}

export async function openCloud(origin: string, dataDir: string | undefined, log: Cloud["log"]): Promise<Cloud> {
  const cloud = createCloud(origin, openDatabase(dataDir), log);
  const lastOrigin = seededFor(cloud.db);
  if (!lastOrigin) {
    await resetCloud(cloud);
    return cloud;
  }
  if (lastOrigin !== origin) moveAddresses(cloud, lastOrigin);
  // Sample objects that nobody has read yet are functions, which the last run could not leave on disk.
  const scratch = createCloud(origin, openDatabase(), ignore);
  await seed(scratch, new Date());
  cloud.objects.adoptMakers(scratch.objects);
  scratch.db.close();
  return cloud;
}

/** Puts the samples back on disk, whether or not a cloud is running on that folder. */
export async function resetDataDir(dataDir: string): Promise<void> {
  const db = openDatabase(dataDir);
  const origin = seededFor(db);
  // A folder that was never seeded gets its samples at the first start.
  if (origin) await resetCloud(createCloud(origin, db, ignore));
  db.close();
}
