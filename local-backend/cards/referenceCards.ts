/** What the symbol tokens do, as the two sides of a scenario's reference card say it. */
import type { Text } from './words';

/** One line of a side. */
type Line = (hard: boolean) => Text;

/**
 * An omitted `harder` means one more than `standard`, so 2 gives "-2." and, on the hard side,
 * "-3.". A token that stays the same on both sides has to pass its number twice, as in 3, 3.
 */
const amount = (hard: boolean, standard: number, harder = standard + 1) => `-${hard ? harder : standard}.`;

/**
 * Returns a function instead of text, so a table entry is written once and rendered for either
 * side later. An undefined `harder` is handed on as it is, which lets the default in `amount`
 * apply. The optional text must be whole sentences, since it follows a full stop.
 */
const fixed =
  (token: string, standard: number, harder?: number, [english, german]: Text = ['', '']): Line =>
  (hard) => {
    const start = `${token}: ${amount(hard, standard, harder)}`;
    // Without extra text the template ends in a space, which `trim` removes: `fixed(SKULL, 1)`
    // gives "[skull]: -1.".
    return [`${start} ${english}`.trim(), `${start} ${german}`.trim()];
  };

/** `back`: what the hard side counts, where that differs. */
const counted =
  (token: string, front: Text, back = front): Line =>
  (hard) => {
    const [english, german] = hard ? back : front;
    // The sentence is finished here, so `front` and `back` must be noun phrases without a full
    // stop.
    return [`${token}: -X. X is ${english}.`, `${token}: -X. X ist ${german}.`];
  };

/**
 * Takes whole sentences, unlike `counted`. With none given, both sides carry just the instruction
 * to reveal another token.
 */
const reveals =
  (token: string, front: Text = ['', ''], back = front): Line =>
  (hard) => {
    const [english, german] = hard ? back : front;
    return [
      `${token}: Reveal another token. ${english}`.trim(),
      `${token}: Enthülle einen weiteren Marker. ${german}`.trim(),
    ];
  };

/**
 * For lines whose wording, not just the number, changes with difficulty. `hard` is passed on to
 * the chosen line, so `front` is only ever asked for its standard form and `back` for its hard
 * one. That is why a `back` made with `fixed` gives its hard number as the third argument:
 * `fixed(SKULL, 3, 3, …)` shows -3, where `fixed(SKULL, 3)` would show -4.
 */
const sides =
  (front: Line, back: Line): Line =>
  (hard) =>
    (hard ? back : front)(hard);

const [SKULL, CULTIST, TABLET, ELDER_THING] = ['[skull]', '[cultist]', '[tablet]', '[elder_thing]'] as const;
const DAMAGE: Text = ['If you fail, take 1 damage.', 'Falls die Probe misslingt, nimm 1 Schaden.'];
const HORROR: Text = ['If you fail, take 1 horror.', 'Falls die Probe misslingt, nimm 1 Horror.'];
const ANOTHER: Text = ['Reveal another token.', 'Enthülle einen weiteren Marker.'];
/**
 * Adds the limit inside the phrase and no full stop, so the result still fits into `counted`.
 */
const capped = ([english, german]: Text): Text => [`${english} (at most 5)`, `${german} (höchstens 5)`];
/**
 * Expects a bare "If …" clause without its comma. The German half continues with the verb, as word
 * order demands after such a clause.
 */
const failsIf = (english: string, german: string): Text => [`${english}, you fail.`, `${german}, misslingt die Probe.`];
/**
 * The cost appears only in the wording; nothing ties it to the modifier passed to `fixed` beside
 * it.
 */
const bought = (cost: number): Text => [
  `Spend ${cost} resources to treat this token as a 0.`,
  `Gib ${cost} Ressourcen aus, um diesen Marker als 0 zu behandeln.`,
];

/**
 * This and the next four are noun phrases for `counted`, and some entries build on them, as in
 * "twice the shroud of your location".
 */
const LOCATIONS: Text = ['the number of locations in play', 'die Anzahl der Orte im Spiel'];
const EXPLORATION: Text = ['the number of cards in the exploration deck', 'die Anzahl der Karten im Erkundungsdeck'];
const VENGEANCE: Text = ['the vengeance in the victory display', 'die Vergeltung im Siegpunktestapel'];
const SHROUD: Text = ['the shroud of your location', 'der Schleierwert deines Ortes'];
const BEYOND: Text = ['the number of [[Extradimensional]] locations', 'die Anzahl der [[Extradimensional]]-Orte'];

