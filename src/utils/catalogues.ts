import { type Catalogue, type CatalogueName, type CountryCode } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { DELIVERY } from '@/config/services';
import { t } from '@/i18n';

const { CATALOGUES } = CONSTANTS.TESSAL;

export const getPickUpModes = (): Catalogue[] =>
  CATALOGUES.filter(({ catalogueId }) => catalogueId !== DELIVERY.catalogueId);

/** The first service with the id: both pick-up services share theirs, so "3" is pick-up to go. */
export function getCatalogueById(catalogueId: string): Catalogue {
  const catalogue = CATALOGUES.find((candidate) => candidate.catalogueId === catalogueId);
  if (!catalogue) throw new Error(`"${catalogueId}" does not correspond to a valid catalogue ID`);
  return catalogue;
}

/** Which services a channel can mean. Pick-up to go and in the restaurant share one, so both can hold. */
export function checkCatalogueSelectedUtility(channelId: number) {
  const countries = Object.values(appParametersIdsByCountry);
  return {
    isDelivery: countries.some(({ channelDelivery }) => channelDelivery === channelId),
    isPickupToGo: countries.some(({ channelPickUp }) => channelPickUp === channelId),
    isPickupInStore: countries.some(({ channelPickUpInStore }) => channelPickUpInStore === channelId),
  };
}

/** The service as events name it. */
export function getFulfillmentType(catalogueName: string | undefined): 'Delivery' | 'Pickup' | 'Other' {
  if (catalogueName === 'DELIVERY') return 'Delivery';
  return catalogueName === 'PICKUP_IN_PLACE' || catalogueName === 'PICKUP_TO_GO' ? 'Pickup' : 'Other';
}

/** Eating in the restaurant has a name of its own in some countries. */
export function getPickupInPlaceLabelByCountryUtility(
  { name, friendlyName }: { name: CatalogueName; friendlyName: string },
  countryCode: CountryCode | undefined,
): string {
  if (name !== 'PICKUP_IN_PLACE') return friendlyName;
  switch (countryCode) {
    case 'CL':
    case 'AR':
    case 'CO':
      return t(`${countryCode}.pickupInPlace`);
    default:
      return friendlyName;
  }
}
