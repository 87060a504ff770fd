/*
 * Keeps the spread on the table in state and hands it to the list or the grid, whichever the
 * card_grid setting picks. Drawing replaces the spread through drawSpread, while turning and
 * inverting go through one moves object that the grid and the large view share, so a card changed
 * in either ends up in the same state. In the list, a press opens the large view instead. A
 * destiny reading starts from the saved one if there is one, and its save button compares the
 * table with what was last written.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { translate, translationContext } from '@/content/i18n/translate';
import { getTarotCards } from '@/model/tarot';
import { random } from '@/platform/random';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { reportThrown } from '@/state/failures';
import { useScenarioNames } from '@/state/guide/guide';
import { useSettingValue } from '@/state/settings/settings';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { TAROT_CARD_RATIO } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { l, s } from '@/ui/style/space';
import { listToggle } from '@/ui/topBar/toggles';
import { Pressable } from '@/ui/touch/Pressable';
import { getTarotReadingInstruction } from './readingTypes';
import {
  canInvert,
  destinyProblem,
  differsFrom,
  drawSpread,
  readingOf,
  type Spread,
  spreadOf,
  withChange,
  withOneMore,
} from './spread';
import { TarotGrid, TarotList } from './spreadLayouts';
import type { TarotMoves } from './TarotCardComponent';
import { TarotBack } from './tarotArt';
import { useLargeView } from './useLargeView';

type Props = PropsOf<'Campaign.Tarot'>;

/**
 * Gives a fresh array at each call, so nothing may rely on its identity; the spread functions
 * match cards by id.
 */
const deck = () => Object.values(getTarotCards());

/** The screen "Campaign.Tarot": cards are drawn, turned and inverted. Only a destiny reading can be kept. */
export function TarotCardReadingView({ id, readingType, scenarios = [], originalReading }: Props) {
  const { backgroundStyle, typography } = useStyle();
  const asGrid = useSettingValue('card_grid');
  const names = useScenarioNames();
  const destiny = readingType === 'destiny';
  // The initializer runs on mount only, so a later change of originalReading leaves the table as
  // it is. An empty array stands for "nothing drawn yet".
  const [spread, setSpread] = useState(() =>
    destiny && originalReading ? spreadOf(originalReading, scenarios, deck()) : [],
  );
  // Part of the keys below. The first place is "1 0" after the first draw and "2 0" after a
  // redraw, so React mounts a new card and the old one slides out. Adding a card to a custom
  // reading leaves the round alone, and the cards already there stay put.
  const [round, setRound] = useState(0);

  const draw = () => {
    setSpread(drawSpread(deck(), readingType, scenarios.length, random));
    setRound(round + 1);
  };
  const moves: TarotMoves = {
    // The updater form works on the latest spread, so two moves in quick succession don't
    // overwrite each other. Without onInvert the way a card lies is settled by the draw.
    onFlip: (card) => setSpread((now) => withChange(now, card, { flipped: true })),
    onInvert: canInvert(readingType)
      ? (card, inverted) => setSpread((now) => withChange(now, card, { inverted }))
      : undefined,
  };
  const places = spread.map((drawn, i) => {
    // Places and scenarios are paired by index alone, which is why a gap in the spread must stay
    // in it. The name may be undefined, and the layouts then fall back to the id.
    const scenario = destiny ? scenarios[i] : undefined;
    return { key: `${round} ${i}`, drawn, scenario: scenario ? { id: scenario, name: names[scenario] } : undefined };
  });
  const [largeView, showTarotCard] = useLargeView(places, moves);
  const hasCards = spread.length > 0;
  const drawn = translationContext('tarot-reading');
  // Stays false until cards lie there, and is undefined for readings without an instruction; both
  // hide the text.
  const instruction = hasCards && getTarotReadingInstruction(readingType);
  return (
    <ScrollView style={backgroundStyle}>
      <View style={styles.controls}>
        <View style={styles.buttons}>
          <DeckButton
            icon="draft"
            color={hasCards ? 'red_outline' : 'red'}
            title={hasCards ? translate`Reject fate (redraw)` : drawn.translate`Draw`}
            onPress={draw}
          />
          {readingType === 'custom' && hasCards ? (
            <DeckButton
              icon="addcard"
              title={drawn.translate`Draw`}
              disabled={spread.length === deck().length}
              onPress={() => setSpread(withOneMore(spread, deck(), random))}
            />
          ) : null}
        </View>
        {destiny && hasCards ? <SaveButton {...{ id, spread, scenarios, originalReading }} /> : null}
        {instruction ? (
          <Text style={[typography.text, typography.italic, typography.center]}>{instruction}</Text>
        ) : null}
      </View>
      {hasCards ? null : <ClosedDeck onPress={draw} />}
      <LayoutAnimationConfig key={`${asGrid}`} skipEntering skipExiting>
        {asGrid ? (
          <TarotGrid places={places} columns={readingType === 'custom' ? 3 : places.length} {...moves} />
        ) : (
          <TarotList places={places} showTarotCard={showTarotCard} />
        )}
      </LayoutAnimationConfig>
      {largeView}
    </ScrollView>
  );
}

