/*
 * Puts a "Save" button into a screen's top bar, draws it again when its state or colour changes,
 * and runs `save` when it is pressed.
 */
import { useEffect } from 'react';
import { translate } from '@/content/i18n/translate';
import { useNavigationButtonPressed } from './hooks';
import type { TopBarButton } from './options';
import type { ComponentId } from './screens';
import { shell } from './shell';

export const saveButton = (enabled: boolean, color?: string): TopBarButton => ({
  id: 'save',
  text: translate`Save`,
  accessibilityLabel: translate`Save`,
  enabled,
  color,
});

/** "Save" in the top bar. */
export function useSaveButton(componentId: ComponentId, enabled: boolean, save: () => void, color?: string): void {
  useEffect(
    () => shell.mergeOptions(componentId, { topBar: { rightButtons: [saveButton(enabled, color)] } }),
    [componentId, enabled, color],
  );
  useNavigationButtonPressed(({ buttonId }) => {
    // Checked here as well as on the button, so a press that still arrives while saving is
    // disabled does nothing.
    if (buttonId === 'save' && enabled) save();
  }, componentId);
}
