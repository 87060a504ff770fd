import { readdirSync, readFileSync } from 'node:fs';
import { changeLocale } from '@/content/i18n/languages';
import { translatedRefusal } from './refusals';

const FUNCTIONS = 'local-backend/functions';

test('all refusals of the backend are told in the language of the app, and unknown ones as they came', async () => {
  await changeLocale('de');
  onTestFinished(async () => void (await changeLocale('en')));
  const code = readdirSync(FUNCTIONS)
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => readFileSync(`${FUNCTIONS}/${file}`, 'utf8'))
    .join();
  const refusals = [...code.matchAll(/(?:new Refusal\(|NOT_UNDERSTOOD = )'(.+?)'/g)].map(([, text = '']) => text);
  expect(refusals).toContain('This handle is taken. Please choose another one.');
  expect(refusals.filter((text) => translatedRefusal(text) === text)).toEqual([]);
  expect(translatedRefusal('Out of order')).toBe('Out of order');
});
