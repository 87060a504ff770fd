/*
 * Stacks the settings rows in their variants, with two small prop bundles spread into them to keep
 * the samples alike. One boolean stands behind all switches and checkboxes, so the states can be
 * compared with a single press. Everything sits inside the app's store provider, which makes the
 * shared state available to any row or toggle that reads it.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { NarrationLanguagePicker } from '@/screens/settings/NarrationLanguagePicker';
import { store } from '@/state/store/store';
import { AppIcon } from '@/ui/icons/AppIcon';
import { DeckActionRow } from '@/ui/settings/DeckActionRow';
import { DeckCheckboxButton } from '@/ui/settings/DeckCheckboxButton';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { SettingsButton } from '@/ui/settings/rows';
import { SettingsSwitch } from '@/ui/settings/SettingsSwitch';
import { useStyle } from '@/ui/style/StyleContext';
import { RuleTitleComponent } from '@/ui/topBar/RuleTitleComponent';
import { ListToggleButton, MapToggleButton } from '@/ui/topBar/toggles';

/**
 * Longer than a row's title, to show how a description takes up its space.
 */
const DESCRIPTION = 'Cards of the same name are shown once, with all packs that hold them.';

/** The rows of settings lists, the title of a rule and the toggles of top bars. */
export function SettingsRows() {
  const { colors, typography } = useStyle();
  const [on, setOn] = useState(true);
  // Seven controls share this value and setter, so switching one moves them all, the disabled and
  // loading ones included. That shows each of them both on and off.
  const row = { value: on, onValueChange: setOn };
  // Holds the props the plain buttons have in common. The spread comes last in each button, so a
  // prop added here would override one of the same name written before it.
  const button = { titleStyle: typography.text, descriptionStyle: typography.small, onPress: () => {} };
  // The store is the app's single instance, not a copy for the gallery, so a control that
  // dispatches changes the same state the sign-in page reads. The picker rows are drawn for both
  // themes, whichever one the page itself uses. In each group the top row gets first and the
  // bottom row last, with the middle row getting neither; the language picker at the end stands
  // alone and gets both.
  return (
    <Provider store={store}>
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
      {(['light', 'dark'] as const).map((theme) => (
        <View key={theme} style={{ marginVertical: 16 }}>
          <DeckPickerStyleButton theme={theme} first icon="world" title="Language" valueLabel="English" editable />
          <DeckPickerStyleButton theme={theme} icon="taboo" title="Taboo list" valueLabel="None" loading />
          <DeckPickerStyleButton
            theme={theme}
            last
            icon="per_investigator"
            title="Investigator"
            valueLabel="A value that needs more than one line on most phones"
            valueLabelDescription="and more about it"
            editable
          />
        </View>
      ))}
      <DeckCheckboxButton icon="show" title="Switch" description={DESCRIPTION} larger {...row} />
      <DeckCheckboxButton icon="copy" title="Loading" description={DESCRIPTION} loading {...row} />
      <DeckCheckboxButton icon="copy" title="Disabled" disabled {...row} />
      <DeckActionRow icon="xp" title="Experience" description="Above the title" control={<Text>5</Text>} last />
      <RuleTitleComponent title="Spending [action] and [free]" />
      <View style={styles.bar}>
        <ListToggleButton setting="card_grid" />
        <MapToggleButton />
      </View>
      <NarrationLanguagePicker first last />
    </Provider>
  );
}

/**
 * Puts the two toggles side by side, as they would otherwise stack in a column.
 */
const styles = StyleSheet.create({ bar: { flexDirection: 'row', gap: 8, marginVertical: 16 } });
