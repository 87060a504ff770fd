/*
 * Keeps a picked scenario in state and offers the choice in a bottom dialog: the current scenario,
 * the others of the cycle without interludes, then the standalone ones. ScenarioLines renders from
 * that state and writes back through onPick, so the caller of the hook gets the new pick on the
 * next render.
 */
import { useState } from 'react';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import { translate } from '@/content/i18n/translate';
import type { Card } from '@/model/card';
import { scenarioFromCard } from '@/model/catalogue';
import { useStandalonePacks } from '@/state/cards/packs';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { ItemPickerLine } from '@/ui/dialogs/ItemPickerLine';
import { useDialog } from '@/ui/dialogs/useDialog';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { useStyle } from '@/ui/style/StyleContext';

export interface NamedScenario {
  name: string;
  code: string;
}

interface Choices {
  /** The one that the campaign is at. */
  current?: NamedScenario;
  cycleScenarios: readonly CycleScenario[];
  scenarioCards: readonly Card[];
}

/** Another scenario to take the values of the tokens from; `picked` is absent while it is the campaign's own. */
export function useScenarioDialog(choices: Choices) {
  const [picked, setPicked] = useState<NamedScenario>();
  const { dialog, showDialog } = useDialog({
    title: translate`Scenario settings`,
    alignment: 'bottom',
    allowDismiss: true,
    content: <ScenarioLines {...choices} picked={picked} onPick={setPicked} />,
  });
  return { picked, dialog, showDialog };
}

interface ScenarioLinesProps extends Choices {
  picked?: NamedScenario;
  onPick: (scenario: NamedScenario | undefined) => void;
}

function ScenarioLines({ current, cycleScenarios, scenarioCards, picked, onPick }: ScenarioLinesProps) {
  const { colors } = useStyle();
  const packs = useStandalonePacks();
  // Without a current scenario the right side is undefined, so every scenario counts as another
  // one.
  const isOther = ({ code }: NamedScenario) => code !== current?.code;
  // Cards that yield no scenario drop out through the empty array. Only the first scenario of each
  // code stays: the codes A, B, A have the first positions 0, 1, 0, so the third goes. This also
  // keeps the keys of these lines unique.
  const standalones = scenarioCards
    .filter((card) => packs.some(({ code }) => code === card.pack_code))
    .flatMap((card) => scenarioFromCard(card) ?? [])
    .filter((scenario, i, all) => isOther(scenario) && all.findIndex(({ code }) => code === scenario.code) === i);
  // The current scenario is recognised by identity and its line carries undefined, so choosing it
  // clears the pick instead of storing the scenario. It is also the selected line as long as
  // nothing is picked.
  const lines = (scenarios: readonly NamedScenario[]) =>
    scenarios.map((scenario, i) => (
      <ItemPickerLine
        key={scenario.code}
        text={scenario.name}
        iconNode={<EncounterIcon encounter_code={scenario.code} size={24} color={colors.D20} />}
        value={scenario === current ? undefined : scenario}
        selected={scenario.code === (picked ?? current)?.code}
        last={i === scenarios.length - 1}
        onValueChange={onPick}
      />
    ));
  return (
    <>
      {lines([...(current ? [current] : []), ...cycleScenarios.filter((one) => !one.interlude && isOther(one))])}
      {standalones.length ? <DeckBubbleHeader title={translate`Standalone`} /> : null}
      {lines(standalones)}
    </>
  );
}
