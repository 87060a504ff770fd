/*
 * Shows the user's decks and, if the caller accepts investigators, a second tab with those. Both
 * tabs leave out the same hidden investigators, gathered from the caller's selection and from the
 * campaign. A press in either list goes through answer, which tells the caller once and then
 * closes the dialog. The buttons of the top bar depend on the open tab, so the bar is set again at
 * each change of tab, and presses on it come back by button id.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { InvestigatorsListComponent } from '@/components/investigators/InvestigatorsListComponent';
import { useInvestigatorSortDialog } from '@/components/investigators/useInvestigatorSortDialog';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { eliminated } from '@/model/cardAccessors';
import { SORT_BY_CARD_ID, SORT_BY_PACK, type SortType } from '@/model/sort';
import type { LatestDeckModel, MiniDeckModel, SingleCampaignModel } from '@/model/views';
import { useCampaign } from '@/state/campaigns/campaigns';
import { useInvestigators } from '@/state/cards/cardQueries';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { type SwitchOption, useSwitchOptions } from '@/ui/search/useSwitchOptions';
import { COLORS } from '@/ui/style/colors';
import { useTabView } from '@/ui/tabs/useTabView';
import { MyDecksComponent } from '../list/MyDecksComponent';
import { heldBack, OTHER_CAMPAIGN } from './heldBack';

type Props = ScreenProps['Dialog.DeckSelector'];

/** Picks a deck for a campaign, or an investigator who joins without one. */
export function MyDecksSelectorDialog(props: PropsOf<'Dialog.DeckSelector'>) {
  const { componentId, campaignId, onDeckSelect, onInvestigatorSelect, singleInvestigator, onlyShowSelected } = props;
  const campaign = useCampaign(campaignId);
  // Starts off for a list of selected decks: these may well belong to a campaign, and heldBack
  // would then keep them out of their own list.
  const [hideOtherCampaigns, setHideOtherCampaigns] = useState(!onlyShowSelected);
  const [hideEliminated, setHideEliminated] = useState(true);
  const [onlyMembers, setOnlyMembers] = useState(false);
  const [sort, setSort] = useState<SortType[]>([SORT_BY_PACK, SORT_BY_CARD_ID]);
  const [sortDialog, showSortDialog] = useInvestigatorSortDialog(sort, setSort);
  // Passing no campaign is how the switch takes effect: the hook then finds no investigator data
  // and adds nobody as killed or insane.
  const hiddenInvestigators = useHiddenInvestigators(props, hideEliminated ? campaign : undefined);

  // The ids are those that topBar gives its buttons; both places must change together.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'close') shell.dismissModal(componentId);
    if (buttonId === 'sort') {
      Keyboard.dismiss();
      showSortDialog();
    }
    if (buttonId === 'add') {
      // The screen for a new deck gets the same limits as the lists here, with the single
      // investigator wrapped in a list of one.
      shell.push(componentId, 'Deck.New', {
        campaignId,
        onCreateDeck: onDeckSelect,
        filterInvestigators: hiddenInvestigators,
        onlyInvestigators: singleInvestigator ? [singleInvestigator] : undefined,
      });
    }
  }, componentId);

  // the dialog can still be pressed while it slides away
  const answered = useRef(false);
  // A ref changes at once, while state would wait for the next render and let a quick second press
  // through. It is set before the caller is told, so nothing that tell sets off can answer again.
  const answer = useCallback(
    (tell: () => void) => {
      if (answered.current) return;
      answered.current = true;
      tell();
      shell.dismissModal(componentId);
    },
    [componentId],
  );
  const chooseDeck = useCallback(
    ({ deck }: LatestDeckModel) => answer(() => onDeckSelect(deck)),
    [answer, onDeckSelect],
  );
  const chooseInvestigator = useCallback(
    (card: Card) => answer(() => onInvestigatorSelect?.(card)),
    [answer, onInvestigatorSelect],
  );
  // heldBack gives a reason, or undefined for a deck that may be shown. The investigator is
  // checked before the campaign, so a deck from a campaign whose investigator is hidden yields
  // filtered_investigator, and the button that shows other campaigns, which would not help there,
  // isn't offered for it.
  const filterDeck = useCallback(
    (deck: MiniDeckModel) => heldBack(deck, { singleInvestigator, hiddenInvestigators, hideOtherCampaigns }),
    [singleInvestigator, hiddenInvestigators, hideOtherCampaigns],
  );

  // One array serves both tabs, so hiding eliminated investigators on one tab holds on the other
  // too. The switches make sense only with a campaign and an open choice, hence the empty list in
  // the other cases.
  const memberSwitches: SwitchOption[] =
    campaign && !onlyShowSelected && !singleInvestigator && !props.simpleOptions
      ? [
          {
            title: translate`Hide killed and insane investigators`,
            value: hideEliminated,
            onValueChange: setHideEliminated,
          },
          { title: translate`Only show previous campaign members`, value: onlyMembers, onValueChange: setOnlyMembers },
        ]
      : [];
  const campaignsSwitch = {
    title: translate`Hide decks from other campaigns`,
    value: hideOtherCampaigns,
    onValueChange: setHideOtherCampaigns,
  };
  const deckOptions = useSwitchOptions(onlyShowSelected ? [] : [campaignsSwitch, ...memberSwitches]);
  const investigatorOptions = useSwitchOptions(memberSwitches);

  const members = onlyMembers ? campaign?.latestDecks() : undefined;
  // With onlyShowSelected, missing selectedDecks become an empty list and not undefined, which is
  // the value passed when the list has no such limit.
  const decks = (
    <MyDecksComponent
      deckClicked={chooseDeck}
      onlyDecks={onlyShowSelected ? (props.selectedDecks ?? NO_DECKS) : members}
      filterDeck={filterDeck}
      searchOptions={deckOptions}
      allHiddenText={translate`None of your decks fits here.`}
      renderExpandButton={(reason) =>
        reason === OTHER_CAMPAIGN ? (
          <View style={styles.row}>
            <KelmoraButton
              grow
              icon="show"
              title={translate`Show decks from other campaigns`}
              onPress={() => setHideOtherCampaigns(false)}
            />
          </View>
        ) : null
      }
    />
  );
  const investigators = (
    <InvestigatorsListComponent
      componentId={componentId}
      sort={sort}
      filterInvestigators={hiddenInvestigators}
      searchOptions={investigatorOptions}
      onPress={chooseInvestigator}
    />
  );
  const [tabView] = useTabView({
    tabs: [
      { key: 'decks', title: translate`Decks`, node: decks },
      { key: 'investigators', title: translate`Investigator`, node: investigators },
    ],
    onTabChange: (key) => shell.mergeOptions(componentId, topBar(props, key === 'decks')),
  });
  // The tab hook above runs even if only the deck list is shown, since hooks must be called in the
  // same order on every render.
  return (
    <>
      {onInvestigatorSelect ? tabView : decks}
      {sortDialog}
    </>
  );
}

