/*
 * Draws an investigator's stats, text and picture as one pressable block whose tap has two
 * possible effects. With a componentId the tap opens the card and the block stays on its front.
 * Without one the tap flips a local state, which swaps the front text for the back text and drops
 * the picture column. That state lives in the component, so a new mount starts at the front again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardTabooTextBlock } from '@/components/cardDetail/CardTabooTextBlock';
import { HealthSanityLine, InvestigatorStatLine } from '@/components/cardDetail/statLines';
import { InvestigatorImage } from '@/components/factions/InvestigatorImage';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { Pressable } from '@/ui/touch/Pressable';

interface InvestigatorSummaryBlockProps {
  investigator: Card;
  /** The version whose back the deck follows. */
  investigatorBack?: Card;
  /** With it a tap opens the card; without it a tap turns the block over. */
  componentId?: ComponentId;
  /**
   * Goes to the picture and to the opened card; the text and stats here come from the investigator
   * as passed in.
   */
  tabooSetId?: number;
  yithian?: boolean;
}

/** The investigator at the top of a deck: values and text. */
export function InvestigatorSummaryBlock(props: InvestigatorSummaryBlockProps) {
  const { investigator, investigatorBack, componentId, tabooSetId, yithian } = props;
  const { colors } = useStyle();
  const [turned, setTurned] = useState(false);
  // Stays undefined while the front is up, and an empty back text counts as none, so the front
  // text is the fallback in both cases.
  const backText = turned ? investigatorBack?.back_text : undefined;
  // The same test on componentId picks the accessibility hint and the flip icon below, so the
  // three have to change together.
  const press = () => {
    if (!componentId) return setTurned(!turned);
    // The code of the back goes along so that the opened card is told which version the deck
    // follows, not just the front's code.
    showCard(componentId, investigator.code, investigator, colors, { tabooSetId, backCode: investigatorBack?.code });
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={componentId ? translate`Opens the card` : translate`Turns the card over`}
      onPress={press}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <View style={styles.columns}>
        <View style={styles.texts}>
          {backText ? (
            <CardTextComponent text={backText} />
          ) : (
            <>
              <InvestigatorStatLine investigator={investigator} />
              {investigator.text ? <CardTextComponent text={investigator.text} /> : null}
            </>
          )}
        </View>
        {turned ? null : (
          <View style={styles.image}>
            <InvestigatorImage
              card={investigator}
              backCard={investigatorBack}
              tabooSetId={tabooSetId}
              yithian={yithian}
              border
            />
            <View style={styles.values}>
              <HealthSanityLine investigator={investigator} />
              {componentId ? null : <AppIcon name="flip_card" size={24} color={colors.M} />}
            </View>
          </View>
        )}
      </View>
      {backText ? null : <CardTabooTextBlock card={investigator} />}
    </Pressable>
  );
}

/**
 * The text column takes the width that the picture leaves, and the whole row once the picture is
 * gone.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  columns: { flexDirection: 'row', gap: s, padding: s },
  texts: { flex: 1 },
  image: { alignItems: 'center', gap: s },
  values: { flexDirection: 'row', alignItems: 'center', gap: s },
});
