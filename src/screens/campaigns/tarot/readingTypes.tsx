/*
 * Holds the texts and glyphs of the reading types and builds the dialog that offers them. The
 * table is a function, so its texts are translated when they are asked for and not once when the
 * module loads. The picker and the two getters read from the same table, which keeps the dialog
 * and the reading screen in agreement.
 */
import { translate, translationContext } from '@/content/i18n/translate';
import type { TarotReadingType } from '@/model/tarot';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { usePickerDialog } from '@/ui/dialogs/usePickerDialog';
import { AppIcon } from '@/ui/icons/AppIcon';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';

/**
 * An entry without an instruction, as for chaos, balance and damned, makes the reading screen
 * leave that line out.
 */
interface ReadingTexts {
  title: string;
  /**
   * A plain string that the compiler doesn't check against the icon sets; the picker decides which
   * set it belongs to.
   */
  glyph: string;
  description: string;
  /** What to do with the drawn cards. */
  instruction?: string;
}

/**
 * The Record type makes a missing reading type a compile error. The order written here is also the
 * order in which the dialog lists them.
 */
const readingTypes = (): Record<TarotReadingType, ReadingTexts> => ({
  chaos: {
    title: translationContext('tarot-reading').translate`Chaos`,
    glyph: 'draft',
    description: translate`A single card in a random position.`,
  },
  balance: {
    title: translationContext('tarot-reading').translate`Balance`,
    glyph: 'tools',
    description: translate`Two cards, one upright and one reversed.`,
  },
  choice: {
    title: translationContext('tarot-reading').translate`Choice`,
    glyph: 'difficulty',
    description: translate`Reveal three upright cards, choose two to reverse.`,
    instruction: translate`Choose two cards to reverse.`,
  },
  destiny: {
    title: translationContext('tarot-reading').translate`Destiny`,
    glyph: 'book',
    description: translate`A reading for the full campaign.`,
    instruction: translate`Reverse half of the cards (rounded up).`,
  },
  observed: {
    title: translationContext('tarot-reading').translate`Observed`,
    glyph: 'card-outline',
    description: translate`Choose from three upright cards.`,
    instruction: translate`Choose one card.`,
  },
  damned: {
    title: translationContext('tarot-reading').translate`Damned`,
    glyph: 'weakness',
    description: translate`A single reversed card.`,
  },
  custom: {
    title: translationContext('tarot-reading').translate`Custom`,
    glyph: 'wild',
    description: translate`Draw cards in random positions.`,
    instruction: translate`Draw and reverse cards however you like!`,
  },
});

export const getTarotReadingLabel = (type: TarotReadingType) => readingTypes()[type].title;
export const getTarotReadingInstruction = (type: TarotReadingType) => readingTypes()[type].instruction;

/** `hasScenarios`: the campaign lists the scenarios of a destiny reading, which would otherwise draw no card. */
export function useTarotCardReadingPicker(
  hasScenarios: boolean,
  onValueChange: (type: TarotReadingType) => void,
): DialogAndOpener {
  const { colors } = useStyle();
  // Entries are filtered and not greyed out, so without scenarios the dialog has one item fewer.
  const offered = Object.entries(readingTypes()).filter(([type]) => hasScenarios || type !== 'destiny');
  const items = offered.map(([type, { title, description, glyph }]) => {
    // AppIcon is asked first. A name it doesn't have is passed on to KelmoraIcon unchecked.
    const Icon = AppIcon.glyphs.has(glyph) ? AppIcon : KelmoraIcon;
    return {
      value: type as TarotReadingType,
      title,
      description,
      iconNode: <Icon name={glyph} size={28} color={colors.M} />,
    };
  });
  return usePickerDialog({ title: translate`Choose reading type`, items, noIcons: true, onValueChange });
}
