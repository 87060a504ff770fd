import { useCallback, useMemo, useState } from 'react';
import type { NewDeckValues } from '@/deck/localDeck';
import { ensureConsistentMeta } from '@/deck/meta';
import { defaultDeckName, defaultMeta, newDeckCodes, requiredCardSets, requiredSlots } from '@/deck/newDeck';
import { starterDecks } from '@/deck/starterDecks';
import type { Card, CardsMap } from '@/model/card';
import { factionCode, originalCode } from '@/model/cardAccessors';
import { type DeckMeta, type Slots, TOO_FEW_CARDS } from '@/model/deck';
import { useCardMap, useParallelInvestigators, useSingleCard } from '@/state/cards/cardQueries';
import { useTabooSetId } from '@/state/cards/tabooSets';

/** What the user chooses for a new deck, and the deck that this makes. */

/** An empty deck, the one that the game suggests, or one made by chance. */
export type SpecialDeckMode = 'none' | 'starter' | 'chaos';

const NO_CODES: readonly string[] = [];
const NO_SETS: Card[][] = [];

export interface NewDeck {
  mode: SpecialDeckMode;
  setMode: (mode: SpecialDeckMode) => void;
  hasStarterDeck: boolean;
  /** Nothing until the card is read. */
  investigator?: Card;
  /** The other versions of the investigator, once they are known. */
  parallels?: Card[];
  /** The sides that were chosen. */
  front?: Card;
  back?: Card;
  /** The default until the user writes one. */
  name: string;
  customName: string;
  setName: (name: string) => void;
  /** 0 for none, as in a starter deck. */
  tabooSetId: number;
  setTabooSet: (tabooSetId: number) => void;
  meta: DeckMeta;
  setMeta: (key: string, value: string) => void;
  setParallel: (front: string, back: string) => void;
  /** Those that belong to the deck whatever else it holds. */
  cards: CardsMap;
  requiredSets: readonly (readonly Card[])[];
  wantedSets: readonly (boolean | undefined)[];
  setWanted: (set: number, wanted: boolean) => void;
  /** By chance; nothing before they are generated, and again when something changes that they depend on. */
  generated?: Slots;
  setGenerated: (slots: Slots | undefined) => void;
  /** Keeps what was generated: for choices that come with it. */
  addMeta: (key: string, value: string) => void;
  slots: Slots;
  /** Nothing before all cards are there that it takes. */
  values?: NewDeckValues;
}

export function useNewDeck(investigatorId: string): NewDeck {
  const [mode, setMode] = useState<SpecialDeckMode>('none');
  const [customName, setName] = useState('');
  const [chosenTaboo, setChosenTaboo] = useState(useTabooSetId());
  const [choices, setChoices] = useState<DeckMeta>({});
  const [wantedSets, setWantedSets] = useState<NewDeck['wantedSets']>([true]);
  const [generated, setGenerated] = useState<Slots>();

  const starter = mode === 'starter' ? starterDecks.cards[investigatorId] : undefined;
  const tabooSetId = mode === 'starter' ? 0 : chosenTaboo;
  const [investigator] = useSingleCard(investigatorId, 'player', tabooSetId);
  const [parallels, searching] = useParallelInvestigators(investigatorId, tabooSetId);
  const side = (code: string | undefined) =>
    code && code !== investigatorId ? parallels.find((card) => card.code === code) : investigator;
  const back = side(choices.alternate_back);

  const meta = useMemo(() => {
    if (mode === 'starter') return starterDecks.meta[investigatorId] ?? {};
    return { ...choices, ...defaultMeta(back?.deck_options ?? [], choices) };
  }, [mode, investigatorId, back, choices]);
  const codes = useMemo(() => (investigator ? newDeckCodes(investigator) : NO_CODES), [investigator]);
  const [cards, loading] = useCardMap(codes, 'player', tabooSetId);
  const requiredSets = useMemo(
    () => (investigator ? requiredCardSets(investigator, cards) : NO_SETS),
    [investigator, cards],
  );
  const slots = useMemo((): Slots => {
    if (starter) return starter;
    if (!investigator || !back) return {};
    const required = { investigator, back, meta, cards, sets: requiredSets, wanted: wantedSets };
    return { ...(mode === 'chaos' && generated), ...requiredSlots(required) };
  }, [starter, investigator, back, meta, cards, requiredSets, wantedSets, mode, generated]);

  const addMeta = useCallback((key: string, value: string) => setChoices((old) => withChoice(old, key, value)), []);
  const name = customName || defaultDeckName(investigator);
  const isReady = !!starter || (!!back && !loading);
  return {
    mode,
    setMode,
    hasStarterDeck: !!starterDecks.cards[investigatorId],
    investigator,
    parallels: searching ? undefined : parallels,
    front: side(choices.alternate_front),
    back,
    name,
    customName,
    setName,
    tabooSetId,
    setTabooSet: (id) => {
      setChosenTaboo(id);
      setGenerated(undefined);
    },
    meta,
    setMeta: (key, value) => {
      addMeta(key, value);
      setGenerated(undefined);
    },
    setParallel: (front, newBack) => {
      if (front === meta.alternate_front && newBack === meta.alternate_back) return;
      setChoices((old) => ({ ...old, alternate_front: front, alternate_back: newBack }));
      setGenerated(undefined);
    },
    cards,
    requiredSets,
    wantedSets,
    setWanted: (set, wanted) =>
      setWantedSets((old) =>
        Array.from({ length: Math.max(old.length, set + 1) }, (_, i) => (i === set ? wanted : old[i])),
      ),
    generated: mode === 'chaos' ? generated : undefined,
    setGenerated,
    addMeta,
    slots,
    values:
      investigator && isReady
        ? {
            name,
            investigatorCode: investigator.code,
            slots,
            tabooSetId: tabooSetId || undefined,
            meta: ensureConsistentMeta(originalCode(investigator), meta),
            problem: mode === 'none' ? TOO_FEW_CARDS : undefined,
            tags: factionCode(investigator),
          }
        : undefined,
  };
}

/** A choice without a value is none. */
function withChoice(choices: DeckMeta, key: string, value: string): DeckMeta {
  const { [key]: _, ...others } = choices;
  return value ? { ...others, [key]: value } : others;
}
