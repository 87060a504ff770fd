import type { ComponentProps } from 'react';
import { InvestigatorLine } from '@/components/investigators/InvestigatorLine';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { useScenarioStepValue } from '@/state/guide/guideContexts';

/** An investigator's line, with the face that they have at this step of the story. */
export function PlayerLine(props: ComponentProps<typeof InvestigatorLine>) {
  const { campaignLog } = useScenarioStepValue();
  return (
    <InvestigatorLine {...props} yithian={campaignLog.hasCard(props.investigator?.code ?? '', BODY_OF_A_YITHIAN)} />
  );
}
