import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

export type Haptic = 'light' | 'medium';

const STYLES = { light: ImpactFeedbackStyle.Light, medium: ImpactFeedbackStyle.Medium };

/** A short tap that the user feels. Devices without a motor do nothing. */
export function haptic(kind: Haptic): void {
  impactAsync(STYLES[kind]).catch(() => {}); // nothing depends on it
}
