/*
 * Shows what has been drawn from a chaos bag: earlier tokens in a strip, the newest one large
 * below it, and a row of actions. It all follows from `results.drawnTokens`, whose last entry is
 * the newest, and no local state is kept. Taps and keys call `moves`, and the picture changes when
 * new `chaosBag` and `results` are passed in. A drawn token is known by its index in
 * `drawnTokens`, so single tokens are returned by position. The smaller components below lay out
 * buttons and get their handlers from `DrawnTokens`.
 */
import { Children } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { tokensLabel } from '@/components/chaosBag/ChaosBagLine';
import { translate, translateParts, translationContext } from '@/content/i18n/translate';
import type { ChaosToken } from '@/model/chaosBag';
import { remainingTokens } from '@/model/chaosBagMoves';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { useFocusGroup } from '@/ui/focus/useFocusGroup';
import { type ChaosTokenKey, SMALL_TOKEN_SIZE } from '@/ui/icons/chaosTokenLook';
import { KelmoraIcon } from '@/ui/icons/KelmoraIcon';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { DoubleTapShield } from '@/ui/touch/DoubleTapShield';
import { Pressable } from '@/ui/touch/Pressable';
import { ChaosTokenButton } from '../controls/ChaosTokenButton';
import type { BagOnTable } from '../useChaosBag';
import { useDrawKeys } from './useDrawKeys';

interface DrawnTokensProps {
  table: BagOnTable;
  bagLabel: string;
  onBagPress: () => void;
  onOddsPress: () => void;
}

function returnLabel(token: ChaosToken) {
  const name = tokensLabel([token]);
  return translate`Return ${name}`;
}

