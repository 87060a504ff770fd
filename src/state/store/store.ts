import { useDispatch, useSelector } from 'react-redux';
import { onAppHidden } from '@/platform/appHidden';
import { keyValue } from '@/platform/keyValue';
import { type AppDispatch, createAppStore } from './createStore';
import type { AppState } from './rootReducer';

/** The one store of the app. Its state is complete once `persistor.restored` has resolved. */
export const { store, persistor, sessions } = createAppStore(keyValue);

onAppHidden(() => void persistor.flush());

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<AppState>();
