/*
 * Reads the schema files beside this module and turns them into the plain model that the other
 * schema tools work from. The files are joined and parsed as one schema, so a type may refer to
 * another in a different file. Object types marked as records are separated from embedded ones,
 * and directive arguments are checked with zod as they are read. References between records are
 * checked once the whole set is known. The result is kept for later calls.
 */
import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";
import {
  buildSchema,
  type ConstDirectiveNode,
  type GraphQLField,
  type GraphQLObjectType,
  type GraphQLSchema,
  getArgumentValues,
  getNamedType,
  getNullableType,
  isIntrospectionType,
  isListType,
  isNonNullType,
  isObjectType,
} from "graphql";
import { z } from "zod";
import {
  AUDIENCES,
  type Field,
  fieldOf,
  type Key,
  keyFields,
  type Model,
  named,
  type ObjectModel,
  type RecordModel,
} from "./model";
import { RECORD_ORDER } from "./recordOrder";

const audience = z.enum(AUDIENCES);
/**
 * At least one name is needed: the first becomes the hash, the rest the sort fields.
 */
const fields = z.tuple([z.string()], z.string());
const text = z.string().optional();

/**
 * The property names are the directives' names in the SDL, and `uses` looks them up by these.
 */
const DIRECTIVES = {
  record: z.object({ read: audience, write: audience, owner: text, publicStatus: z.number().optional() }),
  key: z.object({ fields }),
  index: z.object({ query: z.string(), fields, name: text }),
  link: z.object({ by: z.string(), sortBy: text }),
  hidden: z.object({}),
  shown: z.object({ to: audience }),
};

type Described = { astNode?: { directives?: readonly ConstDirectiveNode[] } | null };

export function readSchemaFile(file: string): string {
  return readFileSync(path.join(__dirname, file), "utf8");
}

/**
 * Callers share this one model, so a change made to it by one would show up for the others.
 */
let loaded: Model | undefined;

/** The backend's records, as `records/*.graphql` describe them. For tools only: it reads files. */
export function loadRecords(): Model {
  loaded ??= readModel();
  return loaded;
}

function readModel(): Model {
  // Whatever lies in the folder is read as SDL, so a new file there needs no registration.
  const themes = readdirSync(path.join(__dirname, "records")).map((file) => `records/${file}`);
  const schema = buildSchema(["directives.graphql", "scalars.graphql", ...themes].map(readSchemaFile).join("\n"));

  const records: RecordModel[] = [];
  const embedded: ObjectModel[] = [];
  for (const type of Object.values(schema.getTypeMap())) {
    // The type map also holds scalars and GraphQL's own introspection types, which are not part of
    // the model.
    if (!isObjectType(type) || isIntrospectionType(type)) continue;
    const object = {
      name: type.name,
      description: type.description ?? undefined,
      fields: Object.values(type.getFields()).map((field) => readField(schema, field)),
    };
    const record = readRecord(schema, type, object);
    if (record) records.push(record);
    else embedded.push(object);
  }

  // This waits until the loop is done because a link may point to a record that comes later in the
  // type map.
  for (const record of records) checkReferences(record, records);
  // The result follows `RECORD_ORDER`, not the order of the files. A name listed there without a
  // record throws, and `checkReferences` catches the opposite case.
  return { records: RECORD_ORDER.map((name) => named(records, name)), embedded };
}

/** The arguments of each use of a directive on a type or field. */
function uses(schema: GraphQLSchema, { astNode }: Described, name: keyof typeof DIRECTIVES): unknown[] {
  // The definition is needed to read the arguments, as it gives their types and default values.
  const directive = named([...schema.getDirectives()], name, "directives.graphql");
  const nodes = astNode?.directives?.filter((node) => node.name.value === name) ?? [];
  return nodes.map((node) => getArgumentValues(directive, node));
}

function readField(schema: GraphQLSchema, field: GraphQLField<unknown, unknown>): Field {
  const type = getNamedType(field.type);
  // The outer non-null wrapper has to come off first, or a list such as `[Thing!]!` would not be
  // recognised. That field gives the type `Thing`, with `list` and `required` both true.
  const list = isListType(getNullableType(field.type));
  const [link] = DIRECTIVES.link.array().parse(uses(schema, field, "link"));
  const [shown] = DIRECTIVES.shown.array().parse(uses(schema, field, "shown"));
  const base = { name: field.name, description: field.description ?? undefined, type: type.name, shownTo: shown?.to };

  // The link directive decides before the type does: an object type without it counts as embedded.
  // For a link, being a list only chooses between "one" and "many".
  if (link) return { ...base, ...link, kind: list ? "many" : "one" };
  return {
    ...base,
    kind: isObjectType(type) ? "embedded" : "scalar",
    list,
    required: isNonNullType(field.type),
    hidden: uses(schema, field, "hidden").length > 0,
  };
}

function readRecord(schema: GraphQLSchema, type: GraphQLObjectType, object: ObjectModel): RecordModel | undefined {
  const [access] = DIRECTIVES.record.array().parse(uses(schema, type, "record"));
  // A type without the record directive is embedded, and the caller files it there.
  if (!access) return undefined;
  // Without a key directive the key is `id` alone. `explicitKey` remembers the difference, because
  // only a declared key gives the list query key arguments.
  const [key] = DIRECTIVES.key.array().parse(uses(schema, type, "key"));
  const indexes = DIRECTIVES.index.array().parse(uses(schema, type, "index"));
  return {
    ...object,
    access,
    key: toKey(key?.fields ?? ["id"], "primary"),
    explicitKey: key !== undefined,
    indexes: indexes.map(({ query, fields, name = query }) => ({ query, ...toKey(fields, name) })),
  };
}

/**
 * The fields `a`, `b`, `c` give the hash `a` and the sort fields `b` and `c`.
 */
function toKey([hash, ...sort]: [string, ...string[]], name: string): Key {
  return { hash, sort, name };
}

/** Directives name fields in plain text, so a misspelt one would otherwise just find nothing. */
function checkReferences(record: RecordModel, records: RecordModel[]): void {
  if (!RECORD_ORDER.includes(record.name)) throw new Error(`Add ${record.name} to recordOrder.ts.`);
  // The lookups here are made for their error alone: `fieldOf` throws when the name is not found.
  for (const name of [record.key, ...record.indexes].flatMap(keyFields)) fieldOf(record, name);
  if (record.access.owner) fieldOf(record, record.access.owner);

  for (const field of record.fields) {
    // For a link to one, `by` names a field of this record. For a link to many, it names a field
    // of the target, as does `sortBy` in both cases.
    if (field.kind === "one") fieldOf(record, field.by);
    if (field.kind !== "one" && field.kind !== "many") continue;
    const target = named(records, field.type);
    if (field.kind === "many") fieldOf(target, field.by);
    if (field.sortBy) fieldOf(target, field.sortBy);
  }
}
