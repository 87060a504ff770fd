/*
 * Words the notice for a request that the server did not answer.
 */
import { translate } from '@/content/i18n/translate';

export const noAnswerText = () =>
  translate`The server could not be reached. Nothing was lost: check your connection and try again.`;
