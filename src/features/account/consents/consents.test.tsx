/*
 * Follows one signed-up customer through the consents by policy, in a real form with the services
 * of the phone fixture behind it. Each press is checked against what the form would send, and the
 * box for all also against how it looks.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { FormProvider, useForm } from 'react-hook-form';

import { t } from '@/i18n';
import { setUpPhone } from '@/services/phone.fixture';
import { useAppParametersStore } from '@/stores/useAppParametersStore';

import { Consents } from './Consents';

const phone = setUpPhone();

/** The boxes of a form, and a way to read what it would send. */
function openForm() {
  // Form puts the real `getValues` here when it is drawn. The function returned at the end looks
  // `read` up at each call, so it gives the form's values of that moment.
  let read = () => ({});
  const Form = () => {
    const form = useForm({ defaultValues: { terms: false, notifications: false, privacyPolicies: {} } });
    read = form.getValues;
    return (
      <FormProvider {...form}>
        <Consents showTermsAndConditions deUnaUrl="" openDocument={jest.fn()} />
      </FormProvider>
    );
  };
  render(
    <QueryClientProvider client={phone.getCache()}>
      <Form />
    </QueryClientProvider>,
  );
  return () => read();
}

const getBox = (name: string | RegExp) => screen.getByRole('checkbox', { name });
const all = t('terms.acceptOrConfig');

test('each use of the data is accepted by itself or with all others, and promotions follow their own box', async () => {
  await phone.signUp('ana@example.com');
  act(() => useAppParametersStore.setState({ appParameters: { legalTerms: { modal: {} } } }));
  const read = openForm();
  const customer = userEvent.setup();
  // The ids of the policies count from 1: `accepted(true, false, true)` gives the entries 1, 2 and
  // 3, with only 2 refused.
  const accepted = (...states: boolean[]) =>
    Object.fromEntries(states.map((isActive, index) => [index + 1, { id: index + 1, isActive }]));

  // Consents fills in the choices in an effect, after the policies have arrived. Until then there
  // is nothing to press.
  await waitFor(() => expect(read()).toMatchObject({ privacyPolicies: accepted(false, false, false) }));
  await customer.press(getBox(all));
  expect(read()).toMatchObject({
    terms: false,
    notifications: true,
    privacyPolicies: accepted(true, true, true),
  });

  await customer.press(screen.getByRole('link', { name: t('terms.config') }));
  // The second policy is the one for promotions, so refusing it takes `notifications` along.
  await customer.press(getBox(/promociones/));
  expect(read()).toMatchObject({ notifications: false, privacyPolicies: accepted(true, false, true) });
  expect(getBox(all)).toBePartiallyChecked();

  // The box is in its mixed state now, in which a press accepts what is left and doesn't refuse
  // the rest.
  await customer.press(getBox(all));
  expect(read()).toMatchObject({ notifications: true, privacyPolicies: accepted(true, true, true) });
  expect(getBox(all)).toBeChecked();
});
