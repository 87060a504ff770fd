/*
 * Builds one large store and measures it in two places: in Node over an in-memory key-value map,
 * and in a browser page over that browser's own storage. The default export restores the made
 * decks, campaigns and guides as a single backup, hands the same backup to the page, then times
 * single answers and the lists read after them. A second store over the same map counts the keys
 * that one answer writes. The order matters: that store finds its data only because the first one
 * has flushed.
 */
import { join } from 'node:path';
import { build } from 'rolldown';
import type { StoreAction } from '@/model/actions';
import type { Campaign, GuideInput, GuideState } from '@/model/campaign';
import { type Deck, getDeckId } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { getCampaigns } from '@/state/store/campaignSelectors';
import { createAppStore } from '@/state/store/createStore';
import { getMyDecksState } from '@/state/store/deckSelectors';
import { start } from '../../local-backend/server';
import { openBrowser } from './support/browser';
import { median } from './support/median';

/** The store of someone who has played a lot: 500 decks and 50 campaigns of 300 answers each. */

const now = new Date(0);
/**
 * The fixed time, 1970-01-01T00:00:00.000Z, keeps the made data the same from run to run.
 */
const date = now.toISOString();
/**
 * A letter and seven digits fill the first group of eight: uuid('d', 12) is
 * d0000012-0000-4000-8000-000000000000. The letter keeps the ids of decks and campaigns apart.
 */
const uuid = (kind: string, index: number) => `${kind}${`${index}`.padStart(7, '0')}-0000-4000-8000-000000000000`;
const list = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, index) => make(index));

const decks = list(500, (index): Deck => {
  // Codes go in steps of seven from 01000 to 01168, so the 25 keys differ and none is lost in the
  // object.
  const slots = Object.fromEntries(list(25, (card) => [`0${1000 + card * 7}`, 2]));
  const text = { name: `Deck ${index}`, investigator_code: '01001', tags: 'solo', version: '0.1' };
  return { uuid: uuid('d', index), local: true, ...text, slots, meta: {}, date_creation: date, date_update: date };
});
const campaigns = list(50, (index): Campaign => {
  const id = { uuid: uuid('c', index), name: `Campaign ${index}`, cycleCode: 'core', guided: true };
  // Campaign 0 takes decks 0 to 3 and campaign 49 takes 196 to 199; the other 300 decks belong to
  // no campaign.
  return { ...id, deckIds: decks.slice(index * 4, index * 4 + 4).map(getDeckId), lastUpdated: date };
});
/**
 * The index is part of the step. The guides hold steps 0 to 299, so the answers 300 to 302 used
 * below are new to them.
 */
const answer = (index: number): GuideInput => ({
  type: 'choice_list',
  scenario: 'the_gathering',
  step: `choose_investigators_${index}`,
  choices: { '01001': [1], '01002': [2] },
});
const guides = campaigns.map((campaign): GuideState => ({ uuid: campaign.uuid, inputs: list(300, answer) }));

/** The median of several runs in milliseconds. */
async function time(runs: number, job: () => unknown): Promise<number> {
  const times: number[] = [];
  for (let run = 0; run < runs; run++) {
    const start = performance.now();
    await job();
    times.push(performance.now() - start);
  }
  return median(times);
}

/** The store by itself, as the web app has it; as text, since the page gets it so. */
async function webStore(): Promise<string> {
  const root = join(import.meta.dirname, '../..');
  // Nothing is written to disk. The iife puts the module's exports on `app`, and listing `.web.ts`
  // first lets a web variant win over the plain file.
  const { output } = await build({
    input: join(root, 'src/state/store/store.ts'),
    write: false,
    output: { format: 'iife', name: 'app' },
    resolve: { alias: { '@': join(root, 'src') }, extensions: ['.web.ts', '.ts', '.js'] },
    transform: { define: { 'process.env.NODE_ENV': '"production"', 'process.env.EXPO_OS': '"web"' } },
  });
  return output[0].code;
}

