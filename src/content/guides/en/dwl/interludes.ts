/*
 * Defines the parts of the campaign that are told rather than played: prologue, two interludes and
 * epilogue. Branches on the campaign log pick the text and the notes that follow, so a step
 * missing from a setup list may still be reached through a branch. The survivors interlude records
 * Armitage's fate by itself and asks about the others. From version 4 on it offers only those who
 * weren't sacrificed, in version 3 it checks this just for Morgan and Rice, and before that it
 * handles these two without asking.
 */
import type { GuideChoice } from '../../inputTypes';
import type { GuideScenario } from '../../types';
import { sinceVersion } from '../parts';
import { earnCard, narration, noteChoice, noteList, noteStep, survivorSteps } from './parts';

/**
 * The choice decides only which of the two scenarios comes first. After 1b, The House Always Wins
 * is played, then Extracurricular Activity, and both ways lead on to Armitage's Fate.
 */
export const prologue: GuideScenario = {
  id: 'dwl_prologue',
  scenario_name: 'Prologue',
  full_name: 'Prologue',
  header: '',
  type: 'interlude',
  icon: 'armitages_fate',
  setup: ['intro', 'scenario_choice'],
  steps: [
    {
      id: 'intro',
      type: 'story',
      narration: narration('prologue.prologue', 'Prologue'),
      text: 'Dr. Henry Armitage asks the investigators to find two missing colleagues, Professor Warren Rice and Dr. Francis Morgan.',
    },
    {
      id: 'scenario_choice',
      type: 'input',
      input: {
        type: 'choose_one',
        choices: [
          {
            id: '1a',
            text: '<i>Search for Professor Warren Rice at the university first.</i>',
            effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario: 'extracurricular_activity' }],
          },
          {
            id: '1b',
            text: '<i>Search for Dr. Francis Morgan at the Clover Club first.</i>',
            effects: [{ type: 'campaign_data', setting: 'next_scenario', scenario: 'the_house_always_wins' }],
          },
        ],
      },
    },
  ],
};

/**
 * One note settles everything here, and either of the first two scenarios can have recorded it. If
 * the investigators were unconscious, Armitage is kidnapped and each of them earns 2 bonus
 * experience; otherwise he is rescued and one investigator may take his card. As the two options
 * exclude each other, only one of his two notes is recorded here.
 */
export const armitagesFate: GuideScenario = {
  id: 'armitages_fate',
  scenario_name: "Armitage's Fate",
  header: 'Interlude I',
  full_name: "Interlude I: Armitage's Fate",
  type: 'interlude',
  icon: 'armitages_fate',
  setup: ['check_unconscious', '$upgrade_decks'],
  steps: [
    {
      id: 'check_unconscious',
      type: 'branch',
      condition: {
        type: 'campaign_log',
        section: 'campaign_notes',
        id: 'unconscious_for_several_hours',
        options: [
          { boolCondition: true, steps: ['fate_1', 'henry_armitage_kidnapped', 'bonus_xp'] },
          { boolCondition: false, steps: ['fate_2', 'henry_armitage_rescued', 'earn_henry_armitage'] },
        ],
      },
    },
    {
      id: 'fate_1',
      type: 'story',
      narration: narration('interlude_1.armitages_fate_1', "Armitage's Fate 1"),
      text: 'The investigators find the house of Dr. Armitage ransacked, and in it a journal that he had translated.',
    },
    {
      id: 'fate_2',
      type: 'story',
      narration: narration('interlude_1.armitages_fate_2', "Armitage's Fate 2"),
      text: 'The investigators find Dr. Armitage at home, where he tells them what he had kept back.',
    },
    noteStep('henry_armitage_kidnapped'),
    noteStep('henry_armitage_rescued'),
    earnCard('earn_henry_armitage', 'Dr. Henry Armitage', '02040'),
    {
      id: 'bonus_xp',
      text: 'Each investigator earns 2 bonus experience for reading the journal.',
      effects: [{ type: 'earn_xp', investigator: 'all', bonus: 2 }],
    },
  ],
};

