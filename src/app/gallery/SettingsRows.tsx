import { useState } from 'react';
import { View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { SettingsButton } from '@/ui/settings/rows';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { useStyle } from '@/ui/style/StyleContext';
import { RuleTitleComponent } from '@/ui/topBar/RuleTitleComponent';

const DESCRIPTION = 'Cards of the same name are shown once, with all packs that hold them.';

/** The rows of settings lists, and the title of a rule. */
export function SettingsRows() {
  const { colors, typography } = useStyle();
  const [on, setOn] = useState(true);
  const row = { value: on, onValueChange: setOn };
  const button = { titleStyle: typography.text, descriptionStyle: typography.small, onPress: () => {} };
  return (
    <View>
      <SettingsSwitch title="Group cards" description={DESCRIPTION} {...row} />
      <SettingsSwitch title="Settings style" description={DESCRIPTION} settingsStyle {...row} />
      <SettingsSwitch title="Disabled" description={DESCRIPTION} settingsStyle disabled {...row} />
      <SettingsSwitch title="Disabled with its text" settingsStyle disabled noDisableText last {...row} />
      <SettingsButton title="Language" description="English" {...button} />
      <SettingsButton
        title="About the app"
        rightIcon={<AppIcon name="right-arrow" size={24} color={colors.M} />}
        {...button}
      />
      <SettingsButton title="Disabled" disabled {...button} />
      <RuleTitleComponent title="Spending [action] and [free]" />
    </View>
  );
}
