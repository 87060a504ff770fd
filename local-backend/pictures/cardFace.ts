/*
 * Builds an SVG picture from the row of a card alone. The card type picks the layout and the
 * faction the colours, each with a fallback, so a card with an unknown code still gets a picture.
 * The parts are joined in painting order, as later SVG elements cover earlier ones: frame, art,
 * emblem, then the boxes with their text. No letter is really measured: heading and paragraphs
 * estimate widths from LETTER_WIDTH and shrink the type until the text should fit.
 */
import { FACTIONS, SUBTYPES, TYPES } from '../cards/words';
import type { Row } from '../graphql/tables';
import { escapeMarkup } from '../http';
import { EMBLEM_SIZE, emblemOf } from './emblems';

/** Draws one side of a card as SVG, in place of a scan. */

type Box = readonly [x: number, y: number, width: number, height: number];

interface Layout {
  size: readonly [width: number, height: number];
  title: Box;
  art: Box;
  /**
   * The kind and the traits take the top 42 units, and the body gets the height less 48, so a box
   * must be clearly higher than that.
   */
  text: Box;
  /** The middle of the piece that the app cuts thumbnails and portraits from. */
  emblem: readonly [x: number, y: number];
}

const UPRIGHT: Layout = {
  size: [300, 420],
  title: [10, 10, 280, 34],
  art: [10, 44, 280, 206],
  text: [10, 250, 280, 160],
  emblem: [147, 140],
};
const LYING: Layout = {
  size: [420, 300],
  title: [6, 8, 408, 32],
  art: [6, 40, 212, 252],
  text: [218, 40, 196, 252],
  emblem: [108, 130],
};
/**
 * A type that isn't listed is drawn as UPRIGHT.
 */
const LAYOUTS: Readonly<Record<string, Layout>> = {
  investigator: LYING,
  agenda: { ...LYING, art: [0, 40, 218, 252], emblem: [90, 130] },
  act: { ...LYING, title: [8, 8, 232, 32], text: [8, 40, 232, 252], art: [240, 0, 180, 300], emblem: [336, 110] },
  treachery: {
    ...UPRIGHT,
    art: [10, 0, 280, 180],
    title: [10, 180, 280, 34],
    text: [10, 214, 280, 196],
    emblem: [148, 90],
  },
  enemy: { ...UPRIGHT, text: [10, 44, 280, 196], art: [10, 240, 280, 170], emblem: [138, 332] },
  location: { ...UPRIGHT, art: [10, 44, 280, 170], text: [10, 214, 280, 196], emblem: [134, 124] },
};

/** The frame, and the light behind the emblem. */
const COLORS: Readonly<Record<string, readonly [dark: string, light: string]>> = {
  guardian: ['#1c3554', '#5b8fc9'],
  seeker: ['#5e3c10', '#dba04a'],
  rogue: ['#173d27', '#52a06c'],
  mystic: ['#2f2252', '#8f76c9'],
  survivor: ['#541917', '#cc5f55'],
  neutral: ['#383834', '#9b9a8e'],
};
const MYTHOS = ['#1f1a1c', '#6f7d78'] as const;
const PAPER = '#f6efdd';
const INK = '#26221c';
const EMBLEM = 112;
/** Of a letter, in font sizes. A picture can't bring its font, so this allows for a wide one. */
const LETTER_WIDTH = 0.58;

const SKILLS = {
  skill_willpower: 'Willpower',
  skill_intellect: 'Intellect',
  skill_combat: 'Combat',
  skill_agility: 'Agility',
};

/** Without tags, and with the symbols in words. */
export const plainText = (text: unknown): string =>
  String(text ?? '')
    .replace(/<[^>]*>|\[\[|\]\]/g, '')
    .replace(/\[(action|reaction|free|fast)\]/g, '►')
    .replace(/\[([a-z_]+)\]/g, (_, symbol: string) => symbol.replaceAll('_', ' '));

/**
 * Fills each line before it starts the next. The strict comparison leaves room for the joining
 * space: with a limit of 10, a line of 5 letters takes a word of 4 but not of 5. A longer word
 * gets a line to itself, uncut, and an empty paragraph gives one empty line, which keeps the gaps
 * between paragraphs.
 */
function wrap(paragraph: string, letters: number): string[] {
  const lines: string[] = [];
  for (const word of paragraph.split(' ')) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + word.length < letters) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

