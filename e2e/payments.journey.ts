/*
 * Pays by card, bank transfer and cash through the providers of four countries, and compares what
 * the customer reads with what the sandbox was asked to charge. enter prepares a customer with an
 * address and a document, comeToCheckout fills a cart and picks the way to pay, and pay taps
 * twice, so that a double charge would show in the list of charges. expectOrder ends at home, from
 * where the next checkout can begin. Some journeys also listen to the requests from enter onwards,
 * and check at their end that no card number went astray.
 */
import { type BrowserContext, type Page } from '@playwright/test';

import { openCart } from './support/cart';
import {
  allowPosition,
  type Country,
  enterAs,
  followLink,
  getCustomer,
  homes,
  openHome,
  returnToApp,
  speakFor,
} from './support/customer';
import { expect, journey } from './support/journey';
import { type Sandbox } from './support/sandbox';
import { giveAddress, introduce } from './support/stranger';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
/**
 * Looks only inside the group of cards, since other parts of checkout can have fields with similar
 * names.
 */
const field = (page: Page, name: string | RegExp) =>
  page.getByRole('radiogroup', { name: 'Tarjeta' }).getByRole('textbox', { name });
/**
 * Without exact, a part of the name is enough and case doesn't count.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name });

/**
 * The position, the document and the cart of a journey all come from here, so they agree on the
 * country. Thanks to satisfies, the keys stay these four, and a country without an entry is
 * refused by the types.
 */
const customers = {
  Ecuador: { vendorId: 1, latitude: -0.1807, longitude: -78.4678, document: '1710034065', type: 'CI' },
  Colombia: { vendorId: 4, latitude: 4.6534, longitude: -74.0836, document: '1032456789', type: 'CI_CO' },
  Chile: { vendorId: 7, latitude: -33.4372, longitude: -70.6506, document: '12345678-K', type: 'RUT' },
  Venezuela: { vendorId: 34, latitude: 10.4931, longitude: -66.8537, document: '12345678', type: 'CI_VE' },
} satisfies Partial<Record<Country, object>>;

const accepted = '4111111111111111';
const refused = '4000000000000002';

/** Somebody with an account who has ordered before comes to checkout, and wants to pay with a card. */
async function comeToCheckout(page: Page, country: keyof typeof customers, method = 'Tarjeta') {
  // The cart is filled without going through the menu; the link then opens it in the app.
  await (await openCart(page)).fill({ ...customers[country], amount: 5 });
  await followLink(page, '/shopping-cart');
  await button(page, /^Ir a pagar/).click();
  await radio(page, method).first().click();
}

/** Cards are registered, made a token of, and charged there. Everybody else hears nothing of them. */
const paymentCalls = /\/(credit-cards|card_tokens|pay|payingTransbank|inscription)$/;
/**
 * The second group remembers whether a space stands after the first four digits, and \2 wants the
 * same in the other gaps: '4111 1111 1111 1111' and '4111111111111111' both match. The journeys'
 * cards begin with 4111 or 4000, so other long numbers are left alone.
 */
const cardNumber = /4(111|000)( ?)\d{4}\2\d{4}\2\d{4}/;

/** Listens to all that leaves the phone, and tells at the end whether anything of a card was in it, or is kept. */
function listen(page: Page) {
  const told: string[] = [];
  // Looks at the address and the body of a request, and notes just the path, which is what a
  // failed expectation then prints.
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (!paymentCalls.test(pathname) && cardNumber.test(`${request.url()} ${request.postData()}`))
      told.push(pathname);
  });
  return async () => {
    // Read at the end, when payments are done, as anything left then would stay on the phone.
    const kept = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
    expect(told).toEqual([]);
    expect(kept).not.toMatch(cardNumber);
    // The CVV and the token are sought by the names of their fields; three digits such as 123
    // could turn up anywhere.
    expect(kept).not.toMatch(/paymentToken|cvv/i);
  };
}

