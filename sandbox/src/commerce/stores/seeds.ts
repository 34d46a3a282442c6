/*
 * Holds the restaurants as short hand-written seeds and expands their keys into the shapes a
 * restaurant record needs. A seed names its week and its services by key; schedulesOf and
 * servicesOf look these up when restaurants.ts builds its entries at load. Position carries
 * meaning there: a store id is the vendor id times 100 plus the seed's place in its country,
 * counted across cities, so Crunvo Malecón, after seven in Quito, ends in 08. Inserting or
 * reordering seeds therefore shifts the ids behind them, and states set by hand are kept by id.
 * Add new ones at the end of a country.
 */
import { type CountryCode, scheduleDays } from '@crunvo/records';

/**
 * The openings of one day, as "HH:MM" pairs. A day may have several, such as lunch and dinner, and
 * an empty list gives no schedule entry, so the day stays closed. The end is exclusive: with
 * ['10:00', '22:00'] the last open second is 21:59:59.
 */
type Hours = [from: string, to: string][];

/** Opening hours of a week from Monday to Sunday. A time past 24:00 lies in the night after that day. */
const everyDay = (...hours: Hours): Hours[] => Array.from({ length: 7 }, () => hours);
/**
 * Each week needs exactly seven lists, because the index is the weekday: 0 is Monday, 6 is Sunday.
 * The slices have to add up to that, as in untilLate with 4 + 2 + 1: Monday to Thursday until
 * 01:00, Friday and Saturday until 03:00, Sunday from noon. isWithinHours looks back one day only,
 * so an end past 48:00 would have no further effect. The object has no type annotation so that its
 * keys stay known to RestaurantSeed, and satisfies makes the single days pairs instead of plain
 * string arrays. everyDay puts the same array in all seven places, so treat the hours as
 * read-only.
 */
const weeks = {
  aroundTheClock: everyDay(['00:00', '25:00']),
  allDay: everyDay(['10:00', '22:00']),
  lunchAndDinner: [
    ...everyDay(['11:00', '15:30'], ['18:00', '22:30']).slice(0, 5),
    ...everyDay(['11:30', '23:00']).slice(0, 2),
  ],
  untilLate: [
    ...everyDay(['11:00', '25:00']).slice(0, 4),
    ...everyDay(['11:00', '27:00']).slice(0, 2),
    [['12:00', '25:00']] satisfies Hours,
  ],
  shoppingHours: [...everyDay(['10:30', '21:30']).slice(0, 6), [['11:00', '20:00']] satisfies Hours],
};

/**
 * What a restaurant offers on the spot, as a pair of the displayed name and the drawing's file
 * name without its ending. servicesOf reads the pair by position, so the order matters. as const
 * keeps the pairs as fixed-length tuples. These have nothing to do with the services "1" and "3"
 * that schedulesOf uses, which are delivery and pick-up.
 */
const services = {
  takeAway: ['Para llevar', 'shopping-bags'],
  terrace: ['Terraza', 'umbrella-on-ground'],
  parking: ['Estacionamiento', 'p-button'],
  playground: ['Juegos infantiles', 'balloon'],
  wheelchair: ['Acceso para todos', 'wheelchair-symbol'],
  wifi: ['Wifi gratis', 'antenna-bars'],
  birthdays: ['Cumpleaños', 'birthday-cake'],
  bicycles: ['Parqueo de bicis', 'bicycle'],
} as const;

/**
 * What has to be written by hand for a restaurant; buildCountry derives the ids and takes the
 * currency, tips and minimum order from the market. The length of reach sets its directions: eight
 * values lie 45 degrees apart. Straight lines join the corners, so the border comes nearer between
 * them: with 15 km all round, it is about 13.9 km away halfway between two directions.
 * shippingCost counts at most 15 km, so a longer reach would deliver farther without costing more.
 */
