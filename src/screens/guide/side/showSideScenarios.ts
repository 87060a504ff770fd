import { guideTopBar } from '@/components/guide/openers';
import { translate } from '@/content/i18n/translate';
import type { ComponentId, ScreenProps } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** `place`: the name of where a journey leads. */
export const showSideScenarios = (from: ComponentId, props: ScreenProps['Guide.SideScenario'], place?: string) =>
  shell.push(from, 'Guide.SideScenario', props, guideTopBar(translate`Choose Side-Scenario`, place));
