/*
 * Builds a bottom dialog that lists the bag's contents and, if there are any, the sealed tokens
 * under their own heading. It only reads the state it is given and changes nothing.
 */
import { StyleSheet, Text } from 'react-native';
import { ChaosBagLine } from '@/components/chaosBag/ChaosBagLine';
import { translate } from '@/content/i18n/translate';
import { type BagState, type ChaosBag, countTokens, flattenChaosBag } from '@/model/chaosBag';
import type { DialogAndOpener } from '@/ui/dialogs/types';
import { useDialog } from '@/ui/dialogs/useDialog';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';

/** What is in the bag with bless and curse, and what is sealed. */
export function useSimpleChaosBagDialog(chaosBag: ChaosBag, chaosBagResults: BagState): DialogAndOpener {
  const { colors, typography, width } = useStyle();
  const { sealedTokens, tarot } = chaosBagResults;
  // The title counts the flattened bag, which takes in the tarot card and the results, so it can
  // differ from the sum of the plain `chaosBag`. Sealed tokens are a list, and `countTokens` turns
  // them into counts per token, the form that `ChaosBagLine` takes: two sealed skulls become a
  // skull count of 2.
  const tokenCount = flattenChaosBag(chaosBag, tarot, chaosBagResults).length;
  const { dialog, showDialog } = useDialog({
    title: translate`Chaos Bag (${tokenCount})`,
    alignment: 'bottom',
    allowDismiss: true,
    content: (
      <>
        <ChaosBagLine chaosBag={chaosBag} chaosBagResults={chaosBagResults} width={width - 2 * m} />
        {sealedTokens.length ? (
          <>
            <Text style={[typography.small, typography.center, styles.sealed, { borderColor: colors.divider }]}>
              {translate`Sealed (${chaosBagResults.sealedTokens.length})`}
            </Text>
            <ChaosBagLine chaosBag={countTokens(sealedTokens.map(({ icon }) => icon))} width={width - 2 * m} sealed />
          </>
        ) : null}
      </>
    ),
  });
  // The caller must render the first item, or the opener has nothing to show.
  return [dialog, showDialog];
}

const styles = StyleSheet.create({ sealed: { marginVertical: s, paddingBottom: xs, borderBottomWidth: 1 } });
