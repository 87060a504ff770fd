import { cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import type { Campaign } from '@/model/campaign';
import type { Deck } from '@/model/deck';
import { cardDatabase } from '@/state/cards/database';
import { store } from '@/state/store/store';
import { shell } from '@/ui/navigation/shell';
import { makeInvestigator } from '../../../../test/cards';
import { AddScenarioResultView } from './AddScenarioResultView';

vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);
afterEach(() => {
  vi.restoreAllMocks();
});

const deck = { uuid: 'd', local: true, name: 'Deck', investigator_code: 'a', slots: {} } as Partial<Deck> as Deck;

function open(campaign: Partial<Campaign>) {
  const party = ['a', 'b'].map((code) => makeInvestigator(code, { health: 5, sanity: 5 }));
  cardDatabase().playerCards.storePlayerCards(party);
  const stored = { uuid: 'c', name: 'Friday', cycleCode: 'dwl', scenarioResults: [], ...campaign } as Campaign;
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [stored], guides: [], decks: [deck] });
  render(
    <Provider store={store}>
      <AddScenarioResultView componentId="screen" id={{ campaignId: 'c' }} scenarioCode={undefined} />
    </Provider>,
  );
}

test('with interludes hidden, a new result starts on the first scenario', async () => {
  open({});
  screen.getByText('Extracurricular Activity');
  fireEvent.click(screen.getByRole('switch', { name: 'Show Interludes' }));
  await screen.findByText('Prologue');
});

test.each([
  ['nobody has a deck', { nonDeckInvestigators: ['a', 'b'] }, 'Save'],
  [
    'only one has a deck',
    { nonDeckInvestigators: ['b'], deckIds: [{ uuid: 'd', local: true }] },
    'Save and Upgrade Decks',
  ],
])('where %s, the only way to save leads on to giving experience', async (_, party, title) => {
  const showModal = vi.spyOn(shell, 'showModal').mockImplementation(() => {});
  open({ ...party, showInterludes: true });
  fireEvent.click(screen.getByText('Experience'));
  const dialog = within(await screen.findByRole('dialog'));
  fireEvent.click(dialog.getByLabelText('+'));
  fireEvent.click(dialog.getByText('Done'));
  await waitFor(() => expect(screen.queryByText('Only Save')).toBeNull());
  fireEvent.click(screen.getByText(title));
  const scenarioResult = expect.objectContaining({ xp: 1, upgrades: { a: '', b: '' } });
  await waitFor(() =>
    expect(showModal).toHaveBeenCalledWith(
      'Campaign.UpgradeDecks',
      expect.objectContaining({ scenarioResult }),
      expect.anything(),
    ),
  );
});

test('the next scenario starts with a fresh bag; after an interlude nothing changes', async () => {
  vi.spyOn(shell, 'pop').mockImplementation(() => {});
  const bag = () => store.getState().campaigns_2.chaosBagResults.c;
  const id = { campaignId: 'c' };
  const chaosBagResults = {
    ...{ drawnTokens: [], sealedTokens: [{ id: 'skull_1', icon: 'skull' as const }], totalDrawnTokens: 4 },
    ...{ blessTokens: 2, curseTokens: 1, tarot: 'judgement' as const, difficulty: 'expert' as const },
  };
  open({ nonDeckInvestigators: ['a', 'b'], showInterludes: true });
  store.dispatch({ type: 'UPDATE_CHAOS_BAG_RESULTS', id, chaosBagResults });
  fireEvent.click(await screen.findByText('Save'));
  await waitFor(() => expect(shell.pop).toHaveBeenCalledTimes(1));
  expect(bag()).toEqual(chaosBagResults);
  cleanup();

  open({ nonDeckInvestigators: ['a', 'b'] });
  store.dispatch({ type: 'UPDATE_CHAOS_BAG_RESULTS', id, chaosBagResults });
  fireEvent.click(screen.getByText('Resolution'));
  const dialog = within(await screen.findByRole('dialog'));
  fireEvent.change(dialog.getByRole('textbox'), { target: { value: 'R1' } });
  fireEvent.click(dialog.getByText('Done'));
  await waitFor(() => expect(screen.getByText('Save').closest('[aria-disabled=true]')).toBeNull());
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(shell.pop).toHaveBeenCalledTimes(2));
  const fresh = { sealedTokens: [], blessTokens: 0, curseTokens: 0, tarot: undefined };
  expect(bag()).toEqual({ ...chaosBagResults, ...fresh });
});
