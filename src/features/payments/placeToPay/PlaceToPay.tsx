import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useWhenGone } from '@/components/global/useWhenGone';
import { useRouteParams } from '@/navigation/useRouteParams';

import { ProviderPage } from '../ProviderPage';

const title = 'PlaceToPay';

/** Where the customer pays a process of PlaceToPay. What came of it is asked when they have left. */
export function PlaceToPayScreen() {
  const { url, onLeave } = useRouteParams('PlaceToPay');
  useWhenGone(() => onLeave(false));
  return <ScreenTemplate scrollable={false}>{url && <ProviderPage name={title} url={url} />}</ScreenTemplate>;
}
