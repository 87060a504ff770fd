import { useCallback, useMemo, useState } from 'react';
import type { Toggles } from '@/ui/hooks/useToggles';

/** Tags being chosen for a deck. */

/** The tags that are on, in the order in which they came in. */
export const chosenTags = (deckTags: Toggles): string[] => Object.keys(deckTags).filter((tag) => deckTags[tag]);

export interface DeckTags {
  deckTags: Toggles;
  /** They differ from those at first. */
  dirty: boolean;
  toggleDeckTag: (tag: string) => void;
  setDeckTag: (tag: string, on: boolean) => void;
  setInitialTags: (tags: readonly string[]) => void;
}

export function useDeckTags(): DeckTags {
  const [initial, setInitial] = useState<readonly string[]>([]);
  const [deckTags, change] = useState<Toggles>({});
  const dirty = useMemo(() => {
    const chosen = chosenTags(deckTags);
    return chosen.length !== new Set(initial).size || chosen.some((tag) => !initial.includes(tag));
  }, [initial, deckTags]);
  return {
    deckTags,
    dirty,
    toggleDeckTag: useCallback((tag) => change((tags) => ({ ...tags, [tag]: !tags[tag] })), []),
    setDeckTag: useCallback((tag, on) => change((tags) => ({ ...tags, [tag]: on })), []),
    setInitialTags: useCallback((tags) => {
      setInitial(tags);
      change(Object.fromEntries(tags.map((tag) => [tag, true])));
    }, []),
  };
}
