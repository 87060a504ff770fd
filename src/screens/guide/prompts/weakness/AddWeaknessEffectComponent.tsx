import type { ReactNode } from 'react';
import { BASIC_WEAKNESS_QUERY, NO_DUPLICATES_QUERY } from '@/carddb/queries';
import { and } from '@/carddb/sql';
import type { AddWeaknessEffect } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { hasAnyTrait } from '@/model/weaknessSet';
import { useCardsFromQuery } from '@/state/cards/cardQueries';
import { useWeaknessCards } from '@/state/cards/playerCards';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { ByChanceQuestion, drawsByChance } from '../ByChanceQuestion';
import { InvestigatorChoicePrompt } from '../choiceList/InvestigatorChoicePrompt';
import { DrawRandomWeaknessComponent } from './DrawRandomWeaknessComponent';
import { SelectWeaknessTraitsComponent } from './SelectWeaknessTraitsComponent';

interface AddWeaknessProps {
  id: string;
  effect: AddWeaknessEffect;
  /** Finds out whom the effect concerns, and draws what it is given for them. */
  forInvestigators: (render: (investigators: Card[]) => ReactNode) => ReactNode;
  numberInput?: readonly number[];
}

/** Gives investigators a basic weakness: one that the players name, or one that the app draws. */
export function AddWeaknessEffectComponent({ id, effect, forInvestigators, numberInput }: AddWeaknessProps) {
  const { scenarioState } = useScenarioGuideValue();
  const counted = effect.count === '$input_value';
  const asks = !counted && !effect.choose_only;
  const appDraws = asks ? drawsByChance(scenarioState, id) : counted;
  const render = (investigators: Card[]) => {
    if (appDraws === undefined) return null;
    const props = { id, effect, investigators };
    return appDraws ? (
      <RandomWeakness {...props} count={counted ? (numberInput?.[0] ?? 1) : 1} />
    ) : (
      <ChosenWeakness {...props} />
    );
  };
  return (
    <>
      {asks ? <ByChanceQuestion id={id} text={translate`Do you want to use the app to randomize weaknesses?`} /> : null}
      {forInvestigators(render)}
    </>
  );
}

type WeaknessProps = Pick<AddWeaknessProps, 'id' | 'effect'> & { investigators: Card[] };

function ChosenWeakness({ id, effect, investigators }: WeaknessProps) {
  const { lang } = useLanguage();
  const [cards, loading] = useCardsFromQuery({ query: and(BASIC_WEAKNESS_QUERY, NO_DUPLICATES_QUERY) });
  if (loading) return null;
  const choices = cards
    .filter((card) => hasAnyTrait(card.real_traits_normalized, effect.weakness_traits))
    .sort((a, b) => a.name.localeCompare(b.name, lang))
    .map(({ code, name, subname }) => ({ id: code, text: name, description: subname }));
  return (
    <InvestigatorChoicePrompt
      id={`${id}_weakness`}
      // a frame without a title has no "Undo"
      text={translate`Choose weakness`}
      promptType="header"
      bulletType="none"
      investigators={investigators}
      defaultChoice={0}
      options={{ type: 'universal', choices: [{ id: 'none', text: translate`Choose weakness` }, ...choices] }}
    />
  );
}

function RandomWeakness({ id, effect, investigators, count }: WeaknessProps & { count: number }) {
  const { scenarioState } = useScenarioGuideValue();
  const { useCardTraits } = useLanguage();
  const weaknessCards = useWeaknessCards(false);
  if (!weaknessCards) return null;
  const chosen = scenarioState.stringChoices(`${id}_traits`)?.traits;
  return (
    <>
      {effect.select_traits ? (
        <SelectWeaknessTraitsComponent
          weaknessCards={weaknessCards}
          choices={chosen}
          save={(traits) => scenarioState.setStringChoices(`${id}_traits`, { traits })}
        />
      ) : null}
      {chosen || !effect.select_traits ? (
        <DrawRandomWeaknessComponent
          id={`${id}_weakness`}
          investigators={investigators}
          weaknessCards={weaknessCards}
          count={count}
          filters={{
            traits: chosen ?? effect.weakness_traits,
            realTraits: !chosen || !useCardTraits,
            standalone: !!effect.standalone,
          }}
        />
      ) : null}
    </>
  );
}
