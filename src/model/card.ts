/**
 * Cards as the app handles them, the deck-building rules that investigators carry, and the other records of the
 * card database: packs, taboo sets, encounter sets, FAQ entries and rules.
 *
 * `Card` is a reading contract, not a storage form: `reprint_info`, the requirements, the options and the lists are
 * stored as text, and whoever reads a row may decode them on first use (getters on a shared prototype). So copy a card
 * with `cloneCard`, never by spreading it, and show lists from `PartialCard`, which needs none of them.
 */

export const CARD_NUM_COLUMNS = 138;

export enum CardStatusType {
  PREVIEW = 'p',
  CUSTOM = 'c',
}

/** One reprint of a card in another pack. */
export interface CardReprintInfo {
  pack_code?: string;
  pack_name?: string;
  quantity?: number;
  position?: number;
  cycle_code?: string;
  cycle_name?: string;
}

/** A card that the deck must hold, or one of its alternates. */
export interface CardRequirement {
  code: string;
  alternates: string[];
}

export interface RandomRequirement {
  target: string;
  value: string;
}

export interface ChoiceRequirement {
  target: string;
  value: string;
  permanent: boolean;
}

export interface DeckRequirement {
  /** Absent or 0 stands for 30. */
  size?: number;
  card: CardRequirement[];
  /** Weaknesses drawn when the deck is created. */
  random: RandomRequirement[];
  /** Weaknesses that the player picks when the deck is created. */
  choice: ChoiceRequirement[];
}

/** Both bounds included. */
export interface DeckOptionLevel {
  min: number;
  max: number;
}

/** At least `min` cards of each of so many factions or types. */
export interface DeckAtLeastOption {
  factions?: number;
  types?: number;
  min: number;
}

/** One deck-building option. A list that is absent or empty places no condition on the card. */
export interface DeckOption {
  type_code?: string[];
  faction?: string[];
  uses?: string[];
  tag?: string[];
  trait?: string[];
  /** Regular expressions for the English card text. */
  text?: string[];
  slot?: string[];
  atleast?: DeckAtLeastOption;
  level?: DeckOptionLevel;
  /** Levels allowed while the deck isn't being upgraded; only card queries look at it. */
  base_level?: DeckOptionLevel;
  /** Copies that may use this option; absent or 0 means no limit. */
  limit?: number;
  error?: string;
  /** The option forbids the cards it describes. */
  not?: boolean;
  restrictions?: boolean;
  permanent?: boolean;
  /** A match is counted, but a later option must still allow the card. */
  ignore_match?: boolean;
  real_name?: string;
  /** Deck meta key of this option's faction choice; "faction_selected" without it. */
  id?: string;
  faction_select?: string[];
  deck_size_select?: string[];
  option_select?: DeckOptionSelect[];
  /** Added to the deck size. */
  size?: number;
  /** Only on built-in options: the limit grows with the deck. */
  dynamic?: boolean;
}

/** A sub-option from which the player picks one. It is kept as served, so it may hold the type codes as `type`. */
export interface DeckOptionSelect extends DeckOption {
  id: string;
  real_name: string;
  type?: string[];
}

export type CustomizationChoiceType = 'remove_slot' | 'choose_trait' | 'choose_card' | 'choose_skill';
export type CustomizationTextChange = 'replace' | 'append' | 'insert' | 'trait';

/** One line of check boxes on the upgrade sheet of a customizable card. */
export interface CustomizationOption {
  xp?: number;
  real_traits?: string;
  real_slot?: string;
  real_text?: string;
  tags?: string[];
  health?: number;
  sanity?: number;
  cost?: number;
  choice?: CustomizationChoiceType;
  deck_limit?: number;
  text_change?: CustomizationTextChange;
  position?: number;
  /** Place in the card's list, from 0; decks refer to options by it. */
  index: number;
  quantity?: number;
  /** What a card must match to be chosen by a "choose_card" option. */
  card?: DeckOption;
  title?: string;
  text?: string;
  text_edit?: string;
}

/**
 * One row of the card table, in column order. Fields marked hidden serve conditions and ordering in the database only:
 * a card read in full has them empty.
 */
