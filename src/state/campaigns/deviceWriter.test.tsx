/*
 * Runs the campaign actions and the device writer against a store kept in memory, so that thunks,
 * reducers and selectors are tested together. Most tests call start, act through the writer or a
 * dispatch, and then compare what the store holds. The linked campaign is tested in a store of its
 * own, since start makes a plain one.
 */
import type { Campaign } from '@/model/campaign';
import type { Deck, DeckId } from '@/model/deck';
import { memoryKeyValue } from '@/platform/keyValue.memory';
import { getCampaigns } from '../store/campaignSelectors';
import { createAppStore } from '../store/createStore';
import { campaignActions, removeLocalCampaign } from './campaignActions';
import { deviceWriter } from './deviceWriter';

/**
 * The uuids 1, 2 and 3 are the versions that start links into a chain; another uuid stands for a
 * deck the store doesn't know.
 */
const version = (uuid: string): DeckId => ({ uuid, local: true });
const weaknessSet = { packCodes: [], assignedCards: {} };

/** A campaign, beside a deck in three versions. */
function start(deckIds: DeckId[] = []) {
  const { store } = createAppStore(memoryKeyValue());
  const decks = [
    { uuid: '1', nextDeckId: version('2') },
    { uuid: '2', previousDeckId: version('1'), nextDeckId: version('3') },
    { uuid: '3', previousDeckId: version('2') },
  ].map((links) => ({ local: true, investigator_code: 'ann', ...links }) as Deck);
  // Puts the decks in with their links as they are. This has to come before the campaign is made,
  // because newCampaign looks up the first version at that moment.
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', decks, campaigns: [], guides: [] });
  const id = store.dispatch(
    campaignActions.newCampaign({
      name: 'C',
      cycleCode: 'core',
      chaosBag: {},
      campaignLog: {},
      weaknessSet,
      deckIds,
      investigatorIds: [],
      guided: false,
    }),
  );
  // A function, not a value, so that each call reads the record as it is then.
  const record = () => store.getState().campaigns_2.all[id.campaignId] as Campaign;
  const bag = () => store.getState().campaigns_2.chaosBagResults[id.campaignId];
  return { store, record, bag, writer: deviceWriter(store.dispatch, id) };
}

test('a new campaign names a deck by its first version, and an unknown one as it came', () => {
  // Version 3 leads back over 2 to 1, while the unknown deck is in no chain and keeps its id.
  expect(start([version('3'), version('gone')]).record().deckIds).toEqual([version('1'), version('gone')]);
});

test('a deck joins once whichever version is named, and leaves before its investigator', async () => {
  const { writer, record } = start();
  // Both calls run before either is awaited. The first finds no held version and adds version 1;
  // the second finds that one through the chain of version 2 and sends no deck.
  await Promise.all([writer.addInvestigator('ann', version('3')), writer.addInvestigator('ann', version('2'))]);
  expect(record()).toMatchObject({ deckIds: [version('1')], nonDeckInvestigators: ['ann'] });
  // The campaign holds version 1, so the writer must translate version 3 for the removal to hit.
  // With a deck named, just the deck leaves; the investigator goes with the next call.
  await writer.removeInvestigator('ann', version('3'));
  expect(record()).toMatchObject({ deckIds: [], nonDeckInvestigators: ['ann'] });
  await writer.removeInvestigator('ann');
  expect(record().nonDeckInvestigators).toEqual([]);
});

test('two changes in a row both start from the newest record', async () => {
  const { writer, record } = start();
  const add = (title: string) =>
    writer.update('campaignNotes', (notes) => ({ ...notes, counts: [...(notes.counts ?? []), { title }] }));
  // The first update has already dispatched when the second one reads the notes, so b is appended
  // to a list that holds a.
  await Promise.all([add('a'), add('b')]);
  expect(record().campaignNotes?.counts).toEqual([{ title: 'a' }, { title: 'b' }]);
});

