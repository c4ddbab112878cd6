/*
 * Keeps a bucket of objects in one SQLite table, a row for each key. A body can be bytes, text or
 * a function. For a function, the row is written without bytes and with `isMade` 0, and the
 * function waits in a map until `get` runs it and saves the result in the row. The map lives only
 * in memory, so an unmade row depends on it for its body.
 */
import type { DatabaseSync } from "node:sqlite";

type Body = Uint8Array | string;
type Maker = () => Body | Promise<Body>;

export interface ObjectHeaders {
  contentType?: string;
  cacheControl?: string;
}

export interface StoredObject extends ObjectHeaders {
  bytes: Uint8Array;
  contentType: string;
  modifiedAt: Date;
}

const bytesOf = (body: Body) => (typeof body === "string" ? Buffer.from(body) : body);

/** The bucket. Keys are whole ("public/…") and only ever name a row, so none can reach the file system. */
export class ObjectStore {
  private makers = new Map<string, Maker>();

  constructor(private readonly db: DatabaseSync) {
    db.exec(`CREATE TABLE IF NOT EXISTS objects
      (key TEXT PRIMARY KEY, bytes BLOB, isMade INTEGER, contentType TEXT, cacheControl TEXT, modifiedAt INTEGER)`);
  }

  /** A function for a body runs when the object is first read, which keeps seeding fast. */
  put(key: string, body: Body | Maker, { contentType, cacheControl }: ObjectHeaders = {}): void {
    const isLazy = typeof body === "function";
    // Row and map change together: real bytes drop an older function for the same key.
    if (isLazy) this.makers.set(key, body);
    else this.makers.delete(key);
    this.db
      .prepare("INSERT OR REPLACE INTO objects VALUES (?, ?, ?, ?, ?, ?)")
      .run(key, isLazy ? null : bytesOf(body), Number(!isLazy), contentType ?? null, cacheControl ?? null, Date.now());
  }

  putJson(key: string, value: unknown): void {
    this.put(key, JSON.stringify(value), { contentType: "application/json" });
  }

  async get(key: string): Promise<StoredObject | undefined> {
    const row = this.db.prepare("SELECT * FROM objects WHERE key = ?").get(key);
    if (!row) return undefined;
    const stored = row.bytes instanceof Uint8Array ? row.bytes : new Uint8Array();
    const bytes = row.isMade ? stored : await this.make(key);
    // An empty array is truthy, so an object of zero bytes is still found. What ends here is an
    // unmade row that has no function in the map.
    if (!bytes) return undefined;
    return {
      bytes,
      contentType: String(row.contentType ?? "application/octet-stream"),
      cacheControl: row.cacheControl ? String(row.cacheControl) : undefined,
      modifiedAt: new Date(Number(row.modifiedAt)),
    };
  }

  keys(prefix = ""): string[] {
    const rows = this.db.prepare("SELECT key FROM objects ORDER BY key").all();
    // Filtering here keeps "%" and "_" in a prefix as plain characters, where a LIKE pattern would
    // read them as wildcards.
    return rows.map((row) => String(row.key)).filter((key) => key.startsWith(prefix));
  }

  delete(key: string): void {
    this.db.prepare("DELETE FROM objects WHERE key = ?").run(key);
  }

  clear(): void {
    this.makers.clear();
    this.db.exec("DELETE FROM objects");
  }

  /**
   * Shares the other store's map instead of copying it, so a later `put` or `clear` on either
   * store shows in both. The rows are not carried over.
   */
  adoptMakers(other: ObjectStore): void {
    this.makers = other.makers;
  }

  private async make(key: string): Promise<Uint8Array | undefined> {
    const maker = this.makers.get(key);
    if (!maker) return undefined;
    // The row keeps the time of its `put` as `modifiedAt`, since making the body updates only the
    // bytes and the flag.
    const bytes = bytesOf(await maker());
    // An upload that arrived meanwhile wins.
    this.db.prepare("UPDATE objects SET bytes = ?, isMade = 1 WHERE key = ? AND NOT isMade").run(bytes, key);
    return bytes;
  }
}
