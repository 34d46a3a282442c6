import { createFieldStore } from './createFieldStore';

/** What a link's query says about where it comes from. */
export interface DeepLinkParams {
  service?: string;
  name?: string;
  origin?: string;
  campaign?: string;
  medium?: string;
}

/** The link being followed. Its params and origin outlive it: later events name them. */
export interface DeepLinkState {
  deepLinkCollection: string | undefined;
  deepLinkCollectionId: string | undefined;
  deepLinkCollectionParams: DeepLinkParams | undefined;
  startDeepLinksFlow: boolean;
  deepLinkOrigin: string | undefined;
}

export const defaultValues: DeepLinkState = {
  deepLinkCollection: undefined,
  deepLinkCollectionId: undefined,
  deepLinkCollectionParams: undefined,
  startDeepLinksFlow: false,
  deepLinkOrigin: undefined,
};

export const resetValues: Partial<DeepLinkState> = {
  deepLinkCollection: undefined,
  deepLinkCollectionId: undefined,
  startDeepLinksFlow: false,
};

export const useDeepLinksStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(resetValues),
}));
