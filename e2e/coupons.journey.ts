/*
 * Follows coupons from a typed code, a list or a link to the cart or the till. A signed-in
 * customer redeems codes and watches the total change as one benefit takes the place of another. A
 * second journey photographs the code on the screen, decodes it and posts the token to the
 * sandbox's till. The last stays signed out and expects to be stopped at each way in. The
 * signed-in journeys start with enter, after the position has been granted.
 */
import { type Page } from '@playwright/test';
import readQr from 'jsqr';

import { openCart } from './support/cart';
import { allowPosition, enterAs, followLink, openHome, quito } from './support/customer';
import { expect, journey } from './support/journey';
import { type Sandbox } from './support/sandbox';

/**
 * A string name matches any button that contains it, regardless of case; a pattern with ^ and $ is
 * needed where the whole name counts.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

async function enter(page: Page): Promise<void> {
  await openHome(page);
  await enterAs(page, 'Ana', 'Av. Amazonas');
  await expect(button(page, 'A DOMICILIO')).toBeInViewport();
}

/** What a till's camera sees on the phone, and what the till says to it. */
async function showAtTill(page: Page, sandbox: Sandbox): Promise<string> {
  // Of the images on the page only the one that contains an svg is meant. Base64 turns the
  // screenshot into a plain string, which can be handed to the page as an argument.
  const picture = (await page.getByRole('img').and(page.locator(':has(svg)')).screenshot()).toString(
    'base64',
  );
  // The page does the decoding, as the browser has an image decoder and a canvas. The pixels come
  // back as a plain array with four numbers each: a picture of 200 by 200 gives 160,000.
  const { data, width, height } = await page.evaluate(async (png) => {
    const bitmap = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
    const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
    const context = canvas.getContext('2d');
    context?.drawImage(bitmap, 0, 0);
    const pixels = context?.getImageData(0, 0, bitmap.width, bitmap.height).data ?? [];
    return { data: [...pixels], width: bitmap.width, height: bitmap.height };
  }, picture);
  // The reader needs the clamped byte array again, together with the size that belongs to it. If
  // it finds no code, token is undefined and the till is asked all the same.
  const token = readQr(Uint8ClampedArray.from(data), width, height)?.data;
  return (await sandbox.steer<{ answer: string }>('POST', 'till', { token })).answer;
}

journey(
  'a code is typed, and what it gives applied, replaced, refused and removed',
  async ({ page, context }) => {
    await allowPosition(context);
    await enter(page);
    await (await openCart(page)).fill(quito);
    await openTab(page, /^Carrito, 1/);
    const expectTotal = (total: string) => expect(button(page, `Ir a pagar $ ${total}`)).toBeVisible();
    await expectTotal('2.90');

    const redeem = async (code: string, answer: string) => {
      await page.getByPlaceholder('Ingresa tu código aquí...').fill(code);
      await button(page, 'Aplicar').click();
      await expect(page.getByText(answer)).toBeVisible();
    };
    // Of these five attempts three succeed: hola20 once, papas and antojo. That is why the wallet
    // below is looked up with a 3 in its name.
    await redeem('NADA', 'No se ha podido redimir el cupón o ya estaba redimido');
    await redeem('hola20', 'Código redimido exitosamente');
    await redeem('hola20', 'Cupón ya canjeado');
    await redeem('papas', 'Código redimido exitosamente');
    await redeem('antojo', 'Código redimido exitosamente');

    const wallet = page.getByRole('dialog', { name: 'Billetera de cupones' });
    // The confirming button is looked up inside the wallet, since the page has an "Aplicar" for
    // typed codes too. The 3 must hold at each call, so applying a coupon, even one that is
    // refused, may not lower the count.
    const apply = async (name: RegExp) => {
      await button(page, /^Billetera de cupones, 3/).click();
      await wallet.getByRole('radio', { name }).click();
      await wallet.getByRole('button', { name: 'Aplicar' }).click();
      await expect(wallet).toBeHidden();
    };
    await apply(/^Bienvenida/);
    // The benefit takes 0.26 off the 2.90 from before.
    await expectTotal('2.64');
    // What is refused leaves the benefit before it in the cart.
    await apply(/^\$ 3 menos/);
    // The whole button has to be in view, not just an edge of it.
    await expect(button(page, 'Aceptar')).toBeInViewport({ ratio: 1 });
    await button(page, 'Aceptar').click();
    await expectTotal('2.64');

    await apply(/^Papas por la casa/);
    await button(page, /^Añadir \$/).click();
    await expect(page.getByText('Cupón reemplazado exitosamente')).toBeVisible();
    await openTab(page, /^Carrito, 2/);
    // Two products at the old 2.90: the added one costs nothing, and the 0.26 of the replaced
    // coupon is gone.
    await expectTotal('2.90');
    await button(page, 'Eliminar Papas por la casa').click();
    await expect(page.getByRole('tab', { name: /^Carrito, 1/ })).toBeVisible();
    // Removing the free product does not bring the earlier discount back, which would show as
    // 2.64.
    await expectTotal('2.90');
  },
);

journey(
  'a coupon from the list, and one from a link, show a code that the till takes',
  async ({ page, context, sandbox }) => {
    await allowPosition(context);
    await enter(page);
    await openTab(page, /^Cupones/);
    await button(page, 'Para compartir').click();
    await button(page, 'Balde Familiar con cuatro helados').click();
    // Whoever saves at the till says once who they are.
    await page.getByRole('textbox', { name: 'Número de documento' }).fill('1712345678');
    await button(page, 'Continuar').click();
    await expect(page.getByText('Código: BALDE FELIZ')).toBeVisible();
    expect(await showAtTill(page, sandbox)).toBe('good');
    // More than one such button can be on the page when screens lie on top of each other; the last
    // in document order is taken.
    await button(page, 'Regresar').last().click();
    await expect(page.getByRole('heading', { name: 'PARA COMPARTIR' })).toBeInViewport();

    await followLink(page, '/coupon/1101');
    await expect(page.getByText('Código: BRAVA 50')).toBeVisible();
    expect(await showAtTill(page, sandbox)).toBe('good');

    await followLink(page, '/promotions/999');
    await expect(page.getByText(/^La categoría de cupón que intentas acceder no existe/)).toBeVisible();
    // The link carries the code itself, and the coupon it yields is the one that typing hola20
    // gives.
    await followLink(page, '/coupons/hola20');
    await expect(page.getByRole('radio', { name: /^Bienvenida/ })).toBeVisible();
  },
);

journey('a stranger is asked to sign in before a coupon opens', async ({ page, context }) => {
  await allowPosition(context);
  await openHome(page);
  const signIn = page.getByRole('dialog', { name: 'Ingresa a tu cuenta' });
  // Waits for the dialog to go as well, so that the next step neither clicks into it nor takes the
  // old dialog for a new one.
  const leaveSignIn = async () => {
    await expect(signIn).toBeInViewport();
    await page.keyboard.press('Escape');
    await expect(signIn).toBeHidden();
  };
  await followLink(page, '/coupon/1101');
  await leaveSignIn();
  await button(page, 'Para compartir').click();
  await button(page, 'Balde Familiar con cuatro helados').click();
  await leaveSignIn();
  await followLink(page, '/coupons');
  await button(page, /^Aplicar$/).click();
  await leaveSignIn();
  await followLink(page, '/coupons/hola20');
  // A code in the link is answered with a message; the other ways in are answered with the sign-in
  // dialog.
  await expect(page.getByText('Necesitas iniciar sesión para poder redimir cupones')).toBeVisible();
});
