/*
 * Builds the table of investigators by card code, with texts in English and German and the rules
 * for their decks. A character with more than one version keeps name, faction, traits, stats and
 * text in a shared object, which those entries spread before they add pack, subtitle, cards and
 * options of their own. The helpers upTo, own and fewOthers make the options by class and level,
 * and parallelOf ties a version to its partner. Packs, cards and alternates are plain strings, so
 * the compiler doesn't notice a mistyped code.
 */
import type { Row } from '../graphql/tables';
import type { Text } from './words';

/** A deck-building option as the backend serves it. */
type Option = Record<string, unknown>;

/**
 * Optional members are left out, not set to null, where they don't apply. A shared object such as
 * tessa is checked against Partial<Investigator>; the full set of members is demanded once an
 * entry is complete.
 */
export interface Investigator {
  /**
   * Code of a pack, not of its cycle: 08010 has 'eoep', which packs.ts lists below the cycle eoe.
   */
  pack: string;
  /**
   * One of CLASSES or 'neutral'. The options don't derive from it: own() is given the class a
   * second time, so a change here needs the same change there.
   */
  faction: string;
  /**
   * One string for both languages, unlike subname and text.
   */
  name: string;
  subname: Text;
  /**
   * English words, each closed by a full stop: 'Sorcerer. Occult.' in 03004. Options write traits
   * in lower case without the stop, as in trait: ['occult'].
   */
  traits: string;
  /** Willpower, intellect, combat, agility, health, sanity. */
  stats: [number, number, number, number, number, number];
  /**
   * The ability comes first and the [elder_sign] line after a line break. Marks in single brackets
   * are the same in both languages, while a trait in double brackets is translated: [[Insight]]
   * becomes [[Einsicht]] in 05002.
   */
  text: Text;
  /** What the deck must hold besides a random basic weakness. */
  cards: string[];
  /** What may stand in for one of these cards. */
  alternates?: Record<string, string>;
  /**
   * Given as 35 in 03006 and as 40 in 05002 and 89001. 06002 leaves it out and offers 30, 40 or 50
   * through deck_size_select, whose values are strings.
   */
  size?: number;
  /**
   * An option picks cards by faction, trait or tag within a level range and may cap them with
   * limit or demand a spread with atleast. Those with option_select, faction_select or
   * deck_size_select leave a decision to the player and carry a name for it.
   */
  options: Option[];
  /**
   * Further columns of the card. Entries that spread a shared object give the gender here again,
   * because a spread replaces fields as a whole and doesn't merge two of them.
   */
  fields?: Row;
}

/**
 * Neutral isn't among them: fewOthers('rogue', 'Rogue') filters the list down to guardian, seeker,
 * mystic and survivor, so neutral cards don't fall under its limit of 5. It is also why 03006 and
 * 89001 need a separate upTo for neutral.
 */
const CLASSES = ['guardian', 'seeker', 'rogue', 'mystic', 'survivor'];
/**
 * Both ends of the range count, so upTo(0, 'survivor') stands for level 0 alone. upTo(2, 'seeker')
 * gives { faction: ['seeker'], level: { min: 0, max: 2 } }. Each call makes a new object, which an
 * entry can spread and extend with limit, tag or error without touching another investigator's
 * option.
 */
const upTo = (max: number, ...faction: string[]): Option => ({ faction, level: { min: 0, max } });
/**
 * own('guardian') covers levels 0 to 5 of guardian and neutral in a single option. Where the
 * levels stop lower, as in 03006, the entry calls upTo directly.
 */
const own = (faction: string) => upTo(5, faction, 'neutral');
/** Five cards of any other class; the error is one that the app translates. */
const fewOthers = (faction: string, name: string): Option => ({
  faction: CLASSES.filter((other) => other !== faction),
  level: { min: 0, max: 0 },
  limit: 5,
  error: `You cannot have more than 5 cards that are not ${name} or Neutral`,
});

/**
 * Reaches 01001, 90024 and 98001 through tessa, so new wording changes all three. The bonus has no
 * cap: 3 clues at the location make +3, none makes +0.
 */
