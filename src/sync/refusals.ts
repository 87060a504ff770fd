import { speaking, translate } from '@/content/i18n/translate';

/** What the account backend refuses with, letter for letter as it says it. */
const knownRefusals = () => [
  translate`Please enter a handle.`,
  translate`This handle is taken. Please choose another one.`,
  translate`This account does not exist.`,
  translate`You cannot be your own friend.`,
  translate`This campaign exists already.`,
  translate`This campaign is not shared with you.`,
  translate`Only the owner of a campaign can change its players.`,
  translate`Only the owner of a campaign can delete it.`,
  translate`The owner cannot leave a campaign, only delete it.`,
  translate`The campaign has this deck already.`,
  translate`The request is incomplete. Please update the app.`,
];

/** The refusal in the language of the app; one that isn't known stays as the backend said it. */
export const translatedRefusal = (refusal: string): string =>
  knownRefusals()[speaking(undefined)(knownRefusals).indexOf(refusal)] ?? refusal;
