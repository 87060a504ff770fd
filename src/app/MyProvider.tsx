import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import { DozovozOrareAuthProvider } from '@/state/account/AuthProvider';
import { LanguageProvider } from '@/state/settings/LanguageProvider';
import { store } from '@/state/store/store';
import { InvestigatorHeaderContext } from '@/ui/dialogs/InvestigatorHeaderContext';
import { FocusContext } from '@/ui/navigation/hooks';
import { useScreenFooter } from '@/ui/navigation/screenFooter';
import type { ScreenName } from '@/ui/navigation/screens';
import { StyleProvider } from '@/ui/style/StyleProvider';
import { GestureRoot } from '@/ui/touch/GestureRoot';

/** What every screen can read. Each open screen has a tree of its own; the objects that it hands out are shared. */
function MyProvider({ children }: { children: ReactNode }) {
  return (
    <Provider store={store}>
      <DozovozOrareAuthProvider>
        <LanguageProvider>
          <StyleProvider>
            <InvestigatorHeaderContext value={CompactInvestigatorRow}>{children}</InvestigatorHeaderContext>
          </StyleProvider>
        </LanguageProvider>
      </DozovozOrareAuthProvider>
    </Provider>
  );
}

/** These have no room below them: elements of the top bar, and scenarios, whose footer is always there. */
const WITHOUT_FOOTER: readonly ScreenName[] = [
  ...(['TuneButton', 'ListToggleButton', 'MapToggleButton', 'MythosButton'] as const),
  ...(['Guide.Scenario', 'Guide.Standalone'] as const),
];

function WithFooter({ children }: { children: ReactNode }) {
  const Footer = useScreenFooter();
  const focused = useContext(FocusContext);
  return (
    <>
      <View style={styles.fill}>{children}</View>
      {Footer && focused ? <Footer /> : null}
    </>
  );
}

/**
 * A root for gestures fills its place. Overlays let touches beside them through, which it would take; a title has the
 * size of its text, which would stand out of it.
 */
const WITHOUT_GESTURES: readonly ScreenName[] = ['Toast', 'Failure', 'Tarot', 'RulesTitle'];

export function ScreenProviders({ name, children }: { name: ScreenName; children: ReactNode }) {
  if (WITHOUT_GESTURES.includes(name)) return <MyProvider>{children}</MyProvider>;
  return (
    <GestureRoot style={styles.fill}>
      <MyProvider>{WITHOUT_FOOTER.includes(name) ? children : <WithFooter>{children}</WithFooter>}</MyProvider>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