const TESSA: Text = [
  '[reaction] When an enemy comes to your location: exhaust one of your assets and draw 1 card. (Once each round.)\n[elder_sign] effect: +1 for each clue at your location.',
  '[reaction] Wenn ein Gegner an deinen Ort kommt: Erschöpfe einen deiner Vorteile und ziehe 1 Karte. (Einmal pro Runde.)\n[elder_sign]-Effekt: +1 für jeden Hinweis an deinem Ort.',
];
/**
 * Reaches 01003 and 90008 through mika. With 2 resources owed, a card of cost 3 takes 1 resource
 * at once.
 */
const MIKA: Text = [
  '[reaction] When you pay for a card: owe up to 2 of its resources until your next turn begins.\n[elder_sign] effect: +2. You owe nothing any more.',
  '[reaction] Wenn du eine Karte bezahlst: Bleibe bis zu 2 ihrer Ressourcen schuldig, bis dein nächster Zug beginnt.\n[elder_sign]-Effekt: +2. Du bist nichts mehr schuldig.',
];
const ILSE: Text = [
  '[fast]: Name a chaos token. If it is drawn this turn, take 2 resources. (Once each round.)\n[elder_sign] effect: +1. Name another token.',
  '[fast]: Nenne einen Chaosmarker. Wird er in diesem Zug gezogen, nimm 2 Ressourcen. (Einmal pro Runde.)\n[elder_sign]-Effekt: +1. Nenne einen weiteren Marker.',
];
/**
 * Reaches 01005 and 90037 through pim. The two bonuses are alternatives and don't add up: with no
 * enemy at the location it is +3, not +4.
 */
const PIM: Text = [
  '[fast]: Hide until your next turn: enemies leave you alone, and you leave them alone. (Once each game.)\n[elder_sign] effect: +1, or +3 if no enemy is at your location.',
  '[fast]: Verstecke dich bis zu deinem nächsten Zug: Gegner lassen dich in Ruhe und du sie. (Einmal pro Spiel.)\n[elder_sign]-Effekt: +1, oder +3, wenn kein Gegner an deinem Ort ist.',
];
/**
 * Reaches 02004 and 90049 through jorun. 3 doom in play give +3, 6 give +4. Both languages state
 * the cap, so a new value has to be entered twice.
 */
const JORUN: Text = [
  '[reaction] When doom is placed on the agenda: heal 1 horror from an investigator. (Once each round.)\n[elder_sign] effect: +1 for each doom in play, at most +4.',
  '[reaction] Wenn Verderben auf die Agenda gelegt wird: Heile 1 Horror von einem Ermittler. (Einmal pro Runde.)\n[elder_sign]-Effekt: +1 für jedes Verderben im Spiel, höchstens +4.',
];

/**
 * The satisfies clause checks these members without demanding the missing ones, and it makes the
 * compiler infer stats as a tuple of six; as a plain number[] the entries couldn't take it. They
 * spread this object first, so a member that they name themselves wins over the one here.
 */
const tessa = {
  name: 'Tessa Varn',
  faction: 'guardian',
  traits: 'Police.',
  stats: [3, 3, 4, 2, 9, 5],
  text: TESSA,
} satisfies Partial<Investigator>;
/**
 * Its two entries differ in their second option: 01003 adds guardian cards up to level 2, 90008
 * cards with the trait fortune or gambit up to level 3.
 */
const mika = {
  name: 'Mika Dorn',
  faction: 'rogue',
  traits: 'Criminal.',
  stats: [2, 3, 3, 4, 8, 6],
  text: MIKA,
} satisfies Partial<Investigator>;
/**
 * 90017 offers two choices that are both called 'Class Choice', so the ids first_class and
 * second_class tell them apart. The first goes up to level 2, the second up to level 1.
 */
