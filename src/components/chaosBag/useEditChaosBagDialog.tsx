/*
 * Edits a whole chaos bag in a dialog, by picking a difficulty or by counting single tokens. Both
 * ways write to one draft, `edited`, which holds the bag together with the difficulty. Until the
 * first press the draft is empty and the dialog shows the owner's options. Closing passes the
 * result to the owner and empties the draft again.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CHAOS_TOKENS } from '@/content/catalogue/bagTokens';
import { translate } from '@/content/i18n/translate';
import { difficultyString, getChaosBag } from '@/model/catalogue';
import {
  CHAOS_BAG_TOKEN_COUNTS,
  type ChaosBag,
  chaosTokenName,
  sortTokens,
  type ChaosToken as Token,
} from '@/model/chaosBag';
import { type CampaignDifficulty, DIFFICULTIES } from '@/model/cycles';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import type { DialogHandle } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { EXTRA_TINY_TOKEN_SIZE } from '@/ui/icons/chaosTokenLook';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { RippleTouchable } from '@/ui/touch/RippleTouchable';
import { TokenPile } from './TokenPile';

interface EditChaosBagOptions {
  chaosBag: ChaosBag;
  cycleCode: string;
  difficulty: CampaignDifficulty;
  /**
   * Called on each closing, also when nothing was edited; it then gets the bag from the options
   * back.
   */
  updateChaosBag: (chaosBag: ChaosBag) => void;
  setDifficulty?: (difficulty: CampaignDifficulty) => void;
}

/**
 * Sorted once for all dialogs. The order also decides which token comes last and may get a row of
 * its own.
 */
const TOKENS = sortTokens(CHAOS_TOKENS);

/** The bag of a new campaign: that of a difficulty, or counted token by token. Closing the dialog applies it. */
export function useEditChaosBagDialog(options: EditChaosBagOptions): DialogHandle {
  const { cycleCode, updateChaosBag, setDifficulty } = options;
  const { borderStyle } = useStyle();
  // Only while the dialog is open: in between, the owner's choices of campaign and difficulty change the bag.
  const [edited, setEdited] = useState<Pick<EditChaosBagOptions, 'chaosBag' | 'difficulty'>>();
  // From the first press on, both values come from the draft, so later changes of the options
  // don't show until the dialog is closed. A preset replaces all counts with a copy of its bag,
  // while counting a token keeps the difficulty: the bag may then differ from that of the
  // difficulty shown.
  const { chaosBag, difficulty } = edited ?? options;
  // Short forms, as four buttons share one row; screen readers get the full name from
  // `difficultyString`.
  const titles = { easy: translate`EASY`, standard: translate`STND`, hard: translate`HARD`, expert: translate`EXPT` };
  return useDialog({
    title: translate`Edit chaos bag`,
    alignment: 'bottom',
    maxHeightPercent: 0.8,
    dismiss: {
      // There is no way to close without applying. The draft is emptied at the end, so the next
      // opening starts from the options of that moment.
      onPress: () => {
        updateChaosBag(chaosBag);
        setDifficulty?.(difficulty);
        setEdited(undefined);
      },
    },
    content: (
      <>
        <View role="radiogroup" aria-label={translate`Difficulty`} style={[styles.presets, borderStyle]}>
          {DIFFICULTIES.map((preset) => (
            <DifficultyButton
              key={preset}
              difficulty={preset}
              title={titles[preset]}
              selected={preset === difficulty}
              onPress={() => setEdited({ chaosBag: { ...getChaosBag(cycleCode, preset) }, difficulty: preset })}
            />
          ))}
        </View>
        <View style={styles.counters}>
          {TOKENS.map((token, i) => (
            <ChaosBagCounter
              key={token}
              token={token}
              count={chaosBag[token] ?? 0}
              fullWidth={i === TOKENS.length - 1 && i % 2 === 0}
              onChange={(count) => setEdited({ chaosBag: { ...chaosBag, [token]: count }, difficulty })}
            />
          ))}
        </View>
      </>
    ),
  });
}

interface DifficultyButtonProps {
  difficulty: CampaignDifficulty;
  title: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * The border is transparent when not selected, instead of missing, so that selecting a button
 * doesn't shift its text.
 */
function DifficultyButton({ difficulty, title, selected, onPress }: DifficultyButtonProps) {
  const { colors, typography } = useStyle();
  return (
    <RippleTouchable
      accessibilityRole="radio"
      accessibilityLabel={difficultyString(difficulty)}
      aria-checked={selected}
      rippleColor={colors.L20}
      onPress={onPress}
      style={[styles.preset, { borderColor: selected ? colors.D10 : 'transparent' }]}
    >
      <Text style={[typography.text, typography.center, selected && typography.bold]}>{title}</Text>
    </RippleTouchable>
  );
}

interface ChaosBagCounterProps {
  token: Token;
  count: number;
  /**
   * Set for the last token when the number of tokens is odd, as it would otherwise leave half a
   * row empty. Of 17 tokens the last has index 16, which is even, so it fills the row; of 16 it
   * has index 15 and stays half as wide.
   */
  fullWidth: boolean;
  /**
   * Gets the new count, not the difference.
   */
  onChange: (count: number) => void;
}

/**
 * Shows the count as a number and as a pile of that many tokens, or one sealed token at 0. The
 * step is a fraction of the token size, so a pile grows slowly: four tokens in a half-width cell
 * reach 3 × 0.15 = 0.45 of a size beyond the first. A full-width cell has room for wider steps.
 */
function ChaosBagCounter({ token, count, fullWidth, onChange }: ChaosBagCounterProps) {
  const { colors, typography } = useStyle();
  return (
    <View style={[styles.cell, fullWidth && styles.wholeRow]}>
      <PlusMinusButtons
        dialogStyle
        label={chaosTokenName(token)}
        count={count}
        max={CHAOS_BAG_TOKEN_COUNTS[token]}
        onIncrement={() => onChange(count + 1)}
        onDecrement={() => onChange(count - 1)}
        style={[styles.counter, { borderColor: colors.L10, backgroundColor: count ? colors.L20 : colors.L30 }]}
      >
        <View style={styles.pile}>
          <Text style={[typography.text, !count && typography.light]}>×{count}</Text>
          {count ? (
            <TokenPile
              tokens={Array<Token>(count).fill(token)}
              size="extraTiny"
              step={EXTRA_TINY_TOKEN_SIZE * (fullWidth ? 0.2 : 0.15)}
            />
          ) : (
            <ChaosToken iconKey={token} size="extraTiny" sealed border />
          )}
        </View>
      </PlusMinusButtons>
    </View>
  );
}

/**
 * Cells of 50% in a wrapping row make two columns; `wholeRow` must come after `cell` in the style
 * list to override its width.
 */
const styles = StyleSheet.create({
  presets: { flexDirection: 'row', paddingBottom: s, marginBottom: xs, borderBottomWidth: StyleSheet.hairlineWidth },
  preset: { flex: 1, paddingVertical: s, borderWidth: 1, borderRadius: 8 },
  counters: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', padding: xs },
  wholeRow: { width: '100%' },
  counter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: xs,
    borderWidth: 1,
    borderRadius: 8,
  },
  pile: { flexDirection: 'row', alignItems: 'center', gap: xs },
});
