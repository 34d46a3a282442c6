import { useListenAddresses } from './useListenAddresses';
import { useListenBillingData } from './useListenBillingData';
import { useListenCatalogue } from './useListenCatalogue';
import { useListenGeo } from './useListenGeo';
import { useListenStores } from './useListenStores';
import { type AccountScreens, useListenUser } from './useListenUser';
import { useListenVendor } from './useListenVendor';

/** Keeps the stores true to each other. When one change concerns several of them, they act in this order. */
export function useListeners(accountScreens: AccountScreens): void {
  useListenUser(accountScreens);
  useListenStores();
  useListenVendor();
  useListenAddresses();
  useListenGeo();
  useListenBillingData();
  useListenCatalogue();
}
