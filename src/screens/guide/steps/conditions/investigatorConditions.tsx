/*
 * Words the branches in which investigators may part ways, naming who has to read which passage.
 * The engine's result maps investigator codes to option ids; takenOptions turns that round into
 * options with their cards, and each of these becomes a bulleted line. Conditions that ask about
 * the group as a whole fall back to a single DecisionRow instead.
 */
import { MissingCard } from '@/components/guide/notices';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { InvestigatorResult } from '@/guide/conditionResult';
import {
  checkSuppliesAllConditionResult,
  investigatorCampaignLogCardsResult,
  investigatorCardConditionResult,
} from '@/guide/investigatorConditions';
import { cardName } from '@/model/cardAccessors';
import { useSingleCard } from '@/state/cards/cardQueries';
import { useLanguage } from '@/state/settings/LanguageContext';
import { hasCardQuestion, mustReadText, supplyText } from './conditionTexts';
import { DecisionRow, type PropsOfCondition } from './DecisionRow';

/** Branches that send each investigator their own way. */

/** The options that apply to somebody, each with those who take it: the lead investigator first. */
function takenOptions({ options, investigatorChoices }: InvestigatorResult, log: GuidedCampaignLog) {
  // A Set keeps the first position of a repeated code: b, a from the log and a, c from the choices
  // give b, a, c. Codes known only from the choices thus come last.
  const codes = [...new Set([...log.investigatorCodes(true), ...Object.keys(investigatorChoices)])];
  // Options keep their given order, and one investigator can appear under several. With choices a:
  // true and b: false, each option gets one reader.
  return options.flatMap((option) => {
    const takers = codes.filter((code) => investigatorChoices[code]?.includes(option.id));
    // A code without a card in the log adds no name.
    const readers = takers.flatMap((code) => log.investigatorCards[code] ?? []);
    // An option left without readers is dropped, which spares the sentence builders an empty list.
    return readers.length ? { ...option, readers } : [];
  });
}

/**
 * The language hook stands before the early return, since hooks must be called in the same order
 * on each render.
 */
export function CheckSuppliesCondition(props: PropsOfCondition<'check_supplies'>) {
  const { step, condition, campaignLog } = props;
  const { listSeperator } = useLanguage();
  if (condition.investigator === 'any') return <DecisionRow {...props} />;
  // Option ids are strings, so having the supply is the id 'true', compared as text further down.
  const taken = takenOptions(checkSuppliesAllConditionResult(condition, campaignLog), campaignLog);
  return (
    <>
      {condition.show_result ? <DecisionRow {...props} /> : <BulletedText text={step.text} />}
      {taken.map(({ id, readers, prompt }) => (
        <BulletedText
          key={id}
          bulletType="small"
          text={supplyText(readers, listSeperator, condition.name ?? condition.id, id === 'true', prompt)}
        />
      ))}
    </>
  );
}

export function HasCardCondition(props: PropsOfCondition<'has_card'>) {
  const { condition, campaignLog } = props;
  const { listSeperator } = useLanguage();
  const [card, loading] = useSingleCard(condition.card, 'player');
  // No card can mean that it is still being fetched; the missing notice waits until loading is
  // over.
  if (!card) return loading ? null : <MissingCard code={condition.card} />;
  // Any value but each has one answer for the whole group, so a single row with a question is
  // enough.
  if (condition.investigator !== 'each') {
    return <DecisionRow {...props} prompt={hasCardQuestion(cardName(card), condition.investigator)} />;
  }
  return takenOptions(investigatorCardConditionResult(condition, campaignLog), campaignLog).map(
    ({ id, readers, prompt }) => <BulletedText key={id} text={mustReadText(readers, listSeperator, prompt)} />,
  );
}

/**
 * Tells who must read the passage and leaves out everybody else; with no readers the branch draws
 * nothing.
 */
export function InvestigatorLogCardsCondition(props: PropsOfCondition<'investigator_campaign_log_cards'>) {
  const { step, condition, campaignLog } = props;
  const { listSeperator } = useLanguage();
  // A result without input is treated as an empty list.
  const { input = [] } = investigatorCampaignLogCardsResult(condition, campaignLog);
  const readers = input.flatMap((code) => campaignLog.investigatorCards[code] ?? []);
  if (!readers.length) return null;
  return <BulletedText text={mustReadText(readers, listSeperator, condition.prompt)} bulletType={step.bullet_type} />;
}
