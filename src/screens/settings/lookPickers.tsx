/*
 * Offers the pickers for theme and font size, each reading its present value from the settings and
 * writing the new one back through the settings actions. The theme adds a "system" choice to the
 * stored themes, and the font size is a factor where 1 is the default.
 */
import { translate } from '@/content/i18n/translate';
import type { Theme } from '@/model/settings';
import { useAppFontScale, useSettingsActions, useThemeOverride } from '@/state/settings/settings';
import { PickerRow } from '@/ui/settings/PickerRow';
import { useSystemScheme } from '@/ui/style/systemScheme';

/** The rows for the look of the whole app. */

export function ThemePicker() {
  const theme = useThemeOverride();
  const { setTheme } = useSettingsActions();
  const [light, dark] = [translate`Light`, translate`Dark`];
  // Names what the system uses at the moment, so on a dark device the first item reads "Default
  // (Dark)".
  const systemSchemeName = useSystemScheme() === 'dark' ? dark : light;
  return (
    <PickerRow<Theme | 'system'>
      icon="theme"
      title={translate`Theme`}
      valueLabel={theme ? undefined : systemSchemeName}
      items={[
        { title: translate`Default (${systemSchemeName})`, value: 'system' },
        { title: light, value: 'light' },
        { title: dark, value: 'dark' },
      ]}
      selectedValue={theme ?? 'system'}
      onValueChange={setTheme}
      first
    />
  );
}

/** The dialog leaves before everything is drawn anew. */
const RESIZE_AFTER = 150;

/**
 * The scale is matched by strict equality: 1.25 finds "Large", while a value outside the list,
 * such as 1.2, gets the label "Default".
 */
export function FontSizePicker() {
  const fontScale = useAppFontScale();
  const { setFontSize } = useSettingsActions();
  const items = [
    { title: translate`Smaller`, value: 0.9 },
    { title: translate`Default`, value: 1 },
    { title: translate`Medium`, value: 1.1 },
    { title: translate`Large`, value: 1.25 },
    { title: translate`X-Large`, value: 1.4 },
    { title: translate`XX-Large`, value: 1.6 },
  ];
  return (
    <PickerRow
      icon="font-size"
      title={translate`Font Size`}
      valueLabel={items.some(({ value }) => value === fontScale) ? undefined : translate`Default`}
      description={translate`This can be used to make the app font size larger, though it may impact layout on some screens.`}
      items={items}
      selectedValue={fontScale}
      onValueChange={(value) => setTimeout(() => setFontSize(value), RESIZE_AFTER)}
      last
    />
  );
}
