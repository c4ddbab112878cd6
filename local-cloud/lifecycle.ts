import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { DatabaseSync } from "node:sqlite";
import { ignore } from "../src/lib/errors";
import { type Cloud, createCloud } from "./cloud";
import { seed } from "./samples/seed";

function openDatabase(dataDir?: string): DatabaseSync {
  if (!dataDir) return new DatabaseSync(":memory:");
  mkdirSync(dataDir, { recursive: true });
  const db = new DatabaseSync(join(dataDir, "cloud.sqlite"));
  // Seeding is thousands of small writes, and nothing here is worth waiting for the disk.
  db.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = OFF");
  return db;
}

/** Forgets everything but the signing key, so that a signed-in app stays signed in, and puts the samples back. */
export async function resetCloud(cloud: Cloud): Promise<void> {
  cloud.db.exec("PRAGMA user_version = 0");
  cloud.faults.liftAll();
  cloud.requests.length = 0;
  for (const store of [cloud.records, cloud.objects, cloud.accounts, cloud.tokens, cloud.mailbox]) store.clear();
  await seed(cloud, new Date());
  cloud.db.exec("PRAGMA user_version = 1");
}

export async function openCloud(origin: string, dataDir: string | undefined, log: Cloud["log"]): Promise<Cloud> {
  const cloud = createCloud(origin, openDatabase(dataDir), log);
  if (cloud.db.prepare("PRAGMA user_version").get()?.user_version !== 1) {
    await resetCloud(cloud);
    return cloud;
  }
  // Sample objects that nobody has read yet are functions, which the last run could not leave on disk.
  const scratch = createCloud(origin, openDatabase(), ignore);
  await seed(scratch, new Date());
  cloud.objects.adoptMakers(scratch.objects);
  scratch.db.close();
  return cloud;
}
