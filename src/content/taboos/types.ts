export interface CustomizationRecord {
  xp: number;
  cost?: number;
  real_traits?: string;
  real_text?: string;
  tags?: string;
  deck_limit?: number;
  text_change: string;
  position?: number;
}

/** One card's change under one list; a field that doesn't apply is absent. */
export interface TabooCardChange {
  code: string;
  xp?: number;
  exceptional?: boolean;
  deck_limit?: number;
  text?: string;
  replacement_text?: string;
  replacement_back_text?: string;
  deck_options?: object[];
  deck_requirements?: object;
  customization_options?: CustomizationRecord[];
  customization_text?: string;
  customization_change?: string;
}

/** Complete in itself: it repeats every change that stays in force. */
export interface TabooList {
  id: number;
  code: string;
  name: string;
  active: number;
  date_start: string;
  cards: TabooCardChange[];
}
