/*
 * Asks the players to pick one investigator and shows the text that follows from the pick. Whether
 * the investigator holds the supply is read from the campaign log, and that one test decides both
 * the note beside the name in the list and which of the two outcomes is read.
 */
import { genderContext } from '@/content/i18n/translate';
import { holdsSupply } from '@/guide/investigatorConditions';
import type { Card } from '@/model/card';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ChooseInvestigatorPrompt } from '../choiceList/ChooseInvestigatorPrompt';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';

/** One investigator goes ahead; what happens depends on whether they carry a supply. */
export function InvestigatorChoiceWithSuppliesInputComponent({
  step,
  input,
}: PromptProps<'investigator_choice_supplies'>) {
  const { campaignLog } = useScenarioStepValue();
  const holds = ({ code }: Card) => holdsSupply(campaignLog.investigatorSections[input.section]?.[code], input.id);
  const outcome = (investigator: Card) => {
    const { text } = holds(investigator) ? input.positiveChoice : input.negativeChoice;
    const { name, gender } = investigator;
    // An outcome without a text yields no sentence. The gender goes into the translation, since
    // some languages inflect the sentence by it.
    return text && genderContext(gender).translate`${name} reads <b>${text}</b>`;
  };
  return (
    <>
      <StepText text={step.text} />
      <ChooseInvestigatorPrompt
        id={step.id}
        title={input.prompt}
        choiceId="investigator_choice"
        required
        investigatorToValue={(card) => (holds(card) && input.name) || ''}
        renderResults={(card) => <StepText bulletType="small" text={card && outcome(card)} />}
      />
    </>
  );
}
