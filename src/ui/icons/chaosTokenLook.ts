// Sizes, layers and colours of the chaos token pictures.
import type { ChaosToken } from '@/model/chaosBag';
import { TINY_PHONE } from '@/ui/style/device';
import type { ThemeColors } from '@/ui/style/theme';

/** "another" draws one more token, "return" puts all back, "tap" is the empty place of the next one. */
export type ChaosTokenKey = ChaosToken | 'tap' | 'more' | 'odds' | 'bag' | 'another' | 'return';

export type ChaosTokenSize = 'small' | 'tiny' | 'extraTiny';

export const SMALL_TOKEN_SIZE = TINY_PHONE ? 48 : 64;
const TINY_TOKEN_SIZE = 48;
export const EXTRA_TINY_TOKEN_SIZE = 36;

/** The diameter in points. */
export function getChaosTokenSize(size?: ChaosTokenSize): number {
  switch (size) {
    case 'small':
      return SMALL_TOKEN_SIZE;
    case 'tiny':
      return TINY_TOKEN_SIZE;
    case 'extraTiny':
      return EXTRA_TINY_TOKEN_SIZE;
    default:
      return TINY_PHONE ? 100 : 150;
  }
}

/** A glyph of the token font and its colour. */
export type Layer = readonly [glyph: string, color: string];

const BONE = '#E6E1D3';
const WHITE = '#FFFBF2';

/** What lies on the token's disc, lowest first. */
export function tokenLayers(key: ChaosTokenKey, colors: ThemeColors): Layer[] {
  switch (key) {
    case '+1':
    case '0':
    case '-1':
    case '-2':
    case '-3':
    case '-4':
    case '-5':
    case '-6':
    case '-7':
    case '-8':
      return [
        ['token_symbol_fill', '#394852'],
        ['token_number_overlay', key === '+1' ? '#ECBA59' : BONE],
        [`token_${glyphKey(key)}_highlight`, WHITE],
      ];
    case 'skull':
      return symbolLayers(key, 'token_symbol_fill', '#552D2D');
    case 'cultist':
      return symbolLayers(key, 'token_cultist_fill', '#314629');
    case 'tablet':
      return symbolLayers(key, 'token_tablet_fill', '#294146');
    case 'elder_thing':
      return symbolLayers(key, 'token_elder_thing_fill', '#442946');
    case 'frost':
      return symbolLayers(key, 'token_number_fill', '#3D3A63');
    case 'auto_fail':
      return [
        ['token_auto_fail_overlay', BONE],
        ['token_auto_fail_highlight', '#8D181E'],
      ];
    case 'elder_sign':
      return [
        ['token_elder_sign_overlay', BONE],
        ['token_elder_sign_fill', '#427DAD'],
        ['token_elder_sign_highlight', BONE],
      ];
    case 'bless':
      return [
        ['token_bless_fill', '#9D702A'],
        ['token_bless_overlay', BONE],
      ];
    case 'curse':
      return [
        ['token_curse_fill', '#35232F'],
        ['token_curse_overlay', BONE],
      ];
    case 'return':
      return [
        ['token_symbol_fill', '#FB4135'],
        ['token_dismiss_highlight', WHITE],
      ];
    case 'another':
      return [
        ['tap_circle', colors.M],
        ['token_plus_highlight', colors.D15],
      ];
    case 'tap':
    case 'more':
    case 'odds':
    case 'bag':
      return [];
  }
}

const symbolLayers = (key: string, fill: string, color: string): Layer[] => [
  [fill, color],
  [`token_${key}_overlay`, BONE],
  [`token_${key}_highlight`, WHITE],
];

/** Glyph names leave out the plus sign. */
const glyphKey = (key: ChaosTokenKey) => (key === '+1' ? '1' : key);

/** A sealed token is flat and in one colour; `faded` is the plainer form for a token that the bag doesn't hold. */
export function sealedLayers(key: ChaosTokenKey, faded: boolean, colors: ThemeColors): Layer[] {
  const own = new Map<string, string>(Object.entries(colors.token)).get(key);
  const color = faded || !own ? colors.D20 : own;
  return [
    [faded ? 'token_sealed_outline_no_border' : 'token_sealed_outline', color],
    [`token_${glyphKey(key)}_sealed`, color],
  ];
}

/** Whether the token can have a thin grey ring; the others end in a dark rim of their own. */
export const hasRing = (key: ChaosTokenKey) =>
  !['auto_fail', 'elder_sign', 'bless', 'curse', 'return', 'another'].includes(key);

/** Offset and colour of the stops from the centre to the rim. */
export function tokenGradient(key: ChaosTokenKey): readonly (readonly [offset: number, color: string])[] {
  switch (key) {
    case 'frost':
      return [
        [0.66, '#3D3A63'],
        [1, '#495483'],
      ];
    case 'auto_fail':
      return [
        [0.75, '#8D181E'],
        [1, '#6A0B10'],
      ];
    case 'elder_sign':
      return [
        [0, '#33A1FB'],
        [0.5, '#3C8AC9'],
        [1, '#457398'],
      ];
    case 'bless':
      return [
        [0.25, '#9C702A'],
        [1, '#695823'],
      ];
    case 'curse':
      return [
        [0.25, '#362330'],
        [1, '#3B224A'],
      ];
    default:
      return [
        [0.6, WHITE],
        [1, '#D6CFB9'],
      ];
  }
}
