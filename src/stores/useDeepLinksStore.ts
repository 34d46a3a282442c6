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
  /** Its place has been opened. Until then, whatever is in front shows something else, if on the same screen. */
  isPlaceOpen: boolean;
  deepLinkOrigin: string | undefined;
}

export const defaultValues: DeepLinkState = {
  deepLinkCollection: undefined,
  deepLinkCollectionId: undefined,
  deepLinkCollectionParams: undefined,
  startDeepLinksFlow: false,
  isPlaceOpen: false,
  deepLinkOrigin: undefined,
};

export const resetValues: Partial<DeepLinkState> = {
  deepLinkCollection: undefined,
  deepLinkCollectionId: undefined,
  startDeepLinksFlow: false,
  isPlaceOpen: false,
};

export const useDeepLinksStore = createFieldStore(defaultValues, (set) => ({
  reset: () => set(resetValues),
}));
