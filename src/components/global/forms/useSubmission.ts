import { useNavigation } from '@react-navigation/native';
import { type FieldValues, type UseFormReturn } from 'react-hook-form';

import { rememberCustomer } from '@/stores/useAuthStore';
import { showError } from '@/stores/useGlobalStore';
import { getFailureText } from '@/utils/failures';

import { useOneAtATime } from '../useOneAtATime';

type NextStep = () => void;

const tellFailure = (failure: unknown) => showError({ title: getFailureText(failure) });

/**
 * Hands a valid form in, once at a time, however often its button is pressed. What `handIn` gives is the next step: only
 * those take it who are still on the screen. Whoever has left it learns of a failure all the same.
 */
export function useSubmission<Values extends FieldValues, Submitted extends FieldValues>(
  form: UseFormReturn<Values, unknown, Submitted>,
  handIn: (values: Submitted) => Promise<NextStep | void>,
  onFailure: (failure: unknown) => void = tellFailure,
) {
  const navigation = useNavigation();
  const { running, run } = useOneAtATime<'handIn'>();

  const handInAndGoOn = async (values: Submitted) => {
    const isStillHere = rememberCustomer();
    try {
      const goOn = await handIn(values);
      if (navigation.isFocused()) goOn?.();
    } catch (failure) {
      if (isStillHere()) onFailure(failure);
    }
  };
  const submit = form.handleSubmit((values) => run('handIn', () => handInAndGoOn(values)));
  return { isBusy: running !== undefined, submit: () => void submit() };
}
