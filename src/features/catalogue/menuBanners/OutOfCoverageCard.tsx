/*
 * Draws a card for a place out of coverage, reports its appearance to both analytics utilities and
 * leads to where another place can be chosen. Whether the customer is anonymous decides which
 * screen that is.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { logBrazeOutOfCoverageCouponUtility, logOutOfCoverageUtility } from '@/analytics';
import { Picture } from '@/components/global/Picture';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { useAuthStore } from '@/stores/useAuthStore';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** Tells that nobody delivers to the chosen place, and offers another one. */
export function OutOfCoverageCard() {
  const navigation = useNavigation();
  // Decides where the press leads: an anonymous customer goes straight to the map, anybody else to
  // the screen that changes catalogue and address.
  const isAnonymous = useAuthStore((state) => state.isAnonymous);

  // The empty dependencies tie the reports to the mount: drawing the card again sends nothing,
  // while taking it away and showing it anew reports once more.
  useEffect(() => {
    logOutOfCoverageUtility();
    logBrazeOutOfCoverageCouponUtility();
  }, []);

  return (
    <View style={styles.card} role="status">
      <Picture name="outOfCoverage" width={56} />
      <View style={styles.texts}>
        <Text style={styles.title}>{t('errors.outOfCoverage.title').toUpperCase()}</Text>
        <Text style={styles.description} numberOfLines={2}>
          {t('errors.outOfCoverage.description')}
        </Text>
      </View>
      <Touchable
        drawnSize={$type.label.lineHeight}
        onPress={() => navigation.navigate(isAnonymous ? 'ChooseLocationMap' : 'ChangeCatalogueAndAddress')}
      >
        <Text style={styles.action}>{t('common.change')}</Text>
      </Touchable>
    </View>
  );
}

/**
 * Only the texts have flex, so they take the width that picture and action leave; a long
 * description wraps, and is cut after two lines, instead of pushing the action out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: $space.s,
    marginHorizontal: $space.s,
    padding: $space.m,
    borderRadius: $radius.large,
    backgroundColor: $palette.black2,
    ...$shadow.floating,
  },
  texts: { flex: 1 },
  title: { ...$type.label, color: $palette.white },
  description: { ...$type.caption, color: $palette.white },
  action: { ...$type.label, color: $palette.white, textDecorationLine: 'underline' },
});
