import { Fragment } from 'react';
import { type ColorValue, ScrollView, StyleSheet, Text, View } from 'react-native';
import { tokensLabel } from '@/components/chaosBag/ChaosBagLine';
import { pluralMessageId, translate, translatePlural } from '@/content/i18n/translate';
import { bagSize, type ChaosBag, type SpecialTokenValue } from '@/model/chaosBag';
import { type Pile, type SkillTest, tokenPiles } from '@/model/odds';
import { useLanguage } from '@/state/settings/LanguageContext';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import { ChaosToken } from '@/ui/icons/ChaosToken';
import { getChaosTokenSize } from '@/ui/icons/chaosTokenLook';
import { NamedPicture } from '@/ui/icons/NamedPicture';
import { isTablet } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

export interface OddsProps {
  /** What is in play. */
  bag: ChaosBag;
  values: readonly SpecialTokenValue[];
  test: SkillTest;
}

export const ODDS_TOKEN_SIZE = isTablet ? 'small' : 'extraTiny';
const SIZE = getChaosTokenSize(ODDS_TOKEN_SIZE);
/** In tokens. */
const LOWEST_PILE = 4;

const tokenRatioString = (count: number, total: number) =>
  translatePlural(pluralMessageId`${count}/${total} token`, `${count}/${total} tokens`, total);

/** The tokens that fail beside those that pass, with the share of each side. */
export function ChaosBagOddsSection({ bag, values, test, showBands }: OddsProps & { showBands: boolean }) {
  const { colors, typography } = useStyle();
  const { colon } = useLanguage();
  const { failing, passing } = tokenPiles(bag, values, test);
  useAnnouncement(`${translate`Passing tokens`}${colon}${passing.share}%`);
  if (!failing.count && !passing.count) return null;
  const total = bagSize(bag);
  // Not by the tallest column: that changes with each tap on a counter, which would move from under the finger.
  // Bless, curse and frost lie on no pile, and ten of them would push the counters off a phone's screen.
  const height = Math.max(LOWEST_PILE, ...Object.values({ ...bag, bless: 0, curse: 0, frost: 0 })) * SIZE;
  const fail = colors.warnText;
  const pass = colors.campaign.text.setup;
  const share = (pile: Pile, color: string, label: string, end?: boolean) => (
    <View accessible role="group" aria-label={label} style={end && styles.end}>
      <Text style={[typography.simpleTitleFont, { color }]}>{pile.share}%</Text>
      <Text style={[typography.small, typography.light]}>{tokenRatioString(pile.count, total)}</Text>
    </View>
  );
  return (
    <View>
      {/* Above the piles, which can be wider than a phone: the answer is never scrolled out of sight. */}
      <View style={styles.shares}>
        {share(failing, fail, translate`Failing tokens`)}
        {share(passing, pass, translate`Passing tokens`, true)}
      </View>
      <ScrollView
        horizontal
        tabIndex={0}
        role="group"
        aria-label={translate`Chaos bag`}
        contentContainerStyle={styles.piles}
      >
        <ChaosTokenPile
          pile={failing}
          height={height}
          showBands={showBands}
          color={colors.faction.dual.text}
          labelColor={colors.skill.wild.icon}
        />
        {failing.count && passing.count ? <View style={[styles.divider, { backgroundColor: colors.divider }]} /> : null}
        <ChaosTokenPile pile={passing} height={height} showBands={showBands} color={colors.faction.mystic.text} />
      </ScrollView>
      <View style={[styles.bar, { backgroundColor: colors.L10 }]}>
        <View style={{ width: `${failing.share}%`, flexShrink: 1, backgroundColor: fail }} />
        <View style={{ width: `${passing.share}%`, flexShrink: 1, backgroundColor: pass }} />
      </View>
    </View>
  );
}

interface ChaosTokenPileProps {
  pile: Pile;
  height: number;
  /** A bless or curse token moves a result by one band. */
  showBands: boolean;
  /** Of the lines between the bands, and of their shares unless those have their own. */
  color: ColorValue;
  labelColor?: ColorValue;
}

function ChaosTokenPile({ pile: { bands }, height, showBands, color, labelColor = color }: ChaosTokenPileProps) {
  const { typography } = useStyle();
  const overlap = (count: number) => Math.max(0, (count * SIZE - height) / (count - 1));
  return (
    <View style={styles.row}>
      {bands.map(({ columns, share }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a band is known by its place
        <Fragment key={i}>
          {i > 0 ? (
            <View
              style={[
                styles.line,
                showBands && share !== undefined && bands[i - 1]?.share !== undefined && { backgroundColor: color },
              ]}
            />
          ) : null}
          <View>
            <View style={[styles.row, { height }]}>
              {columns.map(({ modifier, tokens }) => (
                <NamedPicture key={modifier} label={tokensLabel(tokens)} style={styles.column}>
                  {tokens.map((token, place) => (
                    // biome-ignore lint/suspicious/noArrayIndexKey: tokens of one kind are alike
                    <View key={place} style={place > 0 && { marginBottom: -overlap(tokens.length) }}>
                      <ChaosToken iconKey={token} size={ODDS_TOKEN_SIZE} />
                    </View>
                  ))}
                </NamedPicture>
              ))}
            </View>
            {showBands && share !== undefined ? (
              <Text style={[typography.small, typography.center, styles.label, { color: labelColor }]}>{share}%</Text>
            ) : null}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  shares: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: s },
  end: { alignItems: 'flex-end' },
  piles: { flexGrow: 1, justifyContent: 'center', padding: s },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column-reverse', paddingHorizontal: 1.5 },
  line: { width: 1, marginHorizontal: 1 },
  label: { marginTop: xs },
  divider: { width: 2, marginHorizontal: s },
  bar: { height: 3, flexDirection: 'row', justifyContent: 'space-between' },
});
