/*
 * Reads rules from the card database for two kinds of list: one that grows page by page, and one
 * that holds the matches of a typed term. Both go through `readAgain`, so `failed` appears only
 * after its repetitions are used up. Both also give it a check whether the answer is still wanted,
 * so a closed screen or a replaced term gets no late rules.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { rulesNamed, rulesWith, TOP_LEVEL_RULES } from '@/carddb/rules';
import { and } from '@/carddb/sql';
import type { Rule } from '@/model/card';
import { useLanguage } from '../settings/LanguageContext';
import { cardDatabase } from './database';
import { readAgain } from './readAgain';
import { useMounted } from './useMounted';

/** The rules reference, in the order of the rulebook. */

const PAGE_SIZE = 50;
/**
 * A search reads a single page of this size and has no way to load more, so further matches don't
 * appear.
 */
const MOST_FOUND = 100;

interface RuleList {
  rules: readonly Rule[];
  /** "more" also while more are on the way. */
  state: 'more' | 'complete' | 'failed';
}

/** All rules, page by page. `loadMore` gets the next page, or once more the one that failed. */
export function useRulePages(): RuleList & { loadMore: () => void } {
  const [list, setList] = useState<RuleList & { pages: number }>({ pages: 0, rules: [], state: 'more' });
  const latest = useRef(list);
  // Lets `loadMore` see the newest list although it is made once and stays the same function.
  latest.current = list;
  // A ref, not state: a second call before the next render must already see that a read is
  // running, or the same page would be added twice.
  const reading = useRef(false);
  const open = useMounted();

  const loadMore = useCallback(async () => {
    const { pages, rules, state } = latest.current;
    // A failed list passes here, and as `pages` wasn't raised, the same page is asked for again.
    if (reading.current || state === 'complete') return;
    reading.current = true;
    setList({ pages, rules, state: 'more' });
    try {
      const page = await readAgain(
        () => cardDatabase().getRulesPaged(pages, PAGE_SIZE, TOP_LEVEL_RULES),
        () => open.current,
      );
      if (page) {
        // A short page is the last one. 120 rules come as 50, 50 and 20; with exactly 100, a third
        // and empty page is what ends the list.
        const state = page.length < PAGE_SIZE ? 'complete' : 'more';
        setList({ pages: pages + 1, rules: [...rules, ...page], state });
      }
    } catch (error) {
      console.error('The rules could not be read', error);
      setList({ pages, rules, state: 'failed' });
    } finally {
      reading.current = false;
    }
  }, []);
  useEffect(() => void loadMore(), [loadMore]);
  return { ...list, loadMore: useCallback(() => void loadMore(), [loadMore]) };
}

/** The rules with a text in them. Until the answer is there, those of the term before stay. */
export function useRuleSearch(typed: string): RuleList & { term: string; retry: () => void } {
  const { lang } = useLanguage();
  const term = typed.trim();
  const [answer, setAnswer] = useState<RuleList & { term: string }>({ term: '', rules: [], state: 'complete' });
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks the same again
  useEffect(() => {
    let wanted = true;
    const answerWith = (rules: readonly Rule[], state: RuleList['state']) => setAnswer({ term, rules, state });
    if (!term) answerWith([], 'complete');
    else {
      readAgain(
        () =>
          cardDatabase().getRulesPaged(
            0,
            MOST_FOUND,
            and(TOP_LEVEL_RULES, rulesWith(term, lang)),
            rulesNamed(term, lang),
          ),
        () => wanted,
      ).then(
        (rules) => rules && answerWith(rules, 'complete'),
        (error: unknown) => {
          console.error('The rules could not be searched', error);
          answerWith([], 'failed');
        },
      );
    }
    return () => {
      wanted = false;
    };
  }, [term, lang, attempt]);
  const retry = useCallback(() => setAttempt((before) => before + 1), []);
  // While the answer belongs to an earlier term, its rules are returned with that term, but the
  // state says that more are coming.
  return { term: answer.term, rules: answer.rules, state: answer.term === term ? answer.state : 'more', retry };
}
