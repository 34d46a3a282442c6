/*
 * Pins down how a link's text becomes type, id and parameters, which catalogue a service stands
 * for, and how a category is found by its code.
 */
import { ECUADOR } from '@/config/countries';

import {
  decodedDeepLinkHelper,
  findCategoryAndPageHelper,
  getDeepLinkSelectedCatalogueIdHelper,
} from './decoding';

const site = 'https://ec.crunvo.example';

// A row holds the link, the type, the id and the parameters. For a web link the host is dropped
// and the last two pieces count: menu, categories, 77 gives type `categories` and id `77`. A link
// in the app's own scheme has no host to drop.
test.each([
  [
    `${site}/product/1234?service=pickup&origin=braze&campaign=spring&medium=push`,
    'product',
    '1234',
    { service: 'pickup', origin: 'braze', campaign: 'spring', medium: 'push' },
  ],
  [`${site}/launch`, 'launch', undefined, {}],
  [`${site}/launch/`, 'launch', undefined, {}],
  [`${site}/menu/categories/77`, 'categories', '77', {}],
  [site, undefined, undefined, {}],
  ['crunvo://categories/77', 'categories', '77', {}],
  ['crunvo://profile', 'profile', undefined, {}],
  ['crunvo:///profile', 'profile', undefined, {}],
  // What a query holds is no part of the way.
  [`${site}/product/12?next=https://elsewhere.example/coupons/5`, 'product', '12', {}],
  [`${site}/coupons/2%20POR%201%3F?service=delivery`, 'coupons', '2 POR 1?', { service: 'delivery' }],
  [`${site}/product/BALDE%2010%2FP`, 'product', 'BALDE 10/P', {}],
  [`${site}/coupons/50%`, 'coupons', '50%', {}],
  // An id never leads a request to another address.
  [`${site}/product/..`, 'product', undefined, {}],
  [`${site}/product/%2e%2e`, 'product', undefined, {}],
  // An unknown service switches nothing, an unknown origin is not believed.
  [`${site}/menu?service=PICKUP&origin=newsletter&campaign=spring`, 'menu', undefined, {}],
  [`${site}/menu?origin=braze`, 'menu', undefined, { origin: 'braze' }],
  [
    `${site}/menu?origin=qr%5Fexpress&medium=a%20table`,
    'menu',
    undefined,
    { origin: 'qr_express', medium: 'a table' },
  ],
])('%s leads to %s %s', (link, type, id, params) => {
  // `toEqual` treats an undefined field like a missing one, so a row with an origin alone passes
  // although campaign and medium are present as undefined.
  expect(decodedDeepLinkHelper(link)).toEqual({ type, id, params });
});

// The second case is the word "null" as text, not the value.
test.each(['', 'null'])('"%s" is no link', (link) => {
  expect(decodedDeepLinkHelper(link)).toBeUndefined();
});

// The channels are expected as strings. Without a service the default catalogue from the constants
// answers, whatever the country.
test.each([
  ['delivery', '1'],
  ['pickup', '3'],
  [undefined, '1'],
])('a link for the service %s opens the menu of channel %s', (service, channel) => {
  expect(getDeepLinkSelectedCatalogueIdHelper(service, ECUADOR)).toBe(channel);
});

test.each([
  ['in its place among all pages', '77', 3],
  ['without a place when the menu hides it', '2', undefined],
])('a category is found by its code, %s', (_name, code, index) => {
  // The codes are numbers here and strings in a link, so the search has to compare them as text.
  // Category 2 is the hidden one.
  const build = (externalId: number) => ({ additionalInfo: { externalId }, displayInMenu: externalId !== 2 });
  const pages = [{ data: [1, 2, 3].map(build) }, { data: [4, 77].map(build) }] as never;
  // The index runs across pages and skips hidden categories: of 1, 2, 3, 4, 77 the menu keeps 1,
  // 3, 4, 77, which puts 77 at 3.
  expect(findCategoryAndPageHelper(pages, code)).toEqual({ category: build(Number(code)), index });
  // The whole code has to match: 7 is not found in 77.
  expect(findCategoryAndPageHelper(pages, '7')).toEqual({});
});
