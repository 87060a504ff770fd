/*
 * Makes list items out of investigators and leaves picking and recording to `ChoiceListComponent`.
 * The investigator's code becomes the item's code, and so the key in the answer.
 */
import { TraumaSummary } from '@/components/investigators/TraumaSummary';
import type { Card } from '@/model/card';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ChoiceListComponent, type ChoiceListProps } from './ChoiceListComponent';

interface InvestigatorChoicePromptProps extends Omit<ChoiceListProps, 'items'> {
  /** Without them, all who play the scenario. */
  investigators?: readonly Card[];
  includeTrauma?: boolean;
}

/** Each investigator picks one option. */
export function InvestigatorChoicePrompt({ investigators, includeTrauma, ...list }: InvestigatorChoicePromptProps) {
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  // Only undefined falls back to the whole scenario. An empty list stays empty, which a caller can
  // use to ask nobody.
  const items = (investigators ?? scenarioInvestigators).map((investigator) => {
    const { code, name, gender } = investigator;
    // Trauma is looked up in the campaign log on each render, not kept with the item.
    const component = includeTrauma ? (
      <TraumaSummary
        key={code}
        whiteText
        hideNone
        investigator={investigator}
        trauma={campaignLog.traumaAndCardData(code)}
      />
    ) : undefined;
    return { code, name, gender, investigator, component };
  });
  return <ChoiceListComponent {...list} items={items} />;
}
