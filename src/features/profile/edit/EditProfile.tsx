/*
 * Lays out the edit screen: the personal data, the password section, the social accounts and the
 * way to delete the account, above a bar with cancel and save. The forms and the name of the
 * running task come from useEditProfile and are handed down, so the sections share one lock and
 * none of them saves by itself. Pressing save submits both forms through onPressSaveData, while
 * the social buttons start their own tasks through the same run.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { logStartUnsubscribe } from '@/analytics';
import { Button } from '@/components/global/Button';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { ChangePasswordForm } from './ChangePasswordForm';
import { SectionTitle } from './SectionTitle';
import { SocialNetworkButtons } from './SocialNetworkButtons';
import { useEditProfile } from './useEditProfile';
import { UserDataForm } from './UserDataForm';

/** Who the customer is, and how they sign in. */
export function EditProfile() {
  const { navigate, goBack } = useNavigation();
  const { userDataFormMethods, userPasswordFormMethods, running, run, onPressSaveData } = useEditProfile();

  // Any running task blocks the inputs, cancel and save, but the loader on save appears for 'save'
  // alone. While 'google' runs, for instance, the save button is disabled without a loader.
  const isActionInProgress = running !== undefined;
  const deleteAccount = () => {
    navigate('DeleteAccount');
    logStartUnsubscribe();
  };
  // The bar stands outside the ScrollView, so it stays in view while the sections scroll. With
  // keyboardShouldPersistTaps="handled" a button in the list reacts to the first tap even when the
  // keyboard is open. Where WITH_MAGIC_LINK hides the password section, its form still exists with
  // blank values, and changePassword sends nothing for blanks.
  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={styles.sections}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <UserDataForm userDataFormMethods={userDataFormMethods} isActionInProgress={isActionInProgress} />
        {!CONSTANTS.FEATURE_FLAGS.WITH_MAGIC_LINK && (
          <ChangePasswordForm
            userPasswordFormMethods={userPasswordFormMethods}
            isActionInProgress={isActionInProgress}
          />
        )}
        <SocialNetworkButtons running={running} run={run} />
        <View style={styles.account}>
          <SectionTitle>{t('profile.account')}</SectionTitle>
          <Button viewStyle={styles.delete} textStyle={styles.deleteText} onPress={deleteAccount}>
            {t('profile.delete.action')}
          </Button>
        </View>
      </ScrollView>
      <SafeAreaView edges={['bottom']} style={styles.bar}>
        <Button
          viewStyle={[styles.action, styles.cancel]}
          textStyle={styles.cancelText}
          disabled={isActionInProgress}
          onPress={goBack}
        >
          {t('common.cancel')}
        </Button>
        <Button
          viewStyle={[styles.action, styles.save]}
          disabledStyle={styles.disabledSave}
          loaderColor={$palette.white}
          isLoading={running === 'save'}
          disabled={isActionInProgress}
          onPress={onPressSaveData}
        >
          {t('profile.save')}
        </Button>
      </SafeAreaView>
    </View>
  );
}

/**
 * The template's own scrolling is turned off because EditProfile brings a ScrollView, and its bar
 * needs a page of fixed height to sit at the bottom.
 */
export const EditProfileScreen = () => (
  <ScreenTemplate scrollable={false}>
    <EditProfile />
  </ScreenTemplate>
);

/**
 * Both buttons of the bar take flex: 1 from action, so they share the width equally whatever their
 * texts are.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sections: { gap: $space.xxl, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  account: { gap: $space.m },
  delete: {
    minHeight: 54,
    borderWidth: 1,
    borderColor: $palette.red1,
    borderRadius: $radius.pill,
    backgroundColor: $palette.white,
  },
  deleteText: { color: $palette.red1 },
  bar: {
    flexDirection: 'row',
    gap: $space.m,
    paddingVertical: $space.m,
    paddingHorizontal: $space.edge,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
  action: { flex: 1, minHeight: 54, borderRadius: $radius.pill },
  cancel: { backgroundColor: $palette.gray1 },
  cancelText: { color: $palette.textBlack },
  save: { backgroundColor: $palette.red1 },
  disabledSave: { backgroundColor: $palette.gray3 },
});
