/*
 * Draws one customization option of a card as a row of text and boxes, with the control for its
 * choice beneath once that choice is unlocked. A counter holds the number of checked boxes: it
 * starts from the spent experience of the stored choice, and its callback turns a new number into
 * a choice for `setChoice`. The text takes its spent number from the props while the boxes follow
 * the counter, so the two can differ until the new choice comes back in.
 */
import { StyleSheet, View } from 'react-native';
import type { Card, CustomizationOption } from '@/model/card';
import { type CustomizationChoice, customizationChoice } from '@/model/customizations';
import type { DeckId, DeckMode } from '@/model/deck';
import { useCounter } from '@/ui/hooks/useCounter';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { AdvancedControl } from './AdvancedControl';
import { optionText } from './optionText';
import { XpControl } from './XpControl';

export interface CustomizationLineProps {
  componentId: ComponentId;
  /** Without its customizations. */
  card: Card;
  option: CustomizationOption;
  deckId?: DeckId;
  editable: boolean;
  mode?: DeckMode;
  choices?: readonly CustomizationChoice[];
  /** Also what nothing was spent on. */
  showAll: boolean;
  last: boolean;
  setChoice: (code: string, choice: CustomizationChoice) => void;
}

/** One option: its text, its boxes and, once it is unlocked, what was chosen for it. */
export function CustomizationLine(props: CustomizationLineProps) {
  const { componentId, card, option, deckId, editable, mode, choices, showAll, last, setChoice } = props;
  const { borderStyle } = useStyle();
  // Matched by the index of the option, not by position in the list, since options on which
  // nothing was spent may have no entry. Without a match the counter starts at 0.
  const choice = choices?.find((one) => one.option.index === option.index);
  const spent = choice?.xp_spent ?? 0;
  const [xp, increment, decrement, set] = useCounter(
    spent,
    { min: choice?.xp_locked ?? 0, max: option.xp ?? 0 },
    (next) => {
      // A counter that went away and came back keeps what was chosen.
      const fresh = next !== spent && customizationChoice(card, option.index, next, undefined, {});
      // The choice is built with undefined in place of a chosen value, so writing it for an
      // unchanged count would lose, say, the skill that was picked. A falsy result writes nothing.
      if (fresh) setChoice(card.code, fresh);
    },
  );
  // Applies in view mode without `showAll`: an option that costs 3 is hidden at 0 checked boxes,
  // while one that costs nothing shows as soon as it has a choice. It must stay below the hooks,
  // which React needs in the same order on each render.
  if (mode === 'view' && !showAll && !(choice && (!option.xp || xp > 0))) return null;
  return (
    <View style={[styles.line, borderStyle, !last && styles.rule]}>
      <View style={styles.row}>
        <View style={styles.text}>
          <CardTextComponent
            text={optionText(option, { xpSpent: spent, hasBoxes: editable, showsChoice: xp === option.xp })}
          />
        </View>
        {editable ? (
          <XpControl option={option} choice={choice} xp={xp} onInc={increment} onDec={decrement} onSet={set} />
        ) : null}
      </View>
      {choice?.unlocked ? (
        <AdvancedControl
          componentId={componentId}
          deckId={deckId}
          card={card}
          editable={editable && choice.editable}
          choice={choice}
          setChoice={(next) => setChoice(card.code, next)}
          allChoices={choices}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { padding: s, gap: s },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: s },
  text: { flex: 1 },
});
