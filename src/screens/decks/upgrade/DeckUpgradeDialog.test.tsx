/*
 * Runs the upgrade dialog against the real store, with card lookups and navigation stubbed. Two
 * tests play a guided campaign until an investigator is in the wanted position, save a deck whose
 * share records what it has had, and compare the upgraded deck with the campaign log. The third
 * interrupts an upgrade halfway and finishes it from the new version. In each, cards and campaign
 * must be in place before the dialog is opened.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { shareEntry, withShare, XP } from '@/deck/share';
import { deckRowId } from '@/guide/stepIds';
import type { Campaign, ScenarioResult } from '@/model/campaign';
import type { Card } from '@/model/card';
import { type Deck, getDeckId } from '@/model/deck';
import { cardDatabase } from '@/state/cards/database';
import { deckActions } from '@/state/decks/deckActions';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { makeCard, makeInvestigator } from '../../../../test/cards';
import { CROWD, GuideGame, shippedGuide } from '../../../../test/guide/game';
import { playOn } from '../../../../test/guide/player';
import { SeededRandom } from '../../../../test/guide/random';
import { DeckUpgradeDialog } from './DeckUpgradeDialog';

vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);

/** A guided campaign, played until somebody is found. */
async function played(id: string, find: (game: GuideGame) => string | undefined) {
  const game = new GuideGame({ guide: await shippedGuide(id), investigators: CROWD });
  // A fixed seed repeats the same choices in each run, so the search stops at the same place.
  const random = new SeededRandom(1);
  for (;;) {
    const code = find(game);
    if (code) return { game, code, log: game.process().campaignLog };
    playOn(game, random, {});
  }
}

/** Has earned something that no deck has had. */
function creditor(game: GuideGame) {
  const { campaignLog: log } = game.process();
  // An `availableXp` of 0 or undefined fails the check, so the investigator found has a real
  // amount to bring.
  const code = log.investigatorCodesSafe().find((one) => log.baseTrauma(one).availableXp && !log.isKilled(one));
  // While the question about this deck is open the search goes on, as the experience would then
  // still be on its way and not simply owed.
  return code && !game.state().isDeckAnswerOpen(code) ? code : undefined;
}

/** Earns something not for the first time; a friend has answered for them, and the question is still open. */
function answeredFor(game: GuideGame) {
  const { scenarios, campaignLog: log } = game.process();
  const last = scenarios.find(({ type }) => type === 'started')?.steps.at(-1);
  // Only a started scenario whose latest step asks for the deck upgrades will do; at any other
  // point the play continues.
  if (last?.step.type !== 'input' || last.step.input.type !== 'upgrade_decks') return undefined;
  const players = last.campaignLog.investigatorCodes(false);
  // Both amounts must be above nothing: `earnedXp` is what this step brings, `availableXp` what
  // came before it.
  const code = players.find((one) => log.earnedXp(one) > 0 && log.baseTrauma(one).availableXp);
  // Gives the friend's answer, with no extra experience. It changes the game itself, and `played`
  // reads its log afterwards.
  if (code)
    void game.at(last.campaignLog.scenarioId ?? '').setNumberChoices(deckRowId(last.step.id, code), { xp: [0] });
  return code;
}

/**
 * Stubs the card database and puts campaign and guide into the store. The backup carries no decks,
 * as the tests have saved theirs through `deckActions` already.
 */
function keep(game: GuideGame, cycleCode: string, deck: Deck, cards: Card[], results: Partial<ScenarioResult>[] = []) {
  vi.spyOn(cardDatabase(), 'getCards').mockResolvedValue(cards);
  vi.spyOn(cardDatabase().playerCards, 'getPlayerCards').mockResolvedValue(
    Object.fromEntries([...CROWD, ...cards].map((card) => [card.code, card])),
  );
  // The dialog closes itself after an upgrade, and no navigation runs here.
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode, guided: true, deckIds: [getDeckId(deck)] },
    scenarioResults: results,
  } as Partial<Campaign> as Campaign;
  // The answers take the campaign's uuid, which ties the played guide to the campaign in the
  // store.
  const guides = [{ ...game.answers, uuid: 'c' }];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides, decks: [] });
}

/**
 * With `showNewDeck` false the dialog ends by popping its screen and doesn't open the new deck.
 */
const open = (deck: Deck) =>
  render(
    <Provider store={store}>
      <DeckUpgradeDialog
        componentId="screen"
        id={getDeckId(deck)}
        campaignId={{ campaignId: 'c' }}
        showNewDeck={false}
      />
    </Provider>,
  );
/**
 * Follows `nextDeckId` from the old version, reading the store afresh on each call. Until the
 * upgrade is stored there is no such deck, whatever the cast says, so first use it inside
 * `waitFor`.
 */
const upgraded = (deck: Deck) => {
  const { all } = store.getState().decks;
  return all[all[getDeckId(deck).uuid]?.nextDeckId?.uuid ?? ''] as Deck;
};

