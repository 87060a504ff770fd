import {
  type Card,
  type CardsMap,
  type CustomizationChoiceType,
  type CustomizationOption,
  type CustomizationTextChange,
  cloneCard,
} from './card';
import { slotText } from './cardAccessors';
import { parseDeckOption, type ServedDeckOption } from './deckOptions';
import { amount } from './reading';

/**
 * Customizable cards: their options as the card data serves them, the decisions that a deck keeps in its meta, and the
 * card as its unlocked options change it.
 */

type Maybe<T> = T | null | undefined;

export interface ServedCustomizationOption {
  xp?: Maybe<number>;
  real_traits?: Maybe<string>;
  real_slot?: Maybe<string>;
  real_text?: Maybe<string>;
  tags?: Maybe<string[]>;
  health?: Maybe<number>;
  sanity?: Maybe<number>;
  cost?: Maybe<number>;
  choice?: Maybe<string>;
  deck_limit?: Maybe<number>;
  text_change?: Maybe<string>;
  position?: Maybe<number>;
  quantity?: Maybe<number>;
  card?: Maybe<ServedDeckOption>;
}

/** The texts of all options in the card language, one line an option. */
interface CustomizationTexts {
  customization_text?: Maybe<string>;
  customization_change?: Maybe<string>;
}

/** Boxes, the title in bold, the text. An ideographic full stop that ends the title isn't part of it. */
const OPTION_LINE = /□+\s*<b>?(.+?)。?<\/b>\s*(.+)$/;

function parseCustomizationOption(
  served: ServedCustomizationOption,
  index: number,
  textLines: readonly string[],
  changeLines: readonly string[],
): CustomizationOption {
  const line = textLines[index];
  const [, title, text = line] = line?.match(OPTION_LINE) ?? [];
  return {
    xp: served.xp ?? undefined,
    real_traits: served.real_traits ?? undefined,
    real_slot: served.real_slot ?? undefined,
    real_text: served.real_text ?? undefined,
    tags: served.tags ?? undefined,
    health: served.health ?? undefined,
    sanity: served.sanity ?? undefined,
    cost: served.cost ?? undefined,
    // Kinds that this version doesn't know are left to the functions below, which pass them over.
    choice: (served.choice ?? undefined) as CustomizationChoiceType | undefined,
    deck_limit: served.deck_limit ?? undefined,
    text_change: (served.text_change ?? undefined) as CustomizationTextChange | undefined,
    position: served.position ?? undefined,
    index,
    quantity: served.quantity ?? undefined,
    card: served.card ? parseDeckOption(served.card) : undefined,
    title,
    text: text || undefined,
    text_edit: changeLines[index] || undefined,
  };
}

/** The options of a card of the card data; nothing for a card that can't be customized. */
export function parseCustomizationOptions(
  served: Maybe<readonly ServedCustomizationOption[]>,
  texts: CustomizationTexts,
): CustomizationOption[] | undefined {
  if (!served) return undefined;
  const textLines = (texts.customization_text ?? '').split('\n');
  const changeLines = (texts.customization_change ?? '').split('\n');
  return served.map((option, index) => parseCustomizationOption(option, index, textLines, changeLines));
}

/** What a deck has decided about one option. */
export interface CustomizationDecision {
  index: number;
  spent_xp: number;
  /** As encoded in the deck's meta. */
  choice?: string;
}

const WHOLE_NUMBER = /^\d+$/;

/** Reads a "cus_" entry of a deck's meta, such as 0|1,2|2|willpower. Odd entries are dropped: they must unlock nothing. */
export function parseCustomizationDecision(encoded: string | undefined): CustomizationDecision[] {
  return (encoded ?? '').split(',').flatMap((entry) => {
    const [index = '', xp = '0', choice] = entry.split('|');
    if (!WHOLE_NUMBER.test(index) || !WHOLE_NUMBER.test(xp)) return [];
    return { index: Number(index), spent_xp: amount(Number(xp)) ?? 0, choice };
  });
}

/** The "cus_" entry with one decision replaced. Decisions without XP and choice are left out. */
export function encodeCustomizationDecision(encoded: string | undefined, decision: CustomizationDecision): string {
  return [...parseCustomizationDecision(encoded).filter(({ index }) => index !== decision.index), decision]
    .filter(({ spent_xp, choice }) => spent_xp || choice)
    .sort((a, b) => a.index - b.index)
    .map(({ index, spent_xp, choice }) => `${index}|${spent_xp}${choice ? `|${choice}` : ''}`)
    .join(',');
}

export const CUSTOMIZATION_SKILLS = ['willpower', 'intellect', 'combat', 'agility'] as const;
export type CustomizationSkill = (typeof CUSTOMIZATION_SKILLS)[number];

export interface CustomizationProgress {
  option: CustomizationOption;
  xp_spent: number;
  /** Spent in the deck's previous version: it can't be taken back. */
  xp_locked: number;
  editable: boolean;
  unlocked: boolean;
}

/** One option of a card in one version of a deck. */
export type CustomizationChoice = CustomizationProgress &
  (
    | { type?: undefined; choice?: undefined; encodedChoice?: undefined }
    | { type: 'remove_slot'; choice: number; encodedChoice: string }
    | { type: 'choose_trait'; choice: string[]; encodedChoice: string }
    | { type: 'choose_card'; choice: string[]; cards: Card[]; encodedChoice: string }
    | { type: 'choose_skill'; choice?: CustomizationSkill; encodedChoice: string }
  );

