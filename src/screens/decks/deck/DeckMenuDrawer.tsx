import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Drawer } from 'react-native-drawer-layout';
import { translate } from '@/content/i18n/translate';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { outOfReach } from '@/ui/focus/outOfReach';
import { useFocusLayer } from '@/ui/focus/useFocusLayer';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { motionTime } from '@/ui/touch/motion';
import type { DeckMenuAction, DeckMenuGroup } from './deckMenu';
import { MenuButton } from './MenuButton';

const WIDEST = 240;

interface DeckMenuDrawerProps {
  open: boolean;
  setOpen: (open: boolean) => void;
  groups: DeckMenuGroup[];
  onPress: (action: DeckMenuAction) => void;
  children: ReactNode;
}

/** The deck's menu slides in over its screen from the right. */
export function DeckMenuDrawer({ open, setOpen, groups, onPress, children }: DeckMenuDrawerProps) {
  const { backgroundStyle, colors, fontScale, width } = useStyle();
  const menuWidth = Math.min(Math.min(0.6 * width, WIDEST) * Math.max(fontScale, 1), 0.85 * width);
  // While it is shut, nothing in it can be reached by keyboard, and it doesn't make the page wider.
  const [shut, setShut] = useState(!open);
  // With less motion asked for, no transition comes to an end and says so.
  if (open ? shut : !shut && motionTime(1) === 0) setShut(!open);
  const menu = useRef<View>(null);
  useFocusLayer(menu, open, () => setOpen(false));
  return (
    <Drawer
      open={open}
      // phones would place the menu by the window, in which the screen's column stands in the middle
      layout={{ width, height: 0 }}
      // in a wide browser window it would leave over the margin
      style={styles.clip}
      onOpen={() => setOpen(true)}
      onClose={() => setOpen(false)}
      onTransitionEnd={setShut}
      drawerPosition="right"
      drawerType="front"
      drawerStyle={[backgroundStyle, { width: menuWidth, display: shut ? 'none' : 'flex' }]}
      overlayAccessibilityLabel={translate`Close`}
      renderDrawerContent={() =>
        shut ? null : (
          <View ref={menu} style={styles.fill}>
            <ScrollView
              style={[styles.menu, { borderColor: colors.D10 }]}
              contentContainerStyle={styles.content}
              showsVerticalScrollIndicator={false}
            >
              {groups.map(({ title, rows }) => (
                <View key={title}>
                  <DeckBubbleHeader title={title} />
                  {rows.map(({ copy, ...row }, i) => (
                    <MenuButton
                      key={row.action}
                      icon={row.icon}
                      title={row.title}
                      description={row.description}
                      disabled={row.disabled}
                      numberOfLines={row.lines}
                      last={i === rows.length - 1}
                      onPress={() => onPress(row.action)}
                      copy={copy && { label: copy.label, onPress: () => onPress(copy.action) }}
                    />
                  ))}
                </View>
              ))}
            </ScrollView>
          </View>
        )
      }
    >
      <View {...outOfReach(open)} style={styles.fill}>
        {children}
      </View>
    </Drawer>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  fill: { flex: 1 },
  menu: { borderLeftWidth: 2 },
  content: { padding: s },
});
