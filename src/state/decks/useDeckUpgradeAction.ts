import { useMemo, useRef, useState } from 'react';
import { type Deck, getDeckId, type Slots } from '@/model/deck';
import type { LatestDeckModel } from '@/model/views';
import { failureText } from '../failures';
import { useDeckActions } from './decks';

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
  /** A failed upgrade has made its version: the exiled cards are settled. */
  versionMade: boolean;
}

/** A write that is done, while what follows it is not. */
interface Written {
  deck: Deck;
  xp: number;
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

/** `onSaved` gets the version that holds the changes. */
export function useDeckUpgradeAction<Reference = undefined>(
  onSaved: (deck: Deck, reference?: Reference) => unknown,
): DeckUpgradeAction<Reference> {
  const actions = useDeckActions();
  const [saving, setSaving] = useState(false);
  const [error, setError] = useState<string>();
  const latest = useRef({ actions, onSaved });
  latest.current = { actions, onSaved };
  /** By the uuids of both versions, since a retry may come with either. */
  const upgrades = useRef(new Map<string, Written>()).current;

  const writes = useMemo(() => {
    const saves = new Map<string, Deck>();
    const lastSuccess = new Map<string, number>();
    let running = false;

    async function run(model: LatestDeckModel | undefined, write: (deck: Deck, uuid: string) => Promise<void>) {
      if (!model || running) return false;
      const started = performance.now();
      if (started - (lastSuccess.get(model.investigator) ?? -BURST) < BURST) return false;
      running = true;
      setSaving(true);
      setError(undefined);
      try {
        // lets the saving state be drawn
        await new Promise((resolve) => setTimeout(resolve));
        await write(model.deck, model.id.uuid);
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
      run(model, async (old, uuid) => {
        const { saveDeckUpgrade, saveDeckChanges } = latest.current.actions;
        const made = upgrades.get(uuid) ?? { deck: await saveDeckUpgrade(old, xp, exileCounts), xp };
        const madeUuid = getDeckId(made.deck).uuid;
        upgrades.set(uuid, made).set(madeUuid, made);

        // the version may have been edited since the failure
        const deck = uuid === madeUuid ? old : made.deck;
        const story = storable(deck, storyCounts);
        const ignored = storable(deck, ignoreCounts);
        const changed = differs(deck.slots, story) || differs(deck.ignoreDeckLimitSlots, ignored) || xp !== made.xp;
        made.deck = changed
          ? await saveDeckChanges(deck, {
              slots: withCounts(deck.slots, story),
              ignoreDeckLimitSlots: withCounts(deck.ignoreDeckLimitSlots, ignored),
              xpAdjustment: (deck.xp_adjustment ?? 0) + xp - made.xp,
            })
          : deck;
        made.xp = xp;

        const report = async () => {
          await latest.current.onSaved(made.deck, reference);
          for (const [key, other] of upgrades) if (other === made) upgrades.delete(key);
        };
        report().catch((failure: unknown) => {
          lastSuccess.clear();
          setError(failureText(failure));
        });
      });

    const changeDeck: ChangeDeck<Reference> = (model, xpChange, storyChanges, reference) =>
      run(model, async (old, uuid) => {
        const counts = storable(old, storyChanges).map(([code, by]) => [code, (old.slots?.[code] ?? 0) + by] as const);
        const changes = { slots: withCounts(old.slots, counts), xpAdjustment: (old.xp_adjustment ?? 0) + xpChange };
        const deck = saves.get(uuid) ?? (await latest.current.actions.saveDeckChanges(old, changes));
        saves.set(uuid, deck);
        await latest.current.onSaved(deck, reference);
        saves.delete(uuid);
      });

    return { upgradeDeck, changeDeck };
  }, [upgrades]);

  return { saving, error, ...writes, versionMade: !!error && upgrades.size > 0 };
}
