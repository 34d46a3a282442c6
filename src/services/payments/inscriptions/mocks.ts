/*
 * Supplies three sample cards per call, and one credential made when the module loads.
 */
import { paymentBuilders, utils } from '@/builders';

export const mockCards = () => paymentBuilders.genCardInscriptions(3);

export const mockCredentials = utils.genId();
