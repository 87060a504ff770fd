/*
 * Draws the log of a guided campaign: the chaos bag first, if it is wanted, then a block for each
 * section of the guide that is not hidden. The type of a section picks its renderer from a table,
 * and a section without a type falls back on the form of its id. The renderers take titles and
 * options from the guide's definition and recorded values from the campaign log, and most hand the
 * details to a component of their own. The width measured on layout goes down with them, less the
 * padding on the way.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChaosBagLine } from '@/components/chaosBag/ChaosBagLine';
import { StepBoundary } from '@/components/guide/notices';
import { showGuideChaosBagOddsCalculator, showGuideDrawChaosBag } from '@/components/openers/campaigns';
import type { GuideLogSection } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import { CARD_REGEX } from '@/guide/campaignGuide';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckBubbleHeader } from '@/ui/buttons/DeckBubbleHeader';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { ComponentId } from '@/ui/navigation/screens';
import { m, s } from '@/ui/style/space';
import { useOwnWidth } from '@/ui/style/useOwnWidth';
import { CampaignLogCalendarComponent } from './CampaignLogCalendarComponent';
import { CampaignLogPartnersComponent } from './CampaignLogPartnersComponent';
import { CampaignLogSectionComponent } from './CampaignLogSectionComponent';
import { CampaignLogSuppliesComponent, CardSection } from './characterSections';
import { CampaignLogChecklistComponent, CampaignLogScarletKeysComponent } from './tickedSections';

interface CampaignLogProps {
  componentId: ComponentId;
  campaignLog: GuidedCampaignLog;
  width: number;
  scenarioId?: string;
  /**
   * Shows the chaos bag even while it holds nothing, where a campaign would leave the block out.
   */
  standalone?: boolean;
  /**
   * Used here for the odds calculator alone; the sections read everything from `campaignLog`.
   */
  processedCampaign?: ProcessedCampaign;
  hideChaosBag?: boolean;
  /**
   * Drops only the two buttons and keeps the tokens, whereas `hideChaosBag` removes the whole
   * block.
   */
  hideChaosBagButtons?: boolean;
  /** The scenario after which the players may add and delete notes of their own. */
  interScenarioId?: string;
}

/** What the renderer of one type of section gets. */
interface LogSectionProps {
  definition: GuideLogSection;
  campaignLog: GuidedCampaignLog;
  width: number;
  /**
   * Only TextSection reads this, so notes can be edited in sections without a type and nowhere
   * else.
   */
  interScenarioId?: string;
}

/**
 * The Record type demands an entry for every section type, so a type added to the guide fails to
 * compile until it has a renderer here. The functions are declared further down, which works
 * because function declarations are hoisted.
 */
const RENDERERS: Record<NonNullable<GuideLogSection['type']>, ComponentType<LogSectionProps>> = {
  header: Heading,
  count: CountSection,
  investigator_count: InvestigatorCountSection,
  supplies: SuppliesSection,
  partner: PartnerSection,
  checklist: ChecklistSection,
  scarlet_keys: KeySection,
  relationship: CharacterSection,
};

/** The campaign log as the printed one is laid out: the chaos bag, then the sections in the guide's order. */
export function CampaignLogComponent(props: CampaignLogProps) {
  const { campaignLog, interScenarioId, hideChaosBag, standalone } = props;
  const [width, onLayout] = useOwnWidth(props.width);
  // This counts the kinds of token that have an entry, not the tokens themselves.
  const hasBag = standalone || Object.keys(campaignLog.chaosBag).length > 0;
  return (
    <View style={styles.log} onLayout={onLayout}>
      {hasBag && !hideChaosBag ? <ChaosBagBlock {...props} width={width} /> : null}
      {campaignLog.campaignGuide.campaignLogSections().map((definition) => {
        const { id, type, hidden } = definition;
        // The type goes first, and the id is tested only when there is none. A relationship
        // section thus reaches CharacterSection through the table, whatever its id looks like.
        const Section = type ? RENDERERS[type] : CARD_REGEX.test(id) ? CharacterSection : TextSection;
        // The log pads its content by `s` at both sides, hence the 2 * s taken off for a section.
        // The id is the React key, so the guide must not list the same id twice.
        return hidden ? null : (
          <StepBoundary key={id}>
            <Section {...{ definition, campaignLog, interScenarioId }} width={width - 2 * s} />
          </StepBoundary>
        );
      })}
    </View>
  );
}

