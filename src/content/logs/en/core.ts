/*
 * Supplies the English log texts of the `core` campaign as one constant: fixed notes, then two
 * sections that show only a name.
 */
import type { LogEntrySet } from '@/content/guides/types';

/**
 * Both cultist sections have a single entry, `$input_value`, whose whole text is the `#name#`
 * mark. A translation must keep that mark, and the order of entries, because the tests pair texts
 * by position.
 */
export const coreLog: LogEntrySet = {
  campaignId: 'core',
  sections: [
    {
      section: 'campaign_notes',
      entries: [
        { id: 'kelmora_succumbed', text: 'Kelmora fell to the vengeance of Umôrdhoth.' },
        { id: 'ghoul_priest_alive', text: 'the Ghoul Priest still lives.' },
        { id: 'house_burned', text: 'your house burned down.' },
        { id: 'house_standing', text: 'your house still stands.' },
        { id: 'lita_finds_others', text: 'Lita Chantler had to look for other allies.' },
        { id: 'lita_sacrificed', text: 'the investigators gave Lita Chantler to Umôrdhoth.' },
        { id: 'past_midnight', text: 'midnight has passed.' },
        { id: 'ritual_broken', text: 'the ritual to summon Umôrdhoth was stopped.' },
        { id: 'umordhoth_repelled', text: 'the investigators drove Umôrdhoth back.' },
      ],
    },
    { section: 'cultists_escaped', entries: [{ id: '$input_value', text: '#name#' }] },
    { section: 'cultists_interrogated', entries: [{ id: '$input_value', text: '#name#' }] },
  ],
  supplies: [],
};
