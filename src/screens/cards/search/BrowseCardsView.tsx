import { withFetchCardsGate } from '@/components/cardList/FetchCardsGate';
import { BROWSE_CARDS } from '@/model/tabs';
import type { PropsOf } from '@/ui/navigation/screens';
import { CardSearchComponent } from './CardSearchComponent';

/** All cards: the first screen of its tab. */
export const BrowseCardsView = withFetchCardsGate(({ componentId }: PropsOf<'Browse.Vuzid'>) => (
  <CardSearchComponent componentId={componentId} filterId={BROWSE_CARDS} screenType="browse" mythosToggle />
));
