/*
 * Shows the buttons for delivery and pick-up on the home screen, or a placeholder until the app's
 * parameters are there. The row slides in from the right once the splash is over, and then the
 * parts of each button settle into their places. Both movements hang on two flags from
 * `useEntrance`, flipped by timers one after the other. A tap on a button hands its service to
 * `chooseService`, together with the way to the categories.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions } from 'react-native';

import { createMotion, cubicBezier, MovingView } from '@/components/global/Moving';
import { Touchable } from '@/components/global/Touchable';
import { navigationRef } from '@/navigation/navigationRef';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { launchTime } from '@/utils/launchTime';

import { serviceDrawings, Signal } from './drawings';
import { chooseService, type Service } from './serviceChoice';
import { ServicesPlaceholder } from './ServicesPlaceholder';

/** When the splash is over, in milliseconds from the start of the app. */
const splashTime = 2200;
/**
 * Used twice, as the length of the slide and as the wait before the buttons' parts settle. The two
 * must stay equal, or the parts would start before the row has arrived or lag behind it.
 */
const slideTime = 300;

/** The row waits beside the screen until the splash is over, then it comes in. */
function useEntrance() {
  const { width } = useWindowDimensions();
  const [isBeside, setIsBeside] = useState(true);
  const [isEntering, setIsEntering] = useState(true);

  useEffect(() => {
    // Counted from the launch, not from this mount. Mounted 500 ms after the launch, the row waits
    // 1700 ms and its parts 2000 ms; mounted after 2200 ms, the wait is 0 and the row slides in at
    // once.
    const rest = Math.max(0, launchTime + splashTime - Date.now());
    const timers = [
      setTimeout(() => setIsBeside(false), rest),
      setTimeout(() => setIsEntering(false), rest + slideTime),
    ];
    // A row that unmounts early takes both timers along, so neither sets state afterwards.
    return () => timers.forEach(clearTimeout);
  }, []);

  // One full window width to the right puts the row just outside the screen. The width is read at
  // each render, so it follows a change of the window.
  return { isEntering, position: { transform: [{ translateX: isBeside ? width : 0 }] } };
}

interface ServiceButtonProps {
  service: Service;
  label: string;
  disabled: boolean;
  isEntering: boolean;
}

/**
 * While `isEntering` is true, the signal has no size, the drawing is large and the label small,
 * the last two also raised. When the flag falls, these styles go and the parts move to their
 * normal places.
 */
function ServiceButton({ service, label, disabled, isEntering }: ServiceButtonProps) {
  // The touchable's own feedback is off, so this flag alone darkens the button under the finger.
  const [isPressed, setIsPressed] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  // The capital letter is needed: JSX takes a lower-case name for a built-in element.
  const Drawing = serviceDrawings[service];

  // Until `chooseService` has settled, a spinner stands in place of the signal and the button is
  // announced as busy. The navigation is passed along as a callback, so the screen changes only if
  // and when `chooseService` calls it.
  const order = async () => {
    setIsLeaving(true);
    await chooseService(service, () => navigationRef.navigate('CategoriesHome'));
    setIsLeaving(false);
  };

  return (
    <Touchable
      style={[styles.button, isPressed && styles.pressed]}
      feedback="none"
      disabled={disabled}
      aria-label={label}
      aria-busy={isLeaving}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      onPress={() => void order()}
    >
      <MovingView style={[styles.signal, motion.settling, isEntering && styles.unseen]}>
        {isLeaving ? <ActivityIndicator size="small" color={$palette.white} /> : <Signal service={service} />}
      </MovingView>
      <MovingView style={[styles.drawing, motion.settling, isEntering && styles.largeAndRaised]}>
        <Drawing onRed />
      </MovingView>
      <MovingView style={[motion.settling, isEntering && styles.smallAndRaised]}>
        <Text style={styles.label} numberOfLines={2} {...recordable}>
          {label}
        </Text>
      </MovingView>
    </Touchable>
  );
}

export interface ButtonsServicesProps {
  /**
   * Shown as it is given, while the label for pick-up is put in capitals here.
   */
  labelDelivery: string;
  /** For a country whose pick-up has no name of its own. */
  labelPickup: string;
  /**
   * Disables both buttons for as long as the address is loading.
   */
  isLoadingAddress: boolean;
}

/** Where every order begins. */
export function ButtonsServices({ labelDelivery, labelPickup, isLoadingAddress }: ButtonsServicesProps) {
  const parameters = useAppParametersStore((state) => state.appParameters);
  // Before the parameters arrive both are undefined, so only the placeholder is drawn. Afterwards
  // a service gets its button only when it is active.
  const { delivery, pickup } = parameters?.servicesAvailability ?? {};
  const { isEntering, position } = useEntrance();
  const shared = { disabled: isLoadingAddress, isEntering };
  return (
    <MovingView style={[styles.row, motion.sliding, position]}>
      {!parameters && <ServicesPlaceholder />}
      {delivery?.active && <ServiceButton service="delivery" label={labelDelivery} {...shared} />}
      {pickup?.active && (
        <ServiceButton service="pickup" label={(pickup.name ?? labelPickup).toUpperCase()} {...shared} />
      )}
    </MovingView>
  );
}

/**
 * The settling starts when the slide's 300 ms are over, so the whole entrance takes about 470 ms.
 */
const motion = createMotion({
  sliding: {
    transitionProperty: 'transform',
    transitionDuration: slideTime,
    // A little too far, and back.
    transitionTimingFunction: cubicBezier(0.34, 1.56, 0.64, 1),
  },
  settling: { transitionProperty: 'transform', transitionDuration: 170 },
});

/**
 * The row is at least as high as a button, so it keeps its 120 even with none in it. In the raised
 * styles the shift stands before the scale, so the label moves by its full 24 and not by half of
 * it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, minHeight: 120, marginHorizontal: $space.l, marginBottom: $space.l },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.xs,
    height: 120,
    borderWidth: 1,
    borderColor: $palette.red5,
    borderRadius: $radius.large,
    backgroundColor: $palette.red1,
    ...$shadow.floating,
  },
  pressed: { backgroundColor: $palette.red3 },
  signal: { height: 20, justifyContent: 'center' },
  /** In front of the label while both are on their way to their places. */
  drawing: { zIndex: 1 },
  unseen: { transform: [{ scale: 0 }] },
  largeAndRaised: { transform: [{ translateY: -12 }, { scale: 1.5 }] },
  smallAndRaised: { transform: [{ translateY: -24 }, { scale: 0.5 }] },
  label: { ...$type.captionLabel, textAlign: 'center', color: $palette.white },
});
