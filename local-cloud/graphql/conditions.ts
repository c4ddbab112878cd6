import { isRecord } from "../../src/lib/json";
import { isPresent } from "../../src/lib/lists";
import type { Row } from "./store";

/** Numbers compare as numbers and all else as text. An absent value comes last. */
function compare(left: unknown, right: unknown): number {
  if (!isPresent(left) || !isPresent(right)) return Number(isPresent(right)) - Number(isPresent(left));
  if (typeof left === "number" && typeof right === "number") return left - right;
  return Number(String(left) > String(right)) - Number(String(left) < String(right));
}

/** Compares part by part, as far as `right` goes. */
export function compareParts(left: unknown[], right: unknown[]): number {
  return right.map((part, position) => compare(left[position], part)).find((order) => order !== 0) ?? 0;
}

/** A variable that was left out leaves an empty comparison behind, which asks for nothing. */
function givenEntries(input: unknown): [string, unknown][] {
  return isRecord(input) ? Object.entries(input).filter(([, value]) => isPresent(value)) : [];
}

/** `order` says how the value under test compares with an operand. */
function isOrdered(operator: string, operand: unknown, order: (operand: unknown) => number): boolean {
  switch (operator) {
    case "lt":
      return order(operand) < 0;
    case "le":
      return order(operand) <= 0;
    case "gt":
      return order(operand) > 0;
    case "ge":
      return order(operand) >= 0;
    case "between":
      return Array.isArray(operand) && order(operand[0]) >= 0 && order(operand[1]) <= 0;
    default:
      return order(operand) === 0;
  }
}

function passes(value: unknown, operator: string, operand: unknown): boolean {
  if (operator === "attributeExists") return isPresent(value) === operand;
  if (operator === "ne") return !passes(value, "eq", operand);
  if (operator === "notContains") return !passes(value, "contains", operand);
  if (!isPresent(value)) return false;
  if (operator === "contains") return (Array.isArray(value) ? value : String(value)).includes(String(operand));
  if (operator === "beginsWith") return String(value).startsWith(String(operand));
  return isOrdered(operator, operand, (other) => compare(value, other));
}

function passesAll(value: unknown, comparisons: unknown): boolean {
  return givenEntries(comparisons).every(([operator, operand]) => passes(value, operator, operand));
}

/** A query's `filter` or a mutation's `condition`. */
export function matchesFilter(row: Row, filter: unknown): boolean {
  return givenEntries(filter).every(([name, test]) => {
    if (name === "not") return !matchesFilter(row, test);
    if (!Array.isArray(test)) return passesAll(row[name], test);
    const results = test.map((part) => matchesFilter(row, part));
    return name === "or" ? results.includes(true) : !results.includes(false);
  });
}

/** An index keeps several sort fields as one text, numbers included: "1#90" comes after "1#386". */
export function sortKeyOf(row: Row, sort: string[]): unknown {
  const values = sort.map((field) => row[field]);
  return sort.length === 1 ? values[0] : values.filter(isPresent).join("#");
}

/** On several sort fields a condition gives the leading ones, and is about the beginning of their text. */
export function matchesSortKey(row: Row, sort: string[], condition: unknown): boolean {
  const key = sortKeyOf(row, sort);
  if (sort.length === 1) return passesAll(key, condition);
  const asKey = (fields: unknown): unknown =>
    Array.isArray(fields) ? fields.map(asKey) : sortKeyOf(isRecord(fields) ? fields : {}, sort);
  return givenEntries(condition).every(([operator, fields]) => passes(key, operator, asKey(fields)));
}
