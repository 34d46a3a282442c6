import { friedEgg, onionRing, wedge } from './crispy';
import { alone, type Dish, on } from './dish';
import {
  avocado,
  cheese,
  fries,
  garlicDip,
  greenDip,
  herb,
  honeyDip,
  hotDip,
  mash,
  slawBowl,
  smokyDip,
} from './pieces';
import { icon } from './shape';
import { gravy, meltedCheese } from './toppings';
import { basket, board, bowl, heap, plate } from './vessels';

/** What goes with a meal, and what goes into it. */
export const sides = {
  papas: alone([fries, 0, 6, 240]),
  'papas-cargadas': alone([fries, 0, 6, 240], [meltedCheese, 0, -112, 158], [herb, 130, 10, 54]),
  'papas-gajos': alone([basket(heap(wedge, [4, 4, 3, 1], 50, 20)), 0, 2, 266], [garlicDip, 118, 20, 78]),
  'ensalada-col': alone([slawBowl, 0, 4, 256]),
  pure: alone([
    bowl('#ffe9a8', '#c9543a', '#97382a', [
      { shape: mash, at: { x: 0, size: 196 } },
      { shape: gravy, at: { x: 0, y: -44, size: 130 } },
    ]),
    0,
    4,
    256,
  ]),
  choclo: on(
    plate,
    [icon('ear-of-corn'), -46, 0, 178, -10],
    [icon('ear-of-corn'), 44, 10, 178, 14],
    [icon('butter'), 108, 20, 74],
  ),
  aros: alone([basket(heap(onionRing, [3, 2, 1], 64, 34)), 0, 2, 266], [smokyDip, 126, 18, 72]),
  pan: on(
    board,
    [icon('baguette-bread'), -36, 0, 166],
    [icon('baguette-bread'), 44, 10, 166, 12],
    [icon('butter'), 122, 16, 66],
  ),
  salsas: on(
    board,
    [honeyDip, 0, -50, 128],
    [smokyDip, -78, -12, 140],
    [hotDip, 78, -12, 140],
    [garlicDip, 0, 26, 152],
  ),
  'salsa-ajo': alone([garlicDip, 0, 0, 200]),
  'salsa-ahumada': alone([smokyDip, 0, 0, 200]),
  'salsa-miel': alone([honeyDip, 0, 0, 200]),
  'salsa-fuego': alone([hotDip, 0, 0, 200]),
  'salsa-verde': alone([greenDip, 0, 0, 200]),
  queso: alone([cheese, 0, 0, 200]),
  tocino: alone([icon('bacon'), 0, 0, 200]),
  aguacate: alone([avocado, 0, 0, 200]),
  huevo: on(plate, [friedEgg, 0, 4, 200]),
  lechuga: alone([icon('leafy-green'), 0, 0, 200]),
  tomate: alone([icon('tomato'), 0, 0, 200]),
  cebolla: alone([icon('onion'), 0, 0, 200]),
} satisfies Record<string, Dish>;
