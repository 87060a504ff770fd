/*
 * Renders the log for the section types with a layout of their own: a count with a calendar,
 * partners, and keys. Each test gives showLog one section and the effects that fill it, then
 * checks what is on the screen.
 */
import { render, screen } from '@testing-library/react';
import type { GuideEffect } from '@/content/guides/effectTypes';
import type { GuideLogSection } from '@/content/guides/types';
import { GameContexts } from '../../../../test/guide/GameContexts';
import { GuideGame, guideOfSteps } from '../../../../test/guide/game';
import { CampaignLogComponent } from './CampaignLogComponent';

// Puts the engine from the test folder in place of the app's. Vitest moves this call above the
// imports, so the factory has to import the module itself.
vi.mock('@/carddb/engine', async () => (await import('../../../../test/sqlite')).engineModule);

/**
 * The effects become the only step of scenario "a", so the log is filled by playing the guide
 * rather than written by hand.
 */
function showLog(section: GuideLogSection, ...effects: GuideEffect[]) {
  // The name that the key test expects comes from here, found through the code "thief".
  const cards = [{ code: 'thief', name: 'The Thief' }];
  const game = new GuideGame({
    guide: guideOfSteps({ a: [{ id: 'all', effects }] }, { campaign_log: [section], cards }),
  });
  for (const scenario of ['$campaign_setup', 'a']) game.record({ type: 'start_scenario', scenario });
  return render(
    <GameContexts game={game} scenarioId="a">
      {({ latestCampaignLog }) => (
        <CampaignLogComponent componentId="log" width={390} campaignLog={latestCampaignLog} />
      )}
    </GameContexts>,
  );
}

// The last row goes past the end of the calendar: 40 days still give only 35 crosses.
test.each([
  [0, 0],
  [7, 7],
  [40, 35],
])('after %i days the calendar has %i crosses', (value, crosses) => {
  // Both symbols fall on day 9, so they must share one cell, which reads "9α β".
  const calendar = ['α', 'β'].map((symbol) => ({ time: 9, symbol }));
  showLog(
    { id: 'time', title: 'Time', type: 'count', calendar },
    { type: 'campaign_log_count', section: 'time', operation: 'set', value },
  );
  expect(screen.queryAllByTestId('passed-day')).toHaveLength(crosses);
  expect(screen.getByText('α β').parentElement?.parentElement?.textContent).toMatch(/\D*9α β$/);
});

// With the entity among the marks, neither "MIA" nor the icon for resolute may show.
test.each([
  [['resolute', 'mia'], 'MIA', true],
  [['resolute', 'mia', 'the_entity'], 'The Entity', false],
] as const)('a partner marked %j shows %s', async (marks, text, resolute) => {
  showLog(
    { id: 'crew', title: 'Crew', type: 'partner', partners: [{ code: 'ann', name: 'Ann', health: 3, sanity: 3 }] },
    ...marks.map(
      (status): GuideEffect => ({
        type: 'partner_status',
        partner: '$fixed_partner',
        fixed_partner: 'ann',
        operation: 'add',
        status,
      }),
    ),
  );
  // The rows appear only after the cards have loaded, so the test has to wait for the name before
  // it checks the marks.
  await screen.findByText('Ann');
  expect(screen.getAllByText(/MIA|The Entity/).map((mark) => mark.textContent)).toEqual([text]);
  expect(!!screen.queryByRole('img', { name: 'Resolute' })).toBe(resolute);
});

test('a key that an enemy holds names the enemy', async () => {
  const scarlet_keys = ['lamp', 'bell'].map((id) => ({ id, name: id }));
  showLog(
    { id: 'keys', title: 'Keys', type: 'scarlet_keys', scarlet_keys },
    { type: 'scarlet_key', scarlet_key: 'lamp', bearer_type: 'enemy', enemy_code: 'thief' },
  );
  expect((await screen.findByText('lamp')).parentElement?.textContent).toContain('The Thief');
  // The exact match shows that a key without a bearer has nothing beside its name.
  expect(screen.getByText('bell').parentElement?.textContent).toBe('bell');
});
