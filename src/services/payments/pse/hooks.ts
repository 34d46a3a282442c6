/*
 * Offers the banks and document types for a PSE transfer and starts the transfer through the
 * shared charging hook. Both lists load only while Colombia is selected, so their keys need no
 * country.
 */
import { useQuery } from '@tanstack/react-query';

import { COLOMBIA } from '@/config/countries';
import { useCountriesStore } from '@/stores/useCountriesStore';

import { useChargeOrder } from '../../orders/hooks';
import { reportFrom } from '../../queryClient';
import { fetchPseFinancialInstitutions, fetchPseTypeDocuments, payPse } from './requests';

const reportAs = reportFrom('PSE service hooks');

const useIsInColombia = () => useCountriesStore((state) => state.selectedCountryId === COLOMBIA.id);

export const useFetchPseFinancialInstitutions = () =>
  useQuery({
    queryKey: ['pse'],
    queryFn: fetchPseFinancialInstitutions,
    enabled: useIsInColombia(),
    meta: reportAs('Fetch PSE institutions'),
  });

export const useFetchPseTypeDocument = () =>
  useQuery({
    queryKey: ['pseTypeDocument'],
    // The country is fixed instead of read from the store, so a `refetch` made elsewhere still
    // asks for Colombia's types.
    queryFn: () => fetchPseTypeDocuments(COLOMBIA.code),
    enabled: useIsInColombia(),
    meta: reportAs('Fetch PSE documents type'),
  });

export const usePostPaymentPse = () => useChargeOrder(payPse);
