/** A native view as React Native's renderer makes it: never changed, always replaced by a copy. */
export interface View {
  tag: number;
  name: string;
  rootTag: number;
  props: ViewProps;
  handle: unknown;
  children: View[];
  /** Lets the animation library take it for one of its own. */
  REANIMATED_MAGIC_KEY: true;
}

/** Those that the harness reads. */
export interface ViewProps {
  accessibilityLabel?: string;
  accessibilityRole?: string;
  accessibilityState?: { disabled?: boolean };
  activityState?: number;
  adjustsFontSizeToFit?: boolean;
  alwaysBounceHorizontal?: boolean;
  contentOffset?: Point;
  display?: string;
  fontFamily?: string;
  fontSize?: number;
  hidden?: boolean;
  lineHeight?: number;
  minimumFontScale?: number;
  multiline?: boolean;
  numberOfLines?: number;
  onClick?: boolean;
  onLayout?: boolean;
  opacity?: number;
  overflow?: string;
  placeholder?: string;
  pointerEvents?: string;
  stackPresentation?: string;
  testID?: string;
  text?: string;
  title?: string;
  transform?: readonly Record<string, number | string>[];
  type?: string;
  zIndex?: number;
  [other: string]: unknown;
}

export interface Point {
  x: number;
  y: number;
}

export const isText = ({ name }: View) => name === 'RCTText';
export const isInput = ({ name }: View) => /TextInput/.test(name);
export const isScroll = ({ name }: View) => /ScrollView$/.test(name);
/** iOS has one view for both directions. */
export const isSideways = ({ name, props }: View) => /Horizontal/.test(name) || !!props.alwaysBounceHorizontal;
/** A dialog, which has the whole window to itself. */
export const isWindow = ({ name }: View) =>
  name === 'RCTModalHostView' || name === 'ModalHostView' || name === 'RNSFullWindowOverlay';
