/*
 * Draws one dialog with two faces: a spinner under the given title, or an error text with an Okay
 * button. The caller gets both state setters and drives it from outside: setVisible opens and
 * closes it around the work, and setError switches the face. Setting an error does not open the
 * dialog by itself, so it has to be visible already or be made so.
 */
import { type Dispatch, type ReactNode, type SetStateAction, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';
import { NewDialog } from './NewDialog';

/** The progress of something slow, closed by whoever started it; an error set instead stays until it was read. */
export function useBasicDialog(
  title: string,
): [
  dialog: ReactNode,
  visible: boolean,
  setVisible: Dispatch<SetStateAction<boolean>>,
  error: string | undefined,
  setError: Dispatch<SetStateAction<string | undefined>>,
] {
  const { typography } = useStyle();
  const [visible, setVisible] = useState(false);
  const [error, setError] = useState<string>();
  // Clears the error too, so that the next opening starts with the spinner again. While no error
  // is set there is no button and the dialog is not dismissable.
  const close = () => {
    setVisible(false);
    setError(undefined);
  };
  const dialog = (
    <NewDialog
      title={error ? translate`Error` : title}
      visible={visible}
      dismissable={!!error}
      onDismiss={close}
      buttons={error ? [<DeckButton key="okay" thin icon="check-thin" title={translate`Okay`} onPress={close} />] : []}
    >
      {error ? (
        <AlertText style={[typography.small, styles.error]}>{error}</AlertText>
      ) : (
        <View style={styles.spinner}>
          <LoadingSpinner inline />
        </View>
      )}
    </NewDialog>
  );
  return [dialog, visible, setVisible, error, setError];
}

const styles = StyleSheet.create({ error: { padding: m }, spinner: { paddingVertical: l } });
