/** Phones have none. */
export function useArrowKeys(_onStep: (step: 1 | -1) => void): void {}
