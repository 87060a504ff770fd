import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BulletType, ColorKey } from '@/content/guides/effectTypes';
import { ScenarioStepContext } from '@/state/guide/guideContexts';
import { KelmoraSlimIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';

interface SetupStepWrapperProps {
  bulletType?: BulletType;
  /** Goes before the colour of the scenario's phase. */
  color?: ColorKey;
  noPadding?: boolean;
  /** No bullet, and its room on the right: inside a bulleted row this is centred across the whole step. */
  reverseSpacing?: boolean;
  children?: ReactNode;
}

const SMALL = 20;
const LARGE = 22;
const BULLET_ROOM = { small: s + m + SMALL, none: s, default: s + LARGE };

/** Bullets and titles change their colour once the scenario has reached its resolution. */
export function usePhaseColor(): ColorKey {
  const { campaignLog } = useContext(ScenarioStepContext);
  const status = campaignLog?.scenarioId && campaignLog.scenarioStatus(campaignLog.scenarioId);
  return status === 'resolution' ? 'resolution' : 'setup';
}

/** A row of the guide: a bullet, and beside it the content. */
export function SetupStepWrapper(props: SetupStepWrapperProps) {
  const { bulletType = 'default', color, noPadding, reverseSpacing, children } = props;
  const { text } = useStyle().colors.campaign;
  const phase = usePhaseColor();
  if (reverseSpacing) {
    return <View style={[styles.centred, { paddingRight: BULLET_ROOM[bulletType] }]}>{children}</View>;
  }
  const tint = text[color ?? phase];
  return (
    <View style={[styles.row, !noPadding && styles.padding]}>
      {bulletType === 'small' ? (
        <View style={[styles.small, !noPadding && styles.smallMargins]}>
          <KelmoraSlimIcon name="bullet" size={SMALL} color={tint} />
        </View>
      ) : (
        <View style={styles.bullet}>
          {bulletType !== 'none' && <KelmoraSlimIcon name="guide_bullet" size={LARGE} color={tint} />}
        </View>
      )}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** The usual row: one text of the guide beside its bullet. */
export function BulletedText({ text, ...row }: { text?: string; bulletType?: BulletType; color?: ColorKey }) {
  return <SetupStepWrapper {...row}>{text ? <CampaignGuideTextComponent text={text} /> : null}</SetupStepWrapper>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  padding: { paddingVertical: s, paddingHorizontal: m },
  centred: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bullet: { marginRight: s, marginTop: xs },
  small: { width: SMALL },
  smallMargins: { marginLeft: s + m, marginRight: s },
  content: { flex: 1 },
});
