import { type CountryCode } from '@crunvo/records';

import { type DishName } from '../catalogue/pictures/dishes';

/**
 * Amounts that stay round in every currency. A text names them in brackets: "[small] menos" is "$ 3 menos" in
 * Ecuador and "$ 10.000 menos" in Colombia.
 */
export const sums = {
  small: { EC: 3, CO: 10_000, CL: 3000, AR: 5000, VE: 3 },
  medium: { EC: 10, CO: 40_000, CL: 10_000, AR: 20_000, VE: 12 },
  large: { EC: 20, CO: 80_000, CL: 20_000, AR: 40_000, VE: 24 },
} satisfies Record<string, Record<CountryCode, number>>;

export type SumName = keyof typeof sums;

interface CouponSeed {
  /** Its place in the coupon ids: 2 becomes "1002" in Ecuador. */
  id: number;
  name: string;
  /** What the customer reads first. Words in braces differ by country. */
  title: string;
  about: string;
  /** The large words of its picture: a few letters. */
  badge: string;
  dish: DishName;
  /** The last day, counted from today; a past one is negative. */
  days: number;
}

/** A coupon for orders in the app: its code puts a benefit into the wallet. */
export interface AppCouponSeed extends CouponSeed {
  code: string;
  gives:
    | { type: 'PRODUCT'; productId: number }
    | { type: 'ALTER_DELIVERY' }
    | { type: 'DISCOUNT_FIXED'; sum: SumName }
    | { type: 'DISCOUNT_PERCENTAGE'; percentage: number };
  /** "1" for delivery, "3" for pick-up; without one it is good for both. */
  channelId?: 1 | 3;
  /** Conditions: weekdays from "1" on Monday, a least bill, a product of the menu. */
  onDays?: string[];
  from?: SumName;
  with?: { productId: number; name: string; amount: number };
  /** Orders for which one code is good. */
  uses?: number;
  /** Every customer finds it in the app; the others have to know the code. */
  isPreloaded?: boolean;
}

export const appCoupons: AppCouponSeed[] = [
  {
    id: 1,
    name: 'Papas por la casa',
    title: 'Unas papas de regalo con tu pedido',
    about: 'Agregamos una porción de papas crocantes y no la cobramos.',
    badge: 'GRATIS',
    dish: 'papas',
    days: 45,
    code: 'PAPAS',
    gives: { type: 'PRODUCT', productId: 110 },
    isPreloaded: true,
  },
  {
    id: 2,
    name: 'Envío gratis',
    title: 'Del local a tu puerta, sin costo de envío',
    about: 'Envío gratis en pedidos desde [medium].',
    badge: 'ENVÍO $0',
    dish: 'combo-crispy',
    days: 30,
    code: 'ENVIOGRATIS',
    gives: { type: 'ALTER_DELIVERY' },
    channelId: 1,
    from: 'medium',
    isPreloaded: true,
  },
  {
    id: 3,
    name: '[small] menos',
    title: '[small] menos en tu próximo antojo',
    about: 'Descontamos [small] de pedidos desde [medium].',
    badge: '–[small]',
    dish: 'combo-brava',
    days: 30,
    code: 'ANTOJO',
    gives: { type: 'DISCOUNT_FIXED', sum: 'small' },
    from: 'medium',
    isPreloaded: true,
  },
  {
    id: 4,
    name: 'Finde crocante',
    title: '25 % menos, sábados y domingos',
    about: 'El fin de semana, todo el menú cuesta una cuarta parte menos.',
    badge: '–25 %',
    dish: 'banquete',
    days: 60,
    code: 'FINDE',
    gives: { type: 'DISCOUNT_PERCENTAGE', percentage: 25 },
    onDays: ['6', '7'],
    isPreloaded: true,
  },
  {
    id: 10,
    name: 'Helado al paso',
    title: 'Helado de regalo al retirar dos combos',
    about: 'Con dos Combos Crispy para retirar, el helado va por nuestra cuenta.',
    badge: 'GRATIS',
    dish: 'helado',
    days: 45,
    code: 'HELADO',
    gives: { type: 'PRODUCT', productId: 112 },
    channelId: 3,
    with: { productId: 1, name: 'Combo Crispy', amount: 2 },
    isPreloaded: true,
  },
  {
    id: 6,
    name: 'Bienvenida',
    title: '20 % menos para conocernos',
    about: 'Una quinta parte menos en todo tu pedido.',
    badge: '–20 %',
    dish: 'brava',
    days: 90,
    code: 'HOLA20',
    gives: { type: 'DISCOUNT_PERCENTAGE', percentage: 20 },
  },
  {
    id: 7,
    name: 'Entre amigos',
    title: '[small] menos, tres veces',
    about: 'Descontamos [small] de cada uno de tus próximos tres pedidos.',
    badge: '3 × –[small]',
    dish: 'tabla-amigos',
    days: 90,
    code: 'AMIGOS',
    gives: { type: 'DISCOUNT_FIXED', sum: 'small' },
    uses: 3,
  },
  {
    id: 8,
    name: 'Aniversario',
    title: 'La mitad por nuestro cumpleaños',
    about: 'Todo a mitad de precio, solo ese día.',
    badge: '–50 %',
    dish: 'torta',
    days: -10,
    code: 'CUMPLE',
    gives: { type: 'DISCOUNT_PERCENTAGE', percentage: 50 },
  },
];

