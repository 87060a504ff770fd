import type { Wordings } from '@/components/guide/useGuideCard';
import { appLanguage, colonOf } from '@/content/i18n/languages';
import type { CampaignGuide } from '@/guide/campaignGuide';
import type { FreeformLogEntry, GuideLogEntry, RecordedLogSection } from '@/guide/logState';

/** What a section of the computed log reads like. */

export type LogLine =
  | { type: 'text'; text: string; crossedOut?: boolean; decoration?: string; icon?: string }
  /** About a card, which is still to be looked up. */
  | { type: 'card'; code: string; count: number; wordings: Wordings; crossedOut?: boolean }
  /** A player's own words. */
  | { type: 'note'; entry: FreeformLogEntry };

/** The entry that holds a section's relationship level, which has boxes instead of a line. */
export const RELATIONSHIP = '$relationship';

/** `title` is that of a section that counts for each investigator. */
export function logLines(
  guide: CampaignGuide,
  sectionId: string,
  { entries, decoration }: RecordedLogSection,
  title?: string,
): LogLine[] {
  const colon = colonOf(appLanguage());
  const linesOf = (entry: GuideLogEntry): LogLine[] => {
    if (entry.type === 'freeform') return [{ type: 'note', entry }];
    const { id, crossedOut } = entry;
    const counted = (text: string) => (entry.type === 'count' ? text.replace('#X#', `${entry.count}`) : text);
    const info = guide.findLogEntry(sectionId, id);
    switch (info?.type) {
      case 'supplies': {
        const { name, multiple } = info.supply;
        if (entry.type !== 'count' || (!entry.count && (multiple || !crossedOut))) return [];
        const text = counted(multiple ? `${title ?? name}${colon}#X#` : name);
        return [{ type: 'text', text, crossedOut, icon: sectionId === 'supplies' ? id : undefined }];
      }
      case 'text':
        return entry.type === 'card'
          ? entry.cards.map(({ card, count }) => ({ type: 'card', code: card, count, wordings: info, crossedOut }))
          : [{ type: 'text', text: counted(info.text), crossedOut, decoration: decoration?.[id] }];
      case 'investigator_count':
        return [{ type: 'text', text: counted(`${title ?? info.section}${colon}#X#`) }];
      case 'section_count':
        return [{ type: 'text', text: 'section count' }];
      case 'card':
        return [{ type: 'card', code: id, count: 1, wordings: { text: '#name#' }, crossedOut }];
      default:
        // the id of an entry without a text still tells that something was recorded
        return [{ type: 'text', text: id, crossedOut }];
    }
  };
  return entries.filter(({ id }) => id !== RELATIONSHIP).flatMap(linesOf);
}

export function relationshipLevel({ entries }: RecordedLogSection): number {
  const entry = entries.find(({ id }) => id === RELATIONSHIP);
  return entry?.type === 'count' ? entry.count : 0;
}
