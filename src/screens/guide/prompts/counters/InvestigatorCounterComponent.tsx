/*
 * Asks for a number per investigator of the scenario by turning the investigators into items of
 * the general counter list. The caller supplies a function that gives the bounds and the second
 * line for an investigator's code. For a question of the script, these are worked out from the
 * input and the campaign log as it stands at that step.
 */
import type { InvestigatorCounterInput } from '@/content/guides/inputTypes';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { heldCount } from '@/guide/investigatorConditions';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { xpCountText } from '../../xpCountText';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { type CounterItem, CounterListComponent } from './CounterListComponent';

type Bounds = Pick<CounterItem, 'min' | 'limit' | 'description'>;

interface InvestigatorCounterProps {
  id: string;
  countText?: string;
  requiredTotal?: number;
  showDelta?: boolean;
  boundsOf: (code: string) => Bounds;
}

/** One number for each investigator who plays the scenario. */
export function InvestigatorCounterComponent({ boundsOf, ...list }: InvestigatorCounterProps) {
  const { scenarioInvestigators } = useScenarioStepValue();
  const items = scenarioInvestigators.map((investigator) => {
    const { code, name } = investigator;
    return { code, name, investigator, ...boundsOf(code) };
  });
  return <CounterListComponent {...list} items={items} />;
}

/**
 * The numbers count as changes when the script sets a minimum other than 0 or names a section to
 * draw from.
 */
export function InvestigatorCounterInputComponent({ step, input }: PromptProps<'investigator_counter'>) {
  const { campaignLog } = useScenarioStepValue();
  return (
    <>
      <StepText text={step.text} bulletType={step.bullet_type} />
      <InvestigatorCounterComponent
        id={step.id}
        countText={input.text}
        showDelta={!!(input.min || input.investigator_count_min)}
        boundsOf={(code) => scriptBounds(input, campaignLog, code)}
      />
    </>
  );
}

function scriptBounds(input: InvestigatorCounterInput, log: GuidedCampaignLog, code: string): Bounds {
  const { investigator_count_min: section, investigator_max: trauma, show_special_xp: kind } = input;
  const { physical = 0, mental = 0 } = log.traumaAndCardData(code);
  const held = section ? heldCount(log.investigatorSections[section]?.[code], '$count') : 0;
  // Fixed bounds of the script come first, even a 0. Otherwise an investigator can give up no more
  // than is held: with 3 held the minimum is -3, with none it is 0. With a trauma named, the limit
  // is the investigator's own: physical 2 and mental 1 give 1 for mental trauma.
  return {
    min: input.min ?? (held && -held),
    limit: input.max ?? (trauma && { physical_trauma: physical, mental_trauma: mental }[trauma]),
    description: kind && xpCountText(log.earnedXp(code), 'resupply_points', log.specialXp(code, kind)),
  };
}
