/*
 * Builds mock pages of a list in two shapes: the plain page reply, and the raw one with `links`
 * and `meta`. The two response builders wrap the data they are given and fill the rest with
 * defaults that a caller may override. The prepare functions start from a whole list instead, cut
 * the wanted page out of it and work out the figures from that list.
 */
import { type PageReply } from '@crunvo/records';

import { genBiasBoolean } from './utils';

/** Another shape of a page, as some back ends send it. */
export interface RawPageReply<T> {
  data: T[];
  links: { first: string; last: string; next: string; prev: string };
  meta: RawPageMeta;
}

export interface RawPageMeta {
  current_page: number;
  /** Where the page begins and ends in the whole list, counted from 1. */
  from: number;
  to: number;
  last_page: number;
  path: string;
  per_page: string;
  total: number;
}

/** Which page is wanted, counted from 1. */
interface WantedPage {
  page: number;
  pageSize: number;
}

/**
 * `given` is spread last, so it wins over each default, `data` included. `hasMorePages` is drawn
 * anew on each call, so a caller that depends on it has to pass it.
 */
export const buildNewPaginatedResponse = <T>(data: T[], given: Partial<PageReply<T>> = {}): PageReply<T> => ({
  data,
  page: 0,
  hasMorePages: genBiasBoolean(0.3),
  size: 5,
  ...given,
});

export const buildRawPaginatedResponseMeta = (given: Partial<RawPageMeta> = {}): RawPageMeta => ({
  current_page: 1,
  from: 1,
  to: 10,
  last_page: 1,
  path: '',
  per_page: '10',
  total: 10,
  ...given,
});

/**
 * The merge is shallow: a given `meta` replaces the built one as a whole and must be complete.
 */
export const buildRawPaginatedResponse = <T>(
  data: T[],
  given: Partial<RawPageReply<T>> = {},
): RawPageReply<T> => ({
  data,
  links: { first: '', last: '', next: '', prev: '' },
  meta: buildRawPaginatedResponseMeta(),
  ...given,
});

/**
 * Page 2 of size 10 is `slice(10, 20)`. The last page may be shorter, and a page past the end is
 * an empty array.
 */
const cutPage = <T>(items: T[], { page, pageSize }: WantedPage): T[] =>
  items.slice((page - 1) * pageSize, page * pageSize);

/**
 * With 25 items and size 10, page 2 has more to come (20 < 25) and page 3 has not (30 < 25 fails).
 */
export const prepareNewMockPaginated = <T>(items: T[], wanted: WantedPage): PageReply<T> => ({
  data: cutPage(items, wanted),
  page: wanted.page,
  hasMorePages: wanted.page * wanted.pageSize < items.length,
  size: wanted.pageSize,
});

const plain = (text: string) => text.trim().toLowerCase();

/** A page of the items whose text in `field` holds what is searched. */
export function prepareMockPaginated<Field extends string, T extends Record<Field, string>>(
  items: T[],
  wanted: WantedPage,
  { query = '', field }: { query?: string; field: Field },
): RawPageReply<T> {
  const { page, pageSize } = wanted;
  // Both sides go through `plain`, so case and outer spaces make no difference.
  const found = items.filter((item) => plain(item[field]).includes(plain(query)));
  // The figures come from the matches, not from all items: 23 matches at size 10 give `total` 23
  // and `last_page` 3.
  return buildRawPaginatedResponse(cutPage(found, wanted), {
    meta: {
      current_page: page,
      from: (page - 1) * pageSize + 1,
      to: page * pageSize,
      last_page: Math.ceil(found.length / pageSize),
      per_page: String(pageSize),
      total: found.length,
      path: '',
    },
  });
}
