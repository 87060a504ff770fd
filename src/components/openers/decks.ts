/*
 * Builds the navigation options for deck screens and opens those screens with them.
 * `getDeckOptions` serves the deck modal, the charts and the draw simulator, and can switch to the
 * upgrade colours; `getDeckEditOptions` is the plainer set on which the upgrade screen builds.
 * Both take the background from the investigator's faction by way of `knownFaction`, which also
 * accepts a missing code.
 */
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import type { Deck, DeckId, DeckMode } from '@/model/deck';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions, TopBarButton } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isIOS } from '@/ui/style/device';
import { knownFaction, type ThemeColors } from '@/ui/style/theme';

/** How deck screens are opened from anywhere. Their top bar has the colour of the investigator's class. */

interface DeckScreenOptions {
  /**
   * Adds a button at the left of the top bar; without it the list of left buttons is empty.
   */
  modal?: boolean;
  /** Stands as subtitle under the investigator's name. */
  title?: string;
  /** The screen sets its title itself. */
  noTitle?: boolean;
  /**
   * Only `upgrade` changes the look; the other modes get the class colour.
   */
  initialMode?: DeckMode;
}

export function getDeckOptions(
  colors: ThemeColors,
  { modal, title, noTitle, initialMode }: DeckScreenOptions,
  investigator?: Card,
): ScreenOptions {
  const upgrading = initialMode === 'upgrade';
  // Text and buttons turn dark in upgrade mode, and the status bar below has to switch with them
  // to match the upgrade background.
  const color = upgrading ? COLORS.D30 : '#FFFFFF';
  const background = upgrading ? colors.upgrade : colors.faction[knownFaction(investigator?.faction_code)].background;
  // The button's id differs by platform, so whatever handles the press has to know both `back` and
  // `androidBack`.
  const back: TopBarButton = isIOS
    ? { id: 'back', text: translate`Done`, color }
    : {
        id: 'androidBack',
        icon: iconsMap['arrow-left'],
        text: translate`Back`,
        accessibilityLabel: translate`Back`,
        color,
      };
  // With `noTitle` the four title keys are left out altogether instead of being set to undefined,
  // so these options carry nothing that competes with the screen's own title.
  return {
    statusBar: { style: upgrading ? 'dark' : 'light' },
    modal: { presentation: isIOS ? 'fullScreen' : 'overCurrentContext' },
    topBar: {
      background,
      backTitle: translate`Back`,
      backColor: color,
      leftButtons: modal ? [back] : [],
      ...(noTitle
        ? undefined
        : { title: investigator?.name ?? translate`Deck`, titleColor: color, subtitle: title, subtitleColor: color }),
    },
    bottomTabs: { visible: false },
  };
}

/** For the screens that change an open deck. */
export function getDeckEditOptions(colors: ThemeColors, title: string, investigator?: Card): ScreenOptions {
  // White is fixed here because these options have no upgrade colours, not even for the upgrade
  // screen.
  const white = '#FFFFFF';
  const { background } = colors.faction[knownFaction(investigator?.faction_code)];
  return {
    statusBar: { style: 'light' },
    topBar: { title, titleColor: white, backTitle: translate`Back`, backColor: white, background },
  };
}

export function showDeckModal(
  id: DeckId,
  deck: Deck,
  campaignId: CampaignId | undefined,
  colors: ThemeColors,
  investigator?: Card,
  initialMode?: DeckMode,
): void {
  // The names go in twice: as props for the screen itself and as options for the top bar.
  // `initialMode` is doubled too, so that the bar's colours fit the mode in which the deck opens.
  shell.showModal(
    'Deck',
    {
      id,
      modal: true,
      campaignId,
      title: investigator?.name ?? translate`Deck`,
      subtitle: deck.name,
      initialMode,
    },
    getDeckOptions(colors, { modal: true, title: deck.name, initialMode }, investigator),
  );
}

/** From a deck's own screen the new version opens afterwards; from a campaign's, that screen comes back. */
export function showDeckUpgrade(
  componentId: ComponentId,
  id: DeckId,
  campaignId: CampaignId | undefined,
  colors: ThemeColors,
  investigator: Card,
  showNewDeck = false,
): void {
  // The top bar is taken apart and merged by hand, since a new `topBar` after the spread would
  // replace the whole object and lose its title and colours.
  const { topBar, ...options } = getDeckEditOptions(
    colors,
    showNewDeck ? translate`Upgrade Deck` : translate`Upgrade`,
    investigator,
  );
  shell.push(
    componentId,
    'Deck.Upgrade',
    { id, campaignId, showNewDeck },
    { ...options, topBar: { ...topBar, subtitle: investigator.name, subtitleColor: '#FFFFFF' } },
  );
}

export function showCardCharts(componentId: ComponentId, parsedDeck: ParsedDeck, colors: ThemeColors): void {
  // "Charts" becomes the subtitle, as the title is the investigator's name.
  shell.push(
    componentId,
    'Deck.Charts',
    { parsedDeck },
    getDeckOptions(colors, { title: translate`Charts` }, parsedDeck.investigator),
  );
}

export function showDrawSimulator(componentId: ComponentId, parsedDeck: ParsedDeck, colors: ThemeColors): void {
  // Only the slots and customizations go to the simulator; the investigator just colours and names
  // the bar.
  const { slots, customizations, investigator } = parsedDeck;
  shell.push(
    componentId,
    'Deck.DrawSimulator',
    { slots, customizations },
    getDeckOptions(colors, { title: translate`Draw Simulator` }, investigator),
  );
}