test('under a guide, an upgrade by hand brings what the deck is owed and the story cards that are chosen', async () => {
  const { game, code, log } = await played('core', creditor);
  const xp = log.baseTrauma(code).availableXp;
  const ally = makeCard('ally', { name: 'Ally', encounter_code: 'rats', deck_limit: 1 });
  const undrawn = makeCard('01000', { deck_limit: 5 });
  const slots = { '01000': 1 };
  const made = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode: code, slots }));
  // the weakness has been drawn since
  const meta = withShare(made, 'c', '', slots);
  const deck = await store.dispatch(deckActions.saveDeckChanges(made, { meta }));
  // The result's `scenarioCode` equals the `encounter_code` of the ally, which is what makes the
  // ally a reward of this scenario.
  keep(game, 'core', deck, [ally, undrawn], [{ scenario: 'Rats', scenarioCode: 'rats', resolution: 'R1', xp }]);
  open(deck);
  fireEvent.click(await screen.findByRole('switch', { name: 'Ally' }, { timeout: 20_000 }));
  // The ally is the only switch: the undrawn weakness must not be offered as a story card,
  // although the card query returns it.
  expect(screen.getAllByRole('switch')).toHaveLength(1);
  // a switch tells its owner a moment later
  await act(() => new Promise((done) => setTimeout(done)));
  fireEvent.click(screen.getByText('Save upgrade'));
  // The counter was never touched, so the experience comes from the starting value: the share
  // names none as taken, and the full amount is due.
  await waitFor(() => expect(upgraded(deck)).toMatchObject({ xp, slots: { ally: 1 } }));
});

test('what the guide is about to bring comes with an upgrade by hand, and what players add goes on top', async () => {
  const { game, code, log } = await played('dwl', answeredFor);
  const had = log.baseTrauma(code).availableXp ?? 0;
  const made = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode: code, slots: {} }));
  // Records the earlier experience as taken, so nothing is due and the counter starts with the
  // coming amount alone.
  const meta = withShare(made, 'c', '', { [XP]: had });
  const deck = await store.dispatch(deckActions.saveDeckChanges(made, { meta }));
  keep(game, 'dwl', deck, []);
  open(deck);
  await screen.findByText(`+${log.earnedXp(code)}`, {}, { timeout: 20_000 });
  // One more than the guide brings: with 3 earned, the counter goes from +3 to +4.
  fireEvent.click(screen.getByLabelText('+'));
  fireEvent.click(screen.getByText('Save upgrade'));
  // The share counts only what the campaign gave. The point added by hand is in the deck's `xp`,
  // checked next, but not in the share, or it would be set off against later earnings.
  await waitFor(() => expect(shareEntry(upgraded(deck), 'c')?.taken[XP]).toBe(log.totalXp(code)));
  expect(upgraded(deck).xp).toBe(log.earnedXp(code) + 1);
});

test('an upgrade that was cut off names the experience that it has brought, and goes on without more', async () => {
  const ann = makeInvestigator('a', { health: 5, sanity: 5 });
  vi.spyOn(cardDatabase(), 'getCards').mockResolvedValue([]);
  vi.spyOn(cardDatabase().playerCards, 'getPlayerCards').mockResolvedValue({ a: ann });
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const first = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode: 'a', slots: {} }));
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', deckIds: [getDeckId(first)] },
    scenarioResults: [{ scenario: 'Rats', scenarioCode: 'rats', resolution: 'R1', xp: 3, upgrades: { a: '' } }],
  } as Partial<Campaign> as Campaign;
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides: [], decks: [] });
  // Takes the real function before the spy replaces it; calling it through `deckActions` inside
  // the mock would end in the mock again.
  const { saveDeckChanges } = deckActions;
  // Only a deck with a previous version is refused. The upgrade itself therefore gets stored, and
  // the save that follows on the new version fails.
  const lost = vi
    .spyOn(deckActions, 'saveDeckChanges')
    .mockImplementation(
      (deck, changes) => (dispatch) =>
        deck.previousDeckId ? Promise.reject(new Error('Lost')) : dispatch(saveDeckChanges(deck, changes)),
    );
  open(first);
  // Raises the 3 of the scenario to 4, the number that the later checks look for.
  fireEvent.click(await screen.findByLabelText('+'));
  fireEvent.click(screen.getByText('Save upgrade'));
  await screen.findByText('Lost');
  lost.mockRestore();
  // Saves work again, but the old version already has a successor, so a second attempt from it is
  // turned down instead of making another one.
  fireEvent.click(screen.getByText('Save upgrade'));
  await screen.findByText(/has already been upgraded/);
  cleanup();

  // Goes on from the version that the interrupted attempt left behind.
  open(upgraded(first));
  await screen.findByText('In the deck already: 4');
  fireEvent.click(screen.getByText('Save upgrade'));
  await waitFor(() => expect(shareEntry(upgraded(first), 'c')?.taken).toHaveProperty('result#rats'));
  // Still 4 and not 7 or 8: the second upgrade screen added neither the scenario's 3 nor the extra
  // point again.
  expect(upgraded(first)).toMatchObject({ xp: 4, xp_adjustment: 0 });
});
