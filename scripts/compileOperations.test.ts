/*
 * Feeds short GraphQL texts through compileOperations with a tiny schema, and checks the export
 * names and texts that come out, or the error that is thrown. The schema's Talk links to itself,
 * which lets fragments nest.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { buildSchema, Source } from "graphql";
import { compileOperations } from "./compileOperations";

const schema = buildSchema("type Query { getTalk(id: ID!): Talk } type Talk { id: ID, title: String, next: Talk }");
/**
 * Sources are named by position, file0.graphql first, so a test can tell which text an error
 * points at.
 */
const compile = (...texts: string[]) =>
  compileOperations(
    schema,
    texts.map((text, index) => new Source(text, `file${index}.graphql`)),
  ).operations;

test("documents of one operation name get their own exports, and are sent without directive or fragments", () => {
  const operations = compile(
    'query GetTalk { getTalk(id: 1) { ...Both } } query GetTalk @export(as: "getTalkId") { getTalk(id: 1) { id } }',
    "fragment Both on Talk { ...Title next { ...Title } } fragment Title on Any { title }",
  );
  // Both gives Title and next { Title }, and Title gives title, hence title next{title}. The
  // second document keeps its operation name, while its export name comes from the directive.
  assert.deepEqual(
    operations.map(({ exportName, text }) => [exportName, text]),
    [
      ["getTalk", "query GetTalk{getTalk(id:1){title next{title}}}"],
      ["getTalkId", "query GetTalk{getTalk(id:1){id}}"],
    ],
  );
});

test("a misfit fails with its place", () => {
  const fitting = "query GetTalk { getTalk(id: 1) { id } }";
  const cases: [string, RegExp][] = [
    ["query Other { getTalk(id: 1) { doctor } }", /Cannot query field "doctor"[\s\S]*file1\.graphql:1/],
    ["query Other($unused: ID) { getTalk(id: 1) { id } }", /"\$unused" is never used/],
    ["query Other { getTalk(id: 1) { ...Card } } fragment Card on Any { likes }", /Cannot query field "likes"/],
    [fitting, /only one operation named "getTalk"/],
    ["fragment Spare on Talk { id }", /"Spare" is never used/],
  ];
  // The fitting text is always file0, so a fault in the case's own text is reported in file1.
  // Passing the fitting text twice gives two operations exported as getTalk.
  for (const [text, message] of cases) assert.throws(() => compile(fitting, text), message);
});
