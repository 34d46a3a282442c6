import { storeBuilders } from '@/builders';

/** The same four for as long as the app runs. */
export const storesMocked = storeBuilders.genStores(4);
