/*
 * Shows the bless and curse counts as two buttons that open one shared dialog. Taps in the dialog
 * gather as differences in local state, and closing it writes both totals through
 * `moves.setBlessCurse`. The hook returns the buttons and the dialog separately, and the caller
 * has to render both.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { tokensLabel } from '@/components/chaosBag/ChaosBagLine';
import { translate } from '@/content/i18n/translate';
import { MAX_BLESS_CURSE } from '@/model/chaosBagMoves';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useDialog } from '@/ui/dialogs/useDialog';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';
import type { BagOnTable } from '../useChaosBag';

const KINDS = ['bless', 'curse'] as const;
type Kind = (typeof KINDS)[number];
const NONE = { bless: 0, curse: 0 };

/** How many bless and curse tokens are in play, and the dialog that changes that when it closes. */
export function useBlessCurse({ results, moves }: BagOnTable): [buttons: ReactNode, dialog: ReactNode] {
  const { typography } = useStyle();
  // The shared counts as they are now. The buttons outside the dialog show these, so a change
  // appears there only once it has been written.
  const stored = { bless: results.blessTokens, curse: results.curseTokens };
  // Only by how much was changed here: another player may change the counts meanwhile.
  const [added, setAdded] = useState(NONE);
  // Worked out from the latest stored count: with 3 stored and 2 added here it gives 5, and if
  // another player makes the stored count 4 meanwhile, it gives 6. The result is held between 0
  // and `MAX_BLESS_CURSE`.
  const countOf = (kind: Kind) => Math.min(Math.max(stored[kind] + added[kind], 0), MAX_BLESS_CURSE);
  const add = (kind: Kind, count: number) => setAdded({ ...added, [kind]: added[kind] + count });
  // Dismissing is what saves. The differences are cleared right after the write, or they would be
  // added a second time on top of the new stored counts. In the counters, `min` is the number of
  // sealed tokens of that kind: with 2 bless tokens sealed, the count can't be taken below 2.
  const { dialog, showDialog } = useDialog({
    title: translate`Bless / Curse`,
    dismiss: {
      onPress: () => {
        moves.setBlessCurse(countOf('bless'), countOf('curse'));
        setAdded(NONE);
      },
    },
    content: (
      <View style={styles.counters}>
        {KINDS.map((kind) => (
          <PlusMinusButtons
            key={kind}
            label={tokensLabel([kind])}
            dialogStyle
            large
            count={countOf(kind)}
            min={results.sealedTokens.filter(({ icon }) => icon === kind).length}
            max={MAX_BLESS_CURSE}
            onIncrement={() => add(kind, 1)}
            onDecrement={() => add(kind, -1)}
          >
            <View style={styles.count}>
              <Text style={[typography.counter, typography.right, styles.number]}>
                {countOf(kind) ? `${countOf(kind)}×` : '0'}
              </Text>
              <ChaosToken iconKey={kind} size="tiny" />
            </View>
          </PlusMinusButtons>
        ))}
      </View>
    ),
  });
  // The array is rendered as a list of children, so the view carries a key of its own.
  return [
    <View key="blessCurse" style={styles.buttons}>
      {KINDS.map((kind) => (
        <BlessCurseButton key={kind} kind={kind} count={stored[kind]} onPress={showDialog} />
      ))}
    </View>,
    dialog,
  ];
}

/**
 * The count stands in the spoken label as well, since the picture alone says neither the kind nor
 * the number.
 */
function BlessCurseButton({ kind, count, onPress }: { kind: Kind; count: number; onPress: () => void }) {
  const { colors, typography } = useStyle();
  return (
    <RippleTouchable
      accessibilityLabel={`${tokensLabel([kind])} ×${count}`}
      rippleColor={colors.L20}
      onPress={onPress}
      style={[styles.button, { borderColor: colors.tokenFill[kind] }]}
    >
      <Text style={typography.counter}>×{count}</Text>
      <View style={[styles.disc, { backgroundColor: colors.tokenFill[kind] }]}>
        <KelmoraIcon name={kind} size={28} color={colors.L30} />
      </View>
    </RippleTouchable>
  );
}

const styles = StyleSheet.create({
  counters: { alignItems: 'center', gap: m, padding: s },
  count: { flexDirection: 'row', alignItems: 'center', gap: s, paddingRight: m },
  number: { minWidth: 48 },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: m, paddingVertical: s },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    padding: xs,
    paddingLeft: m,
    borderWidth: 1,
    borderRadius: 28,
  },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
