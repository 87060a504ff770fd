/*
 * Keeps the navigation bar of an open deck in step with the deck's mode and edits. One effect
 * builds a look for each mode, picks the current one and merges title, colours and buttons into
 * the screen's options. The hook draws nothing, returns nothing and handles no presses; the
 * buttons carry only ids.
 */
import { useEffect } from 'react';
import type { ParsedDeckResults } from '@/components/decks/useParsedDeck';
import { translate } from '@/content/i18n/translate';
import { factionCode } from '@/model/cardAccessors';
import type { DeckMode } from '@/model/deck';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions, TopBarButton } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { knownFaction } from '@/ui/style/theme';
import type { SaveDialog } from './useSaveDialog';

interface Look {
  title: string | undefined;
  color: string;
  background: string;
  statusBar: 'light' | 'dark';
}

/** The top bar tells by title and colour whether the deck is viewed, edited or upgraded. */
export function useDeckTopBar(
  { componentId, title, subtitle, modal }: PropsOf<'Deck'>,
  { deck, deckEdits, parsedDeck, cardsMissing }: ParsedDeckResults,
  { mode, hasPendingEdits }: Pick<SaveDialog, 'mode' | 'hasPendingEdits'>,
): void {
  const { colors, darkMode } = useStyle();
  // The fallback is by `||`, so an empty name counts as none: with `nameChange` '' and a deck
  // called 'Night', the subtitle is 'Night'.
  const name = deckEdits?.nameChange || deck?.name || subtitle;
  const investigator = parsedDeck?.investigator;
  const faction = investigator && factionCode(investigator);
  useEffect(() => {
    // The colour of the view look depends on the faction, so nothing is merged before the
    // investigator is known. `faction` is a dependency, so the effect runs again when it arrives.
    if (!faction) return;
    // The `Record` type makes a new `DeckMode` a type error until it has a look here.
    const looks: Record<DeckMode, Look> = {
      view: {
        title,
        color: '#FFFFFF',
        background: colors.faction[knownFaction(faction)].background,
        statusBar: 'light',
      },
      edit: {
        title: translate`Editing deck`,
        color: COLORS.L30,
        background: darkMode ? COLORS.D20 : COLORS.D10,
        statusBar: 'light',
      },
      upgrade: {
        title: translate`Upgrading deck`,
        color: COLORS.D30,
        background: colors.upgrade,
        statusBar: 'dark',
      },
    };
    const look = looks[mode];
    const back: TopBarButton = isIOS
      ? { id: 'back', text: translate`Done`, color: look.color }
      : { id: 'androidBack', icon: iconsMap['arrow-left'], color: look.color, accessibilityLabel: translate`Back` };
    const options: ScreenOptions = {
      statusBar: { style: look.statusBar },
      topBar: {
        title: look.title,
        titleColor: look.color,
        subtitle: name,
        subtitleColor: look.color,
        background: look.background,
        // the system's own button doesn't ask what becomes of unsaved changes
        leftButtons: modal || hasPendingEdits ? [back] : [],
        // there is nothing to do with a deck of unknown cards
        rightButtons: cardsMissing
          ? []
          : [{ id: 'menu', icon: iconsMap.menu, color: look.color, accessibilityLabel: translate`Menu` }],
      },
    };
    // Both button lists are passed on each merge, as empty arrays too, so that a back button shown
    // for unsaved changes doesn't linger after they are saved.
    shell.mergeOptions(componentId, options);
  }, [componentId, faction, mode, name, colors, darkMode, title, modal, cardsMissing, hasPendingEdits]);
}
