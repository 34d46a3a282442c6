/*
 * Builds the header of a screen as three columns, the way back, the title and an action at the
 * right, inside a frame that gives background and height. It keeps no state: the props decide what
 * is drawn, and presses go straight to the caller's handlers. With the location line shown, title
 * and line together become one button. A reminder can be added, which is a tooltip with its own
 * look.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Icon } from '../Icon';
import { LightStatusBar } from '../LightStatusBar';
import { Tooltip } from '../Tooltip';
import { Touchable } from '../Touchable';
import { HeaderFrame, type HeaderFrameProps } from './HeaderFrame';
import { LocationLine } from './LocationLine';

/** A long title is set smaller, so that it can be read whole on a narrow phone. */
const fitTitle = ({ length }: string) => $type.heading.fontSize * Math.max(0.62, Math.min(1, 24 / length));

export interface HeaderScreenProps extends HeaderFrameProps {
  /** Shown in capitals. */
  primaryTitle: string;
  /** The way back is there only with this. */
  onPressLeftButton?: () => void;
  /**
   * Without it the right column is empty but keeps its width.
   */
  onPressRightButton?: () => void;
  /**
   * Shows only together with `onPressRightButton`.
   */
  rightImage?: ReactNode;
  /** What the right button does, when it doesn't close. */
  rightLabel?: string;
  /**
   * Blocks the title button and the right button and takes the arrow off the location line; the
   * way back still answers.
   */
  disabled?: boolean;
  /** Adds a line with the chosen restaurant or address, and makes the title a button. */
  showLocation?: boolean;
  /**
   * Used only with `showLocation`, as the title is a plain view otherwise.
   */
  onPressTitleButton?: () => void;
  showDeliveryIcon?: boolean;
  /** Tells that restaurant and time of a pick-up order can still be changed. */
  showReminder?: boolean;
  /** How far below the header the reminder begins: what the customer needs may stand there. */
  reminderDistance?: number;
  /**
   * Handed on to the tooltip. The header doesn't note that the reminder has gone: `showReminder`
   * stays as the caller set it.
   */
  onReminderGone?: () => void;
}

interface ReminderProps {
  /**
   * Put into the message as the name of the restaurant, in capitals already, as the header passes
   * the title it draws.
   */
  title: string;
  distance: number;
  onGone?: () => void;
}

/**
 * The margin adds the caller's distance to a fixed gap: a distance of 40 gives 40 + `$space.s`.
 */
const Reminder = ({ title, distance, onGone }: ReminderProps) => (
  <Tooltip
    text={t('headerScreen.pickupNotificationReminder', { storeName: title })}
    showTime={5000}
    onGone={onGone}
    leftIcon={<Icon name="store" size={20} color={$palette.white} />}
    tailTooltipComponent={<View style={styles.pointer} />}
    customContainerStyle={[styles.reminder, { marginTop: distance + $space.s }]}
    customContentStyle={styles.reminderBubble}
    customTextStyle={styles.reminderText}
  />
);

/**
 * The default label belongs to the default cross. Whoever passes another `rightImage` also needs
 * `rightLabel`, or a screen reader still announces that the button closes.
 */
export function HeaderScreen({
  primaryTitle,
  onPressLeftButton,
  onPressRightButton,
  rightImage = <Icon name="close" color={$palette.black2} />,
  rightLabel = t('spoken.close'),
  disabled = false,
  showLocation = false,
  onPressTitleButton,
  showDeliveryIcon = false,
  showReminder = false,
  reminderDistance = 0,
  onReminderGone,
  styleMode = 'light',
  isModal = false,
}: HeaderScreenProps) {
  const color = styleMode === 'dark' ? $palette.white : $palette.black2;
  // Capitals are made before the size is worked out, because they can be longer: "Straße" has 6
  // letters, "STRASSE" has 7.
  const title = primaryTitle.toUpperCase();

  // Up to 24 characters keep the full heading size, 30 get 24 / 30 = 0.8 of it, and from 39 on the
  // factor rests at 0.62. An empty title draws no text, so its length of 0 is never divided by.
  const titleBlock = (
    <>
      <View style={styles.titleLine}>
        {showDeliveryIcon && <Icon name="delivery" color={color} />}
        {title ? (
          <Text
            style={[styles.title, { color, fontSize: fitTitle(title) }]}
            role="heading"
            numberOfLines={1}
            adjustsFontSizeToFit
            {...recordable}
          >
            {title}
          </Text>
        ) : null}
      </View>
      {showLocation && <LocationLine color={color} canChange={!disabled} />}
    </>
  );

  // Both side columns are drawn even when empty, so the title stays in the middle whichever
  // buttons are there.
  return (
    <HeaderFrame styleMode={styleMode} isModal={isModal}>
      {styleMode === 'dark' && <LightStatusBar />}
      <View style={styles.side}>
        {onPressLeftButton && (
          <Touchable hitSlop={15} onPress={onPressLeftButton} aria-label={t('common.goBack')}>
            <Icon name="left" color={color} />
          </Touchable>
        )}
      </View>
      {showLocation ? (
        <Touchable style={styles.centre} disabled={disabled} onPress={onPressTitleButton}>
          {titleBlock}
        </Touchable>
      ) : (
        <View style={styles.centre}>{titleBlock}</View>
      )}
      <View style={[styles.side, styles.right]}>
        {onPressRightButton && (
          <Touchable hitSlop={15} disabled={disabled} onPress={onPressRightButton} aria-label={rightLabel}>
            {rightImage}
          </Touchable>
        )}
      </View>
      {showReminder && <Reminder title={title} distance={reminderDistance} onGone={onReminderGone} />}
    </HeaderFrame>
  );
}

/**
 * The column widths add up to 100%, so a change to one needs a change to the others. `pointer` has
 * no content: its borders alone make a triangle 16 wide and 8 high that points down, in the colour
 * of the bubble it belongs to.
 */
const styles = StyleSheet.create({
  side: { width: '10%', alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  centre: { width: '80%', alignItems: 'center' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: $space.s, maxWidth: '100%' },
  title: { ...$type.heading, flexShrink: 1, textAlign: 'center' },
  reminder: { top: '100%', alignSelf: 'center', left: $space.l, right: $space.l },
  reminderBubble: { backgroundColor: $palette.black2 },
  reminderText: { textAlign: 'left' },
  pointer: {
    alignSelf: 'center',
    borderTopWidth: 8,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: $palette.black2,
  },
});
