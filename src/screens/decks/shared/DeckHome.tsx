/*
 * Decides whether a new deck is stored on the device or on the deck website, and draws the switch
 * for it. useDeckHome combines the user's wish with sign-in, network and fan-made content;
 * DeckHomeSwitch shows the outcome and sends presses back through setWanted. The wish is kept
 * apart from the outcome, so it survives a lost connection or a sign-in that is still under way.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { NetworkStateType } from '@/platform/network';
import { useDeckSiteSignIn } from '@/state/account/deckSiteSignIn';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { DeckCheckboxButton } from '@/ui/settings/DeckCheckboxButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { Pressable } from '@/ui/touch/Pressable';

/** Where a new deck is to live: on this device, or on the deck website. */
export interface DeckHome {
  /**
   * The outcome and not the wish: it can be true although the user asked for the website.
   */
  local: boolean;
  fanMade: boolean;
  offline: boolean;
  setWanted: (onWebsite: boolean) => void;
  refreshNetwork: () => void;
}

/** The website gets the deck only if it is wanted there and can be had. */
export function useDeckHome(wantedAtFirst: boolean, fanMade: boolean): DeckHome {
  const { signedIn } = useDeckSiteSignIn();
  const [{ isConnected, networkType }, refreshNetwork] = useNetworkStatus();
  // Undefined until the user touches the switch, so a later change of wantedAtFirst still counts
  // up to then, and no longer afterwards.
  const [wanted = wantedAtFirst, setWanted] = useState<boolean>();
  // A connection state that isn't known yet counts as offline as well.
  const offline = !isConnected || networkType === NetworkStateType.NONE;
  // One obstacle is enough for local. With the website wanted but nobody signed in, local is true;
  // once the sign-in succeeds it turns false without another press.
  return { local: !wanted || !signedIn || offline || fanMade, fanMade, offline, setWanted, refreshNetwork };
}

interface DeckHomeSwitchProps {
  home: DeckHome;
  icon: string;
  /** While nobody is signed in, when the switch starts a sign-in. */
  signedOutTitle?: string;
}

export function DeckHomeSwitch({ home, icon, signedOutTitle }: DeckHomeSwitchProps) {
  const { typography } = useStyle();
  // The sign-in error appears only while signed out, idle and online; offline, the offer to
  // refresh the network takes its place.
  const { login, signedIn, signingIn, signInError } = useDeckSiteSignIn();
  const problem = [typography.small, typography.error, styles.problem];
  return (
    <View>
      <DeckCheckboxButton
        last
        icon={icon}
        title={(!signedIn && signedOutTitle) || translate`Create on VodarozER`}
        description={
          home.fanMade
            ? translate`Note: this deck cannot be uploaded to VodarozER because it contains fan-made/preview content.`
            : undefined
        }
        value={!home.local}
        disabled={home.fanMade || home.offline}
        loading={signingIn}
        onValueChange={(on) => {
          // The wish is stored even though the sign-in has only begun. The switch shows the
          // outcome, so it stays off until the sign-in is done.
          if (on && !signedIn) login();
          home.setWanted(on);
        }}
      />
      {home.offline ? (
        <Pressable accessibilityRole="button" onPress={home.refreshNetwork}>
          <Text style={problem}>{translate`You seem to be offline. Refresh Network?`}</Text>
        </Pressable>
      ) : null}
      {signInError && !signedIn && !signingIn && !home.offline ? (
        <AlertText style={problem}>{signInError}</AlertText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ problem: { padding: s } });
