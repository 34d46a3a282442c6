/*
 * Keeps the pickup time of the checkout and the state of its picker. The selected schedule and
 * time live in the checkout store, while the open picker and the scroll timer belong to the
 * component that uses the hook. A picked hour gets its day from getPickupTime, must pass
 * isValidPickupTime, and is stored as an ISO string. While the wheel turns a refused time is
 * simply not stored, but on closing it brings up a message and the earliest time instead.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import Toast from 'react-native-toast-message';

import { logBrazePickupTimeUtility, logPickupTimeUtility } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { isValidPickupTime } from '@/utils/storeHours';

import { canPickUpToday, getEarliestPickupTime, getLatestPickupTime, getPickupTime } from './pickupTimes';

/**
 * Taken by position: the first entry has to be the one for now and the second the scheduled one.
 */
const [AS_SOON_AS_POSSIBLE, SCHEDULED] = CONSTANTS.TESSAL.SCHEDULES;

const toClockTime = (time: Date) => dayjs(time).format('HH:mm');

function showWrongTime(earliest: Date, latest: Date | undefined) {
  // A kitchen that closes before it could cook the order has no times to name.
  const text1 =
    latest && earliest <= latest
      ? t('errors.wrongPickupTime', { minTime: toClockTime(earliest), closeTime: toClockTime(latest) })
      : t('errors.verifyYourTime');
  Toast.show({ type: 'error', text1 });
}

/** When the customer picks the order up. Each choice counts from the moment it is made. */
export function usePickupSchedule(onPressPickupCustomTime?: () => void) {
  const store = useStoresStore((state) => state.selectedStore);
  const catalogueId = useCataloguesStore((state) => state.selectedCatalogueId);
  const visitorType = useGlobalStore((state) => state.visitorType);
  const { selectedSchedule, selectedPickupTime, setSelectedSchedule, setSelectedPickupTime } =
    useCheckoutStore();
  // Made once per mount, so that the time stays the same between renders while none is selected.
  const [firstShownAt] = useState(() => new Date());
  const [picker, setPicker] = useState<{ value: Date; earliest: Date; latest?: Date }>();
  const scroll = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this the timer could still call the screen's callback after the component is gone.
  useEffect(() => () => clearTimeout(scroll.current), []);

  const time = selectedPickupTime ? new Date(selectedPickupTime) : firstShownAt;

  const openPicker = (value = time) => {
    // The earliest time is a new Date on each call, so cutting its seconds below changes nothing
    // that others hold.
    const earliest = store ? getEarliestPickupTime(store) : new Date();
    // The wheel has hours and minutes only. With a cooking time of 15 at 12:00:40 the earliest is
    // 12:16:40, and a pick of 12:16 would lie before it if the seconds stayed.
    earliest.setSeconds(0, 0);
    setPicker({
      // A time that was chosen a while ago may be over.
      value: value < earliest ? earliest : value,
      earliest,
      latest: store && getLatestPickupTime(store, catalogueId),
    });
  };

  /** Takes the time if the restaurant does. */
  const choose = (picked: Date): boolean => {
    if (!store) return false;
    // The day is worked out anew for each pick: 00:30 picked at 23:10 becomes tomorrow's if the
    // kitchen accepts orders until 00:59.
    const next = getPickupTime(picked, getLatestPickupTime(store, catalogueId)).toISOString();
    const isValid = isValidPickupTime(store, catalogueId, next);
    if (isValid) setSelectedPickupTime(next);
    return isValid;
  };

  return {
    isForNow: selectedSchedule.forNow,
    isDisabled: !store?.isOpen || !canPickUpToday(store, catalogueId),
    time,
    picker,
    // Wrapped so that the argument of a press handler can't end up as the picker's value.
    openPicker: () => openPicker(),
    choose,

    asSoonAsPossiblePressHandler: () => {
      logPickupTimeUtility(new Date().toISOString(), 'ASAP', visitorType);
      setSelectedSchedule(AS_SOON_AS_POSSIBLE);
      // With the time cleared, a later press on the scheduled pill starts from a fresh earliest
      // time.
      setSelectedPickupTime(undefined);
      setPicker(undefined);
    },

    scheduleTimePressHandler: () => {
      if (!store) return;
      const next = selectedPickupTime ?? getEarliestPickupTime(store).toISOString();
      // selectedPickupTime is the value of this render, so the check further down still tells
      // whether a time existed before the press.
      if (!selectedPickupTime) setSelectedPickupTime(next);
      logPickupTimeUtility(next, 'SCHEDULED', visitorType);
      if (selectedPickupTime) logBrazePickupTimeUtility(next);
      // The time is handed over because the default would still be the one of this render, before
      // the new selection.
      openPicker(new Date(next));
      setSelectedSchedule(SCHEDULED);
      // The time and the picker have to be laid out before anything can scroll to them.
      clearTimeout(scroll.current);
      // A delay of 0 runs after the current work is finished, and clearing the timer first keeps
      // two quick presses from scrolling twice.
      scroll.current = setTimeout(() => onPressPickupCustomTime?.(), 0);
    },

    changeHandler: (picked?: Date) => {
      setPicker(undefined);
      // Closing without a time leaves the selection alone, and an accepted one has been stored by
      // choose already.
      if (!picked || !store || choose(picked)) return;
      const earliest = getEarliestPickupTime(store);
      showWrongTime(earliest, getLatestPickupTime(store, catalogueId));
      setSelectedPickupTime(earliest.toISOString());
    },
  };
}
