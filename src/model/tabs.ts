/** The four bottom tabs in their order: ids of their stacks, and the values of the setting `startingTab`. */
export const BROWSE_CARDS = 'BROWSE_CARDS';
export const BROWSE_DECKS = 'BROWSE_DECKS';
export const BROWSE_CAMPAIGNS = 'BROWSE_CAMPAIGNS';
export const BROWSE_SETTINGS = 'BROWSE_SETTINGS';

export const TABS = [BROWSE_CARDS, BROWSE_DECKS, BROWSE_CAMPAIGNS, BROWSE_SETTINGS] as const;
export type TabId = (typeof TABS)[number];
