/*
 * Turns a filter string into one predicate over records: the text is split on AND, each part on
 * OR, and each piece becomes a test; a piece that does not parse throws a SearchError with status
 * 400.
 */
import type { UnknownRecord } from "../../src/lib/json";

export class SearchError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

type Test = (record: UnknownRecord) => boolean;

function parseCondition(text: string): Test {
  const [, negated, field = "", quoted, bare] =
    /^(NOT\s+)?(\w+)\s*[:=]\s*(?:"([^"]*)"|([^\s"()]+))$/.exec(text.trim()) ?? [];
  const value = quoted ?? bare;
  if (value === undefined) throw new SearchError(400, `filters: Unexpected token in "${text}"`);
  // Both sides are compared as lower-case text, so a numeric status 1 matches "1"; NOT flips the
  // result.
  return (record) => (String(record[field]).toLowerCase() === value.toLowerCase()) !== Boolean(negated);
}

/** Like the real service, this takes conditions joined by AND, each of which can be a group joined by OR. */
export function parseFilters(filters = ""): Test {
  if (filters.trim() === "") return () => true;
  const groups = filters.split(/\sAND\s/).map((group) =>
    group
      .trim()
      .replace(/^\((.*)\)$/, "$1")
      .split(/\sOR\s/)
      .map(parseCondition),
  );
  return (record) => groups.every((group) => group.some((test) => test(record)));
}
