/*
 * Shows the sheet with the ways to sign in: a button for each social method on offer, then one for
 * e-mail. The app parameters decide which methods appear, and the chosen one goes to
 * useSocialSignIn, whereas e-mail leads to another screen. Either way the sheet is asked to close
 * first. Whether it is visible is up to its owner; nothing is kept here.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { logSignInAttempt } from '@/analytics';
import { BrandStrips } from '@/components/global/BrandStrips';
import { Button } from '@/components/global/Button';
import { CustomIcon } from '@/components/global/CustomIcon';
import { Icon } from '@/components/global/Icon';
import { Picture } from '@/components/global/Picture';
import { ProviderMark } from '@/components/global/ProviderMark';
import { Sheet } from '@/components/global/Sheet';
import { CONSTANTS } from '@/config/constants';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { getSocialMethods, type SocialMethod } from './socialMethods';
import { useSocialSignIn } from './useSocialSignIn';

export interface LoginBottomSheetProps {
  /**
   * LoginModalProvider turns this to false but keeps the component mounted, so a sign-in begun
   * here goes on with its hooks in place.
   */
  visible: boolean;
  /**
   * Only a request: the sheet stays open until the owner changes visible.
   */
  onClose: () => void;
}

/**
 * The mark picks the button's own style, its icon and the two exceptions. Google's button is
 * white, so darkText comes after buttonText and overrides its white; Facebook's mark gets a ring
 * around it.
 */
const SocialButton = ({ method, onPress }: { method: SocialMethod; onPress: () => void }) => (
  <Button
    viewStyle={[styles.button, styles[method.mark]]}
    textStyle={[styles.buttonText, method.mark === 'google' && styles.darkText]}
    iconLeft={
      <View style={method.mark === 'facebook' && styles.disc}>
        <ProviderMark name={method.mark} color={$palette.white} />
      </View>
    }
    onPress={onPress}
  >
    {t(method.text)}
  </Button>
);

/** The ways into an account: through Google, Facebook or Apple, where the country offers them, or by e-mail. */
export function LoginBottomSheet({ visible, onClose }: LoginBottomSheetProps) {
  const { navigate } = useNavigation();
  // Undefined until the parameters are there. getSocialMethods then falls back to an object
  // without flags and gives an empty list, which leaves e-mail as the one way in.
  const enabled = useAppParametersStore((state) => state.appParameters?.enabledLoginProviders);
  const signIn = useSocialSignIn();

  const handleEmailLogin = () => {
    // Logged here because this way doesn't pass through useSocialSignIn, which logs the attempt
    // for the other buttons.
    logSignInAttempt('Email');
    onClose();
    // The flag decides which screen the customer lands on; the rest of the way by e-mail is the
    // same for both.
    navigate(CONSTANTS.FEATURE_FLAGS.WITH_MAGIC_LINK ? 'LoginTypeVerification' : 'LoginRegistration');
  };

  return (
    <Sheet
      visible={visible}
      name={t('profile.loginModalTitle')}
      onClose={onClose}
      snapPoints={[150, 460, 640]}
      opensAt={2}
    >
      <View style={styles.content}>
        <BrandStrips />
        <CustomIcon icon={<Picture name="mascotWaving" width={156} />} customStyles={styles.picture} />
        <Text style={styles.title} role="heading" {...recordable}>
          {t('profile.loginModalTitle').toUpperCase()}
        </Text>
        {getSocialMethods(enabled).map((method) => (
          <SocialButton
            key={method.name}
            method={method}
            onPress={() => {
              // signIn puts up the global loading state and shows its own error, so neither needs
              // the sheet, and it can go first.
              onClose();
              signIn(method);
            }}
          />
        ))}
        <View style={styles.divider} />
        <Text style={styles.or} {...recordable}>
          {t('profile.orLogin')}
        </Text>
        <Button
          viewStyle={[styles.button, styles.email]}
          textStyle={styles.darkText}
          iconLeft={<Icon name="email" />}
          onPress={handleEmailLogin}
        >
          {t('profile.emailLogin')}
        </Button>
      </View>
    </Sheet>
  );
}

/**
 * The keys google, facebook and apple have to match the marks in socialMethods, because
 * SocialButton looks its style up by mark. A new method needs an entry here as well.
 */
const styles = StyleSheet.create({
  content: { gap: $space.m, paddingTop: $space.s },
  picture: { alignSelf: 'center' },
  title: {
    ...$type.title,
    marginBottom: $space.m,
    textAlign: 'center',
    color: $palette.textBlack,
  },
  button: { minHeight: 54, borderRadius: $radius.pill },
  buttonText: { color: $palette.white },
  darkText: { color: $palette.textBlack },
  google: { borderWidth: 1, borderColor: $palette.textBlack, backgroundColor: $palette.white },
  facebook: { backgroundColor: $palette.facebookPrimary },
  /** The mark has the colour of its button. */
  disc: { borderWidth: 1, borderRadius: $radius.pill, borderColor: $palette.white },
  apple: { backgroundColor: $palette.textBlack },
  divider: { height: 2, marginTop: $space.m, backgroundColor: $palette.gray2 },
  or: { ...$type.small, textAlign: 'center', color: $palette.gray3 },
  email: { backgroundColor: $palette.white },
});
