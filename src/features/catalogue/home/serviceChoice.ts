import {
  logBrazeSelectedWorkflowUtility,
  logHomePageBannerCTAUtility,
  logSelectWorkflowUtility,
} from '@/analytics';
import { DELIVERY, PICK_UP } from '@/config/services';
import { navigationRef } from '@/navigation/navigationRef';
import { deleteShoppingCart } from '@/platform/cartEngine';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCataloguesStore } from '@/stores/useCataloguesStore';

export const services = ['delivery', 'pickup'] as const;
export type Service = (typeof services)[number];

/** The id under which the country's menu knows a service. */
function getServiceId(service: Service): string {
  const ids = useAppParametersStore.getState().appParametersIds;
  if (service === 'delivery') return ids ? String(ids.channelDelivery) : DELIVERY.catalogueId;
  return ids ? String(ids.channelPickUp) : PICK_UP.catalogueId;
}

let isChoosing = false;
const isAtHome = () => navigationRef.getCurrentRoute()?.name === 'Home';

/**
 * Selects a service and goes on with it, once the cart of another one is gone: only for those who are still at home.
 * A second press meanwhile, or while the next screen already comes, starts nothing.
 */
export async function chooseService(service: Service, goOn: () => void): Promise<void> {
  if (isChoosing || !isAtHome()) return;
  isChoosing = true;
  try {
    await useCataloguesStore.getState().updateCatalogueHandler(
      getServiceId(service),
      {
        deleteShoppingCart,
        logHomePageBannerCTAUtility,
        logSelectWorkflowUtility,
        logBrazeSelectedWorkflowUtility,
      },
      () => isAtHome() && goOn(),
    );
  } finally {
    isChoosing = false;
  }
}

/** The controls of the header are counted together with the services. */
export function logHeaderChoice(index: number, content: string): void {
  logHomePageBannerCTAUtility(index, content);
  logSelectWorkflowUtility(index, content, 'Other');
  logBrazeSelectedWorkflowUtility(index, content);
}
