import type { Language } from '@/content/i18n/languages';

/** A language as the user chooses it: "system" follows the device, or for narration the language of the app. */
export type LanguageChoice = Language | 'system';
