/*
 * Lists the weaknesses from the packs of a campaign's weakness set, each with a quantity control
 * for the copies dealt. The counts shown come from useCampaign, while a press goes through
 * countChanged to the campaign writer, which updates assignedCards.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useWeaknessCards } from '@/state/cards/playerCards';
import { changeSlots, type SlotActions, type SlotsChange } from '@/ui/hooks/useSlots';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';

/** The screen "Dialog.CampaignEditWeakness": how many copies of each weakness a campaign has dealt. */
export function CampaignEditWeaknessDialog({ componentId, campaignId }: PropsOf<'Dialog.CampaignEditWeakness'>) {
  const { backgroundStyle, colors, typography } = useStyle();
  const weaknessSet = useCampaign(campaignId)?.weaknessSet;
  const weaknessCards = useWeaknessCards(false);
  const writer = useCampaignWriter(campaignId);
  // Depends on the writer alone: update hands in the set to change, so no render's weaknessSet is
  // captured and the object stays the same as long as the writer does. The spread keeps the rest
  // of the set, such as packCodes.
  const countChanged = useMemo((): SlotActions => {
    const change = (how: SlotsChange) =>
      void writer.update('weaknessSet', (set) => ({
        ...set,
        assignedCards: changeSlots(set.assignedCards, {}, false, how),
      }));
    return {
      setSlot: (code, value) => change({ type: 'set-slot', code, value }),
      incSlot: (code, max) => change({ type: 'inc-slot', code, max }),
      decSlot: (code) => change({ type: 'dec-slot', code }),
    };
  }, [writer]);
  if (!weaknessSet || !weaknessCards) return <LoadingSpinner />;

  // A card whose pack is not in the set is left out, even if assignedCards holds a count for it.
  const cards = Object.values(weaknessCards).filter((card) => weaknessSet.packCodes.includes(card.pack_code));
  // A card missing from assignedCards counts as 0, and one without a quantity gets a limit of 0.
  return (
    <ScrollView style={backgroundStyle}>
      {cards.map((card) => (
        <CardSearchResult
          key={card.code}
          card={card}
          onPress={() => showCard(componentId, card.code, card, colors, { showSpoilers: false })}
          control={{
            type: 'quantity',
            count: weaknessSet.assignedCards[card.code] ?? 0,
            limit: card.quantity ?? 0,
            countChanged,
            showZeroCount: true,
          }}
        />
      ))}
      {cards.length ? null : (
        <Text style={[typography.text, typography.center, styles.none]}>
          {translate`The packs of this campaign's weakness set hold no weaknesses.`}
        </Text>
      )}
    </ScrollView>
  );
}

// A function, so that translate runs when the options are asked for and not when the module loads.
CampaignEditWeaknessDialog.options = (): ScreenOptions => ({
  topBar: { title: translate`Available weaknesses`, backTitle: translate`Back` },
});

const styles = StyleSheet.create({ none: { padding: m } });
