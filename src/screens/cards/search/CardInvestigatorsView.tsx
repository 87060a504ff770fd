/*
 * Lists the investigators for whom a single card passes deck validation. The card is fetched by
 * its code, and a spinner stands in for the list until it is there. Each investigator is then
 * tested by building a validation with no cards in it and asking whether the card can be included.
 * The sort button of the top bar opens a dialog that changes the order, which is local state and
 * starts with faction, then title.
 */
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { InvestigatorsListComponent } from '@/components/investigators/InvestigatorsListComponent';
import { useInvestigatorSortDialog } from '@/components/investigators/useInvestigatorSortDialog';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import { DeckValidation } from '@/deck/validation';
import type { Card } from '@/model/card';
import { SORT_BY_FACTION, SORT_BY_TITLE, type SortType } from '@/model/sort';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';

/** The investigators who may take a card. */
export function CardInvestigatorsView({ componentId, code }: PropsOf<'Card.Investigators'>) {
  const { colors } = useStyle();
  const [card] = useSingleCard(code, 'player');
  const [sort, setSort] = useState<SortType[]>([SORT_BY_FACTION, SORT_BY_TITLE]);
  const [sortDialog, showSortDialog] = useInvestigatorSortDialog(sort, setSort);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId !== 'sort') return;
    Keyboard.dismiss();
    showSortDialog();
  }, componentId);
  // Changes only when the card does. The check for a missing card is needed because hooks run
  // before the early return for the spinner below.
  const mayTake = useCallback((investigator: Card) => !!card && takes(investigator, card), [card]);
  const open = useCallback(
    (investigator: Card) => showCard(componentId, investigator.code, investigator, colors),
    [componentId, colors],
  );
  if (!card) return <LoadingSpinner large />;
  return (
    <>
      <InvestigatorsListComponent
        componentId={componentId}
        sort={sort}
        onPress={open}
        filterInvestigator={mayTake}
        includeParallelInvestigators
      />
      {sortDialog}
    </>
  );
}

CardInvestigatorsView.options = (): ScreenOptions => ({
  topBar: {
    title: translate`Investigators`,
    rightButtons: [{ id: 'sort', icon: iconsMap.sort, color: COLORS.M, accessibilityLabel: translate`Sort` }],
  },
});

function takes(investigator: Card, card: Card): boolean {
  const { duplicate_of_code, altArtInvestigator, alternate_of_code } = investigator;
  // Duplicates are left out, and so is alternative art unless it names the investigator it is an
  // alternate of.
  if (duplicate_of_code || (altArtInvestigator && !alternate_of_code)) return false;
  // No deck exists here to say which options were picked, so all of them count as open.
  const anyChoice = { all_options: true, all_customizations: true };
  return new DeckValidation(investigator, {}, undefined, anyChoice).canIncludeCard(card);
}
