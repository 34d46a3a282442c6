import { dip } from './burger';
import { disc, drumstick } from './crispy';
import { alone, type Dish, on } from './dish';
import { cheese, cola, herb, nuggets } from './pieces';
import { icon } from './shape';
import { caramel, fig, filledBiscuit } from './toppings';
import { bottle, cup, glass, paperBox, plate, smilingBox } from './vessels';

/** Drinks, desserts and what children find in their box. */
export const drinksAndSweets = {
  gaseosa: alone([cup, 0, 12, 148], [icon('ice'), 104, 12, 62]),
  cola: alone([cola, 0, 12, 156], [icon('ice'), 104, 12, 62]),
  'cola-cero': alone([glass({ colour: '#2d1b1b', light: '#5c4341', fruit: 'lime' }), 0, 12, 156]),
  naranja: alone([glass({ colour: '#ff8a1f', light: '#ffb55f', fruit: 'tangerine' }), 0, 12, 156]),
  limonada: alone(
    [glass({ colour: '#e6ef8e', light: '#f7fbc9', fruit: 'lime' }), 0, 12, 156],
    [icon('lemon'), 106, 12, 76],
  ),
  'te-helado': alone([glass({ colour: '#c8692a', light: '#eba066', fruit: 'peach' }), 0, 12, 156]),
  agua: alone([bottle, 0, 12, 92], [icon('droplet'), 98, 0, 50]),
  'jugo-mora': alone([glass({ colour: '#8a2350', light: '#c25785', fruit: 'grapes' }), 0, 12, 156]),
  'jugo-fresa': alone(
    [glass({ colour: '#ef4560', light: '#ff8c9b', fruit: 'strawberry' }), 0, 12, 156],
    [icon('strawberry'), 106, 12, 64],
  ),
  'jugo-mango': alone(
    [glass({ colour: '#ffb324', light: '#ffd679', fruit: 'mango' }), 0, 12, 156],
    [icon('mango'), 108, 12, 70],
  ),
  'batido-fresa': alone(
    [glass({ colour: '#ffb3c4', light: '#ffd9e1', foam: '#fff7f2', withoutIce: true }), 0, 12, 156],
    [icon('strawberry'), 106, 12, 70],
  ),
  'batido-chocolate': alone(
    [glass({ colour: '#8a5336', light: '#b9805f', foam: '#fff7f2', withoutIce: true }), 0, 12, 156],
    [icon('chocolate-bar'), 106, 12, 72],
  ),
  cafe: alone([icon('hot-beverage'), 0, 10, 224], [icon('cookie'), 128, 14, 62]),
  'jugo-tropical': alone([icon('tropical-drink'), 0, 10, 226], [icon('pineapple'), -124, 12, 84]),
  'limonada-coco': alone(
    [glass({ colour: '#e4edc9', light: '#f6faea', fruit: 'lime' }), 0, 12, 156],
    [icon('coconut'), 110, 12, 86],
  ),
  'jugo-duraznos': alone(
    [glass({ colour: '#e79a3c', light: '#f7c67d', withoutIce: true }), 0, 12, 156],
    [icon('peach'), 108, 12, 78],
    [icon('sheaf-of-rice'), -108, 12, 70],
  ),
  'agua-panela': alone(
    [glass({ colour: '#b5682b', light: '#dc9a5b', fruit: 'lime' }), 0, 12, 156],
    [icon('lime'), 106, 12, 62],
  ),
  'jugo-naranjilla': alone(
    [glass({ colour: '#c3c93f', light: '#e2e67f' }), 0, 12, 156],
    [icon('tangerine'), 106, 12, 70],
  ),
  mate: alone([icon('mate'), 0, 10, 222], [icon('croissant'), 126, 14, 76]),
  'bebida-arroz': alone(
    [glass({ colour: '#f0d5ab', light: '#f9e8cd', foam: '#fffaf2', withoutIce: true }), 0, 12, 156],
    [icon('chestnut'), 106, 12, 58],
  ),
  copa: alone([icon('ice-cream'), 0, 8, 246]),
  galleta: on(plate, [icon('cookie'), 0, -8, 178], [icon('glass-of-milk'), 124, 4, 84]),
  helado: alone([icon('soft-ice-cream'), 0, 8, 246]),
  torta: on(plate, [icon('shortcake'), 0, 4, 204]),
  waffle: on(
    plate,
    [icon('waffle'), 0, 4, 210],
    [icon('strawberry'), -44, -76, 50],
    [icon('strawberry'), 10, -84, 50],
  ),
  rosquilla: on(plate, [icon('doughnut'), 0, -6, 186]),
  flan: on(plate, [icon('custard'), 0, 2, 206]),
  alfajor: on(plate, [filledBiscuit, -48, -2, 142], [filledBiscuit, 52, 10, 142]),
  oblea: on(
    plate,
    [disc('arepa'), 0, -2, 206],
    [caramel, 0, -30, 170],
    [disc('arepa'), 10, -40, 196],
    [cheese, 122, 14, 62],
  ),
  'higos-queso': on(
    plate,
    [fig, -92, 0, 88, -8],
    [fig, -30, 12, 88, 10],
    [cheese, 56, 8, 138],
    [icon('honey-pot'), 132, 10, 66],
  ),
  'cajita-bocaditos': alone([smilingBox, -40, 8, 178], [nuggets, 104, 12, 128]),
  'cajita-presa': alone([smilingBox, -40, 8, 178], [drumstick(4), 98, 10, 136, -24]),
  regalo: alone([icon('wrapped-gift'), 0, 6, 222], [icon('party-popper'), 130, 10, 70]),
  juguete: alone([icon('teddy-bear'), 0, 8, 230]),
  empaque: alone([paperBox, 0, 8, 226], [herb, 118, 10, 66]),
  chocolate: alone([icon('chocolate-bar'), 0, 0, 200]),
  manjar: alone([dip('#a8561f', '#d18a4f'), 0, 0, 200]),
  frutilla: alone([icon('strawberry'), 0, 0, 200]),
} satisfies Record<string, Dish>;
