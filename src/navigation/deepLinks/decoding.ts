import { type CategoryWithProducts, type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { getMenuCategories } from '@/services/products/menu';
import { type MenuPage } from '@/services/products/requests';
import { type DeepLinkParams } from '@/stores/useDeepLinksStore';

export interface DecodedDeepLink {
  /** The word that names the place: "product". */
  type: string | undefined;
  id: string | undefined;
  params: DeepLinkParams;
}

const services = ['delivery', 'pickup'];
const origins = ['social', 'braze', 'google_ads', 'qr_express', 'other'];

/** A text that is no valid encoding is meant as it stands. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export function getQueryParamsHelper(
  query: string | undefined,
): Record<string, string | undefined> | undefined {
  if (!query) return undefined;
  return Object.fromEntries(query.split('&').map((piece) => piece.split('=').slice(0, 2)));
}

/** The origin is only believed when it is one of ours; campaign and medium mean nothing without it. */
function readParams(query: string | undefined): DeepLinkParams {
  const { service = '', origin = '', campaign, medium } = getQueryParamsHelper(query && decode(query)) ?? {};
  return {
    ...(services.includes(service) && { service }),
    ...(origins.includes(origin) && { origin, campaign, medium }),
  };
}

/** In a request's path these would lead to another address. */
const isStep = (text: string) => text === '.' || text === '..';

/**
 * Reads a link on a web site of the brand (https://ec.crunvo.example/product/12?service=pickup) or in the
 * app's own scheme (crunvo://product/12).
 */
export function decodedDeepLinkHelper(link: string): DecodedDeepLink | undefined {
  if (!link || link === 'null') return undefined;
  const [address = '', query] = link.split('?');
  const path = address.split('://').at(-1) ?? '';
  // Decoded piece by piece: a code may hold a "/" of its own.
  const pieces = path.split('/').filter(Boolean).map(decode);
  const [type, id] = (address.startsWith('http') ? pieces.slice(1) : pieces).slice(-2);
  return { type, id: id && !isStep(id) ? id : undefined, params: readParams(query) };
}

/** The channel of the service that a link names; delivery when it names none. */
export function getDeepLinkSelectedCatalogueIdHelper(
  service: string | undefined,
  country: Country,
): string | undefined {
  const ids = appParametersIdsByCountry[country.code];
  if (service === 'delivery') return ids && String(ids.channelDelivery);
  if (service === 'pickup') return ids && String(ids.channelPickUp);
  return CONSTANTS.TESSAL.DEFAULT_CATALOGUE.catalogueId;
}

/** Finds a category by its point-of-sale code, and its place in the menu: a hidden one has none. */
export function findCategoryAndPageHelper(
  pages: MenuPage[],
  externalId: string,
): { category?: CategoryWithProducts; index?: number } {
  const category = pages
    .flatMap(({ data }) => data)
    .find(({ additionalInfo }) => String(additionalInfo?.externalId ?? '') === externalId);
  if (!category) return {};
  const index = getMenuCategories(pages).indexOf(category);
  return index < 0 ? { category } : { category, index };
}
