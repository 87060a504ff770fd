/*
 * Shows a dialog whose content follows the user's profile: a spinner while there is none, a form
 * while it has no handle, and a short welcome once it has one. Saving a handle refreshes the
 * profile, and that change is what moves the dialog on from the form. Until a handle exists the
 * dialog can't be dismissed, unless the backend seems out of reach.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { noAnswerText } from '@/state/account/noAnswer';
import { useMyProfile } from '@/state/account/profile';
import { updateHandle } from '@/state/account/social';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { TextInputLine } from '@/ui/dialogs/TextInputLine';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { column, Paragraph } from '@/ui/text/Paragraph';
import { useHandlePlaceholder } from './useHandlePlaceholder';

/** The dialog before it has to be gone first. */
const OPENING_DELAY = 250;
/**
 * How long, in milliseconds, an open dialog waits for the profile before it may be dismissed.
 */
const PATIENCE = 10_000;

/** Welcomes a user who has just signed in, and has a new one choose a handle. */
export function useConfirmSignupDialog(): DialogAndOpener {
  const [profile, , refresh] = useMyProfile();
  // Without the backend no handle can be had, and the dialog must not lock the app.
  const [unreachable, setUnreachable] = useState(false);

  // Gives back the error for the form to show, or undefined when the handle was saved.
  const save = async (handle: string) => {
    const error = await updateHandle(handle);
    // The error is only a text, so a missing answer is recognized by comparing it with the same
    // helper's wording. Other errors don't unlock the dialog.
    if (error === noAnswerText()) setUnreachable(true);
    else if (!error) await refresh();
    return error;
  };
  let content = (
    <View>
      <Paragraph>{translate`Fetching account details...`}</Paragraph>
      <LoadingSpinner inline />
    </View>
  );
  // The button in here uses setVisible, which is declared further down. That works because it is
  // read on a press, when the render is long over.
  if (profile?.handle) {
    content = (
      <View style={column}>
        <Paragraph>{translate`Now that you are signed in, you should have access to your saved campaigns.`}</Paragraph>
        <Paragraph>
          {translate`Campaigns can now be 'uploaded' so they can be synced between devices or shared with friends.`}
        </Paragraph>
        <DeckButton thin icon="check-thin" title={translate`Okay`} onPress={() => setVisible(false)} />
      </View>
    );
  } else if (profile) {
    content = <HandleForm save={save} />;
  }
  const { dialog, visible, setVisible } = useDialog({
    title: translate`Welcome`,
    avoidKeyboard: true,
    maxHeightPercent: 0.8,
    allowDismiss: !!profile?.handle || unreachable,
    content,
  });

  // The clock runs only while the dialog is open without a profile. If one arrives after 3
  // seconds, this turns false and the cleanup stops the timer, so the dialog stays locked until a
  // handle is chosen.
  const fetching = visible && !profile;
  useEffect(() => {
    if (!fetching) return;
    const timer = setTimeout(() => setUnreachable(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [fetching]);

  const open = () => {
    // Otherwise a failure from an earlier opening would let the user dismiss this one from the
    // start.
    setUnreachable(false);
    setTimeout(() => setVisible(true), OPENING_DELAY);
  };
  return [dialog, open];
}

/**
 * Keeps the typed text and the error to itself. It never closes the dialog: after a successful
 * save the refreshed profile takes it off the screen.
 */
function HandleForm({ save }: { save: (handle: string) => Promise<string | undefined> }) {
  const placeholder = useHandlePlaceholder();
  const [handle, setHandle] = useState('');
  const [saving, setSaving] = useState(false);
  const [error, setError] = useState<string>();
  const submit = async () => {
    // Both the return key and the button lead here, so a second press during a save is dropped.
    if (saving) return;
    setSaving(true);
    // An undefined result also clears the error of an earlier try.
    setError(await save(handle));
    setSaving(false);
  };
  return (
    <View style={column}>
      <Paragraph>
        {translate`Thanks for signing up for Vizedav Ederi.\n\nFirst of all, you'll need to create a handle for your account.`}
      </Paragraph>
      <TextInputLine
        placeholder={placeholder}
        value={handle}
        onChangeText={setHandle}
        onSubmit={submit}
        error={error}
        disabled={saving}
        autoFocus
      />
      <DeckButton thin icon="check-thin" title={translate`Save`} loading={saving} onPress={submit} />
      <Paragraph small>
        {translate`People will be able to search for friends using their handle so you can join their campaigns.`}
      </Paragraph>
    </View>
  );
}
