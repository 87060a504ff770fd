/*
 * Lists the effects of the tokens and takes the answers that their values depend on. Those answers
 * live with the caller: counts and toggles come in as props, and a change goes back through
 * setCount or setToggle as the token with its complete new number. Counter effects go through
 * VariableTokenInput, condition effects get one switch per option, and both are laid out by
 * TokenInput.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { tokensLabel } from '@/components/chaosBag/ChaosBagLine';
import type { SpecialToken } from '@/model/chaosBag';
import { type Counter, countOf, type TokenAnswers, type TokenEffect } from '@/model/tokenValues';
import { useLanguage } from '@/state/settings/LanguageContext';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { AppIcon } from '@/ui/icons/AppIcon';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { EXTRA_TINY_TOKEN_SIZE } from '@/ui/icons/chaosTokenLook';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { withoutMarkup } from '@/ui/text/cardMarkup';

type SetAnswer = (token: SpecialToken, answer: number) => void;

interface TokenInputsProps {
  effects: readonly TokenEffect[];
  counts: TokenAnswers;
  /**
   * Holds the position of the chosen option counted from 1, with 0 for none.
   */
  toggles: TokenAnswers;
  setCount: SetAnswer;
  setToggle: SetAnswer;
}

/** What each symbol does, with the counters and switches that its value depends on. */
export const TokenInputs = memo(function TokenInputs({
  effects,
  counts,
  toggles,
  setCount,
  setToggle,
}: TokenInputsProps) {
  const { colon } = useLanguage();
  return effects.map((effect) => {
    const { token, text } = effect;
    // An effect with neither text nor input has nothing to show. One with an input but no text
    // still gets its block, and the input then shows the token's picture itself.
    if (!text && !effect.type) return null;
    // The switches of one condition exclude each other because they share one number: turning on
    // the second option stores 2, which no longer equals 1 and so turns the first off. Turning off
    // the active one stores 0.
    return (
      <View key={token} style={styles.effect}>
        {text ? <TokenTextLine token={token} text={text} /> : null}
        {effect.type === 'counter' ? (
          <VariableTokenInput
            token={token}
            underText={!!text}
            counter={effect.counter}
            count={countOf(token, effect.counter, counts)}
            setCount={setCount}
          />
        ) : null}
        {effect.type === 'condition'
          ? effect.condition.options.map(({ prompt }, i) => (
              <TokenInput key={prompt} token={token} underText={!!text} prompt={prompt}>
                <KelmoraSwitch
                  accessibilityLabel={controlLabel(token, colon, prompt)}
                  color="dark"
                  value={toggles[token] === i + 1}
                  onValueChange={(on) => setToggle(token, on ? i + 1 : 0)}
                />
              </TokenInput>
            ))
          : null}
      </View>
    );
  });
});

/**
 * Names the token along with the prompt, so that controls with the same prompt can be told apart
 * by a screen reader, and leaves out the markup.
 */
const controlLabel = (token: SpecialToken, colon: string, prompt: string) =>
  `${tokensLabel([token])}${colon}${withoutMarkup(prompt)}`;

const TokenTextLine = ({ token, text }: { token: SpecialToken; text: string }) => (
  <View style={styles.row}>
    <NamedPicture label={tokensLabel([token])}>
      <ChaosToken iconKey={token} size="extraTiny" />
    </NamedPicture>
    <View style={styles.text}>
      <CardTextComponent text={text} noBullet />
    </View>
  </View>
);

interface InputProps {
  token: SpecialToken;
  /** The token's text stands above, with its picture. */
  underText: boolean;
}

function TokenInput({ token, underText, prompt, children }: InputProps & { prompt: string; children: ReactNode }) {
  const { colors } = useStyle();
  return (
    <View style={[styles.row, styles.input, { backgroundColor: colors.L20 }]}>
      <View style={styles.picture}>
        {underText ? (
          <AppIcon name="above_arrow" size={32} color={colors.M} />
        ) : (
          <ChaosToken iconKey={token} size="extraTiny" />
        )}
      </View>
      <View style={styles.text}>
        <CardTextComponent text={prompt} noBullet />
      </View>
      <View style={[styles.control, { borderColor: colors.L10 }]}>{children}</View>
    </View>
  );
}

/**
 * The count comes in as a plain number, so an answer for another token need not render this input
 * again, as long as counter and setCount keep their identity.
 */
const VariableTokenInput = memo(function VariableTokenInput(
  props: InputProps & { counter: Counter; count: number; setCount: SetAnswer },
) {
  const { token, underText, count, setCount } = props;
  const { prompt, min, max, negate } = props.counter;
  const { typography } = useStyle();
  const { colon } = useLanguage();
  const step = negate ? -1 : 1;
  // For a negated counter the stored count and the shown number have opposite signs: a count of 3
  // shows as -3, and plus stores 3 + -1 = 2, shown as -2. Subtracting from 0 avoids the negative
  // zero that -count would give for 0.
  const shown = negate ? 0 - count : count;
  // The limits min and max go with the shown number, not with the stored count. Plus is disabled
  // at zero for a negated counter, since one more step would store -1 and show "+1".
  return (
    <TokenInput token={token} underText={underText} prompt={prompt}>
      <PlusMinusButtons
        label={controlLabel(token, colon, prompt)}
        dialogStyle
        color="dark"
        count={shown}
        min={min}
        max={max}
        disablePlus={negate && count === 0}
        onIncrement={() => setCount(token, count + step)}
        onDecrement={() => setCount(token, count - step)}
      >
        <Text style={[typography.counter, typography.center, styles.number]}>{shown < 0 ? shown : `+${shown}`}</Text>
      </PlusMinusButtons>
    </TokenInput>
  );
});

const styles = StyleSheet.create({
  effect: { gap: xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: s, paddingHorizontal: xs },
  input: { borderRadius: 8, paddingVertical: xs },
  picture: { width: EXTRA_TINY_TOKEN_SIZE, alignItems: 'center' },
  text: { flex: 1 },
  control: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: xs, borderLeftWidth: 1 },
  number: { minWidth: 40 },
});
