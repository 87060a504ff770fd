/*
 * Gathers the user's decks, hides those the caller's filter names a reason for, and passes the
 * rest to the searchable list. Two sources are kept fresh: the account, through a hook that is
 * told whether the screen is visible, and the website, through an effect and the pull gesture. The
 * reasons for hiding come back to the caller as buttons in the footer, so the caller decides how
 * hidden decks can be shown again.
 */
import type { ReactNode } from 'react';
import { Fragment, useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MiniDeckModel } from '@/model/views';
import { useAuth } from '@/state/account/AuthContext';
import { useDeckSiteSignIn } from '@/state/account/deckSiteSignIn';
import { useMyDecks, useMyDecksRefresh } from '@/state/decks/decks';
import { useWebsiteRefresh } from '@/state/decks/websiteDecks';
import { useConnectionProblemBanner } from '@/ui/network/useConnectionProblemBanner';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { StatusText } from '@/ui/text/StatusText';
import { DeckListComponent, type DeckListComponentProps } from './DeckListComponent';
import { type FilterDeck, hideDecks } from './filterDecks';
import { WebsiteBlock } from './WebsiteBlock';

interface MyDecksComponentProps extends Pick<DeckListComponentProps, 'deckClicked' | 'searchOptions'> {
  /** False while another screen is in front. */
  visible?: boolean;
  /** Instead of all the user's decks. */
  onlyDecks?: readonly MiniDeckModel[];
  /**
   * Its results are gathered as reasons, which `renderExpandButton` then gets one at a time. It
   * should be stable between renders, as the hiding is memoized on it.
   */
  filterDeck?: FilterDeck;
  /** Brings back the decks that were hidden for a reason. */
  renderExpandButton?: (reason: string, allHidden: boolean) => ReactNode;
  /** Says why none of the decks shows. */
  allHiddenText: string;
  customFooter?: ReactNode;
  /** The tags can be changed. */
  live?: boolean;
}

/** The user's own decks. */
export function MyDecksComponent(props: MyDecksComponentProps) {
  const { onlyDecks, filterDeck, renderExpandButton, customFooter, live, deckClicked, searchOptions } = props;
  // A caller that leaves the prop out counts as being in front.
  const { visible = true } = props;
  const { myDecks, refreshing, error } = useMyDecks();
  const { login, signedIn } = useDeckSiteSignIn();
  const { userId } = useAuth();
  const [{ isConnected }] = useNetworkStatus();
  const refreshAccount = useMyDecksRefresh(visible);
  const refreshWebsite = useWebsiteRefresh();
  // Runs again when the screen comes to the front, when the user signs in and when the connection
  // returns. It passes true where the pull gesture passes false.
  useEffect(() => {
    if (visible && signedIn && isConnected) void refreshWebsite(true);
  }, [visible, signedIn, isConnected, refreshWebsite]);
  // One pull refreshes both sources and waits for neither. The account's refresh may be absent and
  // is then skipped.
  const refresh = () => {
    refreshAccount?.();
    void refreshWebsite(false);
  };
  const { typography, width } = useStyle();
  const [banner] = useConnectionProblemBanner(width, { error, reLogin: login });
  // Either source is enough. Without both, the banner and the pull gesture are left out.
  const hasRemoteDecks = signedIn || !!userId;
  // `onlyDecks` replaces the user's decks even when it is an empty array, because `??` gives way
  // only to null and undefined.
  const [shown, reasons] = useMemo(() => hideDecks(onlyDecks ?? myDecks, filterDeck), [onlyDecks, myDecks, filterDeck]);
  // With 3 decks and all 3 filtered out this is true; with no decks at all it is false, and the
  // page for new users shows instead. An empty `onlyDecks` makes it true as well if the user has
  // decks.
  const allHidden = !shown.length && myDecks.length > 0;
  // `isEmpty` looks at the user's decks and not at those left over, so hiding the last one does
  // not bring up the page for new users.
  return (
    <DeckListComponent
      deckIds={shown}
      deckClicked={deckClicked}
      isEmpty={!myDecks.length}
      tagsEditable={live}
      searchOptions={searchOptions}
      connectionProblemBanner={hasRemoteDecks ? banner : undefined}
      refreshing={refreshing}
      onRefresh={hasRemoteDecks ? refresh : undefined}
      customFooter={
        <>
          {allHidden ? (
            <StatusText style={[typography.text, typography.center, styles.message]}>{props.allHiddenText}</StatusText>
          ) : null}
          {reasons.map((reason) => (
            <Fragment key={reason}>{renderExpandButton?.(reason, allHidden)}</Fragment>
          ))}
          {customFooter ? <View style={styles.row}>{customFooter}</View> : null}
          <WebsiteBlock refreshing={refreshing} onRefresh={refresh} />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  message: { margin: m },
});
