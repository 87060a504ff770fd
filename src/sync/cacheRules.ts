import type { FieldPolicy, TypePolicies } from '@apollo/client';
import equal from 'fast-deep-equal';

/**
 * How the cache knows the rows of the account backend apart, and how a new value of a field meets the stored one. Equal
 * lists stay the same object, so that nothing that is worked out from them is worked out again.
 */

const keepIfEqual: FieldPolicy = {
  merge: (stored, written) => (equal(stored, written) ? stored : written),
};

/** Answers of several operations lack the text or hold an empty one; neither may take away the known text. */
const knownText: FieldPolicy = {
  read: (stored) => stored || '',
  merge: (stored, written) => written || stored || '',
};

const orNull: FieldPolicy = { read: (stored) => stored ?? null };

export const cacheRules: TypePolicies = {
  Query: { fields: { campaign_guide: { merge: false }, campaign_deck: { merge: false } } },
  campaign_deck: {
    keyFields: ['campaign_id', 'vodarozer_id', 'local_uuid'],
    fields: { campaign: { keyArgs: ['id', 'uuid'] } },
  },
  campaign: {
    keyFields: ['id'],
    fields: {
      name: knownText,
      cycleCode: knownText,
      tarot_reading: { read: (stored) => stored || null },
      standaloneId: {
        read: (stored) => stored || null,
        merge: (stored, written) => written || stored || '',
      },
      archived: {
        read: (stored) => stored || false,
        merge: (_, written) => written || false,
      },
      chaosBag: keepIfEqual,
      latest_decks: keepIfEqual,
      investigators: keepIfEqual,
      investigator_data: keepIfEqual,
      campaign_guide: { merge: false },
    },
  },
  chaos_bag_result: {
    keyFields: ['id'],
    fields: { drawn: keepIfEqual, sealed: keepIfEqual },
  },
  campaign_guide: {
    keyFields: ['id'],
    merge: true,
    fields: { guide_inputs: keepIfEqual, guide_achievements: keepIfEqual },
  },
  guide_input: { keyFields: ['id', 'campaign_id'] },
  guide_achievement: {
    keyFields: ['id', 'campaign_id'],
    fields: { value: { merge: (stored, written) => written ?? (stored || 0) } },
  },
  investigator_data: {
    keyFields: ['id'],
    fields: { spentXp: orNull, specialXp: orNull },
  },
  users: {
    fields: {
      decks: keepIfEqual,
      all_decks: keepIfEqual,
      campaigns: {
        merge: (stored: unknown[] | undefined, written: unknown[]) =>
          stored?.length === written.length
            ? written.map((item, place) => (equal(stored[place], item) ? stored[place] : item))
            : written,
      },
    },
  },
};
