/*
 * Renders whole text components and checks what arrives in the DOM: font files, sizes, link
 * presses and spoken labels. Parser, renderers and styles are thus tested together.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { CampaignGuideTextComponent } from './CampaignGuideTextComponent';
import { CardFlavorTextComponent } from './CardFlavorTextComponent';
import { CardTextComponent } from './CardTextComponent';

afterEach(cleanup);

/**
 * Finds an element by its own text without that of nested elements, so "bold" matches although
 * "both" stands inside it. Each word looked for must occur once, or `getByText` throws.
 */
const look = (text: string) => {
  const { fontFamily, fontSize } = getComputedStyle(screen.getByText(text));
  return [fontFamily, fontSize];
};

test('each run has the font file of its weight and slant', () => {
  render(
    <CardTextComponent text="plain <b>bold <i>both</i> [Symbol]</b> <i>slanted <b>again</b></i> <em>strong</em>" />,
  );
  // "both" and "again" cover the two orders of nesting, and "Symbol" a bracketed name that has no
  // glyph.
  expect(['bold', 'both', 'Symbol', 'slanted', 'again', 'strong'].map((text) => look(text)[0])).toEqual([
    'Alegreya-Bold',
    'Alegreya-BoldItalic',
    'Alegreya-Bold',
    'Alegreya-Italic',
    'Alegreya-BoldItalic',
    'Alegreya-BoldItalic',
  ]);
});

test('story text is italic, but for what is italic in it and names without a symbol', () => {
  render(<CardFlavorTextComponent text="story <i>upright</i> [Nothing]" sizeScale={2} />);
  // 32px is the base size of 16 times the `sizeScale` of 2.
  expect([look('story'), look('upright')[0], look('Nothing')]).toEqual([
    ['Alegreya-Italic', '32px'],
    'Alegreya-Regular',
    ['Alegreya-Bold', '32px'],
  ]);
});

test('guide texts are a little larger', () => {
  render(<CampaignGuideTextComponent text={'one\ntwo'} />);
  // 17.6px is 16 times 1.1, on both lines.
  expect([look('one')[1], look('two')[1]]).toEqual(['17.6px', '17.6px']);
});

test('a pressed link tells its address', () => {
  const press = vi.fn();
  render(<CardTextComponent text="See [the rules](#Costs)." onLinkPress={press} />);
  fireEvent.click(screen.getByRole('link'));
  // The second argument is the style context, which `useRenderState` adds to the address.
  expect(press).toHaveBeenCalledWith('#Costs', expect.objectContaining({ darkMode: false }));
});

test('symbols are read aloud by their names, bullets are not', () => {
  // "fast" is an alias of "free", yet is read as "Fast". "[-1]" adds no image to the list.
  const { container } = render(<CardTextComponent text={'- [fast] Add 2 to your [combat]. [elder_thing]: [-1].'} />);
  expect(screen.getAllByRole('img').map((symbol) => symbol.ariaLabel ?? symbol.getAttribute('aria-label'))).toEqual([
    'Fast',
    'Combat',
    'Elder Thing',
  ]);
  // The one hidden element is the bullet of the line.
  expect(container.querySelectorAll('[aria-hidden]')).toHaveLength(1);
});
