import { test } from 'vitest';
import { noneOf, phoneForAll } from '../checks';
import type { Device } from '../devices';
import { rest } from '../openPhone';
import type { View } from '../phone/view';

const MOST_PRESSES = 12;

/** Presses what each screen brings, and what comes up by that. */
export async function checkPresses(device: Device): Promise<void> {
  const { phone, app, settled, problems } = await phoneForAll(device);
  const { views } = phone;
  for (const name of app.screens())
    test(name, async () => {
      const before = new Set(views.all().map(({ tag }) => tag));
      await app.open(name);
      await settled();
      const found = problems();
      const pressed = new Set<number>();
      const isNew = ({ tag, props }: View) => props.onClick && !before.has(tag) && !pressed.has(tag);
      while (pressed.size < MOST_PRESSES) {
        const next = views.all().find(isNew);
        if (!next) break;
        pressed.add(next.tag);
        views.send(next, 'topClick');
        await rest(30);
        const label = next.props.accessibilityLabel ?? views.text(next);
        found.push(...problems().map((problem) => `After a press on "${label}": ${problem}`));
      }
      app.closeAll();
      await settled();
      noneOf([...found, ...problems()]);
    });
}