export interface RestaurantSeed {
  /**
   * coverageOf removes 'Crunvo ' from the name to get the zone and the area, so 'Crunvo Urdesa'
   * serves the zone 'Urdesa'. A name without that prefix is used whole. Names may repeat across
   * countries, as Crunvo La Candelaria does, since restaurants are looked up by id.
   */
  name: string;
  /**
   * The store search gets this text together with the name and the city. Crunvo Cerro Alegre is
   * listed under Viña del Mar, so only its address brings the word Valparaíso into the search.
   */
  address: string;
  /**
   * Latitude comes first, unlike in the polygons that restaurants.ts gives out, which put
   * longitude first. Distances are measured from this point and the delivery area is drawn around
   * it, so swapped values would move both.
   */
  at: [lat: number, lng: number];
  /**
   * The same week holds for delivery and for pick-up; a seed can't give them different hours.
   */
  week: keyof typeof weeks;
  /** How many kilometres it delivers to the north, north-east, east and so on. */
  reach: number[];
  /**
   * Text, not a number: '090511' would lose its leading zero and 'C1414BMN' has letters. It shows
   * up in the answer about what covers a point, not in the restaurant's record.
   */
  zipCode: string;
  /**
   * The record lists them in this order, and a key written twice would appear twice.
   */
  services: (keyof typeof services)[];
  /**
   * Minutes. The delivery time is this plus 20, so 15 promises a delivery in 35 minutes and 25 one
   * in 45; the record carries both values as text.
   */
  cookTime: number;
  /** Closed on the first day, whatever its hours say. */
  isClosed?: boolean;
  /** The largest order it takes; without one, the brand's limit in the country holds. */
  maxOrderAmount?: number;
}

/**
 * Seconds since the midnight on which the day began, the unit isWithinHours counts in. Hours
 * aren't wrapped at 24: '27:00' gives 97200, which is what lets Friday's opening reach into
 * Saturday. At 02:00 on Saturday, 7200 + 86400 = 93600 is still below that; at 03:00 the sum is
 * 97200 and Friday's hours are over.
 */
const secondsOf = (time: string) => {
  // The defaults fill in a missing part only, so '9' would mean 9:00. Text that isn't a number
  // gives NaN, which no default replaces; each comparison with it is false, and the restaurant
  // would not open for those hours.
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  // '15:30' gives (15 * 60 + 30) * 60 = 55800.
  return (hours * 60 + minutes) * 60;
};

/**
 * Flattens a week into one entry for each service, day and opening. lunchAndDinner has 5 * 2 + 2 =
 * 12 openings, so it gives 24 entries; its first two are Monday from 39600 to 55800 and from 64800
 * to 81000. Both services need their own copy, because isWithinHours skips entries of another
 * catalogueId when it is asked about one: without the '3' entries, the hours would leave every
 * restaurant closed for pick-up.
 */
export const schedulesOf = (week: RestaurantSeed['week']) =>
  ['1', '3'].flatMap((catalogueId) =>
    weeks[week].flatMap((hours, day) =>
      hours.map(([from, to]) => ({
        day: scheduleDays[day] ?? 'SPECIAL',
        from: secondsOf(from),
        to: secondsOf(to),
        catalogueId,
      })),
    ),
  );

/**
 * Turns keys into the records' form, in the order given; an empty list gives an empty one. All of
 * them are marked active, so a service that a restaurant lacks is left out of its seed, not
 * switched off here.
 */
export const servicesOf = (names: RestaurantSeed['services']) =>
  names.map((key) => {
    // The seed's type admits only keys of the table, so the lookup finds a pair. For 'terrace' it
    // yields the name 'Terraza' and the drawing 'umbrella-on-ground', to which the url adds the
    // folder and '.svg'.
    const [name, drawing] = services[key];
    return { name, url: `sandbox:/pictures/${drawing}.svg`, active: true };
  });

/**
 * The restaurants of each country by city; the first one is the country's default. Whoever serves the middle of
 * a capital, or the point where the app's map opens, never closes: there is always somewhere to order.
 */
