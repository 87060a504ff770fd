import { useCallback, useMemo, useState } from 'react';
import type { Pack } from '@/model/card';
import { specialPacks } from '@/model/specialPacks';
import { useAllRealPacks, usePacksInCollection } from '../cards/packs';
import { useWeaknessCards } from '../cards/playerCards';
import { useSettingValue } from '../settings/settings';

/** The packs that hold a basic weakness, by cycle; empty while the cards are read. */
export function useWeaknessPacks(): Pack[] {
  const packs = useAllRealPacks();
  const weaknesses = useWeaknessCards(false);
  return useMemo(() => {
    const codes = new Set(Object.values(weaknesses ?? {}).map(({ pack_code }) => pack_code));
    return packs.filter(({ code }) => codes.has(code)).sort((a, b) => a.cycle_position - b.cycle_position);
  }, [packs, weaknesses]);
}

/** The weakness packs of a new campaign: the core set and what the user owns, until they say otherwise. */
export function useWeaknessPackChoice(): [packCodes: string[], choose: (packCode: string, value: boolean) => void] {
  const packs = useWeaknessPacks();
  const collection = usePacksInCollection();
  const ignoreCollection = useSettingValue('ignore_collection');
  const [choices, setChoices] = useState<Record<string, boolean>>({ core: true });
  const packCodes = useMemo(() => {
    const reprinted = new Set(specialPacks.flatMap((special) => (collection[special.code] ? special.packs : [])));
    return packs
      .map(({ code }) => code)
      .filter((code) => choices[code] ?? (ignoreCollection || collection[code] || reprinted.has(code)));
  }, [packs, collection, ignoreCollection, choices]);
  return [packCodes, useCallback((code, value) => setChoices((before) => ({ ...before, [code]: value })), [])];
}
