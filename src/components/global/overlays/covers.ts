import { useLayoutEffect, useState } from 'react';
import { create } from 'zustand';

/** What can lie over the screens. Each of these hides those that stand before it. */
const layers = ['sheet', 'loading', 'dialog', 'update', 'error', 'support'] as const;
export type Layer = (typeof layers)[number];

interface Cover {
  layer: Layer;
}

const useCovers = create<{ covers: Cover[] }>(() => ({ covers: [] }));

const isAbove = (one: Layer, other: Layer) => layers.indexOf(one) > layers.indexOf(other);

/**
 * Of two sheets the later one lies in front. Dialogs take turns: an iPhone shows one at a time, and would lose the
 * second.
 */
function findFront([first, ...others]: Cover[]): Cover | undefined {
  return others.reduce((front, cover) => {
    const isInFront =
      cover.layer === front?.layer ? cover.layer !== 'dialog' : !front || isAbove(cover.layer, front.layer);
    return isInFront ? cover : front;
  }, first);
}

/** Whoever lies over the screens says so here, and learns whether it is in front: what the customer uses now. */
export function useCover(layer: Layer, isWanted: boolean): boolean {
  const [cover] = useState<Cover>(() => ({ layer }));
  const isInFront = useCovers(({ covers }) => findFront(covers) === cover);

  useLayoutEffect(() => {
    if (!isWanted) return;
    useCovers.setState(({ covers }) => ({ covers: [...covers, cover] }));
    return () => useCovers.setState(({ covers }) => ({ covers: covers.filter((other) => other !== cover) }));
  }, [isWanted, cover]);

  return isWanted && isInFront;
}

/** Whether something hides this layer. Dialogs have a window of their own, which keeps the screens out of reach. */
export const useIsCovered = (layer: Layer | 'screens') =>
  useCovers(({ covers }) =>
    covers.some((cover) => (layer === 'screens' ? cover.layer !== 'dialog' : isAbove(cover.layer, layer))),
  );

/** Whether a white page fills the window, whatever the screen below looks like. */
export const useIsPageShown = () =>
  useCovers(({ covers }) => covers.some(({ layer }) => layer !== 'sheet' && layer !== 'dialog'));

/** Keeps what is covered from keyboards and screen readers, too. */
export const getReach = (isCovered: boolean): object => ({ 'aria-hidden': isCovered, inert: isCovered });
