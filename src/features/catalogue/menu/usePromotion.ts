import { type AppParameters, type PushInApp } from '@crunvo/records';

import { DELIVERY, PICK_UP } from '@/config/services';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGlobalStore, type VisitorType } from '@/stores/useGlobalStore';

/** What the brand puts forward, for new and for old customers and for each service. */
export function getPromotionHelper(
  catalogueId: string,
  visitorType: VisitorType | undefined,
  pushInApp: AppParameters['pushInApp'],
): PushInApp | undefined {
  const offers = visitorType === 'new' ? pushInApp?.newUser : pushInApp?.oldUser;
  if (catalogueId === DELIVERY.catalogueId) return offers?.delivery;
  return catalogueId === PICK_UP.catalogueId ? offers?.pickup : undefined;
}

/** The promotion of the day, unless the customer has had enough of it. */
export function useGetPromotion(): { promotion?: PushInApp; canShowPromo: boolean } {
  const pushInApp = useAppParametersStore((state) => state.appParameters?.pushInApp);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const { visitorType, showAgainPromoPopUp } = useGlobalStore();
  const promotion = getPromotionHelper(catalogueId, visitorType, pushInApp);
  return { promotion, canShowPromo: Boolean(promotion?.show && promotion.productId && showAgainPromoPopUp) };
}
