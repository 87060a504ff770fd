/*
 * Shows the rules of a campaign or scenario as titles that fold open, followed by its questions
 * and answers. The steps of a rule are worked out from the guide, the scenario state and the
 * latest campaign log, and only while that rule is open. The questions stay behind a button
 * because they may give something away; one press reveals those of the campaign and of the
 * scenario together.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CampaignHeader } from '@/components/campaigns/CampaignHeader';
import { withScenarioGuideContext } from '@/components/guide/withGuideContext';
import type { FaqQuestion, GuideRule } from '@/content/guides/types';
import { translate } from '@/content/i18n/translate';
import { CAMPAIGN_SETUP_ID } from '@/guide/scenarioId';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { MaterialIcon } from '@/ui/icons/MaterialIcon';
import type { ComponentId, PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { RuleTitleComponent } from '@/ui/topBar/RuleTitleComponent';
import { Pressable } from '@/ui/touch/Pressable';
import { GuidePage } from '../GuidePage';
import { StepsComponent } from '../steps/StepsComponent';

/** The special rules of a campaign or scenario, and the questions that are often asked about it. */
function CampaignRules({ componentId, scenarioId, rules, campaignErrata, scenarioErrata }: PropsOf<'Guide.Rules'>) {
  const { typography } = useStyle();
  // Kept only while the screen is mounted, so the questions are hidden again the next time it is
  // opened.
  const [faqShown, setFaqShown] = useState(false);
  // On the campaign's own page the FAQ heading and the note about spoilers appear even if the
  // campaign has no questions; the button still needs at least one.
  const ofCampaign = scenarioId === CAMPAIGN_SETUP_ID;
  const header = (title: string) => <CampaignHeader title={title} style={styles.header} />;
  // The question serves as the key, so it has to be unique within its list. The two lists are
  // separate arrays, and may share a question.
  const entries = (faq: FaqQuestion[]) =>
    faq.map((errata) => <ErrataComponent key={errata.question} errata={errata} />);
  // The campaign's heading stands outside this part and shows from the start, whereas the
  // scenario's heading comes only with the entries. With scenario questions alone, a scenario's
  // page shows just the button at first.
  const faq = faqShown ? (
    <>
      {entries(campaignErrata)}
      {scenarioErrata.length ? header(translate`Scenario FAQ`) : null}
      {entries(scenarioErrata)}
    </>
  ) : (
    <DeckButton
      icon="show"
      title={translate`Show FAQ`}
      detail={translate`May contain light spoilers`}
      topMargin={s}
      leftMargin={s}
      rightMargin={s}
      onPress={() => setFaqShown(true)}
    />
  );
  return (
    <GuidePage>
      {rules.length ? header(translate`Campaign Rules`) : null}
      {rules.map((rule) => (
        <RuleComponent key={`${rule.title} ${rule.steps}`} rule={rule} componentId={componentId} />
      ))}
      {campaignErrata.length || ofCampaign ? header(translate`Campaign FAQ`) : null}
      {campaignErrata.length || scenarioErrata.length ? faq : null}
      {ofCampaign ? (
        <Text style={[typography.small, typography.light, styles.note]}>
          {translate`Note: To avoid spoilers, scenario specific questions and clarifications can be found within each scenario guide.`}
        </Text>
      ) : null}
    </GuidePage>
  );
}

/**
 * The wrapper supplies the scenario context, which RuleSteps cannot do without.
 */
export const CampaignRulesView = withScenarioGuideContext<PropsOf<'Guide.Rules'>>(CampaignRules);

interface RuleProps {
  rule: GuideRule;
  componentId: ComponentId;
}

function RuleComponent({ rule, componentId }: RuleProps) {
  const { colors } = useStyle();
  // Each rule has its own state, so several can be open at once.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.rule}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={open}
        style={[styles.ruleTitle, { backgroundColor: colors.L20 }]}
        onPress={() => setOpen(!open)}
      >
        <View style={styles.fill}>
          <RuleTitleComponent title={rule.title} />
        </View>
        <View style={{ transform: [{ rotate: open ? '-90deg' : '90deg' }] }}>
          <MaterialIcon name="keyboard-arrow-right" size={30} color={colors.M} />
        </View>
      </Pressable>
      {open ? <RuleSteps rule={rule} componentId={componentId} /> : null}
    </View>
  );
}

/** A rule belongs to no scenario that the other half of a linked campaign could open. */
const stay = () => {};

/**
 * Mounted only while its rule is open. This spares the page from expanding the steps of rules that
 * nobody reads, and closing a rule discards the result.
 */
function RuleSteps({ rule, componentId }: RuleProps) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  // The steps get the width of the window less the horizontal margins that the rule style sets on
  // both sides; those two have to change together.
  const { width } = useStyle();
  // Runs again when the scenario state changes, since the same steps may expand differently after
  // another answer.
  const steps = useMemo(
    () => processedScenario.scenarioGuide.expandSteps(rule.steps, scenarioState, processedScenario.latestCampaignLog),
    [rule, processedScenario, scenarioState],
  );
  return (
    <StepsComponent
      noTitle
      steps={steps}
      componentId={componentId}
      width={width - 2 * s}
      switchCampaignScenario={stay}
    />
  );
}

function ErrataComponent({ errata }: { errata: FaqQuestion }) {
  const { colors } = useStyle();
  return (
    <View style={styles.errata}>
      <CampaignGuideTextComponent flavor text={translate`Q: ${errata.question}`} />
      <CampaignGuideTextComponent text={translate`A: ${errata.answer}`} />
      <View style={[styles.divider, { backgroundColor: colors.L10 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginTop: m },
  note: { margin: m },
  fill: { flex: 1 },
  rule: { marginHorizontal: s, marginBottom: s },
  ruleTitle: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingLeft: m,
    paddingRight: s,
    borderRadius: 8,
  },
  errata: { paddingHorizontal: m, paddingTop: s },
  divider: { alignSelf: 'center', width: '40%', height: 1, marginTop: m },
});
