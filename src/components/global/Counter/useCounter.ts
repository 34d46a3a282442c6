/*
 * Holds a number between two limits and offers two ways to change it. An immediate step changes
 * the number itself; an asynchronous one only sends a request, and the number moves when the
 * caller passes a new `initialValue`. Either way, `onChange` is told from an effect, after the
 * number has changed.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import Toast from 'react-native-toast-message';

import { t, type TextKey } from '@/i18n';

type ImmediateStep = (quantity: number) => void;
type AsyncStep = (quantity: number) => Promise<unknown>;

export interface CounterSteps {
  min?: number;
  max?: number;
  /** A new value replaces the number: that is how an asynchronous caller shows what was accepted. */
  initialValue?: number;
  onChange?: (quantity: number, previousQuantity: number) => void;
  onAdd?: ImmediateStep;
  onSubtract?: ImmediateStep;
  onAddAsync?: AsyncStep;
  onSubtractAsync?: AsyncStep;
}

export function useCounter({
  min = 0,
  max = 100,
  initialValue = 0,
  onChange,
  onAdd,
  onSubtract,
  onAddAsync,
  onSubtractAsync,
}: CounterSteps) {
  const [count, setCount] = useState({ quantity: initialValue, previous: initialValue });
  // The value last taken over from the caller. Only a different one resets the number, so
  // rendering again with the same value leaves the customer's steps alone.
  const [shownInitialValue, setShownInitialValue] = useState(initialValue);
  const [loading, setLoading] = useState(false);
  const lastReported = useRef(initialValue);
  const isStepRunning = useRef(false);

  // Set during the render, so React renders again at once and the old number never reaches the
  // screen.
  if (shownInitialValue !== initialValue) {
    setShownInitialValue(initialValue);
    setCount({ ...count, quantity: initialValue });
  }

  const { quantity, previous } = count;
  useLayoutEffect(() => {
    // Skips the first render, and also the runs caused merely by a new `onChange` function. A step
    // from 2 to 3 reports `(3, 2)` once.
    if (quantity === lastReported.current) return;
    // A caller that took the last step back knows the number already.
    if (quantity !== previous) onChange?.(quantity, previous);
    lastReported.current = quantity;
  }, [quantity, previous, onChange]);

  // `report` runs within the press, while `onChange` follows after the render. A step beyond a
  // limit does neither.
  const step = (next: number, report?: ImmediateStep) => {
    if (next < min || next > max) return;
    setCount({ quantity: next, previous: quantity });
    report?.(next);
  };

  const stepAsync = async (next: number, request: AsyncStep | undefined, failure: TextKey) => {
    // The ref blocks a second press at once; `loading` would do so only after the next render.
    if (next < min || next > max || isStepRunning.current) return;
    isStepRunning.current = true;
    setLoading(true);
    try {
      await request?.(next);
    } catch {
      // The failure ends here: the customer sees a message, the number stays as it was, and the
      // returned promise still resolves.
      Toast.show({ type: 'warning', text1: t(failure) });
    } finally {
      // Released after success and failure alike; otherwise one failed request would block the
      // counter for good.
      isStepRunning.current = false;
      setLoading(false);
    }
  };

  return {
    quantity,
    loading,
    add: () => step(quantity + 1, onAdd),
    subtract: () => step(quantity - 1, onSubtract),
    addAsync: () => stepAsync(quantity + 1, onAddAsync, 'errors.shoppingCart.onAdd'),
    subtractAsync: () => stepAsync(quantity - 1, onSubtractAsync, 'errors.shoppingCart.onSubtract'),
  };
}
