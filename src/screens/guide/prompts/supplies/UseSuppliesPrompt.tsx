/*
 * Records who uses up a supply, in one of two ways. When the investigators may choose, one list or
 * counter holds the whole answer. Otherwise the group first enters what it uses, under an id
 * derived from the step's, and if that falls short of one for each player, a second list under the
 * step's own id names those who go without.
 */
import { translate } from '@/content/i18n/translate';
import { heldCount } from '@/guide/investigatorConditions';
import { usedSuppliesId } from '@/guide/stepIds';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { InvestigatorCheckListComponent } from '../checkList/InvestigatorCheckListComponent';
import { InvestigatorCounterComponent } from '../counters/InvestigatorCounterComponent';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';

const sum = (counts: readonly number[]) => counts.reduce((total, count) => total + count, 0);

/** Who spends a supply: whoever likes, or the group one for each player. */
export function UseSuppliesPrompt({ step, input }: PromptProps<'use_supplies'>) {
  const { id } = step;
  const answers = useAnswers();
  const { campaignLog: log } = useScenarioStepValue();
  // Whoever is not among these codes counts as holding nothing, whatever the log says of them.
  const able = log.investigatorCodes(false);
  const held = (code: string) =>
    able.includes(code) ? heldCount(log.investigatorSections[input.section]?.[code], input.id) : 0;
  const boundsOf = (code: string) => ({ limit: held(code) });

  if (input.investigator === 'choice') {
    return (
      <>
        <StepText text={step.text} />
        {input.max === 1 || answers.stringChoices(id) ? (
          <InvestigatorCheckListComponent
            id={id}
            choiceId="use_supply"
            checkText={input.prompt}
            min={input.min}
            max={input.max}
            investigators={able.filter((code) => held(code) > 0)}
          />
        ) : (
          <InvestigatorCounterComponent id={id} countText={input.prompt} boundsOf={boundsOf} />
        )}
      </>
    );
  }
  const supplyName = input.name ?? input.id;
  const desiredCount = log.playerCount();
  const used = answers.numberChoices(usedSuppliesId(id));
  // Stays 0 until the first answer is in, which keeps the second list away. With three players and
  // one used it is 2, and as both minimum and maximum it forces exactly two names.
  const missing = used ? desiredCount - sum(Object.values(used).map(([count = 0]) => count)) : 0;
  // The choice for those without is the one whose boolCondition is false or left out.
  const badThing = input.choices?.find(({ boolCondition }) => !boolCondition);
  return (
    <>
      <StepText text={step.text} />
      <InvestigatorCounterComponent
        id={usedSuppliesId(id)}
        countText={translate`${supplyName} to use (${desiredCount})`}
        requiredTotal={Math.min(sum(able.map(held)), desiredCount)}
        boundsOf={boundsOf}
      />
      {missing > 0 ? (
        <InvestigatorCheckListComponent
          id={id}
          choiceId="bad_thing"
          checkText={badThing?.prompt ? translate`Reads "${badThing.prompt}"` : translate`Doesn't get any`}
          min={missing}
          max={missing}
        />
      ) : null}
    </>
  );
}
