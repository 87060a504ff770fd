/*
 * Draws a random weakness and, given onSave, saves it. The stage drives the screen: a tap on the
 * face-down card runs draw, which stores the card and turns it up; save moves on to saving and
 * then saved, or back to drawn on failure; the redraw button returns to face down. The header
 * follows the same stage, with the filters before the draw and the buttons after it.
 */
import { Image } from 'expo-image';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { imageUri } from '@/components/factions/cardImages';
import { translate, translationContext } from '@/content/i18n/translate';
import type { WeaknessSet } from '@/model/campaign';
import type { Card } from '@/model/card';
import { RANDOM_BASIC_WEAKNESS } from '@/model/cardCodes';
import type { Slots } from '@/model/deck';
import {
  availableWeaknesses,
  drawWeakness,
  matchingWeaknesses,
  traitsIn,
  type WeaknessCards,
} from '@/model/weaknessSet';
import { random } from '@/platform/random';
import { failureText } from '@/state/failures';
import { ChooserButton } from '@/ui/buttons/ChooserButton';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';
import { useAnnouncement } from '@/ui/focus/useAnnouncement';
import type { ComponentId } from '@/ui/navigation/screens';
import { CARD_RATIO, HEADER_HEIGHT } from '@/ui/style/device';
import { useStyle } from '@/ui/style/StyleContext';
import { useSafeArea } from '@/ui/style/safeArea';
import { m, s } from '@/ui/style/space';
import { ToggleFilter } from '@/ui/switches/ToggleFilter';
import { Pressable } from '@/ui/touch/Pressable';
import { FlipCard } from './FlipCard';

interface WeaknessDrawProps {
  componentId: ComponentId;
  weaknessCards: WeaknessCards;
  weaknessSet: WeaknessSet;
  investigator?: Card;
  playerCount?: number;
  /** Without the switch for standalone play. */
  campaignMode?: boolean;
  /** Above the filters. */
  customHeader?: ReactNode;
  /** Of the deck that the weakness is for. */
  slots?: Slots;
  /**
   * Hides the replace switch and makes onSave receive true, whatever that switch holds.
   */
  alwaysReplace?: boolean;
  saveTitle?: string;
  /** Absent: there is no deck to save into. When it fails, the weakness stays to be saved again. */
  onSave?: (card: Card, replace: boolean) => unknown;
}

/** Around the card, both sides together. */
const MARGIN = 64;
/** On a phone held sideways the screen scrolls rather than show less. */
const SMALLEST_CARD = 200;

