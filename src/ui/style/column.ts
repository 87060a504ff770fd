import { createContext } from 'react';

/** How wide that which is drawn here may be. A screen's frame sets it; elsewhere only the window is the limit. */
export const ColumnLimit = createContext(Number.POSITIVE_INFINITY);
