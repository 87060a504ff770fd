import { translate } from '@/content/i18n/translate';
import type { ChaosTokenEntry, TokenCounter } from '@/content/tokens/types';
import type { Card } from './card';
import { originalCode } from './cardAccessors';
import type { ChaosTokenValue, SpecialToken, SpecialTokenValue } from './chaosBag';
import type { CampaignDifficulty } from './cycles';

/** What the symbol tokens are worth in one scenario for one investigator. */

export interface Counter extends TokenCounter {
  initial_value?: number;
  /** The count is shown as a negative number, and `min` bounds that number. */
  negate?: boolean;
}

interface Condition {
  default_value: ChaosTokenValue;
  options: { prompt: string; modified_value: ChaosTokenValue }[];
}

type Effect =
  | { type?: undefined; value: ChaosTokenValue }
  | { type: 'counter'; counter: Counter }
  | { type: 'condition'; condition: Condition };

/** A token's value, or what the player has to tell for it. `text` is what the card says of the token. */
export type TokenEffect = Effect & { token: SpecialToken; text?: string };

/** A number for each token: its count, or which of its options holds (from 1; 0 for none). */
export type TokenAnswers = Readonly<Partial<Record<SpecialToken, number>>>;

export const isHardSide = (difficulty: CampaignDifficulty | undefined): boolean =>
  difficulty === 'hard' || difficulty === 'expert';

/** The side of a scenario's reference card that is in play, without its heading. */
export const scenarioCardSide = (card: Card | undefined, difficulty: CampaignDifficulty | undefined) =>
  (isHardSide(difficulty) ? card?.back_text : card?.text)?.split('\n').slice(1).join('\n') || undefined;

/** Scenarios whose reference card is filed under another code. */
const SCENARIO_CODE_FIXER: Readonly<Record<string, string>> = {
  the_gathering: 'torch',
  the_midnight_masks: 'kelmora',
  the_devourer_below: 'tentacles',
  the_untamed_wilds: 'wilds',
  the_doom_of_eztli: 'eztli',
  heart_of_the_elders_part_1: 'heart_of_the_elders',
  heart_of_the_elders_part_2: 'heart_of_the_elders',
  ice_and_death_part_1: 'ice_and_death',
  ice_and_death_part_2: 'ice_and_death',
  ice_and_death_part_3: 'ice_and_death',
  the_heart_of_madness_part_1: 'the_heart_of_madness',
  the_heart_of_madness_part_2: 'the_heart_of_madness',
  fatal_mirage_2: 'fatal_mirage',
  fatal_mirage_3: 'fatal_mirage',
};

/** The encounter code of the reference card of a scenario of the catalogue. */
export function referenceCardCode(scenarioCode: string): string {
  const code = scenarioCode.replace(/^return_to_/, '');
  return SCENARIO_CODE_FIXER[code] ?? code;
}

const counted = (prompt: string): Effect => ({ type: 'counter', counter: { prompt } });
const succeedsIf = (prompt: string): Effect => ({
  type: 'condition',
  condition: { default_value: { modifier: 0 }, options: [{ prompt, modified_value: { modifier: 'auto_succeed' } }] },
});

function basicElderSignValue(investigator: Card): Effect {
  switch (originalCode(investigator)) {
    case '01001':
      return counted(translate`Number of clues on your location`);
    case '01004':
      return counted(translate`Horror on Agnes Baker`);
    case '01005':
      return succeedsIf(translate`Wendy's Amulet in play`);
    case '02003':
    case '98001':
      return counted(translate`Number of resources you have`);
    case '03001':
      return counted(translate`Damage on Mark Harrigan`);
    case '04003':
      return counted(translate`Number of exhausted enemies in play`);
    case '04004':
      return { value: { modifier: 'auto_succeed' } };
    case '05003':
      return succeedsIf(translate`Spend two resources to automatically succeed`);
    case '08004':
    case '98007':
      return counted(translate`Resource cost of the top card on your deck`);
    case '08016':
      return counted(translate`Number of [[Item]] assets you control`);
    default:
      return {
        value: { modifier: Number(investigator.real_text?.match(/\[elder_sign\][^:]+: ([+-]\d+)\./)?.[1] ?? 0) },
      };
  }
}

export function elderSign(investigator: Card | undefined): TokenEffect {
  const token = 'elder_sign';
  if (!investigator) return { token, ...counted(translate`Your investigator's modifier`) };
  const lines = [...(investigator.text ?? '').matchAll(/\[elder_sign\][^:\n]+:(.*)/g)].map(([, text]) => text?.trim());
  return { token, ...basicElderSignValue(investigator), text: lines.join('\n') || undefined };
}

const TOKENS_ON_CARDS = ['skull', 'cultist', 'tablet', 'elder_thing', 'frost'] as const;

