/*
 * Renders the details row with just enough of a deck to reach its campaign branch, then checks the
 * experience text, the upgrade badge and the signs of trauma. A helper builds the campaign and the
 * parsed deck from a few numbers.
 */
import { render, screen } from '@testing-library/react';
import type { ParsedDeck } from '@/deck/parse';
import type { LatestDeckModel } from '@/model/views';
import { makeInvestigator } from '../../../../test/cards';
import { DeckListRowDetails } from './DeckListRowDetails';

/**
 * With 5 health, a physical trauma of 5 is enough to kill, which the last test uses.
 */
const investigator = makeInvestigator('ann', { health: 5, sanity: 5 });

/**
 * The casts allow partial objects. `previousDeckId` has to be set, or the row would show no
 * experience.
 */
function show(availableExperience: number, spentXp: number, trauma = {}) {
  const campaign = { id: { campaignId: 'c' }, name: 'The Long Road', cycleCode: 'core', trauma };
  const parsedDeck = { availableExperience, spentXp, deck: { previousDeckId: { uuid: 'first' } } } as ParsedDeck;
  return render(
    <DeckListRowDetails deck={{ campaign } as LatestDeckModel} parsedDeck={parsedDeck} investigator={investigator} />,
  );
}

// 5 earned and 7 spent give -2. In the last case nothing is spent, but nothing was earned either,
// so the badge stays away.
test.each([
  [5, 0, '+5', true],
  [5, 7, '-2', false],
  [0, 0, '+0', false],
])('of %i XP %i are spent: shows %s', (available, spent, text, canUpgrade) => {
  show(available, spent);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByRole('img', { name: 'Experience to spend' })).toHaveLength(canUpgrade ? 1 : 0);
});

// The second render joins the first in the same document; its text can still be found alone, since
// the first shows no "Killed".
test('tells what the investigator has suffered', () => {
  show(0, 0, { physical: 3, mental: 1 });
  const pile = screen.getByRole('img', { name: '3 Physical, 1 Mental' });
  expect([...pile.children].map((icons) => getComputedStyle(icons).width)).toEqual(['31.5px', '22px']);
  show(0, 0, { physical: 5 });
  expect(screen.getByText('Killed')).toBeTruthy();
});
