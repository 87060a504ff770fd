/*
 * Shows one card over a dimmed backdrop that closes the modal when pressed. The card's state is
 * copied from the props at opening and then lives here; each move updates that copy first and then
 * tells the opener, so both stay in step without the opener having to send new props.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { TAROT_CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { Pressable } from '@/ui/touch/Pressable';
import { TarotCardComponent } from './TarotCardComponent';

/** The screen "Tarot": one card, enlarged over what was there. */
export function TarotOverlay({ componentId, tarot, onFlip, onInvert, ...first }: PropsOf<'Tarot'>) {
  const { width } = useStyle();
  const { height } = useWindowDimensions();
  // Only the first value counts: later changes of the prop are ignored.
  const [flipped, setFlipped] = useState(first.flipped);
  const [inverted, setInverted] = useState(first.inverted);
  const [across, down] = [width - 2 * m, height - 2 * m];
  // Where the width is the tighter limit the card aims at a height of 500, otherwise at a width of
  // 400. The minimum taken below still keeps it within the margin m on all sides.
  const wanted = across * TAROT_CARD_RATIO < down ? 500 / TAROT_CARD_RATIO : 400;
  return (
    <View style={styles.screen}>
      <Pressable
        role="button"
        aria-label={translate`Close`}
        style={styles.backdrop}
        onPress={() => shell.dismissModal(componentId)}
      />
      <TarotCardComponent
        card={tarot}
        width={Math.min(wanted, across, down / TAROT_CARD_RATIO)}
        flipped={flipped}
        inverted={inverted}
        onFlip={
          onFlip &&
          ((id) => {
            // An opener that passes no handler leaves the card without one too, so this runs only
            // where the move is allowed.
            setFlipped(true);
            onFlip(id);
          })
        }
        onInvert={
          onInvert &&
          ((id, now) => {
            setInverted(now);
            onInvert(id, now);
          })
        }
      />
    </View>
  );
}

// The transparent background and overCurrentContext keep the screen below visible through the
// half-black backdrop.
TarotOverlay.options = {
  topBar: { visible: false },
  layout: { background: 'transparent' },
  modal: { presentation: 'overCurrentContext', transition: 'fade' },
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: '#00000080' },
});
