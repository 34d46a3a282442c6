import { useRef, useState } from 'react';

/** Runs one task at a time: whatever is pressed meanwhile starts nothing. */
export function useOneAtATime<Task extends string>() {
  const [running, setRunning] = useState<Task>();
  // A second press can come before the screen shows that the first one counts.
  const isBusy = useRef(false);

  const run = (task: Task, work: () => Promise<void>): void => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(task);
    void work().finally(() => {
      isBusy.current = false;
      setRunning(undefined);
    });
  };
  return { running, run };
}
