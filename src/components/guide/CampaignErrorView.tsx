import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';

interface CampaignErrorViewProps {
  message: string;
  /** Where another try may help. */
  tryAgain?: () => void;
  /** Other ways out. */
  children?: ReactNode;
}

/** Fills a screen whose campaign can't be shown. */
export function CampaignErrorView({ message, tryAgain, children }: CampaignErrorViewProps) {
  const { backgroundStyle, typography } = useStyle();
  return (
    <ScrollView style={backgroundStyle} contentContainerStyle={styles.page}>
      <Text accessibilityRole="alert" style={[typography.text, typography.center]}>
        {message}
      </Text>
      {tryAgain ? (
        <View style={styles.button}>
          <DeckButton thin shrink title={translate`Try again`} onPress={tryAgain} />
        </View>
      ) : null}
      {children ? <View>{children}</View> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: m, padding: s },
  button: { flexDirection: 'row', justifyContent: 'center' },
});
