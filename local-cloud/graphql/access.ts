import { loadRecords } from "../../src/backend/schema/loadRecords";
import { type Audience, fieldOf, type LinkField, named, type RecordModel } from "../../src/backend/schema/model";
import type { RecordStore, Row } from "./store";

export type Viewer = { kind: "guest" } | { kind: "user"; email: string } | { kind: "staff" };

/** What one request works with. */
export type Scope = { store: RecordStore; viewer: Viewer };

export function targetOf(link: LinkField): RecordModel {
  return named(loadRecords().records, link.type);
}

export function followLink(store: RecordStore, link: LinkField, row: Row): Row | undefined {
  const key = row[link.by];
  return typeof key === "string" ? store.get(targetOf(link), key) : undefined;
}

export function belongsTo(viewer: Viewer, audience: Audience, owner?: unknown): boolean {
  if (viewer.kind === "staff" || audience === "EVERYONE") return true;
  if (viewer.kind === "guest") return false;
  return audience === "SIGNED_IN" || (audience === "OWNER" && viewer.email === owner);
}

/** The link to the record whose access this one shares, as an entry shares its playlist's. */
function parentLink(model: RecordModel): LinkField | undefined {
  const field = model.access.owner ? fieldOf(model, model.access.owner) : undefined;
  return field?.kind === "one" ? field : undefined;
}

/** "read" is for a viewer who names the record, and "list" for one who would come upon it among others. */
export type Action = "read" | "list" | "write";

/** Whoever may read a playlist may see all its entries, which no other list would show them. */
export function actionThrough(link: LinkField): Action {
  return parentLink(targetOf(link))?.by === link.by ? "read" : "list";
}

export function may(scope: Scope, action: Action, model: RecordModel, row: Row): boolean {
  const link = parentLink(model);
  if (link) return may(scope, action, targetOf(link), followLink(scope.store, link, row) ?? {});

  const { read, write, owner, publicStatus } = model.access;
  const isOpen = action === "read" || (action === "list" && row.status === publicStatus);
  if (publicStatus !== undefined && isOpen) return true;
  return belongsTo(scope.viewer, action === "write" ? write : read, owner && row[owner]);
}

/** Whether there could be any record of this type that the viewer may read. If not, even asking is refused. */
export function mayQuery(viewer: Viewer, model: RecordModel): boolean {
  const link = parentLink(model);
  if (link) return mayQuery(viewer, targetOf(link));
  const { read, publicStatus } = model.access;
  return publicStatus !== undefined || belongsTo(viewer, read === "OWNER" ? "SIGNED_IN" : read);
}
