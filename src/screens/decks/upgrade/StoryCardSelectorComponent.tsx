import { useMemo } from 'react';
import { MYTHOS_CARDS_QUERY, PLAYER_CARDS_QUERY } from '@/carddb/queries';
import { and } from '@/carddb/sql';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { CardSelectorComponent } from '@/components/decks/CardSelectorComponent';
import { scenarioRewards } from '@/content/catalogue/scenarios';
import { translate } from '@/content/i18n/translate';
import type { ScenarioResult } from '@/model/campaign';
import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { Deck, Slots } from '@/model/deck';
import { useCardsFromQuery } from '@/state/cards/cardQueries';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSame } from '@/state/useSame';
import type { ComponentId } from '@/ui/navigation/screens';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';

interface StoryCardSelectorProps {
  componentId: ComponentId;
  investigator: Card;
  deck: Deck;
  /** The copies that come with the upgrade, or below 0 leave. */
  due: Slots;
  /** The scenarios whose rewards are offered. */
  results: readonly ScenarioResult[];
  /** Only those that differ from what the deck will have: any other would bring back a copy that is exiled. */
  storyCounts: Slots;
  updateStoryCounts: (change: (counts: Slots) => Slots) => void;
}

const STORY_CARDS = and(MYTHOS_CARDS_QUERY, PLAYER_CARDS_QUERY);

const limitsOf = (cards: readonly Card[]): Slots =>
  Object.fromEntries(cards.map(({ code, deck_limit = 0 }) => [code, deck_limit]));

/** The cards that a scenario may add to a deck, and those of earlier ones that it may take away. */
export function StoryCardSelectorComponent(props: StoryCardSelectorProps) {
  const { componentId, investigator, deck, results, storyCounts, updateStoryCounts } = props;
  const due = useSame(props.due);
  const { listSeperator } = useLanguage();
  const [cards, loading] = useCardsFromQuery({ query: STORY_CARDS, tabooSetOverride: deck.taboo_id ?? 0 });
  const sets = useSame(results.flatMap(({ scenarioCode: code }) => (code ? [code, ...scenarioRewards(code)] : [])));
  const [toAdd, existing] = useMemo(() => {
    // a weakness that is still to be drawn comes from no story, though lists show it with the encounter cards
    const ofStory = cards.filter(({ code }) => code !== RANDOM_BASIC_WEAKNESS);
    const held = (card: Card) => !!deck.slots?.[card.code];
    const isReward = ({ code, encounter_code = '' }: Card) => !!due[code] || sets.includes(encounter_code);
    const rewards = ofStory.filter((card) => !held(card) && isReward(card));
    return [limitsOf(rewards), limitsOf(ofStory.filter(held))];
  }, [cards, deck.slots, due, sets]);
  if (loading) return <LoadingSpinner inline />;

  const inDeck = (code: string) => Math.max((deck.slots?.[code] ?? 0) + (due[code] ?? 0), 0);
  const updateCount = ({ code }: Card, count: number) =>
    updateStoryCounts(({ [code]: _, ...others }) => (count === inDeck(code) ? others : { ...others, [code]: count }));
  const list = (slots: Slots, superTitle: string) => (
    <CardSelectorComponent
      componentId={componentId}
      slots={slots}
      counts={Object.fromEntries(Object.keys(slots).map((code) => [code, storyCounts[code] ?? inDeck(code)]))}
      updateCount={updateCount}
      header={<CardSectionHeader investigator={investigator} section={{ superTitle }} />}
    />
  );
  const scenarioName = results.map(({ scenario }) => scenario).join(listSeperator);
  return (
    <>
      {list(toAdd, scenarioName ? translate`Story cards to add - ${scenarioName}` : translate`Story cards to add`)}
      {list(existing, translate`Story Vuzid - Existing`)}
    </>
  );
}
