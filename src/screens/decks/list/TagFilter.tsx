/*
 * Shows up to two rows of tags that scroll sideways, the chosen ones and those still on offer,
 * with one handler for both, so a tap on a chosen tag takes it back. It keeps no state: the choice
 * belongs to the parent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TagChicletButton } from '@/components/decks/TagChiclet';
import type { MiniDeckModel } from '@/model/views';
import { s } from '@/ui/style/space';
import { offeredTags } from './filterDecks';

interface TagFilterProps {
  decks: readonly MiniDeckModel[];
  selectedTags: readonly string[];
  onSelectTag: (tag: string) => void;
}

/** The chosen tags above those that can be chosen too. */
export function TagFilter({ decks, selectedTags, onSelectTag }: TagFilterProps) {
  // The position is used as a flag below: row 0 is drawn as selected with an icon, row 1 as
  // neither. A row without tags is left out. Taps get through while the keyboard is open, so a tag
  // can be chosen in the middle of a search.
  const rows = [selectedTags, offeredTags(decks, selectedTags)];
  return rows.map((tags, row) =>
    tags.length ? (
      <ScrollView
        key={row ? 'offered' : 'selected'}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
      >
        <View style={styles.row}>
          {tags.map((tag) => (
            <TagChicletButton key={tag} tag={tag} selected={!row} showIcon={!row} onSelectTag={onSelectTag} />
          ))}
        </View>
      </ScrollView>
    ) : null,
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingHorizontal: s } });
