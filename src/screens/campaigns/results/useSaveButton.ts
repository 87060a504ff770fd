/*
 * Puts a "Save" button into a screen's top bar, keeps its enabled state up to date and calls the
 * screen's function when it is pressed.
 */
import { useEffect } from 'react';
import { translate } from '@/content/i18n/translate';
import { useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { TopBarButton } from '@/ui/navigation/options';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

export const saveButton = (enabled: boolean): TopBarButton => ({
  id: 'save',
  text: translate`Save`,
  accessibilityLabel: translate`Save`,
  enabled,
});

/** "Save" in the top bar. */
export function useSaveButton(componentId: ComponentId, enabled: boolean, save: () => void): void {
  useEffect(
    () => shell.mergeOptions(componentId, { topBar: { rightButtons: [saveButton(enabled)] } }),
    [componentId, enabled],
  );
  // Tests enabled again, so a press that still arrives after the button was switched off saves
  // nothing.
  useNavigationButtonPressed(({ buttonId }) => {
    if (buttonId === 'save' && enabled) save();
  }, componentId);
}
