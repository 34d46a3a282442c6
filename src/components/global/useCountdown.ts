import dayjs from 'dayjs';
import duration, { type DurationUnitType } from 'dayjs/plugin/duration';
import { useEffect, useRef, useState } from 'react';

dayjs.extend(duration);

interface Countdown {
  durationInput: number;
  unit: DurationUnitType;
  /** The ticking ends as soon as this is true. */
  stop?: boolean;
  /** Called once when the time has run out. */
  onFinally?: () => void;
}

const oneSecond = 1000;
const toDuration = (seconds: number) => dayjs.duration(seconds, 'seconds');

/**
 * Shows the time that an expiring code has left, as "04:59". It goes by the clock: a phone that slept knows at once
 * what is left.
 */
export function useCountdown({ durationInput, unit, stop = false, onFinally }: Countdown) {
  const getFullTime = () => dayjs.duration(durationInput, unit).asSeconds();
  const ticking = useRef<ReturnType<typeof setInterval>>(undefined);
  const remaining = useRef<number>(null);
  const [shown, setShown] = useState(getFullTime);
  const tellEnd = useRef(onFinally);
  useEffect(() => {
    tellEnd.current = onFinally;
  });

  const onStop = () => clearInterval(ticking.current);

  const reset = () => {
    onStop();
    const start = Date.now();
    const fullTime = getFullTime();
    remaining.current = fullTime;

    const tick = () => {
      const rest = fullTime - Math.round((Date.now() - start) / oneSecond);
      remaining.current = Math.max(rest, 0);
      // A code is shown its whole time: the number is one behind, and "00:00" has its second, too.
      setShown(Math.max(rest + 1, 0));
      if (rest >= -1) return;
      onStop();
      // A reset from in here starts the whole time anew.
      tellEnd.current?.();
    };
    ticking.current = setInterval(tick, oneSecond);
  };

  useEffect(() => {
    reset();
    return onStop;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another length counts from the next reset
  }, []);
  useEffect(() => {
    if (stop) onStop();
  }, [stop]);

  return {
    timeRemaining: toDuration(shown).format('mm:ss'),
    reset,
    getDuration: () => toDuration(remaining.current ?? getFullTime()),
    onStop,
  };
}
