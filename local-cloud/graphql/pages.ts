import { keyFields, type RecordModel } from "../../src/backend/schema/model";
import { sortArgumentName } from "../../src/backend/schema/rootFields";
import { parseJson } from "../../src/lib/json";
import { isPresent } from "../../src/lib/lists";
import { type Action, may, type Scope } from "./access";
import { compareParts, matchesFilter, matchesSortKey, sortKeyOf } from "./conditions";
import { invalidArguments } from "./errors";
import type { Row } from "./store";

const DEFAULT_LIMIT = 100;

export type Page = { items: Row[]; nextToken: string | null };

/**
 * The page of `rows` that a field's arguments ask for. Its token holds the last record's place in the order, so a
 * record added or deleted meanwhile neither repeats nor hides another. As in the real backend, what the viewer may not
 * read and what the filter refuses are left out once the page is cut, so it can be empty and still have a next. So can
 * the page after one that is exactly full.
 */
export function pageOf(
  scope: Scope,
  model: RecordModel,
  rows: Row[],
  sort: string[],
  args: Row,
  action: Action = "list",
): Page {
  const limit = typeof args.limit === "number" ? args.limit : DEFAULT_LIMIT;
  if (limit < 1) throw invalidArguments("The limit must be at least 1.");
  const direction = args.sortDirection === "DESC" ? -1 : 1;
  const listing = `${model.name} ${sort} ${direction}`;
  const after = typeof args.nextToken === "string" ? readToken(args.nextToken, listing) : undefined;

  const remaining = rows
    .filter((row) => sort.every((field) => isPresent(row[field])))
    .filter((row) => matchesSortKey(row, sort, args[sortArgumentName(sort)]))
    .map((row) => ({ row, place: [sortKeyOf(row, sort), scatteredPlace(model, row)] }))
    .filter(({ place }) => !after || compareParts(place, after) * direction > 0)
    .sort((left, right) => compareParts(left.place, right.place) * direction);

  const last = remaining[limit - 1];
  return {
    items: remaining
      .slice(0, limit)
      .map(({ row }) => row)
      .filter((row) => may(scope, action, model, row) && matchesFilter(row, args.filter)),
    nextToken: last ? Buffer.from(JSON.stringify([listing, ...last.place])).toString("base64") : null,
  };
}

/** The real backend keeps records with equal sort keys in an order that means nothing, as do keys read backwards. */
function scatteredPlace(model: RecordModel, row: Row): string {
  const key = keyFields(model.key).map((field) => String(row[field]));
  return [...key.join(" ")].reverse().join("");
}

function readToken(token: string, listing: string): unknown[] {
  const parts = parseJson(Buffer.from(token, "base64").toString());
  if (!Array.isArray(parts) || parts[0] !== listing) throw invalidArguments("Invalid pagination token given.");
  return parts.slice(1);
}
