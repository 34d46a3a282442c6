import { type FieldValues, type UseFormReturn } from 'react-hook-form';

import { showError } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

import { useOneAtATime } from '../useOneAtATime';

const tellFailure = (failure: unknown) => showError({ title: getFailureText(failure) });

/** Hands a valid form in, once at a time, however often its button is pressed. */
export function useSubmission<Values extends FieldValues, Submitted extends FieldValues>(
  form: UseFormReturn<Values, unknown, Submitted>,
  handIn: (values: Submitted) => Promise<void>,
  onFailure: (failure: unknown) => void = tellFailure,
) {
  const { running, run } = useOneAtATime<'handIn'>();
  const submit = form.handleSubmit((values) => run('handIn', () => handIn(values).catch(onFailure)));
  return { isBusy: running !== undefined, submit: () => void submit() };
}
