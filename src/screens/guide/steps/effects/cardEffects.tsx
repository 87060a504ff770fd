/*
 * Draws the gain or loss of a card in three stages: the card is looked up, the investigators are
 * determined, and linesFor makes a bullet for each of them. linesFor takes the card and the
 * wording first and returns the function that the selector calls as render. Without a card that
 * function gives no lines, yet the question before it still works.
 */
import { MissingCard } from '@/components/guide/notices';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { type GuideCard, useGuideCard } from '@/components/guide/useGuideCard';
import type { AddCardEffect, RemoveCardEffect } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import { investigatorKey } from '@/guide/stepIds';
import type { Card } from '@/model/card';
import { useSingleCard } from '@/state/cards/cardQueries';
import { InvestigatorCheckListComponent } from '../../prompts/checkList/InvestigatorCheckListComponent';
import type { EffectProps } from './effectProps';
import { addCardTitle, earnsCardText, removesCardText } from './effectTexts';
import { InvestigatorSelectorWrapper } from './InvestigatorSelectorWrapper';

/** Who gains or loses a card. An effect that is hidden, or whose card is missing, still asks: the scenario waits. */

const linesFor = (card: GuideCard | undefined, text: typeof earnsCardText) => (investigators: Card[]) =>
  card &&
  investigators.map((investigator) => (
    <BulletedText key={investigator.code} bulletType="small" text={text(investigator, card)} />
  ));

export function AddCardEffectComponent({ id, effect, group, campaignLog, waits }: EffectProps<AddCardEffect>) {
  const [card, loading] = useGuideCard(effect.card, campaignLog.campaignGuide, 'player');
  // Nothing shows while loading, so that a card on its way isn't reported as missing.
  if (loading || (effect.hidden && !waits)) return null;
  return (
    <>
      {card ? null : <MissingCard code={effect.card} />}
      <InvestigatorSelectorWrapper
        id={id}
        investigator={effect.investigator}
        fixedInvestigator={effect.fixed_investigator}
        optional={effect.optional}
        input={group.input}
        title={effect.show_prompt && card ? addCardTitle(effect, card) : undefined}
        render={linesFor(card, earnsCardText)}
      />
    </>
  );
}

export function RemoveCardEffectComponent({ id, effect, group, campaignLog, waits }: EffectProps<RemoveCardEffect>) {
  const { investigator } = effect;
  const { input } = group;
  // The placeholder is no card code, so nothing is looked up for it and no card is reported
  // missing.
  const code = effect.card === '$input_value' ? undefined : effect.card;
  const [card, loading] = useSingleCard(code, 'player');
  // These have no sentence to show; they get past the next line only if the scenario waits for
  // their answer.
  const silent = effect.hidden || !investigator || !code;
  if (loading || (silent && !waits)) return null;
  // A choice with input becomes a check list of those whose log holds the card, and exactly as
  // many must be checked as the input has entries: two entries give a min and max of 2. Both
  // branches use investigatorKey(id), so the answer has the same key whichever is drawn.
  return (
    <>
      {code && !card ? <MissingCard code={code} /> : null}
      {investigator === 'choice' && input && code ? (
        <InvestigatorCheckListComponent
          id={investigatorKey(id)}
          choiceId="remove_card"
          checkText={translate`Remove ${card?.name ?? code} (${input.length})`}
          min={input.length}
          max={input.length}
          investigators={campaignLog.investigatorCodes(false).filter((holder) => campaignLog.hasCard(holder, code))}
        />
      ) : (
        <InvestigatorSelectorWrapper
          id={id}
          investigator={investigator}
          fixedInvestigator={effect.fixed_investigator}
          input={input}
          render={linesFor(card, removesCardText)}
        />
      )}
    </>
  );
}
