/*
 * Lowers the experience of a recorded result through the real screen and store, and checks who
 * loses the difference. Two decks are first brought to the state after the first result, then the
 * campaign is restored around them. The dialog takes one point off, and saving must reach both
 * decks and the investigator without a deck.
 */
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { Provider } from 'react-redux';
import { earningsByHand } from '@/deck/resultShares';
import type { Campaign } from '@/model/campaign';
import { type Deck, getDeckId } from '@/model/deck';
import { deckActions } from '@/state/decks/deckActions';
import { settleShare } from '@/state/decks/deckShares';
import { LatestDeckLocal } from '@/state/store/localModels';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { EditScenarioResultView } from './EditScenarioResultView';

test('a lower figure reaches who has the experience, and leaves alone what is still to come', async () => {
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  // The first result earned 4 and is the one to be corrected; the second earned 3. By the
  // upgrades, "a" took the first with a deck, "b" has had both without one, and "c" had the first
  // before there was a deck.
  const scenarioResults = [4, 3].map((xp, i) => ({
    ...{ scenario: 'Our evening', scenarioCode: `${i}`, resolution: 'R1', xp },
    upgrades: { a: i ? '' : 'deck', b: 'none', c: i ? '' : 'none' },
  }));
  // What is held without a deck: 4 + 3 = 7 for "b", and 4 from the first result for "c".
  const data: Campaign['investigatorData'] = { b: { availableXp: 7 }, c: { availableXp: 4 } };
  const upgraded = async (investigatorCode: string) => {
    const first = await store.dispatch(deckActions.saveNewDeck({ name: 'D', investigatorCode, slots: {} }));
    const model = new LatestDeckLocal(first);
    const getInvestigatorData = (code: string) => data[code] ?? {};
    // Only the first result is settled with the deck, which leaves the second one's 3 still to
    // come.
    const played = { uuid: 'c', scenarioResults: scenarioResults.slice(0, 1), getInvestigatorData };
    return store.dispatch(settleShare(model, { ...earningsByHand(played, model), before: {}, upgrade: 'evening' }));
  };
  // the second one had it before there was a deck
  const decks = [await upgraded('a'), await upgraded('c')];
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', deckIds: decks.map(getDeckId), nonDeckInvestigators: ['b'] },
    ...{ scenarioResults, investigatorData: data },
  } as Partial<Campaign> as Campaign;
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides: [], decks: [] });
  render(
    <Provider store={store}>
      <EditScenarioResultView componentId="screen" campaignId={{ campaignId: 'c' }} index={0} />
    </Provider>,
  );
  fireEvent.click(screen.getByText('Experience'));
  const dialog = within(await screen.findByRole('dialog'));
  fireEvent.click(dialog.getByLabelText('−'));
  fireEvent.click(dialog.getByText('Done'));
  await screen.findByText('3');
  fireEvent.click(screen.getByText('Save'));
  // Reads the store anew on each call, since waitFor repeats it until the correction has arrived.
  const stored = () => decks.map((deck) => store.getState().decks.all[getDeckId(deck).uuid] as Deck);
  // The deck keeps the 4 it was given, and the lost point appears as an adjustment of -1.
  await waitFor(() =>
    expect(stored().map(({ xp, xp_adjustment }) => [xp, xp_adjustment])).toEqual([
      [4, -1],
      [4, -1],
    ]),
  );
  // One point less for the investigator without a deck: 7 - 1 = 6.
  expect(store.getState().campaigns_2.all.c?.investigatorData?.b?.availableXp).toBe(6);
});
