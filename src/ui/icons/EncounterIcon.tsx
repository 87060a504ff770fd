import { memo } from 'react';
import type { ColorValue } from 'react-native';
import { encounterGlyph } from './encounterGlyphs';

interface EncounterIconProps {
  /** Code of an encounter set, scenario, campaign, cycle, pack or map location. */
  encounter_code?: string;
  size: number;
  color?: ColorValue;
}

/** The symbol of a code; the core set's for a code that has none. */
export const EncounterIcon = memo(function EncounterIcon({ encounter_code, size, color }: EncounterIconProps) {
  const [Icon, name] = encounterGlyph(encounter_code);
  return <Icon name={name} size={size} color={color} />;
});
