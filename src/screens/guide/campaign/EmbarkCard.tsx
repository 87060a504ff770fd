/*
 * Shows the card for departing and turns a choice on the map into the next scenario. The map calls
 * back with destination, time and way of travel, from which the journey's data is built. A normal
 * scenario is then started at once, while a side scenario first has to be picked from a list that
 * carries the same data along.
 */
import type { MapLocation } from '@/content/guides/mapTypes';
import { translate } from '@/content/i18n/translate';
import type { ProcessedCampaign } from '@/guide/processCampaign';
import { parseScenarioId } from '@/guide/scenarioId';
import { SIDE_SCENARIO } from '@/model/campaign';
import { useCampaignGuideValue } from '@/state/guide/guideContexts';
import { useLanguage } from '@/state/settings/LanguageContext';
import { DeckButton } from '@/ui/buttons/DeckButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { ComponentId } from '@/ui/navigation/screens';
import { placeName } from '../map/places';
import { showCampaignMap } from '../map/showCampaignMap';
import { showSideScenarios } from '../side/showSideScenarios';
import { CARD_GLYPH_SIZE, CarouselCard } from './ScenarioCard';
import { journeyTo, withSideScenarioCost } from './travel';

interface EmbarkCardProps {
  componentId: ComponentId;
  processedCampaign: ProcessedCampaign;
}

/** The last card of a campaign whose players have to travel on: it leads to the map, and records their choice. */
export function EmbarkCard({ componentId, processedCampaign }: EmbarkCardProps) {
  const { campaignId, campaignGuide, campaignState } = useCampaignGuideValue();
  const { lang } = useLanguage();
  const { campaignLog } = processedCampaign;
  const { location } = campaignLog.campaignData.scarlet;
  // Falsy while no location is recorded. The card then says just "Depart", and the map gets no
  // subtitle.
  const place = location && placeName(campaignGuide.campaignMap(), location, lang, 'genitive');

  const onSelect = (destination: MapLocation, time: number, fast: boolean, transit: boolean) => {
    // Without data for this journey nothing is recorded, and the campaign stays where it was.
    const embarkData = journeyTo(processedCampaign, destination, { time, fast, transit });
    if (!embarkData) return;
    // SIDE_SCENARIO marks a kind of stop and names no scenario that could be started, so it must
    // not reach `startScenario`.
    if (embarkData.nextScenario !== SIDE_SCENARIO)
      return campaignState.startScenario(embarkData.nextScenario, embarkData);
    // The journey's data holds the previous scenario's id in encoded form, but the side scenario
    // list takes it parsed. `withSideScenarioCost` goes along for the list to use once a scenario
    // is picked.
    const latestScenarioId = parseScenarioId(embarkData.previousScenarioId);
    showSideScenarios(
      componentId,
      { campaignId, latestScenarioId, embarkData, onEmbarkSide: withSideScenarioCost },
      destination.name,
    );
  };
  const subtitle = place ? translate`Departing from ${place}` : undefined;
  return (
    <CarouselCard
      open
      header={translate`Embark`}
      name={place ? translate`Depart from ${place}` : translate`Depart`}
      glyph={(color) => <AppIcon name="map" size={CARD_GLYPH_SIZE} color={color} />}
    >
      <DeckButton
        shrink
        thin
        color="light_gray"
        icon="right-arrow"
        title={translate`Choose destination`}
        onPress={() => showCampaignMap(campaignId, campaignLog, { subtitle, onSelect })}
      />
    </CarouselCard>
  );
}
