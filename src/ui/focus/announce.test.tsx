/*
 * Renders useAnnouncement and reads what it leaves in the log region, with fake timers in place of
 * real waits. The steps build on each other: lines stay in the region until the last step, so
 * later expectations list the earlier texts as well.
 */
import { act, render } from '@testing-library/react';
import { FocusContext } from '@/ui/navigation/hooks';
import { useAnnouncement } from './useAnnouncement';

function Odds({ text, inFront = true }: { text?: string; inFront?: boolean }) {
  return (
    <FocusContext value={inFront}>
      <Spoken text={text} />
    </FocusContext>
  );
}
/**
 * A component of its own, since a hook reads a context from providers above its component, not
 * from one that the component itself draws.
 */
function Spoken({ text }: { text?: string }) {
  useAnnouncement(text);
  return null;
}

test('what changes on the screen in front is said, in the dialog that is open, and nothing twice', () => {
  vi.useFakeTimers();
  const said = () => {
    // Enough for lines added by a timer to appear, yet far short of the 5000 ms after which they
    // go.
    act(() => vi.advanceTimersByTime(10));
    return [...document.querySelectorAll('[role="log"] p')].map((line) => line.textContent);
  };
  const { rerender } = render(<Odds />);
  rerender(<Odds text="40%" />);
  expect(said()).toEqual([]);
  rerender(<Odds text="50%" />);
  rerender(<Odds />);
  rerender(<Odds text="50%" />);
  expect(said()).toEqual(['50%']);
  // A text that changed while the screen was behind is not made up for when it comes to the front.
  rerender(<Odds text="60%" inFront={false} />);
  rerender(<Odds text="60%" />);
  expect(said()).toEqual(['50%']);

  const dialog = document.body.appendChild(document.createElement('div'));
  dialog.setAttribute('aria-modal', 'true');
  rerender(<Odds text="70%" />);
  expect(said()).toEqual(['50%', '70%']);
  // The region moves together with the lines it holds, so 50% is in the dialog too.
  expect(dialog.textContent).toBe('50%70%');
  // Takes the region out of the document as well; the next announcement puts it under the body
  // with its lines.
  dialog.remove();
  rerender(<Odds text="80%" />);
  expect(said()).toEqual(['50%', '70%', '80%']);
  act(() => vi.advanceTimersByTime(5000));
  expect(said()).toEqual([]);
  vi.useRealTimers();
});
