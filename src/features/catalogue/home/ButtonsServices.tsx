import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Touchable } from '@/components/global/Touchable';
import { navigationRef } from '@/navigation/navigationRef';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { serviceDrawings, Signal } from './drawings';
import { chooseService, type Service } from './serviceChoice';
import { ServicesPlaceholder } from './ServicesPlaceholder';

/** The row waits beside the screen until the splash is over, then it comes in. */
function useEntrance() {
  const { width } = useWindowDimensions();
  const [isEntering, setIsEntering] = useState(true);
  const shift = useSharedValue(width);

  useEffect(() => {
    const slide = withTiming(0, { easing: Easing.out(Easing.back()) }, (isAtRest) => {
      if (isAtRest) scheduleOnRN(setIsEntering, false);
    });
    shift.set(withDelay(2200, slide));
  }, [shift]);

  const position = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  return { isEntering, position };
}

interface ServiceButtonProps {
  service: Service;
  label: string;
  disabled: boolean;
  isEntering: boolean;
}

function ServiceButton({ service, label, disabled, isEntering }: ServiceButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const Drawing = serviceDrawings[service];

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
      <Animated.View style={[styles.signal, settling, isEntering && styles.unseen]}>
        {isLeaving ? <ActivityIndicator size="small" color={$palette.white} /> : <Signal service={service} />}
      </Animated.View>
      <Animated.View style={[styles.drawing, settling, isEntering && styles.largeAndRaised]}>
        <Drawing onRed />
      </Animated.View>
      <Animated.View style={[settling, isEntering && styles.smallAndRaised]}>
        <Text style={styles.label} numberOfLines={2} {...recordable}>
          {label}
        </Text>
      </Animated.View>
    </Touchable>
  );
}

export interface ButtonsServicesProps {
  labelDelivery: string;
  /** For a country whose pick-up has no name of its own. */
  labelPickup: string;
  isLoadingAddress: boolean;
}

/** Where every order begins. */
export function ButtonsServices({ labelDelivery, labelPickup, isLoadingAddress }: ButtonsServicesProps) {
  const parameters = useAppParametersStore((state) => state.appParameters);
  const { delivery, pickup } = parameters?.servicesAvailability ?? {};
  const { isEntering, position } = useEntrance();
  const shared = { disabled: isLoadingAddress, isEntering };
  return (
    <Animated.View style={[styles.row, position]}>
      {!parameters && <ServicesPlaceholder />}
      {delivery?.active && <ServiceButton service="delivery" label={labelDelivery} {...shared} />}
      {pickup?.active && (
        <ServiceButton service="pickup" label={(pickup.name ?? labelPickup).toUpperCase()} {...shared} />
      )}
    </Animated.View>
  );
}

const settling = { transitionProperty: 'transform', transitionDuration: 170 } as const;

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
