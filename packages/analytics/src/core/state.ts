import { type NumericText } from '@crunvo/records';

import packageJson from '../../package.json';
import { type Provider } from './providers';

export const version = packageJson.version;

/** A vendor's id, or -1 for every vendor. */
export type ActiveVendor = NumericText | -1;

/** Sent with every event. A field that is there without a value still replaces the event's own. */
export interface Metadata {
  accountId?: number;
  vendorId?: ActiveVendor;
  vendorName?: string;
  storeId?: number;
  storeName?: string;
  catalogueId?: NumericText;
  catalogueName?: string;
  appName?: string;
  platform?: string;
  versionApp?: string;
  versionSDK?: string;
  [field: string]: unknown;
}

export interface AnalyticsState {
  providers: Provider[];
  activeVendor?: ActiveVendor;
  /** For the providers that name no vendors of their own. */
  vendors?: NumericText[];
  /** Prints the failures of back-end calls. */
  debug: boolean;
  meta: Metadata;
}

class _State {
  private static _instance?: _State;
  private _state?: AnalyticsState;

  constructor(private readonly _initialState?: AnalyticsState) {
    this._state = _initialState;
  }

  static getInstance(initial: AnalyticsState): _State {
    return (_State._instance ??= new _State(initial));
  }

  /** Whoever has read the record before keeps it as it was. */
  setState(change: Partial<AnalyticsState>): void {
    this._state = { ...this.state, ...change };
  }

  get state(): AnalyticsState {
    if (!this.checkInit()) {
      throw new Error('The state has not been initialized, make sure to call State.init beforehand');
    }
    return this._state as AnalyticsState;
  }

  checkInit(): boolean {
    return this._state !== undefined;
  }

  reset(): void {
    this._state = this._initialState;
  }
}

/** What the whole package shares. */
export const State = () =>
  _State.getInstance({ providers: [], debug: false, meta: { platform: 'android', versionSDK: version } });
