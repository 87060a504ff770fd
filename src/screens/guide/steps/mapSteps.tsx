/*
 * Draws two kinds of step: the cost of the journey to a scenario, and the setup of investigators
 * with the keys they bear. The first reads the arrival from the scenario state and the places from
 * the campaign's map. The second groups the keys by bearer from the campaign log, loads the
 * bearers' cards and lists the keys after each name.
 */
import { useMemo } from 'react';
import { BulletedText } from '@/components/guide/SetupStepWrapper';
import { stringList } from '@/components/guide/stringList';
import type { InvestigatorSetupStep, TravelCostStep } from '@/content/guides/stepTypes';
import { translate } from '@/content/i18n/translate';
import type { GuidedCampaignLog } from '@/guide/campaignLog';
import { useCardMap } from '@/state/cards/cardQueries';
import { useScenarioGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { LoadingSpinner } from '@/ui/spinner/LoadingSpinner';
import { DEFAULT_PLACE, placeName } from '../map/places';
import type { StepProps } from './stepProps';
import { travelText } from './stepTexts';

/** The steps of campaigns with a map. */

/** What the journey to this scenario cost. */
export function TravelCostStepComponent({ campaignLog }: StepProps<TravelCostStep>) {
  const { processedScenario, scenarioState } = useScenarioGuideValue();
  const { lang } = useLanguage();
  const map = campaignLog.campaignGuide.campaignMap();
  const journey = scenarioState.arriveData();
  // The case is passed along because the name stands inside a sentence, and some languages inflect
  // it: dative for the destination, genitive for the departure.
  const destination = journey && placeName(map, journey.destination, lang, 'dative');
  // Without an arrival or a name for the destination there is no sentence to build, so nothing
  // shows.
  if (!journey || !destination) return null;
  // A journey that names no departure is told as starting from DEFAULT_PLACE.
  const departure = placeName(map, journey.departure ?? DEFAULT_PLACE, lang, 'genitive');
  return (
    <>
      <BulletedText text={travelText(departure, destination, journey)} />
      {processedScenario.scenarioGuide.sideScenario && !journey.transit ? (
        <BulletedText
          bulletType="small"
          text={translate`This includes the cost of experience cost of playing the side-story.`}
        />
      ) : null}
    </>
  );
}

export function InvestigatorSetupComponent({ step, campaignLog }: StepProps<InvestigatorSetupStep>) {
  return (
    <>
      {step.sections?.includes('scarlet_keys') ? <ScarletKeysSetup campaignLog={campaignLog} /> : null}
      {step.text ? <BulletedText text={step.text} /> : null}
    </>
  );
}

/** The names of the keys by the investigator who bears them; one that an enemy holds is nobody's. */
function keysByBearer({ campaignGuide, campaignData }: GuidedCampaignLog): Map<string, string[]> {
  const bearers = new Map<string, string[]>();
  // A campaign without such a section gives an empty map, and so no lines.
  const section = campaignGuide.campaignLogSections().find(({ type }) => type === 'scarlet_keys');
  for (const { id, name } of section?.scarlet_keys ?? []) {
    const { investigator, enemy } = campaignData.scarlet.keyStatus[id] ?? {};
    // Builds a new list with the name at its end, so the names keep the section's order: a second
    // key B after A gives [A, B]. A key without a status has no investigator and is skipped.
    if (investigator && !enemy) bearers.set(investigator, [...(bearers.get(investigator) ?? []), name]);
  }
  return bearers;
}

function ScarletKeysSetup({ campaignLog }: { campaignLog: GuidedCampaignLog }) {
  const { colon, listSeperator } = useLanguage();
  const bearers = useMemo(() => keysByBearer(campaignLog), [campaignLog]);
  // Kept between renders, so that useCardMap gets the same array as long as the campaign log is
  // the same.
  const codes = useMemo(() => [...bearers.keys()], [bearers]);
  const [cards, loading] = useCardMap(codes, 'player');
  // The heading shows at once. A bearer's line appears when their card is there, and a bearer
  // whose card isn't found gets none.
  return (
    <>
      <BulletedText
        text={translate`Each investigator who is the bearer of 1 or more key attaches those keys to their investigator card:`}
      />
      {loading ? <LoadingSpinner inline kelmora /> : null}
      {[...bearers].map(
        ([code, keys]) =>
          cards[code] && (
            <BulletedText
              key={code}
              bulletType="small"
              text={`${cards[code].name}${colon}${stringList(keys, listSeperator)}`}
            />
          ),
      )}
    </>
  );
}
