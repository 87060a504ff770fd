import type { StandaloneItem } from './types';

/** What can be played on its own, for every language; entries without content are left out when it is shown. */
export const standalones: StandaloneItem[] = [];
