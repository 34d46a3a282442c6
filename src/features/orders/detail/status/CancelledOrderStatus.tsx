/*
 * Shows the end of an order that was cancelled: a large icon in a disc, the title and description
 * of the step, then a heading with an arrow that leads on to the details further down. It takes
 * finished texts and decides nothing itself.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CustomIcon } from '@/components/global/CustomIcon';
import { Icon } from '@/components/global/Icon';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { StatusText, statusStyles } from './StatusText';

/** The order won't come. What it was stands below. */
export const CancelledOrderStatus = ({ title, description }: { title: string; description: string }) => (
  <View style={statusStyles.column}>
    <CustomIcon icon={<Icon name="missing" size={72} color={$palette.red1} />} customStyles={styles.disc} />
    <StatusText
      title={title}
      description={description}
      titleStyle={styles.title}
      descriptionStyle={styles.description}
    />
    <Text style={styles.details} {...recordable}>
      {t('orderDetails.orderDetails')}
    </Text>
    <View style={styles.arrow}>
      <Icon name="left" />
    </View>
  </View>
);

/**
 * The title and description styles are laid over those of StatusText, so what they name wins
 * there. The arrow is the left icon turned a quarter counterclockwise, which makes it point down.
 */
const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 128,
    height: 128,
    marginTop: $space.l,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray1,
  },
  title: { ...$type.hero, lineHeight: 56, width: '100%' },
  description: $type.heading,
  details: { ...$type.label, marginVertical: $space.l, color: $palette.textBlack },
  arrow: { transform: [{ rotate: '-90deg' }] },
});
