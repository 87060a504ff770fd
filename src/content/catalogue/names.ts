/*
 * Maps cycle codes to two things: the title shown for a campaign and, for a return, the cycle it
 * goes back to. Titles are built on each call with the translate function passed in, so they
 * follow whatever that function yields at the time. The two tables are independent, so a new
 * return needs an entry in both.
 */
import type { Translate } from '@/content/i18n/translate';
import { entryOf } from './entryOf';

/** The name of each campaign, by cycle code. */
export const campaignTitles = (translate: Translate) => ({
  core: translate`Night of the Zealot`,
  rtnotz: translate`Return to the Night of the Zealot`,
  dwl: translate`The Dunwich Legacy`,
  rtdwl: translate`Return to The Dunwich Legacy`,
  ptc: translate`The Path To Carcosa`,
  rtptc: translate`Return to The Path to Carcosa`,
  tfa: translate`The Forgotten Age`,
  rttfa: translate`Return to The Forgotten Age`,
  tcu: translate`The Circle Undone`,
  rttcu: translate`Return to The Circle Undone`,
  tde: translate`The Dream-Eaters`,
  tdea: translate`The Dream-Quest`,
  tdeb: translate`The Web of Dreams`,
  tic: translate`The Innsmouth Conspiracy`,
  eoe: translate`Edge of the Earth`,
  tskc: translate`The Scarlet Keys`,
  fhv: translate`The Feast of Hemlock Vale`,
  gob: translate`Guardians of the Abyss`,
  fof: translate`Fortune and Folly`,
  zdm: translate`Dark Matter`,
  zaw: translate`Alice in Wonderland`,
  zce: translate`Crown of Egil`,
  zcp: translate`Call of the Plaguebearer`,
  zcf: translate`Cyclopean Foundations`,
  zhod: translate`Heart of Darkness`,
  rttic: translate`The (Unofficial) Return to the Innsmouth Conspiracy`,
  standalone: translate`Standalone`,
  trial: translate`Trial campaign (invented)`,
});

/**
 * Holds returns alone: rtdwl gives dwl, while tcu has no entry and so comes back from baseCycle as
 * itself.
 */
const RETURNS: Record<string, string> = {
  rtnotz: 'core',
  rtdwl: 'dwl',
  rtptc: 'ptc',
  rttfa: 'tfa',
  rttcu: 'tcu',
  rttic: 'tic',
};

/** The cycle that a return goes back to, with whose bag and log it starts; any other cycle is its own base. */
export const baseCycle = (cycleCode: string): string => entryOf(RETURNS, cycleCode) ?? cycleCode;
