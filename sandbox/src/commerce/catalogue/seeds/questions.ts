/*
 * Defines what customers can choose for a product: the questions, their answers and how many may
 * be picked. Products and answers refer to a question by its key in `questions`, and an answer can
 * lead to more through `ask`. A jug of juice, for instance, asks for `fruta` and `azucar`. The
 * questions reached this way ask nothing further, so the chain ends after one step. The braces in
 * some texts are ordinary characters as far as this code goes and have to survive an edit.
 */
import { type DishName } from '../pictures/dishes';

/**
 * One choice within a question. The same choice may appear under several questions with other
 * prices: natural juice adds 0.8 in `bebida` and 1.5 in `jarra`.
 */
export interface AnswerSeed {
  name: string;
  /**
   * Must be the name of a known dish picture, so a misspelled one doesn't compile. The names in
   * `ask` are plain strings and get no such check.
   */
  picture: DishName;
  /**
   * What the answer adds to the product. It is left out where the choice is included, as with
   * Papas fritas, while Papas en gajos adds 0.5.
   */
  price?: number;
  /** What is asked about this very answer. */
  ask?: string[];
}

/**
 * A question with its limits. `min` and `max` have to fit both the type and the answers, and
 * nothing here checks that they do.
 */
export interface QuestionSeed {
  /**
   * Separate from the key; the ids run from 1 to 17 without a repeat, and a new question needs one
   * that is still free.
   */
  id: number;
  name: string;
  about: string;
  /**
   * RADIO questions here have a `max` of 1 and CHECKBOX ones a higher one. QUANTITY and CUSTOMIZED
   * count units, so an answer can be taken more than once.
   */
  type: 'RADIO' | 'CHECKBOX' | 'QUANTITY' | 'CUSTOMIZED';
  /**
   * 0 makes the question optional, as with `hielo`; 1 or more means it has to be answered.
   */
  min: number;
  /**
   * Counts units where an answer can repeat: `balde` asks for exactly 8 pieces with only three
   * answers to choose from. Equal `min` and `max` fix the number.
   */
  max: number;
  answers: AnswerSeed[];
}

/**
 * Shared by two questions. `salsas` copies each sauce and adds a price of 0.35, while `dosSalsas`
 * uses this very list without prices, because its two sauces are included. A price written here
 * would therefore show up in `dosSalsas`, and `salsas` would still override it.
 */
const sauces: QuestionSeed['answers'] = [
  { name: 'Ajo suave', picture: 'salsa-ajo' },
  { name: 'Ahumada', picture: 'salsa-ahumada' },
  { name: 'Miel y mostaza', picture: 'salsa-miel' },
  { name: 'Fuego lento', picture: 'salsa-fuego' },
  { name: 'Verde de la casa', picture: 'salsa-verde' },
];

