import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { ChaosTokens } from './ChaosTokens';
import { ContactSheet } from './ContactSheet';
import { Dialogs } from './Dialogs';
import { Spinners } from './Spinners';

/** The pages of the gallery: each piece of the interface kit adds its own here. */
export const SECTIONS: Record<string, ComponentType> = {
  buttons: Buttons,
  dialogs: Dialogs,
  spinners: Spinners,
  icons: ContactSheet,
  tokens: ChaosTokens,
};
