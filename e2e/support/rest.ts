import { type Locator, type Page } from '@playwright/test';

import { expect } from './journey';

/** Where things are at this moment. */
export const findPlaces = (things: Locator[]) => Promise.all(things.map((thing) => thing.boundingBox()));

/** Has time stand still on a page whose clock is installed. A busy machine may be too late for the moment that it names. */
export const stopTime = (page: Page) =>
  expect(async () => page.clock.pauseAt(await page.evaluate(() => Date.now() + 50))).toPass();

/** About a third of a second, and longer while the machine is too busy to draw. */
const drawTwentyTimes = (page: Page) =>
  page.evaluate(async () => {
    for (let frame = 0; frame < 20; frame += 1) await new Promise(requestAnimationFrame);
  });

/** Where things are once they have come to rest: no list scrolls any more, and no press eases back. */
export async function findPlacesAtRest(page: Page, things: Locator[]) {
  let places = await findPlaces(things);
  await expect(async () => {
    const before = places;
    await drawTwentyTimes(page);
    places = await findPlaces(things);
    expect(places).toEqual(before);
  }).toPass();
  return places;
}
