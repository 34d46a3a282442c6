import { type Order } from '@crunvo/records';
import { useEffect, useState } from 'react';

import { useRouteInFront } from '@/navigation/useRouteInFront';
import { useFetchLastCompleteOrder, useFetchOrder } from '@/services/orders/hooks';
import { useFetchOrderRatingStatus } from '@/services/orders/ratings/hooks';
import { useGlobalStore } from '@/stores/useGlobalStore';

import { OrderRatingModal } from './OrderRatingModal';
import { readTimesShown } from './ratingCounter';

/** Whoever has put a rating off so many times is not asked again for this order. */
const patience = 3;

/** Asks once a visit to the home screen. */
function Offer({ order }: { order: Order }) {
  const isLoading = useGlobalStore((state) => state.loading?.show ?? false);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    let isLeft = false;
    void readTimesShown(order.id).then((times) => setIsOpen(!isLeft && times < patience));
    return () => {
      isLeft = true;
    };
  }, [order.id]);
  return (
    <OrderRatingModal
      orderDetails={order}
      show={isOpen && !isLoading}
      onCloseButton={() => setIsOpen(false)}
    />
  );
}

/** On the home screen, customers are asked how their last order was, unless they have said it. */
export function OrderRatingOffer() {
  const isAtHome = useRouteInFront() === 'Home';
  const { data: lastOrder } = useFetchLastCompleteOrder();
  const orderId = lastOrder?.stepCode === 'CANCELED' ? undefined : lastOrder?.id;
  const { data: order } = useFetchOrder(orderId);
  const { data: rating, isSuccess, isError } = useFetchOrderRatingStatus(orderId);
  const isUnrated = isError || (isSuccess && !rating);

  // What was offered stays for the visit, whatever is delivered meanwhile: the customer may be writing, or read our thanks.
  const [offered, setOffered] = useState<Order>();
  if (!isAtHome && offered) setOffered(undefined);
  if (isAtHome && order && isUnrated && !offered) setOffered(order);
  return offered && <Offer key={offered.id} order={offered} />;
}
