import { type Country } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { type DeepLinkState } from '@/stores/useDeepLinksStore';

import { getCollection } from './collections';
import { getDeepLinkSelectedCatalogueIdHelper } from './decoding';
import { type LinkLookups } from './lookups';

const { DEEP_LINK_COLLECTIONS: words } = CONSTANTS;

/** What decides about the way of a link. */
export interface LinkCircumstances {
  link: Pick<
    DeepLinkState,
    'deepLinkCollection' | 'deepLinkCollectionId' | 'deepLinkCollectionParams' | 'startDeepLinksFlow'
  >;
  lookups: Pick<LinkLookups, 'product' | 'category' | 'coupon'>;
  /** There are screens, and the customer may leave the one in front. */
  canNavigate: boolean;
  country: Country | undefined;
  selectedCatalogueId: string | undefined;
  /** A link chooses the service once: after that, the customer may choose another one while the link waits. */
  hasChosenService: boolean;
  place: 'known' | 'missing' | 'beingChosen';
  canAskForPlace: boolean;
  uid: string | undefined;
  isAnonymous: boolean | undefined;
}

export type LinkStep =
  | { type: 'wait' }
  | { type: 'chooseService'; catalogueId: string }
  | { type: 'giveUp'; missing: 'category' | 'product' }
  /** Ends the link where the customer is. */
  | { type: 'end' }
  /** Without the coupon that the link names, the list of all coupons opens and the link ends. */
  | { type: 'open'; isInVain?: true };

const wait: LinkStep = { type: 'wait' };

/** The channel that the link wants. Without a word of it, only a menu changes the customer's own. */
function getWantedCatalogueId(
  { deepLinkCollection, deepLinkCollectionParams }: LinkCircumstances['link'],
  country: Country,
  selectedCatalogueId: string | undefined,
): string | undefined {
  const { needsMenu, isOfPayment } = getCollection(deepLinkCollection);
  const service = deepLinkCollectionParams?.service;
  const isFree = !isOfPayment && (service || needsMenu);
  return isFree ? getDeepLinkSelectedCatalogueIdHelper(service, country) : selectedCatalogueId;
}

/** What to do next about the pending link, from all that is known now. */
export function getNextStep(circumstances: LinkCircumstances): LinkStep {
  const { link, lookups, country, selectedCatalogueId, place, uid, isAnonymous } = circumstances;
  const { deepLinkCollection: word, deepLinkCollectionId: id } = link;
  if (!circumstances.canNavigate || !link.startDeepLinksFlow || !word || !country) return wait;

  const missing = word === words.CATEGORIES_DEEP_LINK ? 'category' : 'product';
  const isOfMenu = word === words.CATEGORIES_DEEP_LINK || word === words.PRODUCT_DETAILS_DEEP_LINK;
  if (isOfMenu && !id) return { type: 'giveUp', missing };

  if (!circumstances.hasChosenService) {
    const catalogueId = getWantedCatalogueId(link, country, selectedCatalogueId);
    return catalogueId ? { type: 'chooseService', catalogueId } : wait;
  }
  if (isOfMenu && lookups[missing].isInVain) return { type: 'giveUp', missing };

  if (getCollection(word).needsPlace && place !== 'known')
    return place === 'missing' && !circumstances.canAskForPlace ? { type: 'end' } : wait;

  if (word !== words.QR_COUPON_DETAILS_DEEP_LINK) return { type: 'open' };
  if (!uid || lookups.coupon.isRunning) return wait;
  // The list of coupons invites a customer without an account to sign in, and ends the link itself.
  const isInvited = isAnonymous && id;
  return lookups.coupon.found || isInvited ? { type: 'open' } : { type: 'open', isInVain: true };
}
