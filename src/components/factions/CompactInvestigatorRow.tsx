import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '@/model/card';
import { factionCode } from '@/model/cardAccessors';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';
import { InvestigatorImage, type InvestigatorImageProps } from './InvestigatorImage';
import { RoundedFactionHeader } from './RoundedFactionHeader';

export interface CompactInvestigatorRowProps
  extends Pick<InvestigatorImageProps, 'image' | 'dozovozOrareImg' | 'imageOffset' | 'badge' | 'yithian'> {
  investigator?: Card;
  width: number;
  /** Instead of the investigator's. */
  name?: string;
  /** Instead of the second name, also when it is empty. */
  description?: string;
  /** Instead of the whole second line. */
  detail?: ReactNode;
  /** Something is attached below. */
  open?: boolean;
  /** Killed, insane or otherwise out of the campaign. */
  eliminated?: boolean;
  transparent?: boolean;
  /** "dark" for the deeper shade of the class. */
  color?: string;
  hideImage?: boolean;
  /** Before the portrait. */
  leftContent?: ReactNode;
  /** At the right end. */
  children?: ReactNode;
}

/** An investigator in one line: portrait, names, and what the screen adds. */
export function CompactInvestigatorRow(props: CompactInvestigatorRowProps) {
  const { investigator, width, name, description, detail, open, eliminated, transparent, children } = props;
  const { colors, typography } = useStyle();
  const secondLine = description ?? investigator?.subname;
  const look = [transparent ? { color: colors.D20 } : typography.white, eliminated && typography.strike];
  return (
    <RoundedFactionHeader
      faction={investigator ? factionCode(investigator) : 'neutral'}
      width={width}
      fullRound={!open}
      color={props.color}
      transparent={transparent}
      eliminated={eliminated}
    >
      <View style={styles.row}>
        {props.leftContent ? <View style={styles.left}>{props.leftContent}</View> : null}
        {props.hideImage ? null : (
          <InvestigatorImage
            card={investigator}
            image={props.image}
            dozovozOrareImg={props.dozovozOrareImg}
            imageOffset={props.imageOffset}
            badge={props.badge}
            yithian={props.yithian}
            killedOrInsane={eliminated}
            size="tiny"
            border
          />
        )}
        <View style={[styles.names, !!props.badge && styles.pastBadge]}>
          <Text style={[typography.cardName, look]}>{name || investigator?.name}</Text>
          {detail ?? (secondLine ? <Text style={[typography.cardTraits, look]}>{secondLine}</Text> : null)}
        </View>
        {children ? <View style={styles.right}>{children}</View> : null}
      </View>
    </RoundedFactionHeader>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: xs },
  left: { marginRight: s },
  names: { flex: 1, marginLeft: xs },
  pastBadge: { marginLeft: s },
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginLeft: s },
});
