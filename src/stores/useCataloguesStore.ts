import { type CartLocator } from '@crunvo/cart-engine';
import { type Catalogue } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { DELIVERY } from '@/config/services';
import { getCatalogueById } from '@/utils/catalogues';
import { notify } from '@/utils/notify';

import { createFieldStore, getStoreSetState, type NextValue } from './createFieldStore';
import { hasAccount, useAuthStore } from './useAuthStore';
import { useGlobalStore } from './useGlobalStore';
import { useShoppingCartStore } from './useShoppingCartStore';

const { ACCOUNT_ID, DEFAULT_CATALOGUE } = CONSTANTS.TESSAL;

export interface CataloguesState {
  /** The service that the customer orders with. */
  selectedCatalogue: Catalogue;
  /** Always written together with `selectedCatalogue`. */
  selectedCatalogueId: string;
  /** The customer has chosen it, or a link that they followed. Otherwise it is the one that orders begin with. */
  isCatalogueChosen: boolean;
}

/** What a change of service sets off outside the stores. */
export interface CatalogueChangeActions {
  deleteShoppingCart: (locator: CartLocator) => Promise<unknown>;
  logHomePageBannerCTAUtility: (index: number, content: string) => void;
  logSelectWorkflowUtility: (index: number, content: string, workflow: string) => void;
  logBrazeSelectedWorkflowUtility: (index: number, content: string) => void;
}

const choose = (selectedCatalogue: Catalogue): CataloguesState => ({
  selectedCatalogue,
  selectedCatalogueId: selectedCatalogue.catalogueId,
  isCatalogueChosen: true,
});

export const defaultValues = { ...choose(DEFAULT_CATALOGUE), isCatalogueChosen: false };

export const useCataloguesStore = createFieldStore(defaultValues, (set, get) => {
  const setSelectedCatalogueId = (catalogueId: string) => {
    try {
      set(choose(getCatalogueById(catalogueId)));
    } catch (error) {
      notify(error, 'setSelectedCatalogueId', 'Catalogue Store');
    }
  };

  return {
    setSelectedCatalogue: (next: NextValue<Catalogue>) =>
      set(choose(getStoreSetState(next, get().selectedCatalogue))),

    setSelectedCatalogueId,

    /**
     * The customer picks a service on the home screen. A cart belongs to one service, so that of another one goes first:
     * nobody may see the new service with the old cart.
     */
    updateCatalogueHandler: async (
      catalogueId: string,
      actions: CatalogueChangeActions,
      onChanged?: () => void,
    ) => {
      const identity = useAuthStore.getState();
      const { uid } = identity;
      const { shoppingCart: cart } = useShoppingCartStore.getState();
      // Another window may have filled it for this very service.
      const isKept = [get().selectedCatalogueId, String(cart?.channelId)].includes(catalogueId);
      if (cart && !isKept && uid) {
        try {
          await actions.deleteShoppingCart({
            anonymous: !hasAccount(identity),
            accountId: ACCOUNT_ID,
            customerId: uid,
          });
        } catch (error) {
          notify(error, 'updateCatalogueHandler', 'Catalogue Store');
        }
      }

      const index = Number(catalogueId);
      const workflow = catalogueId === DELIVERY.catalogueId ? 'Delivery' : 'Pickup';
      actions.logHomePageBannerCTAUtility(index, workflow);
      actions.logSelectWorkflowUtility(index, workflow, workflow);
      actions.logBrazeSelectedWorkflowUtility(index, workflow);

      setSelectedCatalogueId(catalogueId);
      useGlobalStore.getState().setSelectedWorkflow(workflow);
      onChanged?.();
    },

    reset: () => set(defaultValues),
  };
});
