import { StyleSheet } from 'react-native';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import * as rows from './rows';

interface SettingsSwitchProps {
  title: string;
  description?: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** The texts keep their full strength while the switch is disabled. */
  noDisableText?: boolean;
  /** The title in the plain text of the settings instead of the game's font. */
  settingsStyle?: boolean;
  /** No line below it. */
  last?: boolean;
}

/** A row with a switch, as the screens use it. */
export function SettingsSwitch({ noDisableText, settingsStyle, last, ...row }: SettingsSwitchProps) {
  const { borderStyle, typography } = useStyle();
  return (
    <rows.SettingsSwitch
      {...row}
      titleStyle={settingsStyle ? typography.text : typography.mediumGameFont}
      descriptionStyle={typography.small}
      containerStyle={[styles.row, borderStyle, !last && styles.line]}
      disabledOverlayStyle={noDisableText && styles.clear}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: s },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  clear: { backgroundColor: 'transparent' },
});
