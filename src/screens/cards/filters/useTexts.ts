import { useMemo } from 'react';
import { activeCatalog } from '@/content/i18n/translate';

/** A table of texts that stays the same object until the language changes. */
export function useTexts<T>(make: () => T): T {
  const language = activeCatalog();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts are those of the language
  return useMemo(make, [make, language]);
}
