/*
 * Writes the text of GraphQL documents from the record model, using the same root field
 * descriptions as the served schema. For each root field it picks a selection, declares the
 * arguments as variables and passes them on under the same names. Text is built as arrays of
 * lines, which are indented as they are nested and joined only at the end. Selections go one level
 * deep, so records that link to each other cannot lead to endless nesting.
 */
import { loadRecords } from "./loadRecords";
import { type Field, isValue, type Model, named, type ObjectModel, type RecordModel } from "./model";
import { type Argument, capitalised, mutationsOf, queriesOf, type RootField } from "./rootFields";

/** The text of each document under the name of its root field, in export order. */
export type DocumentSet = Record<string, string>;

const LINE_WIDTH = 80;
const ID_ARGUMENT = [{ name: "id", type: "ID" }];

/** The standard documents of every record: what a client needs to use the whole API. */
export function generatedDocuments(model: Model = loadRecords()): { mutations: DocumentSet; queries: DocumentSet } {
  // Entries keep the order of the root fields, which becomes the order of the set.
  const standard = (operation: "query" | "mutation", fields: RootField[]) =>
    Object.fromEntries(
      fields.map(({ name, action, record, arguments: list }) => {
        const selection = action === "list" || action === "index" ? page(record) : wholeRecord(record, model);
        return [name, document(operation, name, list, selection)];
      }),
    );
  const progress = wholeRecord(named(model.records, "ViewedProduct"), model);

  // The two mutations written by hand come first. They are not derived from a record's standard
  // fields, so their arguments and selections are given here.
  return {
    mutations: {
      upTotalReport: document("mutation", "upTotalReport", ID_ARGUMENT, ["id"]),
      increaseViewedProduct: document("mutation", "increaseViewedProduct", ID_ARGUMENT, progress),
      ...standard("mutation", model.records.flatMap(mutationsOf)),
    },
    queries: standard("query", model.records.flatMap(queriesOf)),
  };
}

function indented(lines: string[]): string[] {
  return lines.map((line) => `  ${line}`);
}

/**
 * Ends a block whose opening line the caller has written: `__typename` goes last, then the brace.
 */
function closed(selection: string[]): string[] {
  return [...indented([...selection, "__typename"]), "}"];
}

function selectable(object: ObjectModel): Field[] {
  return object.fields.filter((field) => !(isValue(field) && field.hidden));
}

function scalars(object: ObjectModel): string[] {
  return selectable(object)
    .filter((field) => field.kind === "scalar")
    .map((field) => field.name);
}

/**
 * Items in a page carry scalars only, so neither links nor embedded values are selected in a list.
 */
function page(record: RecordModel): string[] {
  return ["items {", ...closed(scalars(record)), "nextToken"];
}

/**
 * A link to one record and an embedded value give their own scalars. A link to many gives just
 * `nextToken`, so its items are not fetched along with the record.
 */
function wholeRecord(record: RecordModel, { records, embedded }: Model): string[] {
  return selectable(record).flatMap(({ name, kind, type }) => {
    if (kind === "scalar") return [name];
    const inner = kind === "many" ? ["nextToken"] : scalars(named(kind === "one" ? records : embedded, type));
    return [`${name} {`, ...closed(inner)];
  });
}

/** `head(a, b) {` on one line if that fits at its depth, and otherwise an entry on each line. */
function opening(head: string, entries: string[], depth: number): string[] {
  // The indentation counts towards the width: at depth 1 a line of 78 characters still fits, at
  // depth 2 one of 76.
  const line = `${head}(${entries.join(", ")}) {`;
  return depth * 2 + line.length <= LINE_WIDTH ? [line] : [`${head}(`, ...indented(entries), ") {"];
}

/**
 * The depths passed to `opening` are 1 and 2 because the finished text is indented once more as a
 * whole at the end.
 */
function document(operation: string, field: string, list: Argument[], selection: string[]): string {
  const variables = list.map(({ name, type }) => `$${name}: ${type}`);
  const passed = list.map(({ name }) => `${name}: $${name}`);
  const lines = [
    ...opening(`${operation} ${capitalised(field)}`, variables, 1),
    ...indented([...opening(field, passed, 2), ...closed(selection)]),
    "}",
  ];
  return `\n${indented(lines).join("\n")}\n`;
}
