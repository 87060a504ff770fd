import { readdirSync, readFileSync } from 'node:fs';
import { changeLocale } from '@/content/i18n/languages';
import { translatedRefusal } from './refusals';

/** The code of what plays the account backend and the deck website. */
const code = ['local-backend/functions', 'local-backend/website'].flatMap((folder) =>
  readdirSync(folder).flatMap((file) => (file.endsWith('.test.ts') ? [] : readFileSync(`${folder}/${file}`, 'utf8'))),
);

test('known refusals are told in the language of the app, and others as they came', async () => {
  await changeLocale('de');
  onTestFinished(async () => void (await changeLocale('en')));
  const refusals = [...code.join().matchAll(/(?:new Refus(?:al|ed)\(|NOT_UNDERSTOOD = )'(.+?)'/g)].map(
    ([, text = '']) => text,
  );
  // If the pattern stopped matching, the list would be empty and the next check would pass
  // vacuously.
  expect(refusals).toContain('This handle is taken. Please choose another one.');
  // A text comes back unchanged when it is unknown or its translation is identical.
  expect(refusals.filter((text) => translatedRefusal(text) === text)).toEqual([]);
  expect(translatedRefusal('Out of order')).toBe('Out of order');
});
