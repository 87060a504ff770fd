import type { ColorKey, GuideEffect, InvestigatorSelector } from '@/content/guides/effectTypes';
import type { LogState } from './logState';

/** What the players answered, as "$input_value" and numeric effects read it. */
export interface EffectInput {
  /** Investigator codes, card codes, entry ids or an entered text. */
  input?: readonly string[];
  numberInput?: readonly number[];
}

/** Effects that apply together, with their answers and the frame drawn around them. */
export interface EffectsWithInput extends EffectInput {
  effects: readonly GuideEffect[];
  border?: boolean;
  border_color?: ColorKey;
}

/** What an effect may ask of the log that it changes. */
export interface EffectLog {
  readonly scenarioId: string | undefined;
  readonly state: LogState;
  readonly campaignGuide: { campaignNoSideScenarioXp(): boolean };
  getInvestigators(selector: InvestigatorSelector | undefined, input?: readonly string[]): readonly string[];
  investigatorCodes(includeEliminated: boolean): string[];
  isDefeated(code: string): boolean;
  leadInvestigatorChoice(): string;
}
