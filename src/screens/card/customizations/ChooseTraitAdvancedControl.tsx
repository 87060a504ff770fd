/*
 * Lets the player type traits for an option, up to its quantity. A button shows them joined and
 * opens a dialog with one line for each trait and, while there is room, a text field. What is
 * typed is cleaned before it is added, since the traits are joined into one string for the deck.
 * Adding and removing both go through one function, which updates the dialog and reports to the
 * parent.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import { useDialog } from '@/ui/dialogs/useDialog';
import { AppIcon } from '@/ui/icons/AppIcon';
import { DeckPickerStyleButton } from '@/ui/settings/DeckPickerStyleButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import type { ChoiceControlProps } from './choiceTypes';

/** What separates choices where a deck stores them can't be part of a trait. */
export const cleanTrait = (typed: string): string => typed.replace(/[\^|,]/g, '').trim();

/** Traits that the player types. */
export function ChooseTraitAdvancedControl({ choice, editable, setChoice }: ChoiceControlProps<'choose_trait'>) {
  const { listSeperator } = useLanguage();
  const [traits, setTraits] = useState(choice.choice);
  const [typed, setTyped] = useState('');
  // One trait if the option gives no number. The text field is there only while fewer traits are
  // chosen, which is what keeps the list within this limit.
  const quantity = choice.option.quantity ?? 1;
  // The encoded form joins the traits with "^", so "Spell" and "Ally" become "Spell^Ally". It can
  // be split again only because cleanTrait has removed that sign from what was typed.
  const change = (next: string[]) => {
    setTraits(next);
    setChoice({ ...choice, choice: next, encodedChoice: next.join('^') });
  };
  // The field keeps the text as typed, and only this cleaned form is added: "Sp^ell, " gives
  // "Spell". If just separators or spaces were typed this is empty, and the save button is shown
  // but disabled.
  const trait = cleanTrait(typed);
  // Called by the save button and by the keyboard. The keyboard can submit at any time, so the
  // test for an empty trait is needed here too.
  const add = () => {
    if (!trait) return;
    change([...traits, trait]);
    setTyped('');
  };

  // The number stands in the title only when there is something to do; otherwise quantity just
  // picks singular or plural.
  const title = editable
    ? translatePlural(pluralMessageId`Choose ${quantity} trait`, `Choose ${quantity} traits`, quantity)
    : translatePlural(pluralMessageId`Chosen trait`, 'Chosen traits', quantity);
  const { dialog, showDialog } = useDialog({
    title,
    noPadding: true,
    allowDismiss: true,
    avoidKeyboard: true,
    content: (
      <View style={styles.content}>
        {traits.map((name, index) => (
          <TraitLine
            // biome-ignore lint/suspicious/noArrayIndexKey: the same trait may have been typed twice
            key={index}
            trait={name}
            editable={editable}
            onRemove={() => change(traits.filter((_, i) => i !== index))}
          />
        ))}
        {traits.length < quantity ? (
          <>
            <NewDialog.TextInput
              placeholder={translate`Add trait`}
              value={typed}
              onChangeText={setTyped}
              onSubmit={add}
            />
            {typed ? (
              <DeckButton
                thin
                icon="check-thin"
                title={translate`Save`}
                color={trait ? undefined : 'light_gray'}
                disabled={!trait}
                onPress={add}
              />
            ) : null}
          </>
        ) : null}
      </View>
    ),
  });
  return (
    <>
      <DeckPickerStyleButton
        icon="font-size"
        title={title}
        valueLabel={traits.join(listSeperator)}
        editable={editable}
        onPress={showDialog}
        first
        last
      />
      {dialog}
    </>
  );
}

function TraitLine({ trait, editable, onRemove }: { trait: string; editable: boolean; onRemove: () => void }) {
  const { colors, fontScale, typography } = useStyle();
  // The sizes already contain the font scale, so the text turns the system's scaling off and isn't
  // enlarged twice. Rounding up keeps whole numbers: a scale of 1.25 gives a size of 25 and a line
  // height of 28, from 27.5.
  const size = { fontSize: Math.ceil(20 * fontScale), lineHeight: Math.ceil(22 * fontScale) };
  return (
    <View style={styles.trait}>
      <Text allowFontScaling={false} style={[typography.cardTraits, size]}>
        {trait}
      </Text>
      {editable ? (
        <RoundButton onPress={onRemove} accessibilityLabel={translate`Remove trait`}>
          <AppIcon name="dismiss" size={18} color={colors.D10} />
        </RoundButton>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: s, gap: s },
  trait: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: s },
});
