/*
 * Keeps a draft of the sort order in `selection`, apart from the order in force, and shows it as a
 * draggable list in a bottom dialog. `sortItems` turns the draft into rows on each render and
 * `selectedSorts` turns dragged rows back into a draft, so the rows hold no state of their own.
 * Only Apply hands the draft to `onApply`; Cancel puts it back to `currentSorts`.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { DEFAULT_MYTHOS_SORT, DEFAULT_SORT, type SortType } from '@/model/sort';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { DraggableList } from '@/ui/lists/DraggableList';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { OTHER, type SortItem, selectedSorts, sortItems, sortToCopy } from './sortItems';

/** Lets the user drag the keys that a card list is sorted by into order; those below "Other" aren't used. */
export function useSortDialog(
  onApply: (sorts: SortType[]) => void,
  currentSorts: SortType[],
  mythosMode: boolean,
): [dialog: ReactNode, show: () => void] {
  const { typography } = useStyle();
  const [selection, setSelection] = useState(currentSorts);
  // `reset` gets a new identity with each new `currentSorts`, which triggers the effect below: an
  // order replaced from outside wins over an unsaved draft. The array should therefore keep its
  // identity while its content is the same.
  const reset = useCallback(() => setSelection(currentSorts), [currentSorts]);
  useEffectUpdate(reset, [reset]);
  const items = sortItems(selection, mythosMode);

  // Apply stays disabled while both lists join to the same string. Swapping two keys counts as a
  // change; dragging one away and back doesn't.
  const { dialog, showDialog } = useDialog({
    title: translate`Sort by`,
    alignment: 'bottom',
    maxHeightPercent: 0.8,
    noScroll: true,
    confirm: {
      title: translate`Apply`,
      disabled: selection.join() === currentSorts.join(),
      onPress: () => onApply(selection),
    },
    dismiss: { title: translate`Cancel`, onPress: reset },
    content: (
      <DraggableList
        data={items}
        keyExtractor={(item) => item}
        labelOf={(item) => (item === OTHER ? translate`Other` : sortToCopy(item))}
        canDrag={(item) => item !== OTHER}
        onChanged={(changed) => setSelection(selectedSorts(changed))}
        header={
          <>
            <View style={styles.reset}>
              <Pressable
                accessibilityRole="button"
                hitSlop={12}
                onPress={() => setSelection(mythosMode ? DEFAULT_MYTHOS_SORT : DEFAULT_SORT)}
                style={({ pressed }) => pressed && styles.pressed}
              >
                <Text style={typography.subHeaderText}>{translate`Reset`}</Text>
              </Pressable>
            </View>
            <NewDialog.SectionHeader text={translate`Selected`} />
          </>
        }
        renderItem={(item, index) => <Line item={item} next={items[index + 1]} />}
      />
    ),
  });
  return [dialog, showDialog];
}

/**
 * The key just above "Other" ends its section as the final row does, so both get `last`.
 */
function Line({ item, next }: { item: SortItem; next?: SortItem }) {
  if (item === OTHER) return <NewDialog.SectionHeader text={translate`Other`} paddingTop={s} />;
  return <NewDialog.LineItem iconName="menu" text={sortToCopy(item)} last={!next || next === OTHER} />;
}

const styles = StyleSheet.create({
  reset: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: s },
  pressed: { opacity: 0.5 },
});
