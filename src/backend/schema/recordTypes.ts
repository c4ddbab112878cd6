/*
 * Writes TypeScript source text that declares the stored shape of each record and embedded type.
 * Tables keyed by record name then tie a record to its stored type, to what a new one needs and to
 * its key. Only value fields are declared, so links drop out while hidden fields stay.
 */
import { isAutomatic, isValue, keyFields, type Model, type ObjectModel, type ValueField } from "./model";
import { capitalised } from "./rootFields";
import { SCALAR_TYPES } from "./scalars";

function comment({ description }: { description?: string }, indent: string): string {
  return description ? `${indent}/** ${description} */\n` : "";
}

/**
 * An embedded type has no entry in `SCALAR_TYPES`, so its own name is used, which is the name it
 * is declared under. An optional text field `note` becomes `note?: string | null`, if its scalar
 * maps to `string`.
 */
function property(field: ValueField): string {
  const single = SCALAR_TYPES[field.type] ?? field.type;
  const type = field.list ? `Array<${single}>` : single;
  return `${comment(field, "  ")}  ${field.name}${field.required ? `: ${type}` : `?: ${type} | null`};`;
}

function declaration(name: string, object: ObjectModel): string {
  const properties = object.fields.filter(isValue).map(property);
  return `${comment(object, "")}export type ${name} = {\n${properties.join("\n")}\n};`;
}

/** The TypeScript types of the records as they are stored: with their hidden keys and without their links. */
export function recordTypes({ records, embedded }: Model): string {
  // Only records get the prefix. Embedded types keep their plain names, since properties refer to
  // them that way.
  const stored = (record: ObjectModel) => `Stored${capitalised(record.name)}`;
  const union = (names: string[]) => names.map((name) => `"${name}"`).join(" | ");
  const table = (name: string, entry: (record: Model["records"][number]) => string) =>
    `export type ${name} = {\n${records.map((record) => `  ${record.name}: ${entry(record)};`).join("\n")}\n};`;

  return [
    ...embedded.map((object) => declaration(object.name, object)),
    ...records.map((record) => declaration(stored(record), record)),
    table("StoredRecords", stored),
    "/** What a new record needs: its `id` and timestamps are filled in when left out. */",
    table("NewRecords", (record) => {
      // With `id` and `createdAt` this is `"id" | "createdAt"`: both are taken out of the type and
      // put back as optional. A record needs at least one automatic field, as an empty union would
      // leave `Omit` without its second argument.
      const automatic = union(record.fields.filter(isAutomatic).map((field) => field.name));
      return `Omit<${stored(record)}, ${automatic}> & Partial<Pick<${stored(record)}, ${automatic}>>`;
    }),
    "/** A key of one field is given as its value. */",
    table("RecordKeys", (record) =>
      record.key.sort.length === 0 ? "string" : `Pick<${stored(record)}, ${union(keyFields(record.key))}>`,
    ),
    "export type RecordName = keyof StoredRecords;",
  ].join("\n\n");
}
