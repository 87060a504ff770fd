/*
 * Starts the navigation shell with a registry that answers every screen name with the same list,
 * then sets colours and a root of two tabs. The list's rows call the shell with their own
 * componentId to push, open modals or go back, and each opened screen is the same list again. This
 * lets screens be stacked to any depth and closed in any order.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { Registry, ScreenOptions } from '@/ui/navigation/options';
import { ShellRoot } from '@/ui/navigation/ShellRoot';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell, startShell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';

/** The navigation shell with one list as every screen: each row opens the next screen in another way. */
export function Shell() {
  const { colors } = useStyle();
  const { height } = useWindowDimensions();
  // The order matters: the shell is started first, then gets its default options, and the root
  // comes last so that its screens are built with both. A change of colours runs all of it again
  // and sets the root anew.
  useEffect(() => {
    // The get trap ignores the name asked for and returns an async loader of Rows, so 'My.Decks'
    // and 'Settings' lead to the same component. The second argument is a wrapper that adds
    // nothing around a screen.
    startShell(new Proxy({} as Registry, { get: () => async () => Rows }), ({ children }) => children);
    shell.setDefaultOptions({
      topBar: {
        background: colors.L30,
        titleColor: colors.darkText,
        buttonColor: colors.M,
        titleFont: 'Alegreya-Medium',
      },
      bottomTabs: { background: colors.background, border: colors.divider, color: colors.M, selectedColor: colors.D30 },
      layout: { background: colors.L30 },
    });
    // The selected value has to be the id of one of the tabs; here it opens the second one.
    void shell.setRoot({
      kind: 'tabs',
      selected: 'decks',
      tabs: [
        {
          id: 'cards',
          name: 'Browse.Vuzid',
          text: 'Cards',
          icon: iconsMap.cards,
          options: { topBar: { title: 'Cards' } },
        },
        {
          id: 'decks',
          name: 'My.Decks',
          text: 'Decks',
          icon: iconsMap.deck,
          options: { topBar: { title: 'Decks' } },
        },
      ],
    });
  }, [colors]);
  // Gives the shell a fixed height, the window less the page's padding at top and bottom, since
  // the ScrollView around it sets no limit.
  return (
    <View style={{ height: height - 32 }}>
      <ShellRoot />
    </View>
  );
}

const plain: ScreenOptions = {
  topBar: { title: 'A screen with a rather long title that needs room', backTitle: 'Back' },
};
/**
 * A function, so that the icons are read from the map at each call and not when the module is
 * loaded. The options above hold no icons and can be a constant.
 */
const coloured = (): ScreenOptions => ({
  topBar: {
    title: 'Somebody with a name that is rather long',
    subtitle: 'The deck of the longest evening',
    background: '#1072C2',
    titleColor: '#FFFFFF',
    buttonColor: '#FFFFFF',
    leftButtons: [{ id: 'close', text: 'Done' }],
    rightButtons: [
      { id: 'edit', icon: iconsMap.edit, accessibilityLabel: 'Edit' },
      { id: 'menu', icon: iconsMap.menu, accessibilityLabel: 'Menu' },
      { id: 'off', text: 'Save', enabled: false, color: '#FFFFFF' },
    ],
  },
});

function Rows({ componentId }: PropsOf<'Settings'>) {
  const { typography, colors } = useStyle();
  // Only 'close' has an effect; presses of the other buttons are ignored. The componentId ties the
  // listener to this one screen.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'close') shell.dismissModal(componentId);
  }, componentId);
  // Pairs of a label and an action, used as list items. The annotation keeps them tuples, so the
  // list can take them apart by position. The see-through modal's background ends in 55, which is
  // 85 of 255, or one third opaque.
  const ways: [string, () => void][] = [
    ['push', () => shell.push(componentId, 'Settings', {}, plain)],
    [
      'push without tabs',
      () => shell.push(componentId, 'Settings', {}, { ...coloured(), bottomTabs: { visible: false } }),
    ],
    ['modal', () => shell.showModal('Settings', {}, coloured())],
    [
      'see-through modal',
      () =>
        shell.showModal(
          'Settings',
          {},
          {
            topBar: { visible: false },
            layout: { background: '#00000055' },
            modal: { presentation: 'overCurrentContext' },
          },
        ),
    ],
    ['close modals', shell.dismissAllModals],
    ['to the first screen', () => shell.popToRoot(componentId)],
  ];
  // The 200 filler rows make the list long enough to scroll, and each repeats the first action:
  // pressing 'row 7' pushes a screen just as 'push' does.
  return (
    <FlatList
      data={[
        ...ways,
        ...Array.from({ length: 200 }, (_, i): [string, () => void] => [`row ${i}`, ways[0]?.[1] ?? (() => {})]),
      ]}
      renderItem={({ item: [name, open] }) => (
        <Text role="button" onPress={open} style={[typography.text, styles.row, { borderColor: colors.divider }]}>
          {name}
        </Text>
      )}
    />
  );
}

const styles = StyleSheet.create({ row: { padding: 12, borderBottomWidth: StyleSheet.hairlineWidth } });
