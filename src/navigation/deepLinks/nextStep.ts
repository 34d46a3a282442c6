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
  /** The customer goes on with their own. */
  | { type: 'keepService' }
  | { type: 'giveUp'; missing: 'category' | 'product' }
  /** Ends the link where the customer is. */
  | { type: 'end' }
  /** Without the coupon that the link names, the list of all coupons opens and the link ends. */
  | { type: 'open'; isInVain?: true };

const wait: LinkStep = { type: 'wait' };

/** Lets the link choose its service. Without a word of it, only a menu changes the customer's own. */
function getServiceStep(
  { deepLinkCollection, deepLinkCollectionParams }: LinkCircumstances['link'],
  country: Country,
): LinkStep {
  const { needsMenu, isOfPayment } = getCollection(deepLinkCollection);
  const service = deepLinkCollectionParams?.service;
  if (isOfPayment || !(service || needsMenu)) return { type: 'keepService' };
  const catalogueId = getDeepLinkSelectedCatalogueIdHelper(service, country);
  return catalogueId ? { type: 'chooseService', catalogueId } : wait;
}

/** What to do next about the pending link, from all that is known now. */
export function getNextStep(circumstances: LinkCircumstances): LinkStep {
  const { link, lookups, country, place, uid, isAnonymous } = circumstances;
  const { deepLinkCollection: word, deepLinkCollectionId: id } = link;
  if (!circumstances.canNavigate || !link.startDeepLinksFlow || !word || !country) return wait;

  const missing = word === words.CATEGORIES_DEEP_LINK ? 'category' : 'product';
  const isOfMenu = word === words.CATEGORIES_DEEP_LINK || word === words.PRODUCT_DETAILS_DEEP_LINK;
  if (isOfMenu && !id) return { type: 'giveUp', missing };

  if (!circumstances.hasChosenService) return getServiceStep(link, country);
  if (isOfMenu && lookups[missing].isInVain) return { type: 'giveUp', missing };

  if (getCollection(word).needsPlace && place !== 'known')
    return place === 'missing' && !circumstances.canAskForPlace ? { type: 'end' } : wait;

  if (word !== words.QR_COUPON_DETAILS_DEEP_LINK) return { type: 'open' };
  if (!uid || lookups.coupon.isRunning) return wait;
  // The list of coupons invites a customer without an account to sign in, and ends the link itself.
  const isInvited = isAnonymous && id;
  return lookups.coupon.found || isInvited ? { type: 'open' } : { type: 'open', isInVain: true };
}
