/*
 * Draws the two kinds of release note line that aren't text: a framed picture loaded over the
 * network, and a centred row of token icons. Both take the fields of a note line as their props.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CARD_IMAGE_SITE } from '@/platform/buildSettings';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import type { Picture, Tokens } from './notes';

/** Without the network the note goes without it. */
export function NotePicture({ path, ratio, label }: Picture) {
  const { colors } = useStyle();
  // Nothing sets this back to false, so a picture that failed stays away until the component is
  // mounted anew.
  const [failed, setFailed] = useState(false);
  if (failed) return null;
  // `ratio` is height over width and `aspectRatio` the reverse: 589 / 676 becomes about 1.15, so a
  // picture 340 wide is about 296 high.
  return (
    <Image
      source={`${CARD_IMAGE_SITE}/${path}`}
      accessibilityLabel={label}
      contentFit="contain"
      onError={() => setFailed(true)}
      style={[styles.picture, { aspectRatio: 1 / ratio, borderColor: colors.M }]}
    />
  );
}

export const TokenRow = ({ tokens, size }: Tokens) => (
  <View style={styles.tokens}>
    {tokens.map((token) => (
      <ChaosToken key={token} iconKey={token} size={size} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  // smaller than the screen that they show, and framed, so that nobody tries their buttons
  picture: { width: '85%', maxWidth: 340, alignSelf: 'center', borderWidth: 1, borderRadius: 8 },
  tokens: { flexDirection: 'row', justifyContent: 'center', gap: s },
});
