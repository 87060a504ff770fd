/*
 * Keeps the alert on show in one state value and draws it with NewDialog, which is visible while
 * that value is set. The returned showAlert fills the value, and both ways out, a button and a
 * dismissal, go through press, which runs the handlers and then clears it. An alert without a
 * cancel button can be left by its own buttons alone.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { s } from '@/ui/style/space';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { NewDialog } from './NewDialog';
import type { AlertButton, AlertOptions, DialogAndOpener, ShowAlert } from './types';

interface Alert extends AlertOptions {
  title: string;
  description?: string;
  buttons: AlertButton[];
}

/** A message or question of the app. Every alert goes through this: the system's own does nothing in a browser. */
export function useAlertDialog(forceVerticalButtons?: boolean): DialogAndOpener<Parameters<ShowAlert>> {
  const { typography } = useStyle();
  const [alert, setAlert] = useState<Alert>();
  const showAlert: ShowAlert = useCallback((title, description, buttons, options) => {
    // An empty list counts as none, since an alert without any button could not be closed.
    const shown = buttons?.length ? buttons : [{ text: translate`Okay` }];
    // Each call makes a new object, even for the same texts, and press relies on that to tell one
    // alert from the next.
    setAlert({ ...options, title, description, buttons: shown });
  }, []);

  // Takes a list because a dismissal presses the cancel buttons together, while a tap passes just
  // its own. If a handler calls showAlert, the state no longer holds the object drawn here, so the
  // comparison leaves the new alert standing.
  const press = (pressed: AlertButton[]) => {
    for (const { onPress } of pressed) onPress?.();
    // a button may have opened the next alert
    setAlert((current) => (current === alert ? undefined : current));
  };
  // Empty while nothing is shown or no button has the cancel style.
  const cancels = alert?.buttons.filter(({ style }) => style === 'cancel') ?? [];
  const dialog = (
    <NewDialog
      title={alert?.title}
      visible={!!alert}
      dismissable={cancels.length > 0}
      onDismiss={() => press(cancels)}
      forceVerticalButtons={forceVerticalButtons}
      buttons={alert?.buttons.map((button) => (
        <AlertButtonComponent key={button.text} button={button} onPress={() => press([button])} />
      ))}
    >
      <View style={styles.body}>
        {alert?.formatText ? (
          <CardTextComponent text={alert.description ?? ''} />
        ) : (
          <Text style={typography.small}>{alert?.description}</Text>
        )}
      </View>
    </NewDialog>
  );
  return [dialog, showAlert];
}

/**
 * A button's own icon goes before the one listed here, but the color comes from the style alone.
 */
const LOOKS = {
  cancel: { icon: 'dismiss', color: 'red_outline' },
  destructive: { icon: 'trash', color: 'red' },
  default: { icon: 'check-thin', color: 'default' },
} as const;

function AlertButtonComponent({ button, onPress }: { button: AlertButton; onPress: () => void }) {
  const { icon, color } = LOOKS[button.style ?? 'default'];
  return (
    <DeckButton
      title={button.text}
      detail={button.description}
      icon={button.icon ?? icon}
      color={color}
      thin={!button.description}
      loading={button.loading}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ body: { padding: s } });
