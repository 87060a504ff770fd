import { type ComponentType, createContext, type ReactNode } from 'react';
import type { Card } from '@/model/card';

type InvestigatorHeader = ComponentType<{ investigator: Card; width: number; open: boolean; children?: ReactNode }>;

/** The kit draws no cards: the app hands in what heads a dialog about an investigator. */
export const InvestigatorHeaderContext = createContext<InvestigatorHeader | undefined>(undefined);
