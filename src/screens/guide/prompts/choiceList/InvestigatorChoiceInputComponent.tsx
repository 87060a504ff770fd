/*
 * Picks the form in which a script's question to investigators is shown. The log first gives the
 * codes that are asked and the options they have. The branches then run from special to general,
 * and their order matters: the sequential mode wins over the rest, and the check list at the end
 * relies on there being exactly one choice. Each form records under the step's id.
 */
import { getOperand } from '@/guide/conditions';
import { askedInvestigators, investigatorChoiceInputChoices } from '@/guide/inputChoices';
import { splitRepetition } from '@/guide/scenarioId';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { InDeckCheckList } from '../checkList/InDeckCheckList';
import { InvestigatorCheckListComponent } from '../checkList/InvestigatorCheckListComponent';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { ChooseInvestigatorPrompt } from './ChooseInvestigatorPrompt';
import { InvestigatorChoicePrompt } from './InvestigatorChoicePrompt';

/**
 * Values of `investigator` for which a single choice becomes a check list. With any other value,
 * even one choice gets a row for each investigator.
 */
const CHECKED_IN_A_LIST = new Set<string | undefined>(['not_defeated', 'all', 'choice']);

/** A question to the investigators: one after the other, to one of them, to each, or to any number of them. */
export function InvestigatorChoiceInputComponent({ step, input }: PromptProps<'investigator_choice'>) {
  const { campaignLog: log } = useScenarioStepValue();
  const { id, text, bullet_type: bulletType, prompt_type: promptType } = step;
  const codes = askedInvestigators(input, log);
  const investigators = log.investigators(false).filter(({ code }) => codes.includes(code));
  const options = investigatorChoiceInputChoices(input, log);
  const optional = input.investigator === 'choice';
  const [first] = input.choices;
  const stepText = <StepText text={text} bulletType={bulletType} />;

  if (input.special_mode === 'sequential') {
    // The id tells whose turn it is: no repetition means the first investigator, repetition 1 the
    // second. Past the end nobody is found, and the list handed on must then be empty and not
    // undefined, which would bring in everybody of the scenario.
    const asked = investigators[splitRepetition(id).repetition ?? 0];
    return (
      <InvestigatorChoicePrompt
        {...{ id, text, promptType, bulletType, options, optional }}
        detailed
        confirmText={input.confirm_text}
        investigator={asked}
        investigators={asked ? [asked] : []}
      />
    );
  }
  // One investigator is to be found for the first choice, so the choice gives the title and the id
  // to record, and the codes limit who is offered.
  if (first && input.investigator === 'any') {
    return (
      <>
        {stepText}
        <ChooseInvestigatorPrompt id={id} title={first.text} choiceId={first.id} investigators={codes} required />
      </>
    );
  }
  if (!first || input.choices.length > 1 || !CHECKED_IN_A_LIST.has(input.investigator)) {
    // A frame without a title would have no "Undo".
    const textIsTitle = promptType === 'header' || !input.confirm_text;
    // If the text isn't the title, it stands above the frame and the confirm text becomes the
    // title.
    return (
      <>
        {textIsTitle ? null : stepText}
        <InvestigatorChoicePrompt
          {...{ id, investigators, options, optional }}
          bulletType={bulletType ?? (textIsTitle && promptType !== 'header' ? 'default' : undefined)}
          text={textIsTitle ? text : input.confirm_text}
          promptType={input.confirm_text ? 'header' : promptType}
          detailed={input.special_mode === 'detailed'}
          includeTrauma={input.include_trauma}
          unique={input.unique}
        />
      </>
    );
  }
  // From here on `first` is the only choice, so a check mark is enough to say who takes it.
  const question = { id, choiceId: first.id, checkText: first.text, confirmText: first.selected_text };
  if (input.in_deck) return <InDeckCheckList {...question} card={input.in_deck} investigators={codes} />;
  // Personalized options narrow the list to the codes they name. An operand of 0 counts like a
  // missing one: the minimum is then 1 if `investigator` is 'choice' and the input isn't optional,
  // else 0, and the maximum is 4.
  return (
    <>
      {stepText}
      <InvestigatorCheckListComponent
        {...question}
        investigators={options.type === 'personalized' ? Object.keys(options.perCode) : codes}
        min={(input.min && getOperand(input.min, log)) || (optional && !input.optional ? 1 : 0)}
        max={(input.max && getOperand(input.max, log)) || 4}
      />
    </>
  );
}
