import { StackActions } from '@react-navigation/native';

import { navigationRef } from '@/navigation/navigationRef';

/** The way back from the order leads home: cart and checkout have done their work. */
export function openOrder(orderId: number): void {
  if (!navigationRef.isReady()) return;
  navigationRef.navigate('HomeNavigator');
  navigationRef.navigate('OrderDetail', { orderId, fromCheckout: true });
}

/** The way back from the history leads to the cart, which still holds what hasn't been ordered. */
export function openHistory(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.popToTop());
  navigationRef.navigate('OrdersHistory');
}
