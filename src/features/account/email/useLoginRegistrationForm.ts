/*
 * Ties the e-mail and password form to the identity service: the mode picks both the schema and
 * the call that is made with the values.
 */
import {
  getLoginFormSchema,
  getRegistrationFormSchema,
  useSchemaForm,
  useSubmission,
} from '@/components/global/forms';
import { useAuth } from '@/services/identity/useAuth';

export type Mode = 'signIn' | 'signUp';

/**
 * Built once, when the module loads, and shared by all uses of the hook.
 */
const schemas = { signIn: getLoginFormSchema(), signUp: getRegistrationFormSchema() };

/** E-mail and password, and what becomes of them: a way into an account, or a new one. */
export function useLoginRegistrationForm(mode: Mode, email = '', onSignedIn: () => Promise<void>) {
  const { signInWithEmailAndPassword, registerWithEmailAndPassword } = useAuth();
  const authFormMethods = useSchemaForm(schemas[mode], { defaultValues: { email, password: '' } });
  const { isBusy, submit } = useSubmission(authFormMethods, async ({ email, password }) => {
    await (mode === 'signIn' ? signInWithEmailAndPassword : registerWithEmailAndPassword)(email, password);
    // Runs only after the service has accepted the customer; a rejection skips it.
    await onSignedIn();
  });
  return { authFormMethods, isSending: isBusy, handleSubmit: submit };
}
