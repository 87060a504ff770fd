/*
 * Shows a campaign's chaos bag in a bottom dialog and leads to the screens that work on it.
 * `guided` picks between two sets of openers: those of the guide get investigator codes and the
 * scenario, the plain ones get the investigators' cards. `edit`, `draw` and `odds` go through
 * `closing`, which hides the dialog before the next screen opens. `setVisible` is returned as
 * well, so a caller whose `customEditPressed` bypasses `closing` can hide the dialog itself.
 */
import type { ReactNode } from 'react';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import { bagSize, type ChaosBag } from '@/model/chaosBag';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useDialog } from '@/ui/dialogs/useDialog';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import {
  showChaosBagOddsCalculator,
  showDrawChaosBag,
  showGuideChaosBagOddsCalculator,
  showGuideDrawChaosBag,
} from '../openers/campaigns';
import { ChaosBagLine } from './ChaosBagLine';
import { showEditChaosBag } from './showEditChaosBag';

/**
 * `scenarioId`, `standalone` and `processedCampaign` only matter together with `guided`.
 */
interface ChaosBagDialogOptions {
  componentId: ComponentId;
  allInvestigators: Card[] | undefined;
  campaignId: CampaignId;
  chaosBag: ChaosBag;
  cycleCode: string;
  /** The guide makes the bag, so only `customEditPressed` can change it. */
  guided?: boolean;
  scenarioId?: string;
  standalone?: boolean;
  processedCampaign?: ProcessedCampaign;
  /** Takes the place of the bag's editor. The dialog stays open. */
  customEditPressed?: () => void;
}

/** A campaign's bag, and the ways to edit it, draw from it and compute its odds. */
export function useChaosBagDialog(
  options: ChaosBagDialogOptions,
): [dialog: ReactNode, showDialog: () => void, setVisible: (visible: boolean) => void] {
  const { componentId, allInvestigators = [], campaignId, chaosBag, cycleCode, guided, scenarioId } = options;
  const { standalone = false, processedCampaign, customEditPressed } = options;
  const { width } = useStyle();
  const writer = useCampaignWriter(campaignId);
  // While `allInvestigators` is undefined the default makes this an empty list.
  const codes = allInvestigators.map(({ code }) => code);
  // `setVisible` comes from `useDialog` further down. That works because the inner function reads
  // it on a press, long after this render has assigned it; calling it during the render would
  // throw.
  const closing = (open: () => void) => () => {
    setVisible(false);
    open();
  };
  // The bag of this render becomes the base that the editor's changes are compared with.
  const edit = closing(() => showEditChaosBag(componentId, chaosBag, cycleCode, writer));
  const draw = closing(() =>
    guided
      ? showGuideDrawChaosBag(componentId, campaignId, codes, scenarioId, standalone)
      : showDrawChaosBag(componentId, campaignId, allInvestigators, cycleCode),
  );
  const odds = closing(() =>
    guided
      ? showGuideChaosBagOddsCalculator(
          componentId,
          campaignId,
          chaosBag,
          codes,
          scenarioId,
          standalone,
          processedCampaign,
        )
      : showChaosBagOddsCalculator(componentId, campaignId, allInvestigators),
  );
  const tokenCount = bagSize(chaosBag);
  // The edit button has three cases: `customEditPressed` is used whenever it is given, an unguided
  // bag falls back to `edit`, and a guided bag without a handler gets no button.
  const { dialog, showDialog, setVisible } = useDialog({
    title: translate`Chaos Bag (${tokenCount})`,
    alignment: 'bottom',
    allowDismiss: true,
    content: <ChaosBagLine chaosBag={chaosBag} width={width - 2 * m} />,
    customButtons: [
      ...(customEditPressed || !guided
        ? [
            <DeckButton
              key="edit"
              thin
              icon="edit"
              title={translate`Edit chaos bag`}
              onPress={customEditPressed ?? edit}
            />,
          ]
        : []),
      <DeckButton key="draw" thin icon="chaos_bag" title={translate`Draw chaos tokens`} onPress={draw} />,
      <DeckButton key="odds" thin icon="difficulty" title={translate`Odds calculator`} onPress={odds} />,
    ],
  });
  return [dialog, showDialog, setVisible];
}
