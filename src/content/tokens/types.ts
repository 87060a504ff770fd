/** What the four symbols that differ from scenario to scenario do in a skill test. */

type SymbolToken = 'skull' | 'cultist' | 'tablet' | 'elder_thing';

interface TokenValue {
  modifier: number | 'auto_fail';
  reveal_another?: number;
}

/** Something that the player counts. The token is worth -(count + `adjustment`) × `scale`. */
export interface TokenCounter {
  prompt: string;
  min?: number;
  max?: number;
  scale?: number;
  adjustment?: number;
}

/** Situations of which at most one holds. */
interface TokenCondition {
  default_value: TokenValue;
  options: { prompt: string; modified_value: TokenValue }[];
}

export type SymbolTokenEffect = { token: SymbolToken } & (
  | { type?: undefined; value: TokenValue }
  | { type: 'counter'; counter: TokenCounter }
  | { type: 'condition'; condition: TokenCondition }
);

interface ChaosTokenKey {
  /** Of the scenario's reference card. */
  code: string;
  scenario: string;
}

export interface ChaosTokenEntry extends ChaosTokenKey {
  /** Easy and Standard. */
  standard: SymbolTokenEffect[];
  /** Hard and Expert. */
  hard: SymbolTokenEffect[];
}

/** In the order of the codes. For a key without effects the reference card's own text is read. */
export type ChaosTokenTable = readonly ((ChaosTokenKey & { standard?: undefined }) | ChaosTokenEntry)[];
