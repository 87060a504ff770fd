import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { HEADER_HEIGHT } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import type { Size } from './place';

/** The room of a view that fills the rest of its screen: a guess until the view is laid out. */
export function useFrame(): [frame: Size, onLayout: (event: LayoutChangeEvent) => void] {
  const { width } = useStyle();
  const { height } = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  return [
    { width, height: measured || height - HEADER_HEIGHT },
    (event) => setMeasured(event.nativeEvent.layout.height),
  ];
}
