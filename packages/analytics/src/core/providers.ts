/*
 * Holds the settings and SDK access of the three analytics back ends, as classes over one base.
 * The handlers read these fields anew for each event, so what `updateConfig` changes in place
 * counts from the next event on. A provider is constructed first and then started through `init`,
 * which `initAnalytics` calls after filling the shared `State`. Both the vendor fallback and
 * Segment's debug flag are read from there.
 */
import { type NumericText } from '@crunvo/records';

import { logMessage, logProviderConfigUpdated } from './log';
import { type ConversionsApiConfig } from './relay';
import { State } from './state';

export interface FacebookSdk {
  initialize: () => void;
  /**
   * The handler passes the value to sum as undefined when the event defines none.
   */
  logEvent: (name: string, parameters: object, valueToSum?: number) => void;
  logPurchase: (amount: number, currency: string, parameters: object) => void;
}

export interface FirebaseSdk {
  logEvent: (name: string, parameters: object) => void;
}

/**
 * These calls return promises; the Segment handler catches their rejections, so a failed call
 * doesn't disturb the event.
 */
export interface SegmentClient {
  track: (name: string, properties?: object) => Promise<void>;
  screen: (name: string, properties?: object) => Promise<void>;
  identify: (userId?: string, traits?: object) => Promise<void>;
  reset: () => Promise<void>;
}

export interface SegmentSdk {
  createClient: (options: {
    writeKey: string;
    trackAppLifecycleEvents: boolean;
    debug: boolean;
  }) => SegmentClient;
}

interface ProviderSettings {
  /** As console messages call it. */
  name: string;
  /** Only their events are sent. Without a list of its own, a provider takes the package's. */
  vendors?: NumericText[] | null;
  /** For events that name none. */
  currency?: string | null;
}

/** One analytics back end. */
abstract class AnalyticsProvider {
  /**
   * Tells the classes apart: the dispatcher chooses a handler by it, and `initAnalytics` refuses
   * two providers that share it.
   */
  abstract readonly type: 'FACEBOOK_PIXEL' | 'GOOGLE_ANALYTICS' | 'SEGMENT';
  readonly name: string;
  readonly currency: string;
  initialized = false;
  /**
   * Kept as given, so that the getter can tell a missing list from an empty one.
   */
  private readonly _vendors?: NumericText[] | null;

  constructor({ name, vendors, currency }: ProviderSettings) {
    this.name = name;
    this._vendors = vendors;
    this.currency = currency ?? 'USD';
  }

  get vendors(): NumericText[] | undefined {
    // Looked up on each read, so a provider without its own list follows later changes to the
    // package's. An empty list of its own is kept and doesn't fall back.
    return this._vendors ?? State().state.vendors;
  }

  init(): void {
    // A repeated call is reported but not stopped: the subclass's own step after `super.init()`
    // runs again.
    if (this.initialized) {
      logMessage(
        `Provider ${this.name} was already initialized. Do not call init unless you know what you are doing.`,
        'severe',
      );
    }
    this.initialized = true;
  }

  /** Takes over the accepted fields. One without a value counts as not given, a null is kept. */
  protected change<Config extends object>(
    config: Config | null | undefined,
    accepted: (keyof Config)[],
  ): void {
    // Fields outside `accepted` are passed over even if an untyped caller sends them. With {
    // currency: undefined, isTrackingAllowed: false }, only the second is changed.
    for (const field of accepted) {
      // `Object.assign` can write fields that are declared readonly, which a plain assignment
      // wouldn't compile for.
      if (config?.[field] !== undefined) Object.assign(this, { [field]: config[field] });
    }
    logProviderConfigUpdated(this, config ?? {});
  }
}

export interface FacebookSettings extends ProviderSettings {
  sdk: FacebookSdk;
  version?: string | null;
  initializeIOSSDK?: boolean | null;
  /** Off: events don't go to the SDK but, if that is set up, to the relay. */
  isTrackingAllowed?: boolean | null;
  /** Opens the relay and gives some events the name and shape that it expects, whichever way they go. */
  withConversionsAPI?: boolean | null;
  conversionsApiConfig?: ConversionsApiConfig | null;
}

class FacebookPixel extends AnalyticsProvider {
  readonly type = 'FACEBOOK_PIXEL';
  readonly sdk: FacebookSdk;
  readonly version: string;
  readonly initializeIOSSDK: boolean;
  readonly isTrackingAllowed: boolean;
  readonly withConversionsAPI: boolean;
  readonly conversionsApiConfig?: ConversionsApiConfig | null;

