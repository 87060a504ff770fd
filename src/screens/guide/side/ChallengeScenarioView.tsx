/*
 * Lists the prerequisites of a challenge scenario and starts it once the players press the button.
 * It stands between the list of side scenarios and the onPress handed down from there, so the
 * choice is recorded by the same function as for a plain side scenario. Nothing here checks the
 * prerequisites, which is why the closing note asks the players to do so.
 */
import { View } from 'react-native';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { translate } from '@/content/i18n/translate';
import { useSingleCard } from '@/state/cards/cardQueries';
import { DeckButton } from '@/ui/buttons/DeckButton';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { spacingStyles } from '@/ui/style/space';
import { GuidePage } from '../GuidePage';

/** What a challenge scenario asks of the players, before they start it. */
export function ChallengeScenarioView(props: PropsOf<'Guide.ChallengeScenario'>) {
  const { componentId, scenario, challenge, onPress } = props;
  // The name comes from the card database. Until the card is found, the introduction and all
  // requirements stay hidden, while the note and the play button remain usable.
  const [investigator] = useSingleCard(challenge.investigator, 'player');
  // This page is popped first, because onPress, as AddSideScenarioView supplies it, goes on to
  // record the scenario and pop the list's own screen beneath.
  const play = () => {
    shell.pop(componentId);
    onPress(scenario);
  };
  // Each requirement's text doubles as its React key, so the texts of one challenge need to differ
  // from each other.
  return (
    <GuidePage>
      <View style={spacingStyles.paddingTopS}>
        {investigator ? (
          <>
            <BulletedText
              bulletType="none"
              text={translate`The <i>${scenario.scenario_name}</i> challenge scenario centers around the investigator ${investigator.name}, and therefore has the following prerequisites:`}
            />
            <BulletedText
              text={translate`${investigator.name} must be chosen as one of the investigators when playing this scenario.`}
            />
            {challenge.requirements.map(({ text }) => (
              <BulletedText key={text} text={text} />
            ))}
          </>
        ) : null}
        <BulletedText
          bulletType="none"
          text={translate`The app does not enforce Challenge Scenario prerequisites, so please confirm that they apply manually.`}
        />
      </View>
      <View style={spacingStyles.paddingM}>
        <DeckButton icon="right-arrow" title={translate`Play this scenario`} onPress={play} />
      </View>
    </GuidePage>
  );
}
