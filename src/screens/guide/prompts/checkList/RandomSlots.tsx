/*
 * Draws items by chance into a row of slots and records them as one answer. Local state holds a
 * code for each slot, or undefined until its first press. Once there is an answer, its codes take
 * the place of the slots and the buttons are disabled.
 */
import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { answerKeys } from '@/guide/answerOrder';
import { PickerStyleButton } from '@/ui/buttons/PickerStyleButton';
import { drawAnother } from '../drawAnother';
import { InputWrapper } from '../InputWrapper';
import { NoneRow } from '../NoneRow';
import { useAnswers } from '../useAnswers';

interface RandomSlotsProps {
  id: string;
  /** What is recorded for each drawn item. */
  choiceId: string;
  title?: string;
  items: readonly { code: string; name: string }[];
  /**
   * An upper limit: asking for 3 out of 2 items gives 2 slots.
   */
  count: number;
}

/** So many different items drawn by chance, one press each; a further press draws that one again. */
export function RandomSlots({ id, choiceId, title, items, count }: RandomSlotsProps) {
  const answers = useAnswers();
  const [drawn, setDrawn] = useState<readonly (string | undefined)[]>([]);
  const recorded = answers.stringChoices(id);
  const open = Array.from({ length: Math.min(count, items.length) }, (_, slot) => drawn[slot]);
  // A recorded answer knows no slots, so its codes come in the order of its keys, which can differ
  // from the order of drawing.
  const slots = recorded ? answerKeys(recorded) : open;
  const answer = Object.fromEntries(open.map((code) => [code, [choiceId]]));
  const codes = items.map(({ code }) => code);
  // Only the pressed slot changes. From [A, undefined], a press on the second slot keeps A and
  // fills the other; if the draw gives nothing, the old content stays. `drawAnother` gets all open
  // slots, so that it can tell what is already out.
  const draw = (slot: number) => setDrawn(open.map((old, i) => (i === slot && drawAnother(codes, open)) || old));
  return (
    <InputWrapper
      editable={!recorded}
      title={title}
      label={translate`Tap to draw`}
      disabledText={open.includes(undefined) ? translate`Select more` : undefined}
      onSubmit={() => answers.setStringChoices(id, answer)}
      draft={{ id, recorded, chosen: drawn.length ? answer : undefined }}
    >
      {slots.map((code, slot) => (
        <PickerStyleButton
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its place
          key={slot}
          id={`slot_${slot}`}
          noBorder
          widget="shuffle"
          title={code ? '' : translate`Tap to draw`}
          value={code && (items.find((item) => item.code === code)?.name || code)}
          disabled={!!recorded}
          onPress={() => draw(slot)}
        />
      ))}
      {slots.length ? null : <NoneRow />}
    </InputWrapper>
  );
}
