/*
 * Checks the wording of the experience line, the counter by itself and the whole screen. The
 * counter gets a mocked saveXp, so its tests look at the amounts handed over. The last test runs
 * on the real store and looks at what ends up in the campaign.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { ParsedDeck } from '@/deck/parse';
import type { Campaign } from '@/model/campaign';
import { cardDatabase } from '@/state/cards/database';
import { oldestFailure } from '@/state/failures';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { makeInvestigator } from '../../../../test/cards';
import { experienceLine } from './DeckExperience';
import { NonDeckDetailsButton } from './NonDeckDetailsButton';
import { UpgradeDecksView } from './UpgradeDecksView';

// 3 and an adjustment of 1 make 4, with the spent part added only above 0. A deck without xp falls
// back to the experience, which is 7 in each case.
test.each([
  [{ xp: 3, xp_adjustment: 1 }, 2, '4 available experience, (2 spent)'],
  [{ xp: 3 }, 0, '3 available experience'],
  [{}, 0, '7 total'],
])('a deck with %j that spent %i reads "%s"', (deck, spentXp, line) => {
  expect(experienceLine({ deck, spentXp, experience: 7 } as ParsedDeck)).toBe(line);
});

test('experience that was not saved is offered again', async () => {
  // Refuses once and then accepts, so the second click can go through.
  const saveXp = vi.fn().mockRejectedValueOnce(new Error('Refused')).mockResolvedValue(undefined);
  render(<NonDeckDetailsButton startingXp={3} saveXp={saveXp} />);
  fireEvent.click(screen.getByLabelText('+'));
  fireEvent.click(screen.getByText('Save XP'));
  // Looked at without waiting: the button goes when the save starts, before the refusal arrives.
  expect(screen.queryByText('Save XP')).toBeNull();

  // Waits until the refusal has brought the button back.
  fireEvent.click(await screen.findByText('Save XP'));
  expect(oldestFailure()?.message).toBe('Refused');
  // 4 both times, since the 1 added to the 3 outlasts the failure.
  expect(saveXp.mock.calls).toEqual([[4], [4]]);
});

test('experience that another player saved meanwhile is not given again', async () => {
  const saveXp = vi.fn().mockResolvedValue(undefined);
  const { rerender } = render(<NonDeckDetailsButton startingXp={3} saveXp={saveXp} />);
  fireEvent.click(screen.getByLabelText('+'));
  // The offer drops from 3 to 0, as when another player saves it. The 1 that was added stays, so 1
  // is saved and not 4.
  rerender(<NonDeckDetailsButton startingXp={0} saveXp={saveXp} />);
  fireEvent.click(screen.getByText('Save XP'));
  expect(saveXp.mock.calls).toEqual([[1]]);
  await screen.findByText('+1');
});

test('"Done" gives the experience that nobody has saved, and none twice', async () => {
  // Stands in for the navigation, so closing can be observed without a real modal.
  const dismiss = vi.spyOn(shell, 'dismissModal').mockImplementation(() => {});
  const party = ['a', 'b'].map((code) => makeInvestigator(code, { health: 5, sanity: 5 }));
  cardDatabase().playerCards.storePlayerCards(party);
  // Both investigators are named in the upgrades, and each counter starts at the 3 of this result.
  const scenarioResult = { scenario: 'A', scenarioCode: 'a', resolution: 'R1', xp: 3, upgrades: { a: '', b: '' } };
  const campaign: Campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', nonDeckInvestigators: ['a', 'b'] },
    scenarioResults: [scenarioResult],
  };
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides: [], decks: [] });
  render(
    <Provider store={store}>
      <UpgradeDecksView componentId="screen" id={{ campaignId: 'c' }} scenarioResult={scenarioResult} />
    </Provider>,
  );
  const [first] = await screen.findAllByText('Save XP');
  fireEvent.click(first as HTMLElement);
  // The first counter has already started its save, so its handle answers true without a second
  // one. Only the other counter still gives its 3.
  fireEvent.click(screen.getByText('Done'));
  await waitFor(() => expect(dismiss).toHaveBeenCalledWith('screen'));
  // If "Done" gave the first investigator the 3 again, this would read 6.
  expect(store.getState().campaigns_2.all.c?.investigatorData).toMatchObject({
    a: { availableXp: 3 },
    b: { availableXp: 3 },
  });
});
