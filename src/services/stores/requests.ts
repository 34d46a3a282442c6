import { type Store } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';
import { ReadableError } from '@/utils/failures';
import { answerLater, shouldMock } from '@/utils/mockMode';

import { requestData } from '../request';

/** By its north-west and its south-east corner. */
export interface Corners {
  topLat: number;
  topLng: number;
  bottomLat: number;
  bottomLng: number;
}

interface StoresQuestion extends Partial<Corners> {
  vendorId?: string;
  catalogueId?: string;
  /** How to choose restaurants around a point. */
  geoType?: 'geo-shape' | 'geo-distance' | 'geo-bounding-box';
  lat?: number;
  lng?: number;
  isDefault?: true;
  query?: string;
  additionalFields?: 'polygons';
  storeId?: number;
}

const askStores = <Reply>(question: StoresQuestion): Promise<Reply> =>
  requestData({
    url: 'api/v3/stores',
    params: { accountId: CONSTANTS.TESSAL.ACCOUNT_ID, ...question },
    isPublic: true,
  });

/** A delivery area decides who delivers; whoever picks up may go as far as they like. */
const geoTypeOf = (catalogueId: string | undefined) =>
  catalogueId === DELIVERY.catalogueId ? 'geo-shape' : 'geo-distance';

/** The restaurants around a point. The first one serves it. */
export async function fetchNearbyStores(
  vendorId: string,
  lat: number,
  lng: number,
  catalogueId?: string,
): Promise<Store[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockStores(catalogueId));
  return askStores({ catalogueId, geoType: geoTypeOf(catalogueId), lat, lng, vendorId });
}

/** The restaurant that serves where no other does. */
export async function fetchDefaultStore(vendorId: string, catalogueId: string): Promise<Store> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockStore({ storeId: 1, isDefault: true }));
  const geoType = geoTypeOf(catalogueId);
  const [store] = await askStores<Store[]>({ catalogueId, geoType, isDefault: true, vendorId });
  if (!store) throw new ReadableError(t('stores.noDefaultStore'));
  return store;
}

export async function fetchStoresInBoundaries({
  catalogueId,
  ...box
}: Corners & { lat: number; lng: number; catalogueId: string; vendorId: string }): Promise<Store[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockStores(catalogueId));
  return askStores({ catalogueId, geoType: 'geo-bounding-box', ...box });
}

/** The restaurants whose name or place holds a text, with the areas they deliver to. */
export async function fetchStores(
  vendorId: string,
  catalogueId: string | undefined,
  query: string,
): Promise<Store[]> {
  if (__DEV__ && shouldMock)
    return answerLater(async () => (await import('./mocks')).mockStores(catalogueId));
  const geoType = geoTypeOf(catalogueId);
  return askStores({ catalogueId, geoType, query, additionalFields: 'polygons', vendorId });
}

export async function fetchStoreDetails(storeId: number): Promise<Store> {
  if (__DEV__ && shouldMock) return answerLater(async () => (await import('./mocks')).mockStore({ storeId }));
  return askStores({ storeId });
}
