/** Presses on card counts are drawn first and stored a moment later: the whole deck is computed and drawn anew then. */
const waiting = new Set<() => void>();

export function storeSoon(store: () => void, delay: number): void {
  const run = () => {
    if (waiting.delete(run)) store();
  };
  waiting.add(run);
  setTimeout(run, delay);
}

/** For what needs all presses so far: on a busy device the next press overtakes the timers. */
export function storePressedCounts(): void {
  for (const run of waiting) run();
}
