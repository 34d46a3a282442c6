/*
 * Draws a map that can't be touched, with a pin for the store and, if a customer's place is given,
 * one for that too. It fills its parent, which must therefore have a size.
 */
import { StyleSheet, View } from 'react-native';

import { type IconName } from '@/components/global/Icon';
import { getReach } from '@/components/global/overlays/covers';
import { t } from '@/i18n';
import { type MapRegion, MapView } from '@/platform/places/map';
import { $palette } from '@/styles/palette';

import { IconPin } from '../../../location/map/IconPin';
import { type RideMap } from './rideMap';

interface PlacesMapProps extends Pick<RideMap, 'store' | 'customer'> {
  region: MapRegion;
}

/**
 * The ids tell the pins apart: 1 is the customer, 2 the store. Only the pin with id 1 is active,
 * so a map with the store alone has no active pin.
 */
const drawPin = (id: number, icon: IconName, name: string, color: string) => ({
  id,
  name,
  isActive: id === 1,
  drawing: <IconPin icon={icon} color={color} />,
});

/** A picture of a map: the page around it can be scrolled, and pressed, as if it weren't there. */
export const PlacesMap = ({ region, store, customer }: PlacesMapProps) => (
  <View style={StyleSheet.absoluteFill} {...getReach(true)}>
    <MapView
      style={StyleSheet.absoluteFill}
      initialRegion={region}
      isTouchable={false}
      pins={[
        ...(customer
          ? [{ ...customer, ...drawPin(1, 'home', t('orderDetails.deliveryLocation'), $palette.black2) }]
          : []),
        { ...store, ...drawPin(2, 'burger', t('common.store'), $palette.red1) },
      ]}
    />
  </View>
);
