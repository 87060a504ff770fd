/*
 * Guards the generated calls of the account backend against drifting from their sources. One test
 * runs both generators again and compares their text with the stored files. The others load the
 * generated module itself, validate its operations against the local backend's schema and look at
 * which fragments a document brings along.
 */
import { readFileSync } from 'node:fs';
import { buildSchema, type DocumentNode, Kind, validate } from 'graphql';
import { schemaText } from '../../local-backend/graphql/schema';
import * as api from '../../src/backend/api.generated';
import { CARD_QUERIES_FILE, GENERATED_FILE, generate, generateCardQueries } from './backend';

const documents = Object.entries(api).filter((entry): entry is [string, DocumentNode] =>
  /(Document|FragmentDoc)$/.test(entry[0]),
);

test.each([
  [GENERATED_FILE, generate],
  [CARD_QUERIES_FILE, generateCardQueries],
])('%s belongs to the operations and tables of today', async (file, write) => {
  const current = (await write()) === readFileSync(file, 'utf8');
  expect(current, 'run `npx tsx tools/codegen/backend.ts`').toBe(true);
});

test('every operation has its calls and is valid by itself', () => {
  const schema = buildSchema(schemaText());
  const operations = documents.filter(([name]) => name.endsWith('Document'));
  // The counts are fixed, so a new operation must raise them. A query has two calls and any other
  // operation one: 81 operations with 100 calls mean 19 queries.
  expect(operations).toHaveLength(81);
  expect(Object.keys(api).filter((name) => name.startsWith('use'))).toHaveLength(100);
  for (const [name, document] of operations) expect(validate(schema, document), name).toEqual([]);
});

test('a fragment carries along what it spreads, each definition once', () => {
  const carried = (document: DocumentNode) =>
    document.definitions.map((definition) =>
      definition.kind === Kind.FRAGMENT_DEFINITION ? definition.name.value : '',
    );
  expect(carried(api.HistoryDeckFragmentDoc).sort()).toEqual([
    'BasicDeck',
    'HistoryDeck',
    'IdDeck',
    'MiniDeck',
    'UserInfo',
  ]);
  expect(new Set(carried(api.FullCampaignFragmentDoc)).size).toBe(9);
  expect(carried(api.FullCampaignFragmentDoc)).toHaveLength(9);
});
