import { type IconName } from '@/components/global/Icon';

/** The back end words the reasons; the first of these texts that one contains has its drawing. */
const icons: [text: string, icon: IconName][] = [
  ['Mala calidad en mi comida', 'frown'],
  ['No fue lo que pedí', 'swap'],
  ['Algo falto en mi pedido', 'missing'],
  ['Problemas con el repartidor', 'delivery'],
  ['Mala presentación', 'mealBox'],
  ['Tiempo de entrega', 'clock'],
  ['Otros', 'chat'],
  ['Fue muy rápido', 'bolt'],
  ['Excelente presentación', 'sparkle'],
  ['Excelente sabor', 'drumstick'],
  ['Buena atención', 'smile'],
];

export const getOptionImageHelper = (value: string): IconName =>
  icons.find(([text]) => value.includes(text))?.[1] ?? 'smile';
