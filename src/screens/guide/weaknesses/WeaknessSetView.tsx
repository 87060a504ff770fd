/*
 * Shows the pack choice for a campaign's basic weaknesses and, below it, a row for each
 * investigator with those they hold. The packs come from the campaign's stored weakness set and
 * are written back through the campaign writer. Who holds what is worked out at each drawing by
 * heldWeaknesses, from the weakness cards, the latest deck and the processed campaign log. The
 * rows keep nothing but whether they are open.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { WeaknessSetBlock } from '@/components/campaigns/WeaknessSetBlock';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { AnimatedCompactInvestigatorRow } from '@/components/factions/AnimatedCompactInvestigatorRow';
import { CampaignErrorView } from '@/components/guide/CampaignErrorView';
import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useWeaknessCards } from '@/state/cards/playerCards';
import { reportThrown } from '@/state/failures';
import { useProcessedCampaign } from '@/state/guide/guide';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { type HeldWeakness, heldWeaknesses, withPack } from './heldWeaknesses';

/** The packs from which a guided campaign draws its basic weaknesses, and who holds which. */
export const WeaknessSetView = withCampaignGuideContext(({ componentId }: PropsOf<'Guide.WeaknessSet'>) => {
  const { backgroundStyle } = useStyle();
  const { campaignId, campaignGuide, campaignState, campaignInvestigators, latestDecks, weaknessSet } =
    useCampaignGuideValue();
  const writer = useCampaignWriter(campaignId);
  // The campaign has to be processed first, as its log tells what an investigator without a deck
  // was given.
  const [processed, error] = useProcessedCampaign(campaignGuide, campaignState);
  const weaknessCards = useWeaknessCards(true);
  // An error is shown only if there is no processed campaign; with neither, the work is still
  // going on.
  if (!processed) return error ? <CampaignErrorView message={error} /> : <LoadingSpinner large />;
  // The pack change is made on the set that the writer passes in, not on the one drawn here, so it
  // builds on what is stored at that moment. A failed write is reported and not thrown.
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      <WeaknessSetBlock
        componentId={componentId}
        packCodes={weaknessSet.packCodes}
        onPackCheck={(pack, value) =>
          writer.update('weaknessSet', (set) => withPack(set, pack, value)).catch(reportThrown)
        }
      />
      {campaignInvestigators.map((investigator) => {
        const { code } = investigator;
        // Stays undefined until the weakness cards are loaded, which the row tells apart from an
        // empty list. An investigator without a deck passes undefined, and the campaign log counts
        // instead.
        const held =
          weaknessCards &&
          heldWeaknesses(
            Object.values(weaknessCards),
            latestDecks[code]?.deck,
            processed.campaignLog.traumaAndCardData(code),
          );
        return <InvestigatorWeakness key={code} investigator={investigator} held={held} />;
      })}
    </ScrollView>
  );
});

/**
 * Three cases: without a list yet the row shows a spinner, with an empty one a sentence, otherwise
 * the cards with their counts.
 */
function InvestigatorWeakness({ investigator, held }: { investigator: Card; held?: HeldWeakness[] }) {
  const { typography, width } = useStyle();
  // Each row has its own state, so several can be open at once, and all start closed.
  const [open, setOpen] = useState(false);
  // The width leaves out the page's padding on both sides. The last card goes without a border, as
  // nothing follows it.
  return (
    <AnimatedCompactInvestigatorRow
      investigator={investigator}
      width={width - 2 * s}
      open={open}
      toggleOpen={() => setOpen(!open)}
    >
      {held ? null : <LoadingSpinner inline />}
      {held?.length === 0 ? (
        <Text style={[typography.text, typography.light, styles.none]}>{translate`No basic weaknesses`}</Text>
      ) : null}
      {held?.map(({ card, count }, index) => (
        <CardSearchResult
          key={card.code}
          card={card}
          control={{ type: 'count', count }}
          backgroundColor="transparent"
          noBorder={index === held.length - 1}
        />
      ))}
    </AnimatedCompactInvestigatorRow>
  );
}

const styles = StyleSheet.create({
  page: { gap: s, padding: s, paddingBottom: l },
  none: { paddingHorizontal: s, paddingBottom: s },
});
