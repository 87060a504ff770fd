import type { RefObject } from 'react';

/** Phones have none. */
export function useArrowKeys(_pager: RefObject<unknown>, _onStep: (step: 1 | -1) => void): void {}
