/*
 * Builds the sentences that the effect components show, as plain strings without any state. Texts
 * about a log entry come as Wordings, one for each gendered form, and may still hold #name#,
 * because the card is chosen and loaded later by the component. The other functions get their
 * cards or names directly and return a finished sentence.
 */
import type { GuideCard, Wordings } from '@/components/guide/useGuideCard';
import type { AddCardEffect, ChaosTokenEffect, PartnerStatusEffect, TraumaEffect } from '@/content/guides/effectTypes';
import { genderContext, pluralMessageId, translate } from '@/content/i18n/translate';
import { isSpecialToken } from '@/model/chaosBag';
import { asWritten } from '@/ui/text/cardMarkup';

/** What an effect does, in the words of the printed guide. */

export function chaosTokenText(effect: ChaosTokenEffect): string {
  // Special tokens are put in square brackets, the others stay as they are. Exactly two are joined
  // with a translated "and", any other number with spaces; no list at all counts as an empty one.
  const tokens = (effect.tokens ?? []).map((token) => (isSpecialToken(token) ? `[${token}]` : token));
  const tokenString = tokens.length === 2 ? translate`${tokens[0] ?? ''} and ${tokens[1] ?? ''}` : tokens.join(' ');
  return effect.type === 'add_chaos_token'
    ? translate`Add ${tokenString} to the chaos bag.`
    : translate`Remove ${tokenString} from the chaos bag.`;
}

/**
 * The default steps in only for undefined; an empty note stays empty.
 */
export function freeNoteText(note = 'Missing text entry'): string {
  const text = asWritten(note);
  return translate`In your Campaign Log, record that <i>${text}</i>`;
}

/** The sentence for each wording of a log entry; `section` is the section's title. */
export function logEntryTexts(
  effect: { section: string; cross_out?: boolean },
  { section, ...wordings }: Wordings & { section: string },
): Wordings {
  // Looks at the main wording only, and the result holds for the gendered ones too. It keeps the
  // full stop from doubling: "They fled." is left as it is, while "They fled" gets a stop after
  // the closing tag.
  const hasStop = wordings.text.endsWith('.');
  const sentence = (text: string) => {
    // This compares the section's id from the effect, not its title. Campaign notes are recorded
    // without naming a section, and no stop is added to them.
    if (effect.section === 'campaign_notes') {
      return effect.cross_out
        ? translate`In your Campaign Log, cross out <i>${text}</i>`
        : translate`In your Campaign Log, record that <i>${text}</i>`;
    }
    if (effect.cross_out) {
      return hasStop
        ? translate`In your Campaign Log, under "${section}", cross out <i>${text}</i>`
        : translate`In your Campaign Log, under "${section}", cross out <i>${text}</i>.`;
    }
    return hasStop
      ? translate`In your Campaign Log, under "${section}", record <i>${text}</i>`
      : translate`In your Campaign Log, under "${section}", record <i>${text}</i>.`;
  };
  const { text, feminineText, nonbinaryText } = wordings;
  // A gendered wording that isn't there stays out, instead of becoming a sentence with nothing in
  // it.
  return {
    text: sentence(text),
    feminineText: feminineText && sentence(feminineText),
    nonbinaryText: nonbinaryText && sentence(nonbinaryText),
  };
}

/**
 * #name# stays in the text, since the card's name isn't known before CardLine has loaded it.
 */
export const logCardTexts = (section: string, crossOut: boolean | undefined): Wordings =>
  crossOut
    ? logEntryTexts({ section: '', cross_out: true }, { section, text: '#name#' })
    : { text: translate`In your Campaign Log, under "${section}", record #name#. ` };

export const earnsCardText = (investigator: GuideCard, card: GuideCard): string =>
  card.advanced
    ? translate`${investigator.name} earns ${card.name} (Advanced).`
    : translate`${investigator.name} earns ${card.name}.`;

export const removesCardText = (investigator: GuideCard, card: GuideCard): string =>
  card.advanced
    ? translate`${investigator.name} removes ${card.name} (Advanced)`
    : translate`${investigator.name} removes ${card.name}`;

/**
 * A lead investigator who may decline is the only candidate, so the title needs no call to choose
 * somebody.
 */
export const addCardTitle = ({ investigator, optional }: AddCardEffect, card: GuideCard): string =>
  investigator === 'lead_investigator' && optional
    ? translate`Add ${card.name}:`
    : translate`Choose an investigator to add ${card.name} to their deck:`;

/**
 * The order of the checks ranks the outcomes: insane goes before killed, and either one hides the
 * amounts. Amounts that aren't given count as 0.
 */
export function traumaText(
  { insane, killed, mental = 0, physical = 0 }: TraumaEffect,
  investigator: GuideCard,
): string {
  const { name } = investigator;
  const gendered = genderContext(investigator.gender);
  if (insane) return gendered.translate`${name} is driven <b>insane</b>.`;
  if (killed) return gendered.translate`${name} is <b>killed</b>.`;
  // Both kinds share one sentence, whose plural form follows the sum: 1 mental and 1 physical
  // count as 2.
  if (mental && physical) {
    return gendered.translatePlural(
      pluralMessageId`${name} suffers ${mental} mental and ${physical} physical trauma.`,
      `${name} suffers ${mental} mental and ${physical} physical trauma.`,
      mental + physical,
    );
  }
  // At most one of the two differs from 0 here, so the sum is that one. The sign picks the verb
  // below, and the number is shown without it: mental -2 reads as "heals 2".
  const count = Math.abs(mental + physical);
  if (mental < 0) {
    return gendered.translatePlural(
      pluralMessageId`${name} heals ${count} mental trauma.`,
      `${name} heals ${count} mental trauma.`,
      count,
    );
  }
  if (mental > 0) {
    return gendered.translatePlural(
      pluralMessageId`${name} suffers ${count} mental trauma.`,
      `${name} suffers ${count} mental trauma.`,
      count,
    );
  }
  if (physical < 0) {
    return gendered.translatePlural(
      pluralMessageId`${name} heals ${count} physical trauma.`,
      `${name} heals ${count} physical trauma.`,
      count,
    );
  }
  if (physical > 0) {
    return gendered.translatePlural(
      pluralMessageId`${name} suffers ${count} physical trauma.`,
      `${name} suffers ${count} physical trauma.`,
      count,
    );
  }
  // Reached when both amounts are 0 and the investigator is neither insane nor killed.
  return 'Unknown trauma type';
}

/** Nothing for the marks that the printed log doesn't have. */
export function partnerStatusText(
  { status, operation }: PartnerStatusEffect,
  sectionName: string,
  partnerName: string,
): string | undefined {
  // Joining both values lets one switch handle the pairs. A pair without a case gives undefined,
  // for which PartnerStatusEffectComponent draws no bullet.
  switch (`${operation} ${status}`) {
    case 'add eliminated':
      return translate`In the ${sectionName} section of the Campaign Log, cross out ${partnerName},`;
    case 'add mia':
      return translate`In the ${sectionName} section of the Campaign Log, write "MIA" next to ${partnerName}.`;
    case 'remove mia':
      return translate`In the ${sectionName} section of the Campaign Log, cross out "MIA" next to ${partnerName}.`;
    case 'add resolute':
      return translate`In the ${sectionName} section of the Campaign Log, draw a check mark next to ${partnerName}.`;
    default:
      return undefined;
  }
}
