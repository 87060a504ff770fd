/*
 * Shows an amount of experience under a section header, with a note on what the deck has had and,
 * if `onChange` is given, buttons to alter it. The row keeps no state: a press reports the new
 * amount, and the parent must pass it back as `xp` for the figure to change.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { hadXpString } from '@/components/decks/xpStrings';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';

interface XpRowProps {
  investigator: Card;
  xp: number;
  /** What the deck has had already. */
  had: number;
  /** Without it the amount is only shown. */
  onChange?: (xp: number) => void;
}

/** The experience that a scenario earned an investigator. */
export function XpRow({ investigator, xp, had, onChange }: XpRowProps) {
  const { borderStyle, typography } = useStyle();
  // Serves both as the header and as the label of the buttons, so the two can't drift apart.
  const title = translate`Experience points`;
  // An empty note leaves its line out altogether.
  const note = hadXpString(had);
  // A plus sign is put before 0 and above, while a negative number brings its own sign: 3 shows as
  // +3, 0 as +0 and -2 as -2. No lower bound is set here, so a minus press at 0 would report -1.
  return (
    <>
      <CardSectionHeader investigator={investigator} section={{ superTitle: title }} />
      <View style={[styles.row, borderStyle]}>
        <View style={styles.figure}>
          <Text style={typography.large}>{xp < 0 ? xp : `+${xp}`}</Text>
          {note ? <Text style={[typography.small, typography.light]}>{note}</Text> : null}
        </View>
        {onChange ? (
          <PlusMinusButtons
            dialogStyle
            hideDisabledMinus
            label={title}
            count={xp}
            onIncrement={() => onChange(xp + 1)}
            onDecrement={() => onChange(xp - 1)}
          >
            <View style={styles.gap} />
          </PlusMinusButtons>
        ) : null}
      </View>
    </>
  );
}

/**
 * The minimum height keeps the row from shrinking when it has no buttons or note.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: xs,
    paddingLeft: m,
    paddingRight: s,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  figure: { flexShrink: 1 },
  gap: { width: m },
});
