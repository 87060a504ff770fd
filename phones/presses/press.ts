import { test } from 'vitest';
import { noneOf, phoneForAll } from '../checks';
import type { Device } from '../devices';
import { rest } from '../openPhone';
import type { View } from '../phone/view';
import { faults } from '../rules/rules';

const MOST_PRESSES = 12;

/** Presses what each screen brings, and what comes up by that, which has to keep the rules too. */
export async function checkPresses(device: Device): Promise<void> {
  const { phone, app, settled, problems } = await phoneForAll(device);
  const { views } = phone;
  const labelOf = (view: View) => view.props.accessibilityLabel ?? views.text(view);
  /** A control is looked at where it first comes up. */
  const known = new Set<string>();
  const bringsNew = () => {
    const before = known.size;
    for (const view of views.all()) if (view.props.onClick) known.add(labelOf(view));
    return known.size > before;
  };
  /** They come first: a long screen would use up all presses before it is their turn. */
  const rightButtons = () =>
    views.all().filter(({ name, props }) => name === 'RNSScreenStackHeaderSubview' && props.type === 'right');
  for (const name of app.screens())
    test(name, async () => {
      const before = new Set(views.all().map(({ tag }) => tag));
      await app.open(name);
      await settled();
      bringsNew();
      const found = problems();
      const pressed = new Set<number>();
      const isNew = ({ tag, props }: View) => props.onClick && !before.has(tag) && !pressed.has(tag);
      while (pressed.size < MOST_PRESSES) {
        const next = views.all(rightButtons()).find(isNew) ?? views.all().find(isNew);
        if (!next) break;
        pressed.add(next.tag);
        const label = labelOf(next);
        views.send(next, 'topClick');
        await rest(30);
        if (bringsNew()) {
          await settled();
          found.push(...faults(phone).map((fault) => `After a press on "${label}": ${fault}`));
        }
        found.push(...problems().map((problem) => `After a press on "${label}": ${problem}`));
      }
      app.closeAll();
      await settled();
      noneOf([...new Set([...found, ...problems()])]);
    });
}
