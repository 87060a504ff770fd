/*
 * Shows how a deck differs from its previous version, and nothing at all for a first version. The
 * heading depends on whether the deck is editable, and the button to the upgrade history appears
 * only on the newest version, the one without a next deck.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { RoundedFooterButton } from '@/components/factions/RoundedFooterButton';
import { translate } from '@/content/i18n/translate';
import type { ParsedDeck } from '@/deck/parse';
import type { CardsMap } from '@/model/card';
import type { Deck } from '@/model/deck';
import type { ComponentId } from '@/ui/navigation/screens';
import { spacingStyles } from '@/ui/style/space';
import { ChangesFromPreviousDeck } from '../shared/ChangesFromPreviousDeck';

interface DeckProgressProps {
  componentId: ComponentId;
  deck: Deck;
  parsedDeck: ParsedDeck;
  cards: CardsMap;
  tabooSetId: number;
  editable: boolean;
  showDeckHistory: () => void;
}

/** Under the cards of a deck: what changed since the last version, and the way to all of them. */
export const DeckProgressComponent = memo(function DeckProgressComponent(props: DeckProgressProps) {
  // All other props pass on to ChangesFromPreviousDeck unchanged. The component is memoised, so a
  // showDeckHistory made anew on each render would cause a redraw each time.
  const { deck, showDeckHistory, ...changes } = props;
  if (!deck.previousDeckId) return null;
  return (
    <View style={[spacingStyles.marginTopS, spacingStyles.marginBottomM]}>
      <ChangesFromPreviousDeck
        {...changes}
        title={changes.editable ? translate`Latest upgrade` : translate`Card changes`}
        footerButton={
          deck.nextDeckId ? undefined : (
            <RoundedFooterButton icon="deck" title={translate`Upgrade History`} onPress={showDeckHistory} />
          )
        }
      />
    </View>
  );
});
