import { Image } from 'react-native';
import type { Icon } from './options';

/** An icon of the top bar or the tabs. */
export function ShellIcon({ icon, color, size }: { icon: Icon; color: string; size: number }) {
  if (typeof icon === 'function') return icon({ color, size });
  return <Image source={icon} style={{ width: icon.width, height: icon.height }} tintColor={color} />;
}