/** Cards of scenarios that the app has a table for: they say what the table says. */
const LISTED: Record<string, Line[]> = {
  '02062': [
    sides(fixed(SKULL, 2, 2, bought(2)), fixed(SKULL, 3, 3, bought(3))),
    fixed(CULTIST, 3, 3),
    fixed(TABLET, 2, 2),
  ],
  '02331': [
    counted(SKULL, capped(BEYOND), BEYOND),
    reveals(CULTIST),
    fixed(TABLET, 3, 5),
    counted(ELDER_THING, SHROUD, [`twice ${SHROUD[0]}`, `zweimal ${SHROUD[1]}`]),
  ],
  '03274': [
    counted(
      SKULL,
      ['the most doom on one agenda', 'das meiste Verderben auf einer Agenda'],
      ['the doom on all agendas', 'das Verderben auf allen Agenden'],
    ),
    reveals(
      CULTIST,
      failsIf(
        'If you attack or evade an enemy with doom on it',
        'Falls du einen Gegner mit Verderben angreifst oder ihm entkommst',
      ),
      failsIf('If an enemy with doom on it is at your location', 'Falls ein Gegner mit Verderben an deinem Ort ist'),
    ),
    reveals(TABLET),
    fixed(ELDER_THING, 2),
  ],
  '04043': [
    counted(SKULL, VENGEANCE, [`${VENGEANCE[0]} plus 1`, `${VENGEANCE[1]} plus 1`]),
    counted(CULTIST, capped(LOCATIONS), LOCATIONS),
    counted(TABLET, capped(EXPLORATION), [`${EXPLORATION[0]} (at least 3)`, `${EXPLORATION[1]} (mindestens 3)`]),
    fixed(ELDER_THING, 2, 3, failsIf('If you are poisoned', 'Falls du vergiftet bist')),
  ],
  '05050': [fixed(SKULL, 1), fixed(TABLET, 1), fixed(ELDER_THING, 3)],
  '05197': [
    counted(
      SKULL,
      ['the most doom on one [[Cultist]] enemy', 'das meiste Verderben auf einem [[Kultist]]-Gegner'],
      ['the doom on all [[Cultist]] enemies', 'das Verderben auf allen [[Kultist]]-Gegnern'],
    ),
    fixed(CULTIST, 2, 2, ANOTHER),
    fixed(TABLET, 3, 3),
    sides(
      fixed(ELDER_THING, 3),
      fixed(ELDER_THING, 3, 3, [
        'If no [[Cultist]] enemy has doom on it, reveal another token.',
        'Falls kein [[Kultist]]-Gegner Verderben hat, enthülle einen weiteren Marker.',
      ]),
    ),
  ],
};

/** The other cards take turns with these, which together have every form that the odds calculator reads. */
const OTHERS: Line[][] = [
  [
    counted(SKULL, ['the number of enemies at your location', 'die Anzahl der Gegner an deinem Ort']),
    fixed(CULTIST, 1, 2, HORROR),
    fixed(TABLET, 2, 4, DAMAGE),
    reveals(ELDER_THING, HORROR),
  ],
  [fixed(SKULL, 1), fixed(`${CULTIST} or ${TABLET}`, 2, 3, DAMAGE), fixed(ELDER_THING, 5, 10)],
  [
    fixed(SKULL, 2, 3, DAMAGE),
    reveals(CULTIST, DAMAGE),
    counted(TABLET, ['the number of cards in your hand', 'die Anzahl der Karten auf deiner Hand']),
    () => [`${ELDER_THING}: +1. Take 1 horror.`, `${ELDER_THING}: +1. Nimm 1 Horror.`],
  ],
];

/**
 * A code without its own entry picks a set by its number modulo the count of sets: "02063" is read
 * as 2063, leaves 2 on division by 3 and gets the third. The choice is stable per code, but adding
 * or reordering sets changes the text of other cards. A code that doesn't start with a number
 * yields NaN, finds no set and gets headings alone.
 */
export function referenceSides(code: string): { text: Text; back: Text } {
  const lines = LISTED[code] ?? OTHERS[Number.parseInt(code, 10) % OTHERS.length] ?? [];
  const side = (hard: boolean, heading: Text): Text => {
    const all = [heading, ...lines.map((line) => line(hard))];
    // Each line yields an English and German pair; the pairs are split here into one text per
    // language, with matching line order.
    return [all.map(([english]) => english).join('\n'), all.map(([, german]) => german).join('\n')];
  };
  return {
    text: side(false, ['<b>Easy / Standard</b>', '<b>Einfach / Normal</b>']),
    back: side(true, ['<b>Hard / Expert</b>', '<b>Schwer / Experte</b>']),
  };
}
