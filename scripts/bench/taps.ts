import { type Browser, type Page } from '@playwright/test';

/** Enough that one hiccup of the machine decides nothing. */
const runs = 7;
/** Whoever uses the app for more than a moment has all of it at hand. */
const restMs = 4000;

/** Milliseconds from a tap to the picture that answers it. */
async function measureTap(page: Page, role: 'button' | 'tab', name: string | RegExp): Promise<number> {
  const target = page.getByRole(role, { name }).first();
  await target.waitFor();
  await page.waitForTimeout(1000);
  const answer = page.evaluate(
    () =>
      new Promise<number>((resolve) =>
        window.addEventListener(
          'click',
          ({ timeStamp }) =>
            // The next task finds on the screen what this frame has drawn.
            requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - timeStamp))),
          { capture: true, once: true },
        ),
      ),
  );
  await target.tap();
  return answer;
}

/** How long taps take that open a screen, and one that changes a number. */
export async function measureTaps(browser: Browser, app: string, slowdown: number) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'es-EC',
    permissions: ['geolocation'],
    geolocation: { latitude: -0.1807, longitude: -78.4678 },
  });
  const page = await context.newPage();
  await page.goto(app);
  await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  const taps = {
    cart: [] as number[],
    menu: [] as number[],
    category: [] as number[],
    product: [] as number[],
  };
  const small: number[] = [];
  for (let run = 0; run < runs; run++) {
    await page.reload();
    await page.waitForTimeout(restMs);
    taps.cart.push(await measureTap(page, 'tab', /^Carrito/));
    await page.getByRole('tab', { name: 'Inicio' }).tap();
    taps.menu.push(await measureTap(page, 'button', 'A DOMICILIO'));
    taps.category.push(await measureTap(page, 'button', /^Hamburguesas/));
    taps.product.push(await measureTap(page, 'button', /^Brava Doble/));
    small.push(await measureTap(page, 'button', 'Añadir uno'));
  }
  await context.close();
  return { ...taps, small };
}
