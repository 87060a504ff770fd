/*
 * Shows a question with its answer as a mark at the right edge. The question is laid out like any
 * other step of the guide, with the bullet and colour passed on to the step's wrapper. The answer
 * comes in already decided; nothing here works it out or lets the player change it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BulletType, ColorKey } from '@/content/guides/effectTypes';
import { translate } from '@/content/i18n/translate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { SetupStepWrapper } from './SetupStepWrapper';

interface BinaryResultProps {
  /**
   * An empty one is left out; children follow it where both are given.
   */
  prompt?: string;
  result: boolean;
  bulletType?: BulletType;
  color?: ColorKey;
  children?: ReactNode;
}

/** A yes/no question that is decided. */
export function BinaryResult({ prompt, result, bulletType, color, children }: BinaryResultProps) {
  return (
    <View style={styles.row}>
      <View style={styles.question}>
        <SetupStepWrapper bulletType={bulletType} color={color}>
          {prompt ? <CampaignGuideTextComponent text={prompt} /> : null}
          {children}
        </SetupStepWrapper>
      </View>
      <ResultIndicatorIcon result={result} />
    </View>
  );
}

/**
 * Borrows the colours of the guide's phases: setup for yes, resolution for no. The label says the
 * answer in words for screen readers, which can't go by the icon or its colour.
 */
function ResultIndicatorIcon({ result }: { result: boolean }) {
  const { colors } = useStyle();
  return (
    <View style={styles.mark}>
      <View style={[styles.disc, { backgroundColor: colors.campaign.text[result ? 'setup' : 'resolution'] }]}>
        <AppIcon
          name={result ? 'check' : 'close'}
          size={result ? 18 : 24}
          color={colors.L30}
          accessibilityLabel={result ? translate`Yes` : translate`No`}
        />
      </View>
    </View>
  );
}

/**
 * The question takes all the room that the mark leaves, so long texts wrap instead of pushing it
 * out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  question: { flex: 1 },
  mark: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingRight: m },
  disc: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
