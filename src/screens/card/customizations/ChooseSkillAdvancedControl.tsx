/*
 * Lets the player pick one skill for an option from a list that leaves out the skills taken by the
 * card's other options. The pick is kept here for display and reported to the parent with its
 * encoded form.
 */
import { useState } from 'react';
import { translate } from '@/content/i18n/translate';
import { CUSTOMIZATION_SKILLS, type CustomizationChoice } from '@/model/customizations';
import { skillName } from '@/model/symbolNames';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { PickerRow } from '@/ui/settings/PickerRow';
import { useStyle } from '@/ui/style/StyleContext';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import type { ChoiceControlProps } from './choiceTypes';

/** A skill that no other option of the card has. */
export function ChooseSkillAdvancedControl(
  props: ChoiceControlProps<'choose_skill'> & { allChoices?: readonly CustomizationChoice[] },
) {
  const { choice, allChoices = [], editable, setChoice } = props;
  const { colors } = useStyle();
  const [skill, setSkill] = useState(choice.choice);
  // The option itself is skipped by its index, as otherwise its own skill would vanish from the
  // list. If option 1 holds skill A and option 3 holds B, the list for option 3 offers B but not
  // A.
  const taken = allChoices.flatMap((other) =>
    other.type === 'choose_skill' && other.option.index !== choice.option.index ? other.choice : [],
  );
  return (
    <PickerRow
      title={translate`Skill`}
      valueLabel={skill ? <CardTextComponent text={`[${skill}] ${skillName(skill)} `} /> : undefined}
      dialogTitle={translate`Choose a skill`}
      items={CUSTOMIZATION_SKILLS.filter((value) => !taken.includes(value)).map((value) => ({
        title: skillName(value),
        value,
        iconNode: <KelmoraSlimIcon name={value} size={32} color={colors.M} />,
      }))}
      selectedValue={skill}
      onValueChange={(value) => {
        // One skill needs no separator, so the encoded form is the value itself.
        setSkill(value);
        setChoice({ ...choice, choice: value, encodedChoice: value });
      }}
      editable={editable}
      first
      last
    />
  );
}
