/*
 * Describes the root fields that a record gets, as data: their names, their arguments and the
 * action behind them. The schema and the documents are both written from these descriptions, which
 * keeps them in step. Argument types are given as SDL text and must match the names under which
 * the input types are declared.
 */
import { fieldOf, type Key, keyFields, type RecordModel } from "./model";

export type Argument = { name: string; type: string };

/** A query or mutation that every record has. The served schema, its resolver and the documents all follow these. */
export type RootField = { name: string; record: RecordModel; arguments: Argument[] } & (
  | { action: "create" | "update" | "delete" | "get" }
  | { action: "list" | "index"; key: Key }
);

/**
 * Only the first character changes, so `createdAt` becomes `CreatedAt`.
 */
export function capitalised(name: string): string {
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/** The name of the argument that holds a condition on the sort fields. */
export function sortArgumentName(sort: string[]): string {
  // The sort fields `type` and `createdAt` give `typeCreatedAt`.
  return sort.map((name, position) => (position === 0 ? name : capitalised(name))).join("");
}

/** Dates and all other texts compare alike. */
export function comparedAs(scalar: string): string {
  return ["ID", "Int", "Float", "Boolean"].includes(scalar) ? scalar : "String";
}

/**
 * A key named `byDate` on a record `Thing` gives `ModelThingByDateCompositeKey`. Callers add
 * `Input` or `ConditionInput` to it.
 */
export function compositeKeyName(record: RecordModel, key: Key): string {
  return `Model${record.name}${capitalised(key.name)}CompositeKey`;
}

export function sortArguments(record: RecordModel, key: Key): Argument[] {
  // No sort field means no argument. One field uses the condition of its scalar, such as
  // `ModelStringKeyConditionInput` for a date, and from two on the key has its own composite type.
  const [first, second] = key.sort;
  if (!first) return [];
  const kind = second ? compositeKeyName(record, key) : `Model${comparedAs(fieldOf(record, first).type)}Key`;
  return [{ name: sortArgumentName(key.sort), type: `${kind}ConditionInput` }];
}

export const SORT_DIRECTION: Argument = { name: "sortDirection", type: "ModelSortDirection" };

export function pageArguments(record: RecordModel): Argument[] {
  return [
    { name: "filter", type: `Model${record.name}FilterInput` },
    { name: "limit", type: "Int" },
    { name: "nextToken", type: "String" },
  ];
}

function keyArguments(record: RecordModel, key: Key): Argument[] {
  // The hash has no `!` here, so the schema lets a caller leave it out, unlike the key fields of a
  // get query.
  return [{ name: key.hash, type: fieldOf(record, key.hash).type }, ...sortArguments(record, key)];
}

export function mutationsOf(record: RecordModel): RootField[] {
  const name = capitalised(record.name);
  // Create, update and delete inputs use the capitalised name, but the condition uses the record's
  // name as it stands. The input types are declared in the same two ways.
  return (["create", "update", "delete"] as const).map((action) => ({
    name: action + name,
    action,
    record,
    arguments: [
      { name: "input", type: `${capitalised(action)}${name}Input!` },
      { name: "condition", type: `Model${record.name}ConditionInput` },
    ],
  }));
}

export function queriesOf(record: RecordModel): RootField[] {
  const name = capitalised(record.name);
  // Both kinds of list query share these arguments but place the sort direction differently: after
  // them for the record's own key, before them for an index. The order shows in the generated
  // documents.
  const page = pageArguments(record);
  return [
    {
      name: `get${name}`,
      action: "get",
      record,
      arguments: keyFields(record.key).map((key) => ({ name: key, type: `${fieldOf(record, key).type}!` })),
    },
    {
      // The API's plural is a plain "s", whatever the name ends with.
      name: `list${name}s`,
      action: "list",
      record,
      key: record.key,
      arguments: record.explicitKey ? [...keyArguments(record, record.key), ...page, SORT_DIRECTION] : page,
    },
    ...record.indexes.map(
      (index): RootField => ({
        name: index.query,
        action: "index",
        record,
        key: index,
        arguments: [...keyArguments(record, index), SORT_DIRECTION, ...page],
      }),
    ),
  ];
}
