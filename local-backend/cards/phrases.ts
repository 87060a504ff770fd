/**
 * What the marks of the card tables stand for: fields of the card, and lines of its text in English and German.
 * A mark is a name and its values, such as "uses:4:ammo".
 */
import type { Row } from '../graphql/tables';
import { type Text, TRAITS } from './words';

/**
 * What a single mark adds to a card. A mark that sets nothing but columns leaves the texts out.
 */
export interface Mark {
  /**
   * Several marks write the same column: tags comes from tag, uses, seal and heal, deck_limit from
   * limit, exceptional and myriad. What a card with two of them ends up with depends on how they
   * are merged.
   */
  fields?: Row;
  text?: Text;
  back?: Text;
}

/**
 * German names for the kinds in uses. English needs no table, as the key itself is the word; a
 * kind that isn't listed appears untranslated in the German line.
 */
const KINDS: Record<string, string> = {
  ammo: 'Munition',
  charges: 'Ladungen',
  secrets: 'Geheimnisse',
  supplies: 'Vorräte',
  resources: 'Ressourcen',
  offerings: 'Gaben',
};
/**
 * The German sentences of bite decline for a masculine noun ("1 weiteren Schaden"), so another
 * word added here has to be masculine too.
 */
const NAMED: Record<string, Text> = {
  damage: ['damage', 'Schaden'],
  horror: ['horror', 'Horror'],
};
const named = (word: string): Text => NAMED[word] ?? [word, word];

/** A keyword that also sets the field of the same name. */
const keyword = (field: string, english: string, german: string) => (): Mark => ({
  fields: { [field]: true },
  text: [`${english}.`, `${german}.`],
});
/** "1 card" or "2 cards". */
const some = (count: string, one: string, more: string) => `${count} ${count === '1' ? one : more}`;
/** " plus 2", or nothing for 0. */
const bonus = (count: string) => (count === '0' ? '' : ` plus ${count}`);
/**
 * The function it returns ignores any values that the mark carries.
 */
const words = (english: string, german: string) => (): Mark => ({ text: [english, german] });
/**
 * Values go to columns by position, and "-" or a missing value leaves its column unset:
 * "foe:3:-:2" gives enemy_fight 3 and enemy_evade 2 without health. A "0" is kept as the number 0,
 * because it is tested while it is still a non-empty string. Values beyond the last column are
 * dropped.
 */
const numbers =
  (...columns: string[]) =>
  (...values: string[]): Mark => ({
    fields: Object.fromEntries(
      columns.flatMap((column, at) => (values[at] && values[at] !== '-' ? [[column, Number(values[at])]] : [])),
    ),
  });
const flag = (column: string) => (): Mark => ({ fields: { [column]: true } });

/**
 * The key is the name of the mark, and the function takes its values as strings: "uses:4:ammo"
 * becomes uses('4', 'ammo'). Counts therefore have defaults such as '1' and are compared as text.
 * Codes in braces, tokens in brackets and traits in double brackets stay in the text as marks.
 */