/** A card that turns over to show a random weakness, the filters of the draw, and saving what was drawn. */
export function WeaknessDrawComponent(props: WeaknessDrawProps) {
  const { componentId, weaknessCards, weaknessSet, investigator, slots, alwaysReplace, onSave } = props;
  const { backgroundStyle, typography, width } = useStyle();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeArea();
  const [alert, showAlert] = useAlertDialog();
  const [traits, setTraits] = useState<string[]>([]);
  // These are starting values only. Multiplayer starts off just for a playerCount of exactly 1; an
  // absent count starts it on.
  const [switches, setSwitches] = useState({ multiplayer: props.playerCount !== 1, standalone: false, replace: true });
  // Keeps the last draw while the card lies face down again, so whatever reads it for display must
  // check the stage as well.
  const [card, setCard] = useState<Card>();
  const [stage, setStage] = useState<'faceDown' | 'drawn' | 'saving' | 'saved'>('faceDown');
  // Never shrinks, so that the card stays where it is when it turns.
  const [headerHeight, setHeaderHeight] = useState(32);
  // Fetches the pictures ahead of the draw, so that the face need not wait for its image when the
  // card turns. Weaknesses without a picture drop out through the empty array.
  useEffect(() => {
    void Image.prefetch(Object.values(weaknessCards).flatMap((weakness) => imageUri(weakness) ?? []));
  }, [weaknessCards]);

  // One object serves both draw and the matchingWeaknesses check below, so the card is offered for
  // a tap only when the same filters leave something to draw.
  const filters = { ...switches, traits };
  const draw = () => {
    setCard(drawWeakness(investigator, weaknessSet, weaknessCards, filters, random));
    setStage('drawn');
  };
  // A ref changes at once, whereas a new stage is seen only after the next render; a second press
  // in between would otherwise save twice.
  const running = useRef(false);
  const save = async () => {
    if (!card || running.current) return;
    running.current = true;
    setStage('saving');
    try {
      // Awaiting takes a plain result as well as a promise, and a rejection lands in the catch.
      // With the switch off and alwaysReplace set, false || true still passes true.
      await onSave?.(card, switches.replace || !!alwaysReplace);
      setStage('saved');
    } catch (error) {
      // The card is kept, so the save button comes back for another try with the same weakness.
      setStage('drawn');
      showAlert(translate`Error`, failureText(error));
    } finally {
      running.current = false;
    }
  };

  const toggle = (setting: keyof typeof switches, label: string) => (
    <ToggleFilter
      setting={setting}
      label={label}
      value={switches[setting]}
      onChange={(name, value) => setSwitches({ ...switches, [name]: value })}
    />
  );
  const faceUp = stage !== 'faceDown';
  useAnnouncement(faceUp ? card?.name : '');
  const saving = stage === 'saving';
  // False without onSave, which removes the save button and changes the title of the redraw
  // button.
  const unsaved = !!onSave && stage !== 'saved';
  // Redrawing is disabled during a save, so the card being saved stays in view. The chosen traits
  // are added to the list of values, so that one can still be deselected when no available
  // weakness bears it.
  const header = faceUp ? (
    <View style={styles.buttons}>
      <DeckButton
        icon="draw"
        color="light_gray"
        title={unsaved ? translate`Draw a Different Weakness` : translate`Draw Another`}
        disabled={saving}
        onPress={() => setStage('faceDown')}
      />
      {unsaved ? (
        <DeckButton
          icon="check-thin"
          title={saving ? translate`Saving` : (props.saveTitle ?? translate`Save to Deck`)}
          loading={saving}
          onPress={() => void save()}
        />
      ) : null}
    </View>
  ) : (
    <>
      {props.customHeader}
      {slots?.[RANDOM_BASIC_WEAKNESS] && !alwaysReplace ? toggle('replace', translate`Replace Random Weakness`) : null}
      <ChooserButton
        componentId={componentId}
        title={translate`Traits`}
        all={translationContext('Traits').translate`All`}
        loadValues={() =>
          traitsIn([...availableWeaknesses(weaknessSet, weaknessCards).map((one) => one.traits), ...traits])
        }
        selection={traits}
        onChange={setTraits}
      />
      <View style={styles.switches}>
        {toggle('multiplayer', translate`Multiplayer`)}
        {props.campaignMode ? null : toggle('standalone', translate`Standalone`)}
      </View>
    </>
  );

  // The height left for the card once the other parts are taken off. It can be negative in a low
  // window, which the lower bound in the next line absorbs.
  const room = height - bottom - 2 * HEADER_HEIGHT - MARGIN - headerHeight;
  // The height limits the width through the ratio, though not below 200, and the window's width
  // has the last word. At a width of 390 the cap is 326: a quotient of 150 gives 200, 250 stays
  // 250, and 400 gives 326.
  const cardWidth = Math.round(Math.min(width - MARGIN, Math.max(room / CARD_RATIO, SMALLEST_CARD)));
  // The measured height is fed back as minHeight, so a layout reports the same or more: filters
  // measured at 180 keep 180 when lower buttons take their place.
  return (
    <ScrollView style={backgroundStyle}>
      <View
        style={{ minHeight: headerHeight }}
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
      >
        {header}
      </View>
      <View style={styles.body}>
        {matchingWeaknesses(investigator, weaknessSet, weaknessCards, filters).length ? (
          <>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={faceUp ? card?.name : translate`Draw random weakness`}
              onPress={faceUp ? undefined : draw}
            >
              <FlipCard card={card} faceUp={faceUp} width={cardWidth} />
            </Pressable>
            <Text style={typography.cardTraits}>{faceUp ? card?.name : translate`Tap to draw`}</Text>
          </>
        ) : (
          <Text style={[typography.text, typography.center]}>
            {traits.length
              ? translate`There are no weaknesses that match these trait filters left in the set.\n\nPlease adjust the trait filter.`
              : translate`All weaknesses have been drawn.`}
          </Text>
        )}
      </View>
      {alert}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  buttons: { padding: s, gap: s },
  switches: { flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap', columnGap: m },
  body: { alignItems: 'center', padding: m, gap: s },
});
