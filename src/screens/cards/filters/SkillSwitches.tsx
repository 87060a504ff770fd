/*
 * Draws two foldable sections of skill switches that share one row component. A press reports just
 * the key; the section then writes its whole object of flags with that one turned round, while the
 * section's own on/off setting goes through onToggleChange.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { SkillIconFilters, SkillModifierFilters } from '@/model/filters';
import { symbolName } from '@/model/symbolNames';
import type { OnFilterChange, OnToggleChange } from '@/state/cards/filterSet';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';
import { AccordionItem } from './AccordionItem';

/** The two filters by skill: cards with certain skill icons, and assets that raise certain skills. */

interface SwitchesProps<K extends string> {
  /**
   * K ties the two together: a key can be listed only if there is a value for it.
   */
  keys: readonly K[];
  values: Readonly<Record<K, boolean>>;
  onChange: (key: K) => void;
}

/**
 * 'doubleIcons' is the one key that gets a text label in place of an icon. The bound on K allows
 * the skill boosts too, as long as their keys also occur among the skill icons.
 */
function Switches<K extends keyof SkillIconFilters>({ keys, values, onChange }: SwitchesProps<K>) {
  return (
    <View style={styles.row}>
      {keys.map((key) =>
        key === 'doubleIcons' ? (
          <ToggleFilter
            key={key}
            label="2+"
            setting={key}
            value={values[key]}
            onChange={onChange}
            style={styles.cell}
          />
        ) : (
          <ToggleFilter
            key={key}
            icon={key}
            label={symbolName(key)}
            setting={key}
            value={values[key]}
            onChange={onChange}
            style={styles.cell}
          />
        ),
      )}
    </View>
  );
}

interface SkillIconChooserProps {
  skillIcons: SkillIconFilters;
  enabled: boolean;
  onFilterChange: OnFilterChange;
  onToggleChange: OnToggleChange;
}

export const SkillIconChooser = memo(function SkillIconChooser(props: SkillIconChooserProps) {
  const { skillIcons, enabled, onFilterChange, onToggleChange } = props;
  // The filter is replaced as a whole, so the other flags have to be copied along. If only wild is
  // set, pressing combat writes an object with both set. The new object also lets a comparison by
  // identity notice the change.
  const flip = (key: keyof SkillIconFilters) =>
    onFilterChange('skillIcons', { ...skillIcons, [key]: !skillIcons[key] });
  // While the filter is off, the label says that all cards count. The height is fixed and has to
  // fit two rows of switches; the skill boosts below need only one.
  return (
    <AccordionItem
      label={enabled ? translate`Skill Icons` : translate`Skill Icons: All`}
      height={90}
      enabled={enabled}
      toggleName="skillEnabled"
      onToggleChange={onToggleChange}
    >
      <Switches keys={['willpower', 'intellect', 'doubleIcons']} values={skillIcons} onChange={flip} />
      <Switches keys={['combat', 'agility', 'wild']} values={skillIcons} onChange={flip} />
    </AccordionItem>
  );
});

/**
 * Has its own object and its own switch, so the boosts and the icons can be filtered independently
 * of each other.
 */
interface SkillModifierChooserProps {
  skillModifiers: SkillModifierFilters;
  enabled: boolean;
  onFilterChange: OnFilterChange;
  onToggleChange: OnToggleChange;
}

export const SkillModifierChooser = memo(function SkillModifierChooser(props: SkillModifierChooserProps) {
  const { skillModifiers, enabled, onFilterChange, onToggleChange } = props;
  // Same method as for the icons, but written to 'skillModifiers'.
  const flip = (key: keyof SkillModifierFilters) =>
    onFilterChange('skillModifiers', { ...skillModifiers, [key]: !skillModifiers[key] });
  return (
    <AccordionItem
      label={enabled ? translate`Skill Boosts` : translate`Skill Boosts: All`}
      height={50}
      enabled={enabled}
      toggleName="skillModifiersEnabled"
      onToggleChange={onToggleChange}
    >
      <Switches keys={['willpower', 'intellect', 'combat', 'agility']} values={skillModifiers} onChange={flip} />
    </AccordionItem>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  // the switches of two rows stand below each other
  cell: { width: 82 },
});
