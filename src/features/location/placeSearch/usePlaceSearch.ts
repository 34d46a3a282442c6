import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { fetchPlaces } from '@/services/geo/requests';
import { retryUpTo } from '@/services/queryClient';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';

/** In milliseconds: a pause between two words, not between two letters. */
const pause = 200;

function useSettled(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), pause);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}

/** The places of the selected country that a typed text may mean; the last ones stay until newer ones come. */
export function usePlaceSearch(typed: string) {
  const { code } = useCountriesStore(orDefaultCountry);
  const text = typed.trim();
  const asked = useSettled(text);
  const { data, error, isFetching, isPlaceholderData } = useQuery({
    queryKey: ['placeSearch', code, asked],
    queryFn: async () => {
      // An answer, too: a new search doesn't begin with the places of the one before.
      if (!asked) return [];
      return (await fetchPlaces(asked, code)) ?? [];
    },
    placeholderData: keepPreviousData,
    staleTime: 60 * 60 * 1000,
    retry: retryUpTo(1),
    meta: { failure: ['Search places', 'Place search'] },
  });
  return {
    places: text ? data : undefined,
    failure: text ? error : null,
    isSearching: text !== '' && (isFetching || text !== asked),
    /** The places belong to exactly what stands in the field. */
    isUpToDate: text === asked && !isPlaceholderData,
  };
}
