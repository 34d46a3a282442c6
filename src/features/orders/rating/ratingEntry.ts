/*
 * Turns the stars, the chosen options and the comment into the entry that is sent as a rating.
 * Nothing is stored here; apart from the arguments and constants, only the current time goes in.
 */
import { type ActivityEntry, type Order, type RatingField, type User } from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { getCurrentDateFormatted } from '@/utils/dates';

interface Answers {
  /** The form that asks, 1 or 2. */
  activityId: number;
  fields: RatingField[];
  stars: number;
  options: string[];
  comment: string;
}

const { FOUR_STAR_FORM, THREE_STAR_FORM } = CONSTANTS.RATE_STARS;

/** Whoever is content is asked for other reasons than whoever isn't. */
export const getActivityId = (stars: number): number => (stars >= 4 ? FOUR_STAR_FORM : THREE_STAR_FORM);

/**
 * Toggles: ['a', 'b'] with 'a' gives ['b'], with 'c' it gives ['a', 'b', 'c']. The result is a new
 * list, so React sees the change.
 */
export const getSelectedOptionsHelper = (selected: string[], option: string): string[] =>
  selected.includes(option) ? selected.filter((other) => other !== option) : [...selected, option];

/** One answer for each question. All questions with options share the chosen ones. */
const getFormDataHelper = ({ fields, options, comment }: Answers): ActivityEntry['formData'] =>
  fields
    .filter(({ type: { tag } }) => tag === 'Option' || tag === 'TextArea')
    .map(({ id, label, type: { tag } }) => ({ id, label, value: tag === 'Option' ? options : comment }));

/**
 * The trim drops the blank that a missing last name would leave: 'Ana' and '' give 'Ana'. The
 * defaults cover undefined, not null.
 */
export const getOrderRatingFormValueHelper = (
  order: Pick<Order, 'id'>,
  { uid = '', name = '', lastname = '' }: User,
  answers: Answers,
): ActivityEntry => ({
  ownerId: uid,
  ownerData: { name: `${name} ${lastname}`.trim() },
  additionalInfo: { rate: answers.stars },
  formData: getFormDataHelper(answers),
  relatedEntityId: String(order.id),
  completed: 1,
  completedDate: getCurrentDateFormatted(CONSTANTS.DATES_FORMAT.COMPLETE_DATE_TIME),
  activity: answers.activityId,
});
