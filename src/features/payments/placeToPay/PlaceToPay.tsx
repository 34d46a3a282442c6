import { useRef } from 'react';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { useBackHeader } from '@/navigation/useBackHeader';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type WebPageHandle } from '@/platform/webPages';

import { ProviderPage } from '../ProviderPage';
import { useLeave } from '../useLeave';

const title = 'PlaceToPay';

/** Where the customer pays a process of PlaceToPay. What came of it is asked when they have left. */
export function PlaceToPayScreen() {
  const { url, onLeave } = useRouteParams('PlaceToPay');
  const page = useRef<WebPageHandle>(null);
  useBackHeader(title);
  useLeave(() => onLeave(false));
  return (
    <ScreenTemplate scrollable={false}>
      {url && <ProviderPage page={page} name={title} url={url} />}
    </ScreenTemplate>
  );
}
