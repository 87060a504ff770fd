/*
 * Draws one line of a list of users: the handle, or a placeholder bar where there is none, and
 * then a round button for each action. A press is handed to the list's start, and the row does
 * nothing more unless that calls back. Then the row notes the action's label, disables its buttons
 * and shows a spinner in the pressed one until the promise settles. The height is computed from
 * the font scale and the language, so it can be known before a row is drawn.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Placeholder } from '@/components/factions/Placeholder';
import type { User } from '@/model/profile';
import { useLanguage } from '@/state/settings/LanguageContext';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';

export interface UserAction {
  icon: 'check-thin' | 'plus-thin' | 'dismiss';
  label: string;
  run: () => Promise<void>;
}

interface UserRowProps {
  user: User;
  showUser?: () => void;
  actions: readonly UserAction[];
  /** Runs what was pressed, unless the list ignores the press. */
  start: (action: () => void) => void;
}

/**
 * The row sets this same height on itself, so a list that asks here gets what is drawn. It adds
 * two margins, the hairline below and one line of text: at a font scale of 1.5 the text counts 30,
 * or 33 for zh.
 */
export const userRowHeight = (fontScale: number, lang: string) =>
  2 * m + StyleSheet.hairlineWidth + (lang === 'zh' ? 22 : 20) * fontScale;

/** A user's handle, and round buttons of which one runs at a time. */
export function UserRow({ user, showUser, actions, start }: UserRowProps) {
  const { borderStyle, colors, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
  // The label stands for the action, here as well as in the key, so labels must differ within a
  // row.
  const [running, setRunning] = useState<string>();
  const press = ({ label, run }: UserAction) => {
    setRunning(label);
    // Frees the buttons after a failure as well as after a success.
    void run().finally(() => setRunning(undefined));
  };

  const name = user.handle ? (
    <Text numberOfLines={1} style={typography.large}>
      {user.handle}
    </Text>
  ) : (
    <Placeholder style={[styles.bar, { backgroundColor: colors.L10 }]} shade={colors.L20} />
  );
  return (
    <View
      role="group"
      aria-label={user.handle}
      style={[styles.row, borderStyle, { height: userRowHeight(fontScale, lang) }]}
    >
      {showUser && user.handle ? (
        <Pressable accessibilityRole="button" onPress={showUser} style={styles.name}>
          {name}
        </Pressable>
      ) : (
        <View style={styles.name}>{name}</View>
      )}
      {actions.map((action) => (
        <RoundButton
          key={action.label}
          accessibilityLabel={action.label}
          disabled={!!running}
          onPress={() => start(() => press(action))}
        >
          {running === action.label ? (
            <ActivityIndicator size="small" color={colors.D20} aria-hidden />
          ) : (
            <AppIcon name={action.icon} size={action.icon === 'check-thin' ? 28 : 16} color={colors.D20} />
          )}
        </RoundButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: m,
    paddingLeft: s,
    paddingRight: m,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  bar: { height: 24, maxWidth: 150, borderRadius: 4 },
});
