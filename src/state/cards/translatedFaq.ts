import { useContext } from 'react';
import { useGetCardFaqQuery } from '@/backend/api.generated';
import { BackendClientContext } from '../account/backend';

/** A card's FAQ as the account backend has it in a language. English needs none: it is the stored one. */
export function useTranslatedFaq(code: string, locale: string) {
  const { anonClient } = useContext(BackendClientContext);
  const skip = locale === 'en';
  const { data, loading, refetch } = useGetCardFaqQuery({ variables: { code, locale }, skip, client: anonClient });
  return {
    text: data?.faq_by_pk?.faq_texts[0]?.text,
    waits: !skip && loading && !data,
    refresh() {
      if (!skip) refetch().catch((error: unknown) => console.warn('The translated FAQ could not be read', error));
    },
  };
}
