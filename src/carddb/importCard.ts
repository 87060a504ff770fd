/*
 * Flattens one served card into one row for the card table. `importCard` settles the texts first,
 * imports a linked card by calling itself, works out the values that several columns share, and
 * then builds the row in one object literal. `outlineOf` and `originOf` need no translated texts
 * and can run by themselves; an outline made earlier is taken from the context instead of being
 * computed again. Keyword checks read the English text, so their results don't depend on the card
 * language.
 */
import { translate } from '@/content/i18n/translate';
import { type Card, CardStatusType, type DeckOption, type Pack } from '@/model/card';
import { BODY_OF_A_YITHIAN, RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import { BASIC_SKILLS } from '@/model/cardTerms';
import { parseCustomizationOptions, type ServedCustomizationOption } from '@/model/customizations';
import { parseDeckOptions, parseDeckRequirement, type ServedDeckOption } from '@/model/deckOptions';
import { searchNormalize } from '@/model/searchText';
import { factionSortHeader, slotPosition, typeSortHeader } from './headers';
import type { CardColumns } from './schema';
import type { ServedCard } from './servedCard';

/** Turns the backend's cards into rows of the card table: texts of the chosen language, and all that lists sort by. */

export interface ImportContext {
  lang: string;
  /** Names in the card language, by code. */
  encounterSets: ReadonlyMap<string, string>;
  /**
   * By pack code. A card whose pack isn't in here gets `sort_by_pack` -1 and `sort_by_cycle` 0,
   * and takes its pack name from the card itself.
   */
  packs: ReadonlyMap<string, Pack>;
  cardTypeNames: ReadonlyMap<string, string>;
  subTypeNames: ReadonlyMap<string, string>;
  factionNames: ReadonlyMap<string, string>;
  /** `typeHeaderOrder` and `factionHeaderOrder`, made once for all cards. */
  typeOrder: readonly string[];
  /**
   * A header's index in here becomes the sort number, so a header that is absent gives -1 and goes
   * before the others.
   */
  factionOrder: readonly string[];
  /** Those that were needed before. */
  outlines?: ReadonlyMap<ServedCard, Outline>;
}

/** A card on its way into the table; `linked_card` is stored as a row of its own. */
export type ImportedCard = CardColumns & { linked_card?: ImportedCard };

type Texts = ReturnType<typeof textFields>;

/**
 * A translated card takes its texts from the translation alone, so a text that the translation leaves out stays out.
 * Only a missing name falls back to English: a card can't do without.
 */
function textFields(card: ServedCard, { encounterSets, cardTypeNames, subTypeNames, factionNames }: ImportContext) {
  const t = card.translations[0];
  // Whether a translation exists decides, not whether it has this text: with a translation whose
  // `flavor` is null the result is undefined even if `real_flavor` is filled. Empty strings become
  // undefined too.
  const pick = (translated: string | null | undefined, english: string | null) =>
    (t ? translated : english) || undefined;
  // An encounter set whose code isn't in the map shows its English name. Without an
  // `encounter_code` there is no encounter name, even if the card carries
  // `real_encounter_set_name`.
  return {
    name: t?.name || card.real_name,
    type_name: cardTypeNames.get(card.type_code) ?? card.type_code,
    subtype_name: subTypeNames.get(card.subtype_code ?? ''),
    faction_name: factionNames.get(card.faction_code ?? ''),
    faction2_name: factionNames.get(card.faction2_code ?? ''),
    faction3_name: factionNames.get(card.faction3_code ?? ''),
    encounter_name: card.encounter_code
      ? (encounterSets.get(card.encounter_code) ?? card.real_encounter_set_name ?? undefined)
      : undefined,
    flavor: pick(t?.flavor, card.real_flavor),
    slot: pick(t?.slot, card.real_slot),
    subname: pick(t?.subname, card.real_subname),
    text: pick(t?.text, card.real_text),
    traits: pick(t?.traits, card.real_traits),
    back_flavor: pick(t?.back_flavor, card.real_back_flavor),
    back_name: pick(t?.back_name, card.real_back_name),
    back_text: pick(t?.back_text, card.real_back_text),
    customization_text: pick(t?.customization_text, card.real_customization_text),
    customization_change: pick(t?.customization_change, card.real_customization_change),
    taboo_text_change: pick(t?.taboo_text_change, card.real_taboo_text_change),
    taboo_original_text: pick(t?.taboo_original_text, card.real_taboo_original_text),
    taboo_original_back_text: pick(t?.taboo_original_back_text, card.real_taboo_original_back_text),
  };
}

/** "Item. Weapon." gives "#item#,#weapon#". */
function normalizedList(text: string | null | undefined): string | undefined {
  const pieces = (text ?? '').split('.').map((piece) => piece.trim().toLowerCase());
  // The marks on both sides let a search for `#item#` match that whole entry and not a longer word
  // that contains it.
  const used = pieces.filter(Boolean).map((piece) => `#${piece}#`);
  return used.length ? used.join(',') : undefined;
}

/** The investigators to whom the card is restricted. */
function restrictedTo(restrictions: unknown): string[] {
  // Only the keys count: `{ investigator: { a: 'b' } }` gives `['a']`. Null restrictions or a null
  // `investigator` give an empty list, which `importCard` takes as unrestricted.
  const { investigator } = (restrictions ?? {}) as { investigator?: Record<string, unknown> | null };
  return Object.keys(investigator ?? {});
}

/** The data can't express that any card with charges is allowed, so this investigator's options are written out. */
const CHARGES_INVESTIGATOR_CODE = '03004';
const CHARGES_OPTIONS: ServedDeckOption[] = [
  { faction: ['mystic', 'neutral'], level: { min: 0, max: 5 } },
  { tag: ['uc'], level: { min: 0, max: 4 } },
  { uses: ['charges', 'charge'], level: { min: 0, max: 4 } },
  { trait: ['occult'], level: { min: 0, max: 0 } },
];

function deckOptions(card: ServedCard): DeckOption[] {
  if (card.code === CHARGES_INVESTIGATOR_CODE) return parseDeckOptions(CHARGES_OPTIONS);
  return parseDeckOptions(card.deck_options);
}

/**
 * "Uses (4 ammo)." captures "ammo", and "Uses (2 [per_investigator] clues)." captures "clues". The
 * amount must be digits, and the closing bracket must be followed by a full stop, or there is no
 * match.
 */
const USES = /Uses\s*\([0-9]+(?:\s\[per_investigator\])?\s(.+?)\)\./;
const ALWAYS_CHARGES_CODE = '08062';

/**
 * Lowercases the captured word and folds the singular into the plural, so that "Uses (1 charge)."
 * and "Uses (3 charges)." both store `charges`. A card without a match has no `uses`.
 */
function usesKind(card: ServedCard): string | undefined {
  if (card.code === ALWAYS_CHARGES_CODE) return 'charges';
  const kind = card.real_text?.match(USES)?.[1]?.toLowerCase();
  return kind === 'charge' ? 'charges' : kind;
}

const SEALS_WITHOUT_KEYWORD_CODE = '04014';

/** The stage of an act or agenda stands in place of its subname. */
function stageName(card: ServedCard): string | undefined {
  // Undefined makes the caller fall back to the subname; that goes for a missing or zero stage,
  // and for types other than act and agenda.
  if (!card.stage) return undefined;
  if (card.type_code === 'act') return translate`Act ${card.stage}`;
  if (card.type_code === 'agenda') return translate`Agenda ${card.stage}`;
  return undefined;
}

/**
 * Packs three independent facts into one number: 16 for a `z` code or a set status, 8 for
 * duplicates, and a kind from 0 to 4. An ordinary duplicate encounter card with a deck limit of 1
 * gives 2 + 1 + 8 = 11. A new kind must stay under 8, or it would run into the duplicate bit.
 */
function visibility(card: Pick<ImportedCard, 'code'> & Partial<ImportedCard>): number {
  const custom = card.code.startsWith('z') || card.status ? 16 : 0;
  const duplicate = card.duplicate_of_code ? 8 : 0;
  let kind = 0;
  // The order matters: these two codes get 3 even if they're hidden, and an alternate-art
  // investigator gets 4 even if hidden. Other hidden cards keep 0.
  if (card.code === RANDOM_BASIC_WEAKNESS || card.code === BODY_OF_A_YITHIAN) kind = 3;
  else if (card.altArtInvestigator) kind = 4;
  else if (!card.hidden)
    kind = (card.encounter_code ? 2 : 0) + ((card.deck_limit ?? 0) > 0 || card.bonded_name ? 1 : 0);
  return kind + duplicate + custom;
}

function status(card: ServedCard): CardStatusType | undefined {
  if (!card.official) return CardStatusType.CUSTOM;
  return card.preview ? CardStatusType.PREVIEW : undefined;
}

/** Each basic skill's icons together with the wild ones, for cards that have both. */
function effectiveSkills(card: ServedCard): Partial<Card> {
  const wild = card.skill_wild ?? 0;
  if (card.type_code === 'investigator' || wild <= 0) return {};
  return Object.fromEntries(
    BASIC_SKILLS.flatMap((skill) => {
      // With `skill_combat` 2 and `skill_wild` 1, `eskill_combat` is 3. A skill without icons of
      // its own gets no key, however many wild ones there are.
      const icons = card[`skill_${skill}`] ?? 0;
      return icons > 0 ? [[`eskill_${skill}`, icons + wild]] : [];
    }),
  );
}

/**
 * Turns null into undefined and leaves 0, false and empty strings alone, so level 0 stays distinct
 * from no level.
 */
const defined = <T>(value: T | null | undefined): T | undefined => value ?? undefined;

/**
 * Joins and normalizes the parts of each search column. `listName` and `listSubname` are what
 * lists show, which for some hidden cards come from the linked side, while the `_back` names use
 * the card's own texts.
 */
function searchTexts(
  card: ServedCard,
  texts: Texts,
  lang: string,
  listName: string,
  listSubname?: string,
  realTraits?: string,
) {
  const known = new Map<string, string>(); // in English, most texts come twice
  const normalize = (parts: (string | undefined | null)[], language: string) => {
    const text = parts.filter(Boolean).join(' ');
    const normalized = known.get(text) ?? searchNormalize(text, language);
    known.set(text, normalized);
    return normalized;
  };
  const own = (...parts: (string | undefined | null)[]) => normalize(parts, lang);
  const english = (...parts: (string | undefined | null)[]) => normalize(parts, 'en');
  return {
    s_search_name: own(listName, listSubname),
    s_search_name_back: own(texts.name, texts.subname, texts.back_name),
    s_search_game: own(texts.text, texts.traits),
    s_search_game_back: own(texts.back_text),
    s_search_flavor: own(texts.flavor),
    s_search_flavor_back: own(texts.back_flavor),
    s_search_real_name: english(card.real_name, card.real_subname),
    s_search_real_name_back: english(card.real_name, card.real_subname, card.real_back_name),
    s_search_real_game: english(card.real_text, realTraits),
  };
}

/** What needs none of its texts, and tells what the card means for others (`relations.ts`). */
export function outlineOf(card: ServedCard) {
  const placeholder = card.code === RANDOM_BASIC_WEAKNESS;
  // `spoiler` is also set when just the linked side is one. `bonded_name` is cut from the English
  // text: "Bonded (Some Card)." gives "Some Card". The plain `includes` goes first and spares
  // texts without the word the pattern search.
  const outline = {
    id: card.id,
    code: card.code,
    real_name: card.real_name,
    duplicate_of_code: defined(card.duplicate_of_code),
    status: status(card),
    taboo_set_id: defined(card.taboo_set_id),
    encounter_code: defined(card.encounter_code),
    xp: defined(card.xp),
    quantity: placeholder ? 5 : defined(card.quantity),
    deck_limit: placeholder ? 5 : defined(card.deck_limit),
    spoiler: !!(card.spoiler || card.linked_card?.spoiler),
    hidden: defined(card.hidden),
    altArtInvestigator: defined(card.alt_art_investigator),
    bonded_name: card.real_text?.includes('Bonded') ? card.real_text.match(/Bonded\s*\((.+?)\)\./)?.[1] : undefined,
  };
  // `visibility` reads fields of the finished outline, such as `status`, `deck_limit` and
  // `bonded_name`, so it has to come after them.
  return { ...outline, browse_visible: visibility(outline) };
}

export type Outline = ReturnType<typeof outlineOf>;

/** Where a card was published. */
export function originOf(card: ServedCard, packs: ImportContext['packs']) {
  const pack = packs.get(card.pack_code ?? '');
  return {
    pack_code: card.pack_code ?? '',
    pack_name: pack?.name ?? card.real_pack_name ?? undefined,
    cycle_code: pack?.cycle_code,
    cycle_name: pack?.cycle_name,
  };
}

/** Throws for a card without any name. */
export function importCard(card: ServedCard, context: ImportContext): ImportedCard {
  const served = textFields(card, context);
  if (!served.name) throw new Error(`The card ${card.code} has no name.`);
  // `replace` with a string takes out the first occurrence alone. `real_name` in the outline keeps
  // the character.
  const texts = { ...served, name: served.name.replace('\uf261', '') };
  const linked = card.linked_card ? { ...importCard(card.linked_card, context), back_linked: true } : undefined;

  // When the card is hidden and its other side isn't, lists show the other side's name, while
  // `name` keeps the card's own.
  const replaced = card.hidden && card.linked_card && !card.linked_card.hidden;
  const renderName = replaced && linked ? linked.name : texts.name;
  // In English, an act of stage 2 reads "Act 2" here even if it has a subname; the plain `subname`
  // column still holds that one.
  const renderSubname = replaced
    ? (stageName(card.linked_card as ServedCard) ?? linked?.subname)
    : (stageName(card) ?? (card.type_code === 'scenario' ? translate`Scenario` : texts.subname));

  const customizations = parseCustomizationOptions(
    card.customization_options as ServedCustomizationOption[] | null,
    texts,
  );
  // The first customization option that brings traits replaces the printed ones for searching and
  // for `real_traits_normalized`; the `real_traits` column keeps the served text.
  const realTraits = customizations?.find((option) => option.real_traits)?.real_traits ?? defined(card.real_traits);
  // The row keeps these in the order found and takes the first of a sorted copy as
  // `restrictions_investigator`: `b` and `a` give `a`. Sorting without the copy would reorder
  // `restrictions_all_investigators` as well.
  const investigators = restrictedTo(card.restrictions);
  const restricted = investigators.length > 0;
  const tags = (defined(card.tags) as string[] | undefined) ?? [];
  // A tag that only a customization option brings counts as well, so a card that can gain healing
  // is marked as healing.
  const tagged = (tag: string) => tags.includes(tag) || !!customizations?.some((option) => option.tags?.includes(tag));
  const text = card.real_text ?? '';
  const typeHeader = typeSortHeader(card, restricted);
  const factionHeader = factionSortHeader(card, texts, restricted);
  // Packs sort by cycle, then by position: cycle 3 and position 4 give 3 * 200 + 4 = 604. Packs of
  // the `investigator` cycle all add 0 and so share one number. Positions have to stay below 200
  // to keep the cycles apart.
  const pack = context.packs.get(card.pack_code ?? '');
  const enemy = card.type_code === 'enemy';

  // `firstName` is cut at the first space for investigators and loses its quotes: `"Ash" Reed`
  // gives `Ash`. Other cards, and investigators with a single word, keep the name as `textFields`
  // gave it.
  return {
    name: texts.name,
    renderName,
    gender: defined(card.gender),
    type_code: card.type_code,
    alternate_of_code: defined(card.alternate_of_code),
    alternate_required_code: defined(card.alternate_required_code),
    taboo_placeholder: defined(card.taboo_placeholder),
    taboo_text_change: texts.taboo_text_change,
    taboo_original_text: texts.taboo_original_text,
    taboo_original_back_text: texts.taboo_original_back_text,
    type_name: texts.type_name,
    subtype_code: defined(card.subtype_code),
    subtype_name: texts.subtype_name,
    slot: texts.slot,
    real_slot: defined(card.real_slot),
    faction_code: defined(card.faction_code),
    faction_name: texts.faction_name,
    faction2_code: defined(card.faction2_code),
    faction2_name: texts.faction2_name,
    faction3_code: defined(card.faction3_code),
    faction3_name: texts.faction3_name,
    position: defined(card.position),
    enemy_damage: enemy ? (card.enemy_damage ?? 0) : undefined,
    enemy_horror: enemy ? (card.enemy_horror ?? 0) : undefined,
    enemy_fight: defined(card.enemy_fight),
    enemy_evade: defined(card.enemy_evade),
    encounter_name: texts.encounter_name,
    encounter_position: defined(card.encounter_position),
    exceptional: defined(card.exceptional),
    extra_xp: defined(card.taboo_xp),
    victory: defined(card.victory),
    vengeance: defined(card.vengeance),
    renderSubname,
    subname: texts.subname,
    firstName:
      card.type_code === 'investigator' && served.name.includes(' ')
        ? served.name.slice(0, served.name.indexOf(' ')).replaceAll('"', '')
        : served.name,
    illustrator: defined(card.illustrator),
    text: texts.text,
    flavor: texts.flavor,
    cost: defined(card.cost),
    real_text: defined(card.real_text),
    tags: defined(card.tags) as string[] | undefined,
    back_name: texts.back_name,
    back_text: texts.back_text,
    back_flavor: texts.back_flavor,
    advanced: text.includes('Advanced.'),
    stage: defined(card.stage),
    clues: defined(card.clues),
    shroud: defined(card.shroud),
    clues_fixed: defined(card.clues_fixed),
    doom: defined(card.doom),
    health: defined(card.health),
    health_per_investigator: defined(card.health_per_investigator),
    sanity: defined(card.sanity),
    traits: texts.traits,
    real_traits: defined(card.real_traits),
    is_unique: defined(card.is_unique),
    exile: defined(card.exile),
    myriad: text.includes('Myriad.'),
    permanent: !!card.permanent,
    double_sided: defined(card.double_sided),
    imageurl: defined(card.imageurl),
    backimageurl: defined(card.backimageurl),
    skill_willpower: defined(card.skill_willpower),
    skill_intellect: defined(card.skill_intellect),
    skill_combat: defined(card.skill_combat),
    skill_agility: defined(card.skill_agility),
    skill_wild: defined(card.skill_wild),
    restrictions_all_investigators: restricted ? investigators : undefined,
    restrictions_investigator: restricted ? [...investigators].sort()[0] : undefined,
    has_restrictions: restricted,
    deck_requirements: card.deck_requirements ? parseDeckRequirement(card.deck_requirements) : undefined,
    deck_options: deckOptions(card),
    side_deck_requirements: card.side_deck_requirements ? parseDeckRequirement(card.side_deck_requirements) : undefined,
    side_deck_options: card.side_deck_options ? parseDeckOptions(card.side_deck_options) : undefined,
    customization_options: customizations,
    linked_card: linked,
    traits_normalized: normalizedList(texts.traits),
    real_traits_normalized: normalizedList(realTraits),
    slots_normalized: normalizedList(texts.slot),
    real_slots_normalized: normalizedList(card.real_slot),
    removable_slot: !!customizations?.some((option) => option.choice === 'remove_slot'),
    uses: usesKind(card),
    seal: /Seal \(.+\)\./.test(text) || card.code === SEALS_WITHOUT_KEYWORD_CODE,
    heals_horror: tagged('hh'),
    heals_damage: tagged('hd'),
    sort_by_type: context.typeOrder.indexOf(typeHeader),
    sort_by_type_header: typeHeader,
    sort_by_faction: context.factionOrder.indexOf(factionHeader),
    sort_by_faction_header: factionHeader,
    sort_by_encounter_set_header: texts.encounter_name ?? linked?.encounter_name ?? translate`N/A`,
    sort_by_pack: pack ? pack.cycle_position * 200 + (pack.cycle_code === 'investigator' ? 0 : pack.position) : -1,
    sort_by_cycle: pack?.cycle_position ?? 0,
    sort_by_slot: slotPosition(card),
    mythos_card: !!(card.encounter_code || card.linked_card?.encounter_code),
    // at the end: a record that begins with them would be made anew for every few fields
    ...(context.outlines?.get(card) ?? outlineOf(card)),
    ...originOf(card, context.packs),
    ...searchTexts(card, texts, context.lang, renderName, renderSubname, realTraits),
    ...effectiveSkills(card),
  };
}
