import { setUpPhone } from '../phone.fixture';
import { useFetchPaymentMethods } from './hooks';

const phone = setUpPhone();

const showMethods = (vendorId: string) =>
  phone.show(
    () => useFetchPaymentMethods(vendorId),
    ({ data }) =>
      data
        ?.map(({ name, methods }) => [name, ...methods.map((provider) => provider.id)].join(' '))
        .join(', '),
  );

test('each country is paid in its own ways, and somebody who has not signed in sees them too', async () => {
  await showMethods('1').waitFor('CASH, CREDIT_CARD 41 34 4, DATAPHONE');
  await showMethods('4').waitFor('CASH, CREDIT_CARD 13, DATAPHONE, PSE');
});
