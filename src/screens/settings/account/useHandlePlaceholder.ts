import { translate } from '@/content/i18n/translate';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped } from '@/ui/style/space';

/** A placeholder doesn't wrap, so large text on a narrow screen gets the short one. */
export function useHandlePlaceholder(): string {
  const { width, fontScale } = useStyle();
  return isCramped(width, fontScale) ? translate`Choose a handle` : translate`Choose a handle for your account`;
}
