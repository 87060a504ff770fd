import { useEffect } from 'react';
import { COLORS } from '@/ui/style/colors';
import { useNavigationButtonPressed } from './hooks';
import { iconsMap } from './iconsMap';
import type { ComponentId } from './screens';
import { shell } from './shell';

/** A plus in the top bar for as long as someone is there to answer it. */
export function useAddButton(componentId: ComponentId, accessibilityLabel: string, add: () => void): void {
  useEffect(() => {
    const button = { id: 'add', icon: iconsMap['plus-button'], color: COLORS.M, accessibilityLabel };
    shell.mergeOptions(componentId, { topBar: { rightButtons: [button] } });
    return () => shell.mergeOptions(componentId, { topBar: { rightButtons: [] } });
  }, [componentId, accessibilityLabel]);
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'add') add();
  }, componentId);
}
