import { speaking, translate } from '@/content/i18n/translate';

/** What the account backend and the deck website refuse with, letter for letter as they say it. */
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
  translate`A deck needs an investigator.`,
  translate`This deck has already been upgraded.`,
  translate`This deck has been upgraded. Only its latest version can be changed.`,
  translate`Delete the later versions of this deck first.`,
];

/** The refusal in the language of the app; one that isn't known stays as it came. */
export const translatedRefusal = (refusal: string): string =>
  knownRefusals()[speaking(undefined)(knownRefusals).indexOf(refusal)] ?? refusal;
