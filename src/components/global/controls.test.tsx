/*
 * Renders the shared controls and acts on them as a customer would, finding them mostly by role,
 * label or visible text. Every test starts with fake timers and a new simulated user that moves
 * those timers itself, so time passes only when a press, some typing or `pass` lets it. The form
 * fields are mounted in a real form that prints its values as JSON, which the tests read back to
 * see what a field has stored. The header takes its data from stores, so its tests write to those
 * stores directly instead of passing props.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { FormProvider, useWatch } from 'react-hook-form';
import { Pressable, Text } from 'react-native';
import Toast from 'react-native-toast-message';

import { DELIVERY, PICK_UP, SCHEDULE } from '@/config/services';
import { t } from '@/i18n';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCheckoutStore } from '@/stores/useCheckoutStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { documentTypeItems } from '@/utils/documents';

import { AddressBillingItem, getAddressBillingItemDataHelper } from './AddressBillingItem';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { Counter, type CounterProps } from './Counter';
import { CustomImage } from './CustomImage';
import { cvvFormSchema, userInfoFormSchema, useSchemaForm, validationMessages } from './forms';
import { HeaderScreen } from './HeaderScreen';
import { LongButton } from './LongButton';
import { PhoneInput } from './PhoneInput';
import { Select } from './Select';
import { TextBox } from './TextBox';
import { Tooltip } from './Tooltip';

/**
 * Finding the button is a check too: `getByRole` throws when no button, or more than one, bears
 * the name. `customer` is looked up at the moment of the press, so it may be assigned later, in
 * `beforeEach`.
 */
const press = (name: string) => customer.press(screen.getByRole('button', { name }));
let customer: ReturnType<typeof userEvent.setup>;

// The order matters: the clock is faked before the user is set up. A simulated press takes time,
// and on a clock that stands still somebody has to move it, so the user is given the function that
// does.
beforeEach(() => {
  jest.useFakeTimers();
  customer = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
});
afterEach(() => jest.useRealTimers());
/**
 * Timers that fire here set state in mounted components. The asynchronous `act` lets those updates
 * reach the screen before the next expectation reads it.
 */
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

describe('buttons', () => {
  test('a loading button still answers, a disabled one does not', async () => {
    const onPress = jest.fn();
    render(
      <>
        <Button isLoading onPress={onPress}>
          Guardar
        </Button>
        <LongButton centerText="Pagar" isLoading disabled loadingText="Un momento" onPress={onPress} />
      </>,
    );
    await press('Guardar');
    // The button is found by its `centerText` although it shows `loadingText` at that moment, so
    // its spoken name stays the same while it loads.
    await press('Pagar');
    // Both buttons share one mock, so two presses must add up to one call: loading alone doesn't
    // block a press, `disabled` does.
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(screen.getByText('Un momento')).toBeVisible();
  });

  // The box holds no state of its own. A press reports the opposite of `active`, here `true`, and
  // since this owner doesn't render it again with a new value, it stays unchecked.
  test('a box keeps what its owner says', async () => {
    const onPress = jest.fn();
    render(<CheckBox active={false} onPress={onPress} label="Acepto" />);
    await customer.press(screen.getByRole('checkbox', { name: 'Acepto' }));
    expect(onPress).toHaveBeenCalledWith(true);
    expect(screen.getByRole('checkbox')).not.toBeChecked();
  });
});

