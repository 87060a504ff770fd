/*
 * Tells who suffers or heals trauma, or lets them choose its kind. InvestigatorSelectorWrapper
 * settles first whom it concerns; then a fixed effect gives one sentence for each investigator,
 * and an effect with mental_or_physical gives a prompt with a choice for each of them.
 */
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type { TraumaEffect } from '@/content/guides/effectTypes';
import { genderContext, translate } from '@/content/i18n/translate';
import { traumaKey } from '@/guide/stepIds';
import type { Card } from '@/model/card';
import { InvestigatorChoicePrompt } from '../../prompts/choiceList/InvestigatorChoicePrompt';
import type { EffectProps } from './effectProps';
import { traumaText } from './effectTexts';
import { InvestigatorSelectorWrapper } from './InvestigatorSelectorWrapper';

export function TraumaEffectComponent(props: EffectProps<TraumaEffect>) {
  const { id, effect, group } = props;
  // Any value counts here, even 0; only an effect without the field is of the fixed kind.
  const chosen = effect.mental_or_physical !== undefined;
  // An amount that is set, or that the players entered, is told by the step that brings it.
  const toldByStep = (effect.heal_input ?? effect.set_physical ?? effect.set_mental) !== undefined;
  // An amount of 0 has no words, just like one that isn't given.
  const hasWords = effect.insane || effect.killed || effect.mental || effect.physical;
  // With only set_physical: 2 nothing is drawn here, but with killed as well the sentence shows.
  // An effect with a choice gets past this even when hidden, because its question must still be
  // asked; only its bullet is dropped further down.
  if (!chosen && (effect.hidden || (toldByStep && !hasWords))) return null;
  return (
    <InvestigatorSelectorWrapper
      id={id}
      investigator={effect.investigator}
      fixedInvestigator={effect.fixed_investigator}
      input={group.input}
      render={(investigators) =>
        chosen ? (
          <InvestigatorTraumaChoiceComponent {...props} investigators={investigators} />
        ) : (
          investigators.map((card) => (
            <BulletedText key={card.code} bulletType="small" text={traumaText(effect, card)} />
          ))
        )
      }
    />
  );
}

function traumaChoice(kind: 'physical' | 'mental') {
  // The order is fixed by the destructuring: the plain text, which also serves as the masculine
  // one, then "f", then "nb".
  const [text, feminine, nonbinary] = [
    kind === 'physical' ? translate`Physical trauma` : translate`Mental trauma`,
    ...['f', 'nb'].map((gender) =>
      kind === 'physical'
        ? genderContext(gender).translate`Physical trauma`
        : genderContext(gender).translate`Mental trauma`,
    ),
  ];
  return {
    id: kind,
    icon: kind,
    masculine_text: text,
    selected_text: text,
    feminine_text: feminine,
    selected_feminine_text: feminine,
    nonbinary_text: nonbinary,
    selected_nonbinary_text: nonbinary,
  };
}

/** Each investigator chooses the kind of trauma to suffer, or to heal. */
function InvestigatorTraumaChoiceComponent(props: EffectProps<TraumaEffect> & { investigators: Card[] }) {
  const { id, effect, campaignLog, investigators } = props;
  // Only -1 heals; any other value that is set means suffering.
  const heal = effect.mental_or_physical === -1;
  const choices = [traumaChoice('physical'), traumaChoice('mental')];
  // Gives positions in the list of choices: 0 physical, 1 mental, 2 none. The order here must
  // therefore match the order of the choices below. An investigator with only mental trauma gets
  // [1, 2]; one without trauma gets [2], so there is still something to choose.
  const healable = (code: string) =>
    [campaignLog.hasPhysicalTrauma(code), campaignLog.hasMentalTrauma(code), true].flatMap((has, at) =>
      has ? at : [],
    );
  // When healing, each investigator has a list of their own, as it depends on the trauma they
  // carry. When suffering, both kinds are open to everyone, and there is no "none".
  return (
    <>
      {effect.hidden ? null : (
        <BulletedText
          bulletType={effect.bullet_type}
          text={
            heal
              ? translate`You may heal 1 physical or mental trauma <i>(your choice)</i>`
              : translate`You suffer 1 physical or mental trauma <i>(your choice)</i>.`
          }
        />
      )}
      <InvestigatorChoicePrompt
        id={traumaKey(id)}
        text={heal ? translate`Choose heal type` : translate`Choose trauma type`}
        confirmText={heal ? translate`Chosen heal type` : translate`Chosen trauma type`}
        promptType="header"
        includeTrauma
        investigators={investigators}
        options={
          heal
            ? {
                type: 'personalized',
                choices: [...choices, { id: 'none', icon: 'dismiss', selected_text: translate`None` }],
                perCode: Object.fromEntries(investigators.map(({ code }) => [code, healable(code)])),
              }
            : { type: 'universal', choices }
        }
      />
    </>
  );
}