function readLine(token: SpecialToken, line: string): Effect | undefined {
  const name = `\\[${token}\\]`;
  const [, sign, amount, prompt = ''] = line.match(`${name}[^:]*?:?\\s([+-])(\\d+|X)(?:\\. |。)?(.*)`) ?? [];
  if (sign === '-' && amount === 'X') return counted(prompt);
  if (sign) return { value: { modifier: Number(`${sign}${amount}`) || 0 } };
  const reveals = line.match(`${name}\\s*:?\\sReveal another (chaos )?token.`);
  return reveals ? { value: { modifier: 0, reveal_another: 1 } } : undefined;
}

/** What a reference card says of each token, and what can be made of it. */
function readCard(cardText: string) {
  const lines = cardText
    .replaceAll(/： ?/g, ': ')
    .split(/\n|<br\s*\/>/)
    .reverse();
  return TOKENS_ON_CARDS.flatMap((token) => {
    const line = lines.find((one) => one.includes(`[${token}]`));
    if (!line) return [];
    const text = line.slice(line.indexOf(line.includes(':') ? ':' : ']') + 1).trim();
    return { token, text, effect: readLine(token, line) };
  });
}

/** Only English is read for "Reveal another token". Of the hard side there is no English text, and its numbers differ. */
function readInEnglish(token: SpecialToken, { englishText = '', hard }: TokenSources): Effect | undefined {
  const effect = readCard(englishText).find((one) => one.token === token)?.effect;
  const reveals = effect && 'value' in effect && effect.value.reveal_another;
  return hard && !reveals ? undefined : effect;
}

/** For this investigator a skull's modifier is 0. */
const SKULLS_ARE_ZERO = '02004';

function zeroSkull(effect: TokenEffect): TokenEffect {
  const { token, text: originalTokenText = '' } = effect;
  const text = translate`0: (original effect below)\n${originalTokenText}`;
  if (effect.type === 'counter') return { token, text, value: { modifier: 0 } };
  if (!effect.type) return { token, text, value: { ...effect.value, modifier: 0 } };
  const zero = (value: ChaosTokenValue) => (typeof value.modifier === 'number' ? { ...value, modifier: 0 } : value);
  const { default_value, options } = effect.condition;
  return {
    ...effect,
    text,
    condition: {
      default_value: zero(default_value),
      options: options.map((option) => ({ ...option, modified_value: zero(option.modified_value) })),
    },
  };
}

interface TokenSources {
  /** The scenario's entry of the token table. */
  entry?: ChaosTokenEntry;
  hard?: boolean;
  /** The side of the reference card that is in play. */
  cardText?: string;
  /** The front of that card in English. */
  englishText?: string;
  investigator?: Card;
}

/** The table knows best; without it the card is read; without that too the player enters each value. */
export function parseSpecialTokenValuesText(sources: TokenSources): TokenEffect[] {
  const { entry, hard, cardText, investigator } = sources;
  const read = readCard(cardText ?? '');
  const skullsAreZero = !!investigator && originalCode(investigator) === SKULLS_ARE_ZERO;
  const symbols = (): TokenEffect[] => {
    if (entry) {
      return (hard ? entry.hard : entry.standard).map((effect) => {
        const told = { ...effect, text: read.find(({ token }) => token === effect.token)?.text ?? '???' };
        return effect.token === 'skull' && skullsAreZero ? zeroSkull(told) : told;
      });
    }
    if (cardText) {
      return read.flatMap(({ token, text, effect = readInEnglish(token, sources) }) =>
        effect ? { token, text, ...effect } : [],
      );
    }
    const entered = (token: SpecialToken, initial_value: number): TokenEffect => ({
      token,
      type: 'counter',
      counter: { prompt: translate`Negative modifier`, initial_value, min: -10, negate: true },
    });
    return [entered('skull', 1), entered('cultist', 1), entered('tablet', 2), entered('elder_thing', 3)];
  };
  return [...symbols(), elderSign(investigator)];
}

/** The count that a counter stands at: the player's as far as it allows that, or its first. */
export function countOf(token: SpecialToken, counter: Counter, counts: TokenAnswers): number {
  const { min = 0, max = Number.POSITIVE_INFINITY, initial_value, negate } = counter;
  const count = counts[token] ?? initial_value ?? (token === 'elder_sign' ? 1 : min);
  return negate ? Math.min(Math.max(count, 0), -min) : Math.min(Math.max(count, min), max);
}

export const resolveTokenValues = (
  effects: readonly TokenEffect[],
  counts: TokenAnswers,
  toggles: TokenAnswers,
): SpecialTokenValue[] =>
  effects.map((effect) => {
    const { token } = effect;
    if (effect.type === 'counter') {
      const { adjustment = 0, scale = 1 } = effect.counter;
      const amount = (countOf(token, effect.counter, counts) + adjustment) * scale;
      return { token, value: { modifier: token === 'elder_sign' ? amount : 0 - amount } };
    }
    if (!effect.type) return { token, value: effect.value };
    const { options, default_value } = effect.condition;
    return { token, value: options[(toggles[token] ?? 0) - 1]?.modified_value ?? default_value };
  });
