import type { ComponentType, ReactNode } from 'react';
import type { ComponentId, PropsOf, ScreenName, ScreenProps } from './screens';

/** Draws itself in the colour of its place; `size` is the usual one there. */
export type Icon = (place: { color: string; size: number }) => ReactNode;

/** A registered component inside the top bar, drawn within the same providers as a screen. */
export type NamedElement = {
  [N in ScreenName]: { name: N; props: ScreenProps[N]; width?: number; height?: number };
}[ScreenName];

/** Shows its component, else its icon, else its text. */
export interface TopBarButton {
  id: string;
  text?: string;
  icon?: Icon;
  component?: NamedElement;
  color?: string;
  enabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

export interface ScreenOptions {
  topBar?: {
    visible?: boolean;
    background?: string;
    title?: string;
    titleColor?: string;
    titleFont?: string;
    titleSize?: number;
    titleComponent?: NamedElement;
    subtitle?: string;
    subtitleColor?: string;
    subtitleFont?: string;
    subtitleSize?: number;
    backTitle?: string;
    backColor?: string;
    backVisible?: boolean;
    /** Left buttons take the place of the back button. */
    leftButtons?: TopBarButton[];
    rightButtons?: TopBarButton[];
    buttonColor?: string;
    disabledButtonColor?: string;
  };
  bottomTabs?: {
    visible?: boolean;
    background?: string;
    border?: string;
    font?: string;
    color?: string;
    selectedColor?: string;
  };
  layout?: {
    background?: string;
    /** Touches beside what an overlay draws reach the screen beneath. */
    touchThrough?: boolean;
    /** For maps and boards: the screen isn't kept to the centred column. */
    wholeWindow?: boolean;
  };
  /** Colour of the phone's own signs above the top bar, whose background they stand on. */
  statusBar?: { style?: 'light' | 'dark' };
  /** Over the current context, the screen beneath shows through where the modal has a transparent background. */
  modal?: { presentation?: 'fullScreen' | 'overCurrentContext'; transition?: 'fade' };
}

/** A screen's component; its own options hold until the opener or `mergeOptions` set others. */
export type ScreenComponent<N extends ScreenName> = ComponentType<PropsOf<N>> & {
  options?: ScreenOptions | ((props: ScreenProps[N]) => ScreenOptions);
};

/** Loads the component of each screen when it is first shown. */
export type Registry = {
  [N in ScreenName]: () => Promise<ScreenComponent<N>>;
};

export interface TabLayout {
  id: ComponentId;
  name: ScreenName;
  options?: ScreenOptions;
  text: string;
  icon?: Icon;
  testID?: string;
}

export type RootLayout =
  | {
      kind: 'tabs';
      tabs: readonly TabLayout[];
      selected: ComponentId;
      /** The other tabs get their content when this is over, or when one of them is chosen. */
      othersAfter?: Promise<void>;
    }
  | {
      [N in ScreenName]: { kind: 'screen'; name: N; props: ScreenProps[N]; options?: ScreenOptions };
    }[ScreenName];

export interface ShellEvents {
  buttonPressed: { componentId: ComponentId; buttonId: string };
  appeared: { componentId: ComponentId; name: ScreenName };
  disappeared: { componentId: ComponentId; name: ScreenName };
  tabSelected: { index: number; tab: ComponentId };
}

/** Field by field in each group; lists are replaced, fields that are undefined change nothing. */
export function mergeScreenOptions(...all: readonly (ScreenOptions | undefined)[]): ScreenOptions {
  const merged: Record<string, Record<string, unknown>> = {};
  for (const options of all) {
    for (const [group, fields] of Object.entries(options ?? {})) {
      merged[group] = { ...merged[group], ...withoutUndefined(fields) };
    }
  }
  return merged;
}

/** Whether merging `change` into these options would change them. */
export const changesOptions = (options: ScreenOptions, change: ScreenOptions) =>
  Object.entries(change).some(([group, fields]) => {
    const present: Record<string, unknown> = { ...options[group as keyof ScreenOptions] };
    return Object.entries(withoutUndefined(fields)).some(([name, value]) => value !== present[name]);
  });

const withoutUndefined = (fields: object | undefined) =>
  Object.fromEntries(Object.entries(fields ?? {}).filter(([, value]) => value !== undefined));
