/*
 * Draws the cards of the carousel. CarouselCard is the common frame with header, name, symbol and
 * colours, and ScenarioCard fills it according to the state of its scenario. The height is worked
 * out apart from the cards, from width and font scale, because the carousel has to fix it before
 * it lays out its pages. A change to paddings, fonts or buttons here may need a change to that
 * height too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import type { ProcessedScenario } from '@/guide/processCampaign';
import { campaignColor } from '@/model/catalogue';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { EncounterIcon } from '@/ui/icons/EncounterIcon';
import { COLORS } from '@/ui/style/colors';
import { useStyle } from '@/ui/style/StyleContext';
import { isCramped, m, s, xs } from '@/ui/style/space';
import { FittedText } from '@/ui/text/FittedText';
import { Pressable } from '@/ui/touch/Pressable';
import { scenarioHeaderLine } from './carouselItems';

/**
 * Shared with the embark card so that symbols are equally large. It is also taken off the width
 * when the font for the name is chosen.
 */
export const CARD_GLYPH_SIZE = 80;

/**
 * The least room, in units of unscaled text, for the bigger font. At a width of 390 and a font
 * scale of 1, (390 - 80) / 1 = 310 is enough; at 1.3 the result is about 238, and the name gets
 * the smaller font.
 */
const NAME_ROOM = 260;

/** Room for a name of two lines and a button; where that is too wide to have another at its side, for both. */
export const carouselCardHeight = (width: number, fontScale: number) =>
  3 * m + s + (isCramped(width, fontScale) ? 150 : 132) * Math.max(1, fontScale);

interface CarouselCardProps {
  header: string;
  name: string;
  /** Draws the symbol at the top right. */
  glyph: (color: string) => ReactNode;
  /** In the campaign's colour and raised: it is played, or can be. */
  open: boolean;
  /**
   * Stands at the bottom of the card, as the frame spreads its two parts over the full height.
   */
  children?: ReactNode;
}

/**
 * `open` sets background, shadow and text colour together. The symbol is a function because its
 * colour follows from `open` too and is known only here.
 */
export function CarouselCard({ header, name, glyph, open, children }: CarouselCardProps) {
  const { colors, fontScale, shadow, typography, width } = useStyle();
  const { campaignGuide } = useCampaignGuideValue();
  // Cycles without a colour of their own fall back to the neutral one. It shows on open cards
  // only; the others get a plain grey.
  const background = campaignColor(campaignGuide.campaignCycleCode(), colors) ?? colors.faction.neutral.background;
  const ink = { color: open ? COLORS.white : colors.D20 };
  // With large text on a phone, two lines of the big font hold only the start of a name.
  const nameFont = (width - CARD_GLYPH_SIZE) / fontScale < NAME_ROOM ? typography.gameFont : typography.mediumGameFont;
  return (
    <View style={[styles.card, { backgroundColor: open ? background : colors.L20 }, open && shadow.large]}>
      <View style={styles.top}>
        <View style={styles.titles}>
          {header ? (
            <Text numberOfLines={1} style={[typography.small, typography.italic, ink]}>
              {header}
            </Text>
          ) : null}
          <FittedText accessibilityRole="header" aria-level={2} numberOfLines={2} style={[nameFont, ink]}>
            {name}
          </FittedText>
        </View>
        {glyph(open ? COLORS.L20 : colors.M)}
      </View>
      {children}
    </View>
  );
}

/**
 * `showScenario` gets the whole scenario and not its id, so the same handler serves cards of each
 * state.
 */
interface ScenarioCardProps {
  scenario: ProcessedScenario;
  showScenario: (scenario: ProcessedScenario) => void;
  /** Draws another way to go on, beside or below the card's own. */
  alternative?: (color: string) => ReactNode;
}

/** One scenario of the campaign, with what can be done with it. */
export function ScenarioCard({ scenario, showScenario, alternative }: ScenarioCardProps) {
  const { colors, fontScale, width } = useStyle();
  const { type, scenarioGuide } = scenario;
  // The two states in which the scenario can be played on. They alone get the campaign's colour,
  // so the white ink for `alternative` below must follow the same test.
  const open = type === 'started' || type === 'playable';
  const show = () => showScenario(scenario);
  // Starting and continuing differ in the title alone; both hand the scenario to `showScenario`.
  const play = (title: string) => (
    <DeckButton shrink thin color="light_gray" icon="right-arrow" title={title} onPress={show} />
  );
  // An entry for each state, of which one is rendered; the rest are mere elements that never
  // mount. `satisfies` makes a new state without an entry a type error. A completed scenario can
  // still be pressed, to see its results, whereas the last three entries do nothing.
  const state = {
    started: play(translate`Continue`),
    playable: play(translate`Start`),
    completed: (
      <Pressable accessibilityRole="button" onPress={show}>
        <StateLine icon="toggle" text={translate`View results`} />
      </Pressable>
    ),
    placeholder: <StateLine icon="lock" text={translate`Coming soon`} />,
    skipped: <StateLine text={translate`Skipped`} />,
    locked: <StateLine icon="lock" text={translate`Locked`} />,
  } satisfies Record<ProcessedScenario['type'], ReactNode>;
  // The other way to go on is drawn in the colour that is readable on this background. Where space
  // is cramped it moves below the card's own action, which the card height allows for.
  return (
    <CarouselCard
      header={scenarioHeaderLine(scenario, scenarioGuide.campaignGuide.campaignMap())}
      name={scenarioGuide.scenarioName()}
      open={open}
      glyph={(color) => (
        <EncounterIcon encounter_code={scenarioGuide.scenarioIcon()} size={CARD_GLYPH_SIZE} color={color} />
      )}
    >
      <View style={isCramped(width, fontScale) ? styles.stacked : styles.actions}>
        <View>{state[type]}</View>
        {alternative?.(open ? COLORS.white : colors.D20)}
      </View>
    </CarouselCard>
  );
}

/**
 * A line of text in place of a button. The icon is optional because a skipped scenario has none.
 */
function StateLine({ icon, text }: { icon?: string; text: string }) {
  const { colors, typography } = useStyle();
  return (
    <View style={styles.state}>
      {icon ? <AppIcon name={icon} size={32} color={colors.D20} /> : null}
      <Text style={[typography.large, typography.italic, { color: colors.D20 }]}>{text}</Text>
    </View>
  );
}

/**
 * `flex: 1` lets the card fill the height fixed by the carousel, and `space-between` keeps titles
 * at the top and actions at the bottom.
 */
const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'space-between', borderRadius: 8, padding: m },
  top: { flexDirection: 'row', gap: s },
  titles: { flex: 1, gap: xs },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: m },
  stacked: { alignItems: 'flex-start' },
  state: { flexDirection: 'row', alignItems: 'center', gap: s, minHeight: 44 },
});
