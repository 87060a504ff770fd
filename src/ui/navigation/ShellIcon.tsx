import { Image } from 'react-native';
import type { Icon } from './options';

/** Images are made for places of this size, and vary a little around it. */
export const ICON_SIZE = 28;

/** An icon of the top bar or the tabs. */
export function ShellIcon({ icon, color, size }: { icon: Icon; color: string; size: number }) {
  if (typeof icon === 'function') return icon({ color, size });
  const scale = size / ICON_SIZE;
  return <Image source={icon} style={{ width: icon.width * scale, height: icon.height * scale }} tintColor={color} />;
}
