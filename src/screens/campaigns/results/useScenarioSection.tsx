/*
 * Builds the part of a form that asks for a scenario and its resolution. The campaign's cycle, the
 * scenario cards and the packs are turned into a list of offers, from which one is selected by the
 * user or by default. The selection and the typed texts then give the result, which is worked out
 * anew on each render. The caller has to render both the rows and the picker, and supplies the
 * dialog for typing.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { SCENARIO_CARDS_QUERY } from '@/carddb/queries';
import type { CycleScenario } from '@/content/catalogue/scenarios';
import { translate, translationContext } from '@/content/i18n/translate';
import type { ScenarioResult } from '@/model/campaign';
import { CUSTOM } from '@/model/cycles';
import type { SingleCampaignModel } from '@/model/views';
import { useCycleScenarios } from '@/state/campaigns/scenarios';
import { useCardsFromQuery } from '@/state/cards/cardQueries';
import { useCyclePacks, useStandalonePacks } from '@/state/cards/packs';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import type { ShowTextEditDialog } from '@/ui/dialogs/useTextEditDialog';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { offeredScenarios } from './results';

type Choice = CycleScenario | typeof CUSTOM;

/** The rows that ask which scenario was played and how it ended, and the result that they add up to. */
export function useScenarioSection(
  campaign: SingleCampaignModel,
  initialScenarioCode: string | undefined,
  showTextEditDialog: ShowTextEditDialog,
): { rows: ReactNode; picker: ReactNode; result: ScenarioResult } {
  const { cycleCode, scenarioResults, showInterludes } = campaign;
  const { colors } = useStyle();
  const catalogue = useCycleScenarios(cycleCode);
  const [scenarioCards] = useCardsFromQuery({ query: SCENARIO_CARDS_QUERY });
  const cyclePacks = useCyclePacks(cycleCode);
  const standalonePacks = useStandalonePacks();
  // A result that comes in meanwhile, this screen's own above all, must not move the choice on to the next scenario.
  const [results] = useState(scenarioResults);
  // The default selection below looks for these objects in the catalogue by identity, so they must
  // be the catalogue's own and not copies.
  const offered = useMemo(
    () => offeredScenarios({ catalogue, scenarioCards, cyclePacks, standalonePacks }, results),
    [catalogue, scenarioCards, cyclePacks, standalonePacks, results],
  );
  // Stays undefined until the user picks something, so the default can still change while the
  // cards and packs are loading.
  const [chosen, choose] = useState<Choice>();
  const [name, setName] = useState('');
  const [resolution, setResolution] = useState('');
  // Custom is tested before the interlude field is read, as it is no scenario object.
  const isShown = (choice: Choice) => showInterludes || choice === CUSTOM || !choice.interlude;
  // The user's choice goes first, unless it is an interlude and those are now hidden. Next comes
  // the scenario the screen was opened for, even if it is a hidden interlude. Then follows the
  // first visible offer from the catalogue. Scenarios made from cards aren't in the catalogue, so
  // a standalone one is never preselected by that last step; with nothing else left, custom is
  // selected.
  const selected =
    (chosen && isShown(chosen) ? chosen : undefined) ??
    offered.find(({ code }) => code === initialScenarioCode) ??
    offered.find((scenario) => catalogue.includes(scenario) && isShown(scenario)) ??
    CUSTOM;

  const customTitle = translationContext('scenario').translate`Custom`;
  const items = offered.filter(isShown).map((scenario) => ({
    title: scenario.name,
    value: scenario as Choice,
    iconNode: scenario.interlude ? (
      <AppIcon name="log" size={24} color={colors.M} />
    ) : (
      <EncounterIcon encounter_code={scenario.code} size={24} color={colors.M} />
    ),
  }));
  // Custom is added after the offers whatever they are, so the picker has an entry even when there
  // are none.
  const [picker, showPicker] = usePickerDialog<Choice>({
    title: showInterludes ? translate`Scenario or Interlude` : translate`Scenario`,
    items: [
      ...items,
      { title: customTitle, value: CUSTOM, iconNode: <AppIcon name="name" size={24} color={colors.M} /> },
    ],
    selectedValue: selected,
    onValueChange: choose,
  });

  const custom = selected === CUSTOM;
  // A custom result takes the typed name, which is empty until the user enters one, and never
  // counts as an interlude. Otherwise name, code and pack come from the selected scenario. The
  // resolution is kept when the selection changes.
  const result: ScenarioResult = custom
    ? { scenario: name, scenarioCode: CUSTOM, scenarioPack: CUSTOM, interlude: false, resolution }
    : {
        scenario: selected.name,
        scenarioCode: selected.code,
        scenarioPack: selected.pack_code,
        interlude: !!selected.interlude,
        resolution,
      };
  const rows = (
    <>
      <DeckPickerStyleButton
        first
        editable
        icon="book"
        title={result.interlude ? translate`Interlude` : translate`Scenario`}
        valueLabel={custom ? customTitle : result.scenario}
        onPress={showPicker}
      />
      {custom ? (
        <DeckPickerStyleButton
          editable
          icon="name"
          title={translate`Name`}
          valueLabel={name || translate`(required)`}
          onPress={() => showTextEditDialog(translate`Scenario name`, name, setName)}
        />
      ) : null}
      {result.interlude ? null : (
        <DeckPickerStyleButton
          editable
          icon="finish"
          title={translate`Resolution`}
          valueLabel={resolution || translate`(required)`}
          onPress={() => showTextEditDialog(translate`Resolution`, resolution, setResolution)}
        />
      )}
    </>
  );
  return { rows, picker, result };
}