const ilse = {
  name: 'Ilse Quern',
  faction: 'mystic',
  traits: 'Sorcerer.',
  stats: [5, 2, 2, 3, 6, 8],
  text: ILSE,
} satisfies Partial<Investigator>;
/**
 * 90037 also picks cards by the tag 'se' up to level 3. The seal mark in phrases.ts sets that tag,
 * so the two spellings must stay the same.
 */
const pim = {
  name: 'Pim Arlow',
  faction: 'survivor',
  traits: 'Wayfarer.',
  stats: [4, 3, 1, 4, 7, 7],
  text: PIM,
} satisfies Partial<Investigator>;
/**
 * The deck options of 02004 and 90049 are the same. 90049 adds a side deck of size 10 in its
 * fields, where card 90053 is entered as key and value alike.
 */
const jorun = {
  name: 'Jorun Vey',
  faction: 'mystic',
  traits: 'Performer.',
  stats: [4, 3, 3, 2, 7, 8],
  text: JORUN,
} satisfies Partial<Investigator>;

/** A parallel version stands beside the investigator whose cards it shares: decks choose between their sides. */
const parallelOf = (code: string): Row => ({ alternate_of_code: code, alt_art_investigator: true });

/**
 * The codes are quoted to keep their leading zeros. Loops don't follow the order written here:
 * JavaScript lists keys such as '60101' and '90008' first, in ascending order, then '01001' and
 * the others with a leading zero or letters as they were added. Code that needs an order has to
 * sort. A parallel version repeats the cards of its partner, so a change to one list belongs in
 * the other too.
 */
