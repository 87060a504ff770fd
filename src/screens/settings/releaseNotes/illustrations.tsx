import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CARD_IMAGE_SITE } from '@/platform/buildSettings';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { s } from '@/ui/style/space';
import type { Picture, Tokens } from './notes';

/** Without the network the note goes without it. */
export function NotePicture({ path, ratio, label }: Picture) {
  const [failed, setFailed] = useState(false);
  if (failed) return null;
  return (
    <Image
      source={`${CARD_IMAGE_SITE}/${path}`}
      accessibilityLabel={label}
      contentFit="contain"
      onError={() => setFailed(true)}
      style={[styles.picture, { aspectRatio: 1 / ratio }]}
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
  // they show a phone's screen
  picture: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  tokens: { flexDirection: 'row', justifyContent: 'center', gap: s },
});
