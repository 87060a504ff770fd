/*
 * Shows a list of choices, with optional headers between them, in a dialog at the bottom of the
 * screen. usePickerDialog and useMultiPickerDialog each hand usePicker a function that draws one
 * line, and usePicker holds the open state, the frame and the list. The selection itself stays
 * with the caller: it comes in through the options, and changes go out through onValueChange.
 */
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { ItemPickerLine } from './ItemPickerLine';
import { NewDialog } from './NewDialog';
import type {
  DialogAndOpener,
  MultiPickerDialogOptions,
  PickerDialogChoice,
  PickerDialogItem,
  PickerDialogOptions,
} from './types';

/** One choice out of a list; choosing closes the dialog. */
export function usePickerDialog<T>(options: PickerDialogOptions<T>): DialogAndOpener {
  // A line is marked as chosen by ===, so an object value must be the very object given as
  // selectedValue.
  const { selectedValue, onValueChange, noIcons } = options;
  return usePicker(options, (item, last, close) => (
    <ItemPickerLine
      iconName={item.icon}
      iconNode={item.iconNode}
      text={item.title}
      description={item.description}
      value={item.value}
      disabled={item.disabled}
      rightNode={item.rightNode}
      indicator={noIcons ? 'none' : 'radio'}
      selected={item.value === selectedValue}
      last={last}
      onValueChange={(value) => {
        // Reported first, so the dialog stays open if the callback throws.
        onValueChange(value);
        close();
      }}
    />
  ));
}

/** Any number of choices out of a list; each is reported at once and the dialog stays open. */
export function useMultiPickerDialog<T>(options: MultiPickerDialogOptions<T>): DialogAndOpener {
  const { selectedValues, onValueChange } = options;
  return usePicker(options, (item, last) => {
    // Read from the caller's set at each draw, and a press reports the opposite: a value in the
    // set goes out with false, one outside it with true. The tick moves once the caller passes in
    // a changed set.
    const selected = !!selectedValues?.has(item.value);
    return (
      <ItemPickerLine
        iconName={item.icon}
        iconNode={item.iconNode}
        text={item.title}
        value={item.value}
        indicator="check"
        selected={selected}
        last={last}
        onValueChange={(value) => onValueChange(value, !selected)}
      />
    );
  });
}

/** One of several texts, known by its place in the list. */
export function useOptionDialog(
  title: string,
  selectedValue: number | undefined,
  options: readonly string[],
  onValueChange: (index: number) => void,
): DialogAndOpener {
  // The place becomes the value, so the texts "Easy" and "Hard" get 0 and 1, and equal texts
  // remain separate choices. The list is rebuilt when options is a different array.
  const items = useMemo(() => options.map((option, value) => ({ title: option, value })), [options]);
  return usePickerDialog({ title, items, selectedValue, onValueChange });
}

/** The frame of both, and their items under each other. */
function usePicker<T>(
  {
    title,
    investigator,
    description,
    items,
  }: Pick<PickerDialogOptions<T>, 'title' | 'investigator' | 'description' | 'items'>,
  line: (item: PickerDialogChoice<T>, last: boolean, close: () => void) => ReactNode,
): DialogAndOpener {
  const [visible, setVisible] = useState(false);
  const open = useCallback(() => setVisible(true), []);
  // Handed to the line function, which decides whether a press also closes: the single picker
  // calls it, the multiple one leaves it out.
  const close = () => setVisible(false);
  const dialog = (
    <NewDialog
      title={title}
      investigator={investigator}
      visible={visible}
      alignment="bottom"
      dismissable
      onDismiss={close}
    >
      {typeof description === 'string' ? <Description text={description} /> : description}
      <Lines items={items} line={(item, last) => line(item, last, close)} />
    </NewDialog>
  );
  return [dialog, open];
}

/** A component of its own: while the dialog is closed, no line is made. */
function Lines<T>({
  items,
  line,
}: {
  items: readonly PickerDialogItem<T>[];
  line: (item: PickerDialogChoice<T>, last: boolean) => ReactNode;
}) {
  // A line is last when nothing or a header follows it: in header, A, B, header, C those are B and
  // C. This is worked out here because the line function sees just its own item.
  return items.map((item, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat and values may be anything
    <View key={i}>
      {item.type === 'header' ? (
        <DeckBubbleHeader title={item.title} />
      ) : (
        line(item, !items[i + 1] || items[i + 1]?.type === 'header')
      )}
    </View>
  ));
}

function Description({ text }: { text: string }) {
  const { borderStyle, typography } = useStyle();
  // An empty text would leave a margin and a border line with nothing above it.
  if (!text) return null;
  return (
    <View style={[styles.description, borderStyle]}>
      <Text style={typography.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  description: { margin: s, paddingBottom: s, borderBottomWidth: StyleSheet.hairlineWidth },
});
