/*
 * Edits a copy of a chaos bag, one row per kind of token, and hands it to `updateChaosBag` only on
 * saving. Each way out except Save goes through `leave`, which asks first if something has
 * changed. The rows hold no state: they report a new count, and the screen puts it into its copy.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CHAOS_TOKENS } from '@/content/catalogue/bagTokens';
import { translate } from '@/content/i18n/translate';
import { CHAOS_BAG_TOKEN_COUNTS, chaosTokenName, sortTokens, type ChaosToken as Token } from '@/model/chaosBag';
import { CUSTOM, EOE } from '@/model/cycles';
import { askBeforeClosing } from '@/platform/askBeforeClosing';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { useBackButton, useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

/** The screen "Dialog.EditChaosBag": how many of each token a bag holds. */
export function EditChaosBagDialog({
  componentId,
  chaosBag,
  cycleCode,
  updateChaosBag,
}: PropsOf<'Dialog.EditChaosBag'>) {
  const { backgroundStyle, colors, typography } = useStyle();
  // The prop only gives the starting value. Edits stay in this copy, so discarding them needs no
  // undoing.
  const [bag, setBag] = useState(chaosBag);
  const [question, showAlert] = useAlertDialog();
  // A missing token counts as 0. Adding a skull to a bag without one and taking it away again
  // leaves a skull count of 0, which is no change.
  const changed = CHAOS_TOKENS.some((token) => (bag[token] ?? 0) !== (chaosBag[token] ?? 0));
  // What `askBeforeClosing` returns becomes the effect's cleanup, which React runs when `changed`
  // turns false again or the screen goes away.
  useEffect(() => (changed ? askBeforeClosing() : undefined), [changed]);

  const close = () => shell.pop(componentId);
  const save = () => {
    updateChaosBag(bag);
    close();
  };
  // With no changes it closes at once. Otherwise the alert decides, and Cancel has no handler, so
  // the screen stays open with its edits.
  const leave = () => {
    if (!changed) return close();
    showAlert(translate`Save changes?`, translate`Looks like you have made some changes that have not been saved.`, [
      { text: translate`Cancel`, style: 'cancel' },
      { text: translate`Discard Changes`, style: 'destructive', onPress: close },
      { text: translate`Save Changes`, onPress: save },
    ]);
  };
  // Every button id other than `save` means leaving, which covers both `back` and `androidBack`
  // from the options below.
  useNavigationButtonPressed(({ buttonId }) => (buttonId === 'save' ? save() : leave()), componentId);
  // True reports the press as handled, so the screen isn't closed behind the question that `leave`
  // may have just opened.
  useBackButton(() => {
    leave();
    return true;
  });

  // Frost gets a row only in these two cycles. Elsewhere a frost count already in the bag is
  // hidden but kept, because saving passes on the whole copy.
  const hasFrost = cycleCode === EOE || cycleCode === CUSTOM;
  return (
    <ScrollView style={backgroundStyle}>
      <Text
        style={[typography.text, typography.bold, typography.right, styles.header, { borderColor: colors.divider }]}
      >{translate`In Bag`}</Text>
      {sortTokens(CHAOS_TOKENS)
        .filter((token) => hasFrost || token !== 'frost')
        .map((token) => (
          <ChaosTokenRow
            key={token}
            token={token}
            count={bag[token] ?? 0}
            onChange={(count) => setBag({ ...bag, [token]: count })}
          />
        ))}
      {question}
    </ScrollView>
  );
}

// A function, so that the texts are translated when the options are asked for and not when the
// module loads.
EditChaosBagDialog.options = (): ScreenOptions => ({
  topBar: {
    leftButtons: [
      isIOS
        ? { id: 'back', text: translate`Cancel` }
        : { id: 'androidBack', icon: iconsMap['arrow-back'], accessibilityLabel: translate`Back` },
    ],
    rightButtons: [{ id: 'save', text: translate`Save` }],
  },
});

/** More than these are one picture and a number. */
const MOST_PICTURES = 4;

function ChaosTokenRow({ token, count, onChange }: { token: Token; count: number; onChange: (count: number) => void }) {
  const { borderStyle } = useStyle();
  // Four tokens are drawn as four pictures. Five become one picture and a "more" token with the
  // total 5, which keeps the row short. The pictures are hidden from screen readers because the
  // buttons already get the name and the count.
  const many = count > MOST_PICTURES;
  return (
    <View style={[styles.row, borderStyle]}>
      <ChaosToken iconKey={token} size="tiny" />
      <PlusMinusButtons
        label={chaosTokenName(token)}
        count={count}
        max={CHAOS_BAG_TOKEN_COUNTS[token]}
        onIncrement={() => onChange(count + 1)}
        onDecrement={() => onChange(count - 1)}
      />
      <View aria-hidden style={styles.held}>
        {Array.from({ length: many ? 1 : count }, (_, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: tokens of one kind are alike
          <ChaosToken key={i} iconKey={token} size="tiny" />
        ))}
        {many ? <ChaosToken iconKey="more" size="tiny" total={count} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { padding: s, borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'center', gap: s, padding: s, borderBottomWidth: StyleSheet.hairlineWidth },
  held: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: xs },
});
