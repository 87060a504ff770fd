/*
 * Draws a deck's tags as chips to switch on and off, with a field to type a new one. The tags
 * themselves belong to the caller and change through its `toggleDeckTag` and `setDeckTag`; kept
 * here are just the typed text and whether the field is open. The opener is returned beside the
 * pile, so a screen can also control the field from elsewhere.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { TagChicletButton } from '@/components/decks/TagChiclet';
import { chosenTags, type DeckTags } from '@/components/decks/useDeckTags';
import { translate, translationContext } from '@/content/i18n/translate';
import { FIXED_TAGS, sortTags, tagFromText } from '@/model/deckTags';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import { s } from '@/ui/style/space';

interface TagPileOptions extends Pick<DeckTags, 'deckTags' | 'toggleDeckTag' | 'setDeckTag'> {
  /** Offered beside those that are on and the app's own. */
  allTags: readonly string[];
  /**
   * When false, the chips are disabled and the field stays away, even if `adding` is set.
   */
  editable: boolean;
}

/** Chooses a deck's tags. The second value opens and closes the field for a new one. */
export function useTagPile(options: TagPileOptions): [pile: ReactNode, setAdding: (adding: boolean) => void] {
  const { allTags, editable, deckTags, toggleDeckTag, setDeckTag } = options;
  const { lang } = useLanguage();
  const [adding, setAdding] = useState(false);
  const [text, setText] = useState('');
  // Cancelling and adding leave the typed text as it is, so it is cleared here before the field
  // shows again.
  const openField = () => {
    setText('');
    setAdding(true);
  };
  // Called by the button and by the keyboard's submit. Text that yields no tag just closes the
  // field. The tag is set to true rather than toggled, because typing one that is already on would
  // otherwise switch it off.
  const add = () => {
    const tag = tagFromText(text, lang);
    if (tag) setDeckTag(tag, true);
    setAdding(false);
  };
  // "Add" and "Cancel" are looked up in a context of their own, apart from the same words
  // elsewhere.
  const tags = translationContext('tags');
  const pile = (
    <View>
      <View style={styles.chips}>
        {sortTags([...allTags, ...chosenTags(deckTags), ...FIXED_TAGS]).map((tag) => (
          <TagChicletButton
            key={tag}
            tag={tag}
            selected={!!deckTags[tag]}
            disabled={!editable}
            onSelectTag={toggleDeckTag}
          />
        ))}
        {editable && !adding ? <TagChicletButton tag={translate`+ Add`} onSelectTag={openField} /> : null}
      </View>
      {editable && adding ? (
        <View style={styles.field}>
          <TextInputLine textInputRef={focusField} value={text} onChangeText={setText} onSubmit={add} />
          <View style={styles.buttons}>
            <DeckButton
              thin
              noShadow
              icon="plus-button"
              title={tags.translate`Add`}
              color={text ? 'dark_gray' : 'light_gray_outline'}
              disabled={!text}
              onPress={add}
            />
            <DeckButton
              thin
              noShadow
              icon="dismiss"
              title={tags.translate`Cancel`}
              color="light_gray"
              leftMargin={s}
              onPress={() => setAdding(false)}
            />
          </View>
        </View>
      ) : null}
    </View>
  );
  return [pile, setAdding];
}

/**
 * Kept outside the hook so that it stays the same function. React calls a ref function again when
 * it changes, so an inline one would grab the focus on each keystroke. It gets null when the field
 * goes away.
 */
const focusField = (field: TextInput | null) => field?.focus();

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  field: { marginTop: s, gap: s },
  buttons: { flexDirection: 'row' },
});
