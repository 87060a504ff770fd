import type { Phone } from '../phone/phone';
import { reachable } from './pressing';
import { readable } from './reading';
import { type Screen, shownScreen } from './shown';
import { usable } from './usable';

/** What holds on every screen of every device: a rule tells what breaks it. Add new ones here. */
const RULES: ((screen: Screen) => Iterable<string>)[] = [reachable, readable, usable];

export function faults(phone: Phone): string[] {
  const screen = shownScreen(phone);
  return RULES.flatMap((rule) => [...rule(screen)]);
}