async function enter(page: Page, context: BrowserContext, country: keyof typeof customers) {
  const { latitude, longitude, document, type } = customers[country];
  await allowPosition(context);
  // Comes after allowPosition, so that the country's own position is the one that counts.
  await context.setGeolocation({ latitude, longitude });
  await openHome(page, country);
  const { ask, email } = await enterAs(page, 'Ana', undefined, country);
  const { country: at, phone } = homes[country];
  // The address lies exactly at the position set above, in the country of the journey.
  await ask('api/z-ave/shipping-address', 'POST', {
    ...{ nickname: 'HOME', default: true, mainStreet: 'Av. Central 12', number: 'N35' },
    ...{ secondaryStreet: '', reference: '', lat: latitude, lng: longitude },
    country: at,
    numberContactAddress: phone.number,
  });
  // With the document already known, checkout goes straight to the ways to pay, which is what
  // comeToCheckout relies on.
  await ask(`api/z-ave/users?countryId=${at.id}`, 'PUT', { document, documentType: type });
  // Address and document were sent past the app, which has to read them anew.
  await page.reload();
  await expect(button(page, 'A DOMICILIO')).toBeInViewport();
  // Listening begins here, before any card has been typed.
  return { email, expectSecrecy: listen(page) };
}

async function typeCard(page: Page, number: string): Promise<void> {
  await field(page, 'Número de tarjeta').fill(number);
  // Typed key by key, as a person would, so that the field can put in its own separator; fill
  // would set the value in one go.
  await field(page, 'Fecha de expiración').pressSequentially('0831');
  await field(page, /CVV/).fill('123');
}

/**
 * Two taps in every payment: the lists of charges further down hold one entry for a try, so the
 * second tap must do nothing.
 */
const pay = (page: Page) => button(page, /^Pagar ahora/).dblclick();

async function expectOrder(page: Page): Promise<void> {
  // Some payments are decided only after the app has asked several times, hence the long wait.
  await expect(heading(page, '¡PEDIDO RECIBIDO!')).toBeVisible({ timeout: 60_000 });
  await button(page, 'Cerrar').click();
  await expect(button(page, 'A DOMICILIO')).toBeInViewport();
}

const paymentError = 'Ocurrió un error con el método de pago';

/** From the failure back to the cart, and to checkout once more. */
async function changePayment(page: Page, method = 'Tarjeta'): Promise<void> {
  // The order that failed is not lost with its payment: its cart is there again, and leads to
  // checkout.
  await button(page, 'Cambiar método de pago').click();
  await button(page, /^Ir a pagar/).click();
  await radio(page, method).first().click();
}

/** What the providers were asked for: "APPROVED", "REJECTED REFUND". */
const readCharges = async (sandbox: Sandbox) =>
  (await sandbox.steer<{ kind: string; status: string }[]>('GET', 'charges')).map(({ kind, status }) =>
    kind === 'refund' ? 'REFUND' : status,
  );

journey(
  'DeUna: a refused card gives way to another, which pays again and can be deleted',
  async ({ page, context, sandbox }) => {
    // Narrow enough for a long name to wrap, which the height below would give away.
    await page.setViewportSize({ width: 360, height: 844 });
    const { expectSecrecy } = await enter(page, context, 'Ecuador');
    await comeToCheckout(page, 'Ecuador');
    // On a small phone, a second line is for another way to pay, not for the end of its name.
    expect((await page.getByText('Tarjeta en casa').boundingBox())?.height).toBeLessThan(30);
    await radio(page, /^Débito\/Crédito/).click();
    await typeCard(page, refused);
    await pay(page);
    await expect(heading(page, paymentError)).toBeVisible();

    await changePayment(page);
    await button(page, /Visa 4000 .* 0002/).click();
    await button(page, 'Agregar nueva tarjeta').click();
    // The fields of checkout may still be on the page under the same names, and the form opened
    // last comes last.
    const form = (name: string | RegExp) => page.getByRole('textbox', { name }).last();
    await form('Número de tarjeta').fill(accepted);
    await form('Fecha de expiración').pressSequentially('0831');
    await form(/CVV/).fill('123');
    await button(page, 'Guardar tarjeta').click();
    await expect(button(page, /Visa 4111 .* 1111/)).toBeVisible();
    // The answer gets lost, and the order's record tells.
    await sandbox.steer('POST', 'faults', { kind: 'lose', path: '/api/z-ave/v2/order/pay', times: 1 });
    // The answer to this payment is lost, yet the charge is made. The app has to learn of it from
    // the order instead of charging again.
    await pay(page);
    await expectOrder(page);
    // One refusal and one charge: had the lost answer led to another try, there would be a third
    // entry.
    expect(await readCharges(sandbox)).toEqual(['REJECTED', 'APPROVED']);

    await comeToCheckout(page, 'Ecuador');
    await button(page, /Visa 4111 .* 1111/).click();
    await button(page, 'Más opciones').last().click();
    await page.getByText('Eliminar', { exact: true }).last().click();
    // A deleted card has to go from the choices at once, without a reload.
    await expect(radio(page, /4111 .* 1111/)).toBeHidden();
    await expectSecrecy();
  },
);

