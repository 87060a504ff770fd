/*
 * Shows a collapsible block whose body is a pack list limited to basic weaknesses. Only the open
 * state lives here: the chosen packs come in as `packCodes`, and each switch reports through
 * `onPackCheck`, so a switch changes when the parent passes a new array.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BASIC_WEAKNESS_QUERY } from '@/carddb/queries';
import { PackListComponent } from '@/components/cardList/PackListComponent';
import { AnimatedRoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { translate } from '@/content/i18n/translate';
import { useWeaknessPacks } from '@/state/campaigns/weaknessPacks';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';

interface WeaknessSetBlockProps {
  componentId: ComponentId;
  packCodes: readonly string[];
  onPackCheck: (packCode: string, value: boolean) => void;
}

/** Opens to the packs with basic weaknesses, a switch each. */
export function WeaknessSetBlock({ componentId, packCodes, onPackCheck }: WeaknessSetBlockProps) {
  const { colors, typography } = useStyle();
  const [open, setOpen] = useState(false);
  const packs = useWeaknessPacks();
  // Turns the codes into the lookup that the list reads: ['a', 'b'] becomes { a: true, b: true }.
  // A pack that is not chosen has no key rather than false, and duplicates collapse into one. The
  // memo holds as long as the parent passes the same array, so mutating that array in place would
  // leave the switches stale.
  const selected = useMemo(() => Object.fromEntries(packCodes.map((code) => [code, true as const])), [packCodes]);
  return (
    <AnimatedRoundedFactionBlock
      faction="neutral"
      noSpace
      open={open}
      toggleOpen={() => setOpen(!open)}
      renderHeader={(arrow) => (
        <View style={[styles.header, !open && styles.closed, { backgroundColor: colors.faction.neutral.background }]}>
          <View style={styles.texts}>
            <Text style={[typography.mediumGameFont, typography.white]}>{translate`Weakness Set`}</Text>
            <Text style={[typography.small, typography.italic, typography.white]}>
              {open
                ? translate`Include all basic weaknesses from these expansions`
                : translate`Choose expansions for basic weakness`}
            </Text>
          </View>
          {arrow}
        </View>
      )}
    >
      <PackListComponent
        componentId={componentId}
        noFlatList
        compact
        packs={packs}
        checkState={selected}
        setChecked={onPackCheck}
        baseQuery={BASIC_WEAKNESS_QUERY}
      />
    </AnimatedRoundedFactionBlock>
  );
}

/**
 * The header rounds its top corners at all times and its bottom ones only while closed, because
 * the open list continues directly beneath it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', padding: s, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  closed: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  texts: { flex: 1, paddingLeft: s },
});
