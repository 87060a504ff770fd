// The fonts of the app, and the loading of each by itself: one broken file takes no other with it.
import alegreyaRegular from '@expo-google-fonts/alegreya/400Regular/Alegreya_400Regular.ttf';
import alegreyaItalic from '@expo-google-fonts/alegreya/400Regular_Italic/Alegreya_400Regular_Italic.ttf';
import alegreyaMedium from '@expo-google-fonts/alegreya/500Medium/Alegreya_500Medium.ttf';
import alegreyaBold from '@expo-google-fonts/alegreya/700Bold/Alegreya_700Bold.ttf';
import alegreyaBoldItalic from '@expo-google-fonts/alegreya/700Bold_Italic/Alegreya_700Bold_Italic.ttf';
import alegreyaExtraBoldItalic from '@expo-google-fonts/alegreya/800ExtraBold_Italic/Alegreya_800ExtraBold_Italic.ttf';
import alegreyaScMedium from '@expo-google-fonts/alegreya-sc/AlegreyaSC_500Medium.ttf';
import caveat from '@expo-google-fonts/caveat/400Regular/Caveat_400Regular.ttf';
import dmSerifDisplay from '@expo-google-fonts/dm-serif-display/400Regular/DMSerifDisplay_400Regular.ttf';
import dmSerifDisplayItalic from '@expo-google-fonts/dm-serif-display/400Regular_Italic/DMSerifDisplay_400Regular_Italic.ttf';
import plexMono from '@expo-google-fonts/ibm-plex-mono/400Regular/IBMPlexMono_400Regular.ttf';
import wetPaint from '@expo-google-fonts/rubik-wet-paint/400Regular/RubikWetPaint_400Regular.ttf';
import specialElite from '@expo-google-fonts/special-elite/400Regular/SpecialElite_400Regular.ttf';
import yeseva from '@expo-google-fonts/yeseva-one/400Regular/YesevaOne_400Regular.ttf';
import app from '../../../assets/fonts/app.ttf';
import cardsymbols from '../../../assets/fonts/cardsymbols.ttf';
import chaostokens from '../../../assets/fonts/chaostokens.ttf';
import encalice from '../../../assets/fonts/encalice.ttf';
import enccarcosa from '../../../assets/fonts/enccarcosa.ttf';
import enccircleundone from '../../../assets/fonts/enccircleundone.ttf';
import enccore from '../../../assets/fonts/enccore.ttf';
import enccyclopean from '../../../assets/fonts/enccyclopean.ttf';
import encdarkmatter from '../../../assets/fonts/encdarkmatter.ttf';
import encdream from '../../../assets/fonts/encdream.ttf';
import encdunwich from '../../../assets/fonts/encdunwich.ttf';
import encedge from '../../../assets/fonts/encedge.ttf';
import encforgotten from '../../../assets/fonts/encforgotten.ttf';
import enchemlock from '../../../assets/fonts/enchemlock.ttf';
import encinnsmouth from '../../../assets/fonts/encinnsmouth.ttf';
import encscarlet from '../../../assets/fonts/encscarlet.ttf';
import encstandalone from '../../../assets/fonts/encstandalone.ttf';
import kelmoraicons from '../../../assets/fonts/kelmoraicons.ttf';
import kelmoraslim from '../../../assets/fonts/kelmoraslim.ttf';
import material from '../../../assets/fonts/material.ttf';
import { addFont, FONT_PATIENCE, FONTS_COME_WHEN_USED } from './fontLoader';

type Fonts = Record<string, string | number>;

/** One file for each glyph map, under the family that the map names. */
const ICON_FONTS: Fonts = {
  app,
  kelmoraicons,
  kelmoraslim,
  chaostokens,
  cardsymbols,
  enccyclopean,
  enccircleundone,
  enccore,
  encdarkmatter,
  encdream,
  encdunwich,
  encedge,
  encforgotten,
  enchemlock,
  encstandalone,
  encinnsmouth,
  encalice,
  encscarlet,
  enccarcosa,
  material,
};

/** Faces that every screen is set in: the first one waits for them on all platforms. */
const COMMON_FACES = ['Alegreya-Regular', 'Alegreya-Medium', 'app'];

/**
 * Each face has a name of its own: a family with weights would give smeared false bolds on the web. A name stands for
 * one file for good, since phones keep the first that they get for it.
 */
const TEXT_FONTS: Fonts = {
  'Alegreya-Regular': alegreyaRegular,
  'Alegreya-Italic': alegreyaItalic,
  'Alegreya-Medium': alegreyaMedium,
  'Alegreya-Bold': alegreyaBold,
  'Alegreya-BoldItalic': alegreyaBoldItalic,
  'Alegreya-ExtraBoldItalic': alegreyaExtraBoldItalic,
  'AlegreyaSC-Medium': alegreyaScMedium,
  Teutonic: yeseva,
  'Teutonic RU': yeseva,
  cost: yeseva,
  YesevaOne: yeseva,
  Caveat: caveat,
  RubikWetPaint: wetPaint,
  SpecialElite: specialElite,
  IBMPlexMono: plexMono,
  DMSerifDisplay: dmSerifDisplay,
  'DMSerifDisplay-Italic': dmSerifDisplayItalic,
};

/** The other faces that cards are set in. */
const CARD_FACES = {
  'Alegreya-Italic': alegreyaItalic,
  'Alegreya-Bold': alegreyaBold,
  'Alegreya-BoldItalic': alegreyaBoldItalic,
  'Alegreya-ExtraBoldItalic': alegreyaExtraBoldItalic,
};

/** Never fails and never waits for ever: a text whose font can't be had is drawn in the device's own. */
async function load(fonts: Fonts, wanted: (name: string) => boolean): Promise<void> {
  const loading = Object.entries(fonts).map(async ([name, file]) => {
    try {
      const fetchFile = addFont(name, file);
      if (wanted(name)) await fetchFile();
    } catch (error) {
      console.warn(`The font "${name}" can't be loaded`, error);
    }
  });
  await Promise.race([Promise.all(loading), new Promise((late) => setTimeout(late, FONT_PATIENCE))]);
}

/** All that cards are drawn with, also what none has needed yet. */
export const loadCardFonts = () => load({ ...ICON_FONTS, ...CARD_FACES }, () => true);

/** To await before the first screen. */
export const loadFonts = () =>
  load({ ...ICON_FONTS, ...TEXT_FONTS }, (name) => !FONTS_COME_WHEN_USED || COMMON_FACES.includes(name));
