/*
 * Lists the dishes, drinks and desserts that differ from country to country, as plain data keyed
 * by country code. The record type demands an entry for each code, so a new country doesn't
 * compile until it has a menu here. Ids repeat between countries: dishes run from 200 to 205,
 * drinks are 210 and 211, and the dessert is 220. An id is therefore unique only within its
 * country; 200 is Menestra con Pollo in Ecuador and Bandeja Crocante in Colombia. Entries refer to
 * pictures and questions by name, and several countries share a picture, such as `empanadas`.
 */
import { type CountryCode } from '@crunvo/records';

import { type CategorySeed, type ProductSeed } from './types';

/**
 * One country's additions. The dishes form a category of their own, while drinks and desserts are
 * bare lists, because they have no category here and go in with others. Prices are dollars in all
 * three, never local money: the same 3.9 comes out of `priceIn` as 14900 in Colombia, 3690 in
 * Chile, 8000 in Argentina and 4.5 in Venezuela. Writing a local amount here would convert it a
 * second time.
 */
interface LocalMenu {
  /** The category of the country's own dishes. */
  category: CategorySeed;
  /** Join the drinks and the desserts that are sold everywhere. */
  drinks: ProductSeed[];
  /**
   * A list even though each country has a single dessert now. A further one needs an id that no
   * other product of that country uses; the drinks hold 210 and 211, so numbers after 220 leave
   * both groups room to grow.
   */
  desserts: ProductSeed[];
}

/**
 * Id and code are the same for all countries, so only the name, the products and the picture tell
 * these categories apart. The picture is that of the first product, which gives the order of the
 * list a meaning: Ecuador shows `menestra`, and putting Patacones con Queso first would change
 * that to `patacones`. An empty list falls back to `combo-crispy`. It is called while `localMenus`
 * is being built, so it has to stay above it.
 */
const category = (name: string, products: ProductSeed[]): CategorySeed => ({
  id: 7,
  code: 'sabores',
  name,
  picture: products[0]?.picture ?? 'combo-crispy',
  products,
});

