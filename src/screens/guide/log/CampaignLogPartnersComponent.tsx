/*
 * Draws a row for each partner that the guide lists, combining the guide's description, the
 * partner's card and what the campaign log has recorded. All cards are looked up in one query, and
 * a spinner replaces the whole list until it is done. The row gets its name and picture from the
 * guide as well, so a partner without a card is still listed.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { TraumaIconPile } from '@/components/investigators/TraumaSummary';
import type { GuideLogPartner } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useCardMap } from '@/state/cards/cardQueries';
import { AppIcon } from '@/ui/icons/AppIcon';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface PartnersProps {
  sectionId: string;
  partners: readonly GuideLogPartner[];
  campaignLog: GuidedCampaignLog;
  width: number;
}

/** Those who travel with the investigators, and what has become of them. */
export function CampaignLogPartnersComponent({ sectionId, partners, campaignLog, width }: PartnersProps) {
  // Keeps the same array from one render to the next while `partners` is unchanged, so the card
  // query is not handed a new list each time.
  const codes = useMemo(() => partners.map(({ code }) => code), [partners]);
  const [cards, loading] = useCardMap(codes, 'encounter');
  if (loading) return <LoadingSpinner inline />;
  return partners.map((partner) => {
    const { code, name, description, img, img_offset } = partner;
    // The defaults serve a partner for whom nothing is recorded: no trauma and no marks.
    const { physical = 0, mental = 0, storyAssets = [] } = campaignLog.traumaAndCardData(code);
    // An eliminated partner keeps the marks but loses the trauma icons.
    const eliminated = campaignLog.hasPartnerStatus(sectionId, partner, 'eliminated');
    return (
      <CompactInvestigatorRow
        key={code}
        {...{ name, description, eliminated, width }}
        investigator={cards[code]}
        hideImage={!cards[code]}
        dozovozOrareImg={img}
        imageOffset={img_offset}
      >
        <View style={styles.state}>
          <PartnerMarks marks={storyAssets} />
          {eliminated ? null : <TraumaIconPile whiteText physical={physical} mental={mental} />}
        </View>
      </CompactInvestigatorRow>
    );
  });
}

/**
 * The entity mark outranks the others: resolute, mia and the_entity together show only "The
 * Entity", while resolute and mia show the icon and "MIA". The safe mark merely strikes "MIA"
 * through, and shows nothing without it.
 */
function PartnerMarks({ marks }: { marks: readonly string[] }) {
  const { typography } = useStyle();
  const look = [typography.gameFont, typography.white];
  if (marks.includes('the_entity')) return <Text style={look}>{translate`The Entity`}</Text>;
  return (
    <>
      {marks.includes('resolute') ? (
        <NamedPicture label={translate`Resolute`}>
          <AppIcon name="check_on_check" size={40} color={COLORS.white} />
        </NamedPicture>
      ) : null}
      {marks.includes('mia') ? (
        <Text style={[look, marks.includes('safe') && [typography.strike, styles.over]]}>{translate`MIA`}</Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', alignItems: 'center', gap: s },
  over: { opacity: 0.6 },
});
