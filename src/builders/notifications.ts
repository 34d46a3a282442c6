import {
  allocationOptions,
  type Notification,
  type NotificationAdditionalInfo,
  type NotificationExtraData,
  type NotificationListItem,
  type NotificationStep,
  type NotificationStore,
  type NotificationUser,
  stepCategory,
  stepCode,
} from '@crunvo/records';

import { createBuilders } from './createBuilders';
import { orderBuilders } from './orders';
import {
  chooseRandom,
  genAddress,
  genDate,
  genEmail,
  genId,
  genName,
  genNumber,
  genNumericText,
  genWord,
  genWords,
  getBoolean,
} from './utils';

export const notificationBuilders = createBuilders({
  Notification: [
    'Notifications',
    (): Notification => ({
      id: genNumber(99_999),
      title: genWords(3),
      description: genWords(8),
      read: chooseRandom(['YES', 'NO']),
      priority: chooseRandom(['HIGH', 'LOW']),
      creationDate: genDate(),
      listTitle: genWords(2),
      listItems: notificationBuilders.genNotificationListItems(),
      extra_data: notificationBuilders.buildNotificationExtraData(),
    }),
  ],
  NotificationListItem: [
    'NotificationListItems',
    (): NotificationListItem => ({ title: genWords(2), description: genWords(5) }),
  ],
  NotificationExtraData: [
    'NotificationExtraDatas',
    (): NotificationExtraData => ({
      id: genNumber(99_999),
      seqVal: orderBuilders.genReference(),
      uid: genId(),
      user: notificationBuilders.buildNotificationUser(),
      accountId: genNumber(99),
      vendor: { id: genNumericText(99), name: genWord() },
      city: orderBuilders.buildBaseField(),
      store: notificationBuilders.buildNotificationStore(),
      channel_id: genNumber(2),
      countryId: genNumber(9),
      step: notificationBuilders.buildNotificationStep(),
      allocation: chooseRandom(allocationOptions),
      paymentMethod: 'Points',
      total: genNumericText(9999),
      additionalInfo: notificationBuilders.buildNotificationAdditionalInfo(),
      created_at: genDate(),
    }),
  ],
  NotificationUser: [
    'NotificationUsers',
    (): NotificationUser => ({ name: genName(), address: genAddress(), email: genEmail() }),
  ],
  NotificationStore: [
    'NotificationStores',
    (): NotificationStore => ({ ...orderBuilders.buildBaseField(), address: genAddress() }),
  ],
  NotificationStep: [
    'NotificationSteps',
    (): NotificationStep => ({
      id: genNumber(99),
      name: genWord(),
      code: chooseRandom(stepCode),
      category: chooseRandom(stepCategory),
    }),
  ],
  NotificationAdditionalInfo: [
    'NotificationAdditionalInfos',
    (): NotificationAdditionalInfo => ({
      parent_shopping_cart: getBoolean(),
      metadata_shipping: orderBuilders.buildMetadataShipping(),
      aud: genWord(),
      workflowId: genNumber(10),
    }),
  ],
});
