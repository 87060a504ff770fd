/*
 * Shows a searchable list of cards with a switch on each card row and reports the whole selection
 * after every change. Two queries feed it: player cards at once, story cards only after the user
 * asks for them. `selectorRows` turns their results into typed rows, which `renderItem` draws and
 * `heightForItem` measures, so a new row type needs a case in both. The selection lives in local
 * state, which is filled from the props once.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { c, MYTHOS_CARDS_QUERY } from '@/carddb/queries';
import { and, sql } from '@/carddb/sql';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { showCard } from '@/components/openers/cards';
import { translate } from '@/content/i18n/translate';
import { type CardsResult, useCardsFromQuery } from '@/state/cards/cardQueries';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { useFlag } from '@/ui/hooks/useToggles';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { cardSectionHeaderHeight, kelmoraButtonHeight, rowHeight } from '@/ui/metrics';
import type { PropsOf } from '@/ui/navigation/screens';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { StatusText } from '@/ui/text/StatusText';
import { type SelectorItem, selectorRows } from './selectorRows';

/**
 * Keeps encounter cards out of the main list; those that fit the opener's query can come in
 * through the story list.
 */
const PLAYER_CARDS = sql`${c.encounter_code} IS NULL`;

/** The screen "Guide.CardSelector": cards to pick from a list. The opener hears of every change. */
export function CardSelectorView(props: PropsOf<'Guide.CardSelector'>) {
  const { componentId, query, max, includeStoryToggle, uniqueName = false, onSelect } = props;
  const { colors, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
  const [term, setTerm] = useState('');
  const [storyShown, , setStoryShown] = useFlag(false);
  // The props are copied on the first render only, so a later change of `selection` by the opener
  // has no effect here. Without `selectedCards` the codes start out longer than the cards, and the
  // two arrays can't be matched by index.
  const [picked, setPicked] = useState(() => ({
    codes: [...props.selection],
    cards: [...(props.selectedCards ?? [])],
  }));
  const main = useCardsFromQuery({ query: and(query, PLAYER_CARDS) });
  // No query is given until the story assets are asked for, which spares the work for users who
  // never open them.
  const story = useCardsFromQuery({ query: storyShown ? and(query, MYTHOS_CARDS_QUERY) : undefined });

  // The lists are built apart, so `uniqueName` and the labels count names within one list: a story
  // card may repeat the name of a player card. Only the main list is sorted here; story cards keep
  // the order of their query. Once the story list is shown, its header takes the button's place,
  // and nothing on this screen hides it again.
  const items = useMemo((): SelectorItem[] => {
    const rows = ([cards, loading]: CardsResult, sorted: boolean) =>
      selectorRows(cards, { loading, sorted, term, uniqueName });
    if (!includeStoryToggle) return rows(main, true);
    return [
      ...rows(main, true),
      ...(storyShown ? [{ type: 'header' as const }, ...rows(story, false)] : [{ type: 'button' as const }]),
    ];
  }, [main, story, storyShown, includeStoryToggle, term, uniqueName]);

  const renderItem = useCallback(
    (item: SelectorItem) => {
      switch (item.type) {
        case 'card': {
          const { card, label } = item;
          // A full selection disables only the switches that are off. With `max` 2 and two cards
          // picked, a third can't be added, but either of the two can still be released.
          const value = picked.codes.includes(card.code);
          const toggle = (on: boolean) => {
            // The code is removed in both cases and added again at the end when switched on, so it
            // can't occur twice. From ['a', 'b'], switching on 'c' gives ['a', 'b', 'c'], and
            // switching off 'a' then gives ['b', 'c'].
            const codes = picked.codes.filter((code) => code !== card.code);
            const cards = picked.cards.filter(({ code }) => code !== card.code);
            const next = on ? { codes: [...codes, card.code], cards: [...cards, card] } : { codes, cards };
            setPicked(next);
            onSelect(next.codes, next.cards);
          };
          return (
            <CardSearchResult
              card={card}
              onPress={() => showCard(componentId, card.code, card, colors, { showSpoilers: true })}
              control={{
                type: 'toggle',
                label,
                value,
                toggleValue: toggle,
                disabled: !value && max !== undefined && picked.codes.length >= max,
              }}
            />
          );
        }
        case 'loading':
          return <LoadingSpinner inline />;
        case 'none':
          return (
            <StatusText
              style={[typography.text, typography.center, styles.none]}
            >{translate`No matching cards`}</StatusText>
          );
        case 'button':
          return (
            <KelmoraButton
              icon="show"
              title={translate`Show story assets from other campaigns`}
              onPress={() => setStoryShown(true)}
            />
          );
        case 'header':
          return <CardSectionHeader section={{ title: translate`Story assets` }} />;
      }
    },
    [picked, max, onSelect, componentId, colors, typography, setStoryShown],
  );
  const heightForItem = useCallback(
    ({ type }: SelectorItem) => {
      // The heights must fit what `renderItem` draws. Rows for loading and for no matches take the
      // height of a card row.
      if (type === 'button') return kelmoraButtonHeight(fontScale, lang);
      return type === 'header' ? cardSectionHeaderHeight({ title: ' ' }, fontScale) : rowHeight(fontScale);
    },
    [fontScale, lang],
  );
  return (
    <View style={styles.screen}>
      <CollapsibleSearchBox prompt={translate`Search`} searchTerm={term} onSearchChange={setTerm}>
        {(onScroll) => (
          <KelmoraLargeList
            data={items}
            renderItem={renderItem}
            heightForItem={heightForItem}
            refreshing={false}
            onScroll={onScroll}
          />
        )}
      </CollapsibleSearchBox>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, none: { padding: s } });