/** The code that the bank has sent last. */
const readCode = async (sandbox: Sandbox) =>
  (await sandbox.steer<{ text: string }[]>('GET', 'texts')).at(-1)?.text.slice(0, 6) ?? '';

journey(
  'DeUna: the bank asks for the CVV of one card, and for a code with another',
  async ({ page, context, sandbox }) => {
    await sandbox.steer('PUT', 'de-una/34');
    await enter(page, context, 'Ecuador');
    await comeToCheckout(page, 'Ecuador');
    await radio(page, /^Crédito\/Débito/).click();
    // With this card the sandbox's bank asks for the CVV once more before it lets the payment
    // through.
    await typeCard(page, '4000000000000101');
    await pay(page);
    const cvv = page.getByRole('dialog', { name: 'Por tu seguridad' });
    await cvv.getByRole('textbox').fill('123');
    // The dialog has its own button to pay, so the double tap is tried here as well.
    await cvv.getByRole('button', { name: 'Verificar y pagar' }).dblclick();
    await expectOrder(page);

    await comeToCheckout(page, 'Ecuador');
    await button(page, /Visa 4000 .* 0101/).click();
    await button(page, 'Agregar nueva tarjeta').click();
    const form = (name: string | RegExp) => page.getByRole('textbox', { name }).last();
    await form('Número de tarjeta').fill('4000000000003220');
    await form('Fecha de expiración').pressSequentially('0831');
    await form(/CVV/).fill('123');
    await button(page, 'Guardar tarjeta').click();
    await pay(page);
    const code = page.getByRole('dialog', { name: 'Verifica tu pago' });
    const boxes = code.getByRole('textbox');
    // A wrong code first: it has to be told, and the dialog has to stay open for another.
    await boxes.fill('000000');
    await expect(code.getByText('El código ingresado no es el correcto')).toBeVisible();
    // Kept for comparison, because the texts are read from the sandbox and the new one takes a
    // moment. Without the poll below, the old code could be typed in again.
    const first = await readCode(sandbox);
    await code.getByRole('link', { name: 'Enviar de nuevo' }).click();
    await expect.poll(() => readCode(sandbox)).not.toBe(first);
    // The boxes may be locked while a code is on its way, and typing has to wait for them.
    await expect(boxes).toBeEditable();
    await boxes.fill(await readCode(sandbox));
    await expectOrder(page);
    // One charge for each of the two orders; neither the wrong code nor the second tap has added
    // any.
    expect(await readCharges(sandbox)).toEqual(['APPROVED', 'APPROVED']);
  },
);

journey(
  'MercadoPago keeps a card that has paid, and wants its CVV the next time',
  async ({ page, context, sandbox }) => {
    const { expectSecrecy } = await enter(page, context, 'Colombia');
    await comeToCheckout(page, 'Colombia');
    await radio(page, 'Mercado Pago').click();
    await typeCard(page, accepted);
    // The card is kept because the customer asks for it here, and is offered at the next checkout
    // below.
    await page.getByRole('checkbox', { name: '¿Quieres guardar tu tarjeta?' }).click();
    await pay(page);
    await expectOrder(page);

    await comeToCheckout(page, 'Colombia');
    await expect(button(page, /Visa 4111 .* 1111/)).toBeVisible();
    // A kept card alone is not enough with this provider: the button waits for the CVV.
    await expect(button(page, /^Pagar ahora/)).toBeDisabled();
    await field(page, /CVV/).fill('123');
    await pay(page);
    await expectOrder(page);
    expect(await readCharges(sandbox)).toEqual(['APPROVED', 'APPROVED']);
    await expectSecrecy();
  },
);

