/*
 * Shows the section below an investigator's card: parallel versions, buttons that open the
 * available cards, and signature cards. One query for the parallels feeds all three parts. The
 * whole list goes to the card group, while the second button and the signature cards use its first
 * entry.
 */
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useParallelInvestigators } from '@/state/cards/cardQueries';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { CardGroup } from './BondedCardsComponent';
import { SignatureCardsComponent } from './SignatureCardsComponent';

interface InvestigatorInfoProps {
  componentId?: ComponentId;
  /** Other cards show nothing. */
  card: Card;
  width: number;
  /** Opens the cards that an investigator may take. */
  showInvestigatorCards?: (code: string) => void;
}

/** What belongs to an investigator: other versions, the cards for a deck, signature cards. */
export function InvestigatorInfoComponent({ componentId, card, width, showInvestigatorCards }: InvestigatorInfoProps) {
  const { colors, typography } = useStyle();
  // An investigator with an encounter code is left out as well, so it gets neither deckbuilding
  // buttons nor signature cards.
  const isPlayable = card.type_code === 'investigator' && !card.encounter_code;
  // The hook has to run on each render, before the early return, because React needs the same
  // order of hooks. Other cards therefore pass undefined instead of skipping the call.
  const [parallels] = useParallelInvestigators(isPlayable ? card.code : undefined);
  // Undefined when the list is empty; then the second button is absent and the signature cards are
  // looked up for the investigator alone.
  const [parallel] = parallels;
  if (!isPlayable) return null;
  return (
    // long buttons must not make it wider than the window
    <View style={styles.block}>
      <CardGroup componentId={componentId} title={translate`Parallel`} cards={parallels} width={width} />
      <View style={styles.deckbuilding}>
        <View style={[styles.band, { backgroundColor: colors.L20 }]}>
          <Text
            accessibilityRole="header"
            aria-level={2}
            style={[typography.large, typography.center, typography.uppercase]}
          >
            {translate`Deckbuilding`}
          </Text>
        </View>
        <KelmoraButton
          icon="deck"
          title={translate`Show all available cards`}
          onPress={() => showInvestigatorCards?.(card.code)}
        />
        {parallel ? (
          <KelmoraButton
            icon="parallel"
            title={translate`Show all available cards for parallel`}
            onPress={() => showInvestigatorCards?.(parallel.code)}
          />
        ) : null}
      </View>
      <SignatureCardsComponent
        componentId={componentId}
        investigator={card}
        parallelInvestigator={parallel}
        width={width}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%' },
  deckbuilding: { width: '100%', paddingHorizontal: s },
  band: { padding: s, borderRadius: 8 },
});
