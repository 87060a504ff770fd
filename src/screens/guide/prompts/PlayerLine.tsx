import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { InvestigatorLine } from '@/components/investigators/InvestigatorLine';
import { BODY_OF_A_YITHIAN } from '@/model/cardCodes';
import { useScenarioStepValue } from '@/state/guide/guideContexts';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, xs } from '@/ui/style/space';

interface PlayerLineProps extends ComponentProps<typeof InvestigatorLine> {
  /** What they chose or have: before the children, or under the name where it would crowd that out. */
  value?: ReactNode;
}

/** An investigator's line, with the face that they have at this step of the story. */
export function PlayerLine({ value, children, ...line }: PlayerLineProps) {
  const { campaignLog } = useScenarioStepValue();
  const { fontScale, width } = useStyle();
  const cramped = isCramped(width, fontScale);
  const beside = cramped ? undefined : value;
  return (
    <InvestigatorLine
      {...line}
      yithian={campaignLog.hasCard(line.investigator?.code ?? '', BODY_OF_A_YITHIAN)}
      detail={cramped && !line.description ? <View style={[styles.row, styles.wrap]}>{value}</View> : undefined}
    >
      {beside || children ? (
        <View style={styles.row}>
          {beside}
          {children}
        </View>
      ) : null}
    </InvestigatorLine>
  );
}

/** The words of a line's value; they leave room for the name. */
export function LineValue({ value, detail }: { value?: string; detail?: string }) {
  const { fontScale, typography, width } = useStyle();
  const cramped = isCramped(width, fontScale);
  const look = [typography.white, !cramped && typography.right];
  return (
    <View style={{ maxWidth: cramped ? '100%' : width * 0.4 }}>
      <Text style={[cramped ? typography.cardTraits : typography.text, look]}>{value}</Text>
      {detail ? <Text style={[typography.smallButtonLabel, look]}>{detail}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: xs },
  wrap: { flexWrap: 'wrap' },
});
