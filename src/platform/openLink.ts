/*
 * Hands the address to the system and drops the call's result.
 */
import { Linking } from 'react-native';

export const openLink = async (url: string): Promise<void> => void (await Linking.openURL(url));
