/*
 * Dispatches the pack changes to a real store and reads the marks back from its state or through
 * the selectors. Each test begins with three packs: one alone in its cycle, and two that share
 * another, so that cycle changes have something to spread to.
 */
import { keyValue } from '@/platform/keyValue';
import { makePack } from '../../../test/cards';
import { createAppStore } from '../store/createStore';
import { getDraftPacks, getShowSpoilers } from '../store/packSelectors';
import { packChanges } from './packActions';

function start() {
  const { store } = createAppStore(keyValue);
  const packs = [makePack('core', 1, 1), makePack('eoe', 8, 1), makePack('eoec', 8, 2)];
  store.dispatch({ type: 'PACKS_AVAILABLE', packs, lang: 'en', timestamp: new Date(0) });
  return store;
}

test('a whole cycle is marked at once', () => {
  const { dispatch, getState } = start();
  dispatch(packChanges.setCyclePackSpoiler('eoe', true));
  // Taking a mark away removes its key, so the state ends without `eoec` rather than with `eoec:
  // false`.
  dispatch(packChanges.setPackSpoiler('eoec', false));
  // No pack has this code, so no cycle is found and nothing is dispatched.
  dispatch(packChanges.setCyclePackSpoiler('unknown', true));
  expect(getState().packs.show_spoilers).toEqual({ eoe: true });
});

test('whoever played a reprinted campaign sees the spoilers of all its packs', () => {
  const { dispatch, getState } = start();
  dispatch(packChanges.setPackSpoiler('dwlc', true));
  dispatch(packChanges.setPackSpoiler('tcup', true));
  expect(['dwl', 'litas', 'tcu', 'core'].filter((code) => getShowSpoilers(getState(), code))).toEqual(['dwl', 'litas']);
});

test('the first change of the draft pool keeps the marks that it had from the collection', () => {
  const { dispatch, getState } = start();
  dispatch({ type: 'SET_MISC_SETTING', setting: 'draft_from_collection', value: false });
  dispatch(packChanges.setInCollection('tcup', true));
  // of the collection only: one core set can always be drafted from
  dispatch(packChanges.setInCollection('no_core', true));
  // The pool has no marks of its own yet, so those drawn from the collection are copied first:
  // `core`, and `tcup` as the seven packs below. Then `eoe` brings in `eoec` too, which the next
  // line takes out again.
  dispatch(packChanges.setCycleDraft('eoe', true));
  dispatch(packChanges.setPackDraft('eoec', false));
  const cycle = { tcu: true, tsn: true, wos: true, fgg: true, uad: true, icc: true, bbt: true };
  expect(getDraftPacks(getState())[0]).toEqual({ core: true, eoe: true, ...cycle });
  expect(getState().packs.in_collection).toEqual({ core: true, no_core: true, tcup: true });
});
