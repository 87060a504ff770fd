import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { drawWeakness, type WeaknessCards, type WeaknessFilters } from '@/model/weaknessSet';
import { random } from '@/platform/random';
import { useCampaignGuideValue, useScenarioGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { InputWrapper } from '../InputWrapper';
import { InvestigatorButton } from '../InvestigatorButton';

interface DrawRandomWeaknessProps {
  /** Of the answer. */
  id: string;
  investigators: Card[];
  weaknessCards: WeaknessCards;
  /** For each investigator. */
  count: number;
  filters: Omit<WeaknessFilters, 'multiplayer'>;
}

const slotKey = (investigator: Card, slot: number) => `${investigator.code} ${slot}`;

/** One button for each weakness to be drawn; it draws anew at each press until all are confirmed. */
export function DrawRandomWeaknessComponent({
  id,
  investigators,
  weaknessCards,
  count,
  filters,
}: DrawRandomWeaknessProps) {
  const { campaignInvestigators, latestDecks, weaknessSet } = useCampaignGuideValue();
  const { scenarioState } = useScenarioGuideValue();
  const { campaignLog } = useScenarioStepValue();
  const [alert, showAlert] = useAlertDialog();
  const [pending, setPending] = useState<Readonly<Record<string, string>>>({});
  const recorded = scenarioState.stringChoices(id);
  const slots = Array.from({ length: count }, (_, slot) => slot);
  const drawnFor = (investigator: Card) => slots.flatMap((slot) => pending[slotKey(investigator, slot)] ?? []);

  const draw = (investigator: Card, slot: number) => {
    const dealt = Object.values(pending);
    const set = campaignLog.effectiveWeaknessSet(campaignInvestigators, latestDecks, weaknessSet, weaknessCards, dealt);
    const multiplayer = campaignLog.playerCount() > 1;
    const card = drawWeakness(investigator, set, weaknessCards, { ...filters, multiplayer }, random);
    if (card) setPending({ ...pending, [slotKey(investigator, slot)]: card.code });
    else {
      const anyTrait = { standalone: filters.standalone, multiplayer };
      showAlert(
        drawWeakness(investigator, set, weaknessCards, anyTrait, random)
          ? translate`No other weakness has these traits.`
          : translate`All weaknesses have been assigned.`,
      );
    }
  };
  const submit = () => {
    scenarioState.setStringChoices(id, Object.fromEntries(investigators.map((one) => [one.code, drawnFor(one)])));
    setPending({});
  };
  return (
    <InputWrapper
      editable={!recorded}
      title={recorded ? translate`Random results` : translate`Tap to draw`}
      onSubmit={submit}
      disabledText={investigators.every((one) => drawnFor(one).length === count) ? undefined : translate`Continue`}
    >
      {investigators.flatMap((investigator) =>
        slots.map((slot) => {
          const key = slotKey(investigator, slot);
          const code = recorded ? recorded[investigator.code]?.[slot] : pending[key];
          const card = code ? weaknessCards[code] : undefined;
          return (
            <InvestigatorButton
              key={key}
              investigator={investigator}
              widget="shuffle"
              value={code ? (card?.name ?? translate`Missing Card`) : translate`Draw random weakness`}
              detail={card?.subname}
              disabled={!!recorded}
              onPress={() => draw(investigator, slot)}
            />
          );
        }),
      )}
      {alert}
    </InputWrapper>
  );
}
