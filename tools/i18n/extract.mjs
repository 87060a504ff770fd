// Writes the message catalogs that follow the sources: English and Ukrainian. With --check it only tells what is out of date.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { textsOf } from './texts.mjs';

const FOLDER = 'src/content/i18n/catalogs';
const COMMON = { 'mime-version': '1.0', 'Content-Transfer-Encoding': '8bit' };
const CATALOGS = {
  en: {
    'Content-Type': 'text/plain; charset=utf-8',
    'Plural-Forms': 'nplurals = 2; plural = (n !== 1);',
    Language: 'en',
    ...COMMON,
  },
  uk: {
    'Content-Type': 'text/plain; charset=utf-8',
    'Plural-Forms':
      'nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : n%10>=2 && n%10<=4 && (n%100<12 || n%100>14) ? 1 : 2);',
    Language: 'uk',
    ...COMMON,
    'Project-Id-Version': '',
    'POT-Creation-Date': '',
    'PO-Revision-Date': '',
    'Last-Translator': '',
    'Language-Team': '',
    'x-generator': 'Poedit 2.3.1',
  },
};

/** Texts that no catalog can hold. */
const faults = new Set();

/** Texts that differ only in the names of their values are one message to the lookup, so they need one plural. */
function refuseUnlikeTwins(texts) {
  const withoutNames = (text) => text?.replace(/\$\{.*?\}/g, '\0');
  const plurals = new Map();
  for (const { context, msgid, plural, where } of texts) {
    const key = JSON.stringify([context, withoutNames(msgid)]);
    if (!plurals.has(key)) plurals.set(key, withoutNames(plural));
    else if (plurals.get(key) !== withoutNames(plural)) faults.add(`${where}: "${msgid}" has another plural elsewhere`);
  }
}

function sourceTexts() {
  const files = readdirSync('src', { recursive: true })
    .filter((file) => /(?<!\.test|\.d)\.tsx?$/.test(file))
    .sort();
  const texts = files.flatMap((file) => textsOf(`src/${file}`, readFileSync(`src/${file}`, 'utf8'), faults));
  refuseUnlikeTwins(texts);
  // sorted, so that a text which only moves changes nothing
  return texts.sort((a, b) => Number(a.msgid > b.msgid) - Number(a.msgid < b.msgid));
}

/** Translations that the old catalog holds stay. */
function catalog(headers, texts, old) {
  const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\n`);
  const translations = { '': { '': { msgid: '', msgstr: [lines.join('')] } } };
  for (const { context, msgid, plural } of texts) {
    translations[context] ??= {};
    const entries = translations[context];
    const before = old.translations[context]?.[msgid];
    entries[msgid] ??= {
      msgid,
      ...(context && { msgctxt: context }),
      ...(plural !== undefined && { msgid_plural: plural }),
      msgstr: before?.msgid_plural === plural && before ? before.msgstr : plural === undefined ? [''] : ['', ''],
    };
  }
  return { charset: 'utf-8', headers, translations };
}

const messages = ({ translations }) =>
  Object.values(translations).flatMap((entries) =>
    Object.values(entries).map(({ msgstr, ...message }) => JSON.stringify(message)),
  );

const texts = sourceTexts();
const outdated = new Set();
for (const [language, headers] of Object.entries(CATALOGS)) {
  const file = `${FOLDER}/${language}.generated.json`;
  let stored = '{"translations":{}}';
  try {
    stored = readFileSync(file, 'utf8');
  } catch (error) {
    if (error.code !== 'ENOENT') throw error;
  }
  const old = JSON.parse(stored);
  const now = catalog(headers, texts, old);
  const text = `${JSON.stringify(now, null, 1)}\n`;
  if (text === stored) continue;
  if (!process.argv.includes('--check')) {
    mkdirSync(FOLDER, { recursive: true });
    writeFileSync(file, text);
    continue;
  }
  const [before, after] = [messages(old), messages(now)];
  for (const message of after.filter((own) => !before.includes(own))) outdated.add(`missing: ${message}`);
  for (const message of before.filter((own) => !after.includes(own))) outdated.add(`no longer used: ${message}`);
  console.error(`The message catalog "${language}" is out of date; run: node tools/i18n/extract.mjs`);
  process.exitCode = 1;
}

for (const line of [...outdated, ...faults]) console.error(`  ${line}`);
if (faults.size) process.exitCode = 1;
