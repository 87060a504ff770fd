/*
 * Shows a spoiler warning and, after a press, the questions and answers that the campaign guide
 * has for one scenario. The guide comes from the campaign context, so the component has to be
 * wrapped before it is used as a screen.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { guideTopBar } from '@/components/guide/openers';
import { withCampaignGuideContext } from '@/components/guide/withGuideContext';
import { translate } from '@/content/i18n/translate';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { KelmoraButton } from '@/ui/buttons/KelmoraButton';
import type { PropsOf } from '@/ui/navigation/screens';
import { useStyle } from '@/ui/style/StyleContext';
import { m, s, spacingStyles } from '@/ui/style/space';
import { CampaignGuideTextComponent } from '@/ui/text/CampaignGuideTextComponent';
import { GuidePage, RuledBlock } from '../GuidePage';

/** Questions about one scenario, hidden until the players ask for them. */
function ScenarioFaq({ scenario }: PropsOf<'Guide.ScenarioFaq'>) {
  const { campaignGuide } = useCampaignGuideValue();
  const { typography } = useStyle();
  // Not stored anywhere, so each new visit starts with the answers hidden. The button gives way to
  // the list, and there is no way to hide it again short of leaving.
  const [shown, setShown] = useState(false);
  return (
    <GuidePage>
      <RuledBlock>
        <Text style={[typography.text, { marginHorizontal: m, marginVertical: s }]}>
          {translate`The following questions contain light spoilers for this scenario.`}
        </Text>
      </RuledBlock>
      {shown ? (
        campaignGuide.scenarioFaq(scenario).map(({ question, answer }) => (
          <RuledBlock key={question}>
            <View style={spacingStyles.paddingSideM}>
              <CampaignGuideTextComponent flavor text={question} />
              <CampaignGuideTextComponent text={answer} />
            </View>
          </RuledBlock>
        ))
      ) : (
        <KelmoraButton icon="show" title={translate`Show Spoilers`} onPress={() => setShown(true)} />
      )}
    </GuidePage>
  );
}
// A function, so that the title is translated when the options are asked for and not when the
// module loads.
ScenarioFaq.options = () => guideTopBar(translate`Scenario FAQ`);

export const ScenarioFaqView = withCampaignGuideContext<PropsOf<'Guide.ScenarioFaq'>>(ScenarioFaq);
