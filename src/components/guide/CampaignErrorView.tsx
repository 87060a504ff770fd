import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { campaignUpdateRequiredMessage } from '@/guide/campaignGuide';
import type { CampaignStateHelper } from '@/guide/campaignState';
import { isSystemBasedInput } from '@/model/campaign';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { AlertText } from '@/ui/text/AlertText';

interface CampaignErrorViewProps {
  message: string;
  /** Where another try may help. */
  tryAgain?: () => void;
  /** The answers that the script can't go on with: the last one can be taken back. */
  answers?: CampaignStateHelper;
  /** Other ways out. */
  children?: ReactNode;
}

/** Fills a screen whose campaign can't be shown. */
export function CampaignErrorView({ message, tryAgain, answers, children }: CampaignErrorViewProps) {
  const { backgroundStyle, typography } = useStyle();
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      <AlertText style={[typography.text, typography.center]}>{message}</AlertText>
      {tryAgain ? (
        <View style={styles.button}>
          <DeckButton thin shrink title={translate`Try again`} onPress={tryAgain} />
        </View>
      ) : null}
      {/* answers that a newer app gave are sound */}
      {answers && message !== campaignUpdateRequiredMessage() ? <UndoLastAnswer answers={answers} /> : null}
      {children ? <View>{children}</View> : null}
    </ScrollView>
  );
}

function UndoLastAnswer({ answers }: { answers: CampaignStateHelper }) {
  const scenario = answers.state.findLastInput((input) => !isSystemBasedInput(input))?.scenario;
  if (!scenario) return null;
  return (
    <View style={styles.button}>
      <DeckButton thin shrink icon="undo" title={translate`Undo last answer`} onPress={() => answers.undo(scenario)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: m, padding: s },
  button: { flexDirection: 'row', justifyContent: 'center' },
});
