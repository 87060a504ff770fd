import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Campaign } from '@/model/campaign';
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

/** A guided campaign in which somebody has earned something that no deck has had. */
async function played() {
  const game = new GuideGame({ guide: await shippedGuide('core'), investigators: CROWD });
  const random = new SeededRandom(1);
  for (;;) {
    const { campaignLog: log } = game.process();
    const code = log.investigatorCodesSafe().find((one) => log.baseTrauma(one).availableXp && !log.isKilled(one));
    if (code && !game.state().isDeckAnswerOpen(code)) return { game, code, xp: log.baseTrauma(code).availableXp };
    playOn(game, random, {});
  }
}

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
const upgraded = (deck: Deck) => {
  const { all } = store.getState().decks;
  return all[all[getDeckId(deck).uuid]?.nextDeckId?.uuid ?? ''] as Deck;
};

test('under a guide, an upgrade by hand brings what the deck is owed and the story cards that are chosen', async () => {
  const { game, code, xp } = await played();
  const ally = makeCard('ally', { name: 'Ally', encounter_code: 'rats', deck_limit: 1 });
  const undrawn = makeCard('01000', { deck_limit: 5 });
  vi.spyOn(cardDatabase(), 'getCards').mockResolvedValue([ally, undrawn]);
  vi.spyOn(cardDatabase().playerCards, 'getPlayerCards').mockResolvedValue(
    Object.fromEntries([...CROWD, ally, undrawn].map((card) => [card.code, card])),
  );
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const deck = await store.dispatch(
    deckActions.saveNewDeck({ name: 'D', investigatorCode: code, slots: { '01000': 1 } }),
  );
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', guided: true, deckIds: [getDeckId(deck)] },
    scenarioResults: [{ scenario: 'Rats', scenarioCode: 'rats', resolution: 'R1', xp }],
  } as unknown as Campaign;
  const guides = [{ ...game.answers, uuid: 'c' }];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides, decks: [] });
  open(deck);
  fireEvent.click(await screen.findByRole('switch', { name: 'Ally' }, { timeout: 20_000 }));
  expect(screen.getAllByRole('switch')).toHaveLength(1);
  // a switch tells its owner a moment later
  await act(() => new Promise((done) => setTimeout(done)));
  fireEvent.click(screen.getByText('Save upgrade'));
  await waitFor(() => expect(upgraded(deck)).toMatchObject({ xp, slots: { ally: 1, '01000': 1 } }));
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
  const { saveDeckChanges } = deckActions;
  const lost = vi
    .spyOn(deckActions, 'saveDeckChanges')
    .mockImplementation(
      (deck, changes) => (dispatch) =>
        deck.previousDeckId ? Promise.reject(new Error('Lost')) : dispatch(saveDeckChanges(deck, changes)),
    );
  open(first);
  fireEvent.click(await screen.findByLabelText('+'));
  fireEvent.click(screen.getByText('Save upgrade'));
  await screen.findByText('Lost');
  lost.mockRestore();
  fireEvent.click(screen.getByText('Save upgrade'));
  await screen.findByText(/has already been upgraded/);
  cleanup();

  open(upgraded(first));
  await screen.findByText('In the deck already: 4');
  fireEvent.click(screen.getByText('Save upgrade'));
  await waitFor(() => expect(shell.pop).toHaveBeenCalled());
  expect(upgraded(first)).toMatchObject({ xp: 4, xp_adjustment: 0 });
});