export const MARKS: Record<string, (...values: string[]) => Mark> = {
  // Fields only
  hp: numbers('health', 'sanity'),
  foe: numbers('enemy_fight', 'health', 'enemy_evade', 'enemy_damage', 'enemy_horror'),
  place: numbers('shroud', 'clues'),
  doom: numbers('doom'),
  clues: numbers('clues'),
  stage: numbers('stage'),
  victory: numbers('victory'),
  vengeance: numbers('vengeance'),
  limit: numbers('deck_limit'),
  quantity: numbers('quantity'),
  each: flag('health_per_investigator'),
  fixed: flag('clues_fixed'),
  hidden: flag('hidden'),
  preview: flag('preview'),
  spoiler: flag('spoiler'),
  tag: (...tags) => ({ fields: { tags } }),
  // Each code is key and value at once: "only:01001" gives { investigator: { '01001': '01001' } }.
  // Cards with restrictions are left out as sources in manyCards.ts.
  only: (...codes) => ({
    fields: { restrictions: { investigator: Object.fromEntries(codes.map((code) => [code, code])) } },
  }),
  slot: (slot) => ({ fields: { real_slot: slot } }),
  cost: numbers('cost'),
  faction: (faction_code) => ({ fields: { faction_code } }),
  // Sets the faction as well, so a card with this mark needs no faction mark beside it.
  weakness: () => ({ fields: { faction_code: 'neutral', subtype_code: 'weakness' } }),
  /** The other side is a card of its own. */
  back: (back_link_id) => ({ fields: { back_link_id } }),
  insteadOf: (code) => ({ fields: { alternate_required_code: code } }),

  // Keywords
  permanent: keyword('permanent', 'Permanent', 'Permanent'),
  exceptional: () => ({ fields: { exceptional: true, deck_limit: 1 }, text: ['Exceptional.', 'Außergewöhnlich.'] }),
  exile: () => ({
    fields: { exile: true },
    text: ['Exile this card once its effect is done.', 'Verbanne diese Karte, sobald ihr Effekt abgehandelt ist.'],
  }),
  // Limit and quantity go together: the three copies that a deck may hold are also the number
  // supplied.
  myriad: () => ({ fields: { myriad: true, deck_limit: 3, quantity: 3 }, text: ['Myriad.', 'Myriade.'] }),
  advanced: words('Advanced.', 'Fortgeschritten.'),
  fast: words('Fast.', 'Schnell.'),
  hunter: words('Hunter.', 'Jäger.'),
  retaliate: words('Retaliate.', 'Vergeltung.'),
  aloof: words('Aloof.', 'Scheu.'),
  massive: words('Massive.', 'Massiv.'),
  peril: words('Peril.', 'Gefahr.'),
  surge: words('Surge.', 'Nachschub.'),
  // Charges alone add a tag; for other kinds the spread of false adds nothing. "uses:4:ammo" reads
  // "Uses (4 ammo)." and "Anwendungen (4 Munition).".
  uses: (count, kind = '') => ({
    ...(kind === 'charges' && { fields: { tags: ['uc'] } }),
    text: [`Uses (${count} ${kind}).`, `Anwendungen (${count} ${KINDS[kind] ?? kind}).`],
  }),
  // The inner braces insert the code and the outer ones stay: "bonded:01020" gives "Bonded
  // ({01020}).".
  bonded: (code) => ({ text: [`Bonded ({${code}}).`, `Verbunden ({${code}}).`] }),
  brings: (code) => ({
    text: [
      `When you play this card, shuffle {${code}} into your deck.`,
      `Wenn du diese Karte spielst, mische {${code}} in dein Deck.`,
    ],
  }),
  // The option of investigator 90037 asks for this tag, so it must be the same in
  // investigators.ts.
  seal: (token) => ({
    fields: { tags: ['se'] },
    text: [`Seal ([${token}]).`, `Versiegeln ([${token}]).`],
  }),

  // What cards do
  shoot: (plus) => ({
    text: [
      `[action] Spend 1 ammo: <b>Fight.</b> Add ${plus} to your [combat]. A hit deals 1 extra damage.`,
      `[action] Gib 1 Munition aus: <b>Kampf.</b> Addiere ${plus} zu deiner [combat]. Ein Treffer verursacht 1 Schaden mehr.`,
    ],
  }),
  strike: (plus) => ({
    text: [
      `[action]: <b>Fight.</b> Add ${plus} to your [combat].`,
      `[action]: <b>Kampf.</b> Addiere ${plus} zu deiner [combat].`,
    ],
  }),
  // "cast:2" reads "[willpower] plus 2", while "cast:0" drops the addition, which strike and shoot
  // would print as "Add 0".
  cast: (plus) => ({
    text: [
      `[action] Spend 1 charge: <b>Fight.</b> Use your [willpower]${bonus(plus)} in place of your [combat].`,
      `[action] Gib 1 Ladung aus: <b>Kampf.</b> Verwende deine [willpower]${bonus(plus)} anstelle deiner [combat].`,
    ],
  }),
  scry: (plus) => ({
    text: [
      `[action] Spend 1 charge: <b>Investigate.</b> Use your [willpower]${bonus(plus)} in place of your [intellect].`,
      `[action] Gib 1 Ladung aus: <b>Ermitteln.</b> Verwende deine [willpower]${bonus(plus)} anstelle deiner [intellect].`,
    ],
  }),
  // The value is written without a minus sign, since the sentence already says "lower".
  look: (less) => ({
    text: [
      `[action]: <b>Investigate.</b> Treat the shroud of this place as ${less} lower.`,
      `[action]: <b>Ermitteln.</b> Der Schleier dieses Ortes gilt als um ${less} niedriger.`,
    ],
  }),
  slip: (plus) => ({
    text: [
      `[action]: <b>Evade.</b> Add ${plus} to your [agility].`,
      `[action]: <b>Entkommen.</b> Addiere ${plus} zu deiner [agility].`,
    ],
  }),
  plus: (skill, count = '1') => ({
    text: [`Your [${skill}] is ${count} higher.`, `Deine [${skill}] ist um ${count} höher.`],
  }),
  pay: (skill) => ({
    text: [
      `[fast] Pay 1 resource: add 1 to your [${skill}] until the test ends.`,
      `[fast] Bezahle 1 Ressource: Addiere 1 zu deiner [${skill}], bis die Probe endet.`,
    ],
  }),
  // "draw" alone reads "1 card" and "draw:2" reads "2 cards"; only the exact text '1' takes the
  // singular.
  draw: (count = '1') => ({
    text: [
      `Draw ${some(count, 'card', 'cards')} from the bottom of your deck.`,
      `Ziehe ${some(count, 'Karte', 'Karten')} von unten aus deinem Deck.`,
    ],
  }),
  gain: (count = '1') => ({
    text: [
      `Take ${some(count, 'resource', 'resources')} from the pool.`,
      `Nimm ${some(count, 'Ressource', 'Ressourcen')} aus dem Vorrat.`,
    ],
  }),
  find: (count = '1') => ({
    text: [
      `Pick up ${some(count, 'clue', 'clues')} at your location.`,
      `Sammle ${some(count, 'Hinweis', 'Hinweise')} an deinem Ort ein.`,
    ],
  }),
  // Any kind other than horror gets the tag for damage, even a missing one, so the kind should be
  // written out.
  heal: (kind = '', count = '1') => ({
    fields: { tags: [kind === 'horror' ? 'hh' : 'hd'] },
    text: [
      `[action]: Heal ${count} ${named(kind)[0]} from a character at your location.`,
      `[action]: Heile ${count} ${named(kind)[1]} von einem Charakter an deinem Ort.`,
    ],
  }),
  hurt: (count) => ({
    text: [
      `Deal ${count} damage to an enemy at your location.`,
      `Füge einem Gegner an deinem Ort ${count} Schaden zu.`,
    ],
  }),
  // The trait must be spelled as in TRAITS to be translated; otherwise the English word stands in
  // the German line too.
  search: (count, trait = '') => ({
    text: [
      `[action] Exhaust this card: look at the top ${count} cards of your deck and take one [[${trait}]] card among them.`,
      `[action] Erschöpfe diese Karte: Sieh dir die obersten ${count} Karten deines Decks an und nimm eine [[${TRAITS[trait] ?? trait}]]-Karte daraus.`,
    ],
  }),
  move: () => ({
    text: ['Move to any revealed location.', 'Bewege dich zu einem beliebigen enthüllten Ort.'],
  }),
  ward: () => ({
    text: [
      '[reaction] When a treachery would hurt you: ignore its effect.',
      '[reaction] Wenn dich ein Verrat treffen würde: Ignoriere seinen Effekt.',
    ],
  }),
  ready: () => ({
    text: [
      '[reaction] After your turn ends: ready one of your assets.',
      '[reaction] Nachdem dein Zug endet: Mache eine deiner Vorteilskarten wieder bereit.',
    ],
  }),
  // WINS is declared further down, which works because it is read when the mark is used, not while
  // this table is built. An unknown prize gives no text.
  win: (prize = '') => ({ text: WINS[prize] }),

  // What goes wrong
  trial: (skill, difficulty, kind = '') => ({
    text: [
      `<b>Revelation</b> – Test [${skill}] (${difficulty}). Take 1 ${named(kind)[0]} for each point you are short.`,
      `<b>Enthüllung</b> – Lege eine [${skill}]-Probe (${difficulty}) ab. Nimm 1 ${named(kind)[1]} für jeden Punkt, der dir fehlt.`,
    ],
  }),
  lose: (count = '1') => ({
    text: [
      `<b>Revelation</b> – Lose ${some(count, 'resource', 'resources')}.`,
      `<b>Enthüllung</b> – Verliere ${some(count, 'Ressource', 'Ressourcen')}.`,
    ],
  }),
  // In German "sie" fits one card as well as several, so the noun is the only word that changes
  // with the count.
  discard: (count = '1') => ({
    text: [
      `<b>Revelation</b> – Choose ${some(count, 'card', 'cards')} of your hand to discard.`,
      `<b>Enthüllung</b> – Wähle ${some(count, 'Handkarte', 'Handkarten')} und wirf sie ab.`,
    ],
  }),
  // One mark gives two lines here: the revelation and, after the line break, the action that
  // removes the card.
  cling: (skill) => ({
    text: [
      `<b>Revelation</b> – Put this into play in your threat area. Your [${skill}] is 1 lower.\n[action][action]: Discard this card.`,
      `<b>Enthüllung</b> – Bringe diese Karte in deiner Bedrohungszone ins Spiel. Deine [${skill}] ist um 1 niedriger.\n[action][action]: Wirf diese Karte ab.`,
    ],
  }),
  omen: () => ({
    text: ['<b>Revelation</b> – Place 1 doom on the agenda.', '<b>Enthüllung</b> – Lege 1 Verderben auf die Agenda.'],
  }),
  bite: (kind = '') => ({
    text: [
      `<b>Forced</b> – After this enemy attacks: take 1 more ${named(kind)[0]}.`,
      `<b>Erzwungen</b> – Nachdem dieser Gegner angegriffen hat: Nimm 1 weiteren ${named(kind)[1]}.`,
    ],
  }),
  prey: (skill) => ({
    text: [`<b>Prey</b> – Lowest [${skill}].`, `<b>Beute</b> – Niedrigste [${skill}].`],
  }),

  // Places and the course of a scenario
  near: (...places) => {
    // Codes need no translation, so one list serves both languages: two places 01111 and 01112
    // become "{01111}, {01112}".
    const names = places.map((code) => `{${code}}`).join(', ');
    return { text: [`<i>Ways lead to: ${names}.</i>`, `<i>Wege führen nach: ${names}.</i>`] };
  },
  hurry: (clues) => ({
    text: [
      `<b>Objective</b> – Once the investigators hold ${clues} clues each, advance.`,
      `<b>Ziel</b> – Sobald die Ermittler je ${clues} Hinweise besitzen, rückt vor.`,
    ],
  }),
};

/**
 * Sentences for the win mark, chosen by its value: "win:clue" takes the entry clue. The key back
 * covers a failed test, unlike the other entries.
 */
const WINS: Record<string, Text> = {
  card: ['If the test succeeds, draw 1 card.', 'Falls die Probe gelingt, ziehe 1 Karte.'],
  clue: ['If an investigation succeeds, find 1 more clue.', 'Falls eine Ermittlung gelingt, finde 1 Hinweis mehr.'],
  damage: [
    'If an attack succeeds, it deals 1 more damage.',
    'Falls ein Angriff gelingt, verursacht er 1 Schaden mehr.',
  ],
  money: ['If the test succeeds, take 2 resources.', 'Falls die Probe gelingt, nimm 2 Ressourcen.'],
  back: [
    'If the test fails, return this card to your hand.',
    'Falls die Probe misslingt, nimm diese Karte auf die Hand zurück.',
  ],
};
