import { translate } from '@/content/i18n/translate';
import type { ChaosBag } from '@/model/chaosBag';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

export function showEditChaosBag(
  componentId: ComponentId,
  chaosBag: ChaosBag,
  cycleCode: string,
  updateChaosBag: (chaosBag: ChaosBag) => void,
): void {
  shell.push(
    componentId,
    'Dialog.EditChaosBag',
    { chaosBag, cycleCode, updateChaosBag },
    { topBar: { title: translate`Chaos Bag`, backTitle: translate`Cancel` } },
  );
}
