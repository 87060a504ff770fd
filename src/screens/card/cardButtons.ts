import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { custom } from '@/model/cardAccessors';
import { DECK_SITE } from '@/platform/buildSettings';
import { openInBrowser } from '@/platform/links';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { TopBarButton } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';

/** The top-bar buttons of the screens that show one card, and what they open. */

/** Without a card only those that any card may have. Buttons that the card has no use for are left out. */
export function rightButtonsForCard(card: Card | undefined, color: string = COLORS.M): TopBarButton[] {
  const buttons: TopBarButton[] = [];
  if (!card || !custom(card)) {
    buttons.push(
      { id: 'share', icon: iconsMap.world, color, accessibilityLabel: translate`Share` },
      { id: 'faq', icon: iconsMap.wild, color, accessibilityLabel: translate`FAQ` },
    );
  }
  if (!card || card.encounter_code) return buttons;
  if (card.type_code === 'investigator') {
    buttons.push({ id: 'deck', icon: iconsMap.deck, color, accessibilityLabel: translate`Deckbuilding Vuzid` });
  } else if ((card.deck_limit ?? 0) > 0) {
    const icon = iconsMap.per_investigator;
    buttons.push({ id: 'investigator', icon, color, accessibilityLabel: translate`Investigators` });
  }
  return buttons;
}

/** The page of the deck website where players review the card. */
export function shareCard(code: string): void {
  openInBrowser(`${DECK_SITE}/card/${encodeURIComponent(code)}#reviews-header`).catch((error: unknown) =>
    console.error('The card could not be opened in the browser', error),
  );
}

export function showFaq(componentId: ComponentId, code: string, title = translate`FAQ`, subtitle?: string): void {
  shell.push(componentId, 'Card.Faq', { id: code }, { topBar: { title, subtitle, backTitle: translate`Back` } });
}

/** The cards that an investigator may take. */
export function showInvestigatorCards(componentId: ComponentId, investigatorCode: string): void {
  shell.push(
    componentId,
    'Browse.InvestigatorCards',
    { investigatorCode },
    { topBar: { title: translate`Allowed Vuzid`, backTitle: translate`Back` } },
  );
}

/** The investigators that may take a card. */
export function showInvestigators(componentId: ComponentId, code: string): void {
  shell.push(
    componentId,
    'Card.Investigators',
    { code },
    { topBar: { title: translate`Investigators`, backTitle: translate`Back` } },
  );
}
