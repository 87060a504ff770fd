/*
 * Lets the user tick single packs or whole cycles and stores their codes as the filter
 * 'packCodes'. The ticks are derived from the filter at each change, so there is no second copy to
 * keep in step.
 */
import { useMemo } from 'react';
import { PackListComponent } from '@/components/cardList/PackListComponent';
import { translate } from '@/content/i18n/translate';
import { useAllRealPacks } from '@/state/cards/packs';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { useFilterFunctions } from './useFilterFunctions';

/** The filter by packs. "Clear" clears all filters of the list here. */
export function PackFilterView(props: PropsOf<'SearchFilters.Packs'>) {
  const { filters, onFilterChange } = useFilterFunctions(props, { title: translate`Pack Filters` });
  const { packCodes } = filters;
  const packs = useAllRealPacks();
  // The list wants a lookup by code: ['a', 'b'] becomes { a: true, b: true }.
  const marks = useMemo(() => Object.fromEntries(packCodes.map((code) => [code, true])), [packCodes]);
  // One way for a single pack and for a cycle. With 'a' and 'b' chosen, adding 'b' and 'c' gives
  // a, b, c, because the Set drops the repeated code; removing 'b' and 'c' leaves a.
  const change = (codes: readonly string[], chosen: boolean) => {
    const others = packCodes.filter((code) => !codes.includes(code));
    onFilterChange('packCodes', chosen ? [...new Set([...packCodes, ...codes])] : others);
  };
  // A cycle is reported by the code of one of its packs. The position of that pack is looked up,
  // and the packs with the same position change together.
  return (
    <PackListComponent
      componentId={props.componentId}
      packs={packs}
      checkState={marks}
      setChecked={(code, chosen) => change([code], chosen)}
      setCycleChecked={(first, chosen) => {
        const cycle = packs.find(({ code }) => code === first)?.cycle_position;
        const codes = packs.filter(({ cycle_position }) => cycle_position === cycle).map(({ code }) => code);
        change(codes, chosen);
      }}
    />
  );
}
PackFilterView.options = (): ScreenOptions => ({
  topBar: { title: translate`Select Packs`, backTitle: translate`Back` },
});
