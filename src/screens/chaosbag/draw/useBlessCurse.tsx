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

/** How many bless and curse tokens are in play, and the dialog that changes that when it closes. */
export function useBlessCurse({ results, moves }: BagOnTable): [buttons: ReactNode, dialog: ReactNode] {
  const { typography } = useStyle();
  const stored = { bless: results.blessTokens, curse: results.curseTokens };
  // Only what was changed here: another player may change the other count meanwhile.
  const [changed, setChanged] = useState<Partial<typeof stored>>({});
  const counts = { ...stored, ...changed };
  const { dialog, showDialog } = useDialog({
    title: translate`Bless / Curse`,
    dismiss: {
      onPress: () => {
        moves.setBlessCurse(counts.bless, counts.curse);
        setChanged({});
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
            count={counts[kind]}
            min={results.sealedTokens.filter(({ icon }) => icon === kind).length}
            max={MAX_BLESS_CURSE}
            onIncrement={() => setChanged({ ...changed, [kind]: counts[kind] + 1 })}
            onDecrement={() => setChanged({ ...changed, [kind]: counts[kind] - 1 })}
          >
            <View style={styles.count}>
              <Text style={[typography.counter, typography.right, styles.number]}>
                {counts[kind] ? `${counts[kind]}×` : '0'}
              </Text>
              <ChaosToken iconKey={kind} size="tiny" />
            </View>
          </PlusMinusButtons>
        ))}
      </View>
    ),
  });
  return [
    <View key="blessCurse" style={styles.buttons}>
      {KINDS.map((kind) => (
        <BlessCurseButton key={kind} kind={kind} count={stored[kind]} onPress={showDialog} />
      ))}
    </View>,
    dialog,
  ];
}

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
