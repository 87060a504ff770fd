/*
 * Handles both ends of a message between two linked campaigns. The sending side records its
 * decision from an effect, without a press; the receiving side holds the players at a button until
 * a message is recorded under the input's id. Both read `linked` from the campaign log, and
 * without a link they fall back to a text to read or a choice to make by hand.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useNextFocus } from '@/ui/focus/useNextFocus';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { shell } from '@/ui/navigation/shell';
import { m } from '@/ui/style/space';
import { withoutMarkup } from '@/ui/text/cardMarkup';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { ChooseOnePrompt } from './chooseOne/ChooseOnePrompt';
import type { PromptProps } from './promptProps';
import { StepText } from './StepText';
import { useAnswers } from './useAnswers';

/** Tells the other campaign of a linked pair what happened here, as soon as the step is reached. */
export function SendCampaignLinkInputComponent({ step, input }: PromptProps<'send_campaign_link'>) {
  const answers = useAnswers();
  const { linked } = useScenarioStepValue().campaignLog;
  // Comparing with the recorded decision keeps an unchanged message from being written again. As
  // an effect event it reads the current answers and decision without adding them to the effect's
  // dependencies.
  const send = useEffectEvent(() => {
    if (linked && answers.campaignLink('send', input.id) !== input.decision) {
      answers.setCampaignLink(input.id, input.decision);
    }
  });
  // The guide waits for a message that is missing, and the players have no way to send it themselves.
  const missing = answers.campaignLink('send', input.id) === undefined;
  // On the first run a recorded message that differs from the decision is replaced. Later runs
  // send only when the message has gone missing, so the change of `missing` to false after a send
  // does nothing.
  const first = useRef(true);
  useEffect(() => {
    if (missing || first.current) send();
    first.current = false;
  }, [missing]);
  return <StepText text={step.text || (linked ? undefined : input.prompt)} bulletType={step.bullet_type} />;
}

/** Waits for the other campaign's message; played alone, the players say what it would have been. */
export function ReceiveCampaignLinkInputComponent(props: PromptProps<'receive_campaign_link'>) {
  const { step, input, componentId, switchCampaignScenario } = props;
  const answers = useAnswers();
  const { linked } = useScenarioStepValue().campaignLog;
  const switches = input.flip_campaign && switchCampaignScenario;
  // With `flip_campaign` and a callback to do it, the button switches campaigns; in other cases it
  // closes this screen.
  const leave = usePressCallback(switches || (() => shell.pop(componentId)));
  const waits = linked && answers.campaignLink('receive', input.id) === undefined;
  // The hooks stand above the early returns because they must run in the same order on each
  // render.
  const focus = useNextFocus(waits, withoutMarkup(input.linked_prompt ?? ''));
  if (!linked) {
    return input.choices.length ? (
      <ChooseOnePrompt id={step.id} text={input.manual_prompt} choices={input.choices} />
    ) : null;
  }
  if (!waits) return null;
  return (
    <>
      <StepText text={input.linked_prompt} />
      <View {...focus} testID="open-question" style={styles.button}>
        <ActionButton
          color="light"
          leftIcon={switches ? 'shuffle' : 'check'}
          title={switches ? translate`Switch campaign` : translate`Close`}
          onPress={() => leave()}
        />
        <DoubleTapShield />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'flex-start', padding: m } });
