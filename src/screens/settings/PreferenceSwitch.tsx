/*
 * Ties a checkbox row to one stored flag and passes the other props on to the row unchanged.
 */
import type { SettingName } from '@/model/settings';
import { useSettingFlag } from '@/state/settings/settings';
import { DeckCheckboxButton } from '@/ui/settings/DeckCheckboxButton';

interface PreferenceSwitchProps {
  setting: SettingName;
  title: string;
  description?: string;
  icon: string;
  larger?: boolean;
  last?: boolean;
  /** The switch is on while the setting is off. */
  inverted?: boolean;
}

/**
 * Comparing with inverted flips the value both ways: with inverted set, a stored true shows as
 * off, and switching on stores false.
 */
export function PreferenceSwitch({ setting, inverted = false, ...row }: PreferenceSwitchProps) {
  const [stored, store] = useSettingFlag(setting);
  return <DeckCheckboxButton {...row} value={stored !== inverted} onValueChange={(on) => store(on !== inverted)} />;
}
