/*
 * Renders the icon components into a DOM and checks the glyphs, sizes and colours that come out,
 * and that names put together from card values exist in their icon sets. Several tests share a
 * helper that turns drawn characters back into glyph names, so they can expect names instead of
 * code points. What a test renders is removed after it, because the last test searches the whole
 * document.
 */
import { cleanup, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { CARD_FACTION_CODES, SKILLS } from '@/model/cardTerms';
import { CHAOS_TOKEN_ORDER, type ChaosToken as Token } from '@/model/chaosBag';
import { AppIcon } from './AppIcon';
import { CardSymbolIcon } from './CardSymbolIcon';
import { ChaosToken } from './ChaosToken';
import { ChaosTokenPartIcon } from './ChaosTokenPartIcon';
import { FactionIcon } from './FactionIcon';
import type { IconSet } from './iconSet';
import { KelmoraButtonIcon } from './KelmoraButtonIcon';
import { KelmoraIcon } from './KelmoraIcon';

afterEach(cleanup);

/** Name and colour of the glyphs of one set, lowest first. */
function glyphs(element: ReactElement, set: IconSet) {
  // The set's map turned round, from character to name. Empty text or a character of another set
  // gives undefined as the name.
  const names = new Map([...set.glyphs].map(([name, code]) => [String.fromCodePoint(code), name]));
  const { container } = render(element);
  // Glyphs with an accessibility label carry no aria-hidden, so this finds only the unlabelled
  // ones.
  return [...container.querySelectorAll<HTMLElement>('div[aria-hidden]')].map(({ textContent, style }) => [
    names.get(textContent),
    style.fontSize,
    style.color,
  ]);
}

test.each([
  ['campaign', 'book', '24px'],
  ['book', 'book', '22px'],
  ['card', 'cards', '22px'],
])('the button icon "%s" is the glyph "%s"', (icon, name, size) => {
  expect(glyphs(<KelmoraButtonIcon icon={icon} color="faded" />, AppIcon)).toEqual([
    [name, size, 'rgb(155, 155, 155)'],
  ]);
});

test('a name that buttons do not know takes no room', () => {
  // Every plain object inherits a "constructor", so a lookup that accepts inherited keys would
  // find a function here.
  expect(render(<KelmoraButtonIcon icon="constructor" />).container.innerHTML).toBe('');
});

test('cards of several factions show the elder sign', () => {
  expect(glyphs(<FactionIcon faction="dual" size={20} />, KelmoraIcon)).toEqual([
    ['elder_sign', '20px', 'rgb(207, 177, 58)'],
  ]);
});

// A name without a glyph draws nothing and says nothing.
test('the names that are put together from the values of cards have glyphs', () => {
  const missing = (set: IconSet, names: readonly string[]) => names.filter((name) => !set.glyphs.has(name));
  const levels = [1, 2, 3, 4, 5];
  // Level 3, for example, needs level_3, inverted_level_3, s_level_3 and ae_level_3. Only the ae
  // names go without a level 0.
  const badges = [
    ...CARD_FACTION_CODES.map((faction) => `class_${faction}`),
    ...['none', 0, ...levels].flatMap((level) => [`level_${level}`, `inverted_level_${level}`]),
    ...['null', 0, ...levels].map((level) => `s_level_${level}`),
    ...['null', ...levels].map((level) => `ae_level_${level}`),
  ];
  const skills = SKILLS.flatMap((skill) => [`skill_${skill}`, `skill_${skill}_inverted`]);
  expect(missing(AppIcon, badges)).toEqual([]);
  expect(missing(KelmoraIcon, [...CARD_FACTION_CODES, ...SKILLS])).toEqual([]);
  expect(missing(CardSymbolIcon, skills)).toEqual([]);
});

const D20 = 'rgb(71, 82, 89)';

test.each([
  ['a number', <ChaosToken key="" iconKey="+1" />, ['token_symbol_fill', 'token_number_overlay', 'token_1_highlight']],
  [
    'a skull',
    <ChaosToken key="" iconKey="skull" />,
    ['token_symbol_fill', 'token_skull_overlay', 'token_skull_highlight'],
  ],
  ['a sealed number', <ChaosToken key="" iconKey="+1" sealed />, ['token_sealed_outline', 'token_1_sealed']],
])('%s is drawn in layers', (_, token, layers) => {
  // The order counts too: the names are compared as they follow each other in the document.
  expect(glyphs(token, ChaosTokenPartIcon).map(([name]) => name)).toEqual(layers);
});

test('sealed tokens have one colour: their own, or the plain one for a token that the bag lacks', () => {
  // Equal colours fall together in the set, so a single entry proves that all layers share it.
  const colors = (token: ReactElement) => new Set(glyphs(token, ChaosTokenPartIcon).map(([, , color]) => color));
  expect(colors(<ChaosToken iconKey="skull" sealed />)).toEqual(new Set(['rgb(85, 45, 45)']));
  expect(colors(<ChaosToken iconKey="skull" sealed border />)).toEqual(new Set([D20]));
});

test('every token has all its glyphs, and a gradient of its own', () => {
  const tokens = Object.keys(CHAOS_TOKEN_ORDER) as Token[];
  const looks = (token: Token) => [
    <ChaosToken key={token} iconKey={token} />,
    <ChaosToken key={`${token} sealed`} iconKey={token} sealed />,
  ];
  // A glyph name without a code is drawn as empty text, for which the helper has no name.
  const lacksGlyph = (token: Token) => glyphs(<View>{looks(token)}</View>, ChaosTokenPartIcon).some(([name]) => !name);
  expect(tokens.filter(lacksGlyph)).toEqual([]);
  // The renders of the filter above are still in the document, and their gradients would be found
  // along with the next ones.
  cleanup();
  render(<View>{tokens.flatMap(looks)}</View>);
  const ids = [...document.querySelectorAll('radialGradient')].map(({ id }) => id);
  // A fill refers to its gradient by id within the whole document, so two tokens with the same id
  // would show the same gradient.
  expect(new Set(ids).size).toBe(tokens.length);
  const fills = [...document.querySelectorAll('circle')].map((circle) => circle.getAttribute('fill'));
  // Each gradient belongs to one circle, in the same order.
  expect(fills).toEqual(ids.map((id) => `url(#${id})`));
});
