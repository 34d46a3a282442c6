import { type CountryCode } from '@crunvo/records';
import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { subscribe } from 'node:diagnostics_channel';
import { setTimeout as wait } from 'node:timers/promises';
import { type PropsWithChildren } from 'react';

import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { useSetupLiveOrders } from '@/listeners/useSetupLiveOrders';
import { signOut } from '@/platform/identity';
import { setUpOwnSandbox } from '@/platform/ownSandbox.fixture';
import { useFetchCategoriesWithProducts } from '@/services/products/hooks';
import { buildQueryClient } from '@/services/queryClient';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShippingAddressStore } from '@/stores/useShippingAddressStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';

import { useListeners, useSetupTessal } from './startUp';

const noScreens = {
  returnToStart: () => {},
  openProfileCompletion: () => {},
  openPhoneVerification: () => {},
};

/** The menu as a screen asks for it. */
function useMenu() {
  const vendorId = useVendorsStore((state) => state.selectedVendorId);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const storeId = useStoresStore((state) => state.selectedStore?.storeId);
  return useFetchCategoriesWithProducts({ vendorId, catalogueId, storeId });
}

/** The app with a menu on its screen, in an outside world of its own. Call it at the top of a test file. */
export function setUpRunningApp() {
  const sandbox = setUpOwnSandbox();
  let cache: QueryClient;
  let requests: string[] = [];
  const unanswered = new Set<object>();

  const takeRequests = () => {
    const taken = requests;
    requests = [];
    return taken;
  };

  beforeAll(() => {
    jest.spyOn(console, 'warn').mockImplementation();
    subscribe('undici:request:create', (message) => {
      const { request } = message as { request: { path: string } };
      unanswered.add(request);
      if (!/^\/(events|control)\b/.test(request.path)) requests.push(request.path);
    });
    for (const end of ['trailers', 'error'])
      subscribe(`undici:request:${end}`, (message) => {
        unanswered.delete((message as { request: object }).request);
      });
  });
  afterEach(() => {
    cleanup();
    cache.clear();
  });

  const chooseCountry = (code: CountryCode) => {
    const country = CONSTANTS.TESSAL.COUNTRIES.find((candidate) => candidate.code === code);
    useCountriesStore.getState().setSelectedCountry(country);
    useVendorsStore.getState().setSelectedVendorId(appParametersIdsByCountry[code].vendorId);
  };

  const steerRestaurant = (storeId: number, isOpen: boolean) =>
    sandbox.ask('PUT', `control/restaurants/${storeId}`, { isOpen });

  /** Opens the app in Ecuador, on a phone that may be located. */
  const open = async () => {
    useAuthStore.setState({ isAnonymous: undefined, uid: undefined });
    cache = buildQueryClient();
    cache.setDefaultOptions({ queries: { staleTime: 900_000, retryDelay: 1 } });
    useCataloguesStore.getState().reset();
    useGeoStore.getState().reset();
    useGeoStore.getState().setPermissionsGranted(true);
    chooseCountry('EC');
    renderHook(
      () => {
        useSetupTessal();
        useListeners(noScreens);
        useSetupLiveOrders();
        useMenu();
      },
      {
        wrapper: ({ children }: PropsWithChildren) => (
          <QueryClientProvider client={cache}>{children}</QueryClientProvider>
        ),
      },
    );
    await waitFor(() => expect(useAuthStore.getState().uid).toBeTruthy());
  };

  return {
    /** Opens the app for a new customer. */
    async start() {
      await signOut();
      await open();
    },

    /** Closes the app as phones do, and opens it again after `meanwhile`. */
    async restart(meanwhile: () => Promise<unknown>) {
      cleanup();
      cache.clear();
      useStoresStore.getState().reset();
      useShoppingCartStore.getState().reset();
      useShippingAddressStore.getState().reset();
      await meanwhile();
      await open();
    },

    chooseCountry,
    steerRestaurant,

    /** Reads anew what the back end keeps of the customer. */
    reload: () => cache.invalidateQueries({ queryKey: [useAuthStore.getState().uid] }),

    /** Waits until everything is answered and nothing more is asked for a while. Gives the paths that were asked. */
    async settle(quietMs = 1000): Promise<string[]> {
      const asked = takeRequests();
      await wait(quietMs);
      return requests.length || unanswered.size || cache.isFetching()
        ? [...asked, ...(await this.settle(quietMs))]
        : asked;
    },

    /** A restaurant closes, and the app hears of it. */
    async closeRestaurant(storeId: number) {
      await steerRestaurant(storeId, false);
      await cache.invalidateQueries({ queryKey: ['stores'] });
    },

    demandFault: sandbox.demandFault,
  };
}
