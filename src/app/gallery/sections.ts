import type { ComponentType } from 'react';
import { Buttons } from './Buttons';
import { ChaosTokens } from './ChaosTokens';
import { ContactSheet } from './ContactSheet';

/** The pages of the gallery: each piece of the interface kit adds its own here. */
export const SECTIONS: Record<string, ComponentType> = {
  buttons: Buttons,
  icons: ContactSheet,
  tokens: ChaosTokens,
};
