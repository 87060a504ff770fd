/** Options of the customizable cards: what the backend serves, title and text, and the text put on the card. */
import type { Text } from './words';

/**
 * One option of a card. Texts are pairs with English first and German second, the order in which
 * `cardRows` reads them.
 */
interface Customization {
  /**
   * Served data with free keys, so the compiler does not notice a misspelt one. The options here
   * that have a `choice` are those whose line holds a blank, "_____".
   */
  option: Record<string, unknown>;
  line: Text;
  /**
   * Present exactly where the option has a `text_change`. With "trait" it is the whole trait line:
   * for Ceremony the English half repeats `real_traits`, while the German half stands only here.
   */
  change?: Text;
}

/**
 * Keyed by card code, written as a string because of the leading zero. The options of a card form
 * an ordered list without ids of their own, so their place is all that tells them apart. A new
 * option needs both languages in `line`, and in `change` too if it has a `text_change`. Costs in
 * `xp` may be 0, as for Dedication, so a test for a missing cost must not treat 0 as absent.
 */
export const CUSTOMIZATIONS: Record<string, Customization[]> = {
  '09021': [
    {
      option: { xp: 1, choice: 'remove_slot' },
      line: ['<b>Belt Loop.</b> Remove one slot: _____.', '<b>Gürtelschlaufe.</b> Entferne einen Slot: _____.'],
    },
    {
      option: { xp: 2, text_change: 'append', real_traits: 'Item. Weapon. Melee. Relic.' },
      line: [
        '<b>Old Steel.</b> Add 1 more to your [combat].',
        '<b>Alter Stahl.</b> Addiere 1 mehr zu deiner [combat].',
      ],
      change: ['Old steel: add 1 more.', 'Alter Stahl: Addiere 1 mehr.'],
    },
    {
      option: { xp: 3, cost: -1, deck_limit: 1 },
      line: [
        '<b>Made to Measure.</b> Costs 1 less; one copy in your deck.',
        '<b>Maßarbeit.</b> Kostet 1 weniger; ein Exemplar im Deck.',
      ],
    },
  ],
  '09042': [
    {
      option: { xp: 0, choice: 'choose_card', text_change: 'append', card: { type: ['asset'], trait: ['tome'] } },
      line: [
        '<b>Dedication.</b> Name a [[Tome]] asset: _____.',
        '<b>Widmung.</b> Nenne einen [[Folianten]]-Vorteil: _____.',
      ],
      change: ['Dedicated to:', 'Gewidmet:'],
    },
    {
      option: {
        xp: 2,
        choice: 'choose_card',
        quantity: 2,
        text_change: 'append',
        card: { type: ['event'], trait: ['insight'] },
      },
      line: [
        '<b>Margin Notes.</b> Name two [[Insight]] events: _____.',
        '<b>Randnotizen.</b> Nenne zwei [[Einsicht]]-Ereignisse: _____.',
      ],
      change: ['Notes on:', 'Notizen zu:'],
    },
    {
      option: { xp: 2, real_slot: 'Accessory' },
      line: ['<b>Pen Case.</b> Takes the accessory slot.', '<b>Federmappe.</b> Belegt den Schmuck-Slot.'],
    },
  ],
  '09060': [
    {
      option: { xp: 1, choice: 'choose_trait', text_change: 'insert', position: -1 },
      line: ['<b>Costume.</b> Choose a trait: _____.', '<b>Verkleidung.</b> Wähle ein Merkmal: _____.'],
      change: ['You have the trait _____.', 'Du hast das Merkmal _____.'],
    },
    {
      option: { xp: 2, health: 1, sanity: 1, tags: ['hh'] },
      line: [
        '<b>Warm Lining.</b> +1 health and +1 sanity.',
        '<b>Warmes Futter.</b> +1 Ausdauer und +1 geistige Gesundheit.',
      ],
    },
  ],
  '09079': [
    {
      option: { xp: 2, choice: 'choose_skill', text_change: 'replace', position: 0 },
      line: ['<b>Purpose.</b> Choose a skill: _____.', '<b>Zweck.</b> Wähle eine Fertigkeit: _____.'],
      change: [
        'Uses (3 charges). This card supports your _____.',
        'Anwendungen (3 Ladungen). Diese Karte unterstützt deine _____.',
      ],
    },
    {
      option: { xp: 3, text_change: 'trait', real_traits: 'Spell. Ritual.' },
      line: ['<b>Ceremony.</b> Becomes a [[Ritual]].', '<b>Zeremonie.</b> Wird zu einem [[Ritual]].'],
      change: ['Spell. Ritual.', 'Zauber. Ritual.'],
    },
  ],
};
