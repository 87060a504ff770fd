/*
 * Draws the guide steps that ask nothing of the players: plain text, story passages, resolutions,
 * rule reminders, location connectors and the button that opens a location setup. The renderers
 * take the step and, where needed, the place it is drawn in, whose width and frame decide sizes
 * and margins. They record no answers and keep no state; a resolution is looked up in the scenario
 * guide from the context. Spacing comes from the shared styles at the end.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BorderWrapper } from '@/components/guide/BorderWrapper';
import { BulletsComponent } from '@/components/guide/BulletsComponent';
import { PlainNotice } from '@/components/guide/notices';
import { guideTopBar } from '@/components/guide/openers';
import { BulletedText, SetupStepWrapper } from '@/components/guide/SetupStepWrapper';
import type { BulletType } from '@/content/guides/effectTypes';
import type {
  GuideRuleImage,
  LocationConnectorsStep,
  LocationSetupStep,
  PlainStep,
  ResolutionStep,
  RuleReminderStep,
  StoryStep,
} from '@/content/guides/stepTypes';
import { CARD_IMAGE_SITE } from '@/platform/buildSettings';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useNarration } from '@/state/narration/narration';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { shell } from '@/ui/navigation/shell';
import { useStyle } from '@/ui/style/StyleContext';
import { l, m, s } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { LocationConnectorIcon } from '@/ui/text/LocationConnectorIcon';
import { NarrationInlineControls } from '../narration/NarrationInlineControls';
import type { StepProps } from './stepProps';

/** The steps that are only read. */

export function GenericStepComponent({ step, place }: StepProps<PlainStep>) {
  // Without a bullet type of its own, a step with a title gets no bullet and one without a title
  // gets the default.
  const { title, text, bullets, hidden, bullet_type = title ? 'none' : 'default' } = step;
  // An empty text counts as absent, but an empty list of bullets does not, and a title alone is
  // also enough to pass.
  if (hidden || !(title || text || bullets)) return null;
  return (
    <>
      <BulletedText text={text} bulletType={bullet_type} color={place.color} />
      <BulletsComponent bullets={bullets} />
    </>
  );
}

/**
 * Two frames can matter here. A border of the step's own is drawn around it and moves the text
 * inwards; when the step stands inside another frame and has no title, the text is moved down to
 * clear the ornaments. Both styles set the same top margin, so together they do not add up.
 */
export function StoryStepComponent({ step, place }: StepProps<StoryStep>) {
  return (
    <BorderWrapper border={step.border} width={place.width} color={step.border_color}>
      <View style={[step.border && styles.framed, place.border && !step.title && styles.belowOrnaments]}>
        {step.text ? (
          <View style={styles.story}>
            <CampaignGuideTextComponent text={step.text} flavor />
          </View>
        ) : null}
        <BulletsComponent bullets={step.bullets} />
      </View>
    </BorderWrapper>
  );
}

export function ResolutionStepComponent({ step }: StepProps<ResolutionStep>) {
  const { typography } = useStyle();
  // The step holds just the id of the resolution; title, text and narration come from the scenario
  // guide.
  const resolution = useScenarioGuideValue().processedScenario.scenarioGuide.resolution(step.resolution);
  // Called before the check below because React needs the same hooks in each drawing, hence the
  // optional access to a resolution that may not exist.
  const narration = useNarration(resolution?.narration);
  if (!resolution) return <PlainNotice text={`Unknown resolution: ${step.resolution}`} />;
  // The step's own text leads in. The titled block appears if the resolution has a text or steps,
  // but those steps are not drawn here; a resolution with neither leaves out its title as well.
  return (
    <>
      {step.text ? <BulletedText text={step.text} /> : null}
      {resolution.text || resolution.steps.length ? (
        <View style={[styles.story, styles.resolution]}>
          <Text accessibilityRole="header" aria-level={2} style={typography.mediumGameFont}>
            {resolution.title}
          </Text>
          {narration ? <NarrationInlineControls narration={narration} /> : null}
          {resolution.text ? <CampaignGuideTextComponent text={resolution.text} flavor /> : null}
        </View>
      ) : null}
    </>
  );
}

