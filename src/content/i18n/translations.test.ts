/*
 * Holds the shipped translations to the English content they belong to. The English guides, logs
 * and message catalog are loaded once at the top and shared by the tests, which then run for each
 * language in `OVERLAYS`. Two tests collect faults into a list and expect it to be empty, so a
 * failure prints the offending texts; another replays an English game in the translated guide. The
 * last two tests check chosen wordings in single languages.
 */
import { loadAll, OVERLAYS } from '@/content/guides/load';
import { getCampaignGuide } from '@/guide/load';
import { createInvestigatorStatusStep } from '@/guide/statusStep';
import { CROWD, GuideGame, shippedGuide } from '../../../test/guide/game';
import { playOn } from '../../../test/guide/player';
import { SeededRandom } from '../../../test/guide/random';
import { loadAllChaosTokens, TOKEN_PROMPTS } from '../tokens/load';
import { type Catalog, keyOf, withHeader } from './catalog';
import generated from './catalogs/en.generated.json';
import { changeLocale, loadTranslations, PLURAL_FORMS } from './languages';
import { textsIn } from './translated';

const english = await loadAll('en');
const guideTexts = textsIn([...english.allCampaigns.values()].map((script) => script()));
/**
 * The context is part of the key, so a text found only under another context counts as no longer
 * used.
 */
const messages = new Map(
  Object.entries((generated as Catalog).translations).flatMap(([context, entries]) =>
    Object.values(entries).map((entry) => [`${context} ${keyOf(entry.msgid)}`, entry]),
  ),
);

/** What a translation must carry over: placeholders, tags, symbols and line feeds. */
const marks = (text: string) =>
  (text.match(/\$\{[^}]*\}|<\/?[a-z]+>|(?<!\[)\[[a-z_]+\](?!\])|#(name|X)#|\n/g) ?? []).sort().join(' ');
/**
 * Compares plural forms by their tags, symbols and line feeds alone, since "one card" may rightly
 * drop a `${count}`.
 */
const withoutValues = (text: string) => marks(text.replace(/\$\{[^}]*\}/g, ''));

/**
 * Keeps the faulty pairs: an undefined English side means the key matches no current text, and an
 * empty translation is a fault here, unlike in the catalog.
 */
const faultsOf = (pairs: [english: string | undefined, own: string | undefined][]) =>
  pairs.filter(([text, own]) => text === undefined || !own || marks(text) !== marks(own));

describe.each([...OVERLAYS.keys()])('%s', (lang) => {
  test('the catalog translates texts that exist, with their marks, in as many forms as its rule has', async () => {
    // The first digit in the rule is taken as the number of forms. Without a rule this is NaN,
    // which equals no length, so each translated plural is reported.
    const forms = Number(PLURAL_FORMS[lang]?.match(/\d/)?.[0]);
    const { translations } = withHeader(lang, '', await loadTranslations(lang));
    const faults = Object.entries(translations).flatMap(([context, entries]) =>
      Object.values(entries).flatMap(({ msgid, msgstr }) => {
        const source = messages.get(`${context} ${keyOf(msgid)}`);
        if (!source) return `no longer used: ${msgid}`;
        // A message with only empty strings is still untranslated, which is allowed; an obsolete
        // one has already been reported above.
        if (!msgstr.some(Boolean)) return [];
        if (!source.msgid_plural)
          return msgstr.length === 1 && marks(msgstr[0] ?? '') === marks(msgid) ? [] : `marks: ${msgid}`;
        if (msgstr.length !== forms) return `forms: ${msgid}`;
        // a form may leave the number out, but names no value that the message lacks
        const isSound = (form: string) =>
          [msgid, source.msgid_plural ?? ''].some((text) => withoutValues(text) === withoutValues(form)) &&
          (form.match(/\$\{[^}]*\}/g) ?? []).every((value) => msgid.includes(value));
        return msgstr.every(isSound) ? [] : `marks: ${msgid}`;
      }),
    );
    expect(faults).toEqual([]);
  });

  test('guide, log, set names and token prompts translate texts that exist, with their marks', async () => {
    const [guides, , encounters] = (await OVERLAYS.get(lang)?.()) ?? [];
    const prompts = textsIn(loadAllChaosTokens('en'));
    const own = await loadAll(lang);
    // `Object.values` yields the id and each gender's text too, so a translated log needs the same
    // fields in the same order, or later pairs shift.
    const logTexts = ({ allLogEntries }: typeof own) =>
      [...allLogEntries.values()].flatMap((log) =>
        log().sections.flatMap(({ entries }) => entries.flatMap((entry) => Object.values(entry))),
      );
    const ownLog = logTexts(own);
    expect(
      faultsOf([
        ...Object.entries(guides?.default ?? {}).map(([text, to]): [string | undefined, string | undefined] => [
          guideTexts.has(text) ? text : undefined,
          to,
        ]),
        ...Object.entries(TOKEN_PROMPTS.get(lang) ?? {}).map(([text, to]): [string | undefined, string | undefined] => [
          prompts.has(text) ? text : undefined,
          to,
        ]),
        ...Object.entries(encounters?.default ?? {}).map(([code, to]): [string | undefined, string | undefined] => [
          english.encounterSets[code],
          to,
        ]),
        ...logTexts(english).map((text, position): [string, string | undefined] => [text, ownLog[position]]),
      ]),
    ).toEqual([]);
  });

  // The answers of a seeded English game must lead to the same log state, so no decision may hang
  // on translated words. A missing guide fails the comparison.
  test.each(['dwl', 'core'])('%s, played in English, replays to the same log', async (id) => {
    const game = new GuideGame({ guide: await shippedGuide(id), investigators: CROWD });
    const random = new SeededRandom(1);
    while (playOn(game, random) !== 'over');
    const guide = await getCampaignGuide(id, lang);
    expect(guide && new GuideGame({ guide, investigators: CROWD }).replay(game.answers).campaignLog.state).toEqual(
      game.process().campaignLog.state,
    );
  });
});

test.each([
  ['fr', 'eoe', 'campaign_notes', 'camp_crash_site', /^Camp\S*\u00a0: .+ \(\d+\)$/],
  ['ko', 'eoe', 'campaign_notes', 'camp_crash_site', /^야영지 - 추락 지점 \(\d+\)$/],
  ['ko', 'rtdwl', 'campaign_notes', 'henry_armitage_kidnapped', /^헨리 아미티지 박사가 납치되었다$/],
])('the log of %s has its own words: %s, %s, %s', async (lang, campaign, section, id, text) => {
  // A missing campaign, section or entry ends as undefined, which `toMatch` rejects.
  const log = (await loadAll(lang)).allLogEntries.get(campaign)?.();
  const entries = log?.sections.find((other) => other.section === section)?.entries;
  expect(entries?.find((entry) => entry.id === id)?.text).toMatch(text);
});

test("an investigator's status after a scenario agrees with their gender", async () => {
  // The locale is shared state, so English is restored even when the expectation fails.
  await changeLocale('fr');
  onTestFinished(async () => void (await changeLocale('en')));
  expect(createInvestigatorStatusStep('status', ['alive', 'eliminated']).input).toMatchObject({
    choices: [
      { selected_text: 'En vie', selected_feminine_text: 'En vie' },
      {
        masculine_text: 'Vaincu\u00a0: aucun traumatisme',
        selected_feminine_text: 'Vaincue',
        selected_nonbinary_text: 'Défaite',
      },
    ],
  });
});
