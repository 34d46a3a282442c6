/*
 * Lays a failure out as a `MessagePage` and slides it in and out. It keeps no state: `show` only
 * switches a style, and the page goes away when the caller passes false. Each button is built from
 * its action and text, and one without an action is left out of the list.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';

import { MessagePage, type PageAction } from '../../MessagePage';
import { createMotion, cubicBezier, MovingView } from '../../Moving';
import { Picture } from '../../Picture';

type Action = () => void;

export interface ErrorMessageProps {
  show: boolean;
  icon?: ReactNode;
  title?: string;
  description?: string;
  /** Each button is there only while it has an action. */
  onPressMainButton?: Action;
  customMainButtonText?: string;
  onPressTryAgain?: Action;
  customTryAgainText?: string;
  onPressCommunicateToSupport?: Action;
  customCommunicateToSupportText?: string;
  /** Runs after the action of whichever button was pressed. */
  onCloseButton: Action;
}

/** Puts a failure before the customer and waits for an answer. It comes up from the lower edge of the app. */
export function ErrorMessage({
  show,
  icon,
  title,
  description,
  onCloseButton,
  ...buttons
}: ErrorMessageProps) {
  // An empty title counts as none. The screen reader's label uses this text too.
  const shownTitle = title || t('errors.commonError').toUpperCase();

  // Gives a list of one or none, so that spreading it below leaves no gap for a missing button.
  const getAction = (look: PageAction['look'], text: string, onPress?: Action): PageAction[] =>
    onPress
      ? [
          {
            look,
            text,
            // The action isn't awaited: closing follows at once, even if the action started
            // something that still runs. Should it throw, `onCloseButton` isn't reached.
            onPress: () => {
              onPress();
              onCloseButton();
            },
          },
        ]
      : [];

  return (
    <MovingView
      style={[StyleSheet.absoluteFill, motion.page, !show && motion.below]}
      role="alertdialog"
      aria-label={shownTitle}
      aria-modal={show}
    >
      <MessagePage
        picture={icon ?? <Picture name="spilledDrink" />}
        title={shownTitle}
        description={description}
        actions={[
          ...getAction('main', buttons.customMainButtonText || t('common.accept'), buttons.onPressMainButton),
          ...getAction('dark', buttons.customTryAgainText || t('common.tryAgain'), buttons.onPressTryAgain),
          ...getAction(
            'light',
            buttons.customCommunicateToSupportText || t('common.communicateToSupport'),
            buttons.onPressCommunicateToSupport,
          ),
        ]}
      />
    </MovingView>
  );
}

/**
 * The percentages refer to the page's own height, which `absoluteFill` makes that of its
 * container, so 100% puts it just below the edge. `below` must come after `page` in the style list
 * to win.
 */
const motion = createMotion({
  page: {
    transform: [{ translateY: '0%' }],
    transitionProperty: 'transform',
    transitionDuration: 250,
    transitionTimingFunction: cubicBezier(0.76, 0, 0.24, 1),
  },
  below: { transform: [{ translateY: '100%' }] },
});
