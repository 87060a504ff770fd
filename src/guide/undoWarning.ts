import { translate } from '@/content/i18n/translate';

export interface UndoWarning {
  title: string;
  message: string;
  /** Label of the button that goes on. */
  confirm: string;
}

/** What to tell before an answer is taken back that a deck was changed with: the deck keeps its change. */
export function undoWarning(change: 'upgrade' | 'save'): UndoWarning {
  const confirm = translate`Undo anyway`;
  if (change === 'upgrade') {
    const paragraphs = [
      translate`Looks like you are trying to undo a deck upgrade.`,
      translate`Note that the app will NOT delete your latest deck upgrade from VodarozER, so your deck will still have the earlier changes applied.`,
      translate`You can view the deck and delete the most recent 'upgrade' to put things back the way they were.`,
    ];
    return { title: translate`Undo deck upgrade?`, message: paragraphs.join('\n\n'), confirm };
  }
  const paragraphs = [
    translate`Looks like you are trying to undo a deck save.`,
    translate`The app will NOT be able to undo these changes, so if you proceed again the changes might be applied twice. You should view the deck and manually undo the edits before reapplying the changes.`,
  ];
  return { title: translate`Undo deck change?`, message: paragraphs.join('\n\n'), confirm };
}
