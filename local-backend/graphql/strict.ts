import { GraphQLError } from 'graphql';

/**
 * The habits of a backend that allows only what the app's protocol has always written. A client that works with this one
 * too doesn't rely on what only this program happens to allow.
 */

const words = (text: string) => text.split(/\s+/);

const TRAUMA = 'physical mental killed insane';
const CARDS = 'addedCards removedCards storyAssets ignoreStoryAssets cardCounts availableXp specialXp spentXp';
const SETTINGS = `alphabetize colorblind ignore_collection single_card sort_quotes custom_content campaign_show_deck_id
  in_collection show_spoilers onboarding`;

/** The columns of a new row, and those that may change afterwards. */
const WRITABLE: Record<string, { inserted: string[]; updated: string[] }> = {
  campaign: {
    inserted: [],
    updated: words(
      `name cycleCode standaloneId difficulty campaignNotes chaosBag showInterludes scenarioResults weaknessSet
      guide_version tarot_reading archived`,
    ),
  },
  campaign_deck: {
    inserted: words(
      `vodarozer_id vodarozer_user local_uuid campaign_id investigator content content_hash owner_id base next_deck_id`,
    ),
    updated: words('content content_hash vodarozer_user next_deck_id'),
  },
  campaign_investigator: { inserted: words('campaign_id investigator'), updated: ['investigator'] },
  chaos_bag_result: { inserted: [], updated: words('bless curse drawn sealed totalDrawn tarot difficulty history') },
  guide_achievement: {
    inserted: words('campaign_id id type bool_value value'),
    updated: words('bool_value value'),
  },
  guide_input: {
    inserted: words('id campaign_id scenario step type payload inserted_idx'),
    updated: ['payload'],
  },
  investigator_data: {
    inserted: words(`campaign_id investigator ${TRAUMA} ${CARDS}`),
    updated: words(`${TRAUMA} ${CARDS}`),
  },
  user_settings: { inserted: words(`user_id ${SETTINGS}`), updated: words(SETTINGS) },
};

export function checkColumns(table: string, kind: 'inserted' | 'updated', columns: readonly string[]): void {
  const foreign = columns.find((column) => !WRITABLE[table]?.[kind].includes(column));
  if (!foreign) return;
  const place = 'local-backend/graphql/strict.ts lists those that a client may write';
  throw new GraphQLError(`field '${foreign}' not found in type: '${table}', as ${kind} (${place})`);
}

/** Row ids of another form. */
export const strictId = (id: string): string => `id:${[...id].reverse().join('')}`;
