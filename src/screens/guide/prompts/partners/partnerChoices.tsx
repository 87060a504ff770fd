/*
 * Asks about partners who meet a condition: which of them the group picks, or which one each
 * investigator takes along. Both questions get their candidates from one hook, which judges the
 * condition by the step's log, and reshape them for the shared prompts that take the answer. A
 * partner is known by its code in both.
 */
import type { PartnerStatusFields } from '@/content/guides/conditionTypes';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { getOperand } from '@/guide/conditions';
import { partnerStatusConditionResult } from '@/guide/investigatorConditions';
import { useCardMap } from '@/state/cards/cardQueries';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ByChanceQuestion, drawsByChance } from '../ByChanceQuestion';
import { CheckListComponent } from '../checkList/CheckListComponent';
import { RandomSlots } from '../checkList/RandomSlots';
import { InvestigatorChoicePrompt } from '../choiceList/InvestigatorChoicePrompt';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers } from '../useAnswers';

/** The partners who meet a condition. Their cards only add portraits, so nothing waits for them. */
function useEligiblePartners(condition: PartnerStatusFields) {
  const { campaignLog } = useScenarioStepValue();
  const { investigatorChoices } = partnerStatusConditionResult(condition, campaignLog);
  // `investigatorChoices` is looked up by partner code here. Filtering the guide's own list keeps
  // its order and gives the full partner entries.
  const partners = campaignLog.campaignGuide
    .campaignLogPartners(condition.section)
    .filter(({ code }) => investigatorChoices[code]);
  const [cards] = useCardMap(
    partners.map(({ code }) => code),
    'encounter',
  );
  // `card` is undefined for as long as no card is found for the code; the partner is listed all
  // the same.
  return partners.map((partner) => ({ ...partner, card: cards[partner.code] }));
}

/** The group picks some partners, by hand or by chance. */
export function PartnerChoiceComponent({ step: { id }, input }: PromptProps<'partner_choice'>) {
  const answers = useAnswers();
  const { campaignLog } = useScenarioStepValue();
  const items = useEligiblePartners(input.condition).map((partner) => ({ ...partner, investigator: partner.card }));
  // Never more than there are partners to pick: 3 asked for with 2 eligible gives 2. Without a
  // quantity in the input it stays undefined, and the check list gets no bounds.
  const quantity = input.quantity && Math.min(getOperand(input.quantity, campaignLog), items.length);
  // Compared with `false` below, because until the question is answered neither list may show.
  // Without `random` it is false at once, and the check list appears directly.
  const byChance = input.random ? drawsByChance(answers, id) : false;
  const list = { id, items, choiceId: '1' };
  const prompt = input.prompt ?? '';
  // The number is named only when it is above 0. It is the capped one, so the title agrees with
  // the bounds of the list.
  const title = quantity
    ? translatePlural(pluralMessageId`${prompt} (choose ${quantity})`, `${prompt} (choose ${quantity})`, quantity)
    : prompt;
  return (
    <>
      {input.random ? (
        <ByChanceQuestion id={id} text={translate`Do you want to use the app to choose a random partner?`} />
      ) : null}
      {byChance ? <RandomSlots {...list} title={prompt} count={quantity ?? 0} /> : null}
      {byChance === false ? <CheckListComponent {...list} checkText={title} min={quantity} max={quantity} /> : null}
    </>
  );
}

/** Each investigator may take one partner along, and no partner goes with two. */
export function InvestigatorChoicePartnerComponent({ step, input }: PromptProps<'investigator_choice_partner'>) {
  const { campaignLog } = useScenarioStepValue();
  const choices = useEligiblePartners(input.condition).map(({ code, name, description, img, img_offset, card }) => {
    const trauma = campaignLog.traumaAndCardData(code);
    // Being resolute is read from the partner's story assets; without any recorded this is
    // undefined, which counts as not resolute.
    const resolute = trauma.storyAssets?.includes('resolute');
    return { id: code, text: name, description, image: img, imageOffset: img_offset, trauma, resolute, card };
  });
  return (
    <>
      <StepText text={step.text} bulletType={step.bullet_type} />
      <InvestigatorChoicePrompt
        id={step.id}
        text={input.prompt}
        promptType="header"
        unique
        optional
        options={{ type: 'universal', choices }}
      />
    </>
  );
}
