export const AUDIENCES = ["EVERYONE", "SIGNED_IN", "OWNER", "STAFF"] as const;
export type Audience = (typeof AUDIENCES)[number];

type FieldBase = {
  name: string;
  description?: string;
  /** The name of a scalar, of an embedded type or of the linked record. */
  type: string;
  shownTo?: Audience;
};

export type ValueField = FieldBase & {
  kind: "scalar" | "embedded";
  list: boolean;
  required: boolean;
  hidden: boolean;
};

export type LinkField = FieldBase & { kind: "one" | "many"; by: string; sortBy?: string };

export type Field = ValueField | LinkField;

export type ObjectModel = { name: string; description?: string; fields: Field[] };

/** A way to find records: all those with one value of `hash`, in the order of `sort`. */
export type Key = {
  hash: string;
  sort: string[];
  /** Goes into the type of a condition on several sort fields. */
  name: string;
};

type Index = Key & { query: string };

export type RecordModel = ObjectModel & {
  key: Key;
  explicitKey: boolean;
  indexes: Index[];
  access: { read: Audience; write: Audience; owner?: string; publicStatus?: number };
};

export type Model = { records: RecordModel[]; embedded: ObjectModel[] };

export function isValue(field: Field): field is ValueField {
  return field.kind === "scalar" || field.kind === "embedded";
}

export function keyFields({ hash, sort }: Key): string[] {
  return [hash, ...sort];
}

/** The backend fills these in when a new record comes without them. */
export function isAutomatic(field: Field): boolean {
  return ["id", "createdAt", "updatedAt"].includes(field.name);
}

export function named<Entry extends { name: string }>(entries: Entry[], name: string, place = "the records"): Entry {
  const entry = entries.find((candidate) => candidate.name === name);
  if (!entry) throw new Error(`There is no "${name}" in ${place}.`);
  return entry;
}

export function fieldOf(object: ObjectModel, name: string): Field {
  return named(object.fields, name, object.name);
}
