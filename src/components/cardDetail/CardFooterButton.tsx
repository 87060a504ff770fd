/*
 * Ends a card with a button for its FAQ and, where the caller gives a handler for it, a second one
 * for taboos.
 */
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { RoundedFooterDoubleButton } from '@/components/factions/RoundedFooterDoubleButton';
import { translate } from '@/content/i18n/translate';

interface CardFooterButtonProps {
  onPressFaq?: () => void;
  /** Only for cards that some taboo list changes. */
  onPressTaboo?: () => void;
}

/** The strip under a card. */
export function CardFooterButton({ onPressFaq, onPressTaboo }: CardFooterButtonProps) {
  // The handler alone decides the form, so a caller leaves it out, instead of passing an empty
  // function, to get the single button.
  if (!onPressTaboo) return <RoundedFooterButton title={translate`FAQ`} icon="faq" onPress={onPressFaq} />;
  return (
    <RoundedFooterDoubleButton
      onPressA={onPressFaq}
      iconA="faq"
      titleA={translate`FAQ`}
      onPressB={onPressTaboo}
      iconB="taboo"
      titleB={translate`Taboo`}
    />
  );
}
