import { shoppingCartBuilders } from '@/builders';

/** Every restaurant asks the same. */
export const mockShippingCost = shoppingCartBuilders.buildShippingCost();
