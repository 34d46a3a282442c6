import { type Browser, type Page } from '@playwright/test';

const size = { categories: 100, products: 20 };
const scrollMs = 12_000;
/** Enough that one hiccup of the machine decides nothing. */
const runs = 3;
const quito = { latitude: -0.1807, longitude: -78.4678 };

/** Opens the menu with the products of each category in a row, and reads it to its end. */
async function openMenu(browser: Browser, app: string): Promise<Page> {
  await fetch(`${app}/control/menu-length`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(size),
  });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    locale: 'es-EC',
    permissions: ['geolocation'],
    geolocation: quito,
  });
  const page = await context.newPage();
  await page.goto(app);
  await page.getByRole('button', { name: 'Ecuador', exact: true }).click();
  await page.goto(`${app}/menu`);
  await page.getByRole('button', { name: 'Ver los productos de cada categoría' }).click();
  await markList(page);
  for (let height = 0, next = 1; height !== next;) {
    height = next;
    next = await page.evaluate(async () => {
      const list = document.querySelector('[data-measured]') as HTMLElement;
      for (let time = 0; time < 10; time++) {
        list.scrollTop = list.scrollHeight;
        await new Promise((resolve) => setTimeout(resolve, 200));
      }
      return list.scrollHeight;
    });
  }
  return page;
}

/** Of all that can be scrolled, the menu is the longest. */
const markList = (page: Page) =>
  page.waitForFunction(() => {
    const [longest] = [...document.querySelectorAll<HTMLElement>('div')]
      .filter((box) => /auto|scroll/.test(getComputedStyle(box).overflowY))
      .sort((one, other) => other.scrollHeight - one.scrollHeight);
    if (!longest || longest.scrollHeight < 2 * longest.clientHeight) return false;
    longest.dataset.measured = '';
    return true;
  });

/** Nothing could be drawn faster: as many cells, as large as the menu's, and grey. */
async function openGreyCells(menu: Page): Promise<Page> {
  const height = await menu.evaluate(
    () => (document.querySelector('[data-measured]') as HTMLElement).scrollHeight,
  );
  const page = await menu.context().newPage();
  const row = `<p>${'<i></i>'.repeat(size.products)}</p>`;
  await page.setContent(`
    <style>
      body { margin: 0 }
      div { height: 844px; overflow-y: auto }
      p { display: flex; gap: 16px; height: ${height / size.categories - 32}px; margin: 0 0 32px; overflow-x: auto }
      i { flex: none; width: 208px; background: #ccc }
    </style>
    <div data-measured>${row.repeat(size.categories)}</div>`);
  return page;
}

/** Milliseconds between two pictures, while the list moves from its top to its end. */
async function measureFrames(page: Page, slowdown: number): Promise<number> {
  await page.bringToFront();
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const mean = await page.evaluate(async (duration) => {
    const list = document.querySelector('[data-measured]') as HTMLElement;
    list.scrollTop = 0;
    await new Promise((resolve) => setTimeout(resolve, 1000));
    const way = list.scrollHeight - list.clientHeight;
    const start = await new Promise(requestAnimationFrame);
    let now = start;
    let frames = 0;
    for (; now - start < duration; frames++) {
      list.scrollTop = ((now - start) / duration) * way;
      now = await new Promise(requestAnimationFrame);
    }
    return (now - start) / frames;
  }, scrollMs);
  await devTools.detach();
  return mean;
}

/** How long a long menu takes for each picture while it is scrolled, and what grey cells take. */
export async function measureMenu(browser: Browser, app: string, slowdown: number) {
  const menu = await openMenu(browser, app);
  const grey = await openGreyCells(menu);
  const frames = { menu: [] as number[], grey: [] as number[] };
  for (let run = 0; run < runs; run++) {
    frames.menu.push(await measureFrames(menu, slowdown));
    frames.grey.push(await measureFrames(grey, slowdown));
  }
  await menu.context().close();
  return frames;
}
