/*
 * Keeps the selected country's remote parameters, their ids and the state of the support screen,
 * each with a plain setter from `createFieldStore`.
 */
import { type AppParameters } from '@crunvo/records';

import { type AppParametersIds } from '@/config/countries';

import { createFieldStore } from './createFieldStore';

/** Whether the support screen covers the app, and why. */
export type OutOfServiceOrUpdate = { show: true; type: 'OUT_OF_SERVICE' | 'UPDATE' } | { show: false };

export interface AppParametersState {
  /** The selected country's remote parameters. */
  appParameters: AppParameters | undefined;
  appParametersIds: AppParametersIds | undefined;
  showOutOfServiceOrUpdate: OutOfServiceOrUpdate | undefined;
}

/**
 * Fields are listed even when undefined, because the setters are made from these keys: one left
 * out would have no setter.
 */
export const defaultValues: AppParametersState = {
  appParameters: undefined,
  appParametersIds: undefined,
  showOutOfServiceOrUpdate: undefined,
};

export const useAppParametersStore = createFieldStore(defaultValues);
