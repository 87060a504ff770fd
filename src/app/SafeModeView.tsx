import { translate } from '@/content/i18n/translate';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { Notice } from './Notice';

/** The first screen after a crash soon after the start. */
export function SafeModeView({ startApp }: PropsOf<'Settings.SafeMode'>) {
  const { colors } = useStyle();
  return (
    <Notice
      title={translate`The app drew an Auto-Fail`}
      button={translate`Start normally`}
      onPress={startApp}
      colors={colors}
    />
  );
}
