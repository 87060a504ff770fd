import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { StoreAction } from '@/model/actions';
import type { Plan } from './persist';
import { settings } from './settingsSlice';

const slices = {
  settings,
};

export const rootReducer = combineReducers(slices) as unknown as Reducer<AppState, StoreAction>;
export type AppState = { [K in keyof typeof slices]: ReturnType<(typeof slices)[K]> };

/** Where each slice is stored. What isn't listed lasts for one run of the app. */
export const STORED_SLICES = {
  settings: { entry: 'settings' },
} as const satisfies Plan;
