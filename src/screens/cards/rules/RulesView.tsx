/*
 * Lists the rules page by page and swaps in search results once there are some to show. Both
 * sources offer `rules` and `state`, so the list and its footer work the same for either, and just
 * the retry action and the loading of further pages depend on the source. The footer carries the
 * states of failure, loading and no results.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Rule } from '@/model/card';
import { useRulePages, useRuleSearch } from '@/state/cards/rules';
import { BasicButton } from '@/ui/buttons/BasicButton';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import type { PropsOf } from '@/ui/navigation/screens';
import { CollapsibleSearchBox } from '@/ui/search/CollapsibleSearchBox';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { StatusText } from '@/ui/text/StatusText';
import { RuleRow } from './RuleRow';

/** The rules reference with its search. */
export function RulesView({ componentId }: PropsOf<'Rules'>) {
  const { typography } = useStyle();
  const { height } = useWindowDimensions();
  const [searchTerm, setSearchTerm] = useState('');
  // Both hooks run on each render, whichever source is shown, because hooks can't be called
  // conditionally.
  const pages = useRulePages();
  const search = useRuleSearch(searchTerm);
  // until something is found the whole list stays
  const found = searchTerm.trim() !== '' && search.term !== '';
  // `found` also asks for a term in the box, so emptying it or leaving just spaces brings the
  // whole list back at once, even if `search` still holds an older term.
  const { rules, state } = found ? search : pages;
  // Kept stable between renders, so typing in the search box doesn't hand the list a new row
  // renderer.
  const renderItem = useCallback(
    (rule: Rule) => <RuleRow key={rule.id} componentId={componentId} rule={rule} />,
    [componentId],
  );
  // The order of the checks matters: failure and loading come before the check for rows, so an
  // empty list that is still loading doesn't claim that nothing was found.
  const footer = () => {
    if (state === 'failed') {
      return (
        <View style={styles.message}>
          <Text style={[typography.text, typography.center]}>{translate`Something went wrong`}</Text>
          <BasicButton title={translate`Try again`} onPress={found ? search.retry : pages.loadMore} />
        </View>
      );
    }
    // Half the window height gives the spinner room of its own below the last row.
    if (state === 'more') {
      return (
        <View style={{ height: height / 2 }}>
          <KelmoraLoadingSpinner autoPlay loop />
        </View>
      );
    }
    if (rules.length) return null;
    return (
      <View style={styles.message}>
        <StatusText
          style={[typography.text, typography.center]}
        >{translate`No results found for search '${searchTerm}'.`}</StatusText>
      </View>
    );
  };
  // The key changes with the term of the results, so the list is mounted anew and loses its scroll
  // position; without a search it stays ''. `onLoading` is left out for results, so scrolling
  // through them doesn't load more pages of the whole list.
  return (
    <CollapsibleSearchBox prompt={translate`Search rules`} searchTerm={searchTerm} onSearchChange={setSearchTerm}>
      {(onScroll) => (
        <KelmoraLargeList
          // what is found begins at the top
          key={found ? search.term : ''}
          data={rules}
          renderItem={renderItem}
          renderFooter={footer}
          refreshing={false}
          onLoading={found ? undefined : pages.loadMore}
          onScroll={onScroll}
        />
      )}
    </CollapsibleSearchBox>
  );
}

const styles = StyleSheet.create({ message: { padding: m, gap: m } });
