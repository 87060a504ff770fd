/*
 * Offers to swap two copies of a card for two randomly drawn upgrades while charging for one. The
 * shown cards are split into those that may be upgraded and the rest, which form the pool for the
 * draw. Confirming the dialog edits the deck's slots and experience adjustment, and the drawn
 * cards then take the place of the button. Nothing is saved here: the changes go into the deck's
 * open edits.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { showCard } from '@/components/openers/cards';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { drawUpgrades, isShrewdCard, upgradeCost } from '@/deck/cardLevels';
import type { Card } from '@/model/card';
import type { DeckId, OpenDeckEdits } from '@/model/deck';
import { random } from '@/platform/random';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useDialog } from '@/ui/dialogs/useDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';

interface ShrewdAnalysisProps {
  componentId: ComponentId;
  id: DeckId;
  /** All levels on the screen, lowest first. */
  shown: readonly Card[];
  edits: OpenDeckEdits;
}

/** Two random upgrades for the price of one, where the deck may do that. */
export function ShrewdAnalysis({ componentId, id, shown, edits }: ShrewdAnalysisProps) {
  const { colors, typography } = useStyle();
  const actions = useDeckEditActions();
  // Kept apart from the edits, because after the swap the slots no longer tell which cards were
  // drawn.
  const [results, setResults] = useState<Card[]>([]);
  const { slots } = edits;
  const bases = shown.filter((card) => isShrewdCard(card, slots));
  // `shown` runs from the lowest level up, so this is the lowest card that qualifies, and the one
  // that gets replaced.
  const [base] = bases;
  const upgrades = shown.filter((card) => !bases.includes(card));
  const [first] = upgrades;

  const upgrade = () => {
    // The draw happens on confirming, not on opening the dialog, so cancelling reveals nothing.
    // With fewer than two picks the deck stays untouched.
    const [pick1, pick2] = drawUpgrades(upgrades, random);
    if (!base || !pick1 || !pick2) return;
    // Each call takes out one copy, and two have to leave to make room for the two picks.
    actions.decDeckSlot(id, base.code);
    actions.decDeckSlot(id, base.code);
    // The same card may be drawn twice; it is then added twice, one copy per pass.
    for (const pick of [pick1, pick2]) actions.incDeckSlot(id, pick.code, pick.deck_limit);
    setResults([pick1, pick2]);
    // Gives back the price of one upgrade, since the deck is charged for both: with an adjustment
    // of 1 and a cost of 3 it becomes 4.
    actions.updateDeckEdits(id, { xpAdjustment: edits.xpAdjustment + upgradeCost(base, pick1) });
  };
  // The text is shown before the draw, so its cost is that of the first possible upgrade. Without
  // a base or an upgrade there is nothing to explain.
  const { dialog, showDialog } = useDialog({
    title: translate`Shrewd Analysis Rule`,
    content:
      base && first ? (
        <View style={styles.paragraphs}>
          {explanation(upgradeCost(base, first), upgrades).map((text) => (
            <Text key={text} style={typography.text}>
              {text}
            </Text>
          ))}
        </View>
      ) : null,
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Upgrade`, onPress: upgrade },
  });

  // Appears only with an upgrade to draw and two copies of a base in the deck. The swap itself
  // removes those copies, so existing results keep the block open.
  if (!results.length && !(first && bases.some(({ code }) => (slots[code] ?? 0) >= 2))) return null;
  // A card drawn twice is listed once, with its count from the deck; a second row would repeat the
  // React key.
  return (
    <View style={styles.block}>
      <CardTextComponent
        text={translate`<b>Shrewd Analysis</b>: If you meet the campaign conditions, you may use Shrewd Analysis to choose both upgrades randomly and only pay for one.\n\n<i>Note: the app handles this by adjusting experience to account for the 'free' upgrade.</i>`}
      />
      {results.length ? (
        <>
          <Text accessibilityRole="header" aria-level={2} style={[typography.large, typography.right]}>
            {translate`Upgrade results`}
          </Text>
          {[...new Set(results)].map((card) => (
            <CardSearchResult
              key={card.code}
              card={card}
              onPress={() => showCard(componentId, card.code, card, colors, { showSpoilers: true })}
              control={{ type: 'count', count: slots[card.code] ?? 0 }}
            />
          ))}
        </>
      ) : (
        <KelmoraButton icon="up" title={translate`Upgrade with Shrewd Analysis`} onPress={showDialog} />
      )}
      {dialog}
    </View>
  );
}

/**
 * Builds the dialog's paragraphs, whose texts also serve as their keys. The number of possible
 * upgrades, not of picks, decides between "choice" and "choices".
 */
function explanation(xpCost: number, upgrades: readonly Card[]): string[] {
  // The subname is preferred because upgrades of one card can share a name; a missing or empty
  // subname falls back to the name.
  const upgradeCards = upgrades.map(({ subname, name }) => `\t- ${subname || name}`).join('\n');
  return [
    translatePlural(
      pluralMessageId`This upgrade will cost ${xpCost} experience.`,
      `This upgrade will cost ${xpCost} experience.`,
      xpCost,
    ),
    translatePlural(
      pluralMessageId`Two random cards will be chosen among the following choice:\n\n${upgradeCards}`,
      `Two random cards will be chosen among the following choices:\n\n${upgradeCards}`,
      upgrades.length,
    ),
    translate`You can edit your collection under Settings to adjust the eligible choices.`,
  ];
}

const styles = StyleSheet.create({
  block: { padding: m, width: '100%' },
  paragraphs: { padding: s, gap: s },
});