/** What customers are asked about a product, by a name that the menu uses. */
export const questions = {
  sazon: {
    id: 1,
    name: '¿Cómo {prefieres} el pollo?',
    about: 'Siempre recién hecho',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Clásico', picture: 'presas-dos' },
      { name: 'Extra crocante', picture: 'presas-tres' },
      { name: 'Picante', picture: 'presas-picantes' },
    ],
  },
  acompanante: {
    id: 2,
    name: '{Elige} tu acompañante',
    about: 'Uno va incluido',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Papas fritas', picture: 'papas', ask: ['sobrePapas'] },
      { name: 'Papas en gajos', picture: 'papas-gajos', price: 0.5, ask: ['sobrePapas'] },
      { name: 'Ensalada de {col}', picture: 'ensalada-col' },
      { name: 'Puré con salsa', picture: 'pure' },
    ],
  },
  bebida: {
    id: 3,
    name: '{Elige} tu bebida',
    about: 'Una va incluida',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Cola', picture: 'cola', ask: ['hielo'] },
      { name: 'Cola sin azúcar', picture: 'cola-cero', ask: ['hielo'] },
      { name: 'Naranja', picture: 'naranja', ask: ['hielo'] },
      { name: 'Agua', picture: 'agua' },
      { name: 'Jugo natural', picture: 'jugo-mora', price: 0.8, ask: ['fruta'] },
    ],
  },
  hielo: {
    id: 4,
    name: '¿Con hielo?',
    about: 'Opcional',
    type: 'RADIO',
    min: 0,
    max: 1,
    answers: [
      { name: 'Con hielo', picture: 'cola' },
      { name: 'Sin hielo', picture: 'gaseosa' },
    ],
  },
  fruta: {
    id: 5,
    name: '{Elige} la fruta',
    about: 'Exprimida en el momento',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Mora', picture: 'jugo-mora' },
      { name: '{Frutilla}', picture: 'jugo-fresa' },
      { name: 'Mango', picture: 'jugo-mango' },
    ],
  },
  sobrePapas: {
    id: 6,
    name: '{Agrega} algo a tus papas',
    about: 'Hasta dos cosas',
    type: 'CHECKBOX',
    min: 0,
    max: 2,
    answers: [
      { name: 'Queso fundido', picture: 'papas-cargadas', price: 0.9 },
      { name: 'Salsa de ajo', picture: 'salsa-ajo', price: 0.4 },
    ],
  },
  salsas: {
    id: 7,
    name: '{Elige} tus salsas',
    about: 'Hasta cuatro, las que {quieres}',
    type: 'QUANTITY',
    min: 0,
    max: 4,
    answers: sauces.map((sauce) => ({ ...sauce, price: 0.35 })),
  },
  dosSalsas: {
    id: 8,
    name: 'Dos salsas van incluidas',
    about: 'Iguales o distintas',
    type: 'QUANTITY',
    min: 2,
    max: 2,
    answers: sauces,
  },
  extras: {
    id: 9,
    name: '{Agrega} algo más',
    about: 'Hasta tres ingredientes',
    type: 'CHECKBOX',
    min: 0,
    max: 3,
    answers: [
      { name: 'Queso', picture: 'queso', price: 0.75 },
      { name: '{Tocino}', picture: 'tocino', price: 0.9 },
      { name: '{Aguacate}', picture: 'aguacate', price: 0.9 },
      { name: 'Huevo frito', picture: 'huevo', price: 0.75 },
    ],
  },
  sin: {
    id: 10,
    name: '{Quita} lo que no te gusta',
    about: 'Sin costo',
    type: 'CHECKBOX',
    min: 0,
    max: 4,
    answers: [
      { name: 'Sin lechuga', picture: 'lechuga' },
      { name: 'Sin tomate', picture: 'tomate' },
      { name: 'Sin cebolla', picture: 'cebolla' },
      { name: 'Sin salsa', picture: 'salsa-ajo' },
    ],
  },
  tamano: {
    id: 11,
    name: '{Elige} el tamaño',
    about: '',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Regular', picture: 'empaque' },
      { name: 'Grande', picture: 'empaque', price: 0.9 },
    ],
  },
  balde: {
    id: 12,
    name: '{Arma} tu balde',
    about: 'Ocho {presas}, mezcladas como {quieres}',
    type: 'CUSTOMIZED',
    min: 8,
    max: 8,
    answers: [
      { name: 'Clásica', picture: 'presas-dos' },
      { name: 'Extra crocante', picture: 'presas-tres' },
      { name: 'Picante', picture: 'presas-picantes' },
    ],
  },
  sorpresa: {
    id: 13,
    name: 'Sorpresa de la cajita',
    about: 'Va en cada cajita',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [{ name: 'Osito Crun', picture: 'juguete' }],
  },
  encima: {
    id: 14,
    name: '¿Qué le ponemos encima?',
    about: 'Hasta dos cosas',
    type: 'CHECKBOX',
    min: 0,
    max: 2,
    answers: [
      { name: 'Chocolate', picture: 'chocolate', price: 0.4 },
      { name: '{Manjar}', picture: 'manjar', price: 0.4 },
      { name: '{Frutilla}', picture: 'frutilla', price: 0.5 },
    ],
  },
  cafecito: {
    id: 15,
    name: '¿Con un café?',
    about: 'Opcional',
    type: 'RADIO',
    min: 0,
    max: 1,
    answers: [{ name: 'Café recién pasado', picture: 'cafe', price: 0.9 }],
  },
  jarra: {
    id: 16,
    name: '{Elige} la jarra',
    about: 'Una va incluida',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Limonada', picture: 'limonada' },
      { name: 'Té helado', picture: 'te-helado' },
      { name: 'Jugo natural', picture: 'jugo-mora', price: 1.5, ask: ['fruta', 'azucar'] },
    ],
  },
  azucar: {
    id: 17,
    name: '¿Con azúcar?',
    about: '',
    type: 'RADIO',
    min: 1,
    max: 1,
    answers: [
      { name: 'Con azúcar', picture: 'jugo-mora' },
      { name: 'Sin azúcar', picture: 'agua' },
    ],
  },
} satisfies Record<string, QuestionSeed>;

/**
 * The exact keys, such as 'sazon' or 'hielo'. This works because `questions` is checked with
 * `satisfies`; annotated as a record instead, its keys would widen to any string and misspelled
 * names would pass.
 */
export type QuestionName = keyof typeof questions;
