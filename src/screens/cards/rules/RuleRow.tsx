/*
 * Shows one entry of the rules list and opens the full rule when pressed. The whole rule travels
 * in the props of the pushed screen, so that screen needn't look it up. The row is memoized and is
 * drawn again when its props or the language change, not merely because the list around it is.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { Rule } from '@/model/card';
import { useLanguage } from '@/state/settings/LanguageContext';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { m, s } from '@/ui/style/space';
import { CardFlavorTextComponent } from '@/ui/text/CardFlavorTextComponent';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { Pressable } from '@/ui/touch/Pressable';

/** The top bar of the screen "Rule". */
export const ruleOptions = ({ title }: Rule): ScreenOptions => ({
  topBar: { title, titleComponent: { name: 'RulesTitle', props: { title } }, backTitle: translate`Back` },
});

/** A rule of the list: its title and what it is divided into. */
export const RuleRow = memo(function RuleRow({ componentId, rule }: { componentId: ComponentId; rule: Rule }) {
  // The separator between titles depends on the language, so it isn't written into the row.
  const { listSeperator } = useLanguage();
  // The options go along with the push, so the top bar has its title from the start, which matters
  // because the rule screen leaves the title out of its body.
  const open = usePressCallback(() => shell.push(componentId, 'Rule', { rule }, ruleOptions(rule)));
  return (
    <Pressable
      accessibilityRole="button"
      onPress={open}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <CardFlavorTextComponent text={`<game>${rule.title}</game>`} sizeScale={1.2} />
      {rule.rules ? <CardTextComponent text={rule.rules.map(({ title }) => title).join(listSeperator)} /> : null}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { marginTop: s, marginLeft: 2 * s, marginRight: m },
  pressed: { opacity: 0.5 },
});
