/*
 * Lists corrections to encounter cards, each under the name and numbers of the cards it concerns.
 * The codes of all errata are looked up together, and errataGroups then splits each erratum by
 * card name. An erratum for cards of two names thus gives two blocks with the same text, and one
 * whose cards are all unknown gives none.
 */
import { useMemo } from 'react';
import { Text, View } from 'react-native';
import { guideTopBar } from '@/components/guide/openers';
import { translate } from '@/content/i18n/translate';
import { useCardMap } from '@/state/cards/cardQueries';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { spacingStyles } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { GuidePage, RuledBlock } from '../GuidePage';
import { errataGroups } from './errataGroups';

/** Corrections to the encounter cards of a scenario. */
export function EncounterCardErrataView({ errata }: PropsOf<'Guide.CardErrata'>) {
  const { colors, fontScale, typography } = useStyle();
  // Kept between renders, so the lookup gets the same array for as long as errata is the same.
  const codes = useMemo(() => errata.flatMap(({ code }) => code), [errata]);
  const [cards, loading] = useCardMap(codes, 'encounter');
  // Codes without a card are dropped silently further down, so a page drawn before the cards
  // arrive would lack entries.
  if (loading) return <LoadingSpinner large />;
  return (
    <GuidePage>
      {errata.flatMap(({ code, text }) =>
        errataGroups(code, cards).map(({ name, glyph, positions }) => (
          <RuledBlock key={`${name} ${positions} ${text}`}>
            <View style={spacingStyles.paddingSideM}>
              <Text accessibilityRole="header" aria-level={2} style={[typography.text, typography.bold]}>
                {`${name} (`}
                {glyph ? <EncounterIcon encounter_code={glyph} size={16 * fontScale} color={colors.darkText} /> : null}
                {`\u00a0${positions})`}
              </Text>
              <CampaignGuideTextComponent text={text} />
            </View>
          </RuledBlock>
        )),
      )}
    </GuidePage>
  );
}
EncounterCardErrataView.options = () => guideTopBar(translate`Encounter Card Errata`);
