import dayjs from 'dayjs';
import duration, { type Duration, type DurationUnitType } from 'dayjs/plugin/duration';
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

/** The app counts one thing down at a time: whoever starts takes over the timer. */
let ticking: ReturnType<typeof setInterval> | undefined;
const stopTicking = () => clearInterval(ticking);

/** Shows the time that an expiring code has left, as "04:59". */
export function useCountdown({ durationInput, unit, stop = false, onFinally }: Countdown) {
  const getFullTime = () => dayjs.duration(durationInput, unit);
  const remaining = useRef<Duration>(null);
  const [timeRemaining, setTimeRemaining] = useState(() => getFullTime().format('mm:ss'));
  const callBack = useRef(onFinally);
  useEffect(() => {
    callBack.current = onFinally;
  });

  const tick = () => {
    const time = remaining.current ?? getFullTime();
    if (time.asSeconds() >= 0) {
      setTimeRemaining(time.format('mm:ss'));
      remaining.current = time.subtract(oneSecond);
      return;
    }
    stopTicking();
    remaining.current = dayjs.duration(0);
    // A reset from in here starts the whole time anew.
    callBack.current?.();
  };

  const reset = () => {
    stopTicking();
    remaining.current = getFullTime();
    ticking = setInterval(tick, oneSecond);
  };

  useEffect(() => {
    reset();
    return stopTicking;
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another length counts from the next reset
  }, []);
  useEffect(() => {
    if (stop) stopTicking();
  }, [stop]);

  return {
    timeRemaining,
    reset,
    getDuration: () => remaining.current ?? getFullTime(),
    onStop: stopTicking,
  };
}
