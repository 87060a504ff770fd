/*
 * Lays out the step that follows a scenario: an introduction while the question is open, then a
 * line for each investigator, then any missing cards. useDeckRows decides which rows there are,
 * whether they upgrade decks and when the step can be finished. Each investigator still in play
 * gets a row that saves by itself, while the wrapper's submit button finishes the whole step
 * through proceed. Eliminated investigators only have their trauma shown.
 */
import { View } from 'react-native';
import { MissingCards } from '@/components/campaigns/MissingCards';
import { translate } from '@/content/i18n/translate';
import { traumaString } from '@/model/cardAccessors';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { spacingStyles } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { InputWrapper } from '../InputWrapper';
import { LineValue, PlayerLine } from '../PlayerLine';
import type { PromptProps } from '../promptProps';
import { UpgradeDeckRow } from './UpgradeDeckRow';
import { useDeckRows } from './useDeckRows';

/** After a scenario: its results go into the next version of each deck. */
export function UpgradeDecksInput(props: PromptProps<'upgrade_decks'>) {
  // Only picks the title here. Whether the rows make a new deck version depends on the upgrade
  // that useDeckRows returns.
  const { skip_decks } = props.input;
  const { listSeperator } = useLanguage();
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  // The waiting content and the rows exclude each other below, and submitting is held back for as
  // long as there is waiting content. The dialog has to be rendered as well, as showAlert and
  // proceed may ask something through it.
  const { rows, upgrade, waiting, questionOpen, proceed, dialog, showAlert } = useDeckRows(props.step.id, props.input);
  const explain = () =>
    showAlert(
      translate`What exactly does the app handle?`,
      translate`Generally speaking, the app handles anything that you see mentioned in the digital campaign log.\nIf you are building your deck with the app, it will also handle cards like Arcane Research and Shrewd Analysis (if you allow the app to randomize your upgrades).\nIf you find that you made a mistake after you upgraded your deck, you can 'adjust' the available experience when editing a deck.`,
    );
  return (
    <InputWrapper
      editable={questionOpen}
      title={skip_decks ? translate`Adjust scenario XP and trauma` : translate`Update decks with scenario results`}
      onSubmit={waiting ? undefined : proceed}
    >
      {questionOpen ? (
        <View style={spacingStyles.paddingXs}>
          <CardTextComponent
            text={translate`The numbers below already include all the trauma, victory points, and story assets you may have earned during the resolution.\n\nIf you have any other cards or effects that the app does not take care of, you can make adjustments below before saving each investigator.`}
          />
          <KelmoraButton noShadow icon="faq" title={translate`Learn more`} onPress={explain} />
        </View>
      ) : null}
      {waiting}
      {(waiting ? [] : rows).map((row) => {
        const { investigator } = row;
        // The step's props are passed on whole because the row reads the input and the component
        // id from them. An undefined upgrade tells it to leave the deck's version alone.
        if (!row.eliminated) return <UpgradeDeckRow key={row.id} {...props} row={row} upgrade={upgrade} />;
        // Read straight from the log, without adjustments, since this line has no controls to make
        // any.
        const trauma = campaignLog.traumaAndCardData(investigator.code);
        return (
          <PlayerLine
            key={row.id}
            investigator={investigator}
            eliminated
            value={<LineValue value={traumaString(investigator, listSeperator, trauma)} />}
          />
        );
      })}
      <MissingCards codes={campaignLog.investigatorCodesSafe()} found={scenarioInvestigators} />
      {dialog}
    </InputWrapper>
  );
}