describe('a counter', () => {
  const add = () => press(t('spoken.addOne'));
  const subtract = () => press(t('spoken.removeOne'));

  // The counter sits inside something that can be pressed itself, like a product in a list. A
  // button that has reached its end must still take the tap, or the tap would go on to the
  // Pressable around it and open the product. The last `add` is such a tap: the number is already
  // 2, which is `max`.
  test('stops at its ends and hears a tap beside them alone', async () => {
    const openProduct = jest.fn();
    render(
      <Pressable onPress={openProduct}>
        <Counter min={1} max={2} initialValue={1} />
      </Pressable>,
    );
    await subtract();
    await add();
    await add();
    expect(screen.getByText('2')).toBeVisible();
    expect(openProduct).not.toHaveBeenCalled();
  });

  // With 2 between 1 and 3 both buttons work, so no element may carry the mark. The search goes
  // through the whole tree and reads both ways of marking; an `aria-disabled` of `false` counts as
  // an answer and isn't looked up further.
  test('is marked as disabled only where it is', () => {
    render(<Counter min={1} max={3} initialValue={2} />);
    const marked = screen.root.findAll(
      ({ props }) => props['aria-disabled'] ?? props.accessibilityState?.disabled,
    );
    expect(marked).toEqual([]);
  });

  // `onChange` gets the new number and the one before it. Mounting with 3 tells nothing; the first
  // tap tells [4, 3]. The owner then shows 4 and goes back to 3, and neither may be echoed to it.
  // The next tap starts from 3 again and has to tell [4, 3] a second time, although that equals
  // the last thing told.
  test('tells each number once, also after its owner has taken a step back', async () => {
    const onChange = jest.fn();
    const { rerender } = render(<Counter initialValue={3} onChange={onChange} />);
    const show = (value: number) => rerender(<Counter initialValue={value} onChange={onChange} />);
    expect(onChange).not.toHaveBeenCalled();
    await add();
    show(4);
    show(3);
    await add();
    expect(onChange.mock.calls).toEqual([
      [4, 3],
      [4, 3],
    ]);
  });

  test('of a cart shows what the back end accepts, and one request runs at a time', async () => {
    // The toast is replaced by a mock that draws nothing, so the test can ask what would have been
    // shown.
    const showToast = jest.spyOn(Toast, 'show').mockImplementation();
    const requests: { accept: () => void; refuse: () => void }[] = [];
    // Plays the owner of a cart line: its amount changes when a request is accepted, and the
    // counter sees it through `initialValue`.
    function CartLine(props: CounterProps) {
      const [amount, setAmount] = useState(2);
      // The promise stays open until the test settles it. Its two endings are stored in
      // `requests`, in the order in which the requests were made.
      const order = (next: number) =>
        new Promise<void>((resolve, reject) => {
          requests.push({
            // The amount is set before the promise resolves, so the counter already has its new
            // number when it learns that the request is done.
            accept: () => (setAmount(next), resolve()),
            refuse: () => reject(new Error('Sold out')),
          });
        });
      return <Counter {...props} initialValue={amount} onAddAsync={order} onSubtractAsync={order} />;
    }
    render(<CartLine />);
    await add();
    // The first request is still open, so this tap must not start another. The number also stays
    // at 2, because nothing has been accepted yet.
    await add();
    expect(requests).toHaveLength(1);
    expect(screen.getByText('2')).toBeVisible();
    await act(async () => requests[0]?.accept());
    expect(screen.getByText('3')).toBeVisible();

    await add();
    // A refusal leaves the last accepted number, 3, on the screen and shows a warning.
    await act(async () => requests[1]?.refuse());
    expect(screen.getByText('3')).toBeVisible();
    expect(showToast).toHaveBeenCalledWith({ type: 'warning', text1: t('errors.shoppingCart.onAdd') });
  });
});

