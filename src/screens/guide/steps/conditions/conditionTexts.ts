/*
 * Builds the translated sentences that the condition components show, from log entries, card
 * names, counts and choices. The functions are plain: they read what they are given, keep no state
 * and leave it to the caller whether a step's own text goes first. Complete sentences are spelled
 * out per case instead of being joined from parts, since word order and agreement differ between
 * languages. Plural calls take the singular form, the plural form and then the number that selects
 * between them.
 */
import { stringList } from '@/components/guide/stringList';
import type { BoolOption, CampaignLogCountCondition, TraumaCondition } from '@/content/guides/conditionTypes';
import {
  genderContext,
  groupGenderContext,
  pluralMessageId,
  translate,
  translatePlural,
} from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { Card } from '@/model/card';
import { difficultyString } from '@/model/catalogue';
import type { CampaignDifficulty } from '@/model/cycles';

/** How the guide words a branch whose step brings no text of its own. */

type Named = Pick<Card, 'name' | 'gender'>;

/** The branch asks whether something is missing, so the check mark stands for "it is". */
export const asksForAbsence = (options: readonly BoolOption[] = []): boolean =>
  options.length > 0 && options.every(({ boolCondition }) => !boolCondition);

/**
 * States the count as a fact, not a question. An entry that the guide doesn't know yields a line
 * naming the section and id instead of an error.
 */
export function logCountText({ section, id = '' }: CampaignLogCountCondition, log: GuidedCampaignLog): string {
  const count = log.count(section, id);
  const logEntry = log.campaignGuide.findLogEntry(section, id);
  if (!logEntry) return `Unknown campaign log ${section}.${id}`;
  if (logEntry.type === 'text') {
    // Puts the count into the entry's own wording: "#X# seals broken" with a count of 3 reads "3
    // seals broken". Only the first #X# is replaced.
    const entry = logEntry.text.replace('#X#', `${count}`);
    return translate`Check Campaign Log. Because <i>${entry}</i>`;
  }
  if (logEntry.type !== 'section_count') return 'Some other count condition';
  // Sections listed in countSections are worded as marks, others as entries: a count of 1 gives
  // "there is 1 mark", a count of 3 "there are 3 marks", or "3 entries" for the rest.
  return log.countSections[section]
    ? translatePlural(
        pluralMessageId`Check Campaign Log. Because there is ${count} mark under '${logEntry.section}'`,
        `Check Campaign Log. Because there are ${count} marks under '${logEntry.section}'`,
        count,
      )
    : translatePlural(
        pluralMessageId`Check Campaign Log. Because there is ${count} entry under '${logEntry.section}'`,
        `Check Campaign Log. Because there are ${count} entries under '${logEntry.section}'`,
        count,
      );
}

/**
 * Takes the entry already found by the caller; the section id is used just to choose the wording.
 */
export function logEntryQuestion(sectionId: string, { section, text }: { section: string; text: string }): string {
  // the question is about anybody whom the entry names
  const entry = text.replace('#name#', '…');
  // General notes point to the Campaign Log as a whole; entries elsewhere name their section, so
  // the reader knows where to look.
  return sectionId === 'campaign_notes'
    ? translate`Check Campaign Log. <i>If ${entry}</i>`
    : translate`Check ${section}. <i>If ${entry}</i>`;
}

/**
 * The value of absent must be the one that the caller passes on as inverted, or the check mark
 * would answer the opposite question.
 */
export function logCardQuestion(card: Named, section: string, absent: boolean): string {
  // The card's gender selects the translation, for languages in which "listed" agrees with the
  // name.
  const gendered = genderContext(card.gender);
  return absent
    ? gendered.translate`If <i>${card.name}</i> is not listed under ‘${section}’ in your Campaign Log.`
    : gendered.translate`If <i>${card.name}</i> is listed under ‘${section}’ in your Campaign Log.`;
}

/**
 * Ends in a colon because it introduces the steps that follow: 1 gives "there is 1 player", 4
 * gives "there are 4 players".
 */
export const playerCountText = (playerCount: number): string =>
  translatePlural(
    pluralMessageId`Because there is ${playerCount} player in the game:`,
    `Because there are ${playerCount} players in the game:`,
    playerCount,
  );

/**
 * The default covers an undefined difficulty, which then reads as standard.
 */
export function difficultyText(played: CampaignDifficulty = 'standard'): string {
  const difficulty = difficultyString(played);
  return translate`Because you are playing on <b>${difficulty}</b> difficulty:`;
}

export const scenarioCompletedText = (scenarioName: string, completed: boolean): string =>
  completed
    ? translate`Because you have already completed <b>${scenarioName}</b>:`
    : translate`Because you have not yet completed <b>${scenarioName}</b>:`;

/**
 * Anything but the lead investigator gets the wording for all investigators. The type shuts out
 * each, which has no single yes or no to ask about.
 */
export function traumaQuestion({ investigator, trauma }: Exclude<TraumaCondition, { investigator: 'each' }>): string {
  const lead = investigator === 'lead_investigator';
  switch (trauma) {
    case 'killed':
      return lead
        ? translate`If the lead investigator was <b>killed</b>.`
        : translate`If all investigators were <b>killed</b>.`;
    case 'insane':
      return lead
        ? translate`If the lead investigator was driven <b>insane</b>.`
        : translate`If all investigators were driven <b>insane</b>.`;
    case 'alive':
      return lead
        ? translate`If the lead investigator is still alive.`
        : translate`If all investigatore are still alive.`;
  }
}

/**
 * For other values there is no ready question, and undefined leaves the row with the step's own
 * text, if it has one.
 */
export function hasCardQuestion(cardName: string, investigator: string | undefined): string | undefined {
  if (investigator === 'any') return translate`Does any investigator have "${cardName}" in their deck?`;
  if (investigator === 'defeated') return translate`Was an investigator with "${cardName}" in their deck defeated?`;
  return undefined;
}

/**
 * Keeps the order of the cards, so callers decide who is named first.
 */
const names = (cards: readonly Named[], separator: string) =>
  stringList(
    cards.map(({ name }) => name),
    separator,
  );

/**
 * Both English forms are alike, yet the number of readers still matters to languages whose verb
 * changes with it. Callers make sure that there is at least one reader.
 */
export function mustReadText(readers: readonly Named[], separator: string, prompt = 'Missing'): string {
  const investigators = names(readers, separator);
  return translatePlural(
    pluralMessageId`${investigators} must read <b>${prompt}</b>.`,
    `${investigators} must read <b>${prompt}</b>.`,
    readers.length,
  );
}

/**
 * Two choices meet here: hasIt picks the pair of sentences, the number of readers the form. Two
 * readers without the supply get "do not have a", a single one "does not have a".
 */
export function supplyText(
  readers: readonly Named[],
  separator: string,
  supplyName: string,
  hasIt: boolean,
  sectionName = 'Missing',
): string {
  const list = names(readers, separator);
  // Grammatical gender is taken from all the readers together, as the sentence speaks of them as
  // one group.
  const group = groupGenderContext(readers);
  return hasIt
    ? group.translatePlural(
        pluralMessageId`Since ${list} has a ${supplyName}, they must read <b>${sectionName}</b>.`,
        `Since ${list} all have a ${supplyName}, they must read <b>${sectionName}</b>.`,
        readers.length,
      )
    : group.translatePlural(
        pluralMessageId`Since ${list} does not have a ${supplyName}, they must read <b>${sectionName}</b>.`,
        `Since ${list} do not have a ${supplyName}, they must read <b>${sectionName}</b>.`,
        readers.length,
      );
}
