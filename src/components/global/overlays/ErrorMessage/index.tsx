import { type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { t } from '@/i18n';

import { MessagePage, type PageAction } from '../../MessagePage';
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

const motion = { duration: 250, easing: Easing.inOut(Easing.poly(4)) };

/** Puts a failure before the customer and waits for an answer. It comes up from the lower edge of the app. */
export function ErrorMessage({
  show,
  icon,
  title,
  description,
  onCloseButton,
  ...buttons
}: ErrorMessageProps) {
  const { height } = useWindowDimensions();
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: withTiming(show ? 0 : height, motion) }],
  }));
  const shownTitle = title || t('errors.commonError').toUpperCase();

  const getAction = (look: PageAction['look'], text: string, onPress?: Action): PageAction[] =>
    onPress
      ? [
          {
            look,
            text,
            onPress: () => {
              onPress();
              onCloseButton();
            },
          },
        ]
      : [];

  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, position]}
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
    </Animated.View>
  );
}
