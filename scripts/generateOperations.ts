/*
 * Turns the GraphQL documents of the operations folder, and a chosen list of standard ones, into
 * TypeScript. All sources are compiled together against the API schema, so that one set of types
 * covers them. The compiled operations are then grouped by source again, and each group becomes a
 * module of constants that refer to those types by name.
 */
import { readdirSync, readFileSync, rmSync } from "node:fs";
import path from "node:path";
import { plugin } from "@graphql-codegen/typescript-operations";
import { type DocumentNode, type GraphQLSchema, Source } from "graphql";
import { STANDARD_DOCUMENTS } from "../src/backend/operations/standardDocuments";
import { buildApiSchema } from "../src/backend/schema/apiSchema";
import { generatedDocuments } from "../src/backend/schema/documents";
import { capitalised } from "../src/backend/schema/rootFields";
import { SCALAR_TYPES } from "../src/backend/schema/scalars";
import { type CompiledOperation, compileOperations } from "./compileOperations";
import { GENERATED, writeGenerated } from "./generatedFiles";

const SOURCE = "src/backend/operations";
const FOLDER = path.join(__dirname, "..", SOURCE);

function readSources(): Source[] {
  const files = readdirSync(FOLDER).filter((file) => file.endsWith(".graphql"));
  const { mutations, queries } = generatedDocuments();
  // A listed name that the schema does not yield stops the run, rather than leaving its constant
  // out.
  const standard = STANDARD_DOCUMENTS.map((name) => {
    const text = mutations[name] ?? queries[name];
    if (!text) throw new Error(`The schema has no standard document ${name}.`);
    return text;
  });
  // The source's name decides the module: a file talks.graphql becomes operations/talks.ts, and
  // the standard documents become operations/standard.ts.
  return [
    ...files.map((file) => new Source(readFileSync(path.join(FOLDER, file), "utf8"), file)),
    new Source(standard.join(""), "standard"),
  ];
}

async function types(schema: GraphQLSchema, document: DocumentNode): Promise<string> {
  // With strictScalars, a scalar without an entry in SCALAR_TYPES is an error instead of becoming
  // any. The naming has to agree with the names that constants() puts together.
  const { prepend = [], content } = await plugin(schema, [{ document }], {
    scalars: SCALAR_TYPES,
    strictScalars: true,
    arrayInputCoercion: false,
    namingConvention: capitalised,
  });
  return [...prepend, content].filter(Boolean).join("\n");
}

function constants(operations: CompiledOperation[]): string {
  const declarations = operations.map(({ exportName, operation, text }) => {
    // For the query exported as getTalkId this is Types.GetTalkIdQuery, and its variables are
    // Types.GetTalkIdQueryVariables. The document handed to the plugin holds operations under
    // their export names, which is why these types exist.
    const result = `Types.${capitalised(exportName)}${capitalised(operation)}`;
    const type = `Typed.${operation === "subscription" ? "TypedSubscription" : "TypedDocument"}`;
    return `export const ${exportName} = ${JSON.stringify(text)} as ${type}<${result}, ${result}Variables>;`;
  });
  const imports = 'import type * as Typed from "../../graphql/typedDocument";\nimport type * as Types from "../types";';
  return [imports, ...declarations].join("\n\n");
}

/** Writes a module of typed documents for each source, and `types.ts` with every input, result and fragment type. */
export async function generateOperations(): Promise<void> {
  const schema = buildApiSchema();
  const { operations, document } = compileOperations(schema, readSources());

  writeGenerated("types.ts", SOURCE, await types(schema, document));
  const modules = Map.groupBy(operations, ({ source }) => `${path.parse(source).name}.ts`);
  for (const [file, ofSource] of modules) writeGenerated(`operations/${file}`, SOURCE, constants(ofSource));

  // A source that was renamed or removed leaves its old module behind, so modules that this run
  // did not write are deleted.
  const folder = path.join(GENERATED, "operations");
  for (const file of readdirSync(folder)) if (!modules.has(file)) rmSync(path.join(folder, file));
}
