import { CONSTANTS } from '@/config/constants';

interface Sample {
  id: number;
  default: boolean;
}

/** What a customer keeps in mock mode, with one default at most. It lasts until the app ends. */
export function createSampleList<Item extends Sample>(
  build: (details: Partial<Item>) => Item,
  samples: Partial<Item>[],
) {
  const initial = CONSTANTS.API.MOCK_WITH_INITIAL_USER_DATA ? samples.map(build) : undefined;
  let items: Item[] = [];

  const makeRoomFor = (newcomer: Partial<Item>) => {
    if (newcomer.default) items = items.map((item) => ({ ...item, default: false }));
  };

  return {
    /** Where the samples are switched on, they are all there ever is. */
    read: (): Item[] => initial ?? items,
    add(details: Partial<Item>): Item {
      const added = build(details);
      makeRoomFor(added);
      items = [...items, added];
      return added;
    },
    change(details: Partial<Item>): Item {
      makeRoomFor(details);
      items = items.map((item) => (item.id === details.id ? { ...item, ...details } : item));
      return build(details);
    },
    remove(id: number): void {
      items = items.filter((item) => item.id !== id);
    },
  };
}
