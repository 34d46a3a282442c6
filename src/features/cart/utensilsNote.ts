import { t } from '@/i18n';

/** What the kitchen may leave out, in the order in which its note names it. */
const utensils = ['forks', 'napkins', 'sauces'] as const;
export type Utensil = (typeof utensils)[number];

const without = (utensil: Utensil) => `${t('common.without')} ${t(`shoppingCart.${utensil}`)}`;

/** "Sin Cubiertos, Sin Salsas"; nothing when everything is wanted. */
export const writeNote = (isWanted: (utensil: Utensil) => boolean): string =>
  utensils
    .filter((utensil) => !isWanted(utensil))
    .map(without)
    .join(', ');

export const isWantedBy =
  (note: string) =>
  (utensil: Utensil): boolean =>
    !note.split(', ').includes(without(utensil));

export const isAnythingWantedBy = (note: string): boolean => utensils.some(isWantedBy(note));
