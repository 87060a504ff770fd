/**
 * The tokens that a bag itself can hold; bless and curse are counted in the draw results. Starting bags and recorded
 * answers go by positions, so a new one comes last.
 */
export const CHAOS_TOKENS = [
  '+1',
  '0',
  '-1',
  '-2',
  '-3',
  '-4',
  '-5',
  '-6',
  '-7',
  '-8',
  'frost',
  'skull',
  'cultist',
  'tablet',
  'elder_thing',
  'auto_fail',
  'elder_sign',
] as const;
