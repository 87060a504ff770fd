/*
 * Clicks the enlarged card twice and follows it by its accessible name, which changes with its
 * state; the opener must get the id for the flip, and the id with the new orientation for the
 * turn.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { TarotOverlay } from './TarotOverlay';

const tarot = { id: 'death', position: 13, title: 'Death', text: 'Good.', inverted_text: 'Bad.' };

test('the enlarged card turns over, then round, and tells its opener of both', () => {
  const [onFlip, onInvert] = [vi.fn(), vi.fn()];
  render(<TarotOverlay componentId="screen" flipped={false} inverted={false} {...{ tarot, onFlip, onInvert }} />);
  fireEvent.click(screen.getByRole('button', { name: 'Reveal' }));
  fireEvent.click(screen.getByRole('button', { name: 'Death: Good.' }));
  screen.getByRole('button', { name: 'Death - Inverted: Bad.' });
  expect([onFlip.mock.calls, onInvert.mock.calls]).toEqual([[['death']], [['death', true]]]);
});
