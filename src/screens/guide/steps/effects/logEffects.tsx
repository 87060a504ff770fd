/*
 * Draws the lines that tell players what to record in the campaign log, and those that repeat what
 * is recorded there. Entries are looked up in the campaign guide, with "$input_value" replaced by
 * the group's input, and the wording comes from effectTexts. Where a sentence is about a card,
 * CardLine or RecordedCard loads it and fills in the sentence, so several bullets may come from
 * one effect.
 */
import { MissingCard, PlainNotice } from '@/components/guide/notices';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { cardSentence, useGuideCard, type Wordings } from '@/components/guide/useGuideCard';
import type {
  BulletType,
  CampaignLogCardsEffect,
  CampaignLogEffect,
  CheckCampaignLogCardsEffect,
  CheckCampaignLogCountEffect,
  FreeformCampaignLogEffect,
  PartnerStatusEffect,
} from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { EffectInput } from '@/guide/effectGroups';
import { loggedCards } from '@/guide/sectionEffects';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import type { EffectProps } from './effectProps';
import { freeNoteText, logCardTexts, logEntryTexts, partnerStatusText } from './effectTexts';

/** What to write into the campaign log, and what to read from it. */

const INPUT_VALUE = '$input_value';

/**
 * A secret is kept either by the section named "hidden" or by the effect's own flag.
 */
const isSecret = ({ section, hidden }: { section: string; hidden?: boolean }) => section === 'hidden' || hidden;

export function FreeNoteEffect({ effect, group }: EffectProps<FreeformCampaignLogEffect>) {
  if (isSecret(effect)) return null;
  // Only the first input is the note; without input, freeNoteText falls back on its default.
  return <BulletedText bulletType={effect.bullet_type} text={freeNoteText(group.input?.[0])} />;
}

export function CampaignLogEffectComponent(props: EffectProps<CampaignLogEffect | CampaignLogCardsEffect>) {
  const { effect, step, group } = props;
  const { campaignGuide } = props.campaignLog;
  if (isSecret(effect) || step.stepText) return null;
  const { input = [] } = group;
  // The component draws itself once for each id, with an input of just that one. The input ['a',
  // 'b'] gives two, with ['a'] and ['b'], and as neither is longer than 1 the recursion ends
  // there.
  if (effect.id === INPUT_VALUE && input.length > 1) {
    // each is an entry of its own
    return input.map((id) => <CampaignLogEffectComponent key={id} {...props} group={{ ...group, input: [id] }} />);
  }
  // A bullet type set on the step wins over the effect's.
  const bulletType = step.bullet_type ?? effect.bullet_type;
  const [value] = input;
  // Without an input value the placeholder itself stays as the id, and the lookup below is made
  // with it.
  const sectionId = (effect.section === INPUT_VALUE && value) || effect.section;

  // The entry's type decides: a card gives one line, a text gives one or more, and an
  // investigator_count leaves this block to be told by its section's title. Other types draw
  // nothing.
  if (effect.id) {
    const entry = campaignGuide.findLogEntry(sectionId, (effect.id === INPUT_VALUE && value) || effect.id);
    if (!entry) return <PlainNotice text={`Unknown campaign log ${effect.section}.`} />;
    const line = { campaignGuide, bulletType };
    if (entry.type === 'card') {
      return <CardLine {...line} code={entry.code} wordings={logCardTexts(entry.section, effect.cross_out)} />;
    }
    if (entry.type === 'text') {
      const wordings = logEntryTexts(effect, entry);
      const codes = namedCards(effect, group, props.campaignLog);
      const [first] = codes;
      // a sentence without a name would read the same for each
      if (first && !wordings.text.includes('#name#')) return <CardLine {...line} code={first} wordings={wordings} />;
      // namedCards gives no code twice, so the codes can serve as keys.
      if (first) return codes.map((code) => <CardLine key={code} {...line} code={code} wordings={wordings} />);
      // nobody to record
      if (effect.type === 'campaign_log_cards' && wordings.text.includes('#name#')) return null;
      return <BulletedText bulletType={bulletType} text={wordings.text} />;
    }
    if (entry.type !== 'investigator_count') return null;
  }
  // Also the way for an effect without an id, which concerns the section as a whole.
  const title = campaignGuide.logSection(sectionId)?.section;
  const text = title ? `Campaign Log Section: ${title}` : `Unknown campaign log section ${effect.section}.`;
  return <BulletedText bulletType={bulletType} text={text} />;
}

