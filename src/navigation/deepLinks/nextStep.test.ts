/*
 * Goes through the decisions about a pending link, one row for each situation. A row starts from
 * `ready`, where nothing holds a link up, and changes what matters to it. Several rows also fix
 * the order of the checks, by letting two reasons apply at once.
 */
import { COLOMBIA } from '@/config/countries';

import { getNextStep, type LinkCircumstances, type LinkStep } from './nextStep';

const running = { isRunning: true, isInVain: false };
const inVain = { isRunning: false, isInVain: true };
/**
 * The coupon is in vain from the start, so a coupon row that leaves the lookups alone gets the
 * answer for a coupon that is gone.
 */
const lookups = { product: running, category: running, coupon: inVain };

/** Everything that a link may need is there. */
const ready: Omit<LinkCircumstances, 'link'> = {
  lookups,
  canNavigate: true,
  country: COLOMBIA,
  hasChosenService: true,
  place: 'known',
  canAskForPlace: true,
  uid: 'ana',
  isAnonymous: false,
};

const wait: LinkStep = { type: 'wait' };
const open: LinkStep = { type: 'open' };
const end: LinkStep = { type: 'end' };
const choose = (catalogueId: string): LinkStep => ({ type: 'chooseService', catalogueId });
const keepService: LinkStep = { type: 'keepService' };
const unchosen = { hasChosenService: false };
const unplaced = { place: 'missing' } as const;

// Two rows depend on order. A product link without an id gives up although no service is chosen
// yet, and a category in vain gives up although the place is missing. Overrides replace whole
// fields, so a row that changes one lookup has to spread the others.
test.each<[string, string, Partial<typeof ready>, LinkStep]>([
  ['waits for the app to be drawn', 'menu', { canNavigate: false }, wait],
  ['waits for a country', 'menu', { country: undefined }, wait],
  ['to the menu means delivery when it names no service', 'menu', unchosen, choose('1')],
  ['names its service', 'profile?pickup', unchosen, choose('3')],
  ['to the profile leaves the service alone', 'profile', unchosen, keepService],
  ['back from a payment leaves the service alone', 'paymentRedirect?delivery', unchosen, keepService],
  ['back from a payment needs no place', 'paymentRedirect', { ...unplaced, canAskForPlace: false }, open],
  ['to the menu asks where the customer is', 'menu', unplaced, wait],
  ['ends where nobody can be asked for a place', 'menu', { ...unplaced, canAskForPlace: false }, end],
  ['waits while the place is chosen on the map', 'menu', { place: 'beingChosen' }, wait],
  ['to no product leads nowhere', 'product', unchosen, { type: 'giveUp', missing: 'product' }],
  [
    'to a category that is gone leads nowhere, also without a place',
    'categories/7',
    { ...unplaced, lookups: { ...lookups, category: inVain } },
    { type: 'giveUp', missing: 'category' },
  ],
  ['to a product is followed while that is looked for', 'product/7', {}, open],
  ['to a coupon waits for the identity', 'coupon/5', { uid: undefined }, wait],
  ['to a coupon waits for its record', 'coupon/5', { lookups: { ...lookups, coupon: running } }, wait],
  ['to a coupon that is gone shows the others', 'coupon/5', {}, { type: 'open', isInVain: true }],
  ['to a coupon invites strangers to sign in', 'coupon/5', { isAnonymous: true }, open],
])('a link %s', (_name, address, circumstances, step) => {
  // Splits the short form into word, id and service: `profile?pickup` gives `profile`, no id and
  // `pickup`; `coupon/5` gives `coupon`, `5` and no service. An address that does not fit leaves
  // the word undefined, and the step would be `wait`.
  const [, word, id, service] = /^(\w+)(?:\/(\w+))?(?:\?(\w+))?$/.exec(address) ?? [];
  // The flow counts as started in all rows, so a `wait` here has another cause.
  const link = {
    deepLinkCollection: word,
    deepLinkCollectionId: id,
    deepLinkCollectionParams: { service },
    startDeepLinksFlow: true,
  };
  // The row's circumstances are spread after `ready` and so win over it.
  expect(getNextStep({ ...ready, ...circumstances, link })).toEqual(step);
});
