/**
 * What speaks with the account backend, in one piece: the client is large, and the first screen does without it. A
 * module that is loaded from several places is loaded at the start, so nothing else may import the client.
 */

export { startSession } from '@/state/account/backend';
export { useTranslatedFaq } from '@/state/cards/translatedFaq';
