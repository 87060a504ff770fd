/*
 * Builds the whole script of a campaign from its row in `TRACKERS` and from the catalogue's
 * titles, scenarios and bags. `tracker` turns the catalogue's chapters into scenarios and the log
 * titles into sections, then makes subjects from the sections for the menus during play and after
 * a resolution. The chapters name their steps only by id, such as `$after` or `$go_on`; the steps
 * themselves are gathered in one shared scenario. An id used in a chapter must therefore be
 * supplied there or by the helpers from `parts`.
 */
import { startingBag } from '@/content/catalogue/bags';
import { CHAOS_TOKENS } from '@/content/catalogue/bagTokens';
import { entryOf } from '@/content/catalogue/entryOf';
import { logTitles } from '@/content/catalogue/logSections';
import { baseCycle, campaignTitles } from '@/content/catalogue/names';
import { cycleScenarios } from '@/content/catalogue/scenarios';
import type { Translate } from '@/content/i18n/translate';
import { standalones } from '../../standalones';
import type { GuideStep } from '../../stepTypes';
import type { CampaignScript, GuideLogSection, GuideScenario, LogEntrySet } from '../../types';
import {
  ANY_RESOLUTION,
  BORROWED_BAGS_TEXT,
  chooseInvestigators,
  difficultyChoice,
  difficultyLevels,
  gainXp,
  hiddenSection,
  printedResolutions,
  readSetup,
  sharedScenario,
  weaknessSteps,
} from '../parts';
import { bagSubject, logSubjects } from './actions';
import { afterResolution, hub } from './hub';
import { askFirst, endSteps, goOn } from './order';
import { type Chapter, TRACKERS, type TrackerRow } from './table';

/** A tracker keeps log, bag, trauma and experience of a campaign whose story and rules stand in the printed guide. */

const english: Translate = (literals, ...values) => String.raw({ raw: literals }, ...values);

/**
 * An id without a row, or a row without known entries, gives an empty list, so the log can still
 * be built from titles alone.
 */
export const trackerLog = (id: string): LogEntrySet => ({
  campaignId: id,
  sections: TRACKERS[id]?.entries ?? [],
  supplies: [],
});

