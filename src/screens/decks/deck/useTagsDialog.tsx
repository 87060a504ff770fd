/*
 * Gives the tags of an open deck as a line of text and as a dialog that can switch them. Both read
 * `currentTags`; a switch writes a new tag string to the deck's edits, and the text and pile
 * follow from there. The deck itself isn't saved here.
 */
import type { ReactNode } from 'react';
import { translate, translationContext } from '@/content/i18n/translate';
import { type Deck, getDeckId, type OpenDeckEdits, parseTags } from '@/model/deck';
import { localizeTag } from '@/model/deckTags';
import { useDeckEditActions } from '@/state/decks/deckEdits';
import { useMyDecks } from '@/state/decks/decks';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useTagPile } from '../shared/useTagPile';

interface TagsOfDeck {
  deck: Deck;
  deckEdits: OpenDeckEdits;
  editable: boolean;
}

/**
 * `??` keeps an empty `tagsChange`: it means that all tags were taken off, not that nothing
 * changed.
 */
const currentTags = ({ deck, deckEdits }: TagsOfDeck) => parseTags(deckEdits.tagsChange ?? deck.tags);

/** Shows the tags of an open deck, and changes them. */
export function useTagsDialog(props: TagsOfDeck): [dialog: ReactNode, tagText: string, showDialog: () => void] {
  const { listSeperator } = useLanguage();
  const { dialog, showDialog } = useDialog({
    title: props.editable ? translate`Edit deck tags` : translate`Deck tags`,
    content: <DeckTagPile {...props} />,
    allowDismiss: true,
    avoidKeyboard: true,
  });
  // Sorted after translation, so the order fits the names that the user reads.
  const names = currentTags(props).map(localizeTag).sort();
  return [dialog, names.join(listSeperator) || translationContext('tags').translate`None`, showDialog];
}

function DeckTagPile(props: TagsOfDeck) {
  const { deck, editable } = props;
  const { updateDeckEdits } = useDeckEditActions();
  const { myDecks } = useMyDecks();
  const saved = parseTags(deck.tags);
  const tags = currentTags(props);
  const setDeckTag = (tag: string, on: boolean) => {
    // The tag is taken out first, so switching on one that is already there makes no duplicate.
    const changed = [...tags.filter((other) => other !== tag), ...(on ? [tag] : [])];
    // Compares without regard to order. From saved tags 'a b', switching `a` off and on gives 'b
    // a', which counts as the same.
    const same = changed.length === saved.length && changed.every((other) => saved.includes(other));
    // back to the first tags, in their own order: nothing to save
    updateDeckEdits(getDeckId(deck), { tagsChange: same ? (deck.tags ?? '') : changed.join(' ') });
  };
  const [pile] = useTagPile({
    allTags: myDecks.flatMap((item) => item.tags),
    deckTags: Object.fromEntries(tags.map((tag) => [tag, true])),
    // Whether a tag is on is judged by the edited tags, not the saved ones.
    toggleDeckTag: (tag) => setDeckTag(tag, !tags.includes(tag)),
    setDeckTag,
    editable,
  });
  return pile;
}