/** A coupon that is shown in a restaurant as a QR code. */
export interface StoreCouponSeed extends CouponSeed {
  /** What people read out at the till, where the code itself is a riddle. */
  friendlyCode?: string;
  /** Announced, but nobody can use it yet. */
  isWithoutCode?: boolean;
  isGone?: boolean;
  /** The app has to show its words instead. */
  hasNoPicture?: boolean;
}

export interface StoreCategorySeed {
  id: number;
  name: string;
  /** Its picture and its icon; without them the app draws a ticket. */
  look?: { dish: DishName; icon: string };
  coupons: StoreCouponSeed[];
}

export const storeCategories: StoreCategorySeed[] = [
  {
    // The app knows the kiosks by this name.
    id: 1,
    name: 'KIOSKOS',
    look: { dish: 'combo-brava', icon: 'mobile-phone' },
    coupons: [
      {
        id: 101,
        name: 'Brava con todo',
        title: 'Combo Brava a mitad de precio',
        about: 'La hamburguesa, las papas y la bebida, por la mitad.',
        badge: '–50 %',
        dish: 'combo-brava',
        days: 21,
        friendlyCode: 'BRAVA 50',
      },
      {
        id: 102,
        name: 'Dos por uno',
        title: 'Dos enrollados por el precio de uno',
        about: 'Para {ti} y para quien te acompaña.',
        badge: '2 × 1',
        dish: 'enrollado',
        days: 21,
      },
      {
        id: 103,
        name: 'Sube a papas cargadas',
        title: 'Papas cargadas al precio de las simples',
        about: 'Con queso fundido y {tocino}, sin pagar la diferencia.',
        badge: 'MÁS PAPAS',
        dish: 'papas-cargadas',
        days: 35,
      },
    ],
  },
  {
    id: 2,
    name: 'Para compartir',
    look: { dish: 'balde-familiar', icon: 'poultry-leg' },
    coupons: [
      {
        id: 111,
        name: 'Balde con helados',
        title: 'Balde Familiar con cuatro helados',
        about: 'El balde de siempre, y el postre invita la casa.',
        badge: '+ POSTRE',
        dish: 'balde-familiar',
        days: 30,
        friendlyCode: 'BALDE FELIZ',
      },
      {
        id: 112,
        name: 'Alitas sin cuentas',
        title: 'Doce alitas por [medium]',
        about: 'Con dos salsas a elección.',
        badge: '[medium]',
        dish: 'balde-alitas',
        days: 30,
      },
      {
        id: 113,
        name: 'Semana de aniversario',
        title: 'Banquete Crunvo con 40 % menos',
        about: 'Celebramos un año más friendo para todos.',
        badge: '–40 %',
        dish: 'banquete',
        days: -3,
      },
      {
        id: 114,
        name: 'Mesa de Domingo',
        title: 'El domingo, una bebida por persona',
        about: 'Muy pronto: una bebida para cada uno con la Mesa de Domingo.',
        badge: 'PRONTO',
        dish: 'mesa-domingo',
        days: 60,
        isWithoutCode: true,
      },
      {
        id: 115,
        name: 'Tabla de Amigos',
        title: 'Tabla de Amigos con aros de cebolla',
        about: 'Los aros iban por nuestra cuenta.',
        badge: '+ AROS',
        dish: 'tabla-amigos',
        days: 10,
        isGone: true,
      },
    ],
  },
  {
    id: 3,
    name: 'Entre clases',
    coupons: [
      {
        id: 121,
        name: 'Almuerzo de estudiante',
        title: 'Tazón y bebida por [small]',
        about: 'Con carné de estudiante, de lunes a viernes hasta las 16:00.',
        badge: '[small]',
        dish: 'arroz-crocante',
        days: 50,
        friendlyCode: 'CON CARNÉ',
      },
      {
        id: 122,
        name: 'Café para seguir',
        title: 'Café gratis con una dona',
        about: 'Para la última hora de estudio, o la primera.',
        badge: 'CAFÉ GRATIS',
        dish: 'cafe',
        days: 50,
        hasNoPicture: true,
      },
    ],
  },
];
