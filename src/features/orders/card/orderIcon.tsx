import { Icon } from '@/components/global/Icon';
import { $palette } from '@/styles/palette';
import { checkCatalogueSelectedUtility } from '@/utils/catalogues';

/** How an order comes to its customer, drawn on the badge of its card. Nothing stands for an unknown channel. */
export function getOrderIconHelper(channelId: string, inProcess: boolean) {
  const { isDelivery, isPickupToGo, isPickupInStore } = checkCatalogueSelectedUtility(Number(channelId));
  const color = inProcess ? $palette.white : $palette.textBlack;
  if (isDelivery) return <Icon name="delivery" size={28} color={color} />;
  if (isPickupToGo || isPickupInStore)
    return <Icon name={inProcess ? 'pickup' : 'pickupActive'} size={28} color={color} />;
  return <></>;
}
