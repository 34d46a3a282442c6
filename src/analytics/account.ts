/*
 * Defines the analytics events about a customer's account, from signing in to unsubscribing and
 * editing the profile. Each export joins an event to a function that turns the caller's arguments
 * into its payload: `namedEvent` takes an entry from the `events` table, `customEvent` a bare
 * name. The payloads carry what `userType()` gives, except for the last two events, which carry
 * what `visitor()` gives.
 */
import { userType, visitor } from './circumstances';
import { type Identify } from './customer';
import { customEvent, events, namedEvent } from './events';
import { describeRefusal, type Refusal } from './refusal';

const { auth, user } = events;

/**
 * The id, email and phone are copied out of `identify`, which also goes along whole. Without it
 * these fields are undefined, while the method and name are still told.
 */
export const logSignInUtility = namedEvent(
  auth.logSignIn,
  (method: string, name: string | undefined, identify?: Partial<Identify>) => ({
    method,
    name,
    userId: identify?.id,
    email: identify?.email,
    phone: identify?.phone,
    identify,
    ...userType(),
  }),
);

/**
 * The email is an argument of its own here, so it can be told even when there is no `identify`.
 * `fb_currency` is the same for all countries.
 */
export const logSignUpUtility = namedEvent(
  auth.logSignUp,
  (method: string, name: string | undefined, email: string | undefined, identify?: Partial<Identify>) => ({
    method,
    name,
    userId: identify?.id,
    email,
    phone: identify?.phone,
    identify,
    fb_currency: 'USD',
    ...userType(),
  }),
);

export const logSignOutUtility = namedEvent(auth.logSignOut, (userId: string, name?: string) => ({
  userId,
  name,
  ...userType(),
}));

/**
 * Shared by the attempt and the success, so both say the same; a failure adds its reason and
 * status below.
 */
const byUser = (userId: string) => ({ userId, ...userType() });

export const logChangePasswordAttemptUtility = namedEvent(auth.logChangePasswordAttempt, byUser);
export const logChangePasswordSuccessUtility = namedEvent(auth.logChangePasswordSuccess, byUser);

/**
 * A refusal can quote the password, so it goes through `describeRefusal` first: "pa55word is too
 * short" is told as "refused".
 */
export const logChangePasswordFailUtility = namedEvent(
  auth.logChangePasswordFail,
  (userId: string, failure: Refusal, statusCode: number) => ({
    userId,
    errorMessage: describeRefusal(failure),
    statusCode,
    ...userType(),
  }),
);

export const logSignInAttempt = customEvent(
  'sign_in_attempt',
  (login_method_clicked: 'Google' | 'Facebook' | 'Apple' | 'Email') => ({
    login_method_clicked,
    ...userType(),
  }),
);
// Known under exactly this name.
export const logSignUpStartUtility = customEvent('sing_up_start', userType);
/**
 * `userType` is handed over uncalled, here and in the events like it; calling it would fix its
 * answer while the module loads.
 */
export const logSignUpFailUtility = customEvent('signup_fail', userType);
export const logRegistrationStartUtility = customEvent('registration_start', userType);
/**
 * A missing uid is sent as an empty string, so `user_uid` always holds text, whereas a missing
 * method stays undefined.
 */
export const logRegistrationFinishUtility = customEvent(
  'registration_finish',
  (method: string | undefined, uid?: string) => ({ user_uid: uid ?? '', method, ...userType() }),
);

export const logStartUnsubscribe = customEvent('start_unsubscribe', userType);
export const logAttemptUnsubscribe = customEvent('attempt_unsubscribe', userType);
export const logCancelAttemptUnsubscribe = customEvent('cancel_attempt_unsubscribe', userType);
export const logUnsubscribeAccount = customEvent('unsubscribe_account', userType);

export const logSetUserInfoUtility = namedEvent(
  user.logSetUserInfo,
  (userId: string, identify: Partial<Identify>) => ({ userId, identify, ...userType() }),
);
/**
 * `fields` is required, but `identify` may be left out, unlike in `logSetUserInfoUtility`.
 */
export const logUpdateUserInfoUtility = namedEvent(
  user.logUpdateUserInfo,
  (userId: string, fields: string[], identify?: Partial<Identify>) => ({
    userId,
    fields,
    identify,
    ...userType(),
  }),
);
export const logSelectEditPhoneNumberUtility = customEvent('select_edit_phone_number', visitor);
export const logSelectSaveEditProfile = customEvent('select_save_edit_profile', visitor);
