/*
 * Counts damage and horror for the partners who were selected and are alive, and records the
 * result under the step's id. The counters show totals, which are the log's figures plus a change,
 * but local state and answer hold the change alone. A recorded answer takes the place of the local
 * state and locks the counters.
 */
import { useState } from 'react';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { translate } from '@/content/i18n/translate';
import type { NumberChoices } from '@/model/campaign';
import { useCardMap } from '@/state/cards/cardQueries';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { HealthSanityIcon } from '@/ui/icons/HealthSanityIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { InputCounterRow } from '../counters/InputCounterRow';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import type { PromptProps } from '../promptProps';
import { StepText } from '../StepText';
import { useAnswers, useRecordNumbers } from '../useAnswers';

/** The damage and horror of the partners who went along. The answer holds how much each has changed. */
export function PartnerTraumaComponent({ step, input: { section } }: PromptProps<'partner_trauma'>) {
  const { width } = useStyle();
  const { campaignLog: log } = useScenarioStepValue();
  const recorded = useAnswers().numberChoices(step.id);
  const record = useRecordNumbers();
  // Has an entry only for a partner whose counter was pressed; a missing one means no change.
  const [changes, setChanges] = useState<NumberChoices>({});
  const partners = log.campaignGuide
    .campaignLogPartners(section)
    .filter((partner) => ['investigator_selected', 'alive'].every((is) => log.hasPartnerStatus(section, partner, is)));
  const codes = partners.map(({ code }) => code);
  const [cards] = useCardMap(codes, 'encounter');

  // Names every partner listed, with [0, 0] for those left untouched, so the recorded answer is
  // complete even if nothing was pressed.
  const answer = Object.fromEntries(codes.map((code) => [code, changes[code] ?? [0, 0]]));

  const blocks = partners.map((partner) => {
    const { code } = partner;
    const { physical = 0, mental = 0 } = log.traumaAndCardData(code);
    // The order is damage, then horror. With `physical` 1 and a change of [2, 0] the damage
    // counter shows 3; a step of 1 then stores [3, 0], not the total.
    const [damage = 0, horror = 0] = (recorded ?? changes)[code] ?? [];
    const resolute = log.hasPartnerStatus(section, partner, 'resolute');
    // Replaces the partner's whole pair, so each counter must pass the other's current figure
    // along. The other partners keep theirs.
    const set = (...change: number[]) => setChanges((old) => ({ ...old, [code]: change }));
    return (
      <RoundedFactionBlock
        key={code}
        noShadow
        faction="neutral"
        header={
          <CompactInvestigatorRow
            open
            width={width - 4 * s}
            investigator={cards[code]}
            hideImage={!cards[code]}
            name={partner.name}
            description={partner.description}
            dozovozOrareImg={partner.img}
            imageOffset={partner.img_offset}
          />
        }
      >
        <InputCounterRow
          bottomBorder
          icon={<HealthSanityIcon type="health" />}
          title={translate`Damage`}
          total={physical + damage}
          max={(resolute && partner.resolute_health) || partner.health}
          onStep={recorded ? undefined : (by) => set(damage + by, horror)}
        />
        <InputCounterRow
          icon={<HealthSanityIcon type="sanity" size={20} />}
          title={translate`Horror`}
          total={mental + horror}
          max={(resolute && partner.resolute_sanity) || partner.sanity}
          onStep={recorded ? undefined : (by) => set(damage, horror + by)}
        />
      </RoundedFactionBlock>
    );
  });
  // A resolute partner's limits are used where they are given and aren't 0, else the ordinary
  // ones. The draft counts as chosen only after a first press, though submitting untouched
  // counters is possible and records zeros.
  return (
    <>
      <StepText text={step.text} />
      <InputWrapper
        editable={!recorded}
        title={translate`Record damage/horror:`}
        onSubmit={() => record(step.id, answer)}
        draft={{ id: step.id, recorded, chosen: Object.keys(changes).length ? answer : undefined }}
      >
        {blocks.length ? blocks : <NoneRow />}
      </InputWrapper>
    </>
  );
}
