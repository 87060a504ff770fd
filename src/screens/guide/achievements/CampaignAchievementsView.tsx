/*
 * Shows a campaign's achievements as a scrolling column of ruled rows and lets the players change
 * their state. The guide supplies the definitions, and the `type` of each one picks a switch, a
 * counter or a list of switches. What has been achieved is held by `campaignState` and is read and
 * written there by achievement id, so no switch keeps a value of its own. Guide and state both
 * come through `useCampaignGuideValue`, which is why the list is exported inside the campaign
 * guide wrapper.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import type { CampaignAchievement } from '@/content/guides/mapTypes';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { PlusMinusButtons } from '@/ui/buttons/PlusMinusButtons';
import { useCounter } from '@/ui/hooks/useCounter';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, xs } from '@/ui/style/space';
import { KelmoraSwitch } from '@/ui/switches/KelmoraSwitch';
import { SwitchLabel } from '@/ui/switches/SwitchLabel';
import { CardTextComponent } from '@/ui/text/CardTextComponent';
import { GuidePage, RuledBlock } from '../GuidePage';

/** Goals beside the story, which the players tick off or count by hand. */
function CampaignAchievements() {
  const { campaignGuide } = useCampaignGuideValue();
  return (
    <GuidePage>
      {campaignGuide.achievements().map((achievement) => (
        <AchievementComponent key={achievement.id} achievement={achievement} />
      ))}
    </GuidePage>
  );
}

export const CampaignAchievementsView = withCampaignGuideContext<PropsOf<'Guide.Achievements'>>(CampaignAchievements);

function AchievementComponent({ achievement }: { achievement: CampaignAchievement }) {
  const { id, title } = achievement;
  // Switching on `achievement.type` itself narrows `achievement`, which `CountAchievement` needs
  // for its parameter; a destructured `type` would not do that. A type without a case draws no
  // row.
  switch (achievement.type) {
    case 'binary':
      return <AchievementRow achievement={achievement} control={<AchievementSwitch id={id} label={title} />} />;
    case 'count':
      return <CountAchievement achievement={achievement} />;
    // Every item is ticked under a key of its own, the two ids joined by `#`: item `2` of `rescue`
    // is kept as `rescue#2`. With another form, ticks recorded under the old keys would not be
    // found.
    case 'list':
      return (
        <AchievementRow achievement={achievement}>
          {achievement.items?.map((item) => (
            <AchievementListItem key={item.id} id={`${id}#${item.id}`} text={item.text} />
          ))}
        </AchievementRow>
      );
    default:
      return null;
  }
}

/**
 * A list passes no `control`, but the empty place for it is still drawn, so that the titles of all
 * rows start at the same distance from the edge.
 */
function AchievementRow(props: { achievement: CampaignAchievement; control?: ReactNode; children?: ReactNode }) {
  const { title, text } = props.achievement;
  return (
    <RuledBlock>
      <View style={styles.row}>
        <View style={styles.control}>{props.control}</View>
        <View style={styles.texts}>
          <CardTextComponent text={`<b>${title}</b>`} sizeScale={1.1} />
          <CardTextComponent text={text} />
          {props.children}
        </View>
      </View>
    </RuledBlock>
  );
}

/**
 * `label` is only announced, not drawn: the callers put the visible words beside the switch.
 */
function AchievementSwitch({ id, label }: { id: string; label: string }) {
  const { campaignState } = useCampaignGuideValue();
  return (
    <KelmoraSwitch
      accessibilityLabel={label}
      value={campaignState.binaryAchievement(id)}
      onValueChange={(value) => campaignState.setBinaryAchievement(id, value)}
    />
  );
}

/**
 * The words are a second target for the same tick: a press reads the current value and writes its
 * opposite under the same id as the switch.
 */
function AchievementListItem({ id, text }: { id: string; text: string }) {
  const { campaignState } = useCampaignGuideValue();
  return (
    <View style={styles.item}>
      <AchievementSwitch id={id} label={text} />
      <SwitchLabel
        style={styles.texts}
        onPress={() => campaignState.setBinaryAchievement(id, !campaignState.binaryAchievement(id))}
      >
        <CardTextComponent text={text} />
      </SwitchLabel>
    </View>
  );
}

function CountAchievement({ achievement }: { achievement: CampaignAchievement & { type: 'count' } }) {
  const { id, title, max } = achievement;
  const { campaignState } = useCampaignGuideValue();
  const { typography } = useStyle();
  // Starts from the recorded count and writes new values back under the achievement's id, with 0
  // as the lowest.
  const [count, onIncrement, onDecrement] = useCounter(
    campaignState.countAchievement(id),
    { min: 0, max, follow: true },
    (value) => campaignState.setCountAchievement(id, value),
  );
  return (
    <AchievementRow achievement={achievement} control={<Text style={typography.mediumGameFont}>{count}</Text>}>
      <View style={styles.item}>
        <PlusMinusButtons label={title} {...{ count, max, onIncrement, onDecrement }} />
      </View>
    </AchievementRow>
  );
}

/**
 * The minimum width of `control` is what keeps the texts aligned when a row has no control or a
 * narrow number.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: s, paddingLeft: s, paddingRight: m, paddingVertical: xs },
  control: { minWidth: 44, alignItems: 'center' },
  texts: { flex: 1 },
  item: { flexDirection: 'row', alignItems: 'center', gap: s, marginTop: s },
});
