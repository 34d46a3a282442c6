/*
 * Opens the app with the DeUna consent as its checkout screen, presses a link in it and checks
 * which route follows.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { go, openApp } from '@/navigation/app.fixture';
import { navigationRef } from '@/navigation/navigationRef';

import { TermsAndConditions } from './TermsAndConditions';

// Takes the library's own mock, as Jest has no native side for worklets to run on.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// Or what a press begins would outlast the test.
beforeEach(() => void jest.useFakeTimers());

test('what DeUna does with the data of its customers is read on its own page', () => {
  // The callback can be empty because the press goes to a link, not to the box.
  const Checkout = () => <TermsAndConditions isAccepted={false} toggleDunaTerms={() => {}} />;
  openApp({ screens: { Checkout } });
  go('Checkout');
  fireEvent.press(screen.getByRole('link', { name: t('common.DeUna') }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'DocumentWebView',
    params: { url: settings.DE_UNA_LEGAL_URL },
  });
});
