/*
 * Walks the English scripts of the shipped campaigns as plain object trees and compares the ids
 * found there with what the guide engine, the card sample, the glyph table and the log texts know.
 * The scripts are loaded once, at the top level, and the tests share them read-only. One group of
 * tests checks names in both directions, campaign by campaign. The last group flattens the ids
 * into lines of text and compares them with a lock file, so that recorded answers keep pointing at
 * the same thing.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { getFixedStep } from '@/guide/builtInSteps';
import type { CampaignGuide } from '@/guide/campaignGuide';
import { getCampaignGuide } from '@/guide/load';
import { sampleCards } from '../../../local-backend/cards/sheet';
import { contentSet } from './en/contentSet';
import { standalones } from './standalones';
import type { GuideStep } from './stepTypes';
import type { GuideScenario } from './types';

/** Walks over everything that is shipped: what a script names must exist, and what exists must be named. */

type Fields = Record<string, unknown>;

const cards = new Set(sampleCards().map(({ code }) => code));
// The table of glyphs draws with React Native, so its codes are read from its text.
const glyphs = new Set(
  readFileSync('src/ui/icons/encounterGlyphs.ts', 'utf8')
    .split(/[\s`]+/)
    .map((entry) => entry.split('=')[0]),
);
/**
 * Awaited at the top level because `describe.each` needs the finished list while the tests are
 * being collected.
 */
const scripts = await Promise.all(
  [...contentSet.allCampaigns.values()].map(async (script) => {
    const { campaign, scenarios } = script();
    const guide = (await getCampaignGuide(campaign.id, 'en')) as CampaignGuide;
    // These two fields belong to the campaign, not to a scenario. Laid over the setup part, they
    // are walked along with everything else in `parts`.
    const { rules, side_scenario_resolution } = campaign;
    const setup = { ...guide.findScenario('$campaign_setup').scenario, rules, side_scenario_resolution };
    return { id: campaign.id, campaign, scenarios, guide, parts: [setup, ...scenarios] };
  }),
);

/**
 * Yields each object at any depth, a parent before its children. Arrays are walked through but not
 * yielded, and other values yield nothing.
 */
function* objectsIn(value: unknown): Generator<Fields> {
  if (!value || typeof value !== 'object') return;
  if (!Array.isArray(value)) yield value as Fields;
  for (const inner of Object.values(value)) yield* objectsIn(inner);
}

/**
 * Accepts a single name, a list or nothing: "a" gives ["a"], undefined gives []. Whatever isn't a
 * string is dropped.
 */
const strings = (value: unknown) => [value].flat().filter((one): one is string => typeof one === 'string');

/**
 * Only whether a step comes back matters here, so apart from the resolutions, which are the
 * scenario's own, the context is filled with empty answers.
 */
const builtIn = (id: string, { resolutions = [] }: GuideScenario) =>
  getFixedStep(id, {
    resolutions,
    sideScenarioResolution: [],
    nextScenarioName: () => undefined,
    lost: false,
    tarotReading: () => undefined,
  });

/** The steps that a scenario names, wherever it does. */
const namedSteps = (scenario: GuideScenario) =>
  [...objectsIn(scenario)].flatMap(({ setup, standalone_setup, side_scenario_resolution, steps }) =>
    strings([setup, standalone_setup, side_scenario_resolution, steps].flat()),
  );

/**
 * The section and id of a log entry, if the object's type begins with "campaign_log" and both are
 * strings; otherwise undefined.
 */
const noteOf = ({ type, section, id }: Fields) =>
  typeof section === 'string' && typeof id === 'string' && String(type).startsWith('campaign_log')
    ? [section, id]
    : undefined;

describe.each(scripts)('$id', ({ campaign, scenarios, guide, parts }) => {
  test('everything that the script names exists', () => {
    const missing: string[] = [];
    // Gathers the failures instead of stopping at the first, so one run reports every missing name
    // with its kind.
    const need = (kind: string, names: unknown, exists: (name: string) => unknown) =>
      missing.push(
        ...strings(names)
          .filter((name) => !exists(name))
          .map((name) => `${kind} ${name}`),
      );
    const isScenario = (id: string) => campaign.scenarios.includes(id) && guide.findScenarioData(id);

    need('scenario', [...campaign.scenarios, ...(campaign.tarot ?? [])], isScenario);
    for (const part of parts) {
      // A name may be met by the part's own steps, by the shared ones or by a built-in step.
      const own = [...(part.steps ?? []), ...guide.sharedSteps()];
      need(`${part.id}: step`, namedSteps(part), (id) => own.some((step) => step.id === id) || builtIn(id, part));
      if (part.id !== 'core' && campaign.id !== 'side') need('glyph', part.icon ?? part.id, (code) => glyphs.has(code));
      for (const fields of objectsIn(part)) {
        need('scenario', fields.scenario, isScenario);
        need('encounter set', fields.encounter_sets, (code) => guide.encounterSet(code));
        need('resolution', fields.resolution, (id) => part.resolutions?.some((one) => one.id === id));
        const { card, code, exclude_code, chaos_bag_card, locations } = fields;
        // Takes the card code off the front of each grid cell: "01111_back" gives "01111", while
        // "blank" gives nothing.
        const layout = [locations].flat(2).flatMap((cell) => /^\d{5}[a-z]?/.exec(String(cell))?.[0] ?? []);
        const codes = [card, code, exclude_code, chaos_bag_card, layout].flat().filter((one) => one !== '$input_value');
        need('card', codes, (one) => cards.has(one) || guide.card(one));
        // Compares the number of opening and closing tags: "<b>Setup" splits into 2 pieces at
        // "<b>" but 1 at "</b>", so it counts as open.
        const isOpen = (text: string) =>
          ['b', 'i'].some((tag) => text.split(`<${tag}>`).length !== text.split(`</${tag}>`).length);
        need('end of the markup in', Object.values(fields).flat(), (text) => !isOpen(text));
        const note = noteOf(fields);
        if (note && note[1] !== '$relationship')
          expect(() => guide.logEntry(note[0] ?? '', note[1] ?? '')).not.toThrow();
      }
    }
    expect(missing).toEqual([]);
  });

  test('no scenario has the players choose among one resolution, where "No" would lead nowhere', () => {
    // The defeat entry doesn't count as a choice, so a scenario with it and one other resolution
    // must set `single_resolution` somewhere in its steps.
    const asking = scenarios.filter(
      ({ resolutions = [], steps }) =>
        resolutions.filter(({ id }) => id !== 'investigator_defeat').length === 1 &&
        ![...objectsIn(steps)].some((fields) => fields.single_resolution),
    );
    expect(asking.map(({ id }) => id)).toEqual([]);
  });

  test('everything that exists is named', () => {
    const played = scenarios.filter(({ id }) => id !== 'core');
    // Both sides are sorted because only membership matters here; the spread keeps `sort` from
    // reordering the script's own list.
    expect(played.map(({ id }) => id).sort()).toEqual([...campaign.scenarios].sort());

    const shared = guide.sharedSteps();
    const named = new Set(parts.flatMap(namedSteps));
    for (const part of parts) {
      // Steps of "core" may be named by any part, those of other parts only by the part itself.
      // Being defined in `steps` doesn't count as being named, since `namedSteps` keeps only
      // strings.
      const here = part.id === 'core' ? named : new Set(namedSteps(part));
      expect(part.steps?.filter(({ id }) => !here.has(id)) ?? []).toEqual([]);
    }
    // A shared step takes the place of a built-in one in every scenario, which only the hub is meant to.
    expect(shared.filter(({ id }) => id !== '$play_scenario' && builtIn(id, { ...parts[0] } as GuideScenario))).toEqual(
      [],
    );

    // `String` joins the pair with a comma, the same form as the keys built below. Objects that
    // aren't notes become "undefined", which matches no key.
    const recorded = new Set([...objectsIn(parts)].map((fields) => String(noteOf(fields))));
    const texts = contentSet.allLogEntries.get(campaign.id)?.().sections ?? [];
    // Most hidden flags belong to steps that only the printed guide has.
    const unrecorded = texts
      .filter(({ section }) => section !== 'hidden')
      .flatMap(({ section, entries }) =>
        entries.map(({ id }) => `${section},${id}`).filter((note) => !recorded.has(note)),
      );
    expect(unrecorded).toEqual([]);
  });
});

test('each side scenario can be played on its own', () => {
  const listed = standalones.flatMap((item) =>
    item.type === 'scenario' && item.campaignId === 'side' ? item.scenarioId : [],
  );
  // The order counts too: the standalone list must follow the campaign's own.
  expect(listed).toEqual(scripts.find(({ id }) => id === 'side')?.campaign.scenarios);
});

describe('answers of running campaigns', () => {
  const LOCK = `${import.meta.dirname}/answerIds.lock`;

  // One line for each array of an input that holds ids, such as "step choices: yes no"; other
  // steps give none.
  const lists = (step: GuideStep) =>
    Object.entries(step.type === 'input' ? step.input : {}).flatMap(([name, list]) => {
      const ids = Array.isArray(list) ? list.flatMap((one) => (typeof one === 'object' && one.id) || []) : [];
      return ids.length ? [`${step.id} ${name}: ${ids.join(' ')}`] : [];
    });
  // The order of words is a format that `keeps` relies on: campaign, scenario, step, list name
  // with a colon, then the ids.
  const now = scripts.flatMap(({ id, campaign, parts }) => [
    `${id} scenarios: ${campaign.scenarios.join(' ')}`,
    ...parts.flatMap(({ id: scenario, steps = [], resolutions = [] }) =>
      [
        ...(resolutions.length ? [`resolutions: ${resolutions.map((one) => one.id).join(' ')}`] : []),
        ...steps.flatMap((step) => [step.id, ...lists(step)]),
      ].map((line) => `${id} ${scenario} ${line}`),
    ),
  ]);

  const checklists = new Set(
    scripts.flatMap(({ parts }) =>
      parts.flatMap(({ steps = [] }) =>
        steps.flatMap((step) => (step.type === 'input' && step.input.type === 'checklist' ? step.id : [])),
      ),
    ),
  );
  /** Lists may grow at their end; those of a checklist anywhere, since its answers hold ids. */
  const keeps = (line: string, current: string) => {
    const words = current.split(' ');
    const isChecklist = checklists.has(line.split(' ')[2] ?? '') && line.split(' ')[3] === 'choices:';
    // The added spaces make the last id match as a whole word: "yes" is kept by "yes no" but not
    // by "yes_all".
    return isChecklist ? line.split(' ').every((word) => words.includes(word)) : `${current} `.startsWith(`${line} `);
  };

  test('keep their meaning: nothing that they point at vanishes or moves', () => {
    const locked = existsSync(LOCK) ? readFileSync(LOCK, 'utf8').trimEnd().split('\n') : [];
    // Stands before the write, so a run with LOCK_IDS can't replace the lock while a locked line
    // is no longer kept.
    expect(locked.filter((line) => !now.some((current) => keeps(line, current)))).toEqual([]);
    if (process.env.LOCK_IDS) writeFileSync(LOCK, `${now.join('\n')}\n`);
    else
      expect(
        now.filter((line) => !locked.includes(line)),
        'New content: run this test with LOCK_IDS=1',
      ).toEqual([]);
  });
});
