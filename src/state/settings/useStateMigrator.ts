import { useCallback, useState } from 'react';
import { CURRENT_STATE_VERSION } from '@/model/settings';
import { useAppDispatch, useAppSelector } from '../store/store';
import { migrateStateV1 } from './settingsActions';

/** Whether the stored state comes from before the present layout, and the one step that brings it there. */
export function useStateMigrator(): [needsMigration: boolean, migrating: boolean, migrate: () => Promise<void>] {
  const dispatch = useAppDispatch();
  const needsMigration = useAppSelector(({ settings }) => (settings.version ?? 0) < CURRENT_STATE_VERSION);
  const [migrating, setMigrating] = useState(false);
  const migrate = useCallback(async () => {
    setMigrating(true);
    try {
      await dispatch(migrateStateV1());
    } finally {
      setMigrating(false);
    }
  }, [dispatch]);
  return [needsMigration, migrating, migrate];
}
