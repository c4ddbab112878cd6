import {
  type ASTNode,
  type DefinitionNode,
  type DocumentNode,
  type FragmentDefinitionNode,
  GraphQLError,
  type GraphQLSchema,
  Kind,
  NoUnusedFragmentsRule,
  type OperationDefinitionNode,
  parse,
  print,
  type SelectionSetNode,
  type Source,
  separateOperations,
  stripIgnoredCharacters,
  UniqueFragmentNamesRule,
  UniqueOperationNamesRule,
  validate,
  visit,
} from "graphql";

export interface CompiledOperation {
  /** The name of the source that holds it. */
  source: string;
  exportName: string;
  operation: "query" | "mutation" | "subscription";
  /** What is sent: plain fields, without fragments. */
  text: string;
}

/** Operation names repeat; `@export(as: "…")` tells such documents apart. */
function exportNameOf(operation: OperationDefinitionNode): string {
  const given = operation.directives?.find(({ name }) => name.value === "export")?.arguments?.[0]?.value;
  if (given?.kind === Kind.STRING) return given.value;
  if (!operation.name) throw new GraphQLError("An operation needs a name.", { nodes: operation });
  return operation.name.value.replace(/^./, (initial) => initial.toLowerCase());
}

function withoutExport(operation: OperationDefinitionNode): OperationDefinitionNode {
  return { ...operation, directives: operation.directives?.filter(({ name }) => name.value !== "export") };
}

/** Puts the selections of the given fragments in the place of their spreads. */
function withFragmentsWrittenOut<Node extends ASTNode>(node: Node, fragments: FragmentDefinitionNode[]): Node {
  const writeOut = ({ selections }: SelectionSetNode): SelectionSetNode => ({
    kind: Kind.SELECTION_SET,
    selections: selections.flatMap((selection) => {
      const spread = selection.kind === Kind.FRAGMENT_SPREAD ? selection.name.value : undefined;
      const fragment = fragments.find(({ name }) => name.value === spread);
      return fragment ? writeOut(fragment.selectionSet).selections : selection;
    }),
  });
  return visit(node, { SelectionSet: writeOut });
}

/** GraphQL has no fragment that fits unrelated types, so those `on Any` are written out before anything is checked. */
function readDefinitions(sources: Source[]): DefinitionNode[] {
  const isUntyped = (definition: DefinitionNode): definition is FragmentDefinitionNode =>
    definition.kind === Kind.FRAGMENT_DEFINITION && definition.typeCondition.name.value === "Any";
  const definitions = sources.flatMap((source) => parse(source).definitions);
  const untyped = definitions.filter(isUntyped);
  return definitions.flatMap((definition) =>
    isUntyped(definition) ? [] : withFragmentsWrittenOut<DefinitionNode>(definition, untyped),
  );
}

/**
 * Checks every operation of the sources against the schema, and throws at a misfit. `document` holds all of them under
 * their export names, with the fragments, to make types from.
 */
export function compileOperations(
  schema: GraphQLSchema,
  sources: Source[],
): { operations: CompiledOperation[]; document: DocumentNode } {
  const definitions = readDefinitions(sources);
  const fragments = definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION);
  const operations = definitions.filter((definition) => definition.kind === Kind.OPERATION_DEFINITION);

  const renamed = operations.map((operation) => ({
    ...withoutExport(operation),
    name: { kind: Kind.NAME, value: exportNameOf(operation), loc: operation.loc } as const,
  }));
  const document: DocumentNode = { kind: Kind.DOCUMENT, definitions: [...renamed, ...fragments] };

  const faults = [
    ...validate(schema, document, [UniqueOperationNamesRule, UniqueFragmentNamesRule, NoUnusedFragmentsRule]),
    ...Object.values(separateOperations(document)).flatMap((single) => validate(schema, single)),
  ];
  if (faults.length > 0) throw new Error([...new Set(faults.map(String))].join("\n\n"));

  return {
    document,
    operations: operations.map((operation) => ({
      source: operation.loc?.source.name ?? "",
      exportName: exportNameOf(operation),
      operation: operation.operation,
      text: stripIgnoredCharacters(print(withFragmentsWrittenOut(withoutExport(operation), fragments))),
    })),
  };
}
