/*
 * Shows the places of a campaign on a zoomable picture or in a list, depending on a setting, with
 * a dialog for the selected place. The locations are turned into stops once, and picture, list and
 * dialog all work on these. Choosing a journey closes the screen first and then reports the choice
 * to the caller. A journey that turns up from elsewhere closes the screen too, with a message. A
 * shared ref records that closing has begun, so that the two cannot both take effect.
 */
import equal from 'fast-deep-equal';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { translate } from '@/content/i18n/translate';
import { isStart } from '@/guide/campaignState';
import type { CampaignId } from '@/model/campaign';
import { useCampaignGuideState } from '@/state/campaigns/campaigns';
import { reportFailure } from '@/state/failures';
import { useSettingValue } from '@/state/settings/settings';
import { NewDialog } from '@/ui/dialogs/NewDialog';
import { useBackButton, useNavigationButtonPressed } from '@/ui/navigation/hooks';
import type { ScreenOptions } from '@/ui/navigation/options';
import type { PropsOf } from '@/ui/navigation/screens';
import { shell } from '@/ui/navigation/shell';
import { MapToggleButton } from '@/ui/topBar/toggles';
import { PanPinchView } from '@/ui/zoom/PanPinchView';
import { useFrame } from '@/ui/zoom/useFrame';
import { LocationContent } from './LocationContent';
import { LocationList } from './LocationList';
import { MapPicture } from './MapPicture';
import { type Stop, stopsOf } from './travel';

/** Lets the dialog go before the screen does. */
const CLOSING_DELAY = 50;

/** The screen "Campaign.Map": the places of a campaign as a picture or a list, to look at or to travel to. */
export function CampaignMapView(props: PropsOf<'Campaign.Map'>) {
  const { componentId, campaignId, campaignMap: map, onSelect } = props;
  const { currentLocation, visitedLocations, unlockedLocations } = props;
  const asList = useSettingValue('map_list');
  const stops = useMemo(
    () => stopsOf(map.locations, { currentLocation, visitedLocations, unlockedLocations }),
    [map, currentLocation, visitedLocations, unlockedLocations],
  );
  // Undefined when the travellers are nowhere on the map. The picture then opens without a spot to
  // centre on, and the dialog gets no start.
  const current = stops.find((stop) => stop.current);
  const [selected, select] = useState<Stop>();

  const [frame, onLayout] = useFrame();
  // Points for one unit of the map, chosen so that the unzoomed picture is as high as the window.
  // A map 1000 units high in a window of 800 points gives 0.8.
  const scale = useWindowDimensions().height / map.height;
  // a new object for each wish, since the user may have moved away from the same place
  const [centred, centre] = useState(current && { ...current.location });
  // The same place in two measures: points within the content, and fractions of the whole map. At
  // scale 0.8 on a map 2000 units wide, x 500 becomes 400 points and 0.25 across. The memo keeps
  // the object unchanged through unrelated renders, so that these do not look like a new wish.
  const spot = useMemo(
    () =>
      centred && {
        x: centred.x * scale,
        y: centred.y * scale,
        across: centred.x / map.width,
        down: centred.y / map.height,
      },
    [centred, scale, map],
  );
  // Follows a reference from one dossier to another place. The open dialog switches to that stop,
  // and the picture, if shown, moves there as well. An id that belongs to no stop does nothing.
  const showCity = useCallback(
    (id: string) => {
      const stop = stops.find(({ location }) => location.id === id);
      if (!stop) return;
      if (!asList) centre({ ...stop.location });
      select(stop);
    },
    [stops, asList],
  );

  // A ref and not state, because the callbacks below must see the change at once, before any new
  // render. It also stops layout events from changing the frame while the screen goes away.
  const closing = useRef(false);
  // The flag comes first, then the dialog is hidden by clearing the selection, and the screen
  // follows after the delay. The returned true is how a back button handler in React Native claims
  // the press.
  const close = () => {
    closing.current = true;
    select(undefined);
    setTimeout(() => shell.dismissModal(componentId), CLOSING_DELAY);
    return true;
  };
  useBackButton(close);
  useNavigationButtonPressed(({ buttonId }) => buttonId === 'close' && close(), componentId);
  // The journey chosen on this screen may itself show up as a new one while the screen is closing.
  // The flag, set by then, keeps that from being reported as another device's choice.
  const tellFriendsJourney = () => {
    if (closing.current) return;
    close();
    reportFailure({ title: translate`Map`, message: translate`The next journey was chosen on another device.` });
  };
  // Without onSelect the map is only for looking at, so no campaign id is passed: there is no
  // choice that a new journey could overtake.
  useOtherJourney(onSelect && campaignId, tellFriendsJourney);
  // Closing before reporting sets the flag in time for the check above. It also makes a second
  // press within the closing delay do nothing.
  const travel: typeof onSelect = (...choice) => {
    if (closing.current) return;
    close();
    onSelect?.(...choice);
  };

  return (
    <View style={styles.table} onLayout={(event) => closing.current || onLayout(event)}>
      {asList ? (
        <LocationList stops={stops} currentLocation={currentLocation} onSelect={select} />
      ) : (
        <PanPinchView
          frame={frame}
          content={{ width: map.width * scale, height: map.height * scale }}
          maxScale={4}
          spot={spot}
          label={translate`Map`}
        >
          <MapPicture map={map} stops={stops} scale={scale} onSelect={select} />
        </PanPinchView>
      )}
      <NewDialog
        visible={!!selected}
        title={selected?.location.name}
        description={selected?.status === 'locked' ? undefined : selected?.location.file_name}
        alignment="bottom"
        maxHeightPercent={0.6}
        dismissable
        onDismiss={() => select(undefined)}
      >
        {selected?.status ? (
          <LocationContent
            {...props}
            stop={selected}
            hasStart={!!current}
            showCity={showCity}
            onSelect={onSelect && travel}
          />
        ) : null}
      </NewDialog>
    </View>
  );
}

/** A map shows the departure that it was opened for: once the campaign has a new journey, there is none to choose. */
function useOtherJourney(campaignId: CampaignId | undefined, onJourney: () => void) {
  // Collects the journey data of the start inputs. Those without any are dropped through the empty
  // array, and the list is undefined as long as there is no guide state.
  const journeys = useCampaignGuideState(campaignId)
    ?.inputs(isStart)
    .flatMap((input) => (isStart(input) && input.embarkData) || []);
  // The first list that is defined becomes the yardstick for as long as the screen is mounted.
  // Until then both sides are undefined and count as equal, so loading is not taken for a journey.
  // The comparison must be deep, as the list is built anew on each render. A list that grows from
  // one journey to two makes isOver true.
  const known = useRef(journeys);
  known.current ??= journeys;
  const isOver = !equal(known.current, journeys);
  // The effect event calls the latest callback without being a dependency, so the effect runs when
  // isOver changes and not whenever the callback does.
  const tell = useEffectEvent(onJourney);
  useEffect(() => {
    if (isOver) tell();
  }, [isOver]);
}

CampaignMapView.options = (): ScreenOptions => ({
  layout: { wholeWindow: true },
  topBar: {
    rightButtons: [
      {
        id: 'toggle',
        component: { name: 'MapToggleButton', props: {}, width: MapToggleButton.WIDTH, height: MapToggleButton.HEIGHT },
        accessibilityLabel: translate`Map`,
      },
    ],
  },
});

/**
 * The picture can be larger than its frame when zoomed, and the hidden overflow cuts it off there.
 */
const styles = StyleSheet.create({ table: { flex: 1, overflow: 'hidden', backgroundColor: '#7a897f' } });
