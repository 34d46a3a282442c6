import { useLayoutEffect, useState } from 'react';

import { events } from '@/analytics';
import { CONSTANTS } from '@/config/constants';
import { readText, writeText } from '@/platform/storage';
import { notify } from '@/utils/notify';

const { DEFAULT_LAYOUT, SHOW_DEFAULT_LAYOUT_TOOLTIP } = CONSTANTS.STORAGE;

/** How the customer likes to see the menu: as a grid of categories, or with the products of each in a row. */
export function useMenuLayout() {
  // Nothing is drawn until it is known, so that the menu doesn't change before the customer's eyes.
  const [isGrid, setIsGrid] = useState<boolean>();
  const [isHintWanted, setIsHintWanted] = useState(false);

  // Early enough for the first picture of the menu.
  useLayoutEffect(() => {
    const read = async () => {
      const layout = await readText(DEFAULT_LAYOUT);
      const hint = await readText(SHOW_DEFAULT_LAYOUT_TOOLTIP);
      setIsGrid(layout !== 'false');
      setIsHintWanted(!hint);
      await writeText(SHOW_DEFAULT_LAYOUT_TOOLTIP, 'true');
    };
    read().catch((error) => {
      notify(error, 'Read menu layout', 'Menu screen');
      setIsGrid((known) => known ?? true);
    });
  }, []);

  const toggle = async () => {
    try {
      await writeText(DEFAULT_LAYOUT, String(!isGrid));
    } catch (error) {
      return notify(error, 'Change menu layout', 'Menu screen');
    }
    setIsGrid(!isGrid);
    events.logCustomEvent('change_menu_layout', { layout: isGrid ? 'Categories' : 'ProductByCategory' });
  };
  return { isGrid, isHintWanted, endHint: () => setIsHintWanted(false), toggle: () => void toggle() };
}