/** The tokens that are out of the bag, and the buttons that draw and return them. */
export function DrawnTokens({
  table: { chaosBag, results, moves },
  bagLabel,
  onBagPress,
  onOddsPress,
}: DrawnTokensProps) {
  const { colors, fontScale, typography } = useStyle();
  const { drawnTokens } = results;
  // Undefined while nothing is drawn, which decides the layout: bag and odds buttons with their
  // texts, or the same two as bare icons between the return and draw buttons.
  const newest = drawnTokens.at(-1);
  useAnnouncement(tokensLabel(drawnTokens));
  // Can be true with or without drawn tokens. The notice then replaces "Draw another", or stands
  // under the big button when nothing is drawn.
  const empty = !remainingTokens(chaosBag, results).length;
  // The wrapper drops the press event. Passed straight on, the event would land in the first
  // argument of `moves.returnAll`, where `true` means that bless and curse tokens are kept.
  const returnAll = () => moves.returnAll();
  // The space key and the big button share this: draw one token while none is out, otherwise
  // return them all.
  const primary = newest ? returnAll : () => moves.draw(1);
  // Key 3 draws three tokens at once, while 0 and Enter return all. Any other key gets undefined,
  // which means there is no action for it.
  useDrawKeys((key) => {
    if (/^[1-9]$/.test(key)) return () => moves.draw(Number(key));
    if (key === ' ') return primary;
    return key === '0' || key === 'Enter' ? returnAll : undefined;
  });

  // Positions are taken before the list is reversed for display, so they still match
  // `drawnTokens`. With three tokens drawn, the strip holds positions 1 and 0 in that order, and
  // the big token is position 2, which equals `earlier.length`.
  const earlier = drawnTokens.slice(0, -1).map((token, position) => (
    <ChaosTokenButton
      // biome-ignore lint/suspicious/noArrayIndexKey: a drawn token is known by its place
      key={position}
      iconKey={token}
      size="small"
      label={returnLabel(token)}
      onPress={() => moves.returnOne(position)}
    />
  ));
  // One element for two places that exclude each other: one needs a newest token, the other needs
  // none.
  const emptyNotice = (
    <Text style={[typography.text, typography.italic, typography.center]}>{translate`Chaos bag is empty`}</Text>
  );
  // With earlier tokens present, a press on the big token returns that one alone. When it is the
  // only one, the press goes to `primary`, which returns all.
  return (
    <View {...useFocusGroup()} style={[styles.board, { backgroundColor: colors.L20 }]}>
      <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.stripContent}>
        {earlier.reverse()}
      </ScrollView>
      <View style={styles.newest}>
        <ChaosTokenButton
          iconKey={newest ?? 'tap'}
          shadow
          label={newest ? returnLabel(newest) : translate`Tap to draw`}
          onPress={earlier.length ? () => moves.returnOne(earlier.length) : primary}
        />
        {/* a double tap must not return the token that it has just drawn */}
        {newest ? <DoubleTapShield /> : null}
      </View>
      {empty && !newest ? emptyNotice : null}
      <View style={[styles.actions, { minHeight: 48 + 36 * fontScale + 3 * xs }]}>
        {newest ? (
          <View style={styles.side}>
            <Action icon="return" label={translate`Return tokens`} onPress={returnAll} />
          </View>
        ) : null}
        {drawnTokens.some((token) => token === 'bless' || token === 'curse') ? (
          <ReturnBlessCurseButton onPress={() => moves.returnAll(true)} />
        ) : (
          <View style={styles.middle}>
            <Action icon="bag" label={bagLabel} bare={!!newest} onPress={onBagPress} />
            <Action icon="odds" label={translate`Odds calculator`} bare={!!newest} onPress={onOddsPress} />
          </View>
        )}
        {newest ? (
          <View style={styles.side}>
            {empty ? (
              emptyNotice
            ) : (
              <Action icon="another" label={translate`Draw another`} onPress={() => moves.draw(1)} />
            )}
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `bare` leaves out the visible text only. The label still goes to the button, so the icon keeps
 * its name.
 */
function Action({
  icon,
  label,
  bare,
  onPress,
}: {
  icon: ChaosTokenKey;
  label: string;
  bare?: boolean;
  onPress: () => void;
}) {
  const { typography, width } = useStyle();
  // two stand side by side, and the longer text must not take the other's room
  const half = { maxWidth: width / 2 - 2 * s };
  return (
    <ChaosTokenButton iconKey={icon} size="tiny" label={label} onPress={onPress}>
      {bare ? null : (
        <FittedText numberOfLines={2} style={[typography.cardTraits, typography.center, half]}>
          {label}
        </FittedText>
      )}
    </ChaosTokenButton>
  );
}

function ReturnBlessCurseButton({ onPress }: { onPress: () => void }) {
  const { colors, fontScale, typography } = useStyle();
  const { lang } = useLanguage();
  // The icons are put inside the translated sentence, so they grow with the font scale like the
  // words around them.
  const [bless, curse] = (['bless', 'curse'] as const).map((token) => (
    <KelmoraIcon key={token} name={token} size={16 * fontScale} color={colors.token[token]} />
  ));
  const doNotRemove = <Text style={{ color: colors.warnText }}>{translate`do not remove`}</Text>;
  // The Korean sentence has its own wording and no slot for the coloured warning. Both forms yield
  // a mix of strings and elements, and `Children.toArray` below gives the elements the keys that
  // React wants in a list.
  const parts =
    lang === 'ko'
      ? translationContext('ko').translateParts`Return ${bless} / ${curse} tokens`
      : translateParts`Return, but ${doNotRemove} ${bless} / ${curse} tokens`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={translate`Return, but do not remove bless and curse tokens`}
      onPress={onPress}
      style={[styles.pill, { borderColor: colors.M, backgroundColor: colors.background }]}
    >
      <Text numberOfLines={3} style={[typography.cardTraits, typography.center]}>
        {Children.toArray(parts)}
      </Text>
    </Pressable>
  );
}

/**
 * `pill` stands between two `side` boxes of flex 1, so its 1.6 gives it about 1.6 / 3.6, or 44%,
 * of the row.
 */
const styles = StyleSheet.create({
  board: { paddingTop: s, paddingHorizontal: xs },
  // Keeps its height while empty, so that the big token stays under the finger.
  strip: { flexGrow: 0, minHeight: SMALL_TOKEN_SIZE + 2 * xs },
  stripContent: { flexGrow: 1, justifyContent: 'center' },
  newest: { alignItems: 'center', paddingBottom: m },
  actions: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-start', paddingTop: s },
  side: { flex: 1, alignItems: 'center' },
  middle: { flexShrink: 1, flexDirection: 'row', gap: s },
  pill: {
    flex: 1.6,
    minHeight: 48,
    marginTop: xs,
    justifyContent: 'center',
    paddingHorizontal: s,
    paddingVertical: xs,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 40,
  },
});
