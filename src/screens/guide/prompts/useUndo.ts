import { useAnswers } from './useAnswers';

const WAIT = 500;

/** One for all questions: the second press of a double tap lands on the button of the question that was reopened. */
let lastUndo = Number.NEGATIVE_INFINITY;

/** Takes back the scenario's last answer; presses that follow within half a second are ignored. */
export function useUndo(): () => void {
  const answers = useAnswers();
  return () => {
    const now = performance.now();
    if (now - lastUndo < WAIT) return;
    lastUndo = now;
    answers.undo();
  };
}