/** Whom the entry is about: those that the effect records, else the one of the input. */
function namedCards(effect: CampaignLogEffect | CampaignLogCardsEffect, input: EffectInput, log: GuidedCampaignLog) {
  // At most one code, so a longer input still names a single card.
  const ofInput = input.input?.slice(0, 1) ?? [];
  // The order of these tests matters: a section taken from the input uses the input even for a
  // plain campaign_log, which otherwise names nobody.
  if (effect.section === INPUT_VALUE) return ofInput;
  if (effect.type === 'campaign_log') return [];
  if (!effect.cards || effect.id === INPUT_VALUE) return ofInput;
  const cards = loggedCards(log, effect, input, { sectionId: effect.section, entryId: effect.id ?? '' });
  // The set drops repeated cards and keeps the order in which they first appear.
  return [...new Set(cards.map(({ card }) => card))];
}

interface CardLineProps {
  code: string;
  wordings: Wordings;
  campaignGuide: CampaignGuide;
  bulletType?: BulletType;
}

function CardLine({ code, wordings, campaignGuide, bulletType }: CardLineProps) {
  const [card, loading] = useGuideCard(code, campaignGuide);
  // The card is reported missing only after loading has ended without one.
  if (!card) return loading ? <LoadingSpinner inline /> : <MissingCard code={code} />;
  return <BulletedText bulletType={bulletType} text={cardSentence(wordings, card)} />;
}

export function CheckCampaignLogCardsComponent(props: EffectProps<CheckCampaignLogCardsEffect>) {
  const { input = [], numberInput } = props.group;
  // numberInput runs parallel to input. With ['a', 'b'] and [3], a counts 3 and b counts 1, since
  // an absent number or a 0 becomes 1.
  return input.map((code, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a card may be recorded twice
    <RecordedCard key={`${code}_${at}`} {...props} code={code} count={numberInput?.[at] || 1} />
  ));
}

function RecordedCard(props: EffectProps<CheckCampaignLogCardsEffect> & { code: string; count: number }) {
  const { effect, code, count, campaignLog } = props;
  // Any card type but "player" is looked up as an encounter card. Until a card is there, nothing
  // is drawn, neither spinner nor notice.
  const [card] = useGuideCard(code, campaignLog.campaignGuide, effect.card_type === 'player' ? 'player' : 'encounter');
  const wordings = {
    text: effect.text ?? '',
    masculineText: effect.masculine_text,
    feminineText: effect.feminine_text,
    nonbinaryText: effect.nonbinary_text,
  };
  return card ? <BulletedText bulletType={effect.bullet_type} text={cardSentence(wordings, card, count)} /> : null;
}

export function CheckCampaignLogCountComponent({ effect, group }: EffectProps<CheckCampaignLogCountEffect>) {
  // A string pattern replaces only the first #X#. Without a number the text says 0.
  const text = effect.text.replace('#X#', `${group.numberInput?.[0] ?? 0}`);
  return <BulletedText bulletType={effect.bullet_type} text={text} />;
}

export function PartnerStatusEffectComponent({ effect, group, campaignLog }: EffectProps<PartnerStatusEffect>) {
  if (effect.hidden) return null;
  const { campaignGuide } = campaignLog;
  const { section = '', partner, fixed_partner } = effect;
  const sectionName = campaignGuide.logSection(section)?.section ?? translate`Expedition Team`;
  const codes = partner === '$fixed_partner' && fixed_partner ? [fixed_partner] : (group.input ?? []);
  // Goes through the section's partners instead of the codes, so the bullets keep the section's
  // order and a code that isn't among them is passed over.
  return campaignGuide.campaignLogPartners(section).map(({ code, name }) => {
    const text = codes.includes(code) && partnerStatusText(effect, sectionName, name);
    return text ? <BulletedText key={code} bulletType={effect.bullet_type} text={text} /> : null;
  });
}
