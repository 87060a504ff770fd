/** How card and deck screens are opened from anywhere; every opener takes the theme's colours for the top bar. */
import type { Card } from '@/model/card';
import type { Deck, DeckId, DeckMode } from '@/model/deck';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import type { ThemeColors } from '@/ui/style/theme';

export interface DeckScreenOptions {
  modal?: boolean;
  /** Stands as subtitle under the investigator's name. */
  title?: string;
  noTitle?: boolean;
  initialMode?: DeckMode;
}

export type GetDeckOptions = (colors: ThemeColors, options: DeckScreenOptions, investigator?: Card) => ScreenOptions;

export type ShowDeckModal = (
  id: DeckId,
  deck: Deck,
  campaignId: string | undefined,
  colors: ThemeColors,
  investigator?: Card,
  initialMode?: DeckMode,
  fromCampaign?: boolean,
) => void;

export interface ShowCardOptions {
  showSpoilers?: boolean;
  deckId?: DeckId;
  tabooSetId?: number;
  backCode?: string;
}

export type ShowCard = (
  componentId: ComponentId,
  code: string,
  card: Card,
  colors: ThemeColors,
  options?: ShowCardOptions,
) => void;

/** How a card belongs to the deck that its count is changed in. */
export type DeckCardControl = 'deck' | 'side' | 'extra' | 'ignore' | 'bonded' | 'special' | 'checklist';

export type ShowCardImage = (componentId: ComponentId, card: Card, colors: ThemeColors) => void;
