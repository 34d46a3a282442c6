import { type SuggestionSource } from '@crunvo/records';
import { type ReactNode } from 'react';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';

export interface LoadingConfig {
  show: boolean;
  text?: string;
}

/** What the error dialog shows. Each button is there only when its handler is given. */
export interface ErrorMessageContent {
  icon?: ReactNode;
  title?: string;
  description?: string;
  buttonMainText?: string;
  onPressMainButton?: () => void;
  tryAgainText?: string;
  onPressTryAgain?: () => void;
  communicateToSupportText?: string;
  onPressCommunicateToSupport?: () => void;
  onCloseButton?: () => void;
}

export interface MessageErrorConfig {
  show: boolean;
  errorMessage: ErrorMessageContent;
}

/** Extra work that the move-cart dialog does first, before its own. */
export interface MoveCartConfig {
  show: boolean;
  onPressNewShoppingCart?: () => void;
  onPressKeepShoppingCart?: () => void;
}

/** The service as analytics name it. */
export type WorkflowName = 'Delivery' | 'Pickup';

export type VisitorType = 'returning' | 'new';

export interface GlobalState {
  loading: LoadingConfig | undefined;
  messageError: MessageErrorConfig | undefined;
  moveCartConfig: MoveCartConfig | undefined;
  isNavigationReady: boolean;
  showAgainPromoPopUp: boolean;
  showTermsAndConditionModal: boolean;
  suggestionSource: SuggestionSource | undefined;
  selectedWorkflow: WorkflowName | undefined;
  previousWorkflow: WorkflowName | undefined;
  visitorType: VisitorType | undefined;
  showHomeStrips: boolean;
  isImageLoaded: boolean;
}

export const defaultValues: GlobalState = {
  loading: undefined,
  messageError: undefined,
  moveCartConfig: undefined,
  isNavigationReady: false,
  showAgainPromoPopUp: true,
  showTermsAndConditionModal: false,
  suggestionSource: undefined,
  selectedWorkflow: undefined,
  previousWorkflow: undefined,
  visitorType: undefined,
  showHomeStrips: true,
  isImageLoaded: false,
};

/** What the app asked or knew of a customer; all else tells how far the app itself has come. */
export const resetValues: Partial<GlobalState> = {
  messageError: undefined,
  moveCartConfig: undefined,
  showTermsAndConditionModal: false,
  suggestionSource: undefined,
  selectedWorkflow: undefined,
  previousWorkflow: undefined,
  visitorType: undefined,
};

export const useGlobalStore = createFieldStore(defaultValues, (set, get) => ({
  /** Remembers the service before, unless the same one is chosen again. */
  setSelectedWorkflow: (next: NextValue<WorkflowName | undefined>) => {
    const previousWorkflow = get().selectedWorkflow;
    const selectedWorkflow = getStoreSetState(next, previousWorkflow);
    if (selectedWorkflow !== previousWorkflow) set({ selectedWorkflow, previousWorkflow });
  },
  reset: () => set(resetValues),
}));

/** Puts a failure before the customer that they can only take note of. */
export const showError = (content: Pick<ErrorMessageContent, 'title' | 'description'> = {}): void =>
  useGlobalStore
    .getState()
    .setMessageError({ show: true, errorMessage: { ...content, onPressMainButton: () => {} } });
