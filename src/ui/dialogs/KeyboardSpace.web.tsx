import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/** Phone browsers lay their keyboard over the page: only the visual viewport tells. */
function subscribe(listener: () => void) {
  const viewport = window.visualViewport;
  viewport?.addEventListener('resize', listener);
  viewport?.addEventListener('scroll', listener);
  return () => {
    viewport?.removeEventListener('resize', listener);
    viewport?.removeEventListener('scroll', listener);
  };
}

function keyboardHeight() {
  const viewport = window.visualViewport;
  // a page zoomed in by fingers also has a small viewport
  if (!viewport || viewport.scale > 1.01) return 0;
  return Math.max(0, Math.round(window.innerHeight - viewport.height - viewport.offsetTop));
}

interface KeyboardSpaceProps extends ViewProps {
  enabled?: boolean;
  underTopBar?: boolean;
}

export function KeyboardSpace({ enabled, underTopBar: _, style, ...props }: KeyboardSpaceProps) {
  // asking lays out the whole page, so it isn't done with each drawing
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!enabled) return;
    const measure = () => setHeight(keyboardHeight());
    measure();
    return subscribe(measure);
  }, [enabled]);
  return <View {...props} style={[style, enabled && { paddingBottom: height }]} />;
}
