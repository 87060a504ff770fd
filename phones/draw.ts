// npm run phones -- Deck Campaign.Log: draws the named screens as phones show them, after `--press "Edit"` if given.
import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { buildPhones } from '../tools/build.mjs';
import { DEVICES, type DeviceName } from './devices';
import { picture } from './layout/paint';
import { openPhone, startBackend } from './openPhone';

const FOLDER = '.cache/phones/pictures';

/**
 * Checks the device before the slow build, but the screen names only once the phone is open, since
 * the app itself lists them.
 */
async function main() {
  const { values, positionals: names } = parseArgs({
    allowPositionals: true,
    options: {
      device: { type: 'string', default: 'android' },
      text: { type: 'string', default: '1' },
      dark: { type: 'boolean', default: false },
      press: { type: 'string', multiple: true, default: [] },
    },
  });
  const device = DEVICES[values.device as DeviceName];
  if (!device) throw new Error(`Devices are ${Object.keys(DEVICES).join(', ')}`);
  // Builds just the platform that is drawn: `iphone-wide` needs only `ios`.
  await buildPhones([device.platform]);
  const backend = await startBackend();
  const { phone, app, press, settled } = await openPhone(
    { ...device, fontScale: Number(values.text), dark: values.dark },
    backend.host,
  );
  const screens = [...app.screens()];
  const unknown = names.filter((name) => !screens.includes(name as never));
  if (unknown.length || !names.length)
    throw new Error(
      `${unknown.map((name) => `There is no screen "${name}". `).join('')}Screens: ${screens.join(', ')}`,
    );
  mkdirSync(FOLDER, { recursive: true });
  // Goes by the app's list, so pictures come in its order and a name given twice is drawn once.
  for (const name of screens.filter((screen) => names.includes(screen))) {
    await app.open(name);
    await settled();
    // Presses run in the order given, on every named screen, so each label must be found on all of
    // them.
    for (const label of values.press) await press(label);
    // Only unusual settings join the name: `Deck` on `android` gives `Deck-android.png`, with
    // `--text 1.5 --dark` it is `Deck-android-1.5-dark.png`.
    const file = `${FOLDER}/${[name, values.device, ...(values.text === '1' ? [] : [values.text]), ...(values.dark ? ['dark'] : [])].join('-')}.png`;
    writeFileSync(file, picture(phone));
    console.log(file);
    app.closeAll();
    await settled();
  }
}

// the app keeps sockets and timers
main().then(
  () => process.exit(0),
  (error) => {
    console.error(error.message);
    process.exit(1);
  },
);
