/*
 * Builds the loggers for categories and banners. The category object is taken out of the
 * parameters and its id and name are sent as flat fields, except where Firebase wants a list of
 * items. Some events share a Firebase name, so a fixed content type or the Segment name keeps them
 * apart.
 */
import { event } from '../core/event';
import { facebookSearch, facebookSearchNames, type Search } from './search';
import {
  categoryId,
  categoryName,
  given,
  segmentProducts,
  type WithCategory,
  type WithProducts,
} from './values';

/**
 * Search here uses the same Firebase and Facebook names as the page search in account.ts; the
 * Segment name 'Search Category' is what differs. For a viewed category, Segment gets the id as
 * listId and the name as category.
 */
export const category = {
  logCategoryImpression: event<WithCategory & { list?: string; itemBrand?: string; position?: number }>(
    'categoryImpression',
    ['view_item_list', 'CategoryImpression', 'Category Impression'],
    {
      without: ['category'],
      firebase: {
        without: ['list', 'itemBrand'],
        fixed: {
          item_list_name: given('list'),
          // Describes the category itself as the one item of the list. The id is turned into text,
          // so 42 becomes '42', and category must be present because it is destructured at once.
          items: ({ category: { categoryId, name }, list, itemBrand, position }) => [
            {
              item_brand: itemBrand,
              item_id: String(categoryId),
              item_list_name: list,
              item_name: name,
              index: position,
            },
          ],
        },
      },
      facebook: { added: { categoryId, categoryName } },
      segment: { added: { categoryId, categoryName } },
    },
  ),
  logSearchCategoryAttempt: event<Search>(
    'searchCategoryAttempt',
    ['search', facebookSearchNames, 'Search Category'],
    {
      firebase: { without: ['query'], fixed: { search_term: given('query') } },
      facebook: facebookSearch(),
    },
  ),
  logSelectCategory: event<WithCategory & { contentType?: string }>(
    'selectCategory',
    ['select_content', 'SelectCategory', 'Select Category'],
    {
      without: ['category'],
      added: { categoryId, categoryName },
      firebase: { withoutFilled: ['contentType'], fixed: { content_type: 'category' } },
    },
  ),
  logViewCategory: event<WithCategory & WithProducts>(
    'viewCategory',
    ['view_category', 'ViewCategory', 'Product List Viewed'],
    {
      without: ['category', 'products'],
      firebase: { added: { categoryId, categoryName } },
      facebook: { added: { categoryId, categoryName } },
      segment: {
        added: { listId: categoryId, category: categoryName },
        fixed: { products: segmentProducts },
      },
    },
  ),
};

/**
 * Selecting a banner and selecting a category both reach Firebase as select_content; content_type
 * 'banner' or 'category' is the difference, so these fixed values must stay distinct.
 */
export const banner = {
  logBannerImpression: event('bannerImpression', [
    'banner_impression',
    'BannerImpression',
    'Banner Impression',
  ]),
  logSelectBanner: event('selectBanner', ['select_content', 'SelectBanner', 'Select Banner'], {
    firebase: { fixed: { content_type: 'banner' } },
  }),
};
