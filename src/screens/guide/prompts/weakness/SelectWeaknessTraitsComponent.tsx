/*
 * Asks which traits the random weaknesses should have, offering those that occur on the given
 * cards. Picks made in the dialog stay in local state until the wrapper is submitted, when save
 * receives them as a list. Once choices is given, it takes the place of the local picks and the
 * step can no longer be edited.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { translate, translationContext } from '@/content/i18n/translate';
import { getLocalizedTraits } from '@/content/traits';
import { traitsIn, type WeaknessCards } from '@/model/weaknessSet';
import { useLanguage } from '@/state/settings/LanguageContext';
import { ActionButton } from '@/ui/buttons/ActionButton';
import { useMultiPickerDialog } from '@/ui/dialogs/usePickerDialog';
import { useStyle } from '@/ui/style/StyleContext';
import { xs } from '@/ui/style/space';
import { InputWrapper } from '../InputWrapper';

interface SelectWeaknessTraitsProps {
  /** Of the answer. */
  id: string;
  weaknessCards: WeaknessCards;
  /** The answer, once there is one. */
  choices: readonly string[] | undefined;
  save: (traits: string[]) => void;
}

/** The traits that a random weakness must have one of; none allows every weakness. */
export function SelectWeaknessTraitsComponent({ id, weaknessCards, choices, save }: SelectWeaknessTraitsProps) {
  const { typography } = useStyle();
  const { lang, listSeperator, useCardTraits } = useLanguage();
  const [picked, setPicked] = useState(choices ?? []);
  // The same setting decides both the values and their titles: card.traits are shown as they
  // stand, while real_traits are looked up in the localized names.
  const traits = traitsIn(Object.values(weaknessCards).map((card) => (useCardTraits ? card.traits : card.real_traits)));
  const names = useCardTraits ? {} : getLocalizedTraits();
  // A trait that has no localized name is shown by its own value.
  const titleOf = (trait: string) => names[trait] ?? trait;
  // Filtering traits, not picked, keeps the order of the card list whatever the order of the taps,
  // and drops a pick that the cards no longer offer. A recorded answer is shown unfiltered.
  const selected = choices ?? traits.filter((trait) => picked.includes(trait));
  const [dialog, showDialog] = useMultiPickerDialog({
    title: translate`Select Traits`,
    description: translate`Random weaknesses will be drawn that match these traits.`,
    items: traits
      .map((value) => ({ title: titleOf(value), value }))
      .sort((a, b) => a.title.localeCompare(b.title, lang)),
    selectedValues: new Set(selected),
    onValueChange: (trait, on) => setPicked(on ? [...picked, trait] : picked.filter((other) => other !== trait)),
  });
  return (
    <InputWrapper
      editable={!choices}
      title={choices ? translate`Traits` : translate`Select Traits`}
      buttons={<ActionButton color="dark" leftIcon="edit" title={translate`Edit selection`} onPress={showDialog} />}
      onSubmit={() => save([...selected])}
      draft={{ id, recorded: choices, chosen: picked.length ? selected : undefined }}
    >
      <Text style={[typography.mediumGameFont, styles.traits]}>
        {selected.map(titleOf).join(listSeperator) || translationContext('Weakness Card').translate`All`}
      </Text>
      {dialog}
    </InputWrapper>
  );
}

const styles = StyleSheet.create({ traits: { padding: xs } });
