import { Dimensions, Platform } from 'react-native';

/** Facts about the device that layouts follow, read once at start. The browser is neither iOS nor Android. */
export const isIOS = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';
export const isTablet = Platform.OS === 'ios' && Platform.isPad;

/** `version` is the system's own ("13"), not the API level that `Platform.Version` tells. */
export const isAndroidVersion = (version: number) =>
  Platform.OS === 'android' && Number.parseInt(Platform.constants.Release, 10) >= version;

/** The window was narrower than 375 points at start. */
export const TINY_PHONE = Dimensions.get('window').width < 375;
const screen = Dimensions.get('screen');
/** Phones with a notch are the long ones. */
export const HAS_NOTCH =
  isIOS && !isTablet && Math.max(screen.width, screen.height) > 2 * Math.min(screen.width, screen.height);
export const LOW_MEMORY_DEVICE = isAndroid && !isAndroidVersion(9);

/** Height over width of a card image. */
export const CARD_RATIO = 1.4;
export const TAROT_CARD_RATIO = 12 / 7;
/** The widest content column. */
export const MAX_WIDTH = 768;
export const NOTCH_BOTTOM_PADDING = HAS_NOTCH ? 20 : 0;
export const HEADER_HEIGHT = isIOS ? 64 : 80;
export const TABBAR_HEIGHT = HEADER_HEIGHT + NOTCH_BOTTOM_PADDING;
