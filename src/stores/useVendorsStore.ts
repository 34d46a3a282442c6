/*
 * Holds the id of the selected vendor, which is the default one at the start and after a reset.
 * The setter checks a new id against the configured list before it writes it.
 */
import { CONSTANTS } from '@/config/constants';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';

const { DEFAULT_VENDOR, VENDORS_IDS } = CONSTANTS.TESSAL;

export interface VendorsState {
  /** The brand's business unit in the selected country. */
  selectedVendorId: string;
}

export const defaultValues: VendorsState = { selectedVendorId: DEFAULT_VENDOR.id };

export const useVendorsStore = createFieldStore(defaultValues, (set, get) => ({
  setSelectedVendorId: (next: NextValue<string>) => {
    const selectedVendorId = getStoreSetState(next, get().selectedVendorId);
    // Throwing before `set` leaves the earlier selection as it was.
    if (!VENDORS_IDS.includes(selectedVendorId)) {
      throw new Error(`"${selectedVendorId}" does not correspond to a valid vendor ID`);
    }
    set({ selectedVendorId });
  },
  reset: () => set(defaultValues),
}));