/** Runs in the page: a saved deck and a burst of answers, each in a task of its own, as the browser's storage sees them. */
const SAVING = `async (save, answer) => {
  const pause = (time) => new Promise((done) => setTimeout(done, time));
  const { commit } = IDBTransaction.prototype;
  let ends = [];
  IDBTransaction.prototype.commit = function () {
    this.addEventListener('complete', () => ends.push(performance.now()));
    commit.call(this);
  };
  await pause(500);
  ends = [];
  const from = performance.now();
  app.store.dispatch(save);
  await pause(500);
  const [stored] = ends.splice(0);
  for (let i = 0; i < 100; i++) await pause(0, app.store.dispatch(answer));
  await app.persistor.flush();
  return { stored: stored - from, writes: ends.length };
}`;

/** `restore`: milliseconds from opening the browser's storage to the state as the user left it. */
async function inBrowser(made: StoreAction, ...saving: [save: StoreAction, answer: StoreAction]) {
  const server = await start();
  const context = await openBrowser();
  const page = await context.newPage();
  const content = `${await webStore()}; globalThis.app = app`;
  // Each call loads the app afresh on the same origin, so it finds what the page before it has
  // saved.
  const open = async () => {
    await page.goto(`${server.url}/health`);
    await page.addScriptTag({ content });
    return page.evaluate<number>(
      '(async (from) => (await app.persistor.restored, performance.now() - from))(performance.now())',
    );
  };
  // The profile is new, so this opening has nothing to restore and its time is dropped. It only
  // gives an app to save through.
  await open();
  // The comma makes the flush the result, and evaluate waits for its promise before the page is
  // loaded again.
  await page.evaluate(`app.store.dispatch(${JSON.stringify(made)}), app.persistor.flush()`);
  const times: number[] = [];
  for (let round = 0; round < 9; round++) times.push(await open());
  const saved = await page.evaluate<{ stored: number; writes: number }>(`(${SAVING})(...${JSON.stringify(saving)})`);
  await context.close();
  await server.close();
  // the best: whatever else the machine does only adds to a time
  return { restore: Math.min(...times), ...saved };
}

export default async () => {
  const entries = new Map<string, string>();
  const { store, persistor } = createAppStore(memoryKeyValue(entries));
  await persistor.restored;
  const made: StoreAction = { type: 'RESTORE_COMPLEX_BACKUP', campaigns, decks, guides };
  store.dispatch(made);
  await persistor.flush();

  const campaignId = { campaignId: campaigns[7]?.uuid ?? '' };
  // The uuid stays that of deck 0, so this is a change to a stored deck and not a new one.
  const deck = { ...(decks[0] as Deck), name: 'Renamed' };
  const { restore, stored, writes } = await inBrowser(
    made,
    { type: 'UPDATE_DECK', id: getDeckId(deck), deck },
    { type: 'GUIDE_SET_INPUT', campaignId, input: answer(300), now },
  );
  const record = () => store.dispatch({ type: 'GUIDE_SET_INPUT', campaignId, input: answer(301), now });
  const dispatch = await time(99, record);
  // The next store restores from `entries`, so the answers just recorded must be there first.
  await persistor.flush();

  const written: string[] = [];
  const keyValue = memoryKeyValue(entries);
  // Passes everything through to the same map and only notes the key of each change on its way.
  const watched = createAppStore({
    ...keyValue,
    write: async (changes) => {
      written.push(...changes.keys());
      await keyValue.write(changes);
    },
  });
  await watched.persistor.restored;
  await watched.persistor.flush();
  // Starting up may write too. Emptying the array after the flush leaves only the keys of the one
  // answer below.
  written.length = 0;
  watched.store.dispatch({ type: 'GUIDE_SET_INPUT', campaignId, input: answer(302), now });
  await watched.persistor.flush();

  // Answering first gives the selectors a state that has just been dispatched to; the time covers
  // the dispatch and both lists.
  const lists = await time(9, () => {
    record();
    getCampaigns(store.getState());
    getMyDecksState(store.getState());
  });

  return [
    { name: 'restoring 500 decks and 50 campaigns in the browser', value: restore, limit: 300, unit: 'ms' },
    { name: 'a saved deck is on disk', value: stored, limit: 50, unit: 'ms' },
    { name: 'writes for a burst of 100 answers', value: writes, limit: 25, unit: 'writes' },
    { name: 'recording an answer', value: dispatch, limit: 1, unit: 'ms' },
    { name: 'entries written for one answer', value: written.length, limit: 1, unit: 'entries' },
    { name: 'lists of campaigns and decks after an answer', value: lists, limit: 16, unit: 'ms' },
  ];
};
