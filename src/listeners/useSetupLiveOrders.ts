import { type LiveOrders } from '@crunvo/records';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { CONSTANTS } from '@/config/constants';
import { followValue } from '@/platform/liveValues';
import { readText } from '@/platform/storage';
import { readOrdersAgain } from '@/services/orders/hooks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { type OrderInProgress, useOrdersStore } from '@/stores/useOrdersStore';

function readViewedOrders(storedText: string): OrderInProgress[] {
  try {
    const viewed: unknown = JSON.parse(storedText);
    return Array.isArray(viewed) ? viewed : [];
  } catch {
    return [];
  }
}

/** Marks the orders that the customer has looked at: being on the stored list is enough. */
export function getNotificationOrdersUtility(
  orders: OrderInProgress[],
  storedText?: string,
): OrderInProgress[] {
  if (!storedText) return orders;
  const viewed = new Set(readViewedOrders(storedText).map((order) => order?.orderId));
  return orders.map(({ orderId }) => ({ orderId, viewed: viewed.has(orderId) }));
}

/** One entry for each workflow in which an order is under way. Beside the orders stands their number. */
const findOrdersInProgress = ({ totalOrders: _number, ...orders }: LiveOrders): OrderInProgress[] =>
  Object.entries(orders).flatMap(([orderId, steps]) =>
    Object.values(steps ?? {})
      .filter((step) => step?.category === 'IN_PROGRESS')
      .map(() => ({ orderId, viewed: false })),
  );

/** Follows the customer's orders in the selected country. When one moves on, all that was read of them is out of date. */
export function useSetupLiveOrders(): void {
  const cache = useQueryClient();
  const uid = useAuthStore((state) => state.uid);
  const country = useCountriesStore((state) => state.selectedCountry?.code);
  const vendorId = useAppParametersStore((state) => state.appParametersIds?.vendorId);

  useEffect(() => {
    if (!uid || !country || !vendorId) return;
    const { setLiveOrders, setOrdersInProgress } = useOrdersStore.getState();
    let lastNews = 0;
    let lastSteps: string | undefined;

    const tell = async (liveOrders: LiveOrders | undefined) => {
      const news = ++lastNews;
      const steps = JSON.stringify(liveOrders ?? {});
      if (lastSteps !== undefined && steps !== lastSteps) readOrdersAgain(cache, uid);
      lastSteps = steps;
      // An order detail that is still open goes on showing the last step.
      if (!liveOrders) return setOrdersInProgress([]);
      setLiveOrders(liveOrders);
      const storedText = await readText(CONSTANTS.STORAGE.viewedOrders(country)).catch(() => undefined);
      if (news !== lastNews) return;
      setOrdersInProgress(getNotificationOrdersUtility(findOrdersInProgress(liveOrders), storedText));
    };
    const path = `ordersByUser/${uid}/${CONSTANTS.TESSAL.ACCOUNT_ID}/${vendorId}`;
    const end = followValue<LiveOrders>(path, (liveOrders) => void tell(liveOrders));
    return () => {
      lastNews += 1;
      end();
    };
  }, [cache, uid, country, vendorId]);
}
