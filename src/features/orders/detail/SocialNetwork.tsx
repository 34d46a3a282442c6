/*
 * Draws a banner that opens the login modal wherever it is pressed; the provider marks on it are
 * no buttons of their own. The app parameters decide, through `getSocialMethods`, which marks are
 * offered, and the selected country decides the wording of the invitation.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ProviderMark } from '@/components/global/ProviderMark';
import { Touchable } from '@/components/global/Touchable';
import { ARGENTINA } from '@/config/countries';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { useLoginModal } from '../../account/signInSheet/LoginModalProvider';
import { getSocialMethods } from '../../account/signInSheet/socialMethods';

/**
 * Fixes the order on screen, whatever order the methods come in: google and apple offered are
 * drawn as apple, google. A provider that is not in this list gets no mark here, even when it is
 * offered.
 */
const marksInOrder = ['apple', 'facebook', 'google'] as const;

/** Invites whoever ordered without an account to have one next time. */
export function SocialNetwork() {
  const { showModal } = useLoginModal();
  // Also false while no country is selected, which gives the general invitation.
  const isInArgentina = useCountriesStore((state) => state.selectedCountry?.code === ARGENTINA.code);
  const enabled = useAppParametersStore((state) => state.appParameters?.enabledLoginProviders);
  // Reduced to the marks, since the banner needs nothing else of a method. If none is offered, the
  // banner still appears, with texts only.
  const offered = getSocialMethods(enabled).map(({ mark }) => mark);
  return (
    <Touchable style={styles.banner} onPress={showModal}>
      <View style={styles.texts}>
        <Text style={styles.title} {...recordable}>
          {t('orderDetails.buyFaster').toUpperCase()}
        </Text>
        <Text style={styles.invitation} {...recordable}>
          {t(isInArgentina ? 'AR.loginWithAccount' : 'profile.loginWithAccount')}
        </Text>
      </View>
      <View style={styles.marks}>
        {marksInOrder
          .filter((mark) => offered.includes(mark))
          .map((mark) => (
            <View key={mark} style={styles.mark}>
              <ProviderMark name={mark} size={20} />
            </View>
          ))}
      </View>
    </Touchable>
  );
}

/**
 * The marks have a fixed width, so the text does not shift with their number. Three of 34 take 102
 * of the 120, which leaves 18 for the two gaps.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.black2,
  },
  texts: { flex: 1 },
  title: { ...$type.label, fontFamily: 'bold', color: $palette.white },
  invitation: { ...$type.small, color: $palette.white },
  marks: { flexDirection: 'row', justifyContent: 'flex-end', gap: $space.s, width: 120 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray2,
  },
});
