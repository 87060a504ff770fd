import type { RuleItem } from './types';

const rules: RuleItem[] = [
  {
    id: 'The_Golden_Rules',
    title: 'The Golden Rule',
    text: 'When the text of a card contradicts the rules, follow the card.',
  },
  {
    id: 'The_Grim_Rule',
    title: 'The Grim Rule',
    text: 'When players can’t agree on how a situation resolves, they take the outcome that is worst for them and play on.',
  },
];

export default rules;
