import { type Coordinates } from '@crunvo/records';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/global/Button';
import { t } from '@/i18n';
import { MapView } from '@/platform/places/map';
import { orDefaultCountry, useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $shadow, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { getRegionByCoordsUtility } from '@/utils/location';

import { CentrePin } from '../map/CentrePin';

export interface MapPreviewProps {
  /** Without one, the capital is shown. */
  point: Coordinates | undefined;
  disabled: boolean;
  onPressAdjust: () => void;
}

/** Where the address lies. The map itself stays as it is; another one opens to move the pin. */
export function MapPreview({ point, disabled, onPressAdjust }: MapPreviewProps) {
  const { code } = useCountriesStore(orDefaultCountry);
  // It begins anew at the point with which the customer comes back.
  const isInFront = useIsFocused();
  return (
    <View style={styles.frame}>
      {isInFront && (
        <>
          <MapView
            style={StyleSheet.absoluteFill}
            initialRegion={getRegionByCoordsUtility(point?.lat, point?.lng, code)}
            isTouchable={false}
          />
          {point && <CentrePin isLifted={false} />}
        </>
      )}
      <Button
        viewStyle={styles.adjust}
        textStyle={styles.adjustText}
        disabled={disabled}
        // Faded, it would let the map shine through.
        disabledStyle={null}
        onPress={onPressAdjust}
      >
        {t('profile.adjustLocation')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 152, overflow: 'hidden', backgroundColor: $palette.gray10 },
  adjust: {
    position: 'absolute',
    bottom: $space.s,
    alignSelf: 'center',
    minHeight: $touchSize,
    paddingVertical: $space.s,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
    ...$shadow.floating,
  },
  adjustText: { ...$type.smallLabel, color: $palette.textBlack },
});
