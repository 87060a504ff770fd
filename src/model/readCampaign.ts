/*
 * Builds the readers for campaigns and what belongs to them: ids, times, trauma and the state of a
 * chaos bag. Each is put together from small field readers, so a bad field is repaired or dropped
 * by itself and only a missing needed field costs the record it lies in. The time reader and the
 * trauma fields are shared with the guide's reader.
 */
import type {
  Campaign,
  CampaignId,
  StandaloneId,
  StoredTime,
  Trauma,
  TraumaAndCardData,
  UnfinishedUpload,
} from './campaign';
import { campaignFields, investigatorFields } from './campaignFields';
import {
  CHAOS_TOKEN_ORDER,
  type ChaosBagHistoryEntry,
  type ChaosBagResults,
  type ChaosToken,
  type SealedToken,
} from './chaosBag';
import { CUSTOM } from './cycles';
import { readersOf } from './fields';
import { readDeckId, readSignedOutDeckId } from './readDeck';
import {
  amount,
  count,
  type Fields,
  flag,
  listOf,
  mapOf,
  oneOf,
  or,
  type Reader,
  recordOf,
  text,
  texts,
  whole,
} from './reading';

/**
 * Gives back the value as it was stored, not a new Date, so that a sound record keeps its
 * identity. The type is checked first because `new Date(null)` is a valid time in 1970.
 */
export const readTime: Reader<StoredTime> = (value) => {
  const isTime = value instanceof Date || typeof value === 'string' || typeof value === 'number';
  return isTime && !Number.isNaN(new Date(value).getTime()) ? value : undefined;
};

export const readCampaignId = recordOf<CampaignId>({ campaignId: text, serverId: whole }, 'campaignId');

export const TRAUMA_FIELDS: Fields<Trauma> = { physical: amount, mental: amount, killed: flag, insane: flag };

/** Every field has a default. A campaign whose `uuid` is empty still needs a new one. */
export const readCampaign = recordOf<Campaign>({
  ...readersOf(campaignFields),
  uuid: or(text, ''),
  serverId: whole,
  unfinishedUpload: recordOf<UnfinishedUpload>(
    { serverId: whole, userId: text, sent: mapOf(text) },
    'serverId',
    'userId',
  ),
  cycleCode: or(text, CUSTOM),
  guided: flag,
  deckIds: listOf(readDeckId),
  signedOutDeckIds: listOf(readSignedOutDeckId),
  nonDeckInvestigators: texts,
  investigatorData: mapOf(recordOf<TraumaAndCardData>(readersOf(investigatorFields))),
  adjustedInvestigatorData: mapOf(recordOf<{ spentXp?: number }>({ spentXp: amount })),
  standaloneId: recordOf<StandaloneId>({ campaignId: text, scenarioId: text }, 'campaignId', 'scenarioId'),
  linkedCampaignUuid: text,
  linkUuid: recordOf<NonNullable<Campaign['linkUuid']>>(
    { campaignIdA: text, campaignIdB: text },
    'campaignIdA',
    'campaignIdB',
  ),
  lastUpdated: readTime,
});

/**
 * The keys of the order table are the allowed tokens: one that is missing there is dropped from
 * the lists read below.
 */
const token = oneOf(Object.keys(CHAOS_TOKEN_ORDER) as ChaosToken[]);

/**
 * No field is needed, so even an empty record is read, with empty lists and a total of 0. A
 * history entry loses its unreadable tokens but stays; without a list of tokens it goes.
 */
export const readChaosBagResults = recordOf<ChaosBagResults>({
  drawnTokens: or(listOf(token), []),
  sealedTokens: or(listOf(recordOf<SealedToken>({ id: text, icon: token }, 'id', 'icon')), []),
  blessTokens: count,
  curseTokens: count,
  totalDrawnTokens: or(whole, 0),
  tarot: oneOf(['judgement', 'judgement_inverted']),
  difficulty: campaignFields.difficulty.read,
  history: listOf(recordOf<ChaosBagHistoryEntry>({ type: oneOf(['draw']), tokens: listOf(token) }, 'type', 'tokens')),
});
