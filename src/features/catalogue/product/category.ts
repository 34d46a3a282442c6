import { type Category } from '@crunvo/records';

/** What events say about the category under which a product was found. */
export type CategoryReference = Pick<Category, 'categoryId' | 'name'>;
