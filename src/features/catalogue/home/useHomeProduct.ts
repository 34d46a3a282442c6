/*
 * Offers the home product of each service and carries out its order. The app parameters name the
 * products and say which services are active; from both comes the list of offers. With a single
 * offer a press goes straight on to the order, with two the customer chooses first. Each order
 * runs through chooseService, so its event and the step to the product page happen only after the
 * service is selected.
 */
import { type HomeProduct, type SuggestionSource } from '@crunvo/records';
import { useState } from 'react';

import { logSelectAddProduct, logSelectSuggestion, logViewAddProdModal } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { DELIVERY, PICK_UP } from '@/config/services';
import { navigationRef } from '@/navigation/navigationRef';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { chooseService, type Service, services } from './serviceChoice';

const category = CONSTANTS.HOME_PRODUCT_CATEGORY;

/** How events name a service, and a product that was chosen for it here. */
const origins: Record<Service, { workflow: string; suggestionSource: SuggestionSource }> = {
  delivery: { workflow: DELIVERY.name, suggestionSource: 'delivery_add_prod' },
  pickup: { workflow: PICK_UP.name, suggestionSource: 'express_add_prod' },
};

/** The way from the home screen straight to the product that the brand puts forward today. */
export function useHomeProduct() {
  // Until the parameters are there, both values are undefined, so nothing is offered.
  const { homeProduct, servicesAvailability } = useAppParametersStore((state) => state.appParameters) ?? {};
  const [isChoosingService, setIsChoosingService] = useState(false);

  const products: Record<Service, HomeProduct | undefined> = {
    delivery: homeProduct?.deliveryProduct,
    pickup: homeProduct?.pickUpProduct,
  };
  // Keeps the order of services: delivery comes first if both are offered.
  const offers = services.filter(
    (service) => servicesAvailability?.[service]?.active && products[service]?.productId,
  );

  const order = (service: Service) => {
    const { productId, productName = '' } = products[service] ?? {};
    // Callers can pass a service that isn't offered, and such a call ends here without a trace.
    if (!productId || !offers.includes(service)) return;
    const { workflow, suggestionSource } = origins[service];
    void chooseService(service, () => {
      logSelectSuggestion({
        product: { productId, name: productName },
        workflow,
        suggestionSource,
        category,
      });
      // Closed only now: if the service can't be selected, the choice stays open.
      setIsChoosingService(false);
      navigationRef.navigate('ProductDetail', {
        productId,
        name: productName,
        category,
        goToCategoriesHome: true,
        suggestionSource,
      });
    });
  };

  const addProduct = () => {
    logSelectAddProduct();
    // With only pickup on offer, first is 'pickup' and second is undefined, so the order starts
    // without a question.
    const [first, second] = offers;
    if (second) {
      setIsChoosingService(true);
      logViewAddProdModal();
    } else if (first) order(first);
  };

  return {
    hasOffer: offers.length > 0,
    addProduct,
    order,
    isChoosingService,
    closeChoice: () => setIsChoosingService(false),
  };
}
