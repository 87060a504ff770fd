// Writes the English message catalog, which follows the sources. With --check it only tells what is out of date; with
// --missing LANG it prints what that language's catalog lacks.
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { textsOf } from './texts.mjs';

const FOLDER = 'src/content/i18n/catalogs';
const FILE = `${FOLDER}/en.generated.json`;
const HEADERS = {
  'Content-Type': 'text/plain; charset=utf-8',
  'Plural-Forms': 'nplurals = 2; plural = (n !== 1);',
  Language: 'en',
  'mime-version': '1.0',
  'Content-Transfer-Encoding': '8bit',
};

/** The lookup finds a message by the positions of its values, whatever their names. */
const withoutNames = (text) => text?.replace(/\$\{.*?\}/g, '\0');

/** Texts that no catalog can hold. */
const faults = new Set();

/** Texts that differ only in the names of their values are one message to the lookup, so they need one plural. */
function refuseUnlikeTwins(texts) {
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

function catalog(headers, texts) {
  const lines = Object.entries(headers).map(([name, value]) => `${name}: ${value}\n`);
  const translations = { '': { '': { msgid: '', msgstr: [lines.join('')] } } };
  for (const { context, msgid, plural } of texts) {
    translations[context] ??= {};
    const entries = translations[context];
    entries[msgid] ??= {
      msgid,
      ...(context && { msgctxt: context }),
      ...(plural !== undefined && { msgid_plural: plural }),
      msgstr: plural === undefined ? [''] : ['', ''],
    };
  }
  return { charset: 'utf-8', headers, translations };
}

const messages = ({ translations }) =>
  Object.values(translations).flatMap((entries) =>
    Object.values(entries).map(({ msgstr, ...message }) => JSON.stringify(message)),
  );

function printMissing(language, texts) {
  const own = JSON.parse(readFileSync(`${FOLDER}/${language}.json`, 'utf8'));
  const known = new Set(
    Object.entries(own).flatMap(([context, entries]) =>
      Object.keys(entries).map((msgid) => `${context} ${withoutNames(msgid)}`),
    ),
  );
  for (const { context, msgid, plural } of texts) {
    const key = `${context} ${withoutNames(msgid)}`;
    if (!known.has(key)) console.log(JSON.stringify({ context, msgid, plural }));
    known.add(key);
  }
}

const texts = sourceTexts();
const outdated = [];
const now = catalog(HEADERS, texts);
const text = `${JSON.stringify(now, null, 1)}\n`;
const stored = existsSync(FILE) ? readFileSync(FILE, 'utf8') : '{"translations":{}}';
if (process.argv[2] === '--missing') printMissing(process.argv[3], texts);
else if (process.argv[2] !== '--check') {
  mkdirSync(FOLDER, { recursive: true });
  if (text !== stored) writeFileSync(FILE, text);
} else if (text !== stored) {
  const [before, after] = [messages(JSON.parse(stored)), messages(now)];
  for (const message of after.filter((own) => !before.includes(own))) outdated.push(`missing: ${message}`);
  for (const message of before.filter((own) => !after.includes(own))) outdated.push(`no longer used: ${message}`);
  console.error('The English message catalog is out of date; run: node tools/i18n/extract.mjs');
  process.exitCode = 1;
}

for (const line of [...outdated, ...faults]) console.error(`  ${line}`);
if (faults.size) process.exitCode = 1;
