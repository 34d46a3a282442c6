/*
 * Keeps the state of one rating and sends it. The stars select the form, the form brings the
 * fields, and send joins both with options, comment and user into one entry. A sent rating sets
 * isThanked, which starts a timer that ends in close, the same function that puts a rating off.
 */
import { type Order } from '@crunvo/records';
import { useEffect, useEffectEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import Toast from 'react-native-toast-message';

import { logRatingCriteria } from '@/analytics';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import {
  useFetchOrderRatingQuestions,
  useFetchOrderRatingStatus,
  usePostOrderRatingAnswers,
  usePutOrderRatingAnswers,
} from '@/services/orders/ratings/hooks';
import { useFetchUser } from '@/services/users/hooks';
import { getFailureText } from '@/utils/failures';

import { countShowing } from './ratingCounter';
import { getActivityId, getOrderRatingFormValueHelper, getSelectedOptionsHelper } from './ratingEntry';

/** How long the customer is thanked. */
const thanksTime = 2500;

/** The form for a number of stars. Until it is there, and when it doesn't come, the one before it stands. */
function useRatingForm(activityId: number, onNewForm: () => void) {
  const { data: form, isLoading } = useFetchOrderRatingQuestions(activityId);
  const [shownForm, setShownForm] = useState(form);
  // Set during render, so React renders again before the new fields are drawn with old choices.
  // Going from 5 stars to 2 asks for the other form, and the chosen options are dropped when it
  // arrives; from 5 to 4 the form stays the same. The comparison ends the loop.
  if (form && form !== shownForm) {
    setShownForm(form);
    onNewForm();
  }
  return { fields: shownForm?.form?.sections?.[0]?.fields ?? [], isLoading };
}

interface RatingOptions {
  order: Order | undefined;
  isShown: boolean;
  onClose: () => void;
  firstStars: number;
}

/** What the customer says about one order, until it is sent or put off. */
export function useOrderRating({ order, isShown, onClose, firstStars }: RatingOptions) {
  const [stars, setStars] = useState(firstStars);
  const [presetStars, setPresetStars] = useState(firstStars);
  const [options, setOptions] = useState<string[]>([]);
  const [isThanked, setIsThanked] = useState(false);
  const commentForm = useForm({ defaultValues: { comment: '' } });
  const { data: profile } = useFetchUser();
  const { data: rating, refetch: readRating } = useFetchOrderRatingStatus(order?.id);
  const { mutateAsync: postAnswers } = usePostOrderRatingAnswers();
  const { mutateAsync: putAnswers } = usePutOrderRatingAnswers();
  const { running, run } = useOneAtATime<'rating'>();
  const activityId = getActivityId(stars);
  const { fields, isLoading } = useRatingForm(activityId, () => setOptions([]));

  // Only a change of the prop overrides the stars. If it goes from 0 to 4, a later tap on 2
  // stands, because presetStars is already 4.
  if (firstStars !== presetStars) {
    setPresetStars(firstStars);
    setStars(firstStars);
  }

  // Also runs after the thanks, so a sent rating counts as a closing too. The counting isn't
  // awaited and handles its own storage failures.
  const close = () => {
    setStars(0);
    setOptions([]);
    commentForm.reset();
    onClose();
    if (order) void countShowing(order.id);
  };

  // The timer calls the newest close without depending on it; as a dependency, it would restart
  // the 2500 ms on each render.
  const endThanks = useEffectEvent(close);
  useEffect(() => {
    // A hidden dialog has no timer, so closing the thanks by hand doesn't lead to a second close.
    if (!isThanked || !isShown) return;
    const timer = setTimeout(() => endThanks(), thanksTime);
    return () => clearTimeout(timer);
  }, [isThanked, isShown]);

  const send = async () => {
    // Thrown rather than returned, so that rateOrder shows the customer an error.
    if (!order || !profile) throw new Error('A rating needs its order and its author');
    const { comment } = commentForm.getValues();
    const answers = getOrderRatingFormValueHelper(order, profile, {
      activityId,
      fields,
      stars,
      options,
      comment,
    });
    if (rating) {
      // An entry that is already completed, or has no id, is left as it is, and no thanks follow.
      if (rating.completed !== 0 || !rating.id) return;
      await putAnswers({ orderRatingStatusId: rating.id, orderRatingAnswers: answers });
    } else {
      await postAnswers(answers);
      logRatingCriteria(order.id, stars, options);
    }
    // Not awaited, so the thanks don't wait for the new status.
    void readRating();
    setIsThanked(true);
  };
  // After a failure the stars, options and comment are still there for another try.
  const rateOrder = () =>
    run('rating', () =>
      send().catch((failure) =>
        Toast.show({ type: 'error', text1: getFailureText(failure, 'errors.failSendOrderRating') }),
      ),
    );

  return {
    stars,
    setStars,
    options,
    // Works from the latest list, so two quick taps don't undo each other.
    onOptionPress: (option: string) => setOptions((chosen) => getSelectedOptionsHelper(chosen, option)),
    fields,
    isLoading,
    commentForm,
    isThanked,
    isSending: running !== undefined,
    close,
    onRateButtonPress: () => {
      Keyboard.dismiss();
      if (stars) rateOrder();
      else close();
    },
  };
}

export type OrderRating = ReturnType<typeof useOrderRating>;
