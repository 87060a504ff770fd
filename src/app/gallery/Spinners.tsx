/*
 * Draws the animated spinner playing at three sizes, then still at eight points of its progress,
 * and ends with two variants of the plain spinner.
 */
import { View } from 'react-native';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';

/** The loading animation in its sizes and at several of its frames. */
export function Spinners() {
  // The progress values double as keys, so each may appear just once.
  return (
    <View>
      {(['large', 'default', 'tiny'] as const).map((size) => (
        <KelmoraLoadingSpinner key={size} size={size} autoPlay loop />
      ))}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {[0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.9, 1].map((progress) => (
          <KelmoraLoadingSpinner key={progress} progress={progress} />
        ))}
      </View>
      <LoadingSpinner inline />
      <LoadingSpinner large message="Loading the latest cards" />
    </View>
  );
}
