import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The width that a view really has: less than `expected` where a scroll bar takes room. */
export function useOwnWidth(expected: number): [width: number, onLayout: (event: LayoutChangeEvent) => void] {
  const [measured, setMeasured] = useState({ expected, width: expected });
  return [
    measured.expected === expected ? measured.width : expected,
    ({ nativeEvent }) => {
      const own = nativeEvent.layout.width;
      // phones round what they measure, and most changes are of the height
      const width = Math.abs(own - expected) < 1 ? expected : own;
      setMeasured((old) => (old.expected === expected && old.width === width ? old : { expected, width }));
    },
  ];
}
