import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Campaign } from '@/model/campaign';
import { type Deck, getDeckId } from '@/model/deck';
import { cardDatabase } from '@/state/cards/database';
import { deckActions } from '@/state/decks/deckActions';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { makeCard } from '../../../../test/cards';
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

test('under a guide, an upgrade by hand brings what the deck is owed and the story cards that are chosen', async () => {
  const { game, code, xp } = await played();
  const ally = makeCard('ally', { name: 'Ally', encounter_code: 'rats', deck_limit: 1 });
  vi.spyOn(cardDatabase(), 'getCards').mockResolvedValue([ally]);
  vi.spyOn(cardDatabase().playerCards, 'getPlayerCards').mockResolvedValue(
    Object.fromEntries([...CROWD, ally].map((card) => [card.code, card])),
  );
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const deck = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode: code, slots: {} }));
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', guided: true, deckIds: [getDeckId(deck)] },
    scenarioResults: [{ scenario: 'Rats', scenarioCode: 'rats', resolution: 'R1', xp }],
  } as unknown as Campaign;
  const guides = [{ ...game.answers, uuid: 'c' }];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides, decks: [] });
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
  fireEvent.click(await screen.findByRole('switch', { name: 'Ally' }, { timeout: 20_000 }));
  // a switch tells its owner a moment later
  await act(() => new Promise((done) => setTimeout(done)));
  fireEvent.click(screen.getByText('Save upgrade'));
  const upgraded = () => Object.values(store.getState().decks.all).find(({ previousDeckId }) => previousDeckId) as Deck;
  await waitFor(() => expect(upgraded()).toMatchObject({ xp, slots: { ally: 1 } }));
});
