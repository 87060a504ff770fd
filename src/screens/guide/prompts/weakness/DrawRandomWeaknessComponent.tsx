/*
 * Lets the app draw weaknesses at random for each investigator, with one button per investigator
 * and slot. A press goes through draw, which stores the card's code at once under an id of the
 * investigator's own, and the buttons then read it back from the scenario state. Once all slots
 * are filled, submit gathers these draws into one answer under the id of the step. From then on
 * the buttons show that answer and can no longer be pressed.
 */
import { translate } from '@/content/i18n/translate';
import { drawnId } from '@/guide/stepIds';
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
  weaknessesFor: (cards: WeaknessCards, investigator: Card) => WeaknessCards;
  /** For each investigator. */
  count: number;
  filters: Omit<WeaknessFilters, 'multiplayer'>;
}

/**
 * One button for each weakness to be drawn; it draws anew at each press until all are confirmed. Each draw is recorded
 * when it is made: players of a shared campaign draw on phones of their own.
 */
export function DrawRandomWeaknessComponent({
  id,
  investigators,
  weaknessCards,
  weaknessesFor,
  count,
  filters,
}: DrawRandomWeaknessProps) {
  const { campaignInvestigators, latestDecks, weaknessSet } = useCampaignGuideValue();
  const { scenarioState } = useScenarioGuideValue();
  const { campaignLog } = useScenarioStepValue();
  const [alert, showAlert] = useAlertDialog();
  const recorded = scenarioState.stringChoices(id);
  const slots = Array.from({ length: count }, (_, slot) => slot);
  // Maps a slot to a list holding one code, such as { 1: ['b'] } when only the second button has
  // been pressed; empty before the first draw.
  const drawsOf = ({ code }: Card) => scenarioState.stringChoices(drawnId(id, code)) ?? {};
  const drawnFor = (investigator: Card) => slots.flatMap((slot) => drawsOf(investigator)[slot] ?? []);

  const draw = (investigator: Card, slot: number) => {
    // Includes the card that the pressed slot holds now, so drawing again cannot return the same
    // copy. When nothing else is left, the slot keeps its card and the alert appears.
    const dealt = investigators.flatMap(drawnFor);
    const set = campaignLog.effectiveWeaknessSet(campaignInvestigators, latestDecks, weaknessSet, weaknessCards, dealt);
    const multiplayer = campaignLog.playerCount() > 1;
    const offered = weaknessesFor(weaknessCards, investigator);
    const card = drawWeakness(investigator, set, offered, { ...filters, multiplayer }, random);
    if (card)
      scenarioState.setStringChoices(drawnId(id, investigator.code), { ...drawsOf(investigator), [slot]: [card.code] });
    else {
      // The second draw is only a probe and its card is discarded. It leaves out the traits to
      // tell whether they are what ruled out the remaining weaknesses.
      const anyTrait = { standalone: filters.standalone, multiplayer };
      showAlert(
        drawWeakness(investigator, set, offered, anyTrait, random)
          ? translate`No other weakness has these traits.`
          : translate`All weaknesses have been assigned.`,
      );
    }
  };
  // The codes are stored by position, without their slots. That fits only because the button stays
  // disabled until each investigator has count draws: with slot 1 alone filled, its card would
  // move to index 0.
  const submit = () =>
    scenarioState.setStringChoices(id, Object.fromEntries(investigators.map((one) => [one.code, drawnFor(one)])));
  return (
    <InputWrapper
      editable={!recorded}
      title={recorded ? translate`Random results` : translate`Tap to draw`}
      onSubmit={submit}
      disabledText={investigators.every((one) => drawnFor(one).length === count) ? undefined : translate`Continue`}
    >
      {investigators.flatMap((investigator) =>
        slots.map((slot) => {
          const code = recorded ? recorded[investigator.code]?.[slot] : drawsOf(investigator)[slot]?.[0];
          const card = code ? weaknessCards[code] : undefined;
          return (
            <InvestigatorButton
              key={`${investigator.code} ${slot}`}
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
