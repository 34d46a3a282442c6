import { type Category } from '@crunvo/records';
import { useEffect, useEffectEvent, useRef } from 'react';

import { CONSTANTS } from '@/config/constants';
import { useDeepLinkEnd } from '@/navigation/deepLinks/endDeepLink';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useDeepLinksStore } from '@/stores/useDeepLinksStore';

import { type Menu } from './useMenu';

/** Ends a link to a category when that one is shown: another may have been open before. */
export function useCategoryLinkEnd(shown: Category | undefined, onEnd: () => void): void {
  const code = useDeepLinksStore((state) => state.deepLinkCollectionId);
  const isThere = code !== undefined && String(shown?.additionalInfo?.externalId) === code;
  useDeepLinkEnd(CONSTANTS.DEEP_LINK_COLLECTIONS.CATEGORIES_DEEP_LINK, onEnd, isThere);
}

/** Follows a link to the section of its category, also when the menu is open already. */
export function useCategoryLink(menu: Menu, scrollTo: ((index: number) => void) | undefined): void {
  const params = useRouteParams('CategoriesHome');
  const category = params.index === undefined ? undefined : menu.categories[params.index];
  const canFollow = category !== undefined && scrollTo !== undefined;
  const followed = useRef<typeof params>(undefined);

  const follow = useEffectEvent(() => {
    followed.current = params;
    if (params.index !== undefined) scrollTo?.(params.index);
  });
  useEffect(() => {
    if (canFollow && followed.current !== params) follow();
  }, [canFollow, params]);

  useCategoryLinkEnd(scrollTo && category, menu.refresh);
}
