/*
 * Writes the SDL of the input types that queries and mutations take as arguments. Scalar
 * comparisons are written once, and each record's filters and key conditions refer to them by
 * name. Those names are put together independently in the root field descriptions, so both sides
 * must keep the same pattern. Embedded types get an input twin, because GraphQL does not accept an
 * object type as an argument.
 */
import {
  fieldOf,
  isAutomatic,
  isValue,
  keyFields,
  type Model,
  type ObjectModel,
  type RecordModel,
  type ValueField,
} from "./model";
import { capitalised, comparedAs, compositeKeyName } from "./rootFields";

const ORDERINGS = ["eq", "le", "lt", "ge", "gt"];

/**
 * List entries are always non-null, while `required` concerns the list as a whole: a required list
 * of String gives `[String!]!`, an optional one `[String!]`. The caller passes `required` because
 * it differs between create, update and delete.
 */
export function valueType(field: ValueField, name: string, required: boolean): string {
  return (field.list ? `[${name}!]` : name) + (required ? "!" : "");
}

function input(name: string, lines: string[]): string {
  return `input ${name} {\n${lines.join("\n")}\n}`;
}

function inputField(field: ValueField, required: boolean): string {
  return `${field.name}: ${valueType(field, field.kind === "embedded" ? `${field.type}Input` : field.type, required)}`;
}

/**
 * `between` takes its bounds as a list, such as `between: [Int]`, and the other operators take a
 * single value.
 */
function comparisons(operators: string[], type: string): string[] {
  return operators.map((operator) => `${operator}: ${operator === "between" ? `[${type}]` : type}`);
}

function scalarInputs(): string[] {
  const filter = (type: string, operators: string[]) =>
    input(`Model${type}Input`, [...comparisons(["ne", ...operators], type), "attributeExists: Boolean"]);
  // Key conditions have neither `ne` nor `attributeExists`. They are declared for Int, String and
  // ID only, so a field that is the sole sort field of a key has to compare as one of these.
  const keyCondition = (type: string, operators: string[]) =>
    input(`Model${type}KeyConditionInput`, comparisons(operators, type));

  const ofNumbers = [...ORDERINGS, "between"];
  const ofTexts = [...ofNumbers, "beginsWith"];
  return [
    filter("Boolean", ["eq"]),
    filter("Float", ofNumbers),
    filter("Int", ofNumbers),
    keyCondition("Int", ofNumbers),
    ...["String", "ID"].flatMap((type) => [
      filter(type, [...ofTexts, "contains", "notContains"]),
      keyCondition(type, ofTexts),
    ]),
  ];
}

function embeddedInput({ name, fields }: ObjectModel): string {
  return input(
    `${name}Input`,
    fields.filter(isValue).map((field) => inputField(field, field.required)),
  );
}

/**
 * For a record with the key `id` and a required `title: String`, create takes `id: ID` and `title:
 * String!`, update takes `id: ID!` and `title: String`, and delete takes `id: ID!` alone. Update
 * thus accepts a partial change. Hidden value fields are included in these inputs.
 */
function mutationInputs(record: RecordModel): string[] {
  const name = capitalised(record.name);
  const values = record.fields.filter(isValue);
  const isKey = (field: ValueField) => keyFields(record.key).includes(field.name);
  const forCreate = values.map((field) => inputField(field, field.required && !isAutomatic(field)));
  const forUpdate = values.map((field) => inputField(field, isKey(field)));
  const forDelete = values.filter(isKey).map((field) => inputField(field, true));
  return [
    input(`Create${name}Input`, forCreate),
    input(`Update${name}Input`, forUpdate),
    input(`Delete${name}Input`, forDelete),
  ];
}

function filterInputs(record: RecordModel): string[] {
  // Filters leave out hidden fields, embedded values and links.
  const scalars = record.fields.filter((field) => field.kind === "scalar" && !field.hidden);
  const tests = scalars.map((field) => `${field.name}: Model${comparedAs(field.type)}Input`);
  // Both inputs have the same tests but refer to themselves by name in `and`, `or` and `not`, so
  // conditions can be nested to any depth.
  return [`Model${record.name}FilterInput`, `Model${record.name}ConditionInput`].map((name) =>
    input(name, [...tests, `and: [${name}]`, `or: [${name}]`, `not: ${name}`]),
  );
}

/**
 * Several sort fields are compared together as one value, which needs a type of its own. A key
 * with one sort field or none is skipped, as the scalar key conditions serve it.
 */
function compositeKeyInputs(record: RecordModel): string[] {
  return [record.key, ...record.indexes]
    .filter((key) => key.sort.length > 1)
    .flatMap((key) => {
      const name = compositeKeyName(record, key);
      const parts = key.sort.map((part) => `${part}: ${comparedAs(fieldOf(record, part).type)}`);
      return [
        input(`${name}Input`, parts),
        input(`${name}ConditionInput`, comparisons([...ORDERINGS, "between", "beginsWith"], `${name}Input`)),
      ];
    });
}

/** The SDL of every type that an argument of the API can have. */
export function inputTypes({ records, embedded }: Model): string[] {
  return [
    "enum ModelSortDirection { ASC DESC }",
    ...scalarInputs(),
    ...embedded.map(embeddedInput),
    ...records.flatMap((record) => [...mutationInputs(record), ...filterInputs(record), ...compositeKeyInputs(record)]),
  ];
}
