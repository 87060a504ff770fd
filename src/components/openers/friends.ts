import { translate } from '@/content/i18n/translate';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';

/** Without a title, `userId` is the signed-in user. */
export const showFriends = (componentId: ComponentId, userId: string, title = translate`Your Friends`) =>
  shell.push(componentId, 'Friends', { userId }, { topBar: { title } });
