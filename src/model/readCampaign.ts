import type {
  Campaign,
  CampaignId,
  CampaignNoteCount,
  CampaignNoteSection,
  CampaignNotes,
  InvestigatorNoteCount,
  InvestigatorNoteSection,
  InvestigatorNotes,
  ScenarioResult,
  StandaloneId,
  StoredTime,
  TarotReading,
  Trauma,
  TraumaAndCardData,
  UnfinishedUpload,
  WeaknessSet,
} from './campaign';
import {
  CHAOS_TOKEN_ORDER,
  type ChaosBagHistoryEntry,
  type ChaosBagResults,
  type ChaosToken,
  type SealedToken,
} from './chaosBag';
import { CUSTOM, DIFFICULTIES } from './cycles';
import { readDeckId, readSlots } from './readDeck';
import {
  type Fields,
  flag,
  listOf,
  mapOf,
  number,
  oneOf,
  or,
  orNull,
  type Reader,
  recordOf,
  text,
  texts,
  whole,
} from './reading';

export const readTime: Reader<StoredTime> = (value) => {
  const isTime = value instanceof Date || typeof value === 'string' || typeof value === 'number';
  return isTime && !Number.isNaN(new Date(value).getTime()) ? value : undefined;
};

export const readCampaignId = recordOf<CampaignId>({ campaignId: text, serverId: whole }, 'campaignId');

export const TRAUMA_FIELDS: Fields<Trauma> = { physical: number, mental: number, killed: flag, insane: flag };

const investigatorData = recordOf<TraumaAndCardData>({
  ...TRAUMA_FIELDS,
  availableXp: number,
  spentXp: number,
  specialXp: mapOf(number),
  storyAssets: texts,
  ignoreStoryAssets: texts,
  cardCounts: readSlots,
  addedCards: texts,
  removedCards: texts,
});

const scenarioResult = recordOf<ScenarioResult>({
  scenario: or(text, ''),
  scenarioCode: or(text, ''),
  scenarioPack: text,
  interlude: flag,
  resolution: or(text, ''),
  xp: number,
});

const titled = { title: or(text, ''), custom: flag };
const notes = recordOf<CampaignNotes>({
  sections: listOf(recordOf<CampaignNoteSection>({ ...titled, notes: or(texts, []) })),
  counts: listOf(recordOf<CampaignNoteCount>({ ...titled, count: number })),
  investigatorNotes: recordOf<InvestigatorNotes>({
    sections: listOf(recordOf<InvestigatorNoteSection>({ ...titled, notes: or(mapOf(texts), {}) })),
    counts: listOf(recordOf<InvestigatorNoteCount>({ ...titled, counts: or(mapOf(number), {}) })),
  }),
});

const difficulty = oneOf(DIFFICULTIES);
const isToken = (name: string) => Object.hasOwn(CHAOS_TOKEN_ORDER, name);

/** Every field has a default. A campaign whose `uuid` is empty still needs a new one. */
export const readCampaign = recordOf<Campaign>({
  uuid: or(text, ''),
  serverId: whole,
  unfinishedUpload: recordOf<UnfinishedUpload>({ serverId: whole, userId: text, sent: text }, 'serverId', 'userId'),
  name: or(text, ''),
  cycleCode: or(text, CUSTOM),
  difficulty,
  guided: flag,
  guideVersion: number,
  showInterludes: flag,
  chaosBag: mapOf(whole, isToken),
  campaignNotes: notes,
  weaknessSet: recordOf<WeaknessSet>({ packCodes: or(texts, []), assignedCards: or(readSlots, {}) }),
  deckIds: listOf(readDeckId),
  nonDeckInvestigators: texts,
  investigatorData: mapOf(investigatorData),
  adjustedInvestigatorData: mapOf(recordOf<{ spentXp?: number }>({ spentXp: number })),
  scenarioResults: listOf(scenarioResult),
  standaloneId: recordOf<StandaloneId>({ campaignId: text, scenarioId: text }, 'campaignId', 'scenarioId'),
  linkedCampaignUuid: text,
  linkUuid: recordOf<NonNullable<Campaign['linkUuid']>>(
    { campaignIdA: text, campaignIdB: text },
    'campaignIdA',
    'campaignIdB',
  ),
  lastUpdated: readTime,
  archived: flag,
  tarotReading: orNull(recordOf<TarotReading>({ cards: mapOf(text), inverted: or(mapOf(flag), {}) }, 'cards')),
});

const token = oneOf(Object.keys(CHAOS_TOKEN_ORDER) as ChaosToken[]);

export const readChaosBagResults = recordOf<ChaosBagResults>({
  drawnTokens: or(listOf(token), []),
  sealedTokens: or(listOf(recordOf<SealedToken>({ id: text, icon: token }, 'id', 'icon')), []),
  blessTokens: whole,
  curseTokens: whole,
  totalDrawnTokens: or(whole, 0),
  tarot: oneOf(['judgement', 'judgement_inverted']),
  difficulty,
  history: listOf(recordOf<ChaosBagHistoryEntry>({ type: oneOf(['draw']), tokens: listOf(token) }, 'type', 'tokens')),
});
