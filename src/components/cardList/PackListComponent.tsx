/*
 * Turns packs and their marks into a list of headers, expand buttons and pack rows, drawn either
 * by a FlatList or as a plain column. The items come from packItems or rowsOfPack, and renderItem
 * picks a component by their type. A press on a row goes through usePackActions, which opens the
 * pack's screen or hands a changed mark to the caller's setters. The marks themselves live with
 * the caller: a switch moves only when new props come back.
 */
import { type ReactElement, type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { Sql } from '@/carddb/sql';
import { translate } from '@/content/i18n/translate';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { CardSectionHeader } from './CardSectionHeader';
import { PackRow } from './PackRow';
import { type PackItem, type PackListOptions, type PackRowData, packItems, rowsOfPack } from './packRows';

interface PackListProps extends PackListOptions {
  componentId: ComponentId;
  /** Without it the marks can't be changed. */
  setChecked?: (code: string, value: boolean) => void;
  /** Changes the whole cycle that a box begins. */
  setCycleChecked?: (code: string, value: boolean) => void;
  header?: ReactElement;
  renderFooter?: () => ReactElement;
  /** Restricts the cards that a pack's screen shows. */
  baseQuery?: Sql;
  compact?: boolean;
  /** A plain column of all packs in their order, for a screen that scrolls itself. */
  noFlatList?: boolean;
}

/** Packs with a switch each, by cycle. */
export function PackListComponent(props: PackListProps) {
  const { packs, checkState, alwaysShowCoreSet, includeNoCore, coreSetName, cyclesOnly } = props;
  const { typography } = useStyle();
  // Numbers of the sections whose original packs are shown. The set is replaced, not changed in
  // place, since React and the memo below notice only a new object. Sections are only ever added,
  // so an opened one stays open until the list is unmounted.
  const [expanded, setExpanded] = useState<ReadonlySet<number>>(new Set());
  const [dialog, press, toggle] = usePackActions(props);

  // The options are listed one by one because props is a new object at each render and would
  // defeat the memo. The plain column doesn't use expanded: it takes the rows of each pack in the
  // order given.
  const items = useMemo(() => {
    const options = { packs, checkState, alwaysShowCoreSet, includeNoCore, coreSetName, cyclesOnly };
    return props.noFlatList ? packs.flatMap((pack) => rowsOfPack(pack, options)) : packItems(options, expanded);
  }, [packs, checkState, alwaysShowCoreSet, includeNoCore, coreSetName, cyclesOnly, props.noFlatList, expanded]);
  const renderItem = (item: PackItem) => {
    switch (item.type) {
      case 'header':
        return <CardSectionHeader section={{ subTitle: item.title }} />;
      case 'expand':
        return (
          <KelmoraButton
            icon="show"
            title={translate`Show original release packs`}
            onPress={() => setExpanded(new Set([...expanded, item.section]))}
          />
        );
      case 'pack':
        return <PackRow row={item} compact={props.compact} onPress={press} onToggle={toggle} />;
    }
  };

  // An empty list of packs counts as not loaded yet, so header and footer stay away as well.
  if (!packs.length) return <Text style={[typography.text, styles.loading]}>{translate`Loading`}</Text>;
  if (props.noFlatList) {
    return (
      <View>
        {props.header}
        {items.map((item) => (
          <View key={item.key}>{renderItem(item)}</View>
        ))}
        {props.renderFooter?.()}
        {dialog}
      </View>
    );
  }
  return (
    <>
      <FlatList
        data={items}
        renderItem={({ item }) => renderItem(item)}
        keyExtractor={({ key }) => key}
        initialNumToRender={30}
        ListHeaderComponent={props.header}
        ListFooterComponent={props.renderFooter}
      />
      {dialog}
    </>
  );
}

/** The campaign cycles that came out as one box and several packs. */
const hasPacks = ({ pack, cycle }: PackRowData) =>
  pack.position === 1 && pack.cycle_position >= 2 && pack.cycle_position <= 7 && cycle.length > 0;

/** What the rows do; the same functions at each render, so that only the changed rows are drawn again. */
function usePackActions(
  props: PackListProps,
): [dialog: ReactNode, press: (row: PackRowData) => void, toggle: ((row: PackRowData) => void) | undefined] {
  const [dialog, showAlert] = useAlertDialog();
  // The callbacks below have no dependencies and read the current props from this ref. Reading
  // props directly would leave them with the values of the first render.
  const latest = useRef({ ...props, showAlert });
  latest.current = { ...props, showAlert };

  const press = useCallback(({ pack }: PackRowData) => {
    const { componentId, baseQuery } = latest.current;
    const topBar = { title: pack.name, backTitle: translate`Back` };
    shell.push(componentId, 'Pack', { pack_code: pack.code, baseQuery }, { topBar });
  }, []);
  const toggle = useCallback((row: PackRowData) => {
    const { cyclesOnly, setChecked, setCycleChecked } = latest.current;
    const { checked, cycle, mark, pack } = row;
    const value = !checked;
    // An inverted mark stores the opposite of what the switch shows. If the switch is on, checked
    // is true and the press turns it off, so true is stored under mark.code.
    if (mark.inverted) {
      setChecked?.(mark.code, checked);
    } else if (cyclesOnly && setCycleChecked && cycle.length) {
      // Here a row stands for its cycle, so the whole cycle changes at once and no question
      // follows.
      setCycleChecked(pack.code, value);
    } else {
      // The pack is changed before the question, so answering No still leaves this one pack
      // changed. The question comes only for a pack that hasPacks accepts: position 1 in cycle 3
      // with other packs asks, position 2 in the same cycle doesn't.
      setChecked?.(pack.code, value);
      if (cyclesOnly || !setCycleChecked || !hasPacks(row)) return;
      latest.current.showAlert(
        value ? translate`Mark entire cycle?` : translate`Clear entire cycle?`,
        value
          ? translate`Mark all packs in the ${pack.name} cycle?`
          : translate`Clear all packs in the ${pack.name} cycle?`,
        [
          { text: translate`No`, style: 'cancel' },
          { text: translate`Yes`, onPress: () => setCycleChecked(pack.code, value) },
        ],
      );
    }
  }, []);
  // Without setChecked no toggle is handed out, and PackRow then shows its switch disabled, or not
  // at all on an unmarked pack.
  return [dialog, press, props.setChecked && toggle];
}

const styles = StyleSheet.create({ loading: { padding: m } });
