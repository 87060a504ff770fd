import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { factionCode } from '@/model/cardAccessors';
import { s } from '@/ui/style/space';
import { CollapsibleFactionBlock } from './CollapsibleFactionBlock';
import { CompactInvestigatorRow, type CompactInvestigatorRowProps } from './CompactInvestigatorRow';

interface AnimatedCompactInvestigatorRowProps extends CompactInvestigatorRowProps {
  toggleOpen: () => void;
  /** It can't be pressed and has no arrow, yet follows `open`. */
  disabled?: boolean;
  /** At the right end, before the arrow. */
  headerContent?: ReactNode;
  /** What opens below. */
  children?: ReactNode;
}

/** An investigator's row that opens to show more. */
export function AnimatedCompactInvestigatorRow(props: AnimatedCompactInvestigatorRowProps) {
  const { toggleOpen, disabled, headerContent, children, ...row } = props;
  const { investigator, open } = row;
  return (
    <CollapsibleFactionBlock
      faction={investigator && factionCode(investigator)}
      open={open}
      toggleOpen={toggleOpen}
      disabled={disabled}
      noShadow
      renderHeader={(arrow) => (
        <CompactInvestigatorRow {...row}>
          {headerContent || arrow ? (
            <>
              {headerContent}
              {arrow}
            </>
          ) : null}
        </CompactInvestigatorRow>
      )}
    >
      <View style={styles.content}>{children}</View>
    </CollapsibleFactionBlock>
  );
}

const styles = StyleSheet.create({ content: { marginTop: s } });
