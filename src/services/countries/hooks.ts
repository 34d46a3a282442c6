import { useQuery } from '@tanstack/react-query';

import { fetchCountries } from './requests';

/** Where the brand can be ordered from. */
export const useFetchCountries = () =>
  useQuery({
    queryKey: ['countries'],
    queryFn: fetchCountries,
    staleTime: 30 * 60 * 1000,
    meta: { failure: ['Fetch countries', 'Countries service hooks'] },
  });