const rect = ([x, y, width, height]: Box, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"/>`;

/**
 * Escapes the text here, so callers pass it raw. The attributes in `more` go in as they are.
 */
const words = (text: string, x: number, y: number, size: number, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size.toFixed(1)}" ${more}>${escapeMarkup(text)}</text>`;

/** One centred line, smaller where it is too long. */
function heading(text: string, [x, y, width, height]: Box, largest: number, more: string): string {
  // A name of 30 letters in a width of 268 gets 268 / (30 × 0.62), about 14.4. Empty text divides
  // by zero, and the infinite result leaves the largest size.
  const size = Math.min(largest, width / (text.length * (LETTER_WIDTH + 0.04)));
  // SVG places text by its baseline, so a third of the size below the middle centres the letters
  // by eye.
  return words(text, x + width / 2, y + height / 2 + size / 3, size, `text-anchor="middle" ${more}`);
}

/** In the largest letters that fit. */
function paragraphs(text: string, [x, y, width, height]: Box): string {
  const linesAt = (size: number) => text.split('\n').flatMap((line) => wrap(line, width / (size * LETTER_WIDTH)));
  let size = 17;
  // A smaller size both narrows the letters and lowers the lines, so the text is wrapped again at
  // each step. In a height of 112, five lines fit at 17 (102) but six don't (122.4). It stops at 6
  // at the latest.
  while (size > 6 && linesAt(size).length * size * 1.2 > height) size -= 0.5;
  return linesAt(size)
    .map((line, i) => words(line, x, y + size * (1 + 1.2 * i), size))
    .join('');
}

function bodyText(card: Row, back: boolean): string {
  // A back without text of its own shows its flavour, or else that of the front.
  if (back) return plainText(card.real_back_text ?? card.real_back_flavor ?? card.real_flavor);
  const text = plainText(card.real_text ?? card.real_flavor);
  if (card.type_code !== 'investigator') return text;
  // The no-break space holds name and number together, because wrap splits only at plain spaces.
  const skills = Object.entries(SKILLS).map(([field, name]) => `${name}\u00a0${card[field] ?? 0}`);
  return `${skills.join(', ')}\n\n${text}\n\nHealth ${card.health ?? 0}, Sanity ${card.sanity ?? 0}`;
}

function kindOf({ faction_code, subtype_code, type_code, encounter_code, xp }: Row): string {
  // A subtype goes before the faction, and a card with an encounter code never names its faction.
  // Level 0 is dropped with the missing parts.
  const group = SUBTYPES[String(subtype_code)] ?? (encounter_code ? undefined : FACTIONS[String(faction_code)]);
  return [group?.[0], TYPES[String(type_code)]?.[0], xp && `Level ${xp}`].filter(Boolean).join(' · ');
}

export function cardFace(card: Row, back: boolean): string {
  const { size, title, art, text, emblem } = LAYOUTS[String(card.type_code)] ?? UPRIGHT;
  const [dark, light] = COLORS[String(card.faction_code)] ?? MYTHOS;
  const [x, y] = emblem;
  const [left, top, width, height] = text;
  // A cost of 0 is drawn, so "no cost" has to be undefined and is compared as such below.
  const cost = typeof card.cost === 'number' ? (card.cost < 0 ? 'X' : `${card.cost}`) : undefined;
  const name = String((back && card.real_back_name) || card.real_name);
  // The cost circle reaches to 43, so a title box that starts at 10 has its name begin at 48.
  const indent = cost === undefined ? 6 : 38;
  // In the coordinates of the picture, which puts the light behind the emblem even where that
  // isn't the middle of the art.
  const place = `cx="${x}" cy="${y}" r="170" gradientUnits="userSpaceOnUse"`;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size[0]}" height="${size[1]}" viewBox="0 0 ${size.join(' ')}"`,
    ` font-family="'Times New Roman', 'Liberation Serif', serif" fill="${INK}">`,
    `<radialGradient id="light" ${place}><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></radialGradient>`,
    `<rect width="${size[0]}" height="${size[1]}" rx="12" fill="${dark}"/>`,
    rect(art, 'url(#light)'),
    `<circle cx="${x}" cy="${y}" r="82" fill="none" stroke="${PAPER}" stroke-opacity="0.25" stroke-width="2"/>`,
    `<g transform="translate(${x - EMBLEM / 2} ${y - EMBLEM / 2}) scale(${EMBLEM / EMBLEM_SIZE})">`,
    `${emblemOf(card).replaceAll('currentColor', PAPER)}</g>`,
    heading(
      name,
      [title[0] + indent, title[1], title[2] - indent - 6, title[3]],
      22,
      `fill="${PAPER}" font-weight="bold"`,
    ),
    cost === undefined
      ? ''
      : `<circle cx="26" cy="26" r="17" fill="${PAPER}"/>${heading(cost, [9, 9, 34, 34], 24, 'font-weight="bold"')}`,
    rect(text, PAPER),
    heading(kindOf(card).toUpperCase(), [left + 16, top + 4, width - 32, 18], 12, `fill="${dark}"`),
    heading(
      plainText(card.real_traits),
      [left + 6, top + 20, width - 12, 20],
      15,
      'font-weight="bold" font-style="italic"',
    ),
    paragraphs(bodyText(card, back), [left + 10, top + 42, width - 20, height - 48]),
    '</svg>',
  ].join('');
}
