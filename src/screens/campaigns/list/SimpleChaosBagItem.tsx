/*
 * Draws the card of the chaos bag that is used without a campaign, with its tokens in up to three
 * overlapping rows, and opens its screen on a press. The bag is read from a campaign with a fixed
 * id, flattened into single tokens and cut into rows; the length of the first row then decides how
 * closely the tokens lie. On a cramped screen the tokens go below the texts, otherwise beside
 * them.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TokenPile } from '@/components/chaosBag/TokenPile';
import { RoundedFactionBlock } from '@/components/factions/RoundedFactionBlock';
import { translate } from '@/content/i18n/translate';
import { FIXED_CHAOS_BAG_CAMPAIGN_ID } from '@/model/campaign';
import { getChaosBag } from '@/model/catalogue';
import { flattenChaosBag } from '@/model/chaosBag';
import { CORE } from '@/model/cycles';
import { useCampaign, useChaosBagResults } from '@/state/campaigns/campaigns';
import { EXTRA_TINY_TOKEN_SIZE } from '@/ui/icons/chaosTokenLook';
import { iconsMap } from '@/ui/navigation/iconsMap';
import type { ComponentId } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { IconBadge, ListCard } from './ListCard';

/** With more letters, the title can't shrink far enough for one line beside the tokens of a small phone. */
const ONE_LINE_TITLE = 13;

/** At most three, of equal length but for the last. */
export function tokenRows<T>(tokens: readonly T[]): T[][] {
  // Rounded up so that three rows are enough: 16 tokens give 6, 6 and 4. With 4 tokens a row takes
  // 2, and the third, being empty, is dropped; an empty bag gives no rows at all.
  const length = Math.ceil(tokens.length / 3);
  return [0, 1, 2].map((row) => tokens.slice(row * length, (row + 1) * length)).filter((row) => row.length);
}

/** The bag that belongs to no campaign. */
export function SimpleChaosBagItem({ componentId }: { componentId: ComponentId }) {
  const { borderStyle, fontScale, typography, width } = useStyle();
  // Until a bag is stored under this id, the standard one of the core set stands in.
  const bag = useCampaign(FIXED_CHAOS_BAG_CAMPAIGN_ID)?.chaosBag ?? getChaosBag(CORE, 'standard') ?? {};
  // The tarot result goes into the flattening too, so the card follows the bag's current state and
  // not its contents alone.
  const rows = tokenRows(flattenChaosBag(bag, useChaosBagResults(FIXED_CHAOS_BAG_CAMPAIGN_ID).tarot));
  // Decides the direction of the layout, the room for the tokens and how the title may break.
  const stacked = isCramped(width, fontScale);
  // a very full bag leaves the title its half
  const room = stacked ? width - 4 * s : width / 2;
  // The first row is the longest, so a step that suits it suits the others. One whole token is set
  // aside and the rest is shared out: if a token were 30 wide, a room of 160 and 10 tokens would
  // give min(21, 13) = 13, while 5 tokens would keep 21. An empty bag counts as one token to avoid
  // dividing by zero.
  const step = Math.min(0.7 * EXTRA_TINY_TOKEN_SIZE, (room - EXTRA_TINY_TOKEN_SIZE) / (rows[0]?.length ?? 1));
  // Its length depends on the language: the English title has 9 characters and is fitted to one
  // line, while a translation of 14 may wrap when it stands beside the tokens.
  const title = translate`CHAOS BAG`;
  // The texts of the top bar are translated at the press, so they follow a change of language.
  const open = () => {
    const edit = { id: 'edit', icon: iconsMap.edit, color: COLORS.M, accessibilityLabel: translate`Edit` };
    shell.push(componentId, 'SimpleChaosBag', {}, { topBar: { title: translate`Chaos bag`, rightButtons: [edit] } });
  };
  // The tokens are hidden from screen readers, which are left with the title and the line below
  // it.
  return (
    <ListCard onPress={open}>
      <RoundedFactionBlock noSpace faction="neutral">
        <View style={[styles.content, !stacked && styles.sideBySide]}>
          <View style={[styles.texts, !stacked && styles.shrink]}>
            <View style={[styles.title, borderStyle]}>
              <IconBadge name="chaos_bag" size={32} />
              {title.length > ONE_LINE_TITLE && !stacked ? (
                <Text style={[typography.gameFont, styles.shrink]}>{title}</Text>
              ) : (
                <FittedText style={[typography.bigGameFont, styles.shrink]}>{title}</FittedText>
              )}
            </View>
            <Text style={typography.smallButtonLabel}>{translate`Just a bag. No strings attached.`}</Text>
          </View>
          <View aria-hidden style={styles.tokens}>
            {rows.map((tokens, row) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a row is nothing but its place
              <TokenPile key={row} tokens={tokens} size="extraTiny" step={step} />
            ))}
          </View>
        </View>
      </RoundedFactionBlock>
    </ListCard>
  );
}

/**
 * The content is a column unless sideBySide is added. The texts get their flex only in a row,
 * where they take what the tokens leave; in a column their height is their own.
 */
const styles = StyleSheet.create({
  content: { gap: s, padding: s },
  sideBySide: { flexDirection: 'row', alignItems: 'center' },
  texts: { gap: xs },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s,
    paddingBottom: xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  shrink: { flex: 1 },
  tokens: { alignItems: 'flex-end' },
});
