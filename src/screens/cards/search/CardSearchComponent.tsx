import { type ReactNode, useCallback, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { MythosButton } from '@/components/cardList/MythosButton';
import { TuneButton } from '@/components/cardList/TuneButton';
import { useFilterButton } from '@/components/cardList/useFilterButton';
import type { ListedDeck } from '@/components/cardList/useListedDeck';
import { useSortDialog } from '@/components/cardList/useSortDialog';
import { translate } from '@/content/i18n/translate';
import { useCardSort, useFilterSetRemoval, useMythosMode } from '@/state/cards/cardLists';
import type { BaseQuery } from '@/state/cards/filterSet';
import { useDeckTabooSetId } from '@/state/decks/deckEdits';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ScreenOptions, TopBarButton } from '@/ui/navigation/options';
import type { ComponentId, FilterScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { isAndroid } from '@/ui/style/device';
import { CardSearchResultsComponent } from './CardSearchResultsComponent';
import { DeckSearchHeader, type DeckSwitches } from './DeckSearchHeader';
import { useListQuery } from './useListQuery';

interface CardSearchProps extends DeckSwitches {
  componentId: ComponentId;
  /** The list's filter set; the deck's or the screen's own without it. */
  filterId?: string;
  /** The cards are chosen for it. */
  deck?: ListedDeck;
  /** The screen's own restriction. Keep it the same function while it restricts the same way. */
  baseQuery?: BaseQuery;
  /** Offers encounter cards too. */
  mythosToggle?: boolean;
  /** Cards that the user doesn't own are listed like any other. */
  showNonCollection?: boolean;
  /** Also lists other printings of the same card. */
  includeDuplicates?: boolean;
  /** Lists of one kind share their sorts. */
  screenType: 'browse' | 'deck' | 'pack' | 'investigator';
}

interface NavigationOptions extends FilterScreenProps {
  componentId: ComponentId;
  /** White, for a coloured bar. */
  lightButton?: boolean;
  mythosToggle?: boolean;
}

/** The top bar of a card search. */
function navigationOptions({ componentId, lightButton, mythosToggle, ...filters }: NavigationOptions): ScreenOptions {
  const { filterId } = filters;
  const color = lightButton ? 'white' : COLORS.M;
  const filter: TopBarButton = !isAndroid
    ? {
        id: 'filter',
        component: {
          name: 'TuneButton',
          props: { ...filters, parentComponentId: componentId, lightButton },
          width: TuneButton.WIDTH,
          height: TuneButton.HEIGHT,
        },
      }
    : { id: 'filter', icon: iconsMap.filter, color, accessibilityLabel: translate`Filters` };
  const sort: TopBarButton = { id: 'sort', icon: iconsMap.sort, color, accessibilityLabel: translate`Sort` };
  const mythos: TopBarButton = {
    id: 'mythos',
    component: {
      name: 'MythosButton',
      props: { filterId, lightButton },
      width: MythosButton.WIDTH,
      height: MythosButton.HEIGHT,
    },
  };
  return { topBar: { rightButtons: [filter, sort], leftButtons: mythosToggle ? [mythos] : undefined } };
}

/** The sort dialog of a card list, and what opens it. */
function useFilterSortDialog(filterId: string, screenType: string): [dialog: ReactNode, open: () => void] {
  const [mythosMode] = useMythosMode(filterId);
  const [sorts, setSorts] = useCardSort(screenType, mythosMode);
  const [dialog, show] = useSortDialog(setSorts, sorts, mythosMode);
  const open = useCallback(() => {
    Keyboard.dismiss();
    show();
  }, [show]);
  return [dialog, open];
}

/** What every screen shows that searches the cards: search box, list, filters and sorts. */
export function CardSearchComponent(props: CardSearchProps) {
  const { componentId, deck, baseQuery, mythosToggle = false, includeDuplicates, screenType } = props;
  const filterId = deck?.id.uuid ?? props.filterId ?? componentId;
  const [mythosMode, setMythosMode] = useMythosMode(filterId);
  const [sorts] = useCardSort(screenType, mythosMode);
  const [sortDialog, showSort] = useFilterSortDialog(filterId, screenType);
  const tabooSetId = useDeckTabooSetId(deck?.id);
  const listQuery = useListQuery({ deck, baseQuery, mythosToggle, mythosMode, includeDuplicates });
  const [, showFilters] = useFilterButton({ componentId, filterId, baseQuery: listQuery, tabooSetId });
  // a deck's list is filtered as it was when it is opened again
  useFilterSetRemoval(filterId, !!deck);

  const lightButton = !!deck;
  useEffect(() => {
    shell.mergeOptions(
      componentId,
      navigationOptions({ componentId, filterId, baseQuery: listQuery, tabooSetId, mythosToggle, lightButton }),
    );
    // while cards are downloaded there is nothing to filter or sort
    const without = { rightButtons: [], ...(mythosToggle && { leftButtons: [] }) };
    return () => shell.mergeOptions(componentId, { topBar: without });
  }, [componentId, filterId, listQuery, tabooSetId, mythosToggle, lightButton]);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'sort') showSort();
    else if (buttonId === 'filter') showFilters();
  }, componentId);
  useEffectUpdate(() => {
    if (!mythosToggle) return;
    const title = mythosMode ? translate`Encounter Vuzid` : translate`Player Vuzid`;
    shell.mergeOptions(componentId, { topBar: { title } });
  }, [mythosMode]);

  return (
    <View style={styles.screen}>
      <CardSearchResultsComponent
        componentId={componentId}
        filterId={filterId}
        deck={deck}
        headerItems={deck ? <DeckSearchHeader filterId={filterId} {...props} /> : undefined}
        listQuery={listQuery}
        mythosToggle={mythosToggle}
        mythosMode={mythosMode}
        toggleMythosMode={() => setMythosMode(!mythosMode)}
        showNonCollection={props.showNonCollection}
        selectedSorts={sorts}
      />
      {sortDialog}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
