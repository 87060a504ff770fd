/*
 * Gives investigators a weakness, either picked by the players or drawn by the app. The effect
 * settles which way applies, or a yes or no question is asked first. The caller supplies the
 * investigators through a render callback, and the matching component then works on the cards
 * loaded for weaknesses. Both ways record under the same id, the step's with _weakness added, so
 * whatever reads the result needn't know how it came about.
 */
import type { ReactNode } from 'react';
import type { AddWeaknessEffect } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { takesFanMade } from '@/model/deck';
import { hasAnyTrait, realWeaknesses, type WeaknessCards } from '@/model/weaknessSet';
import { useWeaknessCards } from '@/state/cards/playerCards';
import { useCampaignGuideValue, useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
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
  // A count taken from earlier input means that the app draws, and choose_only means that the
  // players pick. In the remaining case the answer to the question decides, and until it is given
  // nothing is rendered below it.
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
  const { scenarioState } = useScenarioGuideValue();
  const weaknessesFor = useWeaknessesFor();
  const weaknessCards = useWeaknessCards(true);
  if (!weaknessCards) return null;
  // The traits come from the effect and are compared with the card's real traits, so the display
  // language changes the order but not the selection.
  const choices = Object.values(weaknessCards)
    .filter((card) => hasAnyTrait(card.real_traits_normalized, effect.weakness_traits))
    .sort((a, b) => a.name.localeCompare(b.name, lang))
    .map(({ code, name, subname }) => ({ id: code, text: name, description: subname }));
  const answerId = `${id}_weakness`;
  const offeredTo = (investigator: Card) => {
    // what was chosen stays, also after the setting changed
    const offered = scenarioState.stringChoices(answerId) ? weaknessCards : weaknessesFor(weaknessCards, investigator);
    // Place 0 is the "Choose weakness" entry put in front of the list, so every card moves up by
    // one. If the second of three cards is not allowed, the result is [0, 1, 3]. The places must
    // follow the order of choices.
    return [0, ...choices.flatMap((choice, index) => (offered[choice.id] ? index + 1 : []))];
  };
  return (
    <InvestigatorChoicePrompt
      id={answerId}
      // a frame without a title has no "Undo"
      text={translate`Choose weakness`}
      promptType="header"
      bulletType="none"
      investigators={investigators}
      defaultChoice={0}
      options={{
        type: 'personalized',
        choices: [{ id: 'none', text: translate`Choose weakness` }, ...choices],
        perCode: Object.fromEntries(investigators.map((investigator) => [investigator.code, offeredTo(investigator)])),
      }}
    />
  );
}

/** Picks out those that an investigator's deck can take. */
function useWeaknessesFor() {
  const { latestDecks } = useCampaignGuideValue();
  const showsFanMade = useSettingValue('custom_content');
  // Fan-made cards need both the setting and a deck that takes them, so two investigators in the
  // same campaign can be offered different cards.
  return (cards: WeaknessCards, { code }: Card) =>
    realWeaknesses(cards, showsFanMade && takesFanMade(latestDecks[code]?.id));
}

function RandomWeakness({ id, effect, investigators, count }: WeaknessProps & { count: number }) {
  const { scenarioState } = useScenarioGuideValue();
  const { useCardTraits } = useLanguage();
  const weaknessesFor = useWeaknessesFor();
  const weaknessCards = useWeaknessCards(true);
  if (!weaknessCards) return null;
  // Undefined until traits are saved. If the effect asks for a selection, the draw waits for it;
  // otherwise it goes by the effect's own traits. Those are matched against real traits, while
  // selected ones follow the language setting. The selection lists the cards of all the
  // investigators together, and the draw gets weaknessesFor to narrow them down again.
  const chosen = scenarioState.stringChoices(`${id}_traits`)?.traits;
  return (
    <>
      {effect.select_traits ? (
        <SelectWeaknessTraitsComponent
          id={`${id}_traits`}
          weaknessCards={Object.assign({}, ...investigators.map((one) => weaknessesFor(weaknessCards, one)))}
          choices={chosen}
          save={(traits) => scenarioState.setStringChoices(`${id}_traits`, { traits })}
        />
      ) : null}
      {chosen || !effect.select_traits ? (
        <DrawRandomWeaknessComponent
          id={`${id}_weakness`}
          investigators={investigators}
          weaknessCards={weaknessCards}
          weaknessesFor={weaknessesFor}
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