  constructor(settings: FacebookSettings) {
    super(settings);
    this.sdk = settings.sdk;
    this.version = settings.version ?? '10.0';
    // The `??` here and below applies the default only to null or undefined, so an explicit false
    // stays false.
    this.initializeIOSSDK = settings.initializeIOSSDK ?? true;
    this.isTrackingAllowed = settings.isTrackingAllowed ?? true;
    this.withConversionsAPI = settings.withConversionsAPI ?? false;
    this.conversionsApiConfig = settings.conversionsApiConfig;
  }

  override init(): void {
    super.init();
    // With the flag off, the SDK isn't started here, yet the provider still counts as initialized.
    if (this.initializeIOSSDK) this.sdk.initialize();
  }

  updateConfig(
    config?: Pick<FacebookSettings, 'currency' | 'isTrackingAllowed' | 'conversionsApiConfig'> | null,
  ): void {
    // `withConversionsAPI` isn't accepted here, so whether the relay is open is settled at
    // construction; only its configuration can change.
    this.change(config, ['currency', 'isTrackingAllowed', 'conversionsApiConfig']);
  }
}

export interface FirebaseSettings extends ProviderSettings {
  sdk: FirebaseSdk;
  sampleRate?: number;
  /** For events that name no user. */
  userId?: string | null;
  language?: string | null;
}

class GoogleAnalytics extends AnalyticsProvider {
  readonly type = 'GOOGLE_ANALYTICS';
  readonly sdk: FirebaseSdk;
  readonly sampleRate?: number;
  readonly userId?: string | null;
  readonly language?: string | null;

  constructor(settings: FirebaseSettings) {
    super(settings);
    this.sdk = settings.sdk;
    this.sampleRate = settings.sampleRate;
    this.userId = settings.userId;
    this.language = settings.language;
  }

  updateConfig(config?: Pick<FirebaseSettings, 'userId' | 'currency' | 'language'> | null): void {
    // A null `userId` clears the stored one, while leaving it out or undefined keeps it.
    this.change(config, ['userId', 'currency', 'language']);
  }
}

export interface SegmentSettings extends ProviderSettings {
  sdk: SegmentSdk;
  writeKey: string;
}

/**
 * Each function may be missing; the handler then skips that call.
 */
type SegmentConfig = Partial<SegmentClient> & { currency?: string };

/** Events go out through the functions that it's handed by `updateConfig`: until then they go nowhere. */
class Segment extends AnalyticsProvider {
  readonly type = 'SEGMENT';
  readonly track: SegmentConfig['track'];
  readonly screen: SegmentConfig['screen'];
  readonly identify: SegmentConfig['identify'];
  readonly reset: SegmentConfig['reset'];
  private readonly sdk: SegmentSdk;
  private readonly writeKey: string;
  /**
   * `init` fills only this field. It doesn't copy the client's functions into `track`, `screen`,
   * `identify` or `reset`.
   */
  private client?: SegmentClient;

  constructor(settings: SegmentSettings) {
    super(settings);
    this.sdk = settings.sdk;
    this.writeKey = settings.writeKey;
  }

  /** Absent until `init`. */
  get segmentClient(): SegmentClient | undefined {
    return this.client;
  }

  override init(): void {
    super.init();
    const { writeKey } = this;
    // Read once, when the client is made, so the state must be set before `init`; a later change
    // of `debug` doesn't reach the client.
    const { debug } = State().state;
    try {
      this.client = this.sdk.createClient({ writeKey, trackAppLifecycleEvents: true, debug });
    } catch (error) {
      // The error stops here so that the remaining providers can still be started. `initialized`
      // is already true by then, and `segmentClient` stays undefined.
      console.error('Something went wrong', error);
    }
  }

  updateConfig(config?: SegmentConfig | null): void {
    // The functions become fields of the provider and are called on it, so one that relies on its
    // own `this` must be bound before it's passed in.
    this.change(config, ['currency', 'track', 'screen', 'identify', 'reset']);
  }
}

export const Providers = { FacebookPixel, GoogleAnalytics, Segment };
export type { FacebookPixel, GoogleAnalytics, Segment };
/**
 * A new back end must join this union and also get a case in the dispatcher's `handle`, which
 * throws for types it doesn't know.
 */
export type Provider = FacebookPixel | GoogleAnalytics | Segment;