// The bar for the first moment, before any change of tab; it has to fit the deck tab, which comes
// first in the list of tabs.
MyDecksSelectorDialog.options = (props: Props) => topBar(props, true);

/**
 * Used for the static options and again on a change of tab. Adding belongs to the deck tab, and
 * only when the choice isn't limited to selected decks; sorting belongs to the investigator tab.
 */
function topBar({ singleInvestigator, onlyShowSelected }: Props, deckTab: boolean): ScreenOptions {
  const color = COLORS.M;
  const add = { id: 'add', icon: iconsMap['plus-button'], color, accessibilityLabel: translate`New Deck` };
  const sort = { id: 'sort', icon: iconsMap.sort, color, accessibilityLabel: translate`Sort` };
  const deckButtons = onlyShowSelected ? [] : [add];
  return {
    topBar: {
      title: deckTab && singleInvestigator ? translate`Select Deck` : translate`Choose an Investigator`,
      leftButtons: [{ id: 'close', icon: iconsMap.dismiss, color, accessibilityLabel: translate`Cancel` }],
      rightButtons: deckTab ? deckButtons : [sort],
    },
  };
}

/** Those whom the caller has chosen already, and the killed and insane of the campaign given. */
function useHiddenInvestigators(props: Props, campaign: SingleCampaignModel | undefined): readonly string[] {
  const { onlyShowSelected, selectedDecks = NO_DECKS, selectedInvestigatorIds } = props;
  const data = campaign?.investigatorData;
  // The memo keeps the same array of codes while the campaign data is unchanged, instead of
  // handing the query a new one on each render.
  const cards = useInvestigators(useMemo(() => Object.keys(data ?? {}), [data]));
  return useMemo(() => {
    const chosen = selectedInvestigatorIds ?? [];
    // Here the selected decks are the list itself. Hiding their investigators, as is done below,
    // would empty it.
    if (onlyShowSelected) return chosen;
    // A code whose card isn't loaded is passed over, so its investigator can join the hidden ones
    // in a later render.
    const out = Object.values(cards).flatMap((card) => (card && eliminated(card, data?.[card.code]) ? card.code : []));
    // The Set removes repeats: with A eliminated, selected decks of A and B, and C chosen, the
    // result is A, B, C.
    return [...new Set([...out, ...selectedDecks.map(({ investigator }) => investigator), ...chosen])];
  }, [cards, data, onlyShowSelected, selectedDecks, selectedInvestigatorIds]);
}

/**
 * One shared array, because a new default on each render would make the memo of
 * useHiddenInvestigators run every time.
 */
const NO_DECKS: readonly MiniDeckModel[] = [];

const styles = StyleSheet.create({ row: { paddingLeft: 12 } });
