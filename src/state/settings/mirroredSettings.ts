/*
 * Ties each setting that is mirrored to the write that sends it and the action that stores it.
 * Changes made by the user look up their write here, and `takeOver` goes the other way, comparing
 * a row from the account with the device and returning the actions that close the gap. It finds
 * unsent changes by the same write names, so both directions have to use these tables.
 */
import type { StoreAction } from '@/model/actions';
import { SETTING_FIELDS, type SettingName } from '@/model/settings';
import type { AppState } from '../store/rootReducer';

/** The settings that live both on the device and in the account's row, by their columns, and what writes each. */

export const SWITCH_WRITES = {
  alphabetize: 'updateSettingAlphabetize',
  colorblind: 'updateSettingColorblind',
  ignore_collection: 'updateSettingIgnoreCollection',
  single_card: 'updateSettingSingleCard',
  sort_quotes: 'updateSettingSortQuotes',
  custom_content: 'updateSettingCustomContent',
  campaign_show_deck_id: 'updateSettingCampaignShowDeckId',
} as const satisfies Partial<Record<SettingName, string>>;

export const MARKS = {
  in_collection: { write: 'updateInCollection', action: 'SYNC_IN_COLLECTION' },
  show_spoilers: { write: 'updateShowSpoilers', action: 'SYNC_PACK_SPOILER' },
  onboarding: { write: 'updateOnboarding', action: 'SYNC_DISMISS_ONBOARDING' },
} as const;

export type MirroredSwitch = keyof typeof SWITCH_WRITES;
export type MarkKind = keyof typeof MARKS;
export type Marks = Record<string, boolean>;
export type Mirrored = Record<MirroredSwitch, boolean> & Record<MarkKind, Marks>;
/** Any column may be empty. */
export type SettingsRow = { [K in keyof Mirrored]?: unknown };

export const isMirrored = (setting: SettingName): setting is MirroredSwitch => setting in SWITCH_WRITES;

const SWITCHES = Object.keys(SWITCH_WRITES) as MirroredSwitch[];
const KINDS = Object.keys(MARKS) as MarkKind[];

/**
 * The device keeps dismissed hints as a list. They become marks here, so that all three kinds
 * compare alike.
 */
export const mirroredOf = ({ settings, packs }: AppState): Mirrored => ({
  ...(Object.fromEntries(SWITCHES.map((name) => [name, !!settings[SETTING_FIELDS[name]]])) as Record<
    MirroredSwitch,
    boolean
  >),
  in_collection: packs.in_collection,
  show_spoilers: packs.show_spoilers,
  onboarding: Object.fromEntries((settings.dismissedOnboarding ?? []).map((key) => [key, true])),
});

interface Unsent {
  name: string;
  variables: object;
}

/**
 * What gives the device the row's values. Left as they are: what has a write that the row may not have seen yet, and
 * what the user changed since the row was `asked` for.
 */
export function takeOver(
  row: SettingsRow,
  asked: Mirrored,
  device: Mirrored,
  unsent: readonly Unsent[],
): StoreAction[] {
  const writes = (name: string) => unsent.filter((write) => write.name === name);
  const actions: StoreAction[] = [];
  for (const setting of SWITCHES) {
    // A switch that the row lacks counts as off, unlike a missing column of marks, which is
    // skipped below.
    const value = !!row[setting];
    const own = asked[setting] !== device[setting] || writes(SWITCH_WRITES[setting]).length > 0;
    if (!own && value !== device[setting]) actions.push({ type: 'SET_MISC_SETTING', setting, value });
  }
  for (const kind of KINDS) {
    const marks = row[kind] as Marks | null | undefined;
    // An empty object passes and clears the marks, while null leaves them alone.
    if (!marks) continue;
    // Relies on `changeMarks` sending its marks under `update`. The keys count whether they mark
    // or clear.
    const waiting = writes(MARKS[kind].write).flatMap(({ variables }) =>
      Object.keys((variables as { update: Marks }).update),
    );
    // A missing key and false mean the same. With "core" and "tfa" on the device since before the
    // read, a row of just "dwl" and a waiting write for "tfa", the changed keys are "core" and
    // "dwl", and the updates are false and true.
    const changed = Object.keys({ ...device[kind], ...marks }).filter((key) => {
      const marked = !!device[kind][key];
      return marked !== !!marks[key] && marked === !!asked[kind][key] && !waiting.includes(key);
    });
    const updates = Object.fromEntries(changed.map((key) => [key, !!marks[key]]));
    if (changed.length) actions.push({ type: MARKS[kind].action, updates });
  }
  return actions;
}
