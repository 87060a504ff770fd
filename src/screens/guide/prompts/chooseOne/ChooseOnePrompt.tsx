/*
 * Asks a question of which one choice is taken, and records the number of that choice under the
 * step's id. The script's input is first reduced to the choices on offer; a lone choice goes to
 * the yes or no prompt, several go to the general prompt, which can also be used by itself. There
 * a press only changes local state, and the answer is written on submit. From then on the recorded
 * number rules what is drawn, down to the preview of the chaos tokens that belong to the selected
 * choice.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChaosBagLine } from '@/components/chaosBag/ChaosBagLine';
import type { BulletType } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import { chooseOneInputChoices, type DisplayChoice } from '@/guide/inputChoices';
import { endOfMenu } from '@/guide/menus';
import { parseScenarioId } from '@/guide/scenarioId';
import type { ChaosBag } from '@/model/chaosBag';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { BinaryPrompt } from '../BinaryPrompt';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import type { PromptProps } from '../promptProps';
import { useAnswers } from '../useAnswers';
import { useToldChoices } from '../useToldChoices';
import { ChooseOneListComponent } from './ChooseOneListComponent';
import { numberChoices } from './choiceNumbers';

/** A script's question with one choice is one of yes or no. */
export function ChooseOneInput({ step, input, color }: PromptProps<'choose_one'>) {
  const { campaignLog } = useScenarioStepValue();
  const { id, text, bullet_type: bulletType } = step;
  const offered = chooseOneInputChoices(input.choices, campaignLog, input.show_hidden_choices);
  const [isShown, showAllButton] = useToldChoices(offered, useAnswers().choice(id) === undefined);
  // This return has to stay below the hooks, which React needs in the same order on each render.
  // It counts the script's own choices, not those left on offer.
  if (input.choices.length === 1) {
    return <BinaryPrompt id={id} bulletType={bulletType} text={input.choices[0]?.text} color={color} />;
  }
  // Choices not shown at present are marked hidden rather than taken out: the answer is a number
  // in this list, and a removal would shift the numbers of those behind.
  return (
    <ChooseOnePrompt
      {...{ id, text, bulletType }}
      confirmText={input.confirm_text}
      choices={offered.map((choice) => (isShown(choice) ? choice : { ...choice, hidden: true }))}
      button={showAllButton}
      defaultChoice={input.default_choice}
      compact={input.style === 'compact'}
      icon={input.icon}
    />
  );
}

interface ChooseOnePromptProps {
  id: string;
  text?: string;
  /** Takes the place of the question once it is answered. */
  confirmText?: string;
  bulletType?: BulletType;
  choices: readonly DisplayChoice[];
  /** The id of the choice that is selected at first. */
  defaultChoice?: string;
  compact?: boolean;
  icon?: string;
  /** Below the choices. */
  button?: ReactNode;
}

export function ChooseOnePrompt(props: ChooseOnePromptProps) {
  const { id, text, confirmText, bulletType = 'default', choices, defaultChoice } = props;
  const answers = useAnswers();
  // Numbers rise from 0 without gaps, so after this filter a choice's place equals its number. The
  // lookup of tokens by the selected number relies on that.
  const numbered = numberChoices(choices).filter(({ number }) => number !== undefined);
  const [picked, setPicked] = useState<number>();
  const recorded = answers.choice(id);
  const editable = recorded === undefined;
  // Also true for an empty list, where the number taken below is then 0.
  const nothingOffered = numbered.every(({ choice }) => choice.hidden);
  // A number beyond the list takes no choice, so the guide goes on where none can be taken.
  const first = nothingOffered ? numbered.length : numbered.find(({ choice }) => choice.id === defaultChoice)?.number;
  // A recorded answer wins over a press, and a press over the default. The number 0 is a real
  // choice, so these tests must be for undefined and not for falsy values.
  const selected = recorded ?? picked ?? first;
  const tokens = selected === undefined ? undefined : numbered[selected]?.choice.tokens;
  // The draft gets the pressed number alone, so a default that nobody touched is not passed on as
  // chosen.
  return (
    <InputWrapper
      editable={editable}
      title={(!editable && confirmText) || text || translate`The investigators must decide (choose one):`}
      titleStyle={confirmText ? 'header' : 'setup'}
      bulletType={bulletType}
      disabledText={selected === undefined ? translate`Continue` : undefined}
      onSubmit={() => selected !== undefined && answers.setChoice(id, selected)}
      draft={endOfMenu(id) === undefined ? { id, recorded, chosen: picked } : undefined}
    >
      <ChooseOneListComponent
        choices={choices}
        selectedIndex={selected}
        editable={editable}
        onSelect={setPicked}
        compactIcon={props.compact ? (props.icon ?? parseScenarioId(answers.scenarioId).scenarioId) : undefined}
      />
      {nothingOffered ? <NoneRow /> : null}
      {props.button}
      {tokens?.length ? <BagPreview tokens={tokens} small={!editable} /> : null}
    </InputWrapper>
  );
}

/** Below the list: above it, each selection would move the choices away from under the finger. */
function BagPreview({ tokens, small }: { tokens: NonNullable<DisplayChoice['tokens']>; small: boolean }) {
  const { width } = useStyle();
  // Turns the list of tokens into counts: two equal tokens and a different one become 2 and 1.
  const bag: ChaosBag = {};
  for (const token of tokens) bag[token] = (bag[token] ?? 0) + 1;
  return (
    <View style={styles.preview}>
      <ChaosBagLine chaosBag={bag} width={width - 4 * s - (small ? l : 0)} extraTiny={small} />
    </View>
  );
}

const styles = StyleSheet.create({ preview: { paddingTop: s } });
