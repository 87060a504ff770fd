import { useDeckEditActions } from '@/state/decks/deckEdits';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** Goes back to where decks are chosen, or to another open deck that still has unsaved changes. */
export function useLeaveDeck({ componentId, id, modal }: PropsOf<'Deck'>): () => void {
  const { isAnotherUnsaved } = useDeckEditActions();
  return () => {
    if (!isAnotherUnsaved(id)) shell.dismissAllModals();
    else if (modal) shell.dismissModal(componentId);
    else shell.pop(componentId);
  };
}
