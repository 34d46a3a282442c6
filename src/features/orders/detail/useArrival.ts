/*
 * Works out until when a customer may announce their arrival for a pickup, and sends that notice.
 * A clock compares the present with the cut-off, and its result joins the state of the request in
 * one flag for the button.
 */
import { type Order } from '@crunvo/records';
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { useEffect, useState } from 'react';
import Toast from 'react-native-toast-message';

import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { usePutNotifyArrival } from '@/services/orders/hooks';

// Without this plugin dayjs ignores the format string that readPickupTime gives it.
dayjs.extend(customParseFormat);

/** The promised time of day, today: "07:45 pm". */
export function readPickupTime(time: string | null | undefined) {
  // Without a date in the text, dayjs takes today's. Missing or unreadable times end as undefined.
  const moment = dayjs(time?.toUpperCase(), 'hh:mm A', 'en');
  return time && moment.isValid() ? moment : undefined;
}

/** From then on the kitchen is at it anyway. */
const getCutOff = ({ pickupTime, pickupCooktime }: Partial<Order>) =>
  Number(pickupCooktime)
    ? readPickupTime(pickupTime)?.subtract(Number(pickupCooktime), 'minutes')
    : undefined;

/** Lets the customer tell the restaurant once that they are there. */
export function useArrival(orderId: number, { pickupTime, pickupCooktime }: Partial<Order> = {}) {
  const [isLate, setIsLate] = useState(false);
  const notice = usePutNotifyArrival();
  const { running, run } = useOneAtATime<'notice'>();

  useEffect(() => {
    // A pickup at 07:45 pm with 20 minutes of cooking gives 19:25. Without a cooking time there is
    // no cut-off and no clock.
    const cutOff = getCutOff({ pickupTime, pickupCooktime });
    if (!cutOff) return;
    // The very moment of the cut-off already counts as late.
    const clock = setInterval(() => setIsLate(!cutOff.isAfter(dayjs())), 1000);
    return () => clearInterval(clock);
  }, [pickupTime, pickupCooktime]);

  const tell = () =>
    run('notice', async () => {
      try {
        await notice.mutateAsync({ orderId });
      } catch {
        // The failure ends here, so isSuccess stays false and the customer can try again.
        Toast.show({ type: 'error', text1: t('errors.commonError') });
      }
    });
  const isSending = running !== undefined;
  const isConfirmed = notice.isSuccess;
  return { tell, isSending, isConfirmed, isEnabled: !isLate && !isSending && !isConfirmed };
}

export type Arrival = ReturnType<typeof useArrival>;
