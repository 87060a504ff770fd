/*
 * Loads what would be lost with the account, lists it, and deletes the account once the user
 * confirms. Opening sets `asked`, which hands the user id to the query, so loading can start
 * before the dialog is visible. If there are campaigns, a switch has to be turned on before the
 * button works. A refusal keeps the dialog open with its text, while a success closes it and then
 * runs the caller's follow-up.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { useAuth } from '@/state/account/AuthContext';
import { noAnswerText } from '@/state/account/noAnswer';
import { type DeleteInformation, useDeleteInformation } from '@/state/account/profile';
import { useSignInActions } from '@/state/account/signIn';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useNetworkStatus } from '@/ui/network/useNetworkStatus';
import { KelmoraLoadingSpinner } from '@/ui/spinner/KelmoraLoadingSpinner';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { column, Paragraph } from '@/ui/text/Paragraph';

/** A second tap on the alert's button must not land on the one that deletes. */
const OPENING_DELAY = 1000;

/** Tells what goes with the account, and deletes it. `afterDelete` runs only when it is gone. */
export function useDeleteAccountDialog(afterDelete: () => Promise<void>): DialogAndOpener {
  const { userId } = useAuth();
  const { deleteAccount } = useSignInActions();
  const [{ isConnected }] = useNetworkStatus();
  // Gates the query below, which gets undefined instead of the user id until the dialog is opened.
  const [asked, setAsked] = useState(false);
  const [understood, setUnderstood] = useState(false);
  const [error, setError] = useState<string>();
  const [information, loading] = useDeleteInformation(asked ? userId : undefined);
  // Two created and one joined campaign give 3, so the switch is shown and needed; with none of
  // either it is left out. This is also false while nothing has loaded, which is why `allowed`
  // tests the information itself.
  const hasCampaigns = !!information && information.created.count + information.joined.count > 0;
  const allowed = !!information && (understood || !hasCampaigns);
  // Offline, a query that still loads doesn't count as waiting, so the user reads that there is no
  // answer instead of watching a spinner.
  const waiting = loading && isConnected;

  const confirm = async () => {
    const refusal = await deleteAccount();
    // Set after a success too, where it is undefined and clears an earlier refusal.
    setError(refusal);
    if (refusal) return true;
    setVisible(false);
    // Takes the user id away from the query before the follow-up runs, since the account it asks
    // about is gone.
    setAsked(false);
    await afterDelete();
  };

  const understand = translate`I understand that all data will be deleted permanently.`;
  // Stays when there is nothing to list, because loading ended without information or the device
  // is offline.
  let content = <Paragraph error>{noAnswerText()}</Paragraph>;
  if (information) {
    content = (
      <View style={column}>
        {linesOf(information).map((line) => (
          <CardTextComponent key={line} text={line} />
        ))}
        {hasCampaigns ? (
          <NewDialog.ContentLine
            icon="trash"
            text={understand}
            control={<KelmoraSwitch accessibilityLabel={understand} value={understood} onValueChange={setUnderstood} />}
          />
        ) : null}
        {error ? <Paragraph error>{error}</Paragraph> : null}
      </View>
    );
  } else if (waiting || !asked) {
    // Before the opening and after a dismissal no query runs, and that must not look like a failed
    // one.
    content = (
      <View>
        <Paragraph>{translate`Loading account details...`}</Paragraph>
        <KelmoraLoadingSpinner autoPlay loop size="large" />
      </View>
    );
  }
  // Dismissing resets `asked`, so the query gets the user id anew at the next opening. The confirm
  // button stays disabled until `allowed` holds.
  const { dialog, setVisible } = useDialog({
    title: translate`Confirm account deletion`,
    content,
    maxHeightPercent: 0.7,
    dismiss: { onPress: () => setAsked(false) },
    forceVerticalButtons: true,
    confirm: {
      title: translate`Delete account`,
      color: allowed ? 'red' : 'red_outline',
      disabled: !allowed,
      loading: waiting,
      onPress: confirm,
    },
  });

  // Consent doesn't carry over: the switch is off again at every opening, and an old refusal is
  // gone. Loading begins at once and so makes use of the delay.
  const open = () => {
    setUnderstood(false);
    setError(undefined);
    setAsked(true);
    setTimeout(() => setVisible(true), OPENING_DELAY);
  };
  return [dialog, open];
}

/**
 * Gives one string for each paragraph and leaves out what doesn't apply. Without a handle, and
 * with 2 created and 0 joined campaigns, three remain: the question, the line about removed data
 * and the list of the created ones.
 */
function linesOf({ handle, created, joined }: DeleteInformation): string[] {
  // Puts a heading and its names into one string, so 'H' with A and B becomes 'H', '- A' and '- B'
  // on three lines.
  const listed = (head: string, names: string[]) => [head, ...names.map((name) => `- ${name}`)].join('\n');
  const createdCount = created.count;
  const joinedCount = joined.count;
  // The text for one has no number, so it can't stand for 21, as the first form does in some languages.
  const createdHead =
    createdCount === 1
      ? translate`The campaign that you have uploaded to this account will be deleted:`
      : translate`The ${createdCount} campaigns that you have uploaded to this account will be deleted:`;
  const joinedHead =
    joinedCount === 1
      ? translate`The friend's campaign that you have participated in will have your decks removed:`
      : translate`The ${joinedCount} campaigns from friends that you have participated in will have your decks removed:`;
  // A missing handle or a count of 0 leaves a falsy entry, which the filter drops. The dialog uses
  // these strings as React keys, so no two of them may be equal.
  return [
    translate`Are you sure that you want to <b>permanently</b> delete your account? This <b>cannot be undone</b>.`,
    handle && translate`You are currently signed in as <b>${handle}</b>.`,
    createdCount + joinedCount > 0 &&
      translate`If you choose to delete this account, the following data will be removed.`,
    createdCount > 0 && listed(createdHead, created.names),
    joinedCount > 0 && listed(joinedHead, joined.names),
  ].filter((line): line is string => !!line);
}
