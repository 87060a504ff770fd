import { entries } from '@/content/logs/en/entries';
import type { ContentSet, LogEntrySet } from '../types';
import { trialCampaign } from './campaign';
import { trialSide } from './side';

/**
 * An invented campaign, only in builds for the local backend. Every kind of step, question, effect, condition and log
 * section stands in it, so it reaches the screens that no shipped script does.
 */

const log: LogEntrySet = {
  campaignId: 'trial',
  sections: [
    {
      section: 'campaign_notes',
      entries: entries({
        absent: 'you know the password.',
        gone: 'the tide has gone.',
        guests: '#name# is a guest of the harbour master.',
        kept: 'you kept #name#.',
        noted: 'the harbour master took note.',
        seen: 'it was seen.',
      }),
    },
    { section: 'tasks', entries: entries({ harbour_seen: 'See the harbour', isle_seen: 'Reach the isle' }) },
    { section: 'hidden', entries: entries({ storm_day: '#X#' }) },
  ],
  supplies: [
    { id: 'tools', name: 'Tools', multiple: true },
    { id: 'map', name: 'Map' },
  ],
};

/** Encounter sets have the names of the language's own content. */
export const trialContent: Omit<ContentSet, 'encounterSets'> = {
  allCampaigns: new Map([
    ['trial', () => trialCampaign],
    ['side', () => trialSide],
  ]),
  allLogEntries: new Map([
    ['trial', () => log],
    ['side', () => ({ campaignId: 'side', sections: [], supplies: [] })],
  ]),
  errata: {
    cards: [{ encounter_code: 'rats', cards: [{ code: ['01159'], text: 'This enemy should have 2 health.' }] }],
    faq: [
      { scenario_code: 'port', questions: [{ question: 'May we sail at night?', answer: 'Only with a lamp.' }] },
      {
        scenario_code: 'harbour',
        questions: [{ question: 'Can we wade to the boats?', answer: 'Yes, while the tide is out.' }],
      },
    ],
    campaign_faq: [
      {
        cycles: ['trial'],
        questions: [
          { question: 'Does the tide turn between scenarios?', answer: 'No. Each scenario begins at low tide.' },
        ],
      },
    ],
  },
};
