/*
 * Collects one tarot card for each character and records them all together on submit. Dealt cards
 * stay in `dealt` until then, whether they come from a random draw or from the picker, and after
 * that the recorded answer is what the rows show. `byChance` decides what a press on a character
 * does, and while it is undefined the list isn't shown at all.
 */
import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { chooseOneInputChoices } from '@/guide/inputChoices';
import type { StringChoices } from '@/model/campaign';
import { useCardMap } from '@/state/cards/cardQueries';
import { useCampaignGuideValue, useScenarioStepValue } from '@/state/guide/guideContexts';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { ByChanceQuestion, drawsByChance } from '../ByChanceQuestion';
import { drawAnother } from '../drawAnother';
import { InputWrapper } from '../InputWrapper';
import { InvestigatorButton } from '../InvestigatorButton';
import type { PromptProps } from '../promptProps';
import { useAnswers } from '../useAnswers';

/** Each character of a prologue gets one tarot card, dealt by the app or picked by the players. */
export function PrologueRandomizerPrompt({ step: { id }, input }: PromptProps<'prologue_randomizer'>) {
  const answers = useAnswers();
  const { campaignGuide } = useCampaignGuideValue();
  const { campaignLog } = useScenarioStepValue();
  const characters = chooseOneInputChoices(input.choices, campaignLog);
  const codes = characters.map((character) => character.id);
  const [cards, loading] = useCardMap(codes, 'encounter');
  const [dealt, setDealt] = useState<StringChoices>({});
  // The code of the character whose card is being picked. There is one dialog for all of them, so
  // `press` must set this before the dialog can report a value.
  const [asked, setAsked] = useState('');
  const recorded = answers.stringChoices(id);
  // Undefined both for a character not yet dealt to and for one with an empty list, which is what
  // keeps "Continue" off.
  const tarotOf = (code: string) => (recorded ?? dealt)[code]?.[0];
  // Updates from the old state so that the other characters keep their cards; no value leaves an
  // empty list.
  const give = (code: string, value?: string) => setDealt((old) => ({ ...old, [code]: value ? [value] : [] }));
  const options = input.options.map(({ condition, prompt }) => ({ value: condition, title: prompt || '???' }));
  const [dialog, showDialog] = usePickerDialog({
    title: translate`Choose tarot card`,
    investigator: cards[asked],
    items: options,
    onValueChange: (value) => give(asked, value),
  });
  // Names every offered character, with an empty list for those still without a card.
  const answer = Object.fromEntries(codes.map((code) => [code, dealt[code] ?? []]));
  const byChance = input.random_only || drawsByChance(answers, id);
  const values = options.map(({ value }) => value);
  const press = (code: string) => {
    // The cards already held go along as taken: if c1 has "sun" and the next character has none,
    // the list is "sun" and undefined, which leaves "moon" of the two.
    if (byChance) return give(code, drawAnother(values, codes.map(tarotOf)));
    setAsked(code);
    showDialog();
  };
  // A character whose card can't be found is still playable: its name comes from the choice's
  // text, then from the guide, and at last from the code.
  return (
    <>
      {input.random_only ? null : (
        <ByChanceQuestion id={id} text={translate`Do you want to use the app to draw random tarot cards?`} />
      )}
      {byChance === undefined ? null : (
        <InputWrapper
          editable={!recorded}
          title={input.prompt}
          disabledText={codes.every(tarotOf) ? undefined : translate`Continue`}
          onSubmit={() => answers.setStringChoices(id, answer)}
          draft={{ id, recorded, chosen: Object.keys(dealt).length ? answer : undefined }}
        >
          {loading ? (
            <LoadingSpinner inline />
          ) : (
            characters.map(({ id: code, text }) => (
              <InvestigatorButton
                key={code}
                color="dark"
                investigator={cards[code]}
                name={cards[code]?.name ?? text ?? campaignGuide.card(code)?.name ?? `#${code}`}
                value={
                  options.find(({ value }) => value === tarotOf(code))?.title ??
                  (byChance ? translate`Tap to draw` : translate`Choose tarot card`)
                }
                widget={byChance ? 'shuffle' : undefined}
                disabled={!!recorded}
                onPress={() => press(code)}
              />
            ))
          )}
          {dialog}
        </InputWrapper>
      )}
    </>
  );
}
