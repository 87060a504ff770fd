/*
 * Gives the translated headings for a new campaign log. The table holds a function for each cycle
 * instead of finished texts, so the titles are made at the call, with the `translate` that the
 * caller passes. `logTitles` picks the function by base cycle and puts the campaign notes in front
 * of its sections.
 */
import type { Translate } from '@/content/i18n/translate';
import { entryOf } from './entryOf';
import { baseCycle } from './names';

/** The titles with which the log of each cycle starts. */

interface LogTitles {
  /**
   * A field that is left out means that the cycle adds no titles of that kind; only `sections` is
   * filled in for a cycle without an entry.
   */
  sections?: string[];
  counts?: string[];
  investigatorSections?: string[];
  investigatorCounts?: string[];
}

/** Beside the campaign notes, which every log has. */
const FURTHER_TITLES: Record<string, (translate: Translate) => LogTitles> = {
  core: (translate) => ({ sections: [translate`Cultists We Interrogated`, translate`Cultists Who Got Away`] }),
  dwl: (translate) => ({ sections: [translate`Sacrificed to Yog-Sothoth`] }),
  ptc: (translate) => ({
    sections: [translate`VIPs Interviewed`, translate`VIPs Slain`],
    counts: [translate`Doubt`, translate`Conviction`, translate`Chasing the Stranger`],
  }),
  // The only cycle with `investigatorSections`. It names no `sections` of its own, so the campaign
  // notes stand alone there.
  tfa: (translate) => ({ counts: [translate`Yig's Fury`], investigatorSections: [translate`Supplies`] }),
  tcu: (translate) => ({
    sections: [
      translate`Mementos Discovered`,
      translate`Missing Persons - Gavriella Mizrah`,
      translate`Missing Persons - Jerome Davids`,
      translate`Missing Persons - Penny White`,
      translate`Missing Persons - Valentino Rivas`,
    ],
  }),
  // The two halves of the linked campaign have an entry each and share no titles here.
  tdea: (translate) => ({ counts: [translate`Evidence of Kadath`] }),
  tdeb: (translate) => ({ counts: [translate`Steps of the Bridge`] }),
  tic: (translate) => ({
    sections: [translate`Memories Recovered`, translate`Possible Suspects`, translate`Possible Hideouts`],
  }),
  eoe: (translate) => ({
    sections: [
      translate`Fatal Mirage - Memories Discovered`,
      translate`Fatal Mirage - Memories Banished`,
      translate`Ice and Death - Locations Revealed`,
      translate`Ice and Death - Supplies Recovered`,
      translate`The Heart of Madness - Seals Placed`,
      translate`The Heart of Madness - Seals Recovered`,
      translate`Expedition Team`,
    ],
  }),
  tskc: (translate) => ({
    sections: [translate`Keys`, translate`Unlocked Locations`],
    counts: [translate`Time Passed`],
  }),
  fhv: (translate) => ({
    sections: [
      translate`Day / Time`,
      translate`Areas Surveyed`,
      translate`Mother Rachel`,
      translate`Leah Atwood`,
      translate`Simeon Atwood`,
      translate`William Hemlock`,
      translate`River Hawthorne`,
      translate`Gideon Mizrah`,
      translate`Judith Park`,
      translate`Theo Peters`,
    ],
  }),
  // The only cycle with `investigatorCounts`.
  zdm: (translate) => ({ counts: [translate`Impending Doom`], investigatorCounts: [translate`Memories`] }),
  zaw: (translate) => ({
    sections: [translate`Fragments of Alice`, translate`Wonderland Boons`, translate`Wonderland Banes`],
    counts: [translate`Strength of Wonderland`],
  }),
  zce: (translate) => ({ sections: [translate`Traces of Egil`] }),
  zcp: (translate) => ({ sections: [translate`Eliminated`, translate`Locations`] }),
  zcf: (translate) => ({
    sections: [translate`Cultists Alive`, translate`Cultists Killed`],
    counts: [translate`Notice`],
  }),
  zhod: (translate) => ({ counts: [translate`Information on Kurtz`] }),
};

/** The parent of the linked campaign has no log: its halves have one each. */
export function logTitles(cycleCode: string, translate: Translate): LogTitles {
  // Returning early keeps the campaign notes out as well, which the code below would add even for
  // an unknown cycle.
  if (cycleCode === 'tde') return {};
  // A code without an entry leaves this undefined, and the log then has the campaign notes and
  // nothing else.
  const further = entryOf(FURTHER_TITLES, baseCycle(cycleCode))?.(translate);
  // `sections` must come after the spread, or the cycle's own list would replace the joined one
  // and the notes would be lost. For core the result is Campaign Notes, Cultists We Interrogated,
  // Cultists Who Got Away.
  return { ...further, sections: [translate`Campaign Notes`, ...(further?.sections ?? [])] };
}
