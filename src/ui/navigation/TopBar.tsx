/*
 * Draws the inside of a top bar: a row of buttons, and the title with its subtitle. All of it
 * comes from the `topBar` options passed as `bar`, and nothing here changes them. A press isn't
 * handled here but goes out through `emit` with the screen's id, by which the hooks of that screen
 * pick out their own. Buttons and title can each be replaced by a registered component, which
 * `Element` loads by name.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { isIOS, isTablet } from '@/ui/style/device';
import { LINING_FIGURES } from '@/ui/style/typography';
import { FittedText } from '@/ui/text/FittedText';
import { Pressable } from '@/ui/touch/Pressable';
import { emit } from './openScreens';
import type { NamedElement, ScreenOptions, TopBarButton } from './options';
import type { ComponentId } from './screens';
import { loadComponent, screenWrapper } from './shell';

export type TopBarOptions = NonNullable<ScreenOptions['topBar']>;

/**
 * Icons from `iconsMap` are scaled by `size / 28`, so here they keep their own size: `menu` stays
 * 32.
 */
const ICON_SIZE = 28;

/** A registered component within the bar. Its place is kept free until its code has come. */
function Element({ name, props, width, height }: NamedElement) {
  const [Component, setComponent] = useState<ComponentType<object>>();
  useEffect(() => {
    // A load can't be called off; one that ends after unmounting or a change of `name` is dropped
    // by this flag. The component is set through a function because React would call a bare one as
    // an updater.
    let shown = true;
    loadComponent(name).then(
      (loaded) => shown && setComponent(() => loaded as ComponentType<object>),
      (error: unknown) => console.warn(`${name} could not be loaded`, error),
    );
    return () => {
      shown = false;
    };
  }, [name]);
  const Wrapper = screenWrapper();
  return (
    <View style={{ width, height }}>
      {Component ? (
        <Wrapper name={name}>
          <Component {...props} />
        </Wrapper>
      ) : null}
    </View>
  );
}

function Button({ screen, button, bar }: { screen: ComponentId; button: TopBarButton; bar: TopBarOptions }) {
  const { id, text, icon, component, enabled = true, accessibilityLabel = text, testID } = button;
  const normal = button.color ?? bar.buttonColor ?? '#000000';
  // Without a colour for disabled buttons the normal one stays, and only the fading to 0.4 tells
  // them apart.
  const color = enabled ? normal : (bar.disabledButtonColor ?? normal);
  // A component takes the whole place, so `enabled`, `testID` and the press event don't apply to
  // it.
  if (component) return <Element {...component} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={!enabled}
      hitSlop={8}
      onPress={() => emit('buttonPressed', { componentId: screen, buttonId: id })}
      style={({ pressed }) => [styles.button, (pressed || !enabled) && styles.faded]}
      testID={testID}
    >
      {icon ? (
        icon({ color, size: ICON_SIZE })
      ) : (
        <Text style={[styles.text, { color, fontFamily: bar.titleFont }]}>{text}</Text>
      )}
    </Pressable>
  );
}

/**
 * The ids serve as keys and tell presses apart, so they must differ within one list.
 */
export function TopBarButtons(props: { screen: ComponentId; buttons: readonly TopBarButton[]; bar: TopBarOptions }) {
  const { screen, buttons, bar } = props;
  return (
    <View style={styles.buttons}>
      {buttons.map((button) => (
        <Button key={button.id} screen={screen} button={button} bar={bar} />
      ))}
    </View>
  );
}

export function TopBarTitle({ bar }: { bar: TopBarOptions }) {
  const { width, height } = useWindowDimensions();
  // the bar of an iPhone held sideways is as high as one line
  const oneLine = isIOS && !isTablet && width > height;
  const { title, titleColor, titleFont, titleSize = 20, titleComponent } = bar;
  // Colour and font follow the title's, but the size doesn't: a title of 30 leaves the subtitle at
  // 14.
  const { subtitle, subtitleColor = titleColor, subtitleFont = titleFont, subtitleSize = 14 } = bar;
  if (titleComponent) return <Element {...titleComponent} />;
  return (
    <View style={oneLine ? styles.oneLine : isIOS && styles.centred}>
      {title ? (
        <FittedText
          accessibilityRole="header"
          // the system's bar has room for two lines of the usual size
          allowFontScaling={!subtitle}
          minimumFontScale={0.7}
          style={{ ...LINING_FIGURES, color: titleColor, fontFamily: titleFont, fontSize: titleSize }}
        >
          {title}
        </FittedText>
      ) : null}
      {subtitle ? (
        <Text
          numberOfLines={1}
          allowFontScaling={false}
          style={{ ...LINING_FIGURES, color: subtitleColor, fontFamily: subtitleFont, fontSize: subtitleSize }}
        >
          {subtitle}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * With `hitSlop` a button of the least size takes touches on 44 by 48: 28 + 2 × 8 by 32 + 2 × 8.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { minHeight: 32, minWidth: 28, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.4 },
  text: { fontSize: 18 },
  centred: { alignItems: 'center' },
  oneLine: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
});
