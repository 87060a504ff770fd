/*
 * Checks what the backend keeps on the disk, using real servers on a temporary directory and, for
 * a failing write, services on a disk in memory. A restart is played by closing one server and
 * starting another on the same port, because the data file is named after the port. Every test
 * gets a fresh directory, which is removed afterwards, so no state passes from one test to the
 * next.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { start } from './server';
import { createServices, memoryDisk } from './services';

let dataDir: string;
beforeEach(() => {
  dataDir = mkdtempSync(join(tmpdir(), 'backend-data-'));
});
afterEach(() => rmSync(dataDir, { recursive: true }));

// The bearer token for bob is issued by the first server and used with the second, which shows
// that tokens stay valid over a restart.
test('accounts, tokens and campaigns outlive a restart, and no secret of a user lies in the file', async () => {
  const first = await start({ dataDir });
  // A delay of a minute makes sure that the claims are still pending when the first server closes.
  first.accounts.claimsDelay = 60_000;
  const { account, refreshToken } = first.accounts.signUp('ann@example.com', 'open sesame');
  first.addUser('bob');
  const bob = `Bearer ${first.tokens.issue('bob')}`;
  const { campaignId } = first.functions.call('campaign-create', { campaignId: 'c' }, bob);
  // Inserts a row and removes it again, so the highest id given out belongs to no row that is
  // left. The second server can only go on above it if the counter itself was kept.
  const { id: lastId } = first.engine.administer((rows) => {
    const deck = rows.insert('campaign_deck', { campaign_id: campaignId, owner_id: 'bob', investigator: 'i' });
    rows.remove('campaign_deck', { id: deck.id });
    return deck;
  });
  await first.close();
  const text = readFileSync(join(dataDir, `${first.port}.json`), 'utf8');
  // The password and the refresh token must not appear in clear, and the table of cards is not
  // stored at all.
  for (const absent of ['open sesame', refreshToken, 'all_card']) expect(text).not.toContain(absent);

  const second = await start({ dataDir, port: first.port });
  // Registered before the first expectation, so the server is closed even when one fails.
  onTestFinished(second.close);
  expect(second.graphql('{"query":"{ campaign { uuid } }"}', bob).data).toEqual({ campaign: [{ uuid: 'c' }] });
  // Guards against giving the id of the removed deck out a second time.
  expect(second.functions.call('campaign-create', { campaignId: 'd' }, bob).campaignId).toBeGreaterThan(Number(lastId));
  // The claims were still to come when the first run ended.
  expect(second.tokens.userOf(`Bearer ${second.accounts.refresh(refreshToken).idToken}`)).toBe(account.id);
  expect((await fetch(`${second.url}/test/reset`, { method: 'POST' })).status).toBe(404);
});

test('a damaged file is put aside, not written over', async () => {
  // Runs without the directory and only provides a port, which decides the name of the file to
  // damage.
  const first = await start();
  await first.close();
  // JSON that breaks off, so parsing throws and the file is renamed before the backend starts
  // empty.
  writeFileSync(join(dataDir, `${first.port}.json`), '{"tables":');
  const second = await start({ dataDir, port: first.port });
  onTestFinished(second.close);
  // Changes the data after the start, when a file left in its place would be overwritten.
  second.addUser('ann');
  // The new name ends in a time, so the file is found by a part of its name.
  const aside = readdirSync(dataDir).find((name) => name.includes('damaged')) ?? '';
  expect(readFileSync(join(dataDir, aside), 'utf8')).toBe('{"tables":');
});

test('a write that the disk refuses is neither made nor answered', () => {
  const disk = memoryDisk();
  const backend = createServices({ disk });
  backend.addUser('ann');
  // Replaced only after the user is added, so that the preparation can still write.
  vi.spyOn(disk, 'write').mockImplementation(() => {
    throw new Error('No space left');
  });
  const body = JSON.stringify({
    query: 'mutation { insert_user_settings_one(object: { user_id: "ann" }) { user_id } }',
  });
  expect(() => backend.graphql(body, `Bearer ${backend.tokens.issue('ann')}`)).toThrow('No space left');
  // The text is written before the new value takes the place of the old one, so an error leaves
  // the table as it was. The table may not exist yet, hence the fallback.
  expect(backend.engine.state.user_settings ?? []).toEqual([]);
});
