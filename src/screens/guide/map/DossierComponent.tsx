/*
 * Shows one dossier about a place: its title and then its entries in the given order. An entry
 * becomes a picture with its text, text alone, or a button that leads to another place through
 * showCity. A photograph that cannot be loaded removes itself, and the text of its entry stays.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MapDossier, MapDossierEntry } from '@/content/guides/mapTypes';
import type { GuideImage } from '@/content/guides/stepTypes';
import { CARD_IMAGE_SITE } from '@/platform/buildSettings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { COLORS } from '@/ui/style/colors';
import { isIOS, MAX_WIDTH } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';

type ShowCity = (id: string) => void;

/** What the travellers know about a place. */
export function DossierComponent({ dossier, showCity }: { dossier: MapDossier; showCity: ShowCity }) {
  const { colors, faces, fontScale, typography } = useStyle();
  // The font scale is multiplied in by hand here, so a scale of 1.5 gives size 30 on lines of 36.
  // For that reason the title turns allowFontScaling off in this look, as the system would
  // otherwise enlarge it a second time.
  const typed = [
    styles.typed,
    { fontFamily: faces.typewriter, fontSize: 20 * fontScale, lineHeight: 24 * fontScale, color: colors.darkText },
  ];
  return (
    <View style={[styles.dossier, { backgroundColor: colors.L20 }]}>
      <Text
        accessibilityRole="header"
        aria-level={2}
        allowFontScaling={dossier.title_font !== 'file'}
        style={dossier.title_font === 'file' ? typed : [typography.text, typography.bold]}
      >
        {dossier.title}
      </Text>
      {dossier.entries.map((element, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: entries have no ids and never move
        <DossierEntryComponent key={i} element={element} showCity={showCity} />
      ))}
    </View>
  );
}

/**
 * The picture is the first child in its entry, so 'row' puts it on the left and 'row-reverse' on
 * the right.
 */
const TEXT_AFTER_IMAGE = { left: 'row', right: 'row-reverse', top: 'column', bottom: 'column-reverse' } as const;

/**
 * The order of the checks sets the priority: an image first, then text, then a reference. The
 * button therefore appears only in an entry with neither image nor text, and an entry with none of
 * the three renders nothing.
 */
function DossierEntryComponent({ element, showCity }: { element: MapDossierEntry; showCity: ShowCity }) {
  const { image, text, reference } = element;
  const words = text ? <CampaignGuideTextComponent text={text} /> : null;
  if (image) {
    // An image without an alignment is laid out as if on the right, but without the gap.
    const flexDirection = TEXT_AFTER_IMAGE[image.alignment ?? 'right'];
    const beside = flexDirection.startsWith('row');
    return (
      <View style={{ flexDirection, gap: image.alignment ? m : 0 }}>
        <DossierImage image={image} centred={!beside} />
        <View style={beside && styles.rest}>{words}</View>
      </View>
    );
  }
  if (words || !reference) return words;
  return <DeckButton icon="search" title={reference.name} onPress={() => showCity(reference.city)} />;
}

/**
 * Rim around a photograph, taken off twice from the picture's width and height below. The bottom
 * rim is four times as deep, 32 points.
 */
const FRAME = 8;

/** A photograph, a little askew. Without the picture there is no frame either. */
function DossierImage({ image: { uri, ratio, alignment }, centred }: { image: GuideImage; centred: boolean }) {
  const { darkMode, shadow, width: room } = useStyle();
  const [failed, setFailed] = useState(false);
  if (failed) return null;
  // A photograph is 150 points wide where the room less four s is at least 375, and narrower below
  // that. The ratio is height over width: with 150 and a ratio of 1.2 the paper measures 150 by
  // 180 before the deeper bottom rim, and the picture in it 134 by 164.
  const width = Math.min(150, (Math.min(room, MAX_WIDTH) - 4 * s) / 2.5);
  const look = {
    alignSelf: centred ? 'center' : 'flex-start',
    backgroundColor: darkMode ? COLORS.D10 : COLORS.white,
    transform: [{ rotate: alignment === 'left' ? '-4deg' : '4deg' }],
  } as const;
  return (
    <View style={[styles.photograph, shadow.medium, look]}>
      <Image
        source={{ uri: `${CARD_IMAGE_SITE}${uri}` }}
        accessibilityLabel=""
        contentFit="cover"
        onError={() => setFailed(true)}
        style={{ width: width - 2 * FRAME, height: width * ratio - 2 * FRAME }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dossier: { padding: m, gap: s, borderRadius: 4 },
  typed: { textDecorationLine: 'underline', fontWeight: isIOS ? '700' : undefined },
  rest: { flex: 1 },
  photograph: { padding: FRAME, paddingBottom: 4 * FRAME, marginBottom: s },
});
