import { Dimensions } from 'react-native';
import { device } from '@/platform/device';
import { platform } from '@/platform/platform';

/** Facts about the device that layouts follow, read once at start. The browser is neither iOS nor Android. */
export const isIOS = platform === 'ios';
export const isAndroid = platform === 'android';
export const isTablet = isIOS && device.isTablet;

/** The window was narrower than 375 points at start. */
export const TINY_PHONE = Dimensions.get('window').width < 375;

/** Height over width of a card image. */
export const CARD_RATIO = 1.4;
export const TAROT_CARD_RATIO = 12 / 7;
/** The widest content column. */
export const MAX_WIDTH = 768;
export const HEADER_HEIGHT = isIOS ? 64 : 80;
