import { type ReactNode, useEffect, useMemo, useReducer } from 'react';
import { Provider } from 'react-redux';
import { CompactInvestigatorRow } from '@/components/factions/CompactInvestigatorRow';
import type { ProcessedScenario } from '@/guide/processCampaign';
import type { LatestDeckModel, SingleCampaignModel } from '@/model/views';
import { CampaignGuideContext, ScenarioGuideContext } from '@/state/guide/guideContexts';
import { store } from '@/state/store/store';
import { InvestigatorHeaderContext } from '@/ui/dialogs/InvestigatorHeaderContext';
import { DEFAULT_STYLE_CONTEXT, StyleContext } from '@/ui/style/StyleContext';
import { type GuideGame, INVESTIGATORS } from './game';

interface GameContextsProps {
  game: GuideGame;
  scenarioId: string;
  latestDecks?: Record<string, LatestDeckModel>;
  children: (scenario: ProcessedScenario) => ReactNode;
}

const PHONE = { ...DEFAULT_STYLE_CONTEXT, width: 390, height: 844 };
const NO_WEAKNESSES = { packCodes: [], assignedCards: {} };

/** What a scenario's screen gives its steps, over a test's game. It follows each answer. */
export function GameContexts({ game, scenarioId, latestDecks, children }: GameContextsProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    game.onChange = redraw;
    // a step may have answered while it was first drawn
    redraw();
    return () => {
      game.onChange = undefined;
    };
  }, [game]);
  const { guide, investigators = INVESTIGATORS } = game.options;
  const processedScenario = game.scenario(scenarioId);
  // the same object as long as the record is, as in the app: steps are drawn anew when it changes
  // biome-ignore lint/correctness/useExhaustiveDependencies: a campaign's record holds its decks
  const record = useMemo(
    () =>
      ({
        id: game.id,
        uuid: game.id.campaignId,
        cycleCode: guide.campaignCycleCode(),
        investigators: investigators.map(({ code }) => code),
      }) as SingleCampaignModel,
    [game, latestDecks],
  );
  const campaign = {
    campaignId: game.id,
    campaign: record,
    campaignGuideVersion: -1,
    campaignGuide: guide,
    campaignState: game.state(),
    campaignInvestigators: investigators,
    spentXp: {},
    latestDecks: latestDecks ?? {},
    weaknessSet: NO_WEAKNESSES,
  };
  const scenario = { processedCampaign: game.process(), processedScenario, scenarioState: game.at(scenarioId) };
  return (
    <Provider store={store}>
      <StyleContext value={PHONE}>
        <InvestigatorHeaderContext value={CompactInvestigatorRow}>
          <CampaignGuideContext value={campaign}>
            <ScenarioGuideContext value={scenario}>{children(processedScenario)}</ScenarioGuideContext>
          </CampaignGuideContext>
        </InvestigatorHeaderContext>
      </StyleContext>
    </Provider>
  );
}
