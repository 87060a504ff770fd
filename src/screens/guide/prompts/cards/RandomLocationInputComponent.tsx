/*
 * Draws locations at random from the input's cards, either several in a row or one at a time. The
 * codes drawn so far are the only state, and both ways of drawing share `draw` and `clear`. With
 * `multiple` the list grows until all cards are out or it is reshuffled; otherwise a single button
 * draws and clears by turns.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardSearchResult } from '@/components/cardList/CardSearchResult';
import { translate } from '@/content/i18n/translate';
import { useCardList } from '@/state/cards/cardQueries';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { PickerStyleButton } from '@/ui/buttons/PickerStyleButton';
import { s, xs } from '@/ui/style/space';
import { drawAnother } from '../drawAnother';
import { InputWrapper } from '../InputWrapper';
import type { PromptProps } from '../promptProps';
import { useUndo } from '../useUndo';

/** A tool, not a question: it records nothing, and "Continue" takes back the option that led to it. */
export function RandomLocationInputComponent({ input }: PromptProps<'random_location'>) {
  const undo = useUndo();
  const [cards, loading] = useCardList(input.cards, 'encounter');
  const [drawnCodes, setDrawn] = useState<readonly string[]>([]);
  if (loading) return null;
  // Turns codes back into cards in the order drawn, leaving out a code that has no card. They are
  // the same objects as in `cards`, so `drawAnother` can tell them apart by identity.
  const drawn = drawnCodes.flatMap((code) => cards.find((card) => card.code === code) ?? []);
  const draw = () => {
    const next = drawAnother(cards, drawn);
    // When no card is left to draw, the list stays as it is.
    if (next) setDrawn([...drawnCodes, next.code]);
  };
  // Forgets what was drawn, so a location that came up before can come up again.
  const clear = () => setDrawn([]);
  return (
    <InputWrapper editable label={translate`Random location`} onSubmit={undo}>
      {input.multiple ? (
        <>
          <View style={styles.buttons}>
            <ActionButton
              color="light"
              leftIcon="plus-button"
              title={translate`Draw location`}
              disabled={drawn.length >= cards.length}
              onPress={draw}
            />
            <ActionButton
              color="light"
              leftIcon="shuffle"
              title={translate`Reshuffle`}
              disabled={!drawn.length}
              onPress={clear}
            />
          </View>
          {drawn.map((card) => (
            <CardSearchResult key={card.code} card={card} noBorder backgroundColor="transparent" />
          ))}
        </>
      ) : (
        <PickerStyleButton
          id="single"
          noBorder
          widget="shuffle"
          title={translate`Random location`}
          value={drawn[0]?.name}
          onPress={drawn.length ? clear : draw}
        />
      )}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: s, paddingBottom: xs } });