/** What the customer does on the page of a bank. */
const chooseAtBank = (page: Page, choice: string | RegExp) =>
  page.locator('iframe').contentFrame().getByRole('button', { name: choice, exact: true }).click();

/** In Colombia, and as far as the page of the bank. */
async function beginTransfer(page: Page, context: BrowserContext): Promise<void> {
  await enter(page, context, 'Colombia');
  await comeToCheckout(page, 'Colombia', 'PSE');
  // The last field of that name is the one that belongs to the transfer.
  await page.getByRole('textbox', { name: 'Número de documento' }).last().fill('1032456789');
  await pay(page);
}

journey(
  'PSE: whoever leaves the bank pays later, and a transfer may take its time',
  async ({ page, context, sandbox }) => {
    await beginTransfer(page, context);
    await expect(
      page.locator('iframe').contentFrame().getByRole('button', { name: 'Pagar', exact: true }),
    ).toBeVisible();
    // The bank's page has been seen before this, so the customer leaves a transfer that had really
    // begun.
    await button(page, 'Regresar').click();
    await expect(heading(page, paymentError)).toBeVisible();
    await button(page, 'Intentar de nuevo').click();
    // The retry opens the bank's page again, and this time the bank answers with a delay that the
    // app has to sit out.
    await chooseAtBank(page, 'Pagar, pero que el banco tarde');
    await expectOrder(page);
    // The try that was left has no charge to show, and the slow one has exactly one.
    expect(await readCharges(sandbox)).toEqual(['APPROVED']);
  },
);

journey(
  'PSE: whoever leaves the bank unpaid is told, and money that comes after all pays the dinner',
  async ({ page, context, sandbox }) => {
    await beginTransfer(page, context);
    // Has to be read while the frame is open, as it is gone once the customer has left the bank.
    const bankPage = await page.locator('iframe').getAttribute('src');
    await chooseAtBank(page, 'Salir sin pagar');
    await expect(heading(page, paymentError)).toBeVisible();

    // Pays on the bank's page without the app, after the app has already told of a failure.
    await page.request.post(String(bankPage), { form: { choice: 'pay' } });
    // The retry has to find the money that came in the meantime; opening the bank once more would
    // risk a second charge.
    await button(page, 'Intentar de nuevo').click();
    await expectOrder(page);
    expect(await readCharges(sandbox)).toEqual(['APPROVED']);
  },
);

/** In Ecuador, with a card whose bank takes its time. */
async function orderBeforeBankAnswers(page: Page, context: BrowserContext): Promise<void> {
  await enter(page, context, 'Ecuador');
  await comeToCheckout(page, 'Ecuador');
  await radio(page, /^Débito\/Crédito/).click();
  // The bank neither accepts nor refuses this card at once, so the charge stays open until the
  // sandbox is told how to decide.
  await typeCard(page, '4000000000000077');
  await pay(page);
  await expect(heading(page, 'FALTA EL PAGO')).toBeVisible({ timeout: 60_000 });
}

journey(
  'an order that a bank still looks at is neither given up nor charged again',
  async ({ page, context, sandbox }) => {
    await orderBeforeBankAnswers(page, context);
    await button(page, 'Cerrar').click();

    await page.getByRole('tab', { name: 'Perfil' }).click();
    await button(page, 'Pedidos').click();
    await expect(heading(page, 'ESTAMOS VALIDANDO TU PAGO')).toBeInViewport();

    // Coming back to checkout with an open charge must show the same waiting screen and not offer
    // another payment.
    await followLink(page, '/shopping-cart');
    await button(page, /^Ir a pagar/).click();
    await expect(heading(page, 'FALTA EL PAGO')).toBeVisible();
    await button(page, 'Cerrar').click();
    await expect(button(page, /^Ir a pagar/)).toBeInViewport();
    // The bank decides while the cart is on the screen. The cart has to empty itself, without a
    // tap or a reload.
    await sandbox.steer('POST', 'charges/1/pay');
    await expect(heading(page, 'TU CARRITO ESTÁ VACÍO')).toBeInViewport();
    expect(await readCharges(sandbox)).toEqual(['APPROVED']);
  },
);

