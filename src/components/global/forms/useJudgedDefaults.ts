import { useEffect, useEffectEvent } from 'react';
import { type FieldValues, type Path, type UseFormReturn } from 'react-hook-form';

/** Of what is filled in already, the customer reads at once what can't stay. */
export function useJudgedDefaults<Values extends FieldValues, Submitted extends FieldValues>({
  getValues,
  trigger,
}: Pick<UseFormReturn<Values, unknown, Submitted>, 'getValues' | 'trigger'>): void {
  const judge = useEffectEvent(() => {
    const filledIn = Object.entries(getValues()).filter(([, value]) => value);
    void trigger(filledIn.map(([field]) => field as Path<Values>));
  });
  useEffect(() => judge(), []);
}