TarotCardReadingView.options = { topBar: { rightButtons: [listToggle('card_grid', false)] } } satisfies ScreenOptions;

function problemText(problem: ReturnType<typeof destinyProblem>): string | undefined {
  // For seven cards four must be reversed: three give "Not enough (3 / 4)", five give "Too many (5
  // / 4)". Equal numbers don't get here, since destinyProblem returns undefined for them.
  if (!problem) return undefined;
  if (problem === 'face_down') return translate`You must flip all cards to reveal your fate.`;
  const { reversed, required } = problem;
  return reversed > required
    ? translate`Too many card reversed (${reversed} / ${required})`
    : translate`Not enough cards reversed (${reversed} / ${required})`;
}

function SaveButton({
  id,
  spread,
  scenarios = [],
  originalReading,
}: Omit<Props, 'componentId' | 'readingType'> & { spread: Spread }) {
  const writer = useCampaignWriter(id);
  // What was last written, as far as this button knows. It outlives a redraw, because the button
  // stays mounted while cards are there.
  const [saved, setSaved] = useState(originalReading ?? undefined);
  const [saving, setSaving] = useState(false);
  const problem = problemText(destinyProblem(spread));
  const save = async () => {
    // Taken before the wait: if a card is changed while the write runs, saved gets what was really
    // written and the title goes back to "Save".
    const reading = readingOf(spread, scenarios);
    setSaving(true);
    // A failure is reported and leaves saved as it was. Since the rejection is handled here, the
    // line below runs in both cases and the button stops loading.
    await writer.set('tarotReading', reading).then(() => setSaved(reading), reportThrown);
    setSaving(false);
  };
  return (
    <DeckButton
      thin
      icon={problem ? 'dismiss' : 'check-thin'}
      color={problem ? 'light_gray' : 'default'}
      title={differsFrom(saved, spread, scenarios) ? translate`Save` : translate`Saved`}
      detail={problem}
      disabled={!!problem}
      loading={saving}
      onPress={() => void save()}
    />
  );
}

/**
 * Degrees. Later views are painted over earlier ones, so the upright card comes last to lie on
 * top. The angles are also the React keys and must differ from each other.
 */
const FAN = [-16, 16, -8, 8, 0];
const FAN_WIDTH = 160;

/** Lies on the table until the first draw. For keys and screen readers the button above does the same. */
function ClosedDeck({ onPress }: { onPress: () => void }) {
  const { shadow } = useStyle();
  // Hidden from screen readers and out of the focus order, as it would only repeat the draw
  // button.
  return (
    <Pressable aria-hidden focusable={false} onPress={onPress} style={styles.deck}>
      {FAN.map((angle) => (
        <View key={angle} style={[styles.fanned, shadow.large, { transform: [{ rotate: `${angle}deg` }] }]}>
          <TarotBack />
        </View>
      ))}
    </Pressable>
  );
}

/**
 * The fan turns about a point a little below the cards' lower edge (110% of the height), so they
 * spread at the top like cards held in a hand.
 */
const styles = StyleSheet.create({
  controls: { padding: s, gap: s },
  buttons: { flexDirection: 'row', gap: s },
  deck: { alignSelf: 'center', marginVertical: 2 * l, width: FAN_WIDTH, height: FAN_WIDTH * TAROT_CARD_RATIO },
  fanned: { position: 'absolute', inset: 0, borderRadius: 10, overflow: 'hidden', transformOrigin: '50% 110%' },
});
