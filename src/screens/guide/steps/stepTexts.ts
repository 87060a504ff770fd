/*
 * Builds the translated sentences for collecting encounter sets and for travelling between cities.
 * encounterSetsText names the sets in the order it is given, so a caller who wants them sorted
 * runs alphabetized first. Finished phrases are put into larger messages, and translatePlural gets
 * the count that decides between singular and plural.
 */
import { stringList } from '@/components/guide/stringList';
import type { EncounterSetsStep } from '@/content/guides/stepTypes';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';

/** The sentences that steps build themselves. */

export interface ShownSet {
  code: string;
  name?: string;
}

/**
 * Sorts a copy, so the guide's own list keeps its order. Sets with equal keys stay in the order
 * they came in.
 */
export function alphabetized(sets: readonly ShownSet[], lang: string): ShownSet[] {
  // The language affects lower-casing alone; the comparison below goes by character codes, so
  // accented letters come after z.
  const key = ({ name }: ShownSet) => (name ?? '???').toLocaleLowerCase(lang);
  return [...sets].sort((a, b) => Number(key(a) > key(b)) - Number(key(a) < key(b)));
}

export function encounterSetsText(
  { text, aside }: Pick<EncounterSetsStep, 'text' | 'aside'>,
  sets: readonly ShownSet[],
  separator: string,
): string {
  const encounterSetString = stringList(
    sets.map(({ name }) => (name ? `<i>${name}</i>` : 'Missing Set Name')),
    separator,
  );
  const instruction = aside
    ? translatePlural(
        pluralMessageId`Set the ${encounterSetString} encounter set aside, out of play.`,
        `Set the ${encounterSetString} encounter sets aside, out of play.`,
        sets.length,
      )
    : translatePlural(
        pluralMessageId`Gather all cards from the ${encounterSetString} encounter set.`,
        `Gather all cards from the following encounter sets: ${encounterSetString}.`,
        sets.length,
      );
  // A step's own text, unless empty, replaces the instruction, but the sentence about the icons
  // follows in both cases.
  const startText = text || instruction;
  return translatePlural(
    pluralMessageId`${startText} This set is indicated by the following icon:`,
    `${startText} These sets are indicated by the following icons:`,
    sets.length,
  );
}

/** Without a place of departure, only what the journey costs. */
export function travelText(
  departCityName: string | undefined,
  arriveCityName: string,
  { time, transit }: { time: number; transit?: boolean },
): string {
  // An empty departure name counts as none, so such a journey falls through to the plain cost
  // below.
  if (transit && departCityName) {
    return translatePlural(
      pluralMessageId`Mark ${time} <b>time</b> as the cell travels from ${departCityName} to ${arriveCityName} on the way to somewhere else.`,
      `Mark ${time} <b>time</b> as the cell travels from ${departCityName} to ${arriveCityName} on the way to somewhere else.`,
      time,
    );
  }
  const cost = translatePlural(
    pluralMessageId`Mark ${time} <b>time</b> in your Campaign Log.`,
    `Mark ${time} <b>time</b> in your Campaign Log.`,
    time,
  );
  return departCityName ? `${translate`The cell travels from ${departCityName} to ${arriveCityName}.`} ${cost}` : cost;
}
