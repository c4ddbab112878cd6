/*
 * Writes a GraphQL schema as SDL text and then parses that text into a schema object. The record
 * model supplies the object types, a page type for each record, the input types and the root
 * fields, while scalars and custom fields come from schema files read as they are. The pieces
 * refer to each other only by type name, so a name built here has to match the one built for the
 * inputs. No resolver is attached.
 */
import { buildSchema, type GraphQLSchema } from "graphql";
import { inputTypes, valueType } from "./inputTypes";
import { loadRecords, readSchemaFile } from "./loadRecords";
import { type Field, isValue, type Model, named, type ObjectModel } from "./model";
import {
  type Argument,
  mutationsOf,
  pageArguments,
  queriesOf,
  type RootField,
  SORT_DIRECTION,
  sortArguments,
} from "./rootFields";

/** The API as the backend serves it, without resolvers. Each call builds a new one. */
export function buildApiSchema(): GraphQLSchema {
  const model = loadRecords();
  const { records, embedded } = model;
  const definitions = [
    readSchemaFile("scalars.graphql"),
    ...[...embedded, ...records].map((object) => objectType(object, model)),
    ...records.map(({ name }) => `type ${pageType(name)} { items: [${name}!]! nextToken: String }`),
    ...inputTypes(model),
    `type Query {\n${records.flatMap(queriesOf).map(rootField).join("\n")}\n}`,
    `type Mutation {\n${records.flatMap(mutationsOf).map(rootField).join("\n")}\n}`,
    readSchemaFile("customFields.graphql"),
  ];
  // The text is parsed, but the SDL validation rules are not run on it, so a definition that
  // breaks one of them is not reported as such at this point.
  return buildSchema(definitions.join("\n"), { noLocation: true, assumeValidSDL: true });
}

function pageType(recordName: string): string {
  return `Model${recordName}Connection`;
}

function argumentList(list: Argument[]): string {
  return `(${list.map(({ name, type }) => `${name}: ${type}`).join(", ")})`;
}

/**
 * JSON quoting keeps a description on one line, with its quotes and line breaks escaped, so that
 * it stays a valid GraphQL string.
 */
function described({ description }: { description?: string }, definition: string): string {
  return description ? `${JSON.stringify(description)}\n${definition}` : definition;
}

/**
 * Hidden fields are dropped here, yet links stay, since only a value field can be hidden.
 */
function objectType(object: ObjectModel, model: Model): string {
  const fields = object.fields
    .filter((field) => !(isValue(field) && field.hidden))
    .map((field) => described(field, objectField(field, model)));
  return described(object, `type ${object.name} {\n${fields.join("\n")}\n}`);
}

function objectField(field: Field, { records }: Model): string {
  if (isValue(field)) return `${field.name}: ${valueType(field, field.type, field.required)}`;
  if (field.kind === "one") return `${field.name}: ${field.type}`;

  // A link to many is treated as a key on the target record with at most one sort field. Without
  // `sortBy` no sort condition is offered, and the composite type name, which needs two sort
  // fields, never comes up.
  const target = named(records, field.type);
  const key = { name: field.name, hash: field.by, sort: field.sortBy ? [field.sortBy] : [] };
  const list = [...sortArguments(target, key), SORT_DIRECTION, ...pageArguments(target)];
  return `${field.name}${argumentList(list)}: ${pageType(field.type)}!`;
}

function rootField({ name, action, record, arguments: list }: RootField): string {
  // Pages are non-null, while a single record may come back as null.
  const result = action === "list" || action === "index" ? `${pageType(record.name)}!` : record.name;
  return `${name}${argumentList(list)}: ${result}`;
}
