import { StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { SettingName } from '@/model/settings';
import { useSettingFlag } from '@/state/settings/settings';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { TopBarButton } from '@/ui/navigation/options';
import { isAndroid } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { Pressable } from '@/ui/touch/Pressable';

interface SettingToggleProps {
  setting: SettingName;
  /** Glyphs while the setting is on and off. */
  icons: [on: string, off: string];
  label: string;
  lightButton?: boolean;
}

function SettingToggle({ setting, icons: [on, off], label, lightButton }: SettingToggleProps) {
  const { colors } = useStyle();
  const [value, setValue] = useSettingFlag(setting);
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={value}
      accessibilityLabel={label}
      hitSlop={4}
      onPress={() => setValue(!value)}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    >
      <AppIcon name={value ? on : off} size={32} color={lightButton ? 'white' : colors.M} />
    </Pressable>
  );
}

/** Top-bar button that changes between a grid of pictures and a list. */
export function ListToggleButton({ setting, lightButton }: { setting: SettingName; lightButton?: boolean }) {
  return <SettingToggle setting={setting} icons={['grid', 'list']} label={translate`Grid`} lightButton={lightButton} />;
}

/** Top-bar button that changes between the campaign's map and a list. */
export function MapToggleButton({ lightButton }: { lightButton?: boolean }) {
  return <SettingToggle setting="map_list" icons={['map', 'list']} label={translate`Map`} lightButton={lightButton} />;
}

// The room that the top bar keeps for them.
ListToggleButton.WIDTH = MapToggleButton.WIDTH = isAndroid ? 52 : 36;
ListToggleButton.HEIGHT = MapToggleButton.HEIGHT = 36;

/** `lightButton` for a top bar in the colour of a deck. */
export const listToggle = (setting: SettingName, lightButton = true): TopBarButton => ({
  id: 'grid',
  component: {
    name: 'ListToggleButton',
    props: { setting, lightButton },
    width: ListToggleButton.WIDTH,
    height: ListToggleButton.HEIGHT,
  },
});

const styles = StyleSheet.create({
  box: {
    width: isAndroid ? 40 : 36,
    height: 36,
    padding: 4,
    marginHorizontal: isAndroid ? 8 : 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.3 },
});
