import { translate } from '@/content/i18n/translate';
import type { PropsOf } from '@/ui/navigation/screens';
import { Notice } from './Notice';

/** The first screen after a crash soon after the start. */
export const SafeModeView = ({ startApp }: PropsOf<'Settings.SafeMode'>) => (
  <Notice title={translate`The app drew an Auto-Fail`} button={translate`Start normally`} onPress={startApp} />
);
