/*
 * Draws the list that the friends screen and the campaign access screen share. The caller supplies
 * the items and the actions for each user, while this component adds heights, the error banner,
 * the loading footer and the link to a user's own friends. Its refresh runs when the screen
 * appears and when the list is pulled. Not knowing the list yet leads to either a message or a
 * spinner, depending on the network.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CardSectionHeader } from '@/components/cardList/CardSectionHeader';
import { showFriends } from '@/components/openers/friends';
import { translate } from '@/content/i18n/translate';
import type { User } from '@/model/profile';
import { useAuth } from '@/state/account/AuthContext';
import { noAnswerText } from '@/state/account/noAnswer';
import { useLanguage } from '@/state/settings/LanguageContext';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import { usePressCallback } from '@/ui/hooks/usePressCallback';
import { KelmoraLargeList } from '@/ui/lists/KelmoraLargeList';
import { useComponentDidAppear } from '@/ui/navigation/hooks';
import type { ComponentId } from '@/ui/navigation/screens';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import type { OnScroll } from '@/ui/search/CollapsibleSearchBox';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import type { FriendFeedItem, UserControls } from './feedItems';
import { type UserAction, UserRow, userRowHeight } from './UserRow';

interface FriendFeedProps {
  componentId: ComponentId;
  items: readonly FriendFeedItem[];
  /**
   * Called while a row is drawn, and only for other users whose item has controls.
   */
  actionsFor: (user: User, controls: UserControls) => UserAction[];
  error?: string;
  /** The backend hasn't told this device who belongs in the list. */
  unknown: boolean;
  /** More lines are to come. */
  loading?: boolean;
  refresh: () => void;
  /** Of the search bar over the list. */
  onScroll?: OnScroll;
}

/** A list of users in sections. */
export function FriendFeed(props: FriendFeedProps) {
  const { componentId, items, actionsFor, refresh, onScroll } = props;
  const [{ isConnected }] = useNetworkStatus();
  // The caller's error comes first. Without one, an unknown list shows the no-answer text when
  // offline; when connected, the same state gives the spinner below.
  const error = props.error ?? (props.unknown && !isConnected ? noAnswerText() : undefined);
  const loading = props.loading || (props.unknown && isConnected);
  const { userId } = useAuth();
  const { borderStyle, colors, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
  // Browsers can't pull the list.
  useComponentDidAppear(refresh, componentId);
  // A user without a handle still opens, with an empty name in the title.
  const showUser = usePressCallback(({ id, handle = '' }: User) =>
    showFriends(componentId, id, translate`${handle}'s Friends`),
  );

  // After a quick answer, the second half of a double press would meet the opposite button, or the next player's.
  const start = usePressCallback((action: () => void) => action(), 500);

  // The list takes these heights without measuring, so they have to agree with what renderItem
  // draws. A placeholder counts as a user row, and renderItem sets that very height on its view.
  // Font size and language go into the sum, as both can change how much room a text needs.
  const heightForItem = (item: FriendFeedItem) => {
    if (item.type === 'header') return CardSectionHeader.computeHeight({ title: item.header }, fontScale);
    return item.type === 'button' ? KelmoraButton.computeHeight(fontScale, lang) : userRowHeight(fontScale, lang);
  };
  const renderItem = (item: FriendFeedItem) => {
    switch (item.type) {
      case 'header':
        return <CardSectionHeader section={{ title: item.header }} />;
      case 'button':
        return <KelmoraButton icon={item.icon} title={item.title} onPress={item.onPress} />;
      case 'placeholder':
        return (
          <View style={[styles.message, borderStyle, { height: heightForItem(item) }]}>
            <Text numberOfLines={2} style={[typography.large, typography.center]}>
              {item.text}
            </Text>
          </View>
        );
      case 'user': {
        const { user, controls } = item;
        // The signed-in user's own row has no actions and can't be opened.
        if (user.id === userId) return <UserRow key={item.id} user={user} actions={[]} start={start} />;
        // Without controls a user has no buttons, but the row still leads to that user's friends.
        const actions = controls ? actionsFor(user, controls) : [];
        return <UserRow key={item.id} user={user} actions={actions} start={start} showUser={() => showUser(user)} />;
      }
    }
  };
  // The banner is the list's header, so it scrolls along with the items.
  const renderHeader = () =>
    error ? (
      <AlertText style={[typography.text, typography.white, styles.error, { backgroundColor: colors.warn }]}>
        {error}
      </AlertText>
    ) : null;

  // The list's own refreshing sign stays off, and the footer shows loading in its place. Whether
  // the caller passes onScroll also tells the list if there is a search bar above it.
  return (
    <KelmoraLargeList
      data={items}
      renderItem={renderItem}
      heightForItem={heightForItem}
      renderHeader={renderHeader}
      renderFooter={loading ? <LoadingSpinner inline /> : undefined}
      refreshing={false}
      onRefresh={refresh}
      onScroll={onScroll}
      noSearch={!onScroll}
    />
  );
}

const styles = StyleSheet.create({
  message: { justifyContent: 'center', paddingHorizontal: s, borderBottomWidth: StyleSheet.hairlineWidth },
  error: { padding: s },
});
