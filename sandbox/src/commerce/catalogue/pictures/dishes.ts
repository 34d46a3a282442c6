import { drinksAndSweets } from './drinksAndSweets';
import { localMeals } from './localMeals';
import { meals } from './meals';
import { sides } from './sides';

/** Everything that the menu shows, by the name of its picture. */
export const dishes = { ...meals, ...sides, ...drinksAndSweets, ...localMeals };

export type DishName = keyof typeof dishes;
