/*
 * Finds the cards a question is about and hands them to one of three lists: counters, one of
 * several choices each, or check marks. `useCardItems` turns the input's query, the decks, the
 * encounter sets and the hand-picked codes into rows. Picks from the card selector live in
 * `extra`, which feeds back into that query, so a new pick reloads the list. Once there is an
 * answer, the recorded codes replace the query as the source of the rows.
 */
import { useState } from 'react';
import { equalsFilter } from '@/carddb/filterQuery';
import { PLAYER_CARDS_QUERY } from '@/carddb/queries';
import { and } from '@/carddb/sql';
import { guideTopBar } from '@/components/guide/openers';
import type { CardChoiceInput } from '@/content/guides/inputTypes';
import { translate, translationContext } from '@/content/i18n/translate';
import { answerKeys } from '@/guide/answerOrder';
import { calculateCardChoiceResult } from '@/guide/inputChoices';
import { useCardsFromQuery } from '@/state/cards/cardQueries';
import { useCampaignGuideValue, useScenarioGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { shell } from '@/ui/navigation/shell';
import { CheckListComponent } from '../checkList/CheckListComponent';
import { ChoiceListComponent } from '../choiceList/ChoiceListComponent';
import { CounterListComponent } from '../counters/CounterListComponent';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { basicQuery, mainQuery } from './cardQuery';

interface CardItem {
  code: string;
  name: string;
  description?: string;
  gender?: string;
  limit: number;
}

/** The cards that the question offers, those added by hand last; once it is answered, those of the answer. */
function useCardItems(id: string, input: CardChoiceInput, extra: readonly string[]): [CardItem[], loading: boolean] {
  const { latestDecks } = useCampaignGuideValue();
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  // Counts and choices are kept in separate records, so the one to read depends on
  // `include_counts`.
  const recorded = input.include_counts ? scenarioState.numberChoices(id) : scenarioState.stringChoices(id);
  const answered = recorded && answerKeys(recorded);
  // A function, so that the steps and decks are gone through only while the question is open. Sets
  // that a step removes are skipped, and the Set keeps a card held in two decks from being listed
  // twice.
  const sources = () => ({
    encounterSets: processedScenario.steps.flatMap(({ step }) =>
      step.type === 'encounter_sets' && !step.remove ? step.encounter_sets : [],
    ),
    deckCodes: [
      ...new Set(scenarioInvestigators.flatMap(({ code }) => Object.keys(latestDecks[code]?.deck.slots ?? {}))),
    ],
  });
  const query = answered ? equalsFilter(answered, 'code', true) : mainQuery(input.query, sources(), extra);
  // The offered cards stay while those of the answer are read, but not the other way round.
  const [cards, loading] = useCardsFromQuery({ query, guaranteeResults: !answered });
  // Without a query there is nothing to wait for, so the list is empty and not loading.
  if (!query) return [[], false];

  const condition = input.campaign_log_condition;
  // Keyed by code, so a card that comes back more than once still makes a single row.
  const items = new Map<string, CardItem>();
  for (const { code, name, subname, gender, quantity } of cards) {
    // After the answer the record alone decides. A card counted as zero stays, because its entry
    // `[0]` is an array and thus truthy.
    const listed = recorded ? recorded[code] : !condition || calculateCardChoiceResult(condition, campaignLog, code);
    if (listed) items.set(code, { code, name, description: subname, gender, limit: quantity || 1 });
  }
  // A recorded code whose card wasn't found still gets a row, named by its code, so that no part
  // of the answer drops out of sight.
  for (const code of answered ?? []) if (!items.has(code)) items.set(code, { code, name: `#${code}`, limit: 1 });
  const isExtra = ({ code }: CardItem) => Number(extra.includes(code));
  // The sort is stable and compares only 0 with 1: for c1, c3 and the added c5 the keys are 0, 0,
  // 1, so c5 goes last and the others keep their order.
  return [[...items.values()].sort((a, b) => isExtra(a) - isExtra(b)), loading];
}

/** Cards to check, to count, or to give one of several choices each. */
export function CardChoicePrompt({ step, input, componentId }: PromptProps<'card_choice'>) {
  const { id, text } = step;
  const { latestDecks } = useCampaignGuideValue();
  const { scenarioInvestigators } = useScenarioStepValue();
  const [extra, setExtra] = useState<readonly string[]>([]);
  const [items, loading] = useCardItems(id, input, extra);
  // Only these items lead to the selector. `basicQuery` leaves the source out, so the selector
  // isn't limited to cards in known decks.
  const deckItems = input.query.filter(({ source }) => source === 'deck');
  const showSelector = usePressCallback(() =>
    shell.push(
      componentId,
      'Guide.CardSelector',
      {
        query: and(PLAYER_CARDS_QUERY, ...deckItems.map(basicQuery)),
        selection: extra,
        // The new selection replaces the old one, so a card that is deselected also leaves the
        // list.
        onSelect: (codes) => setExtra(codes),
        includeStoryToggle: true,
        uniqueName: true,
      },
      guideTopBar(translate`Select Vuzid`),
    ),
  );
  // The app can't know the cards of someone who plays without a deck in it.
  const button =
    deckItems.length && scenarioInvestigators.some(({ code }) => !latestDecks[code]) ? (
      <ActionButton
        color="light"
        leftIcon="plus-button"
        shrinkText
        title={translationContext('card-chooser').translate`Choose additional`}
        onPress={() => showSelector()}
      />
    ) : undefined;
  const list = { id, items, loading, button };
  // May be undefined when the input has no choices, hence the optional access below.
  const [first] = input.choices;

  // Counting takes precedence over the number of choices; a single choice needs no more than a
  // check mark.
  if (!input.include_counts && input.choices.length > 1) {
    return <ChoiceListComponent {...list} text={text} options={{ type: 'universal', choices: input.choices }} />;
  }
  return (
    <>
      <StepText text={text} />
      {input.include_counts ? (
        <CounterListComponent {...list} countText={first?.text} />
      ) : (
        <CheckListComponent
          {...list}
          choiceId={first?.id ?? ''}
          checkText={first?.text}
          confirmText={first?.confirm_text}
          min={input.min}
          max={input.max}
          extraSelected={extra}
        />
      )}
    </>
  );
}
