/*
 * Shows the scenarios as pages that can be swiped, with a row of symbols below them. The list of
 * items and the active one are computed anew from the processed campaign at each render; the only
 * state for turning is the index of the page, shared by pager and symbols. When the active item
 * changes, the carousel turns to it by itself, and until then the user's own turning stands.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showScenario } from '@/components/guide/openers';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign, ProcessedScenario } from '@/guide/processCampaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useEffectUpdate } from '@/ui/hooks/useEffectUpdate';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { Pager } from '@/ui/lists/Pager';
import type { ComponentId } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { useOwnWidth } from '@/ui/style/useOwnWidth';
import { Pressable } from '@/ui/touch/Pressable';
import { AddSideScenarioButton } from '../side/AddSideScenarioButton';
import { type CarouselItem, carouselItems, getActiveIndex, leadsToSideScenario } from './carouselItems';
import { EmbarkCard } from './EmbarkCard';
import { carouselCardHeight, ScenarioCard } from './ScenarioCard';

/**
 * Also the base of the page's props, since the page passes them through.
 */
export interface ScenarioCarouselProps {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
  /** Of a linked campaign: opens a scenario of its other half. */
  showLinkedScenario?: (scenarioId: string) => void;
}

/** The scenarios of a campaign as cards side by side, turned to the one that is to be played. */
export function ScenarioCarouselComponent({
  componentId,
  processedCampaign,
  showLinkedScenario,
}: ScenarioCarouselProps) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const { fontScale, width: columnWidth } = useStyle();
  // The measured width is for the pager and the symbols. The height of the cards is computed from
  // the column width instead, as are the fonts on them.
  const [width, onLayout] = useOwnWidth(columnWidth);
  const items = carouselItems(processedCampaign);
  const active = getActiveIndex(items);
  // The initial value counts at the first render alone, so the effect below is needed to follow a
  // later change of `active`.
  const [turnedTo, setIndex] = useState(active);
  // an undo may take cards away
  const index = Math.min(turnedTo, items.length - 1);
  // Depends on `active` and nothing else: a render that leaves it alone doesn't undo a swipe. When
  // a finished scenario moves it from 2 to 3, the carousel turns to 3.
  useEffectUpdate(() => setIndex(active), [active]);

  const show = (scenario: ProcessedScenario) => {
    // The campaign's name is added only for a linked campaign, where it tells the halves apart.
    // Otherwise the subtitle is undefined.
    const subtitle = showLinkedScenario && campaignGuide.campaignName();
    showScenario(componentId, scenario, campaignId, campaignState, subtitle, showLinkedScenario, processedCampaign);
  };
  const card = (item: CarouselItem, isActive: boolean) => {
    // Has to come first: an embark item has no scenario, and the lines below read one.
    if (item.type === 'embark') return <EmbarkCard {...{ componentId, processedCampaign }} />;
    const side = (color: string) => <AddSideScenarioButton {...{ componentId, processedCampaign, color }} />;
    // Whether a side scenario can be added here depends on the neighbours and on the card being
    // active, which is why all scenarios are passed in.
    const offersSide = leadsToSideScenario(item.scenario, processedCampaign.scenarios, isActive);
    return <ScenarioCard scenario={item.scenario} showScenario={show} alternative={offersSide ? side : undefined} />;
  };
  // Compares with `active`, not with the page in view, so swiping doesn't change what a card
  // offers. A page beyond the items stays blank.
  const renderPage = (page: number) => (
    <View style={styles.page}>{items[page] ? card(items[page], page === active) : null}</View>
  );
  return (
    <View onLayout={onLayout}>
      <View style={{ height: carouselCardHeight(columnWidth, fontScale) + m }}>
        <Pager count={items.length} index={index} onIndexChange={setIndex} width={width} renderPage={renderPage} />
      </View>
      <View testID="page-marks" style={[styles.marks, { width: MARK_SIZE * marksPerRow(items.length, width - 2 * s) }]}>
        {items.map((item, page) => (
          <PageMark
            key={item.type === 'embark' ? item.type : item.scenario.id.encodedScenarioId}
            item={item}
            shown={page === index}
            onPress={() => setIndex(page)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Used for the row width as well as for the symbols themselves; if the two differed, rows would
 * break at other places than computed. Must stay above `styles`, which reads it while the module
 * loads.
 */
const MARK_SIZE = 28;

/** Rows of even length, so that no symbol stands alone in the last. */
function marksPerRow(count: number, room: number): number {
  // With 12 symbols and a room of 290, 10 fit in a row, which takes 2 rows, so each gets 6 instead
  // of 10 and 2. The inner `Math.max` prevents a division by zero when not even one symbol fits,
  // the outer one when there are no symbols.
  const rows = Math.ceil(count / Math.max(1, Math.floor(room / MARK_SIZE)));
  return Math.ceil(count / Math.max(1, rows));
}

/** The symbols below the cards show how far the campaign has come, and turn the cards for those who can't swipe. */
function PageMark({ item, shown, onPress }: { item: CarouselItem; shown: boolean; onPress: () => void }) {
  const { colors } = useStyle();
  // An embark item yields an empty object here: its type becomes 'playable', so it counts as
  // reached, and the missing guide leads to the map icon and the label "Embark".
  const { type = 'playable', scenarioGuide } = item.type === 'scenario' ? item.scenario : {};
  const reached = type === 'completed' || type === 'started' || type === 'playable';
  // Being shown comes before being reached: the symbol of the page in view is light on a dark
  // disc, whatever its state. Others are dark if reached and pale if not.
  const look = { size: 18, color: shown ? colors.L30 : reached ? colors.D20 : colors.L10 };
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={scenarioGuide?.scenarioName() ?? translate`Embark`}
      aria-current={shown}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.mark, shown && { backgroundColor: colors.D20 }]}
    >
      {scenarioGuide ? (
        <EncounterIcon encounter_code={scenarioGuide.scenarioIcon()} {...look} />
      ) : (
        <AppIcon name="map" {...look} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: s, paddingTop: s, paddingBottom: m },
  marks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', alignSelf: 'center' },
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    borderRadius: MARK_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
