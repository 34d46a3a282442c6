import { getCreditCardIconByTypeUtility } from '@/utils/cards';

import { setUpPhone } from '../phone.fixture';
import { useFetchPaymentMethods } from './hooks';
import { fetchPaymentMethods } from './requests';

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
  await showMethods('1').waitFor('CASH, CREDIT_CARD 41 4, DATAPHONE');
  await showMethods('4').waitFor('CASH, CREDIT_CARD 13, DATAPHONE, PSE');
});

test('every brand that a provider takes has its picture', async () => {
  const brands = (await fetchPaymentMethods('1', '1')).flatMap(({ methods }) =>
    methods.flatMap(({ cc_brands }) => cc_brands.map(({ name }) => name)),
  );
  expect(brands.length).toBeGreaterThan(0);
  expect(brands.filter((name) => !getCreditCardIconByTypeUtility(name.toLowerCase()))).toEqual([]);
});