export const INVESTIGATORS: Record<string, Investigator> = {
  '01001': {
    ...tessa,
    pack: 'core',
    subname: ['The Night Porter', 'Die Nachtportierin'],
    cards: ['01006', '01007'],
    alternates: { '01006': '98002', '01007': '98003' },
    options: [own('guardian'), upTo(2, 'seeker')],
    fields: { gender: 'f' },
  },
  '01002': {
    pack: 'core',
    faction: 'seeker',
    name: 'Osric Hale',
    subname: ['The Map Mender', 'Der Kartenflicker'],
    traits: 'Miskatonic.',
    stats: [3, 5, 2, 2, 5, 9],
    text: [
      '[fast]: Move 1 clue between two neighbouring locations. (Once each round.)\n[elder_sign] effect: +1. Move 1 more clue.',
      '[fast]: Verschiebe 1 Hinweis zwischen zwei benachbarten Orten. (Einmal pro Runde.)\n[elder_sign]-Effekt: +1. Verschiebe 1 weiteren Hinweis.',
    ],
    cards: ['01008', '01009'],
    options: [own('seeker'), upTo(2, 'mystic')],
    fields: { gender: 'm' },
  },
  '01003': {
    ...mika,
    pack: 'core',
    subname: ['The Ferry Thief', 'Dieb auf der Fähre'],
    cards: ['01010', '01011'],
    options: [own('rogue'), upTo(2, 'guardian')],
    fields: { gender: 'nb' },
  },
  '01004': {
    ...ilse,
    pack: 'core',
    subname: ['The Salt Reader', 'Die Salzleserin'],
    cards: ['01012', '01013'],
    options: [own('mystic'), upTo(2, 'survivor')],
    fields: { gender: 'f' },
  },
  '01005': {
    ...pim,
    pack: 'core',
    subname: ['The Stowaway', 'Der blinde Passagier'],
    cards: ['01014', '01015'],
    options: [own('survivor'), upTo(2, 'rogue')],
    fields: { gender: 'm' },
  },
  '02003': {
    pack: 'dwl',
    faction: 'rogue',
    name: '"Dice" Calloway',
    subname: ['The Bookmaker', 'Der Buchmacher'],
    traits: 'Criminal. Gambler.',
    stats: [1, 4, 3, 4, 8, 6],
    text: [
      'You may bet resources on your own tests.\n[elder_sign] effect: +2. If you succeed, your bet is paid back.',
      'Du darfst Ressourcen auf deine eigenen Proben setzen.\n[elder_sign]-Effekt: +2. Bei Erfolg erhältst du deinen Einsatz zurück.',
    ],
    cards: ['02010', '02011'],
    options: [own('rogue'), fewOthers('rogue', 'Rogue')],
    fields: { gender: 'm' },
  },
  '02004': {
    ...jorun,
    pack: 'dwl',
    subname: ['The Last Bell Ringer', 'Der letzte Glöckner'],
    cards: ['02012', '02013'],
    options: [own('mystic'), fewOthers('mystic', 'Mystic')],
    fields: { gender: 'm' },
  },
  '02005': {
    pack: 'dwl',
    faction: 'survivor',
    name: 'Wilma Oakes',
    subname: ['The Ragpicker', 'Die Lumpensammlerin'],
    traits: 'Drifter.',
    stats: [2, 2, 3, 5, 6, 8],
    text: [
      '[action]: Trade 2 cards of your hand for the bottom card of your discard pile.\n[elder_sign] effect: +2.',
      '[action]: Tausche 2 Handkarten gegen die unterste Karte deines Ablagestapels.\n[elder_sign]-Effekt: +2.',
    ],
    cards: ['02014', '02015'],
    options: [own('survivor'), fewOthers('survivor', 'Survivor')],
    fields: { gender: 'f' },
  },
  '03004': {
    pack: 'ptc',
    faction: 'mystic',
    name: 'Corin Ash',
    subname: ['The Candle Eater', 'Der Kerzenfresser'],
    traits: 'Sorcerer. Occult.',
    stats: [5, 2, 3, 2, 6, 8],
    text: [
      '[fast]: Burn 1 charge of an asset to see in the dark: ignore your location until the round ends.\n[elder_sign] effect: +1 for each asset with charges.',
      '[fast]: Verbrenne 1 Ladung eines Vorteils, um im Dunkeln zu sehen: Ignoriere deinen Ort bis zum Ende der Runde.\n[elder_sign]-Effekt: +1 für jeden Vorteil mit Ladungen.',
    ],
    cards: ['03014', '03015'],
    options: [own('mystic'), { trait: ['occult'], level: { min: 0, max: 0 } }],
    fields: { gender: 'm' },
  },
  '03006': {
    pack: 'ptc',
    faction: 'neutral',
    name: 'Lio Marchetti',
    subname: ['The Man of Many Parts', 'Der Mann der vielen Rollen'],
    traits: 'Performer.',
    stats: [3, 3, 3, 3, 6, 6],
    text: [
      '[action]: Take an asset back into your hand and play one of another class at no cost.\n[elder_sign] effect: +1 for each class among your assets.',
      '[action]: Nimm einen Vorteil auf die Hand zurück und spiele einen einer anderen Klasse kostenlos.\n[elder_sign]-Effekt: +1 für jede Klasse unter deinen Vorteilen.',
    ],
    cards: ['03018', '03019'],
    size: 35,
    options: [
      {
        ...upTo(3, ...CLASSES),
        atleast: { factions: 3, min: 7 },
        error: 'You must have at least 7 cards from 3 different factions',
      },
      upTo(3, 'neutral'),
    ],
    fields: { gender: 'm' },
  },
  '04005': {
    pack: 'tfa',
    faction: 'survivor',
    name: 'Asa Thorne',
    subname: ['The River Guide', 'Die Flussführerin'],
    traits: 'Wayfarer.',
    stats: [3, 3, 3, 3, 8, 6],
    text: [
      'You never lose your way: ignore costs of moving.\n[elder_sign] effect: +1, or +3 outdoors.',
      'Du verläufst dich nie: Ignoriere Kosten für Bewegung.\n[elder_sign]-Effekt: +1, im Freien +3.',
    ],
    cards: ['04014', '04015'],
    options: [
      own('survivor'),
      {
        name: 'Trait Choice',
        option_select: [
          { id: 'blessed', name: 'Blessed', trait: ['blessed'], level: { min: 0, max: 3 } },
          { id: 'cursed', name: 'Cursed', trait: ['cursed'], level: { min: 0, max: 3 } },
          { id: 'both', name: 'Blessed and Cursed', trait: ['blessed', 'cursed'], level: { min: 0, max: 1 } },
        ],
      },
    ],
    fields: { gender: 'f' },
  },
  '05002': {
    pack: 'tcu',
    faction: 'seeker',
    name: 'Dariusz Penn',
    subname: ['The Case Keeper', 'Der Hüter der Fälle'],
    traits: 'Detective.',
    stats: [2, 4, 4, 2, 8, 6],
    text: [
      'Your first [[Insight]] event each round costs 1 resource less.\n[elder_sign] effect: +1. Put an [[Insight]] event from your discard pile under your deck.',
      'Dein erstes [[Einsicht]]-Ereignis jeder Runde kostet 1 Ressource weniger.\n[elder_sign]-Effekt: +1. Lege ein [[Einsicht]]-Ereignis aus deinem Ablagestapel unter dein Deck.',
    ],
    cards: ['05013', '05014'],
    size: 40,
    options: [own('seeker'), upTo(2, 'guardian')],
    fields: { gender: 'm' },
  },
  '06002': {
    pack: 'tde',
    faction: 'seeker',
    name: 'Maud Fenwick',
    subname: ['The Cataloguer', 'Die Katalogisiererin'],
    traits: 'Assistant. Scholar.',
    stats: [3, 5, 1, 3, 6, 8],
    text: [
      '[reaction] After a deck is shuffled: look at its bottom card. (Once each round.)\n[elder_sign] effect: +1. Shuffle your deck.',
      '[reaction] Nachdem ein Deck gemischt wurde: Sieh dir seine unterste Karte an. (Einmal pro Runde.)\n[elder_sign]-Effekt: +1. Mische dein Deck.',
    ],
    cards: ['06008', '06009'],
    options: [
      own('seeker'),
      {
        name: 'Secondary Class',
        faction_select: ['mystic', 'rogue', 'survivor'],
        level: { min: 0, max: 1 },
        limit: 10,
      },
      { name: 'Deck Size', deck_size_select: ['30', '40', '50'] },
    ],
    fields: { gender: 'f' },
  },
  '08010': {
    pack: 'eoep',
    faction: 'guardian',
    name: 'Noor Sandoval',
    subname: ['The Pupil of Four Masters', 'Die Schülerin der vier Meister'],
    traits: 'Chosen. Disciplined.',
    stats: [2, 2, 4, 4, 7, 7],
    text: [
      'When your turn begins, choose the discipline that you follow; the others rest.\n[elder_sign] effect: +2. You may follow another discipline.',
      'Wenn dein Zug beginnt, wähle die Disziplin, der du folgst; die anderen ruhen.\n[elder_sign]-Effekt: +2. Du darfst einer anderen Disziplin folgen.',
    ],
    cards: ['08015'],
    options: [own('guardian'), { ...upTo(3, 'mystic'), limit: 10 }],
    fields: { gender: 'f' },
  },
  '60101': {
    pack: 'nat',
    faction: 'guardian',
    name: 'Bram Tolliver',
    subname: ['The Canal Champion', 'Der Champion vom Kanal'],
    traits: 'Sportsman.',
    stats: [3, 2, 5, 2, 9, 5],
    text: [
      'The first event that you play in a fight each round comes back to your hand.\n[elder_sign] effect: +1, or +3 in a fight.',
      'Das erste Ereignis, das du jede Runde in einem Kampf spielst, kommt auf deine Hand zurück.\n[elder_sign]-Effekt: +1, in einem Kampf +3.',
    ],
    cards: ['60102', '60103', '60104'],
    options: [
      own('guardian'),
      { ...upTo(0, 'survivor'), limit: 5, error: 'You cannot have more than 5 level 0 Survivor cards' },
    ],
    fields: { gender: 'm' },
  },
  '89001': {
    pack: 'books',
    faction: 'neutral',
    name: 'Subject Eleven',
    subname: ['The Returned Child', 'Das zurückgekehrte Kind'],
    traits: 'Clairvoyant.',
    stats: [2, 2, 2, 2, 5, 5],
    text: [
      'Your deck holds cards of every class.\n[elder_sign] effect: +1 for each card of your hand that shares its class with no other.',
      'Dein Deck enthält Karten jeder Klasse.\n[elder_sign]-Effekt: +1 für jede Handkarte, die ihre Klasse mit keiner anderen teilt.',
    ],
    cards: ['89002', '89003'],
    size: 40,
    options: [
      {
        ...upTo(2, ...CLASSES),
        atleast: { factions: 5, min: 7 },
        error: 'You must have at least 7 cards from each class',
      },
      upTo(5, 'neutral'),
    ],
    fields: { gender: 'f' },
  },
  '90024': {
    ...tessa,
    pack: 'btb',
    subname: ['The Night Porter', 'Die Nachtportierin'],
    cards: ['01006', '01007'],
    options: [own('guardian'), { trait: ['insight', 'tactic'], level: { min: 0, max: 1 }, limit: 10 }],
    fields: { gender: 'f', ...parallelOf('01001') },
  },
  '90008': {
    ...mika,
    pack: 'aon',
    subname: ['The Ferry Thief', 'Dieb auf der Fähre'],
    cards: ['01010', '01011'],
    options: [own('rogue'), { trait: ['fortune', 'gambit'], level: { min: 0, max: 3 } }],
    fields: { gender: 'nb', ...parallelOf('01003') },
  },
  '90017': {
    ...ilse,
    pack: 'bad',
    subname: ['The Salt Reader', 'Die Salzleserin'],
    cards: ['01012', '01013'],
    options: [
      own('mystic'),
      { id: 'first_class', name: 'Class Choice', faction_select: ['guardian', 'seeker'], level: { min: 0, max: 2 } },
      { id: 'second_class', name: 'Class Choice', faction_select: ['rogue', 'survivor'], level: { min: 0, max: 1 } },
    ],
    fields: { gender: 'f', ...parallelOf('01004') },
  },
  '90037': {
    ...pim,
    pack: 'rtr',
    subname: ['The Stowaway', 'Der blinde Passagier'],
    cards: ['01014', '01015'],
    options: [own('survivor'), { tag: ['se'], level: { min: 0, max: 3 } }, upTo(2, 'mystic')],
    fields: { gender: 'm', ...parallelOf('01005') },
  },
  '90049': {
    ...jorun,
    pack: 'ltr',
    subname: ['The Last Bell Ringer', 'Der letzte Glöckner'],
    cards: ['02012', '02013'],
    options: [own('mystic'), fewOthers('mystic', 'Mystic')],
    fields: {
      gender: 'm',
      ...parallelOf('02004'),
      side_deck_requirements: { size: 10, card: { '90053': { '90053': '90053' } } },
      side_deck_options: [{ trait: ['spirit', 'geist', 'omen', 'ally'], level: { min: 0, max: 5 } }],
    },
  },
  '98001': {
    ...tessa,
    pack: 'books',
    subname: ['The Night Porter', 'Die Nachtportierin'],
    cards: ['01006', '01007'],
    options: [own('guardian'), upTo(2, 'seeker')],
    fields: { gender: 'f', ...parallelOf('01001') },
  },
  zci_00001: {
    pack: 'zcu',
    faction: 'neutral',
    name: 'The Tenant of Room Nine',
    subname: ['Never Checked Out', 'Nie abgereist'],
    traits: 'Lunatic.',
    stats: [4, 4, 1, 1, 9, 3],
    text: [
      'Weaknesses that you draw are also company.\n[elder_sign] effect: +1 for each weakness you know.',
      'Schwächen, die du ziehst, sind auch Gesellschaft.\n[elder_sign]-Effekt: +1 für jede Schwäche, die du kennst.',
    ],
    cards: ['zci_00005', 'zci_00006'],
    options: [upTo(5, 'neutral'), { ...upTo(2, ...CLASSES) }, { ...upTo(5, ...CLASSES), tag: ['the_insane'] }],
    fields: { gender: 'nb' },
  },
};