test('trauma is replaced whole and leaves the experience alone, even when an older record is handed in', async () => {
  const { writer, record } = start();
  await writer.setInvestigatorTrauma('ann', { killed: true });
  await writer.setXp('ann', 'availableXp', 5);
  // The 0 must not reach the store: the writer picks out the trauma fields alone, so the
  // experience stays 5. The missing killed replaces the earlier true.
  const older = { physical: 1, availableXp: 0 };
  await writer.setInvestigatorTrauma('ann', older);
  expect(record().investigatorData).toEqual({ ann: { physical: 1, availableXp: 5 } });
});

test('tokens drawn on top of others are one entry of the history, and sealed ones outlast a reset', async () => {
  const { writer, bag } = start();
  await writer.drawToken('draw', ['0']);
  await writer.clearTokens(2, 1);
  await writer.sealTokens([
    { id: 'bless_1', icon: 'bless' },
    { id: 'skull_1', icon: 'skull' },
  ]);
  await writer.drawToken('draw', ['curse']);
  // The list names all tokens now lying drawn, not just the new one. The entry with curse alone
  // grows to curse and +1, and the total goes up by one, from 2 to 3.
  await writer.drawToken('draw', ['curse', '+1']);
  // Sets the counts 2 and 1 back to 0 and takes the curse from the drawn tokens and the bless from
  // the sealed ones. The history keeps its curse.
  await writer.resetBlessCurse();
  expect(bag()).toEqual({
    drawnTokens: ['+1'],
    sealedTokens: [{ id: 'skull_1', icon: 'skull' }],
    blessTokens: 0,
    curseTokens: 0,
    totalDrawnTokens: 3,
    history: [
      { type: 'draw', tokens: ['curse', '+1'] },
      { type: 'draw', tokens: ['0'] },
    ],
  });
});

test('a linked campaign is three records and one row, and goes as a whole', async () => {
  const { store } = createAppStore(memoryKeyValue());
  const { campaignId, ...linked } = store.dispatch(
    campaignActions.newLinkedCampaign({
      name: 'X',
      cycleCode: 'tde',
      cycleCodeA: 'tdea',
      cycleCodeB: 'tdeb',
      weaknessSet,
    }),
  );
  expect(getCampaigns(store.getState())).toMatchObject([{ name: 'X', linked }]);
  // Kept from before the deletion, so that some of the same records can be put back below.
  const whole = store.getState().campaigns_2.all;
  await store.dispatch(campaignActions.deleteCampaign(campaignId));
  expect(store.getState().campaigns_2).toEqual({ all: {}, chaosBagResults: {} });

  // as it is when one half was lost
  const [pair, half] = Object.values(whole) as [Campaign, Campaign];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [pair, half], decks: [], guides: [] });
  await store.dispatch(campaignActions.deleteCampaign(campaignId));
  // Only the pair was removed; the half that is left is now a row of its own.
  expect(getCampaigns(store.getState())).toMatchObject([{ uuid: half.uuid }]);
});

test('the decks of a removed campaign still know of their other uploads', () => {
  const { store, record } = start([version('1')]);
  const [own, other] = [
    { campaignId: record().uuid, serverId: 1 },
    { campaignId: 'other', serverId: 2 },
  ];
  // Each of the three versions carries both uploads, though the campaign names only version 1.
  const entries = [...'123'].map((uuid) => [uuid, { deckId: version(uuid), campaignId: [own, other] }]);
  store.dispatch({ type: 'SET_UPLOADED_DECKS', uploadedDecks: Object.fromEntries(entries) });
  // The server id is added by hand, because removeLocalCampaign leaves the upload marks alone for
  // a campaign without one.
  store.dispatch(removeLocalCampaign({ ...record(), serverId: 1 }));
  const uploads = Object.values(store.getState().decks.syncedDecks ?? {});
  expect(uploads.map(({ campaignId }) => campaignId)).toEqual([[other], [other], [other]]);
});