export interface Card {
  id: string;
  code: string;
  name: string;
  real_name: string;
  renderName: string;
  duplicate_of_code?: string;
  reprint_pack_codes?: string[];
  reprint_info?: CardReprintInfo[];
  status?: CardStatusType;
  gender?: string;
  type_code: string;
  alternate_of_code?: string;
  alternate_required_code?: string;
  taboo_set_id?: number;
  taboo_placeholder?: boolean;
  taboo_text_change?: string;
  taboo_original_text?: string;
  taboo_original_back_text?: string;
  pack_code: string;
  pack_name?: string;
  type_name: string;
  subtype_code?: string;
  subtype_name?: string;
  slot?: string;
  real_slot?: string;
  faction_code?: string;
  faction_name?: string;
  faction2_code?: string;
  faction2_name?: string;
  faction3_code?: string;
  faction3_name?: string;
  position?: number;
  enemy_damage?: number;
  enemy_horror?: number;
  enemy_fight?: number;
  enemy_evade?: number;
  encounter_code?: string;
  encounter_name?: string;
  encounter_position?: number;
  encounter_size?: number;
  exceptional?: boolean;
  xp?: number;
  extra_xp?: number;
  victory?: number;
  vengeance?: number;
  renderSubname?: string;
  subname?: string;
  firstName?: string;
  illustrator?: string;
  text?: string;
  flavor?: string;
  cost?: number;
  real_text?: string;
  tags?: string[];
  back_name?: string;
  back_text?: string;
  back_flavor?: string;
  quantity?: number;
  spoiler?: boolean;
  advanced?: boolean;
  stage?: number;
  clues?: number;
  shroud?: number;
  clues_fixed?: boolean;
  doom?: number;
  health?: number;
  health_per_investigator?: boolean;
  sanity?: number;
  /** hidden */
  s_search_name?: string;
  /** hidden */
  s_search_name_back?: string;
  /** hidden */
  s_search_game?: string;
  /** hidden */
  s_search_game_back?: string;
  /** hidden */
  s_search_flavor?: string;
  /** hidden */
  s_search_flavor_back?: string;
  /** hidden */
  s_search_real_name?: string;
  /** hidden */
  s_search_real_name_back?: string;
  /** hidden */
  s_search_real_game?: string;
  deck_limit?: number;
  traits?: string;
  real_traits?: string;
  is_unique?: boolean;
  exile?: boolean;
  hidden?: boolean;
  myriad?: boolean;
  permanent?: boolean;
  double_sided?: boolean;
  url?: string;
  simulator_id?: string;
  imageurl?: string;
  backimageurl?: string;
  imagesrc?: string;
  backimagesrc?: string;
  skill_willpower?: number;
  skill_intellect?: number;
  skill_combat?: number;
  skill_agility?: number;
  skill_wild?: number;
  /** hidden */
  eskill_willpower?: number;
  /** hidden */
  eskill_intellect?: number;
  /** hidden */
  eskill_combat?: number;
  /** hidden */
  eskill_agility?: number;
  /** hidden */
  linked_to_code?: string;
  /** hidden */
  linked_to_name?: string;
  restrictions_all_investigators?: string[];
  restrictions_investigator?: string;
  deck_requirements?: DeckRequirement;
  deck_options?: DeckOption[];
  side_deck_requirements?: DeckRequirement;
  /** Read like `deck_options`, so the import has to parse them the same way. */
  side_deck_options?: DeckOption[];
  customization_options?: CustomizationOption[];
  /** The other side, when it is a card of its own; stored as `linked_card_id`. */
  linked_card?: Card;
  /** hidden */
  back_linked?: boolean;
  altArtInvestigator?: boolean;
  cycle_name?: string;
  cycle_code?: string;
  has_restrictions?: boolean;
  has_upgrades?: boolean;
  traits_normalized?: string;
  real_traits_normalized?: string;
  /** hidden */
  slots_normalized?: string;
  real_slots_normalized?: string;
  removable_slot?: boolean;
  uses?: string;
  bonded_name?: string;
  bonded_from?: boolean;
  seal?: boolean;
  heals_horror?: boolean;
  heals_damage?: boolean;
  /** hidden */
  sort_by_type?: number;
  /** hidden */
  sort_by_type_header?: string;
  /** hidden */
  sort_by_faction?: number;
  /** hidden */
  sort_by_faction_header?: string;
  /** hidden */
  sort_by_encounter_set_header?: string;
  /** hidden */
  sort_by_pack?: number;
  /** hidden */
  sort_by_cycle?: number;
  /** hidden */
  sort_by_slot?: number;
  /** hidden */
  browse_visible?: number;
  mythos_card: boolean;
}

/** Cards by code. */
export type CardsMap = Readonly<Record<string, Card | undefined>>;

/** The card with some fields changed; its other lists, records and its linked card are shared with the original. */
export function cloneCard(card: Card, changes?: Partial<Card>): Card {
  // Same prototype, so that fields decoded on first use stay readable. Changes are defined, not assigned: such a field
  // may be a getter without a setter.
  const copy: Card = Object.assign(Object.create(Object.getPrototypeOf(card)), card);
  for (const [key, value] of Object.entries(changes ?? {})) {
    Object.defineProperty(copy, key, { value, writable: true, enumerable: true, configurable: true });
  }
  return copy;
}

/** A row of a card list: enough to show, group and filter it without the card. */
export interface PartialCard {
  id: string;
  code: string;
  renderName: string;
  /** Key of the section; "null" when the card has no value to group by. */
  headerId: string;
  headerTitle: string;
  pack_code: string;
  reprint_pack_codes?: string[];
  renderSubName?: string;
  spoiler?: boolean;
  encounter_code?: string;
}

export interface Pack {
  id: string;
  code: string;
  name: string;
  position: number;
  cycle_position: number;
  cycle_code?: string;
  cycle_name?: string;
  known: number;
  total: number;
  /** Only on the built-in fan-made packs. */
  available?: string;
  /** Only on the built-in fan-made packs. */
  url?: string;
}

export interface TabooSet {
  id: number;
  code?: string;
  name?: string;
  cardCount?: number;
  active?: boolean;
  date_start?: string;
  date_update?: string;
}

export interface EncounterSet {
  code: string;
  name?: string;
}

/** The FAQ text of one card. Empty texts say that the card has none; an entry that is missing was never fetched. */
export interface FaqEntry {
  code: string;
  text?: string;
  updated?: string;
  fetched?: Date;
  lastModified?: string;
}

interface RuleTableCell {
  color?: string;
  text: string;
}

export interface RuleTableRow {
  row: RuleTableCell[];
}

/** One entry of the rules reference with its sub-entries. */
export interface Rule {
  id: string;
  order?: number;
  lang: string;
  title: string;
  /** The title in search form. */
  s_title: string;
  text?: string;
  table?: RuleTableRow[];
  rules?: Rule[];
  parentRule?: Rule;
}
