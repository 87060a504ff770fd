import { useMemo } from 'react';
import { type ParsedDeck, parseBasicDeck } from '@/deck/parse';
import type { LatestDeckModel } from '@/model/views';
import { useLatestDeckCards } from '@/state/cards/playerCards';
import { useLanguage } from '@/state/settings/LanguageContext';

/** A campaign's deck as it is stored; nothing until its cards are read. */
export function useParsedVersion(model: LatestDeckModel | undefined): ParsedDeck | undefined {
  const { listSeperator } = useLanguage();
  // biome-ignore lint/correctness/useExhaustiveDependencies: every note makes new models of the same records
  const version = useMemo(() => model, [model?.deck, model?.previousDeck]);
  const [cards, loading] = useLatestDeckCards(version);
  return useMemo(
    () => (cards && !loading ? parseBasicDeck(version?.deck, cards, listSeperator, version?.previousDeck) : undefined),
    [version, cards, loading, listSeperator],
  );
}
