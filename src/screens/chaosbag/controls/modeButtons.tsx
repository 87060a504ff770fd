/*
 * Offers two settings of the chaos bag, the tarot card and the difficulty override, through picker
 * dialogs. Both hooks read the present value from the bag's results and hand the choice straight
 * to the writer, so nothing is stored here. They return the button and the dialog separately: the
 * caller must render both, and can hide the button without unmounting the dialog.
 */
import type { ReactNode } from 'react';
import { translate, translationContext } from '@/content/i18n/translate';
import type { ChaosBagTarot } from '@/model/chaosBag';
import type { CampaignDifficulty } from '@/model/cycles';
import { isHardSide } from '@/model/tokenValues';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import type { BagOnTable } from '../useChaosBag';

/** Settings of a bag that change how it behaves, not what it holds. Each gives its button and its dialog. */

export function useTarotCardDialog({ results: { tarot }, writer }: BagOnTable): [ReactNode, dialog: ReactNode] {
  const card = translationContext('Tarot Card');
  // `undefined` is a real choice here: "None" passes it to `setTarot`, and it is also the selected
  // value while no card is set.
  const [dialog, open] = usePickerDialog<ChaosBagTarot | undefined>({
    title: translate`Select tarot card`,
    description: translate`Which tarot card is impacting the chaos bag?`,
    items: [
      { title: card.translate`None`, value: undefined },
      {
        title: card.translate`Judgement · XX`,
        description: card.translate`Replace a skull with a 0 token.`,
        value: 'judgement',
      },
      {
        title: card.translate`Judgement · XX (Inverted)`,
        description: card.translate`Replace highest non-negative token with a skull.`,
        value: 'judgement_inverted',
      },
    ],
    selectedValue: tarot,
    onValueChange: writer.setTarot,
  });
  // Without a card this still yields the inverted name, but `tarot && name` below keeps it off the
  // button. A new tarot value would need its own case here, or it would be shown as inverted.
  const name = tarot === 'judgement' ? translate`Judgement · XX` : translate`Judgement · XX (Inverted)`;
  return [
    <ModeButton key="tarot" icon="card-outline" title={translate`Tarot card`} value={tarot && name} onPress={open} />,
    dialog,
  ];
}

export function useDifficultyOverrideButton({
  results: { difficulty },
  writer,
}: BagOnTable): [ReactNode, dialog: ReactNode] {
  const front = translate`Easy / Standard`;
  const back = translate`Hard / Expert`;
  // As above, `undefined` stands for no override, which leaves the campaign's own setting in
  // force.
  const [dialog, open] = usePickerDialog<CampaignDifficulty | undefined>({
    title: translate`Select scenario effects difficulty`,
    description: translate`In order to support custom modes like "Stan-hard", you may choose to use either side of the scenario reference card to show token effects and odds calculations in the app.`,
    items: [
      { title: translate`Disabled`, description: translate`Use campaign setting`, value: undefined },
      { title: front, value: 'standard' },
      { title: back, value: 'hard' },
    ],
    selectedValue: difficulty,
    onValueChange: writer.setDifficultyOverride,
  });
  // The picker stores only 'standard' or 'hard', yet the type is that of a campaign's difficulty,
  // so `isHardSide` maps whatever is stored to one of the two sides of the card. No override gives
  // no side, and the button then shows its title alone.
  const side = difficulty && (isHardSide(difficulty) ? back : front);
  return [
    <ModeButton
      key="difficulty"
      icon="difficulty"
      title={translate`Difficulty override`}
      value={side}
      onPress={open}
    />,
    dialog,
  ];
}

function ModeButton({ title, value, ...button }: { icon: string; title: string; value?: string; onPress: () => void }) {
  // The colon comes from the language, as its form and spacing differ: French, for one, sets a
  // space before it.
  const { colon } = useLanguage();
  return (
    <DeckButton {...button} color="dark_gray" noShadow wrapTitle title={value ? `${title}${colon}${value}` : title} />
  );
}
