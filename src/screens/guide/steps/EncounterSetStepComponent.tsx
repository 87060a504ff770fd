/*
 * Tells the players which encounter sets a step is about, as a sentence and as a row of symbols,
 * and links to errata for the cards in them. Both sentence and symbols are made from one list of
 * codes and names, so they show the sets in the same order. A tap on a symbol toggles a tooltip
 * with the set's name, and every symbol keeps that state for itself.
 */
import { useState } from 'react';
import { guideTopBar } from '@/components/guide/openers';
import { SetupStepWrapper } from '@/components/guide/SetupStepWrapper';
import { ToolTip } from '@/components/guide/ToolTip';
import type { EncounterSetsStep } from '@/content/guides/stepTypes';
import { translate } from '@/content/i18n/translate';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useSettingValue } from '@/state/settings/settings';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import type { StepProps } from './stepProps';
import { alphabetized, encounterSetsText, type ShownSet } from './stepTexts';
import { SYMBOL_SIZE, SymbolRow } from './textSteps';

/** They stand out: players fetch them from another box. */
const CORE_SETS: ReadonlySet<string> = new Set([
  ...['torch', 'kelmora', 'cultists', 'tentacles', 'rats', 'ghouls', 'striking_fear', 'ancient_evils'],
  ...['chilling_cold', 'pentagram', 'nightgaunts', 'locked_doors'],
  ...['agents_of_hastur', 'agents_of_yog', 'agents_of_shub', 'agents_of_cthulhu'],
]);

/** Which encounter sets to gather or to set aside, with their symbols. */
export function EncounterSetStepComponent({ step, campaignLog, place }: StepProps<EncounterSetsStep>) {
  const { campaignGuide } = campaignLog;
  const { lang, listSeperator } = useLanguage();
  const alphabetize = useSettingValue('alphabetize');
  // The lookup may yield no name for a code; the code is kept beside it for the icon, the key and
  // as the label of last resort.
  const listed = step.encounter_sets.map((code) => ({ code, name: campaignGuide.encounterSet(code) }));
  // Without the setting, the sets stay in the order in which the guide lists them; with it, the
  // sorting takes the language into account.
  const sets = alphabetize ? alphabetized(listed, lang) : listed;
  // Sets that are being removed need no errata, so the button is left out for them. The lookup
  // uses the step's own codes, so the display order has no influence on it.
  const errata = step.remove ? [] : campaignGuide.cardErrata(step.encounter_sets);
  // Used for the button and for the top bar of the page it opens, so both read the same.
  const title = translate`Encounter Card Errata`;
  return (
    <>
      <SetupStepWrapper bulletType={step.bullet_type} color={place.color}>
        <CampaignGuideTextComponent text={encounterSetsText(step, sets, listSeperator)} />
        <SymbolRow bulletType={step.bullet_type}>
          {sets.map((set) => (
            <SetSymbol key={set.code} {...set} />
          ))}
        </SymbolRow>
        {step.subtext ? <CampaignGuideTextComponent text={step.subtext} /> : null}
      </SetupStepWrapper>
      {errata.length ? (
        <KelmoraButton
          icon="book"
          title={title}
          onPress={() => shell.push(place.componentId, 'Guide.CardErrata', { errata }, guideTopBar(title))}
        />
      ) : null}
    </>
  );
}

/**
 * A component of its own so that each symbol has its own tooltip state; with state in the parent,
 * one flag would open them all.
 */
function SetSymbol({ code, name }: ShownSet) {
  const { colors } = useStyle();
  const [named, setNamed] = useState(false);
  // Membership in CORE_SETS changes only the colour, neither the order nor the wording.
  const color = CORE_SETS.has(code) ? colors.skill.combat.icon : colors.darkText;
  // A set without a known name is labelled with its code, so the tooltip is never blank for lack
  // of a name.
  return (
    <ToolTip label={name ?? code} width={SYMBOL_SIZE} height={SYMBOL_SIZE} toggle={named} setToggle={setNamed}>
      <EncounterIcon encounter_code={code} size={SYMBOL_SIZE} color={color} />
    </ToolTip>
  );
}
