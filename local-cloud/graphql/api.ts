/*
 * Turns a GraphQL request into a reply in two stages. First the query text is parsed and checked
 * against the schema, which yields either a prepared operation or a finished error reply, so a
 * caller has to tell the two apart, for example by the presence of `document`. The operation is
 * then executed, either through the record resolver with the viewer's scope as context, or over a
 * root value that the caller hands in. One schema, built on first use, serves both stages.
 */
import {
  assertScalarType,
  type DocumentNode,
  type ExecutionResult,
  executeSync,
  type FieldNode,
  GraphQLError,
  type GraphQLSchema,
  getOperationAST,
  Kind,
  type OperationDefinitionNode,
  parse,
  validate,
  valueFromASTUntyped,
} from "graphql";
import { z } from "zod";
import { buildApiSchema } from "../../src/backend/schema/apiSchema";
import { parseJson } from "../../src/lib/json";
import type { Scope } from "./access";
import { type ErrorEntry, errorEntry } from "./errors";
import { resolveField } from "./resolver";
import type { Row } from "./store";

export const requestSchema = z.object({
  query: z.string(),
  variables: z.record(z.string(), z.unknown()).nullish(),
  operationName: z.string().nullish(),
});

export type Reply = { data: Row | null; errors?: ErrorEntry[] };

/** A request whose document parses and fits the schema. */
export type Operation = {
  document: DocumentNode;
  definition: OperationDefinitionNode;
  rootFields: FieldNode[];
  variables: Row;
};

const SCALAR_INPUTS: Record<string, (value: unknown) => boolean> = {
  // The offset may be "Z" or one such as "+02:00"; a date and time with neither is refused.
  AWSDateTime: (value) => z.iso.datetime({ offset: true }).safeParse(value).success,
  AWSJSON: (value) => parseJson(value) !== undefined,
  TextOrNumber: (value) => typeof value === "string" || typeof value === "number",
};

let served: GraphQLSchema | undefined;

export function servedSchema(): GraphQLSchema {
  if (served) return served;
  served = buildApiSchema();
  for (const [name, accepts] of Object.entries(SCALAR_INPUTS)) {
    // Throws if the schema has no scalar of this name, so each key of the table must match one
    // exactly.
    const scalar = assertScalarType(served.getType(name));
    scalar.parseValue = (value) => {
      if (!accepts(value)) throw new GraphQLError(`This is not a valid ${name}.`);
      return value;
    };
    // A literal written inside the query becomes a plain value first, so it meets the same check
    // as a variable: for `TextOrNumber`, 5 and "5" pass and true does not.
    scalar.parseLiteral = (node, variables) => scalar.parseValue(valueFromASTUntyped(node, variables));
  }
  return served;
}

/** Validating costs more than answering, and a client only has so many documents. */
const validDocuments = new Map<string, DocumentNode>();

export function prepare({ query, variables, operationName }: z.infer<typeof requestSchema>): Operation | Reply {
  let document = validDocuments.get(query);
  if (!document) {
    try {
      document = parse(query);
    } catch (error) {
      // A syntax error is the client's and becomes a reply; anything else is passed on.
      if (error instanceof GraphQLError) return rejected([error]);
      throw error;
    }
    const errors = validate(servedSchema(), document);
    if (errors.length > 0) return rejected(errors);
    // Stored only after validation, so a hit can skip both steps. Variables are not part of the
    // key, since they are checked at execution.
    validDocuments.set(query, document);
  }

  // Finds nothing if the name is unknown, or if no name is given and the document holds several
  // operations.
  const definition = getOperationAST(document, operationName);
  if (!definition) return rejected([new GraphQLError("The request does not name one of its operations.")]);
  const rootFields = definition.selectionSet.selections.filter((selection) => selection.kind === Kind.FIELD);
  return { document, definition, rootFields, variables: variables ?? {} };
}

function rejected(errors: readonly GraphQLError[]): Reply {
  return {
    data: null,
    errors: errors.map(errorEntry).map((e) => ({ ...e, message: `Validation error: ${e.message}` })),
  };
}

function toReply({ data, errors }: ExecutionResult): Reply {
  return { data: data ?? null, errors: errors?.map(errorEntry) };
}

function executionOf({ document, definition, variables }: Operation) {
  return { schema: servedSchema(), document, operationName: definition.name?.value, variableValues: variables };
}

/** Synchronous from start to end, so no two requests ever interleave. */
export function run(operation: Operation, scope: Scope): Reply {
  if (operation.definition.operation === "subscription") {
    return rejected([new GraphQLError("Subscriptions are served by the real-time endpoint.")]);
  }
  // `executeSync` throws if execution turns asynchronous, so no resolver may return a promise.
  return toReply(executeSync({ ...executionOf(operation), contextValue: scope, fieldResolver: resolveField }));
}

/** Takes the operation's selection from values that are already at hand. */
export function selectFrom(operation: Operation, rootValue: Row): Reply {
  return toReply(executeSync({ ...executionOf(operation), rootValue }));
}
