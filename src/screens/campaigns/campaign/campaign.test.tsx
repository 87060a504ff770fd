/*
 * Renders the whole campaign screen on the real store and checks the stored state after clicks.
 * The first test covers the way out when the campaign can't be read, the second the sum of noted
 * and open experience. Both fill the store with a restored backup before they render.
 */
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import type { Campaign } from '@/model/campaign';
import { cardDatabase } from '@/state/cards/database';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { makeInvestigator } from '../../../../test/cards';
import { CampaignDetailView } from './CampaignDetailView';

// Vitest hoists this call above the imports, so the card database gets the test engine from the
// start.
vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);

test('a campaign that can’t be read offers to clean up, which keeps the sound ones', () => {
  // Replaced by an empty function, so the call is only recorded.
  const pop = vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const campaigns = [{ uuid: '' }, { uuid: 'sound' }] as Campaign[];
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns, guides: [], decks: [] });
  // The id matches neither campaign and has no serverId, so the screen falls through to the
  // clean-up button.
  render(
    <Provider store={store}>
      <CampaignDetailView componentId="screen" campaignId={{ campaignId: 'lost' }} />
    </Provider>,
  );
  fireEvent.click(screen.getByText('Clean up broken campaigns'));
  expect(Object.keys(store.getState().campaigns_2.all)).toEqual(['sound']);
  expect(pop).toHaveBeenCalledWith('screen');
});

test('experience that nobody has saved counts without a deck, and once in a figure that is set by hand', async () => {
  cardDatabase().playerCards.storePlayerCards([makeInvestigator('a', { health: 5, sanity: 5 })]);
  const campaign = {
    ...{ uuid: 'c', name: 'Friday', cycleCode: 'core', nonDeckInvestigators: ['a'] },
    scenarioResults: [{ scenario: 'A', scenarioCode: 'a', resolution: 'R1', xp: 3, upgrades: { a: '' } }],
  } as Partial<Campaign> as Campaign;
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides: [], decks: [] });
  render(
    <Provider store={store}>
      <CampaignDetailView componentId="screen" campaignId={{ campaignId: 'c' }} />
    </Provider>,
  );
  fireEvent.click(await screen.findByRole('button', { name: /Card a/ }));
  fireEvent.click(await screen.findByText('0 of 3 spent'));
  const dialog = within(await screen.findByRole('dialog'));
  // Raises the available figure from 3 to 4.
  fireEvent.click(dialog.getAllByLabelText('+')[0] as HTMLElement);
  fireEvent.click(dialog.getByText('Done'));
  // The writes finish later, hence the waiting. Were the share still open, the screen would count
  // 4 + 3 = 7.
  await waitFor(() =>
    expect(store.getState().campaigns_2.all.c).toMatchObject({
      investigatorData: { a: { availableXp: 4 } },
      scenarioResults: [{ upgrades: { a: 'none' } }],
    }),
  );
});
