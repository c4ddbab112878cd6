import { parseJson } from "@/lib/json";
import { keyValueStore } from "@/platform/keyValueStore";

// Unsent work on the device: a row for each change, which names its kind, its user and its item.

const KINDS = ["progress", "answers", "lessons", "chapters", "runs", "notes"] as const;

export type WorkKindName = (typeof KINDS)[number];

const rowOf = (kind: WorkKindName, key: string) => `ozmi_unsent:${kind}:${key}`;

/** The kinds of which an earlier run of the app left something unsent. */
export async function keptKinds(): Promise<WorkKindName[]> {
  const rows = await keyValueStore.getAllKeys();
  return KINDS.filter((kind) => rows.some((row) => row.startsWith(rowOf(kind, ""))));
}

export async function readKept(kind: WorkKindName): Promise<{ key: string; change: unknown }[]> {
  const start = rowOf(kind, "");
  const rows = (await keyValueStore.getAllKeys()).filter((row) => row.startsWith(start));
  if (rows.length === 0) return [];
  return (await keyValueStore.multiGet(rows)).map(([row, text]) => ({
    key: row.slice(start.length),
    change: parseJson(text),
  }));
}

export const keep = (kind: WorkKindName, key: string, change: unknown) =>
  keyValueStore.setItem(rowOf(kind, key), JSON.stringify(change));

export const dropKept = (kind: WorkKindName, key: string) => keyValueStore.removeItem(rowOf(kind, key));
