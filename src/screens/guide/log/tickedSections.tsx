/*
 * Draws two sections of the campaign log as read-only rows: scarlet keys with their bearers, and
 * checklists of named items. Both components take their state from the campaign log they are given
 * and pass a name and a mark to TickBox, which has no press handler. The keys also need the player
 * cards of their investigators, so that section shows a spinner until the cards are there, while a
 * checklist is drawn at once.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { GuideChecklistItem, GuideScarletKey } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useCardMap } from '@/state/cards/cardQueries';
import { AppIcon } from '@/ui/icons/AppIcon';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { isIOS } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { s, xs } from '@/ui/style/space';

/** The parts of the campaign log that have a box before each line. */

interface KeysProps {
  keys: readonly GuideScarletKey[];
  campaignLog: GuidedCampaignLog;
}

export function CampaignLogScarletKeysComponent({ keys, campaignLog }: KeysProps) {
  const { borderStyle, colors, typography } = useStyle();
  const { keyStatus } = campaignLog.campaignData.scarlet;
  // A key without a status or without an investigator adds no code, since flatMap drops the empty
  // array. The memo keeps the same list between renders as long as keys and statuses stay the same
  // objects, so the card lookup is not handed a new array each time.
  const codes = useMemo(() => keys.flatMap(({ id }) => keyStatus[id]?.investigator ?? []), [keys, keyStatus]);
  const [investigators, loading] = useCardMap(codes, 'player');
  // This return has to stay below the hooks, which React needs in the same order on each render,
  // loading or not.
  if (loading) return <LoadingSpinner inline />;
  const heading = [typography.cursive, typography.underline, { color: colors.faction.survivor.text }];
  return (
    <View style={styles.list}>
      <View style={[styles.row, styles.headings]}>
        <Text style={[heading, styles.fill]}>{translate`Name of Paradimensional Artifact`}</Text>
        <Text style={heading}>{translate`Bearer`}</Text>
      </View>
      {keys.map(({ id, name }) => {
        // The enemy wins over the investigator in both name and mark. With both on record the row
        // shows a cross and the enemy, with an investigator alone a tick and the investigator, and
        // with no status at all an empty box and no bearer.
        const { investigator, enemy } = keyStatus[id] ?? {};
        // a stolen key keeps the investigator who bore it on record
        const bearer = enemy ? campaignLog.campaignGuide.card(enemy) : investigators[investigator ?? ''];
        return (
          <View key={id} style={[styles.row, styles.item, borderStyle]}>
            <TickBox label={name} mark={enemy ? 'dismiss' : investigator ? 'check-thin' : undefined} />
            <Text aria-hidden style={[typography.cursive, styles.fill]}>
              {name}
            </Text>
            {bearer ? <Text style={[typography.text, typography.right, styles.bearer]}>{bearer.name}</Text> : null}
          </View>
        );
      })}
    </View>
  );
}

interface ChecklistProps {
  sectionId: string;
  checklist: readonly GuideChecklistItem[];
  campaignLog: GuidedCampaignLog;
}

/**
 * A tick is asked for by section id and item id together. The description stays readable to screen
 * readers, unlike the name, because the box does not say it.
 */
export function CampaignLogChecklistComponent({ sectionId, checklist, campaignLog }: ChecklistProps) {
  const { borderStyle, typography } = useStyle();
  return (
    <View style={styles.list}>
      {checklist.map(({ id, name, description }) => (
        <View key={id} style={[styles.item, borderStyle]}>
          <Text aria-hidden style={[typography.subHeaderText, styles.name]}>
            {name}
          </Text>
          <View style={styles.row}>
            <TickBox label={name} mark={campaignLog.check(sectionId, id) ? 'check-thin' : undefined} />
            <Text style={[typography.text, typography.italic, styles.fill]}>{description}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/** It says the name of its line, whose own text is therefore hidden from screen readers. */
function TickBox({ label, mark }: { label: string; mark?: 'check-thin' | 'dismiss' }) {
  // Only the tick counts as checked. A box with the 'dismiss' mark is drawn as filled but
  // announced as unchecked.
  const { colors } = useStyle();
  return (
    <View
      accessible={isIOS}
      role="checkbox"
      aria-disabled
      aria-label={label}
      aria-checked={mark === 'check-thin'}
      style={[styles.box, { borderColor: colors.D20 }]}
    >
      {mark ? (
        <View style={styles.mark}>
          <AppIcon name={mark} size={24} color={colors.D30} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The mark is larger than its box, 24 against 20. Its absolute position lets it overhang the
 * border without stretching the row.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: s },
  row: { flexDirection: 'row', alignItems: 'center', gap: s },
  headings: { alignItems: 'flex-end' },
  item: { paddingVertical: s, borderBottomWidth: StyleSheet.hairlineWidth },
  name: { marginBottom: xs },
  fill: { flex: 1 },
  bearer: { maxWidth: '45%' },
  box: { width: 20, height: 20, borderWidth: 1, borderRadius: 2 },
  mark: { position: 'absolute', top: -2.5, left: -2.5, width: 24, height: 24 },
});
