import { translate } from '@/content/i18n/translate';
import type { DeckId } from '@/model/deck';

/** A version can't be saved any more: `latest` follows it, or the whole deck is gone. */
export class DeckMovedOn extends Error {
  constructor(readonly latest?: DeckId) {
    super(
      latest
        ? translate`This deck has already been upgraded. Open its latest version to go on.`
        : translate`This deck is no longer among your decks on VodarozER. It was deleted there, or belongs to another account.`,
    );
  }
}
