import type { Pack } from '@/model/card';
import { markKeys, sliceReducer } from './sliceReducer';

/** The packs, and what the user said about them. */
interface PacksState {
  all: Pack[];
  /** The fan-made ones. */
  custom: Pack[];
  /** Language of the names. */
  lang: string | null;
  /** Seconds since 1970, like `dateUpdatePrompt`. */
  dateFetched: number | null;
  /** When the user was last asked or told about new cards. */
  dateUpdatePrompt: number | null;
  /** Pack codes. "core" stands for a second core set: one is owned unless "no_core" is here. */
  in_collection: Record<string, true>;
  show_spoilers: Record<string, true>;
  /** Packs to draft from, where they aren't those of the collection. */
  draft?: Record<string, true>;
  loading: boolean;
  error: string | null;
}

const seconds = (time: Date) => time.getTime() / 1000;

export const packs = sliceReducer<PacksState>(
  {
    all: [],
    custom: [],
    lang: null,
    dateFetched: null,
    dateUpdatePrompt: null,
    in_collection: { core: true },
    show_spoilers: {},
    loading: false,
    error: null,
  },
  {
    PACKS_AVAILABLE: (state, { packs, lang, timestamp }) => ({
      ...state,
      all: packs,
      lang,
      loading: false,
      dateFetched: seconds(timestamp),
      dateUpdatePrompt: seconds(timestamp),
    }),
    PACKS_CACHE_HIT: (state, { timestamp }) => ({
      ...state,
      loading: false,
      dateFetched: seconds(timestamp),
      dateUpdatePrompt: seconds(timestamp),
    }),
    CUSTOM_PACKS_AVAILABLE: (state, { packs }) => ({ ...state, custom: packs }),
    UPDATE_PROMPT_DISMISSED: (state, { timestamp }) => ({ ...state, dateUpdatePrompt: seconds(timestamp) }),
    SYNC_IN_COLLECTION: (state, { updates }) => ({ ...state, in_collection: markKeys(state.in_collection, updates) }),
    SYNC_PACK_SPOILER: (state, { updates }) => ({ ...state, show_spoilers: markKeys(state.show_spoilers, updates) }),
    SET_PACK_DRAFT: (state, { code, cycle_code, value }) => {
      const codes = code ? [code] : cycle_code ? cyclePacks(state.all, cycle_code) : [];
      if (!codes.length) return state;
      return { ...state, draft: markKeys(state.draft ?? {}, Object.fromEntries(codes.map((pack) => [pack, value]))) };
    },
  },
);

/** A cycle has the code of its first pack. */
function cyclePacks(all: Pack[], cycleCode: string): string[] {
  const first = all.find((pack) => pack.code === cycleCode);
  return first ? all.filter((pack) => pack.cycle_position === first.cycle_position).map((pack) => pack.code) : [];
}