/**
 * The condition has an option for false only, so the choice disappears once the card is in the
 * sacrificed section. It is set after the spread and thus replaces a condition that the choice
 * already had. Ticking 02218 in Blood on the Altar, for example, removes zebulon_whateley_survived
 * from the list.
 */
const unlessSacrificed = (card: string, choice: GuideChoice): GuideChoice => ({
  ...choice,
  condition: { type: 'campaign_log', section: 'sacrificed', id: card, options: [{ boolCondition: false }] },
});

/**
 * Used by the lists of versions 3 and 4 alike. The two differ only in Earl Sawyer and Zebulon
 * Whateley, whom the older list offers even if they were sacrificed.
 */
const morganAndRice = [
  unlessSacrificed('02080', noteChoice('francis_morgan_survived')),
  unlessSacrificed('02061', noteChoice('warren_rice_survived')),
];

/** Whom the players sacrificed didn't survive. What became of the others, Dr. Armitage aside, only they know. */
export const survivors: GuideScenario = {
  id: 'dwl_interlude2',
  scenario_name: 'The Survivors',
  header: 'Interlude II',
  full_name: 'Interlude II: The Survivors',
  type: 'interlude',
  icon: 'dunwich',
  setup: ['intro', 'check_henry_armitage', 'check_survivors', '$upgrade_decks'],
  steps: [
    { id: 'intro', type: 'story', text: 'Read this interlude in your printed campaign guide.' },
    ...survivorSteps('henry_armitage', '02040', 'henry_armitage_survived'),
    ...survivorSteps('francis_morgan', '02080', 'francis_morgan_survived'),
    ...survivorSteps('warren_rice', '02061', 'warren_rice_survived'),
    noteList('other_survivors', [noteChoice('earl_sawyer_survived'), noteChoice('zebulon_whateley_survived')]),
    sinceVersion(4, 'check_survivors', ['not_sacrificed'], ['check_survivors_before']),
    sinceVersion(
      3,
      'check_survivors_before',
      ['survivors'],
      ['check_francis_morgan', 'check_warren_rice', 'other_survivors'],
    ),
    noteList('not_sacrificed', [
      ...morganAndRice,
      unlessSacrificed('02217', noteChoice('earl_sawyer_survived')),
      unlessSacrificed('02218', noteChoice('zebulon_whateley_survived')),
    ]),
    noteList('survivors', [
      ...morganAndRice,
      noteChoice('earl_sawyer_survived'),
      noteChoice('zebulon_whateley_survived'),
    ]),
  ],
};

/**
 * A lost campaign ends here as well. The branch has an option for both answers, so one of the two
 * texts is shown in any case: the first if calmed_townsfolk was recorded, the second otherwise.
 * The closing steps $over and $finish come last and belong to version 4 and later; no steps are
 * given for earlier ones.
 */
export const epilogue: GuideScenario = {
  id: 'dwl_epilogue',
  scenario_name: 'Epilogue',
  full_name: 'Epilogue',
  header: '',
  type: 'epilogue',
  icon: 'dunwich',
  setup: ['check_calmed_townsfolk', 'end_campaign'],
  steps: [
    sinceVersion(4, 'end_campaign', ['$over', '$finish']),
    {
      id: 'check_calmed_townsfolk',
      type: 'branch',
      condition: {
        type: 'campaign_log',
        section: 'campaign_notes',
        id: 'calmed_townsfolk',
        options: [
          { boolCondition: true, steps: ['epilogue_1'] },
          { boolCondition: false, steps: ['epilogue_2'] },
        ],
      },
    },
    {
      id: 'epilogue_1',
      type: 'story',
      narration: narration('epilogue.epilogue_1', 'Epilogue 1'),
      text: 'Six months later, life in Dunwich goes on.',
    },
    {
      id: 'epilogue_2',
      type: 'story',
      narration: narration('epilogue.epilogue_2', 'Epilogue 2'),
      text: 'A stranger comes upon a sign left in the dirt, and examines it.',
    },
  ],
};
