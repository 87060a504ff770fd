/*
 * Explains branches on the campaign log by first looking up what the guide knows about the entry
 * or section. The kind of entry found decides between a question built from its text, one built
 * from a card that has to be loaded, and a notice. Counts are stated as a fact in a bulleted line,
 * while the questions go to DecisionRow for their answer.
 */
import { MissingCard, PlainNotice } from '@/components/guide/notices';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { useGuideCard } from '@/components/guide/useGuideCard';
import { translate } from '@/content/i18n/translate';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { asksForAbsence, logCardQuestion, logCountText, logEntryQuestion } from './conditionTexts';
import { DecisionRow, type PropsOfCondition } from './DecisionRow';

/** Branches that read the campaign log. */

type LogConditionProps = PropsOfCondition<'campaign_log' | 'campaign_log_cards'>;

export function LogCondition(props: LogConditionProps) {
  const { section, id, options } = props.condition;
  const entry = props.campaignLog.campaignGuide.findLogEntry(section, id);
  if (entry?.type === 'card') return <LogCardCondition {...props} code={entry.code} title={entry.section} />;
  // When each option is for the false case, the question is about absence: an entry that isn't
  // there gives false, and the inverted row shows it as a yes.
  const row = { ...props, inverted: asksForAbsence(options) };
  if (entry?.type === 'text') return <DecisionRow {...row} prompt={logEntryQuestion(section, entry)} />;
  if (entry) return <PlainNotice text="A more complex Campaign Log branch of some sort" />;
  return <PlainNotice text={`Unknown campaign log ${section}.${id}`} />;
}

/**
 * Split off so that the card hook runs just for entries that are cards; calling it conditionally
 * in LogCondition would break the order of hooks.
 */
function LogCardCondition({ code, title, ...props }: LogConditionProps & { code: string; title: string }) {
  const [card, loading] = useGuideCard(code, props.campaignLog.campaignGuide);
  if (!card) return loading ? <LoadingSpinner inline /> : <MissingCard code={code} />;
  // One value drives both the wording and the inversion, which keeps question and check mark in
  // step.
  const absent = asksForAbsence(props.condition.options);
  return <DecisionRow {...props} inverted={absent} prompt={logCardQuestion(card, title, absent)} />;
}

/**
 * The step's own text goes first; an empty one falls through to the built sentence.
 */
export function LogCountCondition({ step, condition, campaignLog, color }: PropsOfCondition<'campaign_log_count'>) {
  const text = step.text || logCountText(condition, campaignLog);
  return <BulletedText text={text} bulletType={step.bullet_type} color={color} />;
}

export function LogSectionCondition(props: PropsOfCondition<'campaign_log_section_exists'>) {
  const { section } = props.condition;
  const logEntry = props.campaignLog.campaignGuide.logSection(section);
  // An unknown section puts its id in the prompt, and the row with the answer is still drawn.
  // DecisionRow shows either prompt only when the step has no text.
  const prompt = logEntry
    ? translate`Check Campaign Log, is the <i>${logEntry.section}</i> not crossed off?`
    : `Unknown campaign section: ${section}`;
  return <DecisionRow {...props} prompt={prompt} />;
}