export function RuleReminderStepComponent({ step, place }: StepProps<RuleReminderStep>) {
  // The example comes after the bullets and the images last. Their room is the step's width less
  // the margins on both sides and one small gap, and the image address serves as React key, so a
  // step should show an image once.
  const { text, bullets, example, images } = step;
  return (
    <>
      {text ? <BulletedText text={text} bulletType="none" /> : null}
      <BulletsComponent bullets={bullets} normalBulletType />
      {example ? <BulletedText text={example} bulletType="none" /> : null}
      {images ? (
        <SetupStepWrapper bulletType="none">
          {images.map((entry) => (
            <RuleImage key={entry.image.uri} entry={entry} room={place.width - 2 * m - s} />
          ))}
        </SetupStepWrapper>
      ) : null}
    </>
  );
}

/**
 * The share of the available room that an image takes in width.
 */
const IMAGE_SHARES = { full: 0.95, half: 0.5, quarter: 0.25 };

/**
 * An image without a stated width takes a quarter. The caption stands above it, unless the image
 * is aligned to the top: then the column is reversed and the caption ends up below.
 */
function RuleImage({ entry: { text, image, width = 'quarter' }, room }: { entry: GuideRuleImage; room: number }) {
  // The ratio is height over width: with a room of 320, a half image is 160 wide, and a ratio of
  // 1.5 makes it 240 high. The size is fixed before loading, so the text around it does not jump.
  const size = IMAGE_SHARES[width] * room;
  return (
    <View style={[styles.figure, image.alignment === 'top' && styles.captionBelow]}>
      {text ? <CampaignGuideTextComponent text={text} /> : null}
      <Image
        source={{ uri: `${CARD_IMAGE_SITE}${image.uri}` }}
        contentFit="cover"
        accessibilityLabel=""
        style={[styles.image, { width: size, height: size * image.ratio }]}
      />
    </View>
  );
}

export const SYMBOL_SIZE = 48;

/** Large symbols inside a bulleted row, spread across the whole step. */
export function SymbolRow({ bulletType, children }: { bulletType?: BulletType; children: ReactNode }) {
  return (
    <SetupStepWrapper bulletType={bulletType} reverseSpacing>
      <View style={styles.symbols}>{children}</View>
    </SetupStepWrapper>
  );
}

export function LocationConnectorsStepComponent({ step }: StepProps<LocationConnectorsStep>) {
  // The row of symbols has a wrapper of its own inside the outer one, and both get the step's
  // bullet type. The connectors are their own React keys, so a step should list each of them once.
  return (
    <SetupStepWrapper bulletType={step.bullet_type}>
      {step.text ? <CampaignGuideTextComponent text={step.text} /> : null}
      <SymbolRow bulletType={step.bullet_type}>
        {step.location_connectors.map((connector) => (
          <LocationConnectorIcon key={connector} connector={connector} size={SYMBOL_SIZE} />
        ))}
      </SymbolRow>
      {step.subtext ? <CampaignGuideTextComponent text={step.subtext} /> : null}
    </SetupStepWrapper>
  );
}

export function LocationSetupButton({ step, place }: StepProps<LocationSetupStep>) {
  // The locations are not drawn in the guide itself. Pressing pushes a screen that gets the whole
  // step, and the step's text serves both as the button's title and in that screen's top bar.
  return (
    <View style={styles.story}>
      <DeckButton
        icon="show"
        color="dark_gray"
        title={step.text}
        detail={step.description}
        onPress={() => shell.push(place.componentId, 'Guide.LocationSetup', { step }, guideTopBar(step.text))}
      />
    </View>
  );
}

/**
 * "symbols" wraps, so a row with more symbols than fit goes on in the next line instead of being
 * cut off.
 */
const styles = StyleSheet.create({
  story: { marginHorizontal: m, marginVertical: s },
  framed: { marginHorizontal: l, marginTop: m + s },
  belowOrnaments: { marginTop: m + s },
  resolution: { gap: s, marginTop: m },
  figure: { gap: s, marginBottom: s },
  captionBelow: { flexDirection: 'column-reverse' },
  image: { alignSelf: 'center' },
  symbols: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: s,
    marginVertical: m,
  },
});
