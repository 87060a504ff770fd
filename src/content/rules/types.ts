/** An entry of the rules reference; entries nest three levels deep at most. */
export interface RuleItem {
  /** Letters, digits and underscores; unique in its edition, and the target of links. */
  id: string;
  title: string;
  text?: string;
  table?: { row: { color?: string; text: string }[] }[];
  rules?: RuleItem[];
  /** Cycles and scenarios that the rule came with; kept for the record, not shown. */
  cycle?: string[];
  scenarios?: string[];
}