function sectionsOf(id: string, row: TrackerRow): GuideLogSection[] {
  const { sections = [], investigatorSections = [], counts = [], investigatorCounts = [] } = logTitles(id, english);
  const section =
    (type?: GuideLogSection['type']) =>
    (title: string): GuideLogSection => {
      // "Yig's Fury" becomes `yigs_fury`: the apostrophe goes first, or it would turn into an
      // underscore and give `yig_s_fury`. Digits and accented letters also fall into the
      // underscores.
      const named = title
        .toLowerCase()
        .replace(/'/g, '')
        .replace(/[^a-z]+/g, '_');
      // The row's overrides are spread last so that they can replace the id and type made here:
      // `cultists_we_interrogated` ends up as `cultists_interrogated`. The row is looked up by the
      // id from the title, whereas its `extras` go by the final id.
      return { id: named, title, ...(type && { type }), ...row.sections?.[named] };
    };
  return [
    ...[...sections, ...investigatorSections].map(section()),
    ...counts.map(section('count')),
    ...investigatorCounts.map(section('investigator_count')),
    hiddenSection,
  ];
}

/** Every other interlude, and these scenarios, have no glyph of their own and take the campaign's. */
const INTERLUDES_WITH_GLYPH = ['armitages_fate', 'syzygy', 'gryphon_and_mock_turtle', 'humpty_dumpty'];
const SCENARIOS_WITHOUT_GLYPH = ['Lucid Nightmare', 'zreturn_to_lair_of_dagon', 'first_scenario'];

/**
 * The order of the cases matters: the epilogue is tested before the interlude, or one marked as
 * both would ask for a next chapter. The test by name relies on `tracker` asking the catalogue for
 * English names.
 */
function chapterOf(
  id: string,
  row: TrackerRow,
  { code, name, interlude }: Chapter,
  referenceCard?: string,
): GuideScenario {
  const hasGlyph = interlude ? INTERLUDES_WITH_GLYPH.includes(code) : !SCENARIOS_WITHOUT_GLYPH.includes(code);
  const named = { id: code, scenario_name: name, full_name: name, header: '', ...(!hasGlyph && { icon: id }) };
  // an epilogue asks for no next chapter: after a loss it would announce one that was skipped
  if (name === 'Epilogue')
    return { ...named, type: 'epilogue', setup: ['$read_interlude', '$after', '$over', '$finish'] };
  // An interlude has no resolution, so recording, upgrading and going on all stand in its setup.
  if (interlude) return { ...named, type: 'interlude', setup: ['$read_interlude', '$after', '$may_upgrade', '$go_on'] };
  const alone = standalones.some(
    (item) => item.type === 'scenario' && item.campaignId === id && item.scenarioId === code,
  );
  // with no chapter to choose, the note tells once more how to go on
  const last = row.unlisted ? 'note' : row.outOfOrder?.includes(code) ? '$go_back' : '$go_on';
  return {
    ...named,
    ...(referenceCard && { chaos_bag_card: referenceCard }),
    setup: ['$check_tarot_reading', '$read_setup', '$play_scenario'],
    ...(alone && { standalone_setup: ['$choose_difficulty', '$read_setup', '$play_scenario'] }),
    resolutions: printedResolutions(['$after', '$gain_xp', '$upgrade_decks', last], ANY_RESOLUTION),
  };
}

/**
 * A bag counts its tokens, while a level lists them one by one: two skulls become two items, in
 * the order of `CHAOS_TOKENS`. Filtering by the row's difficulties also shifts the positions by
 * which the answers are stored. A level without a bag gets no tokens.
 */
const levelsOf = (id: string, row: TrackerRow) =>
  difficultyLevels
    .filter((level) => !row.difficulties || row.difficulties.includes(level.id))
    .map((level) => {
      const bag = startingBag(id, level.id) ?? {};
      return {
        ...level,
        tokens: CHAOS_TOKENS.flatMap((token) => Array.from({ length: bag[token] ?? 0 }, () => token)),
      };
    });

const INTRO =
  'This guide keeps your log, chaos bag, trauma and experience. Story, setup and rules stand in your printed guide.';

const readInterlude: GuideStep = { id: '$read_interlude', text: 'Read this chapter in your printed campaign guide.' };

const mayUpgrade: GuideStep = {
  id: '$may_upgrade',
  type: 'input',
  input: {
    type: 'choose_one',
    choices: [
      { id: 'upgrade', text: 'Does this chapter change your experience, trauma or decks?', steps: ['$upgrade_decks'] },
    ],
  },
};

export function tracker(id: string): CampaignScript {
  // An unknown id gets an empty row and goes on with what the catalogue knows of it.
  const row = TRACKERS[id] ?? {};
  const header = { id, name: entryOf(campaignTitles(english), id) ?? id, version: 2, position: row.position };
  // the parent of a linked pair only shows its halves
  if (id === 'tde') return { campaign: { ...header, campaign_log: [], scenarios: [], setup: [] }, scenarios: [] };

  // The row's own chapters replace the catalogue's list, while `more` is added to either.
  const usual = row.chapters ?? cycleScenarios(id, english);
  const listed: Chapter[] = [...usual, ...(row.more ?? [])];
  const played = listed.filter(({ interlude }) => !interlude);
  // The base cycle's cards come first, so `rtptc` needs none of its own. `rtdwl` lists them itself
  // because its base has no row here.
  const cards = TRACKERS[baseCycle(id)]?.referenceCards ?? row.referenceCards;
  // Cards are counted over played scenarios alone: in `ptc` the third of them gets 03120, however
  // many interludes stand before it. For an interlude `indexOf` gives -1, which finds no card. The
  // lookup goes by identity, so `played` must hold the same objects as `listed`.
  const chapters = listed.map((chapter) => chapterOf(id, row, chapter, cards?.[played.indexOf(chapter)]));
  const sections = sectionsOf(id, row);
  // Both menus are built from this one list, so a new subject shows up during play and after the
  // resolution alike.
  const subjects = [bagSubject(!!row.frost), ...logSubjects(sections, trackerLog(id), row.extras)];
  const during = hub(subjects, id);
  const after = afterResolution(subjects);
  const levels = levelsOf(id, row);
  const asksFirst = row.order === 'none';
  const chooseDifficulty = {
    ...difficultyChoice('$choose_difficulty', levels),
    text: BORROWED_BAGS_TEXT,
  };
  // Adds steps only if some chapter passes the test. Each test must match the condition under
  // which `chapterOf` names those steps, or a chapter would point to a step that isn't there.
  const has = (test: (chapter: GuideScenario) => unknown, ...steps: GuideStep[]) => (chapters.some(test) ? steps : []);

  // The tarot list is built from `usual`, which leaves out the chapters from `more`, and is
  // dropped when the order isn't fixed. The note's text stands in the shared scenario although the
  // campaign's setup names it too, because unlisted campaigns show it again after a resolution.
  // With an `order` the next chapter must be marked, and likewise after a chapter played out of
  // order, since the list can't tell where to return.
  return {
    campaign: {
      ...header,
      campaign_type: row.standalone ? 'standalone' : 'campaign',
      ...(!row.order && { tarot: usual.flatMap(({ code, interlude }) => (interlude ? [] : code)) }),
      ...(row.cards && { cards: row.cards }),
      open_ended: true,
      campaign_log: sections,
      scenarios: chapters.map((chapter) => chapter.id),
      setup: [
        'intro',
        ...(row.note ? ['note'] : []),
        'choose_investigators',
        'difficulty_choice',
        'maybe_draw_weakness',
        ...(asksFirst ? ['first'] : []),
      ],
      steps: [
        { id: 'intro', text: INTRO },
        chooseInvestigators,
        difficultyChoice('difficulty_choice', levels),
        ...weaknessSteps(2),
        ...(asksFirst ? [askFirst(chapters)] : []),
      ],
      side_scenario_steps: [during.question],
      side_scenario_resolution: ['$after'],
    },
    scenarios: [
      ...chapters,
      sharedScenario([
        ...(row.note ? [{ id: 'note', text: row.note }] : []),
        readSetup,
        gainXp,
        ...has(({ type }) => type, readInterlude),
        ...has(({ type }) => type === 'interlude', mayUpgrade),
        ...has(({ standalone_setup }) => standalone_setup, chooseDifficulty),
        during.question,
        ...during.steps,
        after.question,
        ...after.steps,
        ...(row.unlisted ? [] : goOn('$go_on', '$next', chapters, !!row.order)),
        ...(row.outOfOrder ? goOn('$go_back', '$next_back', chapters, true) : []),
        ...(row.unlisted ? [] : endSteps(chapters)),
      ]),
    ],
  };
}
