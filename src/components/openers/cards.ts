import { translate } from '@/content/i18n/translate';
import type { Customizations } from '@/deck/customizations';
import type { Card } from '@/model/card';
import type { DeckId } from '@/model/deck';
import type { ComponentId, DeckCardControl } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { knownFaction, type ThemeColors } from '@/ui/style/theme';
import { getDeckOptions } from './decks';

/** How cards are opened from anywhere. */

const backButton = (colors: ThemeColors) => ({ topBar: { backTitle: translate`Back`, backColor: colors.M } });

interface ShowCardOptions {
  showSpoilers?: boolean;
  deckId?: DeckId;
  /** What the caller knows of the deck's customizations. */
  initialCustomizations?: Customizations;
  tabooSetId?: number;
  /** Of the card that is shown as the other side. */
  backCode?: string;
}

export function showCard(
  componentId: ComponentId,
  code: string,
  card: Card,
  colors: ThemeColors,
  { showSpoilers = false, backCode, ...options }: ShowCardOptions = {},
): void {
  shell.push(
    componentId,
    'Card',
    { ...options, id: code, back_id: backCode, pack_code: card.pack_code, showSpoilers },
    backButton(colors),
  );
}

export interface ShowCardSwipeOptions {
  /** One for each code, or one for all. */
  controls?: readonly DeckCardControl[] | 'side' | 'extra' | 'checklist';
  /** Those of the cards that the caller has already. */
  initialCards?: readonly Card[];
  showAllSpoilers?: boolean;
  tabooSetId?: number;
  deckId?: DeckId;
  /** Gives the top bar the colour of a deck. */
  investigator?: Card;
  editable?: boolean;
  initialCustomizations?: Customizations;
  /** Also where the counts are not. */
  customizationsEditable?: boolean;
}

/** Opens a list of cards at one of them; the user swipes to the others. */
export function showCardSwipe(
  componentId: ComponentId,
  cardCodes: readonly string[],
  initialIndex: number,
  colors: ThemeColors,
  options: ShowCardSwipeOptions = {},
): void {
  const { controls, initialCards = [], showAllSpoilers = false, investigator, editable = false, ...rest } = options;
  shell.push(
    componentId,
    'Card.Swipe',
    {
      ...rest,
      cardCodes,
      initialIndex,
      initialCards,
      showAllSpoilers,
      whiteNav: !!investigator,
      controls: typeof controls === 'string' ? cardCodes.map(() => controls) : controls,
      editable,
      customizationsEditable: editable || !!options.customizationsEditable,
    },
    investigator ? getDeckOptions(colors, { title: '' }, investigator) : backButton(colors),
  );
}

/** Opens the picture of a card. */
export function showCardImage(componentId: ComponentId, card: Card, colors: ThemeColors): void {
  const white = '#FFFFFF';
  shell.push(
    componentId,
    'Card.Image',
    { id: card.code },
    {
      topBar: {
        backTitle: translate`Back`,
        backColor: white,
        background: colors.faction[knownFaction(card.faction_code)].background,
        title: card.name,
        titleColor: white,
      },
      bottomTabs: { visible: false },
    },
  );
}
