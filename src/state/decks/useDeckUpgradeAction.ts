import { useMemo, useRef, useState } from 'react';
import { nextXp } from '@/deck/localDeck';
import type { BegunChange } from '@/model/actions';
import { type Deck, type DeckId, getDeckId, type Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { failureText } from '../failures';
import { getDeck } from '../store/deckSelectors';
import type { AppState } from '../store/rootReducer';
import { useAppDispatch, useAppSelector } from '../store/store';
import { useDeckActions } from './decks';
import { DeckMovedOn } from './movedOn';

/** Carries a deck on after a scenario. Each try starts where the last one failed, so nothing is granted twice. */

/** Both actions answer whether the deck is written; what went wrong is in the error text. */
export type UpgradeDeck<Reference = undefined> = (
  deck: LatestDeckModel | undefined,
  xp: number,
  /** The copies that the new version has of each story card. */
  storyCounts: Slots,
  ignoreStoryCounts: Slots,
  exileCounts: Slots,
  reference?: Reference,
) => Promise<boolean>;

type ChangeDeck<Reference = undefined> = (
  deck: LatestDeckModel | undefined,
  xpChange: number,
  /** The copies to add of each story card. */
  storyChanges: Slots,
  reference?: Reference,
) => Promise<boolean>;

interface DeckUpgradeAction<Reference> {
  saving: boolean;
  error: string | undefined;
  /** Makes the next version. */
  upgradeDeck: UpgradeDeck<Reference>;
  /** Changes the version that is there. */
  changeDeck: ChangeDeck<Reference>;
  /** The deck as it was before a try that isn't recorded. */
  before: (deck: Deck | undefined) => Deck | undefined;
  /** An upgrade that isn't recorded has made its version: the exiled cards are settled. */
  versionMade: (deck: Deck | undefined) => boolean;
}

/** Milliseconds in which a second press for a deck that was just written is taken for a slip. */
const BURST = 1000;

/** The deck website knows no fan-made cards. */
export const storable = (deck: Deck, counts: Slots) =>
  Object.entries(counts).filter(([code]) => deck.local || !code.startsWith('z'));

function withCounts(slots: Slots | undefined, counts: readonly (readonly [string, number])[]): Slots {
  const changed = { ...slots };
  for (const [code, count] of counts) {
    if (count > 0) changed[code] = count;
    else delete changed[code];
  }
  return changed;
}

const differs = (slots: Slots | undefined, counts: readonly (readonly [string, number])[]) =>
  counts.some(([code, count]) => (slots?.[code] ?? 0) !== Math.max(count, 0));

type DecksState = AppState['decks'];

/** What an earlier try has made of a deck that is given by its old version or by the new one. */
function madeEarlier({ all, begun = {} }: DecksState, by: string, deck: Deck) {
  const id = getDeckId(deck);
  const next = getDeck(all, getDeck(all, id)?.nextDeckId);
  for (const [from, made] of [[deck.previousDeckId, deck] as const, [id, next] as const]) {
    const change = begun[from?.uuid ?? ''];
    if (!made || change?.by !== by || change.xp === undefined) continue;
    // with other experience, it comes from another device
    const isIt = (made.xp ?? 0) === nextXp(getDeck(all, from) ?? change.deck, change.xp);
    if (isIt) return { ...change, xp: change.xp, made };
  }
  return undefined;
}

function savedEarlier({ begun = {} }: DecksState, by: string, deck: Deck) {
  const change = begun[getDeckId(deck).uuid];
  return change?.by === by && change.xp === undefined ? change : undefined;
}

/** `by`: the campaign that records the changes. `onSaved` gets the version that holds them. */
export function useDeckUpgradeAction<Reference = undefined>(
  by: string,
  onSaved: (deck: Deck, reference?: Reference) => unknown,
): DeckUpgradeAction<Reference> {
  const actions = useDeckActions();
  const dispatch = useAppDispatch();
  const decks = useAppSelector((state) => state.decks);
  const [saving, setSaving] = useState(false);
  const [error, setError] = useState<string>();
  const latest = useRef({ actions, by, onSaved });
  latest.current = { actions, by, onSaved };

  const writes = useMemo(() => {
    const lastSuccess = new Map<string, number>();
    let running = false;
    const stored = (): DecksState => dispatch((_, getState) => getState().decks);
    const note = ({ uuid }: DeckId, change: BegunChange | undefined) =>
      dispatch({ type: 'SET_BEGUN_CHANGE', uuid, change });
    /** Before the deck website is asked: the app may be gone when the answer comes. */
    const begin = async (change: Omit<BegunChange, 'by'>, write: () => Promise<Deck>) => {
      const id = getDeckId(change.deck);
      const earlier = stored().begun?.[id.uuid];
      note(id, { ...change, by: latest.current.by });
      return write().catch((failure: unknown) => {
        // by somebody else, or by the earlier try
        if (failure instanceof DeckMovedOn) note(id, earlier);
        throw failure;
      });
    };

    async function run(model: LatestDeckModel | undefined, write: (deck: Deck) => Promise<void>) {
      if (!model || running) return false;
      const started = performance.now();
      if (started - (lastSuccess.get(model.investigator) ?? -BURST) < BURST) return false;
      running = true;
      setSaving(true);
      setError(undefined);
      try {
        // lets the saving state be drawn
        await new Promise((resolve) => setTimeout(resolve));
        await write(model.deck);
        lastSuccess.set(model.investigator, started);
        return true;
      } catch (failure) {
        setError(failureText(failure));
        return false;
      } finally {
        running = false;
        setSaving(false);
      }
    }

    const upgradeDeck: UpgradeDeck<Reference> = (model, xp, storyCounts, ignoreCounts, exileCounts, reference) =>
      run(model, async (given) => {
        const { saveDeckUpgrade, saveDeckChanges } = latest.current.actions;
        const earlier = madeEarlier(stored(), latest.current.by, given);
        const from = earlier?.deck ?? given;
        const made = earlier?.made ?? (await begin({ deck: from, xp }, () => saveDeckUpgrade(from, xp, exileCounts)));

        const story = storable(made, storyCounts);
        const ignored = storable(made, ignoreCounts);
        const xpAdjustment = earlier ? xp - earlier.xp : (made.xp_adjustment ?? 0);
        const changed =
          differs(made.slots, story) ||
          differs(made.ignoreDeckLimitSlots, ignored) ||
          xpAdjustment !== (made.xp_adjustment ?? 0);
        const deck = changed
          ? await saveDeckChanges(made, {
              slots: withCounts(made.slots, story),
              ignoreDeckLimitSlots: withCounts(made.ignoreDeckLimitSlots, ignored),
              xpAdjustment,
            })
          : made;

        const report = async () => {
          await latest.current.onSaved(deck, reference);
          note(getDeckId(from), undefined);
        };
        report().catch((failure: unknown) => {
          lastSuccess.clear();
          setError(failureText(failure));
        });
      });

    const changeDeck: ChangeDeck<Reference> = (model, xpChange, storyChanges, reference) =>
      run(model, async (deck) => {
        const earlier = savedEarlier(stored(), latest.current.by, deck);
        const from = earlier?.deck ?? deck;
        const counts = storable(deck, storyChanges).map(
          ([code, by]) => [code, (from.slots?.[code] ?? 0) + by] as const,
        );
        const xpAdjustment = xpChange ? (from.xp_adjustment ?? 0) + xpChange : (deck.xp_adjustment ?? 0);
        const isThere = !differs(deck.slots, counts) && xpAdjustment === (deck.xp_adjustment ?? 0);
        const changes = { slots: withCounts(deck.slots, counts), xpAdjustment };
        const save = () => latest.current.actions.saveDeckChanges(deck, changes);
        const saved = earlier && isThere ? deck : await begin({ deck: from }, save);
        await latest.current.onSaved(saved, reference);
        note(getDeckId(deck), undefined);
      });

    return { upgradeDeck, changeDeck };
  }, [dispatch]);

  const made = (deck: Deck | undefined) => deck && madeEarlier(decks, by, deck);
  return {
    saving,
    error,
    ...writes,
    before: (deck) => (made(deck) ?? (deck && savedEarlier(decks, by, deck)))?.deck ?? deck,
    versionMade: (deck) => !!made(deck),
  };
}
