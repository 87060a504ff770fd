/** Ids of the steps that the engine supplies, and of log entries that it writes by itself. */

import { DRAWN_SUFFIX, IN_DECK_SUFFIX, NOBODY_SUFFIX } from '@/model/campaign';

export { LEAD_INVESTIGATOR_STEP_ID } from '@/model/campaign';

export const CHOOSE_RESOLUTION_STEP_ID = '$choose_resolution';
export const PROCEED_STEP_ID = '$proceed';
export const PROCEED_ALT_STEP_ID = '$proceed_alt';
export const EMBARK_STEP_ID = '$embark';
export const EMBARK_RETURN_STEP_ID = '$embark_return';
export const UPGRADE_DECKS_STEP_ID = '$upgrade_decks';
export const PLAY_SCENARIO_STEP_ID = '$play_scenario';
/** Scripts bring it themselves. */
export const AFTER_RESOLUTION_STEP_ID = '$after';
export const DUMMY_END_SCENARIO_STEP_ID = '$dummy_end_scenario';
export const CHECK_CONTINUE_PLAY_SCENARIO_STEP_ID = '$check_continue_play_scenario';
export const INTER_SCENARIO_CHANGES_STEP_ID = '$inter_scenario_changes';
export const CHECK_TAROT_READING = '$check_tarot_reading';
export const CHECK_INVESTIGATOR_DEFEAT_STEP_ID = '$check_investigator_defeat';
export const CHOOSE_INVESTIGATORS_STEP_ID = '$choose_investigators';
export const DRAW_STANDALONE_WEAKNESS_STEP_ID = '$draw_standalone_weakness';
export const SAVE_STANDALONE_DECKS_STEP_ID = '$save_standalone_decks';
export const DRAW_WEAKNESS_STEP_ID = '$draw_weakness';
export const RECORD_TRAUMA_STEP_ID = '$record_trauma';
export const CAMPAIGN_LOG_STEP_ID = '$campaign_log';
/** What players record while a scenario is played, before the hub comes back. */
export const ASIDE_STEP_IDS: readonly string[] = [RECORD_TRAUMA_STEP_ID, DRAW_WEAKNESS_STEP_ID, CAMPAIGN_LOG_STEP_ID];

/** Prefixes of the steps made from a scenario's resolutions: the whole resolution, and its text alone. */
export const PLAY_RESOLUTION_PREFIX = '$pr_';
export const RESOLUTION_PREFIX = '$r_';
export const INVESTIGATOR_STATUS_SUFFIX = '*investigator_status';

/** The resolution that runs ahead of the others when an investigator was defeated. */
export const INVESTIGATOR_DEFEAT_RESOLUTION_ID = 'investigator_defeat';

/** The log entry that lists the chosen partners, and the prefix of those that list one investigator's. */
export const SELECTED_PARTNERS_CAMPAIGN_LOG_ID = '$selected_partners';
export const INVESTIGATOR_PARTNER_CAMPAIGN_LOG_ID_PREFIX = '$investigator_partner_';

/** Answers of the play-scenario question besides the positions of its branches. */
export enum PlayingScenarioBranch {
  CAMPAIGN_LOG = -1,
  RESOLUTION = -2,
  DRAW_WEAKNESS = -3,
  RECORD_TRAUMA = -4,
}

/** The same step, coming round as repetition `iteration`, with answers of its own. */
export const repeated = (stepId: string, iteration: number | undefined): string => `${stepId}#${iteration}`;

/** The keys of what effects ask, by the id of their group, and of a border's confirmation, by the id of its step. */
export const investigatorKey = (groupId: string): string => `${groupId}_investigator`;
export const traumaKey = (groupId: string): string => `${groupId}_trauma`;
export const confirmationKey = (stepId: string): string => `${stepId}_read_the_thing`;

/** Ids of the further answers of a step: an investigator's deck, the entry picked at the hub, the supplies used. */
export const deckRowId = (stepId: string, investigator: string): string => `${stepId}#${investigator}`;
/** Codes of investigators, as "01001" or "zci_00001", are longer than the "2" or "2_used" behind a repetition. */
export const isDeckRowId = (id: string): boolean => /#(?!\d+_)[^#]{5,}$/.test(id) && !id.endsWith(IN_DECK_SUFFIX);
/** A question that upgrades decks, in all of the campaign. */
export const upgradeName = (scenarioId = '', stepId: string): string => `${scenarioId}/${stepId}`;
export const inDeckId = (rowId: string): string => `${rowId}${IN_DECK_SUFFIX}`;
export const drawnId = (answerId: string, investigator: string): string => `${answerId}#${investigator}${DRAWN_SUFFIX}`;
export const nobodyId = (stepId: string): string => `${stepId}${NOBODY_SUFFIX}`;
export const campaignLogChoiceId = (stepId: string): string => `${stepId}_campaign_log`;
export const usedSuppliesId = (stepId: string): string => `${stepId}_used`;