journey(
  'a payment that the bank refuses later is told, and dinner is paid in another way',
  async ({ page, context, sandbox }) => {
    await orderBeforeBankAnswers(page, context);
    // Refused while the customer is still looking at the waiting screen, which has to change by
    // itself.
    await sandbox.steer('POST', 'charges/1/refuse');
    await expect(heading(page, 'TU PAGO FUE RECHAZADO')).toBeInViewport();

    await button(page, 'Ver carrito').click();
    await button(page, /^Ir a pagar/).click();
    await radio(page, 'Efectivo').first().click();
    await pay(page);
    await expectOrder(page);
    // Cash passes no provider, so the refused card remains the only entry.
    expect(await readCharges(sandbox)).toEqual(['REJECTED']);
  },
);

journey(
  'PlaceToPay: a payment that was refused on its page is made with the next try',
  async ({ page, context, sandbox }) => {
    await enter(page, context, 'Ecuador');
    await comeToCheckout(page, 'Ecuador');
    await radio(page, 'PlaceToPay').click();
    await expect(button(page, /^Pagar ahora/)).toBeDisabled();
    // The button above is disabled until this box is ticked.
    await page.getByRole('checkbox').last().click();
    await pay(page);
    await chooseAtBank(page, 'Rechazar el pago');
    // The provider's page doesn't close by itself after the choice; the app learns the outcome
    // when the customer returns.
    await button(page, 'Regresar').click();
    await expect(heading(page, paymentError)).toBeVisible();
    await button(page, 'Intentar de nuevo').click();
    await chooseAtBank(page, 'Pagar');
    await button(page, 'Regresar').click();
    await expectOrder(page);
    // The second try makes a charge of its own, as the first was refused for good.
    expect(await readCharges(sandbox)).toEqual(['REJECTED', 'APPROVED']);
  },
);

journey('Transbank inscribes a card, which pays', async ({ page, context, sandbox }) => {
  await enter(page, context, 'Chile');
  await comeToCheckout(page, 'Chile');
  await radio(page, /^Transbank/i).click();
  await button(page, 'Agregar nueva tarjeta').click();
  await chooseAtBank(page, /^Visa 1111/);
  // The inscribed card appears among the choices, and has to be picked before it pays.
  const card = radio(page, /4111 .* 1111/);
  await card.click();
  await pay(page);
  await expectOrder(page);
  expect(await readCharges(sandbox)).toEqual(['APPROVED']);
});

