import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The width that a view really has: less than `expected` where a scroll bar takes room. */
export function useOwnWidth(expected: number): [width: number, onLayout: (event: LayoutChangeEvent) => void] {
  const [measured, setMeasured] = useState({ expected, width: expected });
  return [
    measured.expected === expected ? measured.width : expected,
    ({ nativeEvent }) => {
      const { width } = nativeEvent.layout;
      // most changes are of the height
      setMeasured((old) => (old.expected === expected && old.width === width ? old : { expected, width }));
    },
  ];
}
