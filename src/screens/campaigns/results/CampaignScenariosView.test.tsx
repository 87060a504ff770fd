/*
 * Restores a campaign with four German results into the real store, renders the list of its
 * scenarios and reads the title of each row. The mocked card database knows only three scenario
 * cards, so a translated name can come from a card or, as with "The House Always Wins", from
 * elsewhere by its code.
 */
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Campaign, ScenarioResult } from '@/model/campaign';
import { cardDatabase } from '@/state/cards/database';
import { store } from '@/state/store/store';
import { makeCard } from '../../../../test/cards';
import { CampaignScenariosView } from './CampaignScenariosView';

vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);

test('what a friend recorded in German is named in English, and what they typed stays', async () => {
  const scenarioCard = (code: string, encounter_code: string, renderName: string) =>
    makeCard(code, { type_code: 'scenario', encounter_code, renderName });
  vi.spyOn(cardDatabase(), 'getCards').mockResolvedValue([
    scenarioCard('81001', 'bayou', 'Curse of the Swamp'),
    scenarioCard('70001', 'two_sides', 'Day'),
    scenarioCard('70002', 'two_sides', 'Night'),
  ]);
  // Two cards with different names share the code two_sides. The code can't tell which one was
  // meant, so "Nacht" has to stay as recorded.
  const results = [
    ['the_house_always_wins', 'Die Bank gewinnt immer'],
    ['bayou', 'Fluch des Sumpfs'],
    ['two_sides', 'Nacht'],
    ['custom', 'Unser Abend'],
  ].map(([scenarioCode, scenario]) => ({ scenarioCode, scenario, resolution: 'A1', xp: 2 }) as ScenarioResult);
  const campaign = { uuid: 'c', name: 'Freitag', cycleCode: 'dwl', scenarioResults: results } as unknown as Campaign;
  store.dispatch({ type: 'RESTORE_COMPLEX_BACKUP', campaigns: [campaign], guides: [], decks: [] });
  render(
    <Provider store={store}>
      <CampaignScenariosView componentId="screen" campaignId={{ campaignId: 'c' }} />
    </Provider>,
  );
  // Waits for the one name that needs the cards, after which the others can be read at once.
  await screen.findByText('Curse of the Swamp (A1, 2 XP)');
  for (const name of ['The House Always Wins', 'Nacht', 'Unser Abend']) screen.getByText(`${name} (A1, 2 XP)`);
});