journey(
  'Transbank without an account: each tap inscribes a card anew, and none is kept once one has paid',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await context.setGeolocation(customers.Chile);
    await openHome(page, 'Chile');
    await (await openCart(page)).fill({ ...customers.Chile, amount: 5 });
    await followLink(page, '/shopping-cart');
    await button(page, /^Ir a pagar/).click();
    await introduce(page, { phone: homes.Chile.phone.number, document: customers.Chile.document });
    await radio(page, 'Tarjeta').first().click();
    // The first inscription fails, so that the message and the way to a second try can be seen. It
    // happens once, and the next one goes through.
    await sandbox.steer('POST', 'faults', {
      kind: 'status',
      path: '/api/payment-inscriptions/create',
      times: 1,
    });
    // Without an account there are no cards to list, so choosing the provider starts an
    // inscription straight away.
    await radio(page, /^Transbank/i).click();
    await expect(page.getByText(/^No se ha podido procesar los datos de tu tarjeta/)).toBeVisible();

    const add = button(page, 'Agregar nueva tarjeta');
    await add.click();
    // Cancelling must leave the button in place for another attempt.
    await chooseAtBank(page, 'Cancelar');
    await add.click();
    await chooseAtBank(page, /^Visa 1111/);
    await expect(page.getByText(/^Visa 4111 .* 1111$/)).toBeInViewport();
    // One inscribed card is enough for a payment, so the button goes; tapping the provider again
    // is then the way to another card.
    await expect(add).toBeHidden();

    // Another one after all.
    await radio(page, /^Transbank/i).click();
    await chooseAtBank(page, /^Visa 0002/);
    // The card inscribed last is the one shown, and the one that the payment below uses: it is
    // refused, as 1111 would not have been.
    await expect(page.getByText(/^Visa 4000 .* 0002$/)).toBeInViewport({ timeout: 20_000 });
    await giveAddress(page);
    await pay(page);
    await expect(heading(page, paymentError)).toBeVisible({ timeout: 15_000 });
    await button(page, 'Intentar de nuevo').click();
    // The charges are polled first, because the error's heading may still be the one from the
    // first try. Two entries mean that the retry has really reached the provider.
    await expect.poll(() => readCharges(sandbox), { timeout: 15_000 }).toEqual(['REJECTED', 'REJECTED']);
    await expect(heading(page, paymentError)).toBeVisible({ timeout: 15_000 });

    await button(page, 'Cambiar método de pago').click();
    await button(page, /^Ir a pagar/).click();
    // The customer's data are still filled in, and tapping twice must not skip a step or open two.
    await button(page, 'Continuar').dblclick();
    await radio(page, /^Transbank/i).click();
    await chooseAtBank(page, /^Visa 1111/);
    await expect(page.getByText(/^Visa 4111 .* 1111$/)).toBeInViewport({ timeout: 20_000 });
    await pay(page);
    await expect(heading(page, '¡PEDIDO RECIBIDO!')).toBeVisible({ timeout: 40_000 });
    expect(await readCharges(sandbox)).toEqual(['REJECTED', 'REJECTED', 'APPROVED']);
    const { ask } = await speakFor(page);
    // The card is removed some time after the order is placed, so the list is asked until it is
    // empty.
    await expect
      .poll(() => ask('api/payment-inscriptions/list/method/11'), { timeout: 15_000 })
      .toEqual({ data: [] });
  },
);

journey('eSitef charges a card and keeps it', async ({ page, context, sandbox }) => {
  const { expectSecrecy } = await enter(page, context, 'Venezuela');
  await comeToCheckout(page, 'Venezuela');
  await radio(page, 'E-sitef').click();
  await typeCard(page, refused);
  await pay(page);
  await expect(heading(page, paymentError)).toBeVisible();
  await changePayment(page);
  // The refused card was not kept, so the empty fields are there again without a detour through a
  // list.
  await typeCard(page, accepted);
  await pay(page);
  await expectOrder(page);
  await comeToCheckout(page, 'Venezuela');
  await expect(button(page, /Visa 4111 .* 1111/)).toBeVisible();
  // Unlike with MercadoPago, the kept card pays without its CVV being typed again.
  await pay(page);
  await expectOrder(page);
  expect(await readCharges(sandbox)).toEqual(['REJECTED', 'APPROVED', 'APPROVED']);
  await expectSecrecy();
});

journey(
  'whoever takes over the phone finds no card of its last customer',
  async ({ page, context, sandbox }) => {
    const { email } = await enter(page, context, 'Ecuador');
    await comeToCheckout(page, 'Ecuador');
    await radio(page, /^Débito\/Crédito/).click();
    await typeCard(page, accepted);
    await pay(page);
    await expectOrder(page);

    // Switches Ana's account off at the back end; the app notices when it is returned to.
    await sandbox.steer('PUT', `accounts/${email}`, { on: false });
    await returnToApp(page);
    // While there is no customer at all, this gives undefined, and the poll goes on until the new
    // anonymous one is there.
    await expect.poll(async () => (await getCustomer(page))?.isAnonymous).toBe(true);
    await (await openCart(page)).fill({ ...customers.Ecuador, amount: 5 });
    await followLink(page, '/shopping-cart');
    await button(page, /^Ir a pagar/).click();
    await introduce(page, { phone: '0991234567', document: '1710034065' });
    await radio(page, 'Tarjeta').first().click();
    await radio(page, /^Débito\/Crédito/).click();
    // Ana's card was kept for her, so for the next customer its number must be neither filled in
    // nor offered.
    await expect(field(page, 'Número de tarjeta')).toHaveValue('');
    // The name on the card is proposed from the customer who is there now, not from Ana.
    await expect(field(page, 'Nombre en tarjeta')).toHaveValue('Eva Mora');
  },
);
