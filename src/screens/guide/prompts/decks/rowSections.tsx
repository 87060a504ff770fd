/*
 * Draws the trauma counters, the experience block and the list of campaign cards inside a deck
 * row. None of them keeps state: the numbers come from the campaign log, the share and the row's
 * adjustments. A step on a counter goes back to the row as a changed adjustment and returns with
 * the next render. Without a handler the same parts show a finished row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { DeckSlotHeader } from '@/components/cardList/DeckSlotHeader';
import { hadXpString } from '@/components/decks/xpStrings';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import { cardsIn, type Share } from '@/deck/share';
import type { Card } from '@/model/card';
import { getHealth, getSanity } from '@/model/cardAccessors';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { AppIcon } from '@/ui/icons/AppIcon';
import { HealthSanityIcon } from '@/ui/icons/HealthSanityIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { InputCounterRow } from '../counters/InputCounterRow';
import { Stepper } from '../counters/Stepper';
import type { DeckRow } from './useDeckRows';
import { useKnownCards } from './useKnownCards';

/** The parts that the rows of an upgrade and of a mere save share. */

export function TraumaSection({ row, saving }: { row: DeckRow; saving: boolean }) {
  const { campaignLog: log } = useScenarioStepValue();
  const { investigator, adjustments, editable, adjust } = row;
  const { code } = investigator;
  // Health and sanity are worked out from what the log records for the investigator, so
  // adjustments that aren't saved yet don't move the maximum of the counters.
  const now = log.traumaAndCardData(code);
  // Adds three layers: the trauma from before, what the log has changed since, and the players'
  // adjustment. With 1 before, 1 from the story and an adjustment of -1, the change is 0 and the
  // total 1. Only the adjustment is written by a step, and it builds on the old value that adjust
  // hands in.
  const counter = (kind: 'physical' | 'mental') => {
    const change = (log.traumaChanges(code)[kind] ?? 0) + adjustments[kind];
    return {
      change,
      total: (log.baseTrauma(code)[kind] ?? 0) + change,
      disabled: saving,
      onStep: editable ? (by: number) => adjust((old) => ({ [kind]: old[kind] + by })) : undefined,
    };
  };
  return (
    <>
      <InputCounterRow
        {...counter('physical')}
        bottomBorder
        icon={<HealthSanityIcon type="health" />}
        title={translate`Physical`}
        max={getHealth(investigator, now)}
      />
      <InputCounterRow
        {...counter('mental')}
        icon={<HealthSanityIcon type="sanity" size={20} />}
        title={translate`Mental`}
        max={getSanity(investigator, now)}
      />
    </>
  );
}

interface XpBlockProps {
  icon: string;
  xp: number;
  had: number;
  /**
   * Gets the new total, not a step; the caller takes off what was earned. Leaving it out makes the
   * block read-only.
   */
  onChange?: (xp: number) => void;
  disabled?: boolean;
}

export function XpBlock({ icon, xp, had, onChange, disabled }: XpBlockProps) {
  const { colors, typography } = useStyle();
  const title = translate`Earned XP:`;
  // May be empty, and then no second line is drawn under the title.
  const note = hadXpString(had);
  // The plus sign is added only to a read-only value of zero or more, such as +3. Negative values
  // and editable ones are left to the stepper to print.
  return (
    <View style={[styles.xp, { backgroundColor: colors.L20, borderColor: colors.upgrade }]}>
      <AppIcon name={icon} size={32} color={colors.upgrade} />
      <View style={styles.title}>
        <Text style={typography.large}>{title}</Text>
        {note ? <Text style={[typography.small, typography.light]}>{note}</Text> : null}
      </View>
      <Stepper
        label={title}
        value={xp}
        text={!onChange && xp >= 0 ? `+${xp}` : undefined}
        onChange={onChange}
        disabled={disabled}
      />
    </View>
  );
}

export function useCardOpening(componentId: ComponentId): (card: Card) => void {
  const { colors } = useStyle();
  // Spoilers are shown because these cards already belong to the campaign's story for the players.
  return (card) => showCard(componentId, card.code, card, colors, { showSpoilers: true });
}

interface CampaignCardsProps {
  componentId: ComponentId;
  share: Share;
  /** Further rows under the same heading. */
  more?: ReactNode[];
}

/** What the story has given and taken that isn't in the deck yet. */
export function CampaignCards({ componentId, share, more = [] }: CampaignCardsProps) {
  // Counts by card code. They are differences, so a card that the story took away has a negative
  // one, and the rows show them in delta mode.
  const changes = cardsIn(share);
  const cards = useKnownCards(Object.keys(changes)).sort((a, b) => a.name.localeCompare(b.name));
  const open = useCardOpening(componentId);
  // The heading appears as soon as either list has a row, so story cards that the players set
  // themselves keep it even when the share holds no cards.
  if (!cards.length && !more.length) return null;
  return (
    <>
      <DeckSlotHeader first title={translate`Campaign cards`} />
      {cards.map((card) => (
        <CardSearchResult
          key={card.code}
          card={card}
          noBorder
          noSidePadding
          onPress={open}
          control={{ type: 'count', count: changes[card.code] ?? 0, deltaCountMode: true }}
        />
      ))}
      {more}
    </>
  );
}

/**
 * The title takes all the width that is left, which keeps the stepper at the far edge however long
 * the note is.
 */
const styles = StyleSheet.create({
  xp: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    minHeight: 52,
    marginVertical: xs,
    paddingVertical: xs,
    paddingHorizontal: s,
    borderWidth: 1,
    borderRadius: 8,
  },
  title: { flex: 1 },
});
