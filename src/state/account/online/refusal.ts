import { translate } from '@/content/i18n/translate';

/** A failure whose message is meant for the user. */
export class Refusal extends Error {}

export const unreachable = () =>
  new Refusal(translate`The server could not be reached. Nothing was lost: check your connection and try again.`);