describe('fields of a form', () => {
  function CustomerForm() {
    const form = useSchemaForm(userInfoFormSchema('EC'), {
      defaultValues: { documentType: '', document: '0912345678', phone: '' },
    });
    // Watching all fields renders the form again at every change, which keeps the printed JSON up
    // to date.
    const values = useWatch({ control: form.control });
    return (
      <FormProvider {...form}>
        <Select
          name="documentType"
          label="Tipo"
          items={documentTypeItems.EC}
          trigger={form.trigger}
          triggerNameField="document"
        />
        <TextBox name="document" label="Número" />
        <PhoneInput name="phone" label="Teléfono" countryCode="VE" />
        <Button onPress={() => form.setValue('documentType', 'PASSPORT')}>Otro dato</Button>
        <Text testID="values">{JSON.stringify(values)}</Text>
      </FormProvider>
    );
  }
  // Bottom-sheet modals can be mounted only beneath this provider, so it wraps the whole form.
  const openForm = () => render(<CustomerForm />, { wrapper: BottomSheetModalProvider });
  const values = () => JSON.parse(String(screen.getByTestId('values').props.children));

  // The form begins with an empty `documentType`, and the list itself writes its first item, CI,
  // into it. The button then sets the value from outside the list, whose spoken name has to
  // follow.
  test('a list starts on its first item and follows the form', async () => {
    openForm();
    expect(values().documentType).toBe('CI');
    await press('Otro dato');
    expect(screen.getByRole('combobox', { name: 'Tipo: Passport' })).toBeVisible();
  });

  // A CI needs digits, exactly ten of them. An added "x" breaks the digits rule as well as the
  // length, and the digits rule comes first, so its message is the one shown. Nothing is handed
  // in; the check runs while typing and is asynchronous, hence `findByText`.
  test('what is wrong is said while typing, in the words of the first check', async () => {
    openForm();
    await customer.type(screen.getByLabelText('Número'), 'x');
    expect(await screen.findByText(validationMessages.onlyNumbers)).toBeVisible();
  });

  // The dialling code is a text beside the field and not part of its value. What was typed is
  // stored as it is, with its blank.
  test('a phone is kept without its dialling code', async () => {
    openForm();
    expect(screen.getByText('+58')).toBeVisible();
    await customer.type(screen.getByLabelText('Teléfono'), '0412 12');
    expect(values().phone).toBe('0412 12');
  });

  test('a password is seen and hidden with the eye', async () => {
    function SignIn() {
      const form = useSchemaForm(cvvFormSchema, { defaultValues: { cvv: '' } });
      return (
        <FormProvider {...form}>
          <TextBox name="cvv" label="Clave" type="password" />
        </FormProvider>
      );
    }
    render(<SignIn />);
    // A function, because the field has to be looked up again after each press to get its current
    // props.
    const isHidden = () => screen.getByLabelText('Clave').props.secureTextEntry;
    expect(isHidden()).toBe(true);
    await press(t('spoken.showPassword'));
    expect(isHidden()).toBe(false);
    // A phone that sees a password would make words of it.
    const asTyped = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false };
    expect(screen.getByLabelText('Clave').props).toMatchObject(asTyped);
    await press(t('spoken.hidePassword'));
    expect(isHidden()).toBe(true);
  });
});

describe('a picture', () => {
  // The placeholder is a text so that a test can tell by "nothing" whether it is shown.
  const renderImage = (image: Parameters<typeof CustomImage>[0]['image'], size?: object): ReactElement => (
    <CustomImage image={image} {...size} placeHolderElement={<Text>nothing</Text>} />
  );
  // The picture has no role or text to go by, so it is found by a prop. `contentFit` says how it
  // is drawn; the "cover" in the requests below belongs to the image server.
  const picture = () => screen.UNSAFE_getByProps({ contentFit: 'contain' });
  const stored = { bucket: 'b', key: 'k.png', cloudFrontUrl: 'https://images' };

  test.each([
    [
      'is asked for in the size that is needed',
      stored,
      { width: 400, height: 200 },
      { width: 400, height: 200, fit: 'cover' },
    ],
    ['is asked for as it is without a size', stored, {}, { fit: 'cover' }],
  ])('%s', (_name, image, size, resize) => {
    render(renderImage(image, size));
    // The server reads its orders from the address: base64 of a JSON text. Texts are compared
    // here, so the order of the keys counts: bucket, key, edits, and within `resize` width,
    // height, fit.
    const request = btoa(JSON.stringify({ bucket: 'b', key: 'k.png', edits: { resize } }));
    expect(picture().props.source).toBe(`https://images/${request}`);
  });

  // Without a bucket the plain `url` is used. A picture that has both a stored file and an
  // `image_url` comes from the latter, and no request is built.
  test.each([
    ['its plain address', { bucket: null, key: '1', url: 'https://plain' }, 'https://plain'],
    ['its ready address first', { ...stored, image_url: 'https://ready' }, 'https://ready'],
  ])('comes from %s', (_name, image, address) => {
    render(renderImage(image));
    expect(picture().props.source).toBe(address);
  });

  // Lists reuse a row for another item, as `rerender` does here: the component stays mounted and
  // gets a new image. The failure must therefore belong to the address that failed, not to the
  // component.
  test('that failed does not spoil the next one in the same row', async () => {
    const { rerender } = render(renderImage({ url: 'https://lost' }));
    await act(async () => picture().props.onError());
    expect(screen.getByText('nothing')).toBeVisible();
    rerender(renderImage({ url: 'https://found' }));
    expect(screen.queryByText('nothing')).toBeNull();
  });
});

