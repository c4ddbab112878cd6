/*
 * Runs the app's generated queries against the sample records as one signed-in user. The key that
 * each query looks up is found from its first root field, and the query is run once for every
 * distinct key value among the records this user may read.
 */
import assert from "node:assert/strict";
import { readdirSync } from "node:fs";
import path from "node:path";
import { test } from "node:test";
import { print } from "graphql";
import { loadRecords } from "../../src/backend/schema/loadRecords";
import { named } from "../../src/backend/schema/model";
import { queriesOf } from "../../src/backend/schema/rootFields";
import { ignore } from "../../src/lib/errors";
import { isRecord } from "../../src/lib/json";
import { openCloud } from "../lifecycle";
import { accounts } from "../samples/accounts";
import { may } from "./access";
import { prepare, run } from "./api";

const OPERATIONS = path.join(__dirname, "../../src/backend/generated/operations");
const USER_VARIABLES = ["mail", "userId", "userID"];

test("every query that the app sends is answered without errors, for each sample that it can ask about", async () => {
  const { email } = accounts.complete;
  const { records: store } = await openCloud("http://localhost", undefined, ignore);
  const scope = { store, viewer: { kind: "user", email } } as const;
  const rootFields = loadRecords().records.flatMap(queriesOf);
  const documents = readdirSync(OPERATIONS).flatMap((file) => Object.entries(require(path.join(OPERATIONS, file))));
  let answered = 0;

  for (const [name, query] of documents) {
    const operation = prepare({ query: String(query) });
    // Mutations and subscriptions get this far too, so they are checked against the schema
    // although they are not run.
    assert.ok("document" in operation, name);
    if (operation.definition.operation !== "query") continue;
    const field = named(rootFields, operation.rootFields[0]?.name.value ?? "");
    const key = field.action === "index" ? field.key.hash : field.record.key.hash;
    // The printed type is "String" or "String!", so both optional and required variables are
    // found.
    const texts =
      operation.definition.variableDefinitions?.filter(({ type }) => print(type).startsWith("String")) ?? [];
    const user = texts.map(({ variable }) => variable.name.value).filter((text) => USER_VARIABLES.includes(text));
    // Rows without a value for the key cannot be asked for, and those the user may not read could
    // cause an error that says nothing about the query.
    const readable = store.all(field.record).filter((row) => row[key] && may(scope, "read", field.record, row));

    for (const value of new Set(readable.map((row) => row[key]))) {
      // The key comes last, so its sample value replaces the email if the key is itself one of the
      // user variables.
      const variables = { ...Object.fromEntries(user.map((text) => [text, email])), [key]: value };
      const { data, errors } = run({ ...operation, variables }, scope);
      assert.equal(errors, undefined, `${name} ${value}: ${errors?.[0]?.message}`);
      assert.ok(isRecord(data?.[field.name]), `${name} ${value}`);
      answered += 1;
    }
  }
  // Without this the test would also pass if no sample were found and the inner loop never ran.
  assert.ok(answered > documents.length);
});
