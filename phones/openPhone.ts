import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { start } from '../local-backend/server';
import { phoneBundle } from '../tools/build.mjs';
import type { App } from './bundle/entry';
import type { Device } from './devices';
import { Phone } from './phone/phone';
import { Storage } from './phone/storage';
import type { View } from './phone/view';
import { seedPlayer } from './player';
import { shownScreen } from './rules/shown';

export const rest = (ms: number) => new Promise((done) => setTimeout(done, ms));

export async function until(what: string, test: () => unknown, ms = 60_000): Promise<void> {
  for (const end = performance.now() + ms; performance.now() < end; await rest(20)) if (test()) return;
  throw new Error(`Waited in vain: ${what}`);
}

/** A phone on which the app runs, with what a player does on it. */
export interface OpenPhone {
  phone: Phone;
  app: App;
  /** Until nothing has been drawn for a moment. */
  settled(): Promise<void>;
  /** Presses the newest control with this label or text. */
  press(label: string): Promise<void>;
}

export function startBackend() {
  const folder = mkdtempSync(join(tmpdir(), 'phones-'));
  return start({ port: 0, dataDir: folder }).then((server) => ({
    host: new URL(server.url).host,
    async close() {
      await server.close();
      rmSync(folder, { recursive: true, force: true });
    },
  }));
}

/** Starts the app, for a player with decks and campaigns or with what another phone has stored. */
export async function openPhone(device: Device, backend: string, stored?: Storage): Promise<OpenPhone> {
  const storage = stored ?? new Storage();
  if (!stored) seedPlayer(storage);
  const phone = new Phone(device, backend, storage);
  const { views } = phone;
  const shielded = () => views.all().some(({ props }) => props.testID === 'double-tap-shield');
  async function settled() {
    await rest(100);
    const end = performance.now() + 5000; // something may move for ever
    while (performance.now() < end && (performance.now() - views.lastChange < 100 || shielded())) await rest(20);
  }
  phone.start(phoneBundle(device.platform));
  await until('the list of cards', () => views.texts().includes('Tessa Varn'));
  await settled();
  return {
    phone,
    app: phone.global.app,
    settled,
    async press(label) {
      const named = (view: View) => view.props.accessibilityLabel === label || views.texts([view]).includes(label);
      // tabs in the back have controls of the same name
      const control = shownScreen(phone).all.findLast(({ props, view }) => props.onClick && named(view));
      if (!control) throw new Error(`There is no control "${label}"`);
      views.send(control.view, 'topClick');
      await settled();
    },
  };
}
