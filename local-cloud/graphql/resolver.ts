/*
 * Resolves GraphQL fields against the record store, steered by the record models. Root fields go
 * to `resolveRoot`, which passes mutations on and reads a record or a page for queries. Fields of
 * a record go to `resolveOwn`, which returns a stored value, follows a link or builds a page of
 * related records. Read access is checked again at each field of a record, so it also covers
 * records reached through links.
 */
import type { GraphQLFieldResolver, GraphQLResolveInfo } from "graphql";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { type Field, fieldOf, isValue, type Key, type RecordModel } from "../../src/backend/schema/model";
import { mutationsOf, queriesOf, sortArgumentName } from "../../src/backend/schema/rootFields";
import { isPresent } from "../../src/lib/lists";
import { actionThrough, belongsTo, followLink, may, mayQuery, type Scope, targetOf } from "./access";
import { invalidArguments, unauthorized } from "./errors";
import { changeRecord, countOneMore } from "./mutations";
import { type Page, pageOf } from "./pages";
import type { Row } from "./store";

const { records } = loadRecords();
const MODELS = new Map(records.map((model) => [model.name, model]));
const ROOT_FIELDS = new Map(
  records.flatMap((model) => [...queriesOf(model), ...mutationsOf(model)]).map((field) => [field.name, field]),
);

/** Resolves every field of the API from the records' descriptions. */
export const resolveField: GraphQLFieldResolver<Row, Scope, Row> = (source, args, scope, info) => {
  // Only a root field has no previous step in its path.
  if (!info.path.prev) return resolveRoot(scope, args, info);
  const model = MODELS.get(info.parentType.name);
  if (!model) return source[info.fieldName];

  // A link can lead to a record that the viewer may not read as a whole, such as a comment's author.
  const field = fieldOf(model, info.fieldName);
  const isShown = field.shownTo && belongsTo(scope.viewer, field.shownTo);
  if (!isShown && !may(scope, "read", model, source)) throw unauthorized(info);
  return resolveOwn(scope, model, field, source, args);
};

function resolveRoot(scope: Scope, args: Row, info: GraphQLResolveInfo): Row | Page | undefined {
  const field = ROOT_FIELDS.get(info.fieldName);
  if (!field) return countOneMore(scope, args, info);
  const { action, record: model } = field;
  if (action === "create" || action === "update" || action === "delete") {
    return changeRecord(scope, action, model, args, info);
  }

  if (!mayQuery(scope.viewer, model)) throw unauthorized(info);
  if (field.action === "list" || field.action === "index") {
    return query(scope, model, field.key, args, { needsHash: action === "index" });
  }
  // A missing record gives undefined, which GraphQL answers as null; one that exists but may not
  // be read gives an error.
  const row = scope.store.get(model, args);
  if (row && !may(scope, "read", model, row)) throw unauthorized(info);
  return row;
}

/**
 * A list may leave out the hash argument and then pages through all rows, but a sort argument
 * without it is refused. An index requires the hash and reads through `indexed`, so it can lag
 * behind recent writes, while a list shows them at once.
 */
function query(scope: Scope, model: RecordModel, { hash, sort }: Key, args: Row, { needsHash = false }): Page {
  if (!isPresent(args[hash])) {
    if (needsHash || args[sortArgumentName(sort)]) throw invalidArguments(`The argument "${hash}" is required.`);
    return pageOf(scope, model, scope.store.all(model, {}), [], args);
  }
  const wanted = { [hash]: args[hash] };
  const rows = needsHash ? scope.store.indexed(model, wanted) : scope.store.all(model, wanted);
  return pageOf(scope, model, rows, sort, args);
}

function resolveOwn(scope: Scope, model: RecordModel, field: Field, row: Row, args: Row): unknown {
  if (isValue(field)) return row[field.name];
  if (field.kind === "one") return followLink(scope.store, field, row);
  const target = targetOf(field);
  // The related records are those whose `by` field holds this record's hash key.
  const rows = scope.store.indexed(target, { [field.by]: row[model.key.hash] });
  return pageOf(scope, target, rows, field.sortBy ? [field.sortBy] : [], args, actionThrough(field));
}
