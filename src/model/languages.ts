/** Codes of the languages that the interface, the cards and the narration come in. */

/** In the order in which the language picker lists them. */
export const ALL_LANGUAGES = ['es', 'ru', 'en', 'de', 'fr', 'pl', 'zh', 'ko', 'it', 'pt', 'vi', 'uk'] as const;
export type LanguageCode = (typeof ALL_LANGUAGES)[number];

export const AUDIO_LANGUAGES = ['en', 'ru', 'de', 'pl', 'es'] as const satisfies readonly LanguageCode[];
export type AudioLanguageCode = (typeof AUDIO_LANGUAGES)[number];

/** A language as the user chooses it: "system" follows the device, or for narration the language of the app. */
export type LanguageChoice = LanguageCode | 'system';
export type AudioLanguageChoice = AudioLanguageCode | 'system';

export const isLanguageCode = (value: unknown): value is LanguageCode =>
  (ALL_LANGUAGES as readonly unknown[]).includes(value);
