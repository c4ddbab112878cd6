/*
 * Carries out the mutations on records. Each one loads the stored record, checks the viewer's
 * rights and only then writes. Creating, updating and deleting also set off the reactions that
 * keep other records in step, while the counter mutations update their one field without them.
 */
import type { GraphQLResolveInfo } from "graphql";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { named, type RecordModel } from "../../src/backend/schema/model";
import { isRecord } from "../../src/lib/json";
import { belongsTo, may, type Scope } from "./access";
import { matchesFilter } from "./conditions";
import { conditionFailed, unauthorized } from "./errors";
import { react } from "./reactions";
import type { Row } from "./store";

export function changeRecord(
  scope: Scope,
  action: "create" | "update" | "delete",
  model: RecordModel,
  args: Row,
  info: GraphQLResolveInfo,
): Row | undefined {
  const { store, viewer } = scope;
  const input = isRecord(args.input) ? args.input : {};
  if (viewer.kind === "guest") throw unauthorized(info);

  const before = store.get(model, input);
  // Deleting what does not exist is no error and gives nothing back, whereas an update of it
  // fails.
  if (action === "delete" && !before) return undefined;
  if (action === "update" && !before) throw conditionFailed();
  // Both the old and the new state must be the viewer's, or a record could be taken from or planted on another user.
  const states = action === "create" ? [input] : [{ ...before }, { ...before, ...input }];
  if (!states.every((row) => may(scope, "write", model, row))) throw unauthorized(info);
  // On a create the condition is tested against an empty record, so `attributeExists: false` holds
  // for any field. Rights are checked first, so a viewer without them does not learn whether the
  // condition held.
  if ((action === "create" && before) || !matchesFilter(before ?? {}, args.condition)) throw conditionFailed();

  // The write and its reactions belong to one transaction, so `react` has to stay inside this
  // callback.
  return store.transaction(() => {
    if (action === "delete") {
      store.delete(model, input);
      react(store, model, { before });
      return before;
    }
    const after = action === "create" ? store.put(model, input) : store.update(model, input, input);
    react(store, model, { before, after });
    return after;
  });
}

/** The mutations that add one to a field. Anyone who can read the record may do so. */
const COUNTERS = [
  { name: "upTotalReport", record: "Comment", field: "totalReports" },
  { name: "increaseViewedProduct", record: "ViewedProduct", field: "views" },
];

export function countOneMore(scope: Scope, { id }: Row, info: GraphQLResolveInfo): Row | undefined {
  const { record, field } = named(COUNTERS, info.fieldName, "the custom mutations");
  const model = named(loadRecords().records, record);
  if (!belongsTo(scope.viewer, "SIGNED_IN")) throw unauthorized(info);

  const row = scope.store.get(model, { id });
  if (!row) throw conditionFailed();
  if (!may(scope, "read", model, row)) throw unauthorized(info);
  // A missing count is taken as 0, so the first call stores 1.
  return scope.store.update(model, row, { [field]: Number(row[field] ?? 0) + 1 });
}
