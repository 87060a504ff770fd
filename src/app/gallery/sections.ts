import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { ChaosTokens } from './ChaosTokens';
import { ContactSheet } from './ContactSheet';
import { Dialogs } from './Dialogs';
import { Factions } from './Factions';
import { SearchList } from './SearchList';
import { SettingsRows } from './SettingsRows';
import { Shell } from './Shell';
import { Spinners } from './Spinners';
import { TextStyles } from './TextStyles';
import { Texts } from './Texts';

/** The pages of the gallery: each piece of the interface kit adds its own here. */
export const SECTIONS: Record<string, ComponentType> = {
  buttons: Buttons,
  dialogs: Dialogs,
  list: SearchList,
  settings: SettingsRows,
  spinners: Spinners,
  factions: Factions,
  texts: Texts,
  icons: ContactSheet,
  tokens: ChaosTokens,
  typography: TextStyles,
  shell: Shell,
};
