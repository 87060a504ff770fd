import type { CoreCardTextFragment, SingleCardFragment } from '@/backend/api.generated';

/** A card as the backend sends it, with its texts in the wanted language and its other side. */
export type ServedCard = Omit<SingleCardFragment, '__typename'> & {
  translations: readonly Omit<CoreCardTextFragment, '__typename'>[];
  linked_card?: ServedCard | null;
};
