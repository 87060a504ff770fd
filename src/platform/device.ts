import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';

/** Facts about the device that don't change while the app runs. */
export interface Device {
  /** The system's own version, as in "17.2"; empty in a browser. */
  osVersion: string;
  isTablet: boolean;
}

export const device: Device = {
  // on Android `Platform.Version` is the API level
  osVersion: Platform.OS === 'android' ? Platform.constants.Release : String(Platform.Version),
  isTablet: Platform.OS === 'ios' && Platform.isPad,
};

/** Language tags such as "pt-BR", the one that the user likes best first. */
export const deviceLanguages = (): readonly string[] => getLocales().map((locale) => locale.languageTag);
