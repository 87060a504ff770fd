/*
 * Opens the bag editor as a screen and turns the bag it hands back into a change of single tokens.
 */
import { translate } from '@/content/i18n/translate';
import type { ChaosBag } from '@/model/chaosBag';
import type { CampaignWriter } from '@/state/campaigns/writer';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

export function showEditChaosBag(
  componentId: ComponentId,
  chaosBag: ChaosBag,
  cycleCode: string,
  writer: Pick<CampaignWriter, 'update'>,
): void {
  // The editor may stay open for long: what friends do to the other tokens meanwhile stays.
  const updateChaosBag = (edited: ChaosBag) => {
    // Compares with the bag at opening, a missing token counting as 0. Raising skull from 2 to 3
    // writes skull alone, as the count 3 and not as "one more".
    const changed = Object.entries(edited).filter(
      ([token, count]) => count !== (chaosBag[token as keyof ChaosBag] ?? 0),
    );
    void writer.update('chaosBag', (newest) => ({ ...newest, ...Object.fromEntries(changed) }));
  };
  shell.push(
    componentId,
    'Dialog.EditChaosBag',
    { chaosBag, cycleCode, updateChaosBag },
    { topBar: { title: translate`Chaos Bag`, backTitle: translate`Cancel` } },
  );
}
