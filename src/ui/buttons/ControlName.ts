import { createContext } from 'react';

/** A row gives its title to the counter in it, which screen readers would otherwise read without a name. */
export const ControlName = createContext<string | undefined>(undefined);
