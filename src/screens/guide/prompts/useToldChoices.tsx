/*
 * Holds back choices that would give away later scenarios until the player asks for them. A choice
 * shows at once if it names no scenarios or if one of them has been reached.
 */
import { type ReactElement, useState } from 'react';
import type { GuideChoice } from '@/content/guides/inputTypes';
import { translate } from '@/content/i18n/translate';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';

/** Which choices of an open question show, and the button that shows the rest: what later scenarios tell. */
export function useToldChoices(
  choices: readonly GuideChoice[],
  open: boolean,
): [isShown: (choice: GuideChoice) => boolean, showAllButton?: ReactElement] {
  const { campaignLog } = useScenarioStepValue();
  const [showsAll, showAll] = useState(false);
  const isTold = ({ toldIn }: GuideChoice) =>
    !toldIn || toldIn.some((scenario) => !['not_started', 'skipped'].includes(campaignLog.scenarioStatus(scenario)));
  // A closed question shows everything, so an answer that was a spoiler stays visible. The button
  // is left out when it would reveal nothing.
  if (showsAll || !open || choices.every(isTold)) return [() => true];
  return [
    isTold,
    <ActionButton
      key="all"
      color="light"
      leftIcon="expand_more"
      shrinkText
      title={translate`Show all (spoilers)`}
      onPress={() => showAll(true)}
    />,
  ];
}
