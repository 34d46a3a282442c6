/*
 * Asks in a sheet how the customer wants the product, with one tile for each entry of services. It
 * keeps no state: the caller decides when it is visible, and a press only hands the service to
 * onChoose.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BrandStrips } from '@/components/global/BrandStrips';
import { Sheet } from '@/components/global/Sheet';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { serviceDrawings } from './drawings';
import { type Service, services } from './serviceChoice';

/**
 * Choosing does not call onClose, so whoever handles onChoose also has to set visible to false.
 */
interface ServiceChoiceSheetProps {
  visible: boolean;
  onClose: () => void;
  onChoose: (service: Service) => void;
}

/** How the customer wants the product that they are about to add. */
export function ServiceChoiceSheet({ visible, onClose, onChoose }: ServiceChoiceSheetProps) {
  // Serves for the names only and is undefined until the parameters arrive. If pickup has the name
  // "Pide y retira", the tile shows it as written; if delivery has none, the translated
  // common.delivery appears in capitals.
  const availability = useAppParametersStore((state) => state.appParameters?.servicesAvailability);
  return (
    <Sheet
      visible={visible}
      name={t('productHomeModal.howDoYouWantYourOrder')}
      onClose={onClose}
      snapPoints={['50%']}
    >
      <View style={styles.content}>
        <BrandStrips />
        <Text style={styles.title} role="heading" {...recordable}>
          {t('productHomeModal.howDoYouWantYourOrder').toUpperCase()}
        </Text>
        <Text style={styles.description} {...recordable}>
          {t('productHomeModal.selectHowYouWantToReceiveYourOrder')}
        </Text>
        <View style={styles.choices}>
          {services.map((service) => {
            // The capital letter matters: JSX takes a lowercase tag for a built-in element.
            // Without onRed the drawing uses its colours for a light ground.
            const Drawing = serviceDrawings[service];
            return (
              <Touchable
                key={service}
                style={styles.choice}
                feedback="shrink"
                onPress={() => onChoose(service)}
              >
                <Drawing size={104} />
                <Text style={styles.name} {...recordable}>
                  {availability?.[service]?.name ?? t(`common.${service}`).toUpperCase()}
                </Text>
              </Touchable>
            );
          })}
        </View>
      </View>
    </Sheet>
  );
}

/**
 * The row of choices has to stretch, since content centres its children; only then can flex: 1
 * divide the full width equally between the tiles.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: $space.l },
  title: { ...$type.heading, marginTop: $space.l, textAlign: 'center', color: $palette.textBlack },
  description: { ...$type.body, marginTop: $space.s, textAlign: 'center', color: $palette.gray9 },
  choices: { flexDirection: 'row', alignSelf: 'stretch', gap: $space.m, marginTop: $space.xl },
  choice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: $space.m,
    paddingVertical: $space.xl,
    paddingHorizontal: $space.s,
    borderRadius: $radius.large,
    backgroundColor: $palette.gray1,
  },
  name: { ...$type.label, textAlign: 'center', color: $palette.textBlack },
});
