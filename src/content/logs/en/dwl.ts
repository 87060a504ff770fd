/*
 * Supplies the English log texts of the `dwl` campaign. The notes are kept as a plain table from
 * id to sentence, exported on its own, and `entries` turns that table into log entries when the
 * log is built. Hidden ids go through `flags` instead, which gives them a filler text.
 */
import type { LogEntrySet } from '@/content/guides/types';
import { entries, flags } from './entries';

/** The campaign notes; each completes the sentence "In your Campaign Log, record that …". */
export const dwlNotes = {
  banished_silas_bishop: 'the investigators banished Silas Bishop.',
  bone_to_pick: "the O'Bannion gang has a score to settle with the investigators.",
  brood_escaped: '#X# brood escaped into the wild.',
  calmed_townsfolk: 'you calmed the townsfolk.',
  closed_tear: 'the investigators closed the tear in reality.',
  destroyed_necronomicon: 'the investigators destroyed the Necronomicon.',
  earl_sawyer_survived: 'Earl Sawyer survived The Dunwich Legacy.',
  entered_the_gate: 'the investigators went through the gate.',
  experiment_defeated: 'the investigators defeated the experiment.',
  failed_to_recover_necronomicon: 'the investigators failed to recover the Necronomicon.',
  failed_to_save_students: 'the investigators failed to save the students.',
  francis_morgan_kidnapped: 'Dr. Francis Morgan was kidnapped.',
  francis_morgan_rescued: 'the investigators rescued Dr. Francis Morgan.',
  francis_morgan_survived: 'Dr. Francis Morgan survived The Dunwich Legacy.',
  henry_armitage_kidnapped: 'Dr. Henry Armitage was kidnapped.',
  henry_armitage_rescued: 'the investigators rescued Dr. Henry Armitage.',
  henry_armitage_survived: 'Dr. Henry Armitage survived The Dunwich Legacy.',
  investigators_delayed: 'the investigators were delayed on their way to Dunwich.',
  killed_silas_bishop: 'the investigators put Silas Bishop out of his misery.',
  naomi_has_back: 'Naomi stands behind the investigators.',
  necronomicon_stolen: 'the Necronomicon was stolen.',
  no_brood_escaped: 'no brood escaped into the wild.',
  restored_silas_bishop: 'the investigators restored Silas Bishop.',
  ritual_completed: 'the ritual was completed.',
  students_rescued: 'the investigators rescued the students.',
  took_necronomicon: 'the investigators took custody of the Necronomicon.',
  unconscious_for_several_hours: 'the investigators were unconscious for several hours.',
  warned_townsfolk: 'you warned the townsfolk.',
  warren_rice_kidnapped: 'Professor Warren Rice was kidnapped.',
  warren_rice_rescued: 'the investigators rescued Professor Warren Rice.',
  warren_rice_survived: 'Professor Warren Rice survived The Dunwich Legacy.',
  yog_sothoth_became_one_with_reality: 'Yog-Sothoth broke the barriers between the worlds and merged with all reality.',
  yog_sothoth_escaped: 'Yog-Sothoth broke the barrier between the worlds and merged with all reality.',
  yog_sothoth_fled: 'Yog-Sothoth fled to another dimension.',
  zebulon_whateley_survived: 'Zebulon Whateley survived The Dunwich Legacy.',
};

/**
 * The notes appear in the order of the keys in `dwlNotes`, so moving a key moves its entry, and a
 * translated log has to follow, as the tests pair texts by position. For example, `brood_escaped`
 * becomes an entry with that id and the text "#X# brood escaped into the wild.", while
 * `no_brood_escaped` is a separate entry without a number. The ids
 * `yog_sothoth_became_one_with_reality` and `yog_sothoth_escaped` also stay separate, although
 * their sentences are nearly alike.
 */
export const dwlLog: LogEntrySet = {
  campaignId: 'dwl',
  sections: [
    { section: 'campaign_notes', entries: entries(dwlNotes) },
    { section: 'hidden', entries: flags('tmm_add_chaos_token') },
    { section: 'sacrificed', entries: [{ id: '$input_value', text: '#name#' }] },
  ],
  supplies: [],
};