describe('the header', () => {
  const open = (props?: object) => render(<HeaderScreen primaryTitle="Menú" showLocation {...props} />);

  test('names the restaurant and the time of a pick-up order', async () => {
    useCataloguesStore.setState({ selectedCatalogue: PICK_UP });
    open();
    expect(screen.getByText('MENÚ')).toBeVisible();
    expect(screen.getByText(t('common.now'))).toBeVisible();
    expect(screen.getByText(t('common.pickup'))).toBeVisible();

    // The header is already mounted and listens to the stores, so writing to them is wrapped in
    // `act`.
    await act(async () => {
      useStoresStore.setState({ selectedStore: { storeName: 'Centro' } as never });
      // The time is made from local hours and stored as ISO text. The header turns it back into
      // local time, so 14:05 is expected in whatever time zone the test runs.
      useCheckoutStore.setState({
        selectedSchedule: SCHEDULE,
        selectedPickupTime: new Date(2031, 0, 1, 14, 5).toISOString(),
      });
    });
    expect(screen.getByText('Centro')).toBeVisible();
    expect(screen.getByText('14:05')).toBeVisible();
  });

  test('names the place of a delivery, and lets the customer change it', async () => {
    useCataloguesStore.setState({ selectedCatalogue: DELIVERY });
    useGeoStore.setState({ selectedLocation: { lat: 0, lng: 0, place: '  Av. Quito ' } });
    const change = jest.fn();
    const { rerender } = open({ onPressTitleButton: change });
    await customer.press(screen.getByText('Av. Quito'));
    // The place is still shown when the header is disabled, but the second press must not be
    // counted.
    rerender(<HeaderScreen primaryTitle="Menú" showLocation disabled onPressTitleButton={change} />);
    await customer.press(screen.getByText('Av. Quito'));
    expect(change).toHaveBeenCalledTimes(1);
  });
});

// "HOME" is a fixed name and is read out translated, while "Abuela" is the customer's own and
// stays as written. The row's spoken name joins it to the street, and the default address is the
// checked one. The cast lets the test give only the fields it needs.
test('a saved address bears its owner’s name for it, and can be chosen unless it is disabled', async () => {
  const choose = jest.fn();
  const row = (nickname: string, disable = false) => (
    <AddressBillingItem
      data={getAddressBillingItemDataHelper({
        id: 7,
        nickname,
        mainStreet: 'Av. Quito',
        default: true,
      } as never)}
      onPressItem={choose}
      disable={disable}
    />
  );
  const { rerender } = render(row('HOME'));
  await customer.press(screen.getByRole('radio', { name: `${t('tags.home')}, Av. Quito`, checked: true }));
  rerender(row('Abuela', true));
  await customer.press(screen.getByRole('radio', { name: 'Abuela, Av. Quito' }));
  expect(choose).toHaveBeenCalledTimes(1);
});

// The hint is still there after 3400 ms and gone after 3500 ms. The first one is unmounted before
// the second is rendered, so the tap is tested on a fresh hint whose time hasn't run out.
test('a hint goes by itself, or at a tap', async () => {
  const onPress = jest.fn();
  const { unmount } = render(<Tooltip text="Recuerda" />);
  await pass(3400);
  expect(screen.getByText('Recuerda')).toBeVisible();
  await pass(100);
  expect(screen.queryByText('Recuerda')).toBeNull();
  unmount();

  render(<Tooltip text="Recuerda" onPress={onPress} />);
  await customer.press(screen.getByText('Recuerda'));
  expect(screen.queryByText('Recuerda')).toBeNull();
  expect(onPress).toHaveBeenCalledTimes(1);
});
