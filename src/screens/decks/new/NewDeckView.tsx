/*
 * Lists the investigators to choose from and pushes the options screen for the one pressed. The
 * campaign and the creation callback are only passed through, for that next screen to use. Sorting
 * and closing come from the top bar, whose buttons are declared in the static options and answered
 * inside the component by their ids.
 */
import { useCallback } from 'react';
import { Keyboard } from 'react-native';
import { InvestigatorsListComponent } from '@/components/investigators/InvestigatorsListComponent';
import { useInvestigatorSortDialog } from '@/components/investigators/useInvestigatorSortDialog';
import { getDeckOptions } from '@/components/openers/decks';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { useInvestigatorSort } from '@/state/settings/settings';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';

/** The first step to a new deck: its investigator. */
export function NewDeckView(props: PropsOf<'Deck.New'>) {
  const { componentId, campaignId, onCreateDeck, filterInvestigators, onlyInvestigators } = props;
  const { colors } = useStyle();
  const [sort, setSort] = useInvestigatorSort();
  const [sortDialog, showSortDialog] = useInvestigatorSortDialog(sort, setSort);
  // The ids must match those in NewDeckView.options, as nothing else ties a button to its action.
  // The keyboard is put away first so that it doesn't stay up along with the sort dialog.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'close') shell.dismissModal(componentId);
    if (buttonId === 'sort') {
      Keyboard.dismiss();
      showSortDialog();
    }
  }, componentId);
  // Kept stable between renders, so the list gets the same onPress until one of the values it uses
  // changes.
  const choose = useCallback(
    (investigator: Card) =>
      shell.push(
        componentId,
        'Deck.NewOptions',
        { investigatorId: investigator.code, campaignId, onCreateDeck },
        getDeckOptions(colors, { title: translate`New Deck` }, investigator),
      ),
    [componentId, campaignId, onCreateDeck, colors],
  );
  return (
    <>
      <InvestigatorsListComponent
        componentId={componentId}
        filterInvestigators={filterInvestigators}
        onlyInvestigators={onlyInvestigators}
        sort={sort}
        onPress={choose}
      />
      {sortDialog}
    </>
  );
}

// A function and not a plain object, so that the titles are translated and the icons looked up
// when the options are asked for, not when the module loads.
NewDeckView.options = (): ScreenOptions => ({
  topBar: {
    title: translate`New Deck`,
    leftButtons: [{ id: 'close', icon: iconsMap.dismiss, color: COLORS.M, accessibilityLabel: translate`Cancel` }],
    rightButtons: [{ id: 'sort', icon: iconsMap.sort, color: COLORS.M, accessibilityLabel: translate`Sort` }],
  },
});
