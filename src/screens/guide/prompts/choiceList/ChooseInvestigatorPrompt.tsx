/*
 * Asks for one investigator of the scenario and records that code with `choiceId`, or an empty
 * answer for nobody. The choice is worked out on each render from the answer if there is one, else
 * from the local pick. An answered question either stays as a list that can't be edited, with
 * results below, or gives way to what `renderAnswered` returns.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { InvestigatorRadioChoice } from '@/components/investigators/InvestigatorRadioChoice';
import type { BulletType } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import { answerKeys } from '@/guide/answerOrder';
import type { Card } from '@/model/card';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { m } from '@/ui/style/space';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import { OtherAnswer } from '../OtherAnswer';
import { useAnswers } from '../useAnswers';

interface ChooseInvestigatorPromptProps {
  id: string;
  /** What is recorded for the chosen one. */
  choiceId: string;
  title?: string;
  titleStyle?: 'header' | 'setup';
  bulletType?: BulletType;
  /** Somebody must be chosen, if anybody can be. */
  required?: boolean;
  /** The line that stands for nobody. */
  defaultLabel?: string;
  /** Only those of these codes are offered. */
  investigators?: readonly string[];
  /** An investigator's second line. */
  investigatorToValue?: (investigator: Card) => string;
  /** Stands in the place of the question once there is an answer. */
  renderAnswered?: (code?: string) => ReactNode;
  /** Stands under the answer. */
  renderResults?: (investigator?: Card) => ReactNode;
}

/** One of those who play the scenario, or nobody. */
export function ChooseInvestigatorPrompt(props: ChooseInvestigatorPromptProps) {
  const { id, choiceId, required, investigators, title, titleStyle, bulletType } = props;
  const answers = useAnswers();
  const { campaignLog, scenarioInvestigators } = useScenarioStepValue();
  const [picked, setPicked] = useState<string>();
  // Without a code list everybody is offered; an empty list offers nobody.
  const offered = scenarioInvestigators.filter(({ code }) => investigators?.includes(code) ?? true);
  const recorded = answers.stringChoices(id);
  const editable = !recorded;
  // An empty answer still counts as recorded. It has no first key, so `code` is undefined and the
  // line for nobody is selected.
  const code = recorded ? answerKeys(recorded)[0] : picked;
  // A required question starts on the first one offered: with A and B and no pick, submitting
  // records A. The same happens when the picked one is no longer offered. This stops once
  // answered, or an answer of nobody would show as A.
  const chosen = offered.find((card) => card.code === code) ?? (editable && required ? offered[0] : undefined);
  const answer = chosen ? { [chosen.code]: [choiceId] } : {};
  // Carries the pick itself and not the start choice, so an untouched question has no chosen
  // draft.
  const draft = { id, recorded, chosen: picked && { [picked]: [choiceId] } };
  // Comes after the hooks, which have to run in the same order on each render. `renderAnswered`
  // gets the recorded code even if it is no longer offered, while `renderResults` gets a card only
  // when the code is found among those offered.
  if (recorded && props.renderAnswered) {
    return (
      <>
        {props.renderAnswered(code)}
        <View style={{ marginHorizontal: m }}>
          <OtherAnswer {...draft} />
        </View>
      </>
    );
  }
  // The line for nobody has the index -1, which finds no card and so clears the pick.
  const row = { editable, onSelect: (index: number) => setPicked(offered[index]?.code) };
  return (
    <InputWrapper
      {...{ editable, title, titleStyle, bulletType }}
      onSubmit={() => answers.setStringChoices(id, answer)}
      draft={draft}
    >
      <View role={editable ? 'radiogroup' : undefined}>
        {offered.map((card, index) => (
          <InvestigatorRadioChoice
            {...row}
            key={card.code}
            type="investigator"
            index={index}
            investigator={card}
            yithian={campaignLog.hasCard(card.code, BODY_OF_A_YITHIAN)}
            description={props.investigatorToValue?.(card)}
            selected={card === chosen}
          />
        ))}
        {required ? null : (
          <InvestigatorRadioChoice
            {...row}
            type="placeholder"
            index={-1}
            label={props.defaultLabel || translate`None`}
            selected={!chosen}
          />
        )}
      </View>
      {required && !chosen ? <NoneRow /> : null}
      {recorded ? props.renderResults?.(chosen) : null}
    </InputWrapper>
  );
}
