import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColumnLimit } from '@/ui/style/column';
import { MAX_WIDTH } from '@/ui/style/device';
import { marginWheel } from './marginWheel';
import type { ScreenOptions } from './options';

/** A modal that lets another screen show through draws its own backdrop, which must cover all of that. */
export const columnLimit = ({ layout }: ScreenOptions): number =>
  layout?.wholeWindow || layout?.background === 'transparent' ? Number.POSITIVE_INFINITY : MAX_WIDTH;

export const centredColumn = (limit: number) =>
  ({ width: '100%', alignSelf: 'center', maxWidth: Number.isFinite(limit) ? limit : undefined }) as const;

/** In a wide window a screen stands in the middle. Inside, the style context's `width` is this column's. */
export function ScreenColumn({ limit, children }: { limit: number; children: ReactNode }) {
  return (
    <View style={styles.fill} {...marginWheel}>
      <View style={[styles.fill, centredColumn(limit)]}>
        <ColumnLimit value={limit}>{children}</ColumnLimit>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
