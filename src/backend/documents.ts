import type { TypedDocumentNode } from '@apollo/client';
import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/** Makes one document for each definition of a text, which is parsed when the first of them is run: not at the start. */
export function documentsFrom(text: string) {
  let byName: Map<unknown, DefinitionNode> | undefined;
  const find = (name: string) => {
    byName ??= new Map(
      parse(text, { noLocation: true }).definitions.map((definition) => [
        'name' in definition && definition.name?.value,
        definition,
      ]),
    );
    return byName.get(name) as DefinitionNode;
  };

  /** The definition with this name and what its fragments hold, each once. */
  return <Data, Variables>(name: string, ...fragments: DocumentNode[]): TypedDocumentNode<Data, Variables> => {
    let definitions: DefinitionNode[] | undefined;
    return {
      kind: Kind.DOCUMENT,
      get definitions() {
        definitions ??= [...new Set([find(name), ...fragments.flatMap((fragment) => fragment.definitions)])];
        return definitions;
      },
    };
  };
}
