import { type ExpoConfig } from 'expo/config';

import { getLinkDomainOfProject, getSetting, getSettingOfEnvironment, hasProject } from './environment';

type IntentFilter = NonNullable<NonNullable<ExpoConfig['android']>['intentFilters']>[number];

/** The brand's web sites, in the order in which every list of them stands. */
export const getWebDomains = () =>
  ['EC', 'CO', 'CL', 'AR', 'VE'].map((code) => getSetting(`WEB_DOMAIN_${code}`));

const opensApp = { action: 'VIEW', category: ['BROWSABLE', 'DEFAULT'] };

/** Paths of the brand's web sites that the app shows itself. */
const pathsOfWebSites = [
  '/launch',
  '/product',
  '/menu',
  '/categories',
  '/coupons',
  '/promotions',
  '/shopping-cart',
];

/** First words of the links in our own scheme. QR coupons and payments are only followed inside the app. */
const hostsOfScheme = [
  'product',
  'menu',
  'categories',
  'coupons',
  'promotions',
  'launch',
  'profile',
  'shopping-cart',
];

/** Where the links of sign-in mails lead. */
const getSignInPage = () =>
  hasProject()
    ? {
        host: getLinkDomainOfProject() || `${getSetting('FIREBASE_PROJECT_ID')}.firebaseapp.com`,
        pathPrefix: '/__/auth/links',
      }
    : { host: getSettingOfEnvironment('SIGN_IN_LINK_DOMAIN'), pathPrefix: '/magic-link' };

export const getIntentFiltersMagicLinkData = (): IntentFilter['data'] => [
  { scheme: 'https', ...getSignInPage() },
];

/** Android combines the entries of one filter, so a bare "https" takes over every host and path beside it. */
export const getIntentFilterUniversalLink = (host: string): IntentFilter => ({
  ...opensApp,
  autoVerify: true,
  data: [...pathsOfWebSites.map((pathPrefix) => ({ scheme: 'http', host, pathPrefix })), { scheme: 'https' }],
});

export const getIntentFilterDeepLink = (): IntentFilter => ({
  ...opensApp,
  data: hostsOfScheme.map((host) => ({ scheme: 'crunvo', host })),
});

export const getIntentFilters = (): IntentFilter[] => [
  { ...opensApp, autoVerify: true, data: getIntentFiltersMagicLinkData() },
  ...getWebDomains().map(getIntentFilterUniversalLink),
  getIntentFilterDeepLink(),
];

export const getAssociatedDomains = () =>
  [getSignInPage().host, ...getWebDomains()].map((domain) => `applinks:${domain}`);