export const restaurantSeeds: Record<CountryCode, Record<string, RestaurantSeed[]>> = {
  EC: {
    Quito: [
      {
        name: 'Crunvo La Carolina',
        address: 'Av. de los Shyris N34-120 y Holanda',
        at: [-0.1815, -78.4832],
        week: 'aroundTheClock',
        reach: [5, 5, 4, 4, 4, 4, 4, 5],
        zipCode: '170505',
        services: ['takeAway', 'terrace', 'parking', 'wheelchair', 'wifi'],
        cookTime: 15,
      },
      {
        name: 'Crunvo La Mariscal',
        address: 'Reina Victoria N24-68 y Joaquín Pinto',
        at: [-0.2027, -78.4912],
        week: 'untilLate',
        reach: [3, 3, 4, 4, 4, 4, 3, 3],
        zipCode: '170143',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Centro Histórico',
        address: 'García Moreno N5-21 y Mejía',
        at: [-0.2196, -78.5127],
        week: 'aroundTheClock',
        reach: [3, 3, 3, 5, 7, 6, 4, 3],
        zipCode: '170401',
        services: ['takeAway', 'wheelchair'],
        cookTime: 20,
      },
      {
        name: 'Crunvo El Condado',
        address: 'Av. La Prensa N70-35 y Av. Mariscal Sucre',
        at: [-0.1034, -78.4906],
        week: 'lunchAndDinner',
        reach: [6, 6, 5, 6, 5, 5, 4, 5],
        zipCode: '170308',
        services: ['takeAway', 'parking', 'playground', 'wheelchair', 'birthdays'],
        cookTime: 20,
        maxOrderAmount: 80,
      },
      {
        name: 'Crunvo Quitumbe',
        address: 'Av. Quitumbe Ñan y Av. Morán Valverde',
        at: [-0.2962, -78.5473],
        week: 'shoppingHours',
        reach: [6, 7, 5, 5, 6, 5, 5, 5],
        zipCode: '170702',
        services: ['takeAway', 'parking', 'playground', 'birthdays'],
        cookTime: 25,
      },
      {
        name: 'Crunvo Cumbayá',
        address: 'Av. Interoceánica y Francisco de Orellana',
        at: [-0.2008, -78.4312],
        week: 'allDay',
        reach: [5, 6, 7, 6, 6, 6, 5, 5],
        zipCode: '170901',
        services: ['takeAway', 'terrace', 'parking', 'bicycles'],
        cookTime: 20,
        isClosed: true,
      },
      {
        name: 'Crunvo Los Chillos',
        address: 'Av. General Rumiñahui y San Luis',
        at: [-0.3087, -78.4497],
        week: 'allDay',
        reach: [7, 7, 5, 5, 5, 5, 7, 8],
        zipCode: '171103',
        services: ['takeAway', 'parking', 'playground', 'wheelchair'],
        cookTime: 25,
      },
    ],
    Guayaquil: [
      {
        name: 'Crunvo Malecón',
        address: 'Malecón Simón Bolívar 305 y Junín',
        at: [-2.1908, -79.8801],
        week: 'aroundTheClock',
        reach: [6, 3, 3, 3, 7, 6, 6, 6],
        zipCode: '090313',
        services: ['takeAway', 'terrace', 'wheelchair', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Urdesa',
        address: 'Av. Víctor Emilio Estrada 617 y Ficus',
        at: [-2.1679, -79.9098],
        week: 'untilLate',
        reach: [7, 6, 5, 4, 4, 5, 7, 7],
        zipCode: '090511',
        services: ['takeAway', 'terrace', 'parking'],
        cookTime: 20,
      },
    ],
  },
  CO: {
    Bogotá: [
      {
        name: 'Crunvo Chapinero',
        address: 'Carrera 13 # 59-42',
        at: [4.6452, -74.0637],
        week: 'aroundTheClock',
        reach: [6, 4, 3, 5, 6, 6, 6, 6],
        zipCode: '110231',
        services: ['takeAway', 'terrace', 'wifi', 'bicycles', 'wheelchair'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Usaquén',
        address: 'Calle 119B # 5-63',
        at: [4.6958, -74.0318],
        week: 'untilLate',
        reach: [8, 5, 3, 4, 5, 5, 5, 7],
        zipCode: '110111',
        services: ['takeAway', 'terrace', 'parking'],
        cookTime: 20,
      },
      {
        name: 'Crunvo La Candelaria',
        address: 'Carrera 4 # 12-28',
        at: [4.5972, -74.0731],
        week: 'aroundTheClock',
        reach: [4, 3, 3, 5, 7, 7, 5, 4],
        zipCode: '111711',
        services: ['takeAway', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Suba',
        address: 'Avenida Suba # 115-58',
        at: [4.7406, -74.0842],
        week: 'aroundTheClock',
        reach: [7, 6, 5, 5, 5, 6, 6, 6],
        zipCode: '111121',
        services: ['takeAway', 'parking', 'playground', 'birthdays'],
        cookTime: 20,
        maxOrderAmount: 320000,
      },
      {
        name: 'Crunvo Kennedy',
        address: 'Avenida Primero de Mayo # 69B-12',
        at: [4.6134, -74.1476],
        week: 'shoppingHours',
        reach: [6, 5, 6, 7, 7, 7, 7, 6],
        zipCode: '110831',
        services: ['takeAway', 'parking', 'playground', 'wheelchair'],
        cookTime: 25,
        isClosed: true,
      },
      {
        name: 'Crunvo Salitre',
        address: 'Avenida Calle 24 # 60-18',
        at: [4.6571, -74.1083],
        week: 'lunchAndDinner',
        reach: [6, 5, 4, 4, 4, 5, 7, 7],
        zipCode: '110931',
        services: ['takeAway', 'parking', 'wheelchair'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Vía al Oriente',
        address: 'Vía Bogotá - Choachí, kilómetro 18',
        at: [4.5032, -74.0061],
        week: 'aroundTheClock',
        reach: [9, 8, 8, 8, 8, 8, 9, 10],
        zipCode: '251601',
        services: ['takeAway', 'parking', 'terrace'],
        cookTime: 15,
      },
    ],
    Medellín: [
      {
        name: 'Crunvo El Poblado',
        address: 'Carrera 35 # 8A-90',
        at: [6.2089, -75.5672],
        week: 'aroundTheClock',
        reach: [5, 5, 5, 6, 7, 6, 5, 5],
        zipCode: '050021',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Laureles',
        address: 'Circular 4 # 73-25',
        at: [6.2449, -75.5923],
        week: 'untilLate',
        reach: [7, 6, 5, 4, 4, 5, 6, 7],
        zipCode: '050031',
        services: ['takeAway', 'bicycles'],
        cookTime: 20,
      },
    ],
  },
  CL: {
    Santiago: [
      {
        name: 'Crunvo Barrio Brasil',
        address: 'Huérfanos 2115',
        at: [-33.4405, -70.6653],
        week: 'aroundTheClock',
        reach: [5, 5, 5, 7, 9, 8, 6, 6],
        zipCode: '8340518',
        services: ['takeAway', 'terrace', 'wifi', 'bicycles', 'wheelchair'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Providencia',
        address: 'Av. Providencia 1650',
        at: [-33.4268, -70.6147],
        week: 'untilLate',
        reach: [5, 5, 5, 4, 4, 4, 4, 4],
        zipCode: '7500504',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Ñuñoa',
        address: 'Av. Irarrázaval 3480',
        at: [-33.4541, -70.5953],
        week: 'lunchAndDinner',
        reach: [4, 4, 6, 6, 5, 5, 4, 4],
        zipCode: '7760092',
        services: ['takeAway', 'bicycles', 'wheelchair'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Las Condes',
        address: 'Av. Apoquindo 4775',
        at: [-33.4127, -70.5782],
        week: 'shoppingHours',
        reach: [6, 8, 8, 6, 5, 4, 4, 5],
        zipCode: '7560903',
        services: ['takeAway', 'parking', 'playground', 'birthdays'],
        cookTime: 20,
        maxOrderAmount: 90000,
      },
      {
        name: 'Crunvo Maipú',
        address: 'Av. Pajaritos 2301',
        at: [-33.5068, -70.7559],
        week: 'allDay',
        reach: [7, 8, 8, 7, 6, 6, 6, 6],
        zipCode: '9250000',
        services: ['takeAway', 'parking', 'playground'],
        cookTime: 25,
      },
      {
        name: 'Crunvo La Florida',
        address: 'Av. Vicuña Mackenna Oriente 6820',
        at: [-33.5186, -70.5994],
        week: 'allDay',
        reach: [5, 5, 6, 7, 8, 7, 7, 6],
        zipCode: '8240000',
        services: ['takeAway', 'parking', 'wheelchair'],
        cookTime: 20,
        isClosed: true,
      },
      {
        name: 'Crunvo Recoleta',
        address: 'Av. Recoleta 2774',
        at: [-33.4003, -70.6418],
        week: 'allDay',
        reach: [7, 6, 4, 4, 4, 5, 6, 7],
        zipCode: '8420000',
        services: ['takeAway', 'terrace'],
        cookTime: 20,
      },
    ],
    'Viña del Mar': [
      {
        name: 'Crunvo Viña del Mar',
        address: 'Av. San Martín 455',
        at: [-33.0171, -71.5537],
        week: 'aroundTheClock',
        reach: [7, 7, 6, 6, 5, 5, 2, 2],
        zipCode: '2520000',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Cerro Alegre',
        address: 'Almirante Montt 380, Valparaíso',
        at: [-33.0427, -71.6283],
        week: 'untilLate',
        reach: [2, 4, 6, 6, 6, 6, 4, 2],
        zipCode: '2340000',
        services: ['takeAway', 'terrace'],
        cookTime: 20,
      },
    ],
  },
  AR: {
    'Buenos Aires': [
      {
        name: 'Crunvo Villa Crespo',
        address: 'Av. Corrientes 5436',
        at: [-34.5992, -58.4391],
        week: 'aroundTheClock',
        reach: [4, 4, 4, 5, 5, 5, 5, 5],
        zipCode: 'C1414',
        services: ['takeAway', 'terrace', 'wifi', 'bicycles', 'wheelchair'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Palermo',
        address: 'Honduras 4890',
        at: [-34.5876, -58.4284],
        week: 'untilLate',
        reach: [4, 4, 4, 4, 4, 4, 4, 4],
        zipCode: 'C1414BMN',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Microcentro',
        address: 'Av. Corrientes 1120',
        at: [-34.6038, -58.383],
        week: 'aroundTheClock',
        reach: [3, 3, 3, 4, 5, 4, 4, 4],
        zipCode: 'C1043',
        services: ['takeAway', 'terrace', 'wheelchair'],
        cookTime: 20,
      },
      {
        name: 'Crunvo San Telmo',
        address: 'Defensa 980',
        at: [-34.6195, -58.3716],
        week: 'allDay',
        reach: [4, 3, 3, 4, 6, 6, 5, 4],
        zipCode: 'C1065',
        services: ['takeAway', 'wifi'],
        cookTime: 20,
        isClosed: true,
      },
      {
        name: 'Crunvo Belgrano',
        address: 'Av. Cabildo 2140',
        at: [-34.5613, -58.4572],
        week: 'lunchAndDinner',
        reach: [6, 3, 3, 3, 4, 5, 6, 7],
        zipCode: 'C1428',
        services: ['takeAway', 'parking', 'playground', 'birthdays'],
        cookTime: 20,
        maxOrderAmount: 180000,
      },
      {
        name: 'Crunvo Flores',
        address: 'Av. Rivadavia 7024',
        at: [-34.6291, -58.4652],
        week: 'shoppingHours',
        reach: [5, 5, 5, 6, 7, 8, 8, 6],
        zipCode: 'C1406',
        services: ['takeAway', 'parking', 'wheelchair'],
        cookTime: 25,
      },
      {
        name: 'Crunvo Villa Urquiza',
        address: 'Av. Triunvirato 4350',
        at: [-34.5752, -58.4861],
        week: 'allDay',
        reach: [5, 4, 4, 4, 5, 6, 8, 7],
        zipCode: 'C1431',
        services: ['takeAway', 'playground'],
        cookTime: 20,
      },
    ],
    Córdoba: [
      {
        name: 'Crunvo Nueva Córdoba',
        address: 'Av. Hipólito Yrigoyen 384',
        at: [-31.4262, -64.1858],
        week: 'aroundTheClock',
        reach: [6, 6, 6, 6, 6, 6, 6, 6],
        zipCode: 'X5000',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Cerro de las Rosas',
        address: 'Av. Rafael Núñez 4120',
        at: [-31.3708, -64.2349],
        week: 'untilLate',
        reach: [7, 6, 5, 4, 4, 5, 7, 7],
        zipCode: 'X5009',
        services: ['takeAway', 'parking'],
        cookTime: 20,
      },
    ],
  },
  VE: {
    Caracas: [
      {
        name: 'Crunvo Chacao',
        address: 'Av. Francisco de Miranda con calle Élice',
        at: [10.4931, -66.8537],
        week: 'aroundTheClock',
        reach: [3, 4, 5, 5, 5, 5, 4, 3],
        zipCode: '1060',
        services: ['takeAway', 'terrace', 'wifi', 'wheelchair'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Las Mercedes',
        address: 'Calle Madrid entre Monterrey y Mucuchíes',
        at: [10.4808, -66.8614],
        week: 'untilLate',
        reach: [3, 3, 4, 6, 7, 6, 4, 3],
        zipCode: '1061',
        services: ['takeAway', 'terrace', 'parking'],
        cookTime: 20,
      },
      {
        name: 'Crunvo Sabana Grande',
        address: 'Bulevar de Sabana Grande con calle Negrín',
        at: [10.4927, -66.8789],
        week: 'aroundTheClock',
        reach: [3, 3, 3, 4, 5, 5, 4, 3],
        zipCode: '1050',
        services: ['takeAway', 'wifi'],
        cookTime: 20,
      },
      {
        name: 'Crunvo La Candelaria',
        address: 'Esquina de Alcabala a Urapal',
        at: [10.5053, -66.9031],
        week: 'aroundTheClock',
        reach: [2, 3, 3, 4, 5, 5, 4, 3],
        zipCode: '1011',
        services: ['takeAway'],
        cookTime: 20,
      },
      {
        name: 'Crunvo El Paraíso',
        address: 'Av. José Antonio Páez con calle Loira',
        at: [10.4869, -66.9338],
        week: 'lunchAndDinner',
        reach: [4, 4, 4, 5, 7, 8, 8, 6],
        zipCode: '1020',
        services: ['takeAway', 'parking', 'playground', 'birthdays'],
        cookTime: 25,
        maxOrderAmount: 90,
      },
      {
        name: 'Crunvo La Urbina',
        address: 'Calle 3-A con Av. Principal',
        at: [10.4907, -66.8048],
        week: 'shoppingHours',
        reach: [3, 5, 8, 6, 6, 6, 4, 3],
        zipCode: '1073',
        services: ['takeAway', 'parking', 'wheelchair'],
        cookTime: 20,
        isClosed: true,
      },
      {
        name: 'Crunvo Los Llanos',
        address: 'Troncal 13, sector El Mirador, Guárico',
        at: [8.2531, -66.4968],
        week: 'aroundTheClock',
        reach: [15, 15, 15, 15, 15, 15, 15, 15],
        zipCode: '2350',
        services: ['takeAway', 'parking', 'terrace'],
        cookTime: 15,
      },
    ],
    Maracaibo: [
      {
        name: 'Crunvo Bella Vista',
        address: 'Av. 4 Bella Vista con calle 72',
        at: [10.6704, -71.6058],
        week: 'aroundTheClock',
        reach: [7, 3, 3, 4, 6, 7, 7, 7],
        zipCode: '4002',
        services: ['takeAway', 'terrace', 'wifi'],
        cookTime: 15,
      },
      {
        name: 'Crunvo Cinco de Julio',
        address: 'Calle 77 con Av. 11',
        at: [10.6572, -71.6229],
        week: 'untilLate',
        reach: [5, 4, 4, 5, 7, 7, 7, 6],
        zipCode: '4001',
        services: ['takeAway', 'parking'],
        cookTime: 20,
      },
    ],
  },
};
