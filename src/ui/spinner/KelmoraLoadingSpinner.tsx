import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { searchBoxHeight } from '@/ui/metrics';
import { useStyle } from '@/ui/style/StyleContext';
import { AnimationView } from './AnimationView';
import type { AnimationHandle } from './animationViewProps';
import { colorizeLottie, type LottieDocument } from './colorizeLottie';
import { GROUND_PATHS, OUTLINE_PATHS, spinnerDocument } from './spinnerDocument';

const SIZES = { large: 2, default: 1, tiny: 0.75 };

interface KelmoraLoadingSpinnerProps {
  autoPlay?: boolean;
  loop?: boolean;
  size?: keyof typeof SIZES;
  /** Shows one frame, from 0 to 1. */
  progress?: number;
  lottieRef?: Ref<AnimationHandle>;
}

/** One document for each outline colour: many rows of a list show a spinner at once. */
const documents = new Map<string, LottieDocument>();

function documentIn(outline: string): LottieDocument {
  const made =
    documents.get(outline) ??
    colorizeLottie(spinnerDocument, {
      ...Object.fromEntries(GROUND_PATHS.map((path) => [path, '#ffffff'])),
      ...Object.fromEntries(OUTLINE_PATHS.map((path) => [path, outline])),
    });
  documents.set(outline, made);
  return made;
}

/** The app's own loading animation, in a square as high as the search box. */
export function KelmoraLoadingSpinner({ size = 'default', lottieRef, ...props }: KelmoraLoadingSpinnerProps) {
  const { colors, fontScale } = useStyle();
  const side = searchBoxHeight(fontScale) * SIZES[size];
  return (
    <AnimationView
      {...props}
      ref={lottieRef}
      source={documentIn(colors.D30)}
      style={[styles.square, { width: side, height: side }]}
    />
  );
}

const styles = StyleSheet.create({ square: { alignSelf: 'center' } });
