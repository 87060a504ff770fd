/**
 * Writes the app's types and calls for the account backend from the operations in src/backend/operations and the tables
 * of the local backend: `npx tsx tools/codegen/backend.ts`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { codegen } from '@graphql-codegen/core';
import * as operations from '@graphql-codegen/typescript-operations';
import {
  concatAST,
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  parse,
  print,
  separateOperations,
  stripIgnoredCharacters,
  visit,
} from 'graphql';
import { schemaText } from '../../local-backend/graphql/schema';
import { enums } from '../../local-backend/graphql/tables';

/**
 * This path and the two below are relative, so the generator and its test must run from the
 * project's root.
 */
const FOLDER = 'src/backend/operations';
export const GENERATED_FILE = 'src/backend/api.generated.ts';
export const CARD_QUERIES_FILE = 'src/backend/cardQueries.generated.ts';

const upperFirst = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

/** Names of the fragments that a definition spreads itself. */
function spreadIn(definition: OperationDefinitionNode | FragmentDefinitionNode): string[] {
  const names = new Set<string>();
  // `void` matters: `visit` takes a returned value as a replacement for the node, and `add`
  // returns the set.
  visit(definition, { FragmentSpread: ({ name }) => void names.add(name.value) });
  return [...names];
}

/**
 * For a definition that spreads A and B, the line ends in `, AFragmentDoc, BFragmentDoc);`. Those
 * constants must therefore stand above it in the generated file.
 */
function constant(name: string, types: string, definition: OperationDefinitionNode | FragmentDefinitionNode): string {
  const parts = spreadIn(definition).map((fragment) => `, ${fragment}FragmentDoc`);
  return `export const ${name} = document<${types}>('${definition.name?.value}'${parts.join('')});`;
}

/** Fragment constants, each after those that it uses. */
function fragmentLines(fragments: FragmentDefinitionNode[]): string[] {
  // The map keeps the order of insertion and drops repeats. A fragment's line is set only after
  // the recursion has added the fragments it spreads, because a `const` can't be read before its
  // own line has run. The recursion ends only if no fragment reaches itself, which GraphQL forbids
  // anyway.
  const lines = new Map<string, string>();
  const add = (fragment: FragmentDefinitionNode | undefined) => {
    const name = fragment?.name.value ?? '';
    if (!fragment || lines.has(name)) return;
    for (const used of spreadIn(fragment)) add(fragments.find((other) => other.name.value === used));
    lines.set(name, constant(`${name}FragmentDoc`, `${name}Fragment, Record<string, never>`, fragment));
  };
  fragments.forEach(add);
  return [...lines.values()];
}

/** The document of an operation and one typed call for each way to run it. */
function operationLines(definition: OperationDefinitionNode): string[] {
  // The query `getCards` becomes `GetCardsDocument` with the types `GetCardsQuery` and
  // `GetCardsQueryVariables`, and the calls `useGetCardsQuery` and `useGetCardsLazyQuery`.
  // Mutations and subscriptions get one call each.
  const name = upperFirst(definition.name?.value ?? '');
  const type = `${name}${upperFirst(definition.operation)}`;
  const kinds = definition.operation === 'query' ? ['query', 'lazyQuery'] : [definition.operation];
  return [
    constant(`${name}Document`, `${type}, ${type}Variables`, definition),
    ...kinds.map((kind) => `export const use${name}${upperFirst(kind)} = ${kind}Call(${name}Document);`),
  ];
}

/** Member names in upper camel case: "judgement_inverted" is JudgementInverted. */
const memberName = (value: string) =>
  value
    .split('_')
    .map((word) => upperFirst(word.toLowerCase()))
    .join('');

/** The enumerations that no operation names; the generator leaves those out. */
function missingEnums(text: string): string[] {
  return Object.entries(enums).flatMap(([type, values]) => {
    // Capitals go to each part but the underscores stay, so `some_type` becomes `Some_Type`. This
    // has to match the generator's own naming, or the search below would miss an enumeration that
    // is already there and declare it twice.
    const name = type.split('_').map(upperFirst).join('_');
    // The space after the name keeps a longer name with the same beginning from counting as a
    // match.
    if (text.includes(`export const ${name} `)) return [];
    const members = values.map((value) => `  ${memberName(value)}: '${value}',`);
    const valueType = `export type ${name} = (typeof ${name})[keyof typeof ${name}];`;
    return [`export const ${name} = {`, ...members, '} as const;', valueType];
  });
}

/**
 * Sorted, so that the generated text doesn't depend on the order in which the file system lists
 * the folder.
 */
const readOperations = () =>
  readdirSync(FOLDER)
    .sort()
    .map((name) => ({ location: `${FOLDER}/${name}`, document: parse(readFileSync(`${FOLDER}/${name}`, 'utf8')) }));

/** The queries of the card download as texts, each with its fragments: it goes without the client and the parser. */
export function generateCardQueries(): string {
  // The files are joined before they are split by operation, since an operation may spread a
  // fragment from another file. Each resulting document holds one operation and just the fragments
  // it needs, directly or through others.
  const byName = separateOperations(concatAST(readOperations().map(({ document }) => document)));
  const line = (constant: string, name: string) =>
    `export const ${constant} =\n  ${JSON.stringify(stripIgnoredCharacters(print(byName[name] as DocumentNode)))};`;
  return [
    '// Written by tools/codegen/backend.ts: change the operations, not this file.',
    line('GET_CARDS_CACHE', 'getCardsCache'),
    line('GET_CARDS', 'getCards'),
    '',
  ].join('\n');
}

export async function generate(): Promise<string> {
  const documents = readOperations();
  const types = await codegen({
    schema: parse(schemaText()),
    documents,
    filename: GENERATED_FILE,
    pluginMap: { operations },
    plugins: [{ operations: {} }],
    config: {
      scalars: { jsonb: 'unknown', timestamptz: 'string' },
      enumType: 'const',
      // Answers made up before the real one comes must carry the type names too.
      nonOptionalTypename: true,
      inlineFragmentTypes: 'combine',
    },
  });
  // The text of all operations goes into the generated file once. The constants after it only name
  // their definition and hand over the fragment constants.
  const all = concatAST(documents.map(({ document }) => document));
  const { definitions } = all;
  // The order of the parts counts, as the constants are evaluated when the module loads: first
  // `document`, then the fragments, then the operations that refer to both.
  return [
    '// Written by tools/codegen/backend.ts: change the operations, not this file. The React calls throw without a',
    '// `client` among their options, so tools/check-imports.mjs refuses them outside `state` and `app`.',
    "import { lazyQueryCall, mutationCall, queryCall, subscriptionCall } from './calls';",
    "import { documentsFrom } from './documents';",
    '',
    types,
    ...missingEnums(types),
    '',
    '/** No field answers an interface or a union. */',
    'export const possibleTypes: Record<string, string[]> = {};',
    '',
    `const document = documentsFrom(${JSON.stringify(stripIgnoredCharacters(print(all)))});`,
    '',
    ...fragmentLines(definitions.filter((definition) => definition.kind === Kind.FRAGMENT_DEFINITION)),
    '',
    ...definitions.filter((definition) => definition.kind === Kind.OPERATION_DEFINITION).flatMap(operationLines),
    '',
  ].join('\n');
}

// True only when the file is run as a program. The test imports the two generators and must not
// overwrite the files that it compares.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  writeFileSync(CARD_QUERIES_FILE, generateCardQueries());
  generate().then(
    (text) => writeFileSync(GENERATED_FILE, text),
    (error: unknown) => {
      console.error(error);
      process.exitCode = 1;
    },
  );
}
