import { symbolName } from '@/model/symbolNames';
import { platform } from '@/platform/platform';
import type { Inline } from './markup';

/** What stands for a symbol in a text that is read aloud. */
const hasSymbol = (nodes: readonly Inline[]): boolean =>
  nodes.some((node) => typeof node !== 'string' && (node.key === 'kelmoraIcon' || hasSymbol(node.children)));

const words = (nodes: readonly Inline[]): string =>
  nodes
    .map((node) => {
      if (typeof node === 'string') return node;
      return node.key === 'kelmoraIcon' ? symbolName(node.value ?? '') : words(node.children);
    })
    .join('');

/**
 * Phones read a paragraph as one, and would leave out its symbols: it gets a label with their names. In browsers each
 * symbol has a label of its own.
 */
export const paragraphLabel = (nodes: readonly Inline[]): string | undefined =>
  platform !== 'web' && hasSymbol(nodes) ? words(nodes).trim() : undefined;

/** The same for a text with the names of symbols in brackets. */
export const lineLabel = (text: string): string | undefined =>
  platform !== 'web' && /\[\w+\]/.test(text) ? withSymbolNames(text) : undefined;

export const withSymbolNames = (text: string): string => text.replace(/\[(\w+)\]/g, (_, name) => symbolName(name));