/** What the brand cooks in one country only. */
export const localMenus: Record<CountryCode, LocalMenu> = {
  EC: {
    category: category('Sabores del Ecuador', [
      {
        id: 200,
        name: 'Menestra con Pollo',
        about: 'Arroz, menestra de fréjol, patacones y una pierna crocante.',
        price: 5.2,
        picture: 'menestra',
        ask: ['sazon'],
      },
      {
        id: 201,
        name: 'Patacones con Queso',
        about: 'Verde frito dos veces, con queso fresco.',
        price: 2.8,
        picture: 'patacones',
      },
      {
        id: 202,
        name: 'Bolón Crocante',
        about: 'Bolón de verde con pollo desmenuzado y huevo frito.',
        price: 3.6,
        picture: 'bolon',
      },
      {
        id: 203,
        name: 'Choclo con Queso',
        about: 'Como en la Sierra, con una pizca de sal.',
        price: 2.5,
        picture: 'choclo-queso',
      },
      {
        id: 204,
        name: 'Yuca Frita',
        about: 'Crocante, con salsa verde.',
        price: 2.4,
        picture: 'yuca-frita',
      },
      {
        id: 205,
        name: 'Sánduche con Encurtido',
        about: 'Pollo crocante con cebolla y tomate encurtidos en limón.',
        price: 4.3,
        picture: 'sandwich-encurtido',
        ask: ['sin', 'extras'],
      },
    ]),
    drinks: [
      {
        id: 210,
        name: 'Jugo de Naranjilla',
        about: 'Ácido, dulce y muy frío.',
        price: 2.2,
        picture: 'jugo-naranjilla',
        ask: ['hielo'],
      },
      {
        id: 211,
        name: 'Jugo de Maracuyá',
        about: 'De la Costa, con hielo.',
        price: 2.2,
        picture: 'jugo-mango',
        ask: ['hielo'],
      },
    ],
    desserts: [
      {
        id: 220,
        name: 'Higos con Queso',
        about: 'En miel de panela, con queso fresco.',
        price: 2.6,
        picture: 'higos-queso',
      },
    ],
  },
  CO: {
    category: category('Sabores de Colombia', [
      {
        id: 200,
        name: 'Bandeja Crocante',
        about: 'Arroz, fríjoles, huevo, aguacate, plátano y pechuga crocante.',
        price: 6.9,
        picture: 'bandeja',
        ask: ['sazon'],
      },
      {
        id: 201,
        name: 'Arepa Rellena de Pollo',
        about: 'De maíz blanco, recién asada, con aguacate.',
        price: 3.9,
        picture: 'arepa',
        ask: ['extras'],
      },
      {
        id: 202,
        name: 'Patacón con Hogao',
        about: 'Plátano crocante con pollo en hogao.',
        price: 3.6,
        picture: 'patacon-hogao',
      },
      {
        id: 203,
        name: 'Papas Criollas',
        about: 'Pequeñas, amarillas y con ají casero.',
        price: 2.2,
        picture: 'papas-criollas',
      },
      {
        id: 204,
        name: 'Ajiaco con Pollo',
        about: 'Tres papas, guascas y mazorca, para las tardes frías.',
        price: 5.4,
        picture: 'ajiaco',
      },
      {
        id: 205,
        name: 'Empanadas de Pollo',
        about: 'Tres empanadas de maíz con ají.',
        price: 2.9,
        picture: 'empanadas',
      },
    ]),
    drinks: [
      {
        id: 210,
        name: 'Limonada de Coco',
        about: 'Cremosa, como en la Costa.',
        price: 2.6,
        picture: 'limonada-coco',
      },
      {
        id: 211,
        name: 'Agua de Panela con Limón',
        about: 'Fría o tibia, según el día.',
        price: 1.5,
        picture: 'agua-panela',
        ask: ['hielo'],
      },
    ],
    desserts: [
      {
        id: 220,
        name: 'Oblea con Arequipe',
        about: 'Crocante, con queso rallado.',
        price: 1.9,
        picture: 'oblea',
      },
    ],
  },
  CL: {
    category: category('Sabores de Chile', [
      {
        id: 200,
        name: 'Completo Crocante',
        about: 'Con palta, tomate y mayonesa, hasta arriba.',
        price: 3.4,
        picture: 'completo',
        ask: ['sin'],
      },
      {
        id: 201,
        name: 'Pollo Italiano',
        about: 'Pechuga crocante con palta, tomate y mayonesa en pan amasado.',
        price: 5.4,
        picture: 'italiano',
        ask: ['sin', 'extras'],
      },
      {
        id: 202,
        name: 'Empanadas de Pino',
        about: 'Tres empanadas de pollo, cebolla y aceituna.',
        price: 3.9,
        picture: 'empanadas',
      },
      {
        id: 203,
        name: 'Sopaipillas con Pebre',
        about: 'De zapallo, recién fritas. Ideales para la lluvia.',
        price: 1.9,
        picture: 'sopaipillas',
      },
      {
        id: 204,
        name: 'Pastel de Choclo',
        about: 'Dorado al horno, con pollo y huevo.',
        price: 5.2,
        picture: 'pastel-choclo',
      },
      {
        id: 205,
        name: 'Chorrillana Crocante',
        about: 'Papas, cebolla, tiras de pollo y huevo frito. Para la mesa.',
        price: 7.9,
        picture: 'chorrillana',
        atMost: 5,
      },
    ]),
    drinks: [
      {
        id: 210,
        name: 'Mote con Huesillo',
        about: 'El verano en un vaso.',
        price: 2.3,
        picture: 'jugo-duraznos',
      },
      {
        id: 211,
        name: 'Jugo Tropical',
        about: 'Piña, naranja y un toque de limón.',
        price: 2.4,
        picture: 'jugo-tropical',
        ask: ['hielo'],
      },
    ],
    desserts: [
      {
        id: 220,
        name: 'Alfajores de Manjar',
        about: 'Dos, bañados en azúcar.',
        price: 1.9,
        picture: 'alfajor',
      },
    ],
  },
  AR: {
    category: category('Sabores de Argentina', [
      {
        id: 200,
        name: 'Milanesa Napolitana',
        about: 'De pollo, con tomate, queso gratinado y papas.',
        price: 6.4,
        picture: 'milanesa',
        ask: ['extras'],
      },
      {
        id: 201,
        name: 'Empanadas Criollas',
        about: 'Tres empanadas de pollo al horno, con repulgue a mano.',
        price: 3.8,
        picture: 'empanadas',
      },
      {
        id: 202,
        name: 'Choripollo',
        about: 'Chorizo de pollo a la parrilla con chimichurri.',
        price: 3.9,
        picture: 'choripollo',
        ask: ['sin'],
      },
      {
        id: 203,
        name: 'Provoleta',
        about: 'Queso fundido con orégano, para mojar el pan.',
        price: 4.2,
        picture: 'provoleta',
      },
      {
        id: 204,
        name: 'Tortilla de Papas',
        about: 'Babé o bien cocida, siempre con cebolla.',
        price: 3.9,
        picture: 'tortilla',
      },
      {
        id: 205,
        name: 'Sándwich de Milanesa',
        about: 'Completo: lechuga, tomate, queso y huevo.',
        price: 5.9,
        picture: 'sandwich-milanesa',
        ask: ['sin', 'extras'],
      },
    ]),
    drinks: [
      {
        id: 210,
        name: 'Pomelo Exprimido',
        about: 'Rosado y bien frío.',
        price: 2.2,
        picture: 'naranja',
        ask: ['hielo'],
      },
      {
        id: 211,
        name: 'Mate Cocido',
        about: 'Con una medialuna.',
        price: 1.7,
        picture: 'mate',
      },
    ],
    desserts: [
      {
        id: 220,
        name: 'Flan con Dulce de Leche',
        about: 'Casero. Nadie pide solo la mitad.',
        price: 2.4,
        picture: 'flan',
      },
    ],
  },
  VE: {
    category: category('Sabores de Venezuela', [
      {
        id: 200,
        name: 'Pabellón con Pollo',
        about: 'Arroz, caraotas negras, pollo mechado y tajadas.',
        price: 5.8,
        picture: 'pabellon',
      },
      {
        id: 201,
        name: 'Arepa de Pollo y Aguacate',
        about: 'Recién salida del budare, rellena hasta el borde.',
        price: 3.5,
        picture: 'arepa-reina',
        ask: ['extras'],
      },
      {
        id: 202,
        name: 'Tequeños',
        about: 'Ocho, con queso que se estira y salsa de ajo.',
        price: 3.2,
        picture: 'tequenos',
      },
      {
        id: 203,
        name: 'Cachapa con Queso',
        about: 'De jojoto tierno, dulce y salada a la vez.',
        price: 3.9,
        picture: 'cachapa',
      },
      {
        id: 204,
        name: 'Patacón Relleno',
        about: 'Plátano en vez de pan, como en Maracaibo.',
        price: 4.8,
        picture: 'patacon-maracucho',
        ask: ['sin', 'extras'],
      },
      {
        id: 205,
        name: 'Empanadas de Maíz',
        about: 'Tres, rellenas de pollo, con salsa verde.',
        price: 2.9,
        picture: 'empanadas',
      },
    ]),
    drinks: [
      {
        id: 210,
        name: 'Papelón con Limón',
        about: 'Dulce de caña, limón y hielo.',
        price: 1.7,
        picture: 'agua-panela',
        ask: ['hielo'],
      },
      {
        id: 211,
        name: 'Chicha Criolla',
        about: 'De arroz, con canela y leche condensada.',
        price: 2,
        picture: 'bebida-arroz',
      },
    ],
    desserts: [
      {
        id: 220,
        name: 'Quesillo',
        about: 'Con su caramelo y sus huequitos.',
        price: 2.3,
        picture: 'flan',
      },
    ],
  },
};
