/*
 * Shows the sealed tokens and lets the user seal or release them. Without sealed tokens there is
 * one button; otherwise there is a block in which a tap on a token releases it. The dialog works
 * on a draft that reaches the bag only on "Done". Both ways end in `moves.seal`, which is given
 * the complete list of tokens to be sealed, not the difference.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundedFooterDoubleButton } from '@/components/factions/RoundedFooterDoubleButton';
import { translate } from '@/content/i18n/translate';
import { chaosTokenName, type SealedToken } from '@/model/chaosBag';
import { sealCandidates } from '@/model/chaosBagMoves';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useDialog } from '@/ui/dialogs/useDialog';
import { isTablet } from '@/ui/style/device';
import type { BagOnTable } from '../useChaosBag';
import { ChaosTokenButton } from './ChaosTokenButton';
import { TitledBlock } from './TitledBlock';

const SIZE = isTablet ? 'small' : 'tiny';

/** The tokens that are set aside, and the dialog that chooses them. */
export function useSealTokenButton({ chaosBag, results, moves, writer }: BagOnTable): [ReactNode, dialog: ReactNode] {
  const { sealedTokens } = results;
  const candidates = sealCandidates(chaosBag, results);
  // The others follow the bag: a friend may seal or release some while the dialog is open.
  const [chosen, setChosen] = useState<Readonly<Record<string, boolean>>>({});
  // The draft holds only tokens tapped since the dialog opened. `??` matters: for a sealed token
  // 't1' the first tap stores `false`, and that must win over the bag, where `||` would fall back
  // to `true`. An untouched token has no entry and shows what the bag says.
  const isSealed = (id: string) => chosen[id] ?? sealedTokens.some((token) => token.id === id);
  const { dialog, showDialog } = useDialog({
    title: translate`Sealed tokens`,
    alignment: 'bottom',
    dismiss: { title: translate`Cancel` },
    confirm: { title: translate`Done`, onPress: () => moves.seal(candidates.filter(({ id }) => isSealed(id))) },
    content: (
      <View style={styles.tokens}>
        {candidates.map(({ id, icon }) => (
          <ChaosTokenButton
            key={id}
            iconKey={icon}
            size={SIZE}
            sealed={isSealed(id)}
            accessibilityRole="checkbox"
            aria-checked={isSealed(id)}
            label={chaosTokenName(icon) ?? icon}
            onPress={() => setChosen({ ...chosen, [id]: !isSealed(id) })}
          />
        ))}
      </View>
    ),
  });
  // Drops what was tapped before an earlier "Cancel"; otherwise those taps would show up again and
  // be applied on the next "Done".
  const open = () => {
    setChosen({});
    showDialog();
  };
  // The dialog is returned in both cases, so it stays in place when the first token is sealed or
  // the last one released while it is open.
  if (!sealedTokens.length) {
    return [
      <DeckButton key="seal" icon="seal" color="dark_gray" noShadow title={translate`Seal tokens`} onPress={open} />,
      dialog,
    ];
  }

  // To release one token, all the others are sealed again. With A, B and C sealed, a tap on B
  // passes [A, C]. The comparison is by object, which works because `token` comes from the same
  // `sealedTokens` array.
  const sealedButton = (token: SealedToken) => {
    const name = chaosTokenName(token.icon) ?? token.icon;
    return (
      <ChaosTokenButton
        key={token.id}
        iconKey={token.icon}
        size={SIZE}
        sealed
        label={translate`Release ${name}`}
        onPress={() => moves.seal(sealedTokens.filter((other) => other !== token))}
      />
    );
  };
  const footer = (
    <RoundedFooterDoubleButton
      iconA="expand"
      titleA={translate`Seal tokens`}
      onPressA={open}
      iconB="dismiss"
      titleB={translate`Release all`}
      onPressB={writer.releaseAllSealed}
    />
  );
  return [
    <TitledBlock key="sealed" icon="seal" title={translate`Sealed Tokens`} footer={footer}>
      <View style={styles.tokens}>{sealedTokens.map(sealedButton)}</View>
    </TitledBlock>,
    dialog,
  ];
}

const styles = StyleSheet.create({ tokens: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' } });
