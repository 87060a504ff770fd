/*
 * Shows the list of all real packs with the user's spoiler marks, under a line of explanation.
 * Marks are read from one hook and changed through the setters for a pack or a whole cycle, so the
 * screen keeps no state itself.
 */
import { StyleSheet, Text } from 'react-native';
import { PackListComponent } from '@/components/cardList/PackListComponent';
import { translate } from '@/content/i18n/translate';
import { useAllRealPacks, usePackChanges, usePackSpoilerMarks } from '@/state/cards/packs';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';

/** Marks the packs whose encounter cards the user may see. */
export function SpoilersView({ componentId }: PropsOf<'My.Spoilers'>) {
  const { typography } = useStyle();
  const { setPackSpoiler, setCyclePackSpoiler } = usePackChanges();
  // Two hooks are called inside the props below, so no early return may be put before this one.
  return (
    <PackListComponent
      componentId={componentId}
      packs={useAllRealPacks()}
      checkState={usePackSpoilerMarks()}
      setChecked={setPackSpoiler}
      setCycleChecked={setCyclePackSpoiler}
      header={
        <Text style={[typography.small, styles.header]}>
          {translate`Mark the scenarios you've played through to make the results start showing up in search results.`}
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({ header: { padding: m } });
