/*
 * Puts together what the guide's contexts hold, for a campaign and for one scenario in it. The
 * campaign hook settles which id to use, reads the guide data for it, and combines that data with
 * a set of actions that write to the campaign or ask the user something. The scenario hook runs
 * the campaign hook first, feeds its guide and state into the processing of the scenario, and adds
 * a state helper for the result. Until the pieces are there the values are undefined, and the
 * status, error and retry function returned beside them tell a screen what to show instead.
 */
import { useMemo, useRef } from 'react';
import { showDeckSelector } from '@/components/openers/campaigns';
import { translate } from '@/content/i18n/translate';
import { shareEntry } from '@/deck/share';
import { askedIn } from '@/guide/askedIn';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { ScenarioStateHelper } from '@/guide/scenarioState';
import type { CampaignId } from '@/model/campaign';
import type { Card } from '@/model/card';
import { type Deck, type DeckId, getDeckId } from '@/model/deck';
import { useCampaignId } from '@/state/campaigns/campaigns';
import { useCampaignWriter } from '@/state/campaigns/useCampaignWriter';
import { useDeckActions } from '@/state/decks/decks';
import { reportThrown } from '@/state/failures';
import {
  useCampaignGuideContextFromActions,
  useProcessedScenario,
  useSingleCampaignGuideData,
} from '@/state/guide/guide';
import type { GuideScreenActions } from '@/state/guide/guideActions';
import type { ScenarioGuideContextValue } from '@/state/guide/guideContexts';
import { useAlertDialog } from '@/ui/dialogs/useAlertDialog';

/** The values of the guide's contexts, for screens that provide them themselves; others take `withGuideContext`. */

type GuideData = ReturnType<typeof useSingleCampaignGuideData>[0];

/** The actions stay the same object while the campaign does: a new one has the whole campaign computed again. */
function useGuideScreenActions(campaignId: CampaignId, data: GuideData) {
  const writer = useCampaignWriter(campaignId);
  const { takeBackUpgrade } = useDeckActions();
  const [undoAlert, showAlert] = useAlertDialog();
  // The actions read the data through this ref, set anew on each render. With `data` among the
  // dependencies of the memo, each change of the campaign would make a new actions object, which
  // is what has to be avoided.
  const latest = useRef(data);
  latest.current = data;
  const actions = useMemo(
    (): GuideScreenActions => ({
      // A failed write in these three actions ends in `reportThrown`, so the caller's promise
      // doesn't reject because of it.
      addInvestigator: (code, deckId) => writer.addInvestigator(code, deckId).catch(reportThrown),
      removeDeck: (deckId, code) => writer.removeInvestigator(code, deckId).catch(reportThrown),
      removeInvestigator: ({ code }) => writer.removeInvestigator(code).catch(reportThrown),
      confirmUndo: ({ title, message, confirm }, undo) =>
        showAlert(title, message, [
          { text: translate`Cancel`, style: 'cancel' },
          { text: confirm, style: 'destructive', icon: 'undo', onPress: undo },
        ]),
      // True when at least one of the investigator's latest decks has a share entry for this
      // campaign's uuid. Before the data has arrived the list is empty and the answer is false.
      knowsItsShare(investigator) {
        const { campaign } = latest.current ?? {};
        const decks = campaign?.latestDecks().filter((deck) => deck.investigator === investigator) ?? [];
        return decks.some(({ deck }) => campaign && shareEntry(deck, campaign.uuid));
      },
      takeBackUpgrade,
      // Does nothing until the campaign's investigators are known, since the selector has to be
      // told who is already in.
      showChooseDeck(investigator, onAdded) {
        const members = latest.current?.campaignInvestigators;
        if (!members) return;
        const add = async (code: string, deckId?: DeckId) => {
          // `onAdded` runs only after the write has succeeded: a rejected write leaves the
          // function here and passes on to the selector's callback.
          await writer.addInvestigator(code, deckId);
          await onAdded?.(code);
        };
        showDeckSelector({
          campaignId,
          // With an investigator given, the selector is limited to that one's code. Otherwise it
          // gets the codes of all present members, and a card can also be picked without a deck,
          // in which case `add` runs with no `deckId`.
          onDeckSelect: (deck: Deck) => add(deck.investigator_code, getDeckId(deck)),
          ...(investigator
            ? { singleInvestigator: investigator.code }
            : {
                selectedInvestigatorIds: members.map(({ code }) => code),
                onInvestigatorSelect: ({ code }: Card) => add(code),
                simpleOptions: true,
              }),
        });
      },
    }),
    [campaignId, writer, showAlert, takeBackUpgrade],
  );
  return [actions, undoAlert] as const;
}

/** The screen draws `undoAlert`. */
export function useCampaignGuideContext(initialId: CampaignId) {
  // Everything after this uses the id that comes back, not `initialId`, because the campaign can
  // get a server id while the screen is open.
  const [campaignId, setCampaignServerId, uploading] = useCampaignId(initialId);
  const [data, status, tryAgain] = useSingleCampaignGuideData(campaignId);
  const [screenActions, undoAlert] = useGuideScreenActions(campaignId, data);
  const value = useCampaignGuideContextFromActions(campaignId, data, screenActions);
  // An upload is reported only while there is no value: once the campaign can be shown, it needn't
  // wait for the upload.
  return { value, status, tryAgain, setCampaignServerId, uploading: uploading && !value, undoAlert };
}

/** The same with one scenario; `scenarioValue` is missing too when the campaign has no such scenario. */
export function useScenarioGuideContext(
  initialId: CampaignId,
  encodedScenarioId: string | undefined,
  standalone: boolean,
  initialPrevious?: ProcessedCampaign,
) {
  const campaign = useCampaignGuideContext(initialId);
  // Both are undefined while the campaign is pending. The next hook is called all the same, since
  // hooks must run in the same order on every render.
  const { campaignGuide, campaignState } = campaign.value ?? {};
  const [processedScenario, processedCampaign, error] = useProcessedScenario(
    encodedScenarioId,
    standalone,
    campaignGuide,
    campaignState,
    initialPrevious,
  );
  // The helper is tied to the campaign state and to the steps of this processing, so it is made
  // anew when either changes and kept otherwise.
  const scenarioValue = useMemo((): ScenarioGuideContextValue | undefined => {
    if (!processedCampaign || !processedScenario || !campaignState) return undefined;
    const { id, steps } = processedScenario;
    const scenarioState = new ScenarioStateHelper(id.encodedScenarioId, campaignState, askedIn(steps));
    return { processedCampaign, processedScenario, scenarioState };
  }, [processedCampaign, processedScenario, campaignState]);
  // `processedCampaign` is returned on its own as well, so that a caller has it even when the
  // scenario is missing and `scenarioValue` is undefined.
  return { ...campaign, scenarioValue, processedCampaign, error };
}
