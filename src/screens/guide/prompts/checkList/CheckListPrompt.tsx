/*
 * Offers the script's choices that the campaign log allows, to be checked by hand or drawn at
 * random. If the input allows drawing, a question about it comes first, and its answer decides
 * between `RandomSlots` and the check list. Both get the same id, items and recorded value.
 */
import { translate } from '@/content/i18n/translate';
import { chooseOneInputChoices } from '@/guide/inputChoices';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ByChanceQuestion, drawsByChance } from '../ByChanceQuestion';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';
import { useToldChoices } from '../useToldChoices';
import { CheckListComponent } from './CheckListComponent';
import { RandomSlots } from './RandomSlots';

/** Any number of a script's choices, checked by hand or drawn by the app. */
export function CheckListPrompt({ step, input, color, border }: PromptProps<'checklist'>) {
  const { id } = step;
  const { campaignLog } = useScenarioStepValue();
  const answers = useAnswers();
  const offered = chooseOneInputChoices(input.choices, campaignLog);
  // Some choices may be held back while the question is open; `showAllButton` then goes to the
  // list, which also learns from it that there are more.
  const [isShown, showAllButton] = useToldChoices(offered, !answers.stringChoices(id));
  const items = offered
    .filter(isShown)
    .map(({ id: code, text = '', description }) => ({ code, name: text, description }));
  // Three states: true draws, false checks by hand, and undefined, while the players haven't
  // decided, shows neither. That is why the check below compares with false.
  const byChance = input.random ? drawsByChance(answers, id) : false;
  const list = { id, choiceId: 'checked', items };
  // A list without a title takes the step's text for one: a frame without a title has no "Undo".
  const textIsTitle = !input.text && !input.random;
  // Only one place shows the step's text: as the list's title here, or as a passage above it.
  const title = textIsTitle
    ? { checkText: step.text, titleStyle: 'setup' as const, bulletType: step.bullet_type ?? 'default' }
    : { checkText: input.text };
  return (
    <>
      {textIsTitle ? null : <StepText text={step.text} bulletType={step.bullet_type} color={color} />}
      {input.random ? (
        <ByChanceQuestion id={id} text={translate`Do you want to use the app to randomize choices?`} />
      ) : null}
      {byChance ? <RandomSlots {...list} count={input.max ?? 1} /> : null}
      {byChance === false ? (
        <CheckListComponent
          {...list}
          {...title}
          min={input.min}
          max={input.max}
          border={border}
          button={showAllButton}
          hasMore={!!showAllButton}
        />
      ) : null}
    </>
  );
}
