import { randomUUID } from "node:crypto";
import { DatabaseSync, type SQLInputValue, type StatementSync } from "node:sqlite";
import type { NewRecords, RecordKeys, RecordName, StoredRecords } from "../../src/backend/generated/records";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { isValue, keyFields, named, type RecordModel } from "../../src/backend/schema/model";
import { present } from "../../src/lib/lists";

/** A record whose type is only known at run time. */
export type Row = Record<string, unknown>;

type Table = RecordName | RecordModel;

/** The record does not fit its description. */
export class InvalidRecord extends Error {}

/**
 * Every record of the backend. Give a method a record's name for typed values, or its model for untyped rows.
 * It only stores: access rules and the backend's reactions belong to the API.
 */
export class RecordStore {
  private readonly statements = new Map<string, StatementSync>();
  /** For a record that comes without an id. */
  makeId: () => string = randomUUID;
  /** Milliseconds after which an index shows what is written from now on. Reads by key show it at once. */
  indexDelay = 0;
  /** Oldest first. */
  private recentWrites: { time: number; type: string; key: string; before: Row | undefined }[] = [];

  constructor(private readonly database = new DatabaseSync(":memory:")) {
    database.exec(`CREATE TABLE IF NOT EXISTS records (
      sequence INTEGER PRIMARY KEY AUTOINCREMENT,
      type TEXT NOT NULL,
      key TEXT NOT NULL,
      data TEXT NOT NULL,
      UNIQUE (type, key)
    )`);
  }

  get<Name extends RecordName>(name: Name, key: RecordKeys[Name]): StoredRecords[Name] | undefined;
  get(model: RecordModel, key: string | Row): Row | undefined;
  get(table: Table, key: string | Row): Row | undefined {
    const model = modelOf(table);
    return this.select("type = ? AND key = ?", model.name, keyText(model, key))[0];
  }

  /** In the order in which they were first stored; with `equal`, only those whose fields have these values. */
  all<Name extends RecordName>(name: Name, equal?: Partial<StoredRecords[Name]>): StoredRecords[Name][];
  all(model: RecordModel, equal?: Row): Row[];
  all(table: Table, equal: Row = {}): Row[] {
    const tests = Object.entries(equal);
    return this.select(
      `type = ?${" AND data -> ? IS ?".repeat(tests.length)}`,
      modelOf(table).name,
      ...tests.flatMap(([field, value]) => [
        field,
        value === null || value === undefined ? null : JSON.stringify(value),
      ]),
    );
  }

  /** As `all`, in the state that an index has caught up with. */
  indexed(model: RecordModel, equal: Row): Row[] {
    this.recentWrites = this.recentWrites.filter(({ time }) => Date.now() - time < this.indexDelay);
    const writes = this.recentWrites.filter(({ type }) => type === model.name);
    if (writes.length === 0) return this.all(model, equal);

    // Of several writes to one record, the oldest knows what the index still shows.
    const shown = new Map(writes.toReversed().map(({ key, before }) => [key, before]));
    const unchanged = this.all(model, equal).filter((row) => !shown.has(keyText(model, row)));
    const isWanted = (row: Row) => Object.entries(equal).every(([field, value]) => row[field] === value);
    return [...unchanged, ...present([...shown.values()]).filter(isWanted)];
  }

  /** Adds the record, or replaces the one with its key. `id` and the timestamps are filled in when left out. */
  put<Name extends RecordName>(name: Name, record: NewRecords[Name]): StoredRecords[Name];
  put(model: RecordModel, record: Row): Row;
  put(table: Table, record: Row): Row {
    const model = modelOf(table);
    const row = Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined));
    if (model.key.hash === "id") row.id ??= this.makeId();
    row.createdAt ??= new Date().toISOString();
    row.updatedAt ??= row.createdAt;
    check(model, row);

    this.rememberForIndexes(model, row);
    this.statement(
      "INSERT INTO records (type, key, data) VALUES (?, ?, ?) ON CONFLICT (type, key) DO UPDATE SET data = excluded.data",
    ).run(model.name, keyText(model, row), JSON.stringify(row));
    return row;
  }

  /** Changes the given fields (null clears one) and renews `updatedAt`. Undefined when there is no such record. */
  update<Name extends RecordName>(
    name: Name,
    key: RecordKeys[Name],
    changes: Partial<StoredRecords[Name]>,
  ): StoredRecords[Name] | undefined;
  update(model: RecordModel, key: string | Row, changes: Row): Row | undefined;
  update(table: Table, key: string | Row, changes: Row): Row | undefined {
    const model = modelOf(table);
    const stored = this.get(model, key);
    if (!stored) return undefined;
    const given = Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
    const row = { ...stored, updatedAt: new Date().toISOString(), ...given };
    if (keyText(model, row) !== keyText(model, stored)) throw new InvalidRecord(`A ${model.name} keeps its key.`);
    return this.put(model, row);
  }

  /** Gives the record that was deleted, if there was one. */
  delete<Name extends RecordName>(name: Name, key: RecordKeys[Name]): StoredRecords[Name] | undefined;
  delete(model: RecordModel, key: string | Row): Row | undefined;
  delete(table: Table, key: string | Row): Row | undefined {
    const model = modelOf(table);
    const stored = this.get(model, key);
    if (stored) this.rememberForIndexes(model, stored);
    this.statement("DELETE FROM records WHERE type = ? AND key = ?").run(model.name, keyText(model, key));
    return stored;
  }

  clear(): void {
    this.database.exec("DELETE FROM records");
    this.recentWrites = [];
  }

  /** All of `work`'s writes or none. On disk it is also far faster than a commit for each record. */
  transaction<Result>(work: () => Result): Result {
    this.database.exec("SAVEPOINT work");
    try {
      return work();
    } catch (error) {
      this.database.exec("ROLLBACK TO work");
      throw error;
    } finally {
      this.database.exec("RELEASE work");
    }
  }

  private rememberForIndexes(model: RecordModel, row: Row): void {
    if (this.indexDelay === 0) return;
    const [type, key] = [model.name, keyText(model, row)];
    const [before] = this.select("type = ? AND key = ?", type, key);
    this.recentWrites.push({ time: Date.now(), type, key, before });
  }

  private select(condition: string, ...values: SQLInputValue[]): Row[] {
    return this.statement(`SELECT data FROM records WHERE ${condition} ORDER BY sequence`)
      .all(...values)
      .map(({ data }) => JSON.parse(String(data)));
  }

  private statement(sql: string): StatementSync {
    const statement = this.statements.get(sql) ?? this.database.prepare(sql);
    this.statements.set(sql, statement);
    return statement;
  }
}

function modelOf(table: Table): RecordModel {
  return typeof table === "string" ? named(loadRecords().records, table) : table;
}

function keyText(model: RecordModel, key: string | Row): string {
  return JSON.stringify(typeof key === "string" ? [key] : keyFields(model.key).map((field) => key[field]));
}

function check(model: RecordModel, row: Row): void {
  const fields = model.fields.filter(isValue);
  const stray = Object.keys(row).find((name) => !fields.some((field) => field.name === name));
  if (stray) throw new InvalidRecord(`${model.name} stores no field "${stray}".`);
  const missing = fields.find((field) => field.required && !(field.name in row));
  if (missing) throw new InvalidRecord(`${model.name} needs "${missing.name}".`);
}
