import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { ParsedDeck } from '@/deck/parse';
import { oldestFailure } from '@/state/failures';
import { experienceLine } from './DeckExperience';
import { NonDeckDetailsButton } from './NonDeckDetailsButton';

test.each([
  [{ xp: 3, xp_adjustment: 1 }, 2, '4 available experience, (2 spent)'],
  [{ xp: 3 }, 0, '3 available experience'],
  [{}, 0, '7 total'],
])('a deck with %j that spent %i reads "%s"', (deck, spentXp, line) => {
  expect(experienceLine({ deck, spentXp, experience: 7 } as ParsedDeck)).toBe(line);
});

test('experience that was not saved is offered again', async () => {
  const saveXp = vi.fn().mockRejectedValueOnce(new Error('Refused')).mockResolvedValue(undefined);
  render(<NonDeckDetailsButton startingXp={3} saveXp={saveXp} />);
  fireEvent.click(screen.getByLabelText('+'));
  fireEvent.click(screen.getByText('Save XP'));
  expect(screen.queryByText('Save XP')).toBeNull();

  fireEvent.click(await screen.findByText('Save XP'));
  expect(oldestFailure()?.message).toBe('Refused');
  expect(saveXp.mock.calls).toEqual([[4], [4]]);
});