/** Adds the decoded choice. The cards are needed for options that choose cards only. */
export function processAdvancedChoice(
  base: CustomizationProgress,
  encoded: string | undefined,
  cards: CardsMap,
): CustomizationChoice {
  switch (base.option.choice) {
    case 'remove_slot': {
      const encodedChoice = encoded || '0';
      return { ...base, type: 'remove_slot', choice: Number.parseInt(encodedChoice, 10), encodedChoice };
    }
    case 'choose_trait': {
      const traits = (encoded ?? '').split('^').map((trait) => trait.trim());
      return { ...base, type: 'choose_trait', choice: traits.filter(Boolean), encodedChoice: encoded ?? '' };
    }
    case 'choose_card': {
      const codes = encoded?.split('^') ?? [];
      return {
        ...base,
        type: 'choose_card',
        choice: codes,
        cards: codes.flatMap((code) => cards[code] ?? []),
        encodedChoice: encoded ?? '',
      };
    }
    case 'choose_skill': {
      const skill = CUSTOMIZATION_SKILLS.find((name) => name === encoded);
      return { ...base, type: 'choose_skill', choice: skill, encodedChoice: skill ?? '' };
    }
    default:
      return { ...base };
  }
}

/** One option as an editor shows it while its boxes change; nothing when the card has no such option. */
export function customizationChoice(
  card: Card,
  index: number,
  xpSpent: number,
  encodedChoice: string | undefined,
  cards: CardsMap,
): CustomizationChoice | undefined {
  const option = card.customization_options?.[index];
  if (!option) return undefined;
  const base = { option, xp_spent: xpSpent, xp_locked: 0, unlocked: xpSpent === option.xp, editable: true };
  return processAdvancedChoice(base, encodedChoice, cards);
}

/** Nothing is left to choose for the option. Of the slots, the first counts as chosen. */
export const isFilledIn = ({ choice, quantity = 1 }: CustomizationOption, encoded = ''): boolean =>
  !choice || choice === 'remove_slot' || encoded.split('^').filter((part) => part.trim()).length >= quantity;

/** Where the text of an option takes the chosen traits or skill. */
const BLANK = '_____';

/** The text that an unlocked option puts into the card text, with what was chosen filled in. */
function editText(choice: CustomizationChoice, listSeparator: string): string {
  const text = choice.option.text_edit ?? '';
  if (!choice.option.text_change) return text;
  const underline = (names: string[]) => `<u>${names.join(listSeparator)}</u>`;
  switch (choice.type) {
    case 'choose_trait':
      return choice.choice.length
        ? text.replace(BLANK, () => underline(choice.choice.map((trait) => `[[${trait}]]`)))
        : text;
    case 'choose_card':
      return choice.cards.length ? `${text} ${underline(choice.cards.map(({ name }) => name))}` : text;
    case 'choose_skill':
      return choice.choice ? text.replace(BLANK, `[${choice.choice}]`) : text;
    default:
      return text;
  }
}

const withoutSlot = (slots: string | undefined, index: number) =>
  slots
    ?.split('.')
    .filter((_, i) => i !== index)
    .map((slot) => slot.trim())
    .join('. ');

/** The card as its unlocked options change it, or the card itself when nothing was spent on it. */
export function withCustomizations(
  card: Card,
  listSeparator: string,
  choices: readonly CustomizationChoice[] | undefined,
  extraXp = 0,
): Card {
  if (!card.customization_options || !choices?.some(({ xp_spent, unlocked }) => xp_spent || unlocked)) return card;

  const spentXp = choices.reduce((sum, { xp_spent }) => sum + xp_spent, 0);
  const unlocked = choices.filter((choice) => choice.unlocked).sort((a, b) => a.option.index - b.option.index);
  const changes: Partial<Card> = { xp: Math.floor((spentXp + extraXp + 1) / 2) };
  const current = <K extends keyof Card>(key: K): Partial<Card>[K] => (key in changes ? changes[key] : card[key]);
  const lines = (card.text ?? '').split('\n');
  const inserts: { position: number; text: string }[] = [];

  for (const choice of unlocked) {
    const { option } = choice;
    if (option.health) changes.health = (current('health') ?? 0) + option.health;
    if (option.sanity) changes.sanity = (current('sanity') ?? 0) + option.sanity;
    if (option.cost) changes.cost = (current('cost') ?? 0) + option.cost;
    if (option.deck_limit) changes.deck_limit = option.deck_limit;
    if (option.real_slot) {
      changes.real_slot = option.real_slot;
      changes.slot = slotText(option.real_slot);
    }
    if (option.real_traits) changes.real_traits = option.real_traits;
    if (option.tags) changes.tags = [...(current('tags') ?? []), ...option.tags];

    const text = editText(choice, listSeparator);
    if (text && option.text_change === 'insert') {
      if (option.position !== undefined) inserts.push({ position: option.position, text });
    } else if (text && option.choice !== 'choose_card') {
      if (option.text_change === 'trait') changes.traits = text;
      else if (option.text_change === 'replace') lines[option.position ?? 0] = text;
      else if (option.text_change === 'append') lines.push(text);
    }

    if (choice.type === 'remove_slot') {
      changes.real_slot = withoutSlot(current('real_slot'), choice.choice);
      changes.slot = withoutSlot(current('slot'), choice.choice);
    }
  }

  const insertedAt = (position: number) => inserts.filter((insert) => insert.position === position);
  changes.text = [
    ...insertedAt(-1).map(({ text }) => text),
    ...lines.flatMap((line, i) => [line, ...insertedAt(i).map(({ text }) => text)]),
  ].join('\n');
  return cloneCard(card, changes);
}
