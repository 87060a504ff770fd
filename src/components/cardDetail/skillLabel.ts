/*
 * Gives a skill and its count as one translated phrase, such as "Combat: 1".
 */
import { translate } from '@/content/i18n/translate';
import type { Skill } from '@/model/cardTerms';

/** A skill and its count, for screen readers. */
export function skillLabel(skill: Skill, count: number): string {
  // Without a default, a skill added to the type needs its own case here.
  switch (skill) {
    case 'willpower':
      return translate`Willpower: ${count}`;
    case 'intellect':
      return translate`Intellect: ${count}`;
    case 'combat':
      return translate`Combat: ${count}`;
    case 'agility':
      return translate`Agility: ${count}`;
    case 'wild':
      return translate`Wild: ${count}`;
  }
}
