import { type FacebookEvent } from '../core/handlers';
import { type Values } from '../core/shape';
import { given } from './values';

export interface Search {
  query?: string;
  contentType?: string;
}

export const facebookSearchNames = ['fb_mobile_search', 'Search'] as const;

/** How Facebook is told of any search. Some also say whether it found something. */
export const facebookSearch = (result: Values<Search> = {}): Omit<FacebookEvent<Search>, 'name'> => ({
  without: ['query', 'contentType'],
  fixed: { fb_search_string: given('query'), ...result, fb_content_type: given('contentType') },
  fixedForRelay: { search_string: given('query'), ...result, content_type: given('contentType') },
});
