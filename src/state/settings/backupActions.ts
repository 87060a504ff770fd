import { createSelector } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { translate } from '@/content/i18n/translate';
import type { StoredRecords } from '@/model/backupMerge';
import type { BackupRecords } from '@/model/readBackup';
import { shareFile } from '@/platform/shareFile';
import { useAccountCampaigns } from '../campaigns/campaigns';
import { refreshOnReturn } from '../decks/websiteDecks';
import type { Thunk } from '../store/createStore';
import type { AppState } from '../store/rootReducer';
import { useAppSelector } from '../store/store';
import { useBoundActions } from '../useBoundActions';
import { localDay } from './backups';
import { backupDocument } from './newestRecords';
import { readBackup } from './readBackup';
import { ensureUuid } from './settingsActions';

/** Files that take the user's data out of the app and back in. */

/** The file's name ends in today's date. */
const saveFile = (name: string, content: object, extension: string, title: string) =>
  shareFile({
    name: `${name}-${localDay(new Date())}.${extension}`,
    text: JSON.stringify(content),
    mimeType: 'application/json',
    title,
  });

const exportRecords =
  (name: string, extension: string, title: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(ensureUuid());
    await saveFile(name, await dispatch(backupDocument()), extension, title);
  };

const exportBackup = () => exportRecords('KLX', 'klx', translate`Save backup`);
const exportCampaignData = () => exportRecords('CampaignData', 'json', translate`Export Campaign Data`);

/** It goes to strangers: nothing about sign-ins or waiting writes may be added. */
const exportDiagnosticData = (): Thunk<Promise<void>> => async (_dispatch, getState) => {
  const { legacyDecks, campaigns, legacyGuides, decks, campaigns_2, guides, deckEdits, filters } = getState();
  await saveFile(
    'DiagnosticData',
    {
      legacyDecks,
      legacyCampaigns: campaigns,
      legacyGuides,
      decks,
      campaigns: campaigns_2,
      guides,
      deckEdits,
      filters,
    },
    'json',
    translate`Export Diagnostic Data`,
  );
};

const restoreComplexBackup =
  (records: BackupRecords): Thunk =>
  (dispatch) => {
    dispatch({ type: 'RESTORE_COMPLEX_BACKUP', ...records });
    // Campaigns from a time without a sign-in to the deck website get their decks from there with its next answer.
    void dispatch(refreshOnReturn());
  };

const backupActions = { exportBackup, exportCampaignData, exportDiagnosticData, readBackup, restoreComplexBackup };
export const useBackupActions = () => useBoundActions(backupActions);

const getStoredRecords = createSelector(
  [
    ({ campaigns_2 }: AppState) => campaigns_2.all,
    ({ decks }: AppState) => decks.all,
    ({ guides }: AppState) => guides.all,
    ({ decks }: AppState) => decks.replacedLocalIds,
  ],
  (campaigns, decks, guides, replacedLocalIds): StoredRecords => ({ campaigns, decks, guides, replacedLocalIds }),
);

/** What a backup is compared with. */
export function useStoredRecords(): StoredRecords {
  const records = useAppSelector(getStoredRecords);
  const onAccount = useAccountCampaigns();
  return useMemo(() => ({ ...records, onAccount }), [records, onAccount]);
}
