import { nativeSettings } from './nativeSettings';

/**
 * Settings of services whose SDKs are not part of the app, under the names by which those SDKs look for them:
 * a build that adds an SDK finds it set up.
 */

/** Lets links with a scheme come back into the iOS app. */
const urlType = (scheme: string, name?: string) => ({
  ...(name && { CFBundleURLName: name }),
  CFBundleURLSchemes: [scheme],
});

/** Documents that the app can't show itself are handed to the phone's own viewer. */
export const withPdfViewer = () =>
  nativeSettings('withPdfViewer', { queries: [{ mimeType: 'application/pdf' }] });

/** Messages that Firebase shows while the app sleeps carry the brand's mark, not a grey square. */
export const withFirebase = () =>
  nativeSettings('withFirebase', {
    metaResources: {
      'com.google.firebase.messaging.default_notification_icon': '@drawable/notification_icon',
      'com.google.firebase.messaging.default_notification_color': '@color/notification_accent',
      // Of messages that the app's own package shows.
      'expo.modules.notifications.default_notification_icon': '@drawable/notification_icon',
      'expo.modules.notifications.default_notification_color': '@color/notification_accent',
    },
    resources: { color: { notification_accent: '#ff3344' } },
  });

/** Read by the code that starts MercadoPago's SDK: the account of each country has a key. */
export const withMercadoPago = (publicKeys: { colombia: string; argentina: string }) =>
  nativeSettings('withMercadoPago', {
    metaData: {
      'com.mercadopago.PUBLIC_KEY_CO': publicKeys.colombia,
      'com.mercadopago.PUBLIC_KEY_AR': publicKeys.argentina,
    },
    infoPlist: { MercadoPagoPublicKeys: { CO: publicKeys.colombia, AR: publicKeys.argentina } },
  });

/** Without this the phone answers that nothing can dial, write a mail or open a chat. */
export const withLinkResolver = () =>
  nativeSettings('withLinkResolver', {
    queries: [{ scheme: 'tel' }, { scheme: 'mailto' }, { scheme: 'whatsapp' }],
    infoPlist: { LSApplicationQueriesSchemes: ['tel', 'mailto', 'whatsapp'] },
  });

export const withDynamicLinks = (customDomains: string[]) =>
  nativeSettings('withDynamicLinks', { infoPlist: { FirebaseDynamicLinksCustomDomains: customDomains } });

export const withFacebook = (app: { id: string; clientToken: string; displayName: string }) =>
  nativeSettings('withFacebook', {
    // A bare id would be read as a number, and rounded.
    metaData: {
      'com.facebook.sdk.ApplicationId': '@string/facebook_app_id',
      'com.facebook.sdk.ClientToken': '@string/facebook_client_token',
      'com.facebook.sdk.ApplicationName': app.displayName,
    },
    resources: { string: { facebook_app_id: app.id, facebook_client_token: app.clientToken } },
    infoPlist: {
      FacebookAppID: app.id,
      FacebookClientToken: app.clientToken,
      FacebookDisplayName: app.displayName,
      CFBundleURLTypes: [urlType(`fb${app.id}`)],
      LSApplicationQueriesSchemes: ['fbapi', 'fb-messenger-share-api'],
    },
  });

export const withBraze = (account: {
  androidKey: string;
  iosKey: string;
  endpoint: string;
  senderId: string;
}) =>
  nativeSettings('withBraze', {
    resources: {
      string: {
        com_braze_api_key: account.androidKey,
        com_braze_custom_endpoint: account.endpoint,
        com_braze_firebase_cloud_messaging_sender_id: account.senderId,
      },
      integer: { com_braze_session_timeout: '60' },
      bool: {
        com_braze_geofences_enabled: 'true',
        com_braze_firebase_cloud_messaging_registration_enabled: 'true',
        com_braze_handle_push_deep_links_automatically: 'true',
        com_braze_sdk_authentication_enabled: 'false',
        com_braze_enable_location_collection: 'true',
        com_braze_automatic_geofence_requests_enabled: 'false',
        com_braze_push_notification_html_rendering_enabled: 'true',
      },
      color: { com_braze_default_notification_accent_color: '#ff3344' },
      drawable: { com_braze_push_small_notification_icon: '@drawable/notification_icon' },
    },
    infoPlist: {
      Braze: {
        ApiKey: account.iosKey,
        Endpoint: account.endpoint,
        SessionTimeout: 60,
        EnableGeofence: true,
        UseBrazePush: true,
        EnableSDKAuth: false,
        EnableAutomaticLocationCollection: true,
        EnableAutomaticGeofenceRequests: false,
        DismissModalOnOutsideTap: true,
        RequestPushPermissionsAutomatically: false,
      },
    },
  });

export const withPushNotifications = (reversedClientId: string) =>
  nativeSettings('withPushNotifications', {
    infoPlist: { CFBundleURLTypes: [urlType(reversedClientId, 'reverse-id-staging')] },
  });

export const withGoogleSignIn = (reversedClientId: string) =>
  nativeSettings('withGoogleSignIn', { infoPlist: { CFBundleURLTypes: [urlType(reversedClientId)] } });

export const withFullStory = ({ version, organisation }: { version: string; organisation: string }) =>
  nativeSettings('withFullStory', {
    infoPlist: { FullStory: { OrgId: organisation } },
    buildProperties: { 'fullstory.version': version, 'fullstory.org': organisation },
  });
