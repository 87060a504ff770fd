/*
 * Chooses the component that asks a question by the type of the step's input, and hands it the
 * step's props together with that input. The table is the only link between the types and their
 * prompts, so a new kind of question needs an entry here.
 */
import type { ComponentType } from 'react';
import type { StepInput } from '@/content/guides/inputTypes';
import { ReceiveCampaignLinkInputComponent, SendCampaignLinkInputComponent } from './campaignLinks';
import { CardChoicePrompt } from './cards/CardChoicePrompt';
import { PrologueRandomizerPrompt } from './cards/PrologueRandomizerPrompt';
import { RandomLocationInputComponent } from './cards/RandomLocationInputComponent';
import { CheckListPrompt } from './checkList/CheckListPrompt';
import { ScenarioInvestigatorsInput } from './checkList/InvestigatorCheckListComponent';
import { ChoiceListPrompt } from './choiceList/ChoiceListPrompt';
import { InvestigatorChoiceInputComponent } from './choiceList/InvestigatorChoiceInputComponent';
import { ChooseOneInput } from './chooseOne/ChooseOnePrompt';
import { InvestigatorCounterInputComponent } from './counters/InvestigatorCounterComponent';
import { NumberPrompt } from './counters/NumberPrompt';
import { SaveDecksInput } from './decks/SaveDecksInput';
import { UpgradeDecksInput } from './decks/UpgradeDecksInput';
import { PlayScenarioComponent } from './hub/PlayScenarioComponent';
import { PartnerTraumaComponent } from './partners/PartnerTraumaComponent';
import { InvestigatorChoicePartnerComponent, PartnerChoiceComponent } from './partners/partnerChoices';
import type { InputStepProps, PromptProps } from './promptProps';
import { InvestigatorChoiceWithSuppliesInputComponent } from './supplies/InvestigatorChoiceWithSuppliesInputComponent';
import { SuppliesPrompt } from './supplies/SuppliesPrompt';
import { UseSuppliesPrompt } from './supplies/UseSuppliesPrompt';
import { TextBoxInputComponent } from './TextBoxInputComponent';

/**
 * Mapped over every input type: one without an entry doesn't compile, and neither does a prompt
 * whose props don't fit its type. A type that draws nothing here has to say so with null.
 */
const PROMPTS: { [T in StepInput['type']]: ComponentType<PromptProps<T>> | null } = {
  choose_one: ChooseOneInput,
  checklist: CheckListPrompt,
  choicelist: ChoiceListPrompt,
  counter: NumberPrompt,
  investigator_counter: InvestigatorCounterInputComponent,
  supplies: SuppliesPrompt,
  card_choice: CardChoicePrompt,
  use_supplies: UseSuppliesPrompt,
  investigator_choice: InvestigatorChoiceInputComponent,
  investigator_choice_supplies: InvestigatorChoiceWithSuppliesInputComponent,
  upgrade_decks: UpgradeDecksInput,
  save_decks: SaveDecksInput,
  play_scenario: PlayScenarioComponent,
  scenario_investigators: ScenarioInvestigatorsInput,
  text_box: TextBoxInputComponent,
  send_campaign_link: SendCampaignLinkInputComponent,
  receive_campaign_link: ReceiveCampaignLinkInputComponent,
  random_location: RandomLocationInputComponent,
  prologue_randomizer: PrologueRandomizerPrompt,
  partner_trauma: PartnerTraumaComponent,
  investigator_choice_partner: InvestigatorChoicePartnerComponent,
  partner_choice: PartnerChoiceComponent,
  // The reading has a screen of its own.
  tarot_reading: null,
};

/** The prompt that answers a question of the guide. */
export function InputStepComponent(props: InputStepProps) {
  const { input } = props.step;
  // TypeScript can't tell that the component found under `input.type` takes just this `input`, so
  // the cast widens it to the props of all types. The match rests on the type of the table; an
  // entry that is itself cast would break it unnoticed.
  const Prompt = PROMPTS[input.type] as ComponentType<PromptProps<StepInput['type']>> | null;
  // `input` stands after the spread, so it is the one from this step in any case. React keeps a
  // component's state while its type and place stay the same: two questions of one type that
  // follow each other in one place need different keys from whoever draws them.
  return Prompt ? <Prompt {...props} input={input} /> : null;
}
