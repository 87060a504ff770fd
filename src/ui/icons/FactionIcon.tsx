/*
 * Draws a faction's symbol in a colour of the current theme; "dual" has no glyph of its own name
 * and borrows the elder sign.
 */
import type { ColorValue } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import type { FactionColors, ThemeColors } from '@/ui/style/theme';
import { KelmoraIcon } from './KelmoraIcon';

interface FactionIconProps {
  /** "dual" stands for cards of several factions. */
  faction: Exclude<keyof ThemeColors['faction'], 'dead'>;
  size: number;
  /** Taken instead of the faction's own colour. */
  defaultColor?: ColorValue;
  /**
   * Which of the faction's shades to take, "background" if not given; without effect beside a
   * `defaultColor`.
   */
  colorChoice?: keyof FactionColors;
}

export function FactionIcon({ faction, size, defaultColor, colorChoice = 'background' }: FactionIconProps) {
  const { colors } = useStyle();
  return (
    <KelmoraIcon
      name={faction === 'dual' ? 'elder_sign' : faction}
      size={size}
      color={defaultColor ?? colors.faction[faction][colorChoice]}
    />
  );
}
