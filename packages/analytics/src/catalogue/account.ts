/*
 * Builds, at module load, the loggers for accounts, settings, sharing, help and general events.
 * Each call to event takes the event's own name, then its names for Firebase, Facebook and Segment
 * in that order, then optionally a table of how the parameters differ per back end. The readers in
 * those tables run on the parameters of a logged call, so nothing here keeps state between calls.
 */
import { event } from '../core/event';
import { type WithIdentity } from '../core/handlers';
import { facebookSearch, facebookSearchNames, type Search } from './search';
import { fields, given, identifying, type WithFields } from './values';

export const auth = {
  logChangePasswordAttempt: event('changePasswordAttempt', [
    'change_password_attempt',
    'ChangePasswordAttempt',
    'Change Password Attempt',
  ]),
  logSignUpAttempt: event('signUpAttempt', ['sign_up_attempt', 'SignUpAttempt', 'Sign Up Attempt']),
  logChangePasswordFail: event('changePasswordFail', [
    'change_password_fail',
    'ChangePasswordFail',
    'Change Password Fail',
  ]),
  logChangePasswordSuccess: event('changePasswordSuccess', [
    'change_password_success',
    'ChangePasswordSuccess',
    'Change Password Success',
  ]),
  logSignIn: event<WithIdentity & { name?: string }>('signIn', ['login', 'SignIn', 'Signed In'], {
    without: ['identify'],
    segment: {
      without: ['name'],
      added: { username: given('name') },
      // Without identify there are no traits, even when a name was passed. The name beside
      // identify only fills a gap: identify { plan: 'a' } with name 'Ana' gives { name: 'Ana',
      // plan: 'a' }, while a null or empty name inside identify stays, because a destructuring
      // default replaces only undefined.
      identify: ({ identify, ...params }) => {
        if (!identify) return undefined;
        const { name = params.name, ...traits } = identify;
        return { name, ...traits };
      },
    },
  }),
  logSignOut: event<{ name?: string }>('signOut', ['sign_out', 'SignOut', 'Signed Out'], {
    segment: { without: ['name'], added: { username: given('name') }, reset: true },
  }),
  logSignUp: event<WithIdentity & { name?: string; email?: string; method?: string }>(
    'signUp',
    ['sign_up', ['fb_mobile_complete_registration', 'CompleteRegistration'], 'Signed Up'],
    {
      without: ['identify'],
      facebook: { without: ['method'], fixed: { fb_registration_method: given('method') } },
      segment: {
        without: ['name', 'method'],
        added: { username: given('name'), type: given('method') },
        // Name and email each fall back to the outer parameter on their own; method is not copied
        // into the traits.
        identify: ({ identify, ...params }) => {
          if (!identify) return undefined;
          const { name = params.name, email = params.email, ...traits } = identify;
          return { name, email, ...traits };
        },
      },
    },
  ),
};

/**
 * Spreading identifying first lets the added written after it win as a whole, since a spread does
 * not merge nested objects.
 */
export const user = {
  logSetUserInfo: event<WithIdentity>(
    'setUserInfo',
    ['set_user_info', 'SetUserInfo', 'Set User Info'],
    identifying,
  ),
  logUpdateUserInfo: event<WithIdentity & WithFields>(
    'updateUserInfo',
    ['update_user_info', 'UpdateUserInfo', 'Update User Info'],
    { ...identifying, added: { fields } },
  ),
};

export const settings = {
  logViewSettings: event('viewSettings', ['view_settings', 'ViewSettings', 'View Settings']),
};

export const social = {
  logShare: event<{ shareTarget?: string; itemId?: string | number }>('share', ['share', 'Share', 'Share'], {
    firebase: {
      without: ['shareTarget', 'itemId'],
      fixed: { method: given('shareTarget'), content_id: given('itemId') },
    },
    segment: { without: ['shareTarget'], added: { shareVia: given('shareTarget') } },
  }),
};

export const help = {
  logRequestAssistance: event('requestAssistance', ['request_assistance', 'Contact', 'Request Assistance']),
};

/**
 * Segment receives the screen's own name as the event name, so screenName 'Home' is logged as
 * 'Home' and the field is left out there as redundant.
 */
export const other = {
  logGenerateLead: event('generateLead', ['generate_lead', 'Lead', 'Generate Lead']),
  logScreenView: event<{ screenName: string }>(
    'screenView',
    ['screen_view', 'ScreenView', ({ screenName }) => screenName],
    {
      segment: { without: ['screenName'] },
    },
  ),
  logSearchPageContent: event<Search>(
    'searchPageContent',
    ['search', facebookSearchNames, 'Search Page Content'],
    {
      firebase: { without: ['query'], fixed: { search_term: given('query') } },
      facebook: facebookSearch(),
    },
  ),
};
