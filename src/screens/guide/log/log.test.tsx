/*
 * Tests the text of the log at two levels. The table calls logLines directly with single entries,
 * and the last test renders the whole log over a played game to press a button in it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { GuideLogEntry } from '@/guide/logState';
import { GameContexts } from '../../../../test/guide/GameContexts';
import { GuideGame, guideOf, guideOfSteps, smallGuide } from '../../../../test/guide/game';
import { CampaignLogComponent } from './CampaignLogComponent';
import { logLines } from './logLines';

/**
 * The text about rats has the placeholder twice, to show that only the first is replaced. Of the
 * supplies, only bread can be taken more than once.
 */
const guide = guideOf(smallGuide.campaign, {
  campaignId: 'small',
  sections: [{ section: 'campaign_notes', entries: [{ id: 'rats', text: '#X# rats of #X#' }] }],
  supplies: [
    { id: 'rope', name: 'Rope' },
    { id: 'bread', name: 'Bread', multiple: true },
  ],
});
const counted = (id: string, count: number, crossedOut?: boolean) =>
  ({ type: 'count', id, count, crossedOut }) as const;

// An undefined text means that the entry yields no line. Rope at 0 shows only when crossed out,
// bread at 0 not even then.
test.each<[string, GuideLogEntry, string | undefined]>([
  ['supplies', counted('rope', 0, true), 'Rope'],
  ['supplies', counted('rope', 0), undefined],
  ['supplies', counted('bread', 0, true), undefined],
  ['supplies', counted('bread', 3), 'Bread: 3'],
  ['campaign_notes', counted('rats', 2), '2 rats of #X#'],
  ['campaign_notes', counted('$relationship', 2), undefined],
  ['campaign_notes', { type: 'basic', id: 'without_text' }, 'without_text'],
])('in %s, %j reads %s', (section, entry, text) => {
  const lines = logLines(guide, section, { entries: [entry] });
  // A line of another type maps to false, so it fails the comparison instead of going unnoticed.
  expect(lines.map((line) => line.type === 'text' && line.text)).toEqual(text ? [text] : []);
});

test('notes of the players show as written, and a double press deletes only one', () => {
  const game = new GuideGame({ guide: guideOfSteps({ a: [] }) });
  for (const scenario of ['$campaign_setup', 'a']) game.record({ type: 'start_scenario', scenario });
  // The notes are stored under the same scenario id that the log gets as `interScenarioId`;
  // otherwise they would have no delete buttons.
  game.state().setInterScenarioCampaignLogEntries(['[Ann] met [Bob]', 'second', 'third'], 'a');
  const { container } = render(
    <GameContexts game={game} scenarioId="a">
      {({ latestCampaignLog }) => (
        <CampaignLogComponent componentId="screen" width={390} campaignLog={latestCampaignLog} interScenarioId="a" />
      )}
    </GameContexts>,
  );
  // The button is looked up once and pressed twice. Lines are keyed by position, so after the
  // first press this same button belongs to "third".
  const second = screen.getByRole('button', { name: 'Delete second' });
  fireEvent.click(second);
  fireEvent.click(second);
  expect(container.textContent?.match(/\[Ann\] met \[Bob\]|Second|Third/g)).toEqual(['[Ann] met [Bob]', 'Third']);
});
