// biome-ignore-all lint/suspicious/noTemplateCurlyInString: placeholders of a catalog look like this
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * The tool reads and writes paths relative to its working directory, so this folder acts as a
 * whole project. The tests share it, and catalogs written by one run are still there for the next.
 */
const project = mkdtempSync(join(tmpdir(), 'texts-'));
mkdirSync(join(project, 'src'));
afterAll(() => rmSync(project, { recursive: true }));

/**
 * Each call replaces the only source file, so texts of the previous call count as no longer used.
 */
const source = (text: string) => writeFileSync(join(project, 'src/screen.tsx'), text);
/**
 * The tool does its work on loading and reports through its exit code and stderr, hence a process
 * of its own for each run.
 */
const run = (...args: string[]) =>
  spawnSync(process.execPath, [join(import.meta.dirname, 'extract.mjs'), ...args], { cwd: project, encoding: 'utf8' });
const stored = (language: string) =>
  JSON.parse(readFileSync(join(project, `src/content/i18n/catalogs/${language}.generated.json`), 'utf8'));

test('the catalogs hold what the sources say, and the check names what they lack', () => {
  source(`
    const sort = translationContext('sort');
    const nameЖ = translate\`Deck \${deck?.names[0]!} and \${deck.name} \${deck.name} \${format(x)}\`;
    const gone = translate\`It is gone.\\n\\n Add it again.\`;
    const list = [sort.translate\`Cost\`, translationContext('cost').translate\`Even\`];
    const view = <Text>{translateParts\`Tap \${<Icon />}\`}</Text>;
    const count = translatePlural(pluralMessageId\`\${n} Card\`, \`\${n} Cards\`, n);
  `);
  expect(run()).toMatchObject({ status: 0, stderr: '' });
  const { headers, translations } = stored('en');
  expect(translations[''][''].msgstr[0]).toBe(
    'Content-Type: text/plain; charset=utf-8\nPlural-Forms: nplurals = 2; plural = (n !== 1);\nLanguage: en\nmime-version: 1.0\nContent-Transfer-Encoding: 8bit\n',
  );
  expect(Object.keys(headers)).toHaveLength(5);
  // The slice drops the header, whose msgid is empty; the rest is sorted by msgid. A plain path
  // names its placeholder once `?` and `!` are gone. The second `deck.name` is already taken and
  // `format(x)` is no path, so they get their positions, 2 and 3.
  expect(Object.keys(translations['']).slice(1)).toEqual([
    '${ n } Card',
    'Deck ${ deck.names[0] } and ${ deck.name } ${ 2 } ${ 3 }',
    'It is gone.\n\nAdd it again.',
    'Tap ${ 0 }',
  ]);
  expect(translations[''][`\${ n } Card`]).toEqual({
    msgid: '${ n } Card',
    msgid_plural: '${ n } Cards',
    msgstr: ['', ''],
  });
  expect(translations.sort).toEqual({ Cost: { msgid: 'Cost', msgctxt: 'sort', msgstr: [''] } });
  expect(translations.cost).toHaveProperty('Even');

  // a value's name doesn't count, and neither does a text that is meant to stay empty
  const german = { '': { '${ count } Card': ['Karte', 'Karten'], 'Tap ${ 0 }': '' }, cost: { Even: 'Gerade' } };
  // This catalog maps context and msgid straight to the translation, unlike the generated one. The
  // folder exists since the first run.
  writeFileSync(join(project, 'src/content/i18n/catalogs/de.json'), JSON.stringify(german));
  // Only keys are compared, with placeholders blanked: `${ count } Card` covers `${ n } Card`, and
  // the empty "Tap" counts as present.
  expect(
    run('--missing', 'de')
      .stdout.trim()
      .split('\n')
      .map((line) => JSON.parse(line).msgid.slice(0, 4)),
  ).toEqual(['Cost', 'Deck', 'It i']);

  expect(run('--check').status).toBe(0);
  // The second text has a context that can't be resolved, so it is reported as a fault and not as
  // a missing message.
  source('translate`New`; deckLookups.translate`Lost`');
  const { status, stderr } = run('--check');
  expect(status).toBe(1);
  expect(stderr).toContain('missing: {"msgid":"New"}');
  expect(stderr).toContain('no longer used: {"msgid":"Cost","msgctxt":"sort"}');
  expect(stderr).toContain('src/screen.tsx:1: the context is not known here');
  // A check leaves the stored catalog as it was, even when it fails.
  expect(stored('en').translations).toEqual(translations);
});

// In the last case both texts are the same message once the names of their values are ignored, yet
// only one has a plural.
test.each([
  ["import { translate as t } from './translate'; t`Lost`", 'by its own name'],
  ["const t = translationContext('sort').translate; t`Lost`", 'by its own name'],
  ['translatePlural(pluralMessageId`One card`, `${n} cards`, n)', 'the same values'],
  ['translate`${a} XP`; translatePlural(pluralMessageId`${b} XP`, `${b} XP`, b)', 'another plural elsewhere'],
])('refuses what no catalog could translate: %s', (text, reason) => {
  source(text);
  expect(run()).toMatchObject({ status: 1, stderr: expect.stringContaining(reason) });
});
