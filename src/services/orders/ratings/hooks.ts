/*
 * Gives screens the rating requests as cached reads and as mutations. Both reads first need a
 * rater, which takes a uid and a country that offers ratings. Without one, or without an id, they
 * hand skipToken to the cache, and no request goes out.
 */
import { skipToken, useMutation, useQuery } from '@tanstack/react-query';

import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useAuthStore } from '@/stores/useAuthStore';

import { reportFrom } from '../../queryClient';
import { orderKey } from '../hooks';
import {
  fetchOrderRatingQuestions,
  fetchOrderRatingStatus,
  postOrderRatingAnswers,
  putOrderRatingAnswers,
} from './requests';

const reportAs = reportFrom('Orders service hooks');

/** Who may rate: nobody in countries without ratings. */
function useRater(): string | undefined {
  const uid = useAuthStore((state) => state.uid);
  const isOffered = useAppParametersStore(
    ({ appParameters }) => !!appParameters?.featureFlags?.withRatingOrder,
  );
  return isOffered ? uid : undefined;
}

/** How an order was rated. Anything but a record means that it wasn't yet. */
export function useFetchOrderRatingStatus(orderId: number | string | undefined) {
  const uid = useAuthStore((state) => state.uid);
  const rater = useRater();
  // With both times at 0, an answer is stale at once and dropped when the last screen leaves. An
  // order that is opened again therefore never starts with the rating it had before.
  return useQuery({
    queryKey: [...orderKey(uid, orderId), 'ratingStatus'],
    queryFn: rater && orderId ? () => fetchOrderRatingStatus(orderId) : skipToken,
    staleTime: 0,
    gcTime: 0,
    meta: reportAs('Fetch order rating status'),
  });
}

/**
 * The uid leads the key, so another account gets an entry of its own. A formId of 0 counts as
 * missing.
 */
export function useFetchOrderRatingQuestions(formId: number | undefined) {
  const uid = useAuthStore((state) => state.uid);
  const rater = useRater();
  return useQuery({
    queryKey: [uid, 'order', 'ratingQuestions', formId],
    queryFn: rater && formId ? () => fetchOrderRatingQuestions(formId) : skipToken,
    meta: reportAs('Fetch order rating questions'),
  });
}

export const usePostOrderRatingAnswers = () => useMutation({ mutationFn: postOrderRatingAnswers });
export const usePutOrderRatingAnswers = () => useMutation({ mutationFn: putOrderRatingAnswers });
