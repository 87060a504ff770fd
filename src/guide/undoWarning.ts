import { translate } from '@/content/i18n/translate';
import type { GuideInput } from '@/model/campaign';

export interface UndoWarning {
  title: string;
  message: string;
  /** Label of the button that goes on. */
  confirm: string;
}

/** What to tell before an answer is taken back that a deck was changed with: the deck keeps its change. */
export function deckWarning(isUpgrade: boolean, investigator = ''): UndoWarning {
  const confirm = translate`Undo anyway`;
  return isUpgrade
    ? {
        title: translate`Undo deck upgrade?`,
        message: translate`${investigator}'s deck keeps this upgrade. Before you save it again, open the deck, choose 'Delete deck' in its menu, then 'Delete this upgrade'.`,
        confirm,
      }
    : {
        title: translate`Undo deck change?`,
        message: translate`${investigator}'s deck keeps these changes. Before you save them again, open the deck and take them back, or it gets them twice.`,
        confirm,
      };
}

/** What the players wrote by hand since the scenario ended, and would lose with its last answer. */
export function notesWarning(
  undone: readonly GuideInput[],
  investigators: Readonly<Record<string, { name: string } | undefined>>,
): UndoWarning | undefined {
  const written = undone.flatMap((input) => {
    if (input.type !== 'inter_scenario') return [];
    const changed = Object.keys(input.investigatorData).map((code) => investigators[code]?.name ?? code);
    return [
      ...(input.campaignLogEntries ?? []).map((note) => `“${note}”`),
      ...changed.map((name) => translate`${name}: trauma`),
    ];
  });
  if (!written.length) return undefined;
  return {
    title: translate`Undo and delete your records?`,
    message: `${translate`You recorded this after the scenario. It goes with the answer that you take back:`}\n\n${written.join('\n')}`,
    confirm: translate`Undo anyway`,
  };
}
