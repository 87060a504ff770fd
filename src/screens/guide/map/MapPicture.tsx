/*
 * Stacks the map from the bottom up: artwork, dashed routes, labels, a translucent paper texture,
 * then the places and the pin. Positions come in map units. The views multiply them by the scale,
 * while the routes stay in map units and leave the conversion to their view box.
 */
import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CampaignMap, MapLabel } from '@/content/guides/mapTypes';
import { Path, Svg } from '@/platform/svg';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useStyle } from '@/ui/style/StyleContext';
import paper from '../../../../assets/paper.jpeg';
import { MapArtwork } from './MapArtwork';
import { anchored, getMapLabelStyles, labelPos, type MapLabelStyles } from './mapLook';
import { CurrentLocationPin, PointOfInterest } from './PointOfInterest';
import type { Stop } from './travel';

interface MapPictureProps {
  map: CampaignMap;
  stops: readonly Stop[];
  /** Points for one unit of the map. */
  scale: number;
  /**
   * CampaignMapView passes a state setter, which stays the same between renders. Together with its
   * memoised stops this lets the memo below skip the whole sheet when only the selection changes;
   * an inline function would undo that.
   */
  onSelect: (stop: Stop) => void;
}

/** The whole sheet: drawing, routes, labels, paper, places and pin. */
export const MapPicture = memo(function MapPicture({ map, stops, scale, onSelect }: MapPictureProps) {
  const size = { width: map.width * scale, height: map.height * scale };
  const labelStyles = getMapLabelStyles(scale, useStyle().faces);
  // A secret place gets neither a point nor a route, so no line gives it away. The pin is looked
  // up among all stops and therefore appears even if the travellers are at a secret one.
  const known = stops.filter(({ secret }) => !secret);
  const current = stops.find((stop) => stop.current);
  return (
    <>
      <View aria-hidden style={[StyleSheet.absoluteFill, styles.sheet]}>
        <MapArtwork {...size} />
        <Svg aria-hidden {...size} viewBox={`0 0 ${map.width} ${map.height}`} style={StyleSheet.absoluteFill}>
          <Path d={routes(known)} fill="none" stroke="#8D2B1E" strokeWidth={2} strokeDasharray="7 5" />
        </Svg>
        {map.labels?.map((label) => (
          <MapLabelComponent key={`${label.x} ${label.y} ${label.name}`} {...{ label, map, scale, labelStyles }} />
        ))}
        <Image
          source={paper}
          accessibilityLabel=""
          contentFit="cover"
          style={[StyleSheet.absoluteFill, styles.paper]}
        />
      </View>
      {known.map((stop) => (
        <PointOfInterest key={stop.location.id} {...{ stop, map, scale, onSelect }} />
      ))}
      {current ? <CurrentLocationPin stop={current} scale={scale} /> : null}
    </>
  );
});

/** One slight bow for each pair of connected places. */
function routes(stops: readonly Stop[]): string {
  // Each place is compared only with those after it, so a pair is drawn once even if both list the
  // connection. It is enough for one of the two to list it.
  const places = stops.map(({ location }) => location);
  return places
    .flatMap((from, i) =>
      places
        .slice(i + 1)
        .filter((to) => from.connections.includes(to.id) || to.connections.includes(from.id))
        .map((to) => {
          // The control point of the curve is the middle of the way, moved sideways by an eighth
          // of the distance. From 0,0 to 80,0 it lies at 40,-10, and the curve rises 5 units at
          // its highest.
          const [across, down] = [to.x - from.x, to.y - from.y];
          return `M${from.x} ${from.y}q${across / 2 + down / 8} ${down / 2 - across / 8} ${across} ${down}`;
        }),
    )
    .join('');
}

interface LabelProps extends Pick<MapPictureProps, 'map' | 'scale'> {
  label: MapLabel;
  labelStyles: MapLabelStyles;
}

/** Its last line ends on its anchor. */
function MapLabelComponent({ label, map, scale, labelStyles }: LabelProps) {
  const { name, type, direction, rotation } = label;
  // The top is found by counting back from the anchor: two lines of height 20 with the anchor at
  // 100 start at 60. This holds only while the text keeps its given size, which is why font
  // scaling is off.
  const [x, y] = labelPos(label, useLanguage().lang);
  const style = labelStyles[type];
  return (
    <Text
      allowFontScaling={false}
      style={[
        styles.label,
        style,
        anchored(direction, x, map.width, scale),
        { top: y * scale - style.lineHeight * name.split('\n').length, textAlign: direction },
        !!rotation && { transform: [{ rotate: rotation }] },
      ]}
    >
      {name}
    </Text>
  );
}

/**
 * The sheet lets touches through, so the labels and the paper do not catch them.
 */
const styles = StyleSheet.create({
  sheet: { pointerEvents: 'none' },
  paper: { opacity: 0.25 },
  label: { position: 'absolute' },
});