function ChaosBagBlock(props: CampaignLogProps) {
  const { componentId, campaignLog, width, scenarioId, standalone = false, processedCampaign } = props;
  // The campaign id comes from the guide context, not from the props, so this has to be rendered
  // inside a CampaignGuideContext.
  const { campaignId } = useCampaignGuideValue();
  const { chaosBag } = campaignLog;
  const players = campaignLog.investigatorCodesSafe();
  // Adds up the counts of all kinds: two of one token and one of another make 3. The initial 0 is
  // needed because reduce throws on an empty array, which a standalone scenario with an empty bag
  // would give it.
  const tokenCount = Object.values(chaosBag).reduce((sum, count) => sum + count, 0);
  const showOdds = () =>
    showGuideChaosBagOddsCalculator(
      componentId,
      campaignId,
      chaosBag,
      players,
      scenarioId,
      standalone,
      processedCampaign,
    );
  return (
    <View style={styles.block}>
      <DeckBubbleHeader title={translate`Chaos Bag (${tokenCount})`} />
      <View style={styles.entries}>
        <ChaosBagLine chaosBag={chaosBag} width={width - 2 * m} />
      </View>
      {props.hideChaosBagButtons ? null : (
        <>
          <DeckButton
            thin
            icon="chaos_bag"
            title={translate`Draw chaos tokens`}
            onPress={() => showGuideDrawChaosBag(componentId, campaignId, players, scenarioId, standalone)}
          />
          <DeckButton thin icon="difficulty" title={translate`Odds calculator`} onPress={showOdds} />
        </>
      )}
    </View>
  );
}

function Heading({ definition }: LogSectionProps) {
  return <DeckBubbleHeader inverted title={definition.title} />;
}

/**
 * The count stands in the title itself, after the colon of the current language. The same number
 * tells the calendar, if the section has one, how much time has passed.
 */
function CountSection({ definition: { id, title, calendar }, campaignLog, width }: LogSectionProps) {
  const { colon } = useLanguage();
  const count = campaignLog.count(id, '$count');
  return (
    <View style={styles.block}>
      <DeckBubbleHeader inverted title={`${title}${colon}${count}`} />
      {calendar ? <CampaignLogCalendarComponent sectionId={id} time={count} {...{ campaignLog, width }} /> : null}
    </View>
  );
}

/**
 * The partners are optional in the definition; without them the title stands alone. The checklist
 * and key sections below do likewise.
 */
function PartnerSection({ definition: { id, title, partners }, campaignLog, width }: LogSectionProps) {
  return (
    <View style={styles.block}>
      <DeckBubbleHeader inverted title={title} />
      {partners ? <CampaignLogPartnersComponent sectionId={id} {...{ partners, campaignLog, width }} /> : null}
    </View>
  );
}

function ChecklistSection({ definition: { id, title, checklist }, campaignLog }: LogSectionProps) {
  return (
    <View>
      <DeckBubbleHeader inverted title={title} />
      {checklist ? <CampaignLogChecklistComponent sectionId={id} {...{ checklist, campaignLog }} /> : null}
    </View>
  );
}

function KeySection({ definition: { title, scarlet_keys }, campaignLog }: LogSectionProps) {
  return (
    <View style={styles.block}>
      <DeckBubbleHeader inverted title={title} />
      {scarlet_keys ? <CampaignLogScarletKeysComponent keys={scarlet_keys} campaignLog={campaignLog} /> : null}
    </View>
  );
}

/**
 * There is no header here: the title goes down to the lines, so that each investigator's block
 * reads as the title, a colon and that investigator's count.
 */
function InvestigatorCountSection({ definition: { id, title }, campaignLog, width }: LogSectionProps) {
  return <CampaignLogSuppliesComponent sectionId={id} title={title} campaignLog={campaignLog} width={width} />;
}

/**
 * The title must stay in the header. Passed on, it would replace the name of a supply that can be
 * taken several times, and three of Bread would read as three of the section's title.
 */
function SuppliesSection({ definition: { id, title }, campaignLog, width }: LogSectionProps) {
  return (
    <View>
      <DeckBubbleHeader title={title} />
      <CampaignLogSuppliesComponent sectionId={id} campaignLog={campaignLog} width={width} />
    </View>
  );
}

/**
 * Serves both relationship sections and untyped ones whose id matches CARD_REGEX; only the former
 * get the boxes for the level.
 */
function CharacterSection({ definition: { id, type }, campaignLog, width }: LogSectionProps) {
  return (
    <CardSection sectionId={id} isRelationship={type === 'relationship'} campaignLog={campaignLog} width={width} />
  );
}

function TextSection({ definition: { id, title }, campaignLog, interScenarioId }: LogSectionProps) {
  // The guide may list a section for which the log holds nothing yet. It then shows its title
  // only, not crossed out.
  const section = campaignLog.sections[id];
  return (
    <View style={styles.block}>
      <DeckBubbleHeader title={title} crossedOut={section?.sectionCrossedOut} />
      {section ? (
        <View style={styles.entries}>
          <CampaignLogSectionComponent sectionId={id} section={section} interScenarioId={interScenarioId} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  log: { padding: s, gap: m },
  block: { gap: s },
  entries: { paddingHorizontal: s },
});
