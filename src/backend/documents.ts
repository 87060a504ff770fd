import type { TypedDocumentNode } from '@apollo/client';
import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/** Makes one document for each definition of a text; parsing all at once takes a fraction of the start-up time. */
export function documentsFrom(text: string) {
  const { definitions } = parse(text, { noLocation: true });
  const byName = new Map(definitions.map((definition) => ['name' in definition && definition.name?.value, definition]));

  /** The definition with this name and what its fragments hold, each once. */
  return <Data, Variables>(name: string, ...fragments: DocumentNode[]): TypedDocumentNode<Data, Variables> => {
    const own = byName.get(name) as DefinitionNode;
    const all = new Set([own, ...fragments.flatMap((fragment) => fragment.definitions)]);
    return { kind: Kind.DOCUMENT, definitions: [...all] };
  };
}
