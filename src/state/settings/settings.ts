import { useCallback, useEffect, useRef, useState } from 'react';
import type { LanguageChoice } from '@/model/languages';
import { INVERTED_SETTINGS, SETTING_FIELDS, type SettingName } from '@/model/settings';
import type { SortType } from '@/model/sort';
import { platform } from '@/platform/platform';
import {
  getAppFontScale,
  getAudioLangChoice,
  getAudioLangPreference,
  getInvestigatorSort,
  getThemeOverride,
} from '../store/settingsSelectors';
import { useAppDispatch, useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';
import { changeSetting } from './mirroredActions';
import { setAudioLanguageChoice, setFontSize, setLanguageChoice, setTabooSet, setTheme } from './settingsActions';

/** "light" or "dark" when the user chose one; nothing follows the device. */
export const useThemeOverride = () => useAppSelector(getThemeOverride);
/** The app's own text scale; the device's comes on top. */
export const useAppFontScale = () => useAppSelector(getAppFontScale);

/** The language that the user chose; "system" follows the device. */
export const useLanguageChoice = (): LanguageChoice => useAppSelector(({ settings }) => settings.lang);
/** The language that the user wants to be read to in; "system" follows the app's. */
export const useAudioLanguageChoice = (): LanguageChoice => useAppSelector(getAudioLangChoice);
/** The language that the user is read to in. */
export const useAudioLanguage = () => useAppSelector(getAudioLangPreference);
/** Whether the taboo list in force is the newest one, whatever it is. */
export const useFollowsNewestTabooSet = (): boolean => useAppSelector(({ settings }) => settings.useCurrentTabooSet);
/** Whether the user plays with a taboo list. */
export const useHasTabooChoice = (): boolean => useAppSelector(({ settings }) => !!settings.tabooId);

/** How lists of investigators are sorted. Only the first key of a choice is kept: the others follow from it. */
export function useInvestigatorSort(): [sort: SortType[], setSort: (sort: readonly SortType[]) => void] {
  const sort = useAppSelector(getInvestigatorSort);
  const dispatch = useAppDispatch();
  const setSort = useCallback(
    ([first]: readonly SortType[]) => first && dispatch({ type: 'SET_INVESTIGATOR_SORT', sort: first }),
    [dispatch],
  );
  return [sort, setSort];
}

const settingsActions = { setAudioLanguageChoice, setFontSize, setLanguageChoice, setTabooSet, setTheme };
export const useSettingsActions = () => useBoundActions(settingsActions);

/** Whether a switch of the settings is on. */
export function useSettingValue(setting: SettingName): boolean {
  const stored = useAppSelector((state) => !!state.settings[SETTING_FIELDS[setting]]);
  if (setting === 'low_memory' && platform === 'android') return true;
  return INVERTED_SETTINGS.has(setting) ? !stored : stored;
}

/**
 * A switch of the settings: it flips at once and is stored a moment later, after the touch has been drawn. Those that
 * follow the account are sent there too.
 */
export function useSettingFlag(setting: SettingName): [value: boolean, setValue: (value: boolean) => void] {
  const stored = useSettingValue(setting);
  const dispatch = useAppDispatch();
  const [value, setValue] = useState(stored);
  // Until the last of quick taps is stored, the store still tells of an earlier one.
  const waiting = useRef(0);
  useEffect(() => {
    if (!waiting.current) setValue(stored);
  }, [stored]);
  const change = useCallback(
    (next: boolean) => {
      setValue(next);
      waiting.current++;
      setTimeout(() => {
        waiting.current--;
        dispatch(changeSetting(setting, next));
      }, 50);
    },
    [dispatch, setting],
  );
  return [value, change];
}
