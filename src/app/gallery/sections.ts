import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { CardFaces } from './CardFaces';
import { CardRows } from './CardRows';
import { ChaosTokens } from './ChaosTokens';
import { ContactSheet } from './ContactSheet';
import { Dialogs } from './Dialogs';
import { Factions } from './Factions';
import { SearchList } from './SearchList';
import { SettingsRows } from './SettingsRows';
import { Shell } from './Shell';
import { SignIn } from './SignIn';
import { Spinners } from './Spinners';
import { TextStyles } from './TextStyles';
import { Texts } from './Texts';

/** The pages of the gallery: each piece of the interface kit adds its own here. */
export const SECTIONS: Record<string, ComponentType> = {
  buttons: Buttons,
  faces: CardFaces,
  dialogs: Dialogs,
  list: SearchList,
  rows: CardRows,
  settings: SettingsRows,
  signin: SignIn,
  spinners: Spinners,
  factions: Factions,
  texts: Texts,
  icons: ContactSheet,
  tokens: ChaosTokens,
  typography: TextStyles,
  shell: Shell,
};
