/*
 * Shapes the customer's inbox: a page holds notices, and a notice may carry a list of items and a
 * snapshot of the order it speaks of. The snapshot nests its own user, store, step and shipping
 * data, so it can be displayed without loading the order.
 */
import { type Allocation } from './order';
import { type BaseField, type NumericText, type ZipCodeField } from './reference';

export interface NotificationListItem {
  title: string;
  description: string;
}

export interface MetadataShipping {
  area: BaseField;
  city: BaseField;
  store: BaseField;
  country: BaseField;
  zone: ZipCodeField;
}

export interface NotificationUser {
  name: string;
  address: string;
  email: string;
}

export interface NotificationStore extends BaseField {
  address: string;
}

export interface NotificationStep {
  id: number;
  name: string;
  /**
   * Plain text, not the `StepCode` union, so a switch over it gets no exhaustiveness check.
   */
  code: string;
  category: string;
}

export interface NotificationAdditionalInfo {
  parent_shopping_cart: boolean;
  metadata_shipping: MetadataShipping;
  aud: string;
  workflowId: number;
}

/** The order that a notice speaks of. */
export interface NotificationExtraData {
  id: number;
  seqVal: string;
  uid: string;
  user: NotificationUser;
  accountId: number;
  /**
   * The vendor's id is text here, while `BaseField` ids such as the city's are numbers; convert
   * before comparing them with `===`.
   */
  vendor: { id: string; name: string };
  city: BaseField;
  store: NotificationStore;
  channel_id: number;
  countryId: number;
  step: NotificationStep;
  allocation: Allocation;
  paymentMethod: string;
  total: NumericText;
  additionalInfo: NotificationAdditionalInfo;
  created_at: string;
}

/** One notice of the customer's inbox. */
export interface Notification {
  id: number;
  title: string;
  description: string;
  /**
   * Compare with 'YES': both values are non-empty text and therefore truthy.
   */
  read: 'YES' | 'NO';
  creationDate: string;
  priority: 'HIGH' | 'LOW';
  listTitle?: string;
  listItems?: NotificationListItem[];
  extra_data?: NotificationExtraData;
}

/** How the inbox arrives. */
export interface NotificationsPage {
  itemsPagination: Notification[];
}
