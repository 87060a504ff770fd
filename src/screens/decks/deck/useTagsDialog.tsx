import type { ReactNode } from 'react';
import { translate, translationContext } from '@/content/i18n/translate';
import { getDeckId, parseTags } from '@/model/deck';
import { localizeTag } from '@/model/deckTags';
import { useDeckEditActions } from '@/state/deckEdits';
import { useMyDecks } from '@/state/decks';
import { useLanguage } from '@/state/LanguageContext';
import type { ParsedDeckResults } from '@/ui/decks/useParsedDeck';
import { useTagPile } from '@/ui/decks/useTagPile';
import { useDialog } from '@/ui/dialogs/useDialog';

/** Shows the tags of an open deck, and changes them. */
export function useTagsDialog(
  { deck, deckEdits }: ParsedDeckResults,
  editable: boolean,
): [dialog: ReactNode, tagText: string, showDialog: () => void] {
  const { listSeperator } = useLanguage();
  const { updateDeckEdits } = useDeckEditActions();
  const { myDecks } = useMyDecks();
  const saved = parseTags(deck?.tags);
  const tags = deckEdits?.tagsChange === undefined ? saved : parseTags(deckEdits.tagsChange);

  const setDeckTag = (tag: string, on: boolean) => {
    if (!deck) return;
    const changed = [...tags.filter((other) => other !== tag), ...(on ? [tag] : [])];
    const same = changed.length === saved.length && changed.every((other) => saved.includes(other));
    // back to the first tags, in their own order: nothing to save
    updateDeckEdits(getDeckId(deck), { tagsChange: same ? (deck.tags ?? '') : changed.join(' ') });
  };
  const [pile, setAdding] = useTagPile({
    allTags: myDecks.flatMap((item) => item.tags),
    deckTags: Object.fromEntries(tags.map((tag) => [tag, true])),
    toggleDeckTag: (tag) => setDeckTag(tag, !tags.includes(tag)),
    setDeckTag,
    editable,
  });
  const { dialog, showDialog } = useDialog({
    title: editable ? translate`Edit deck tags` : translate`Deck tags`,
    content: pile,
    allowDismiss: true,
    avoidKeyboard: true,
  });
  const text = tags.map(localizeTag).sort().join(listSeperator) || translationContext('tags').translate`None`;
  const open = () => {
    setAdding(false);
    showDialog();
  };
  return [dialog, text, open];
}
