/*
 * Asks for consent in a dialog above the app. A flag in the global store calls for it, and the
 * notice in the app parameters supplies its title and text. The form inside saves through
 * useTermsForm. Reading a document is a round trip: the dialog goes, the web view opens, and its
 * closing sets the flag again if the customer is still the same.
 */
import { FormProvider } from 'react-hook-form';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CustomModal } from '@/components/global/CustomModal';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { Touchable } from '@/components/global/Touchable';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { navigationRef } from '@/navigation/navigationRef';
import { recordable } from '@/platform/usageMarks';
import { useCustomer } from '@/services/useCustomer';
import { useAppParametersStore } from '@/stores/useAppParametersStore';
import { rememberCustomer } from '@/stores/useAuthStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Consents } from '../consents/Consents';
import { useTermsForm } from './useTermsForm';

/**
 * Taken from the store once, outside React, so that openDocument can use it as a plain function
 * without a hook.
 */
const { setShowTermsAndConditionModal } = useGlobalStore.getState();

/** Makes room for a document, and comes back when the same customer closes it. */
function openDocument(url: string): void {
  // Has to come before the navigation: it notes who is here now, and the function it returns is
  // asked only when the document closes.
  const isStillHere = rememberCustomer();
  // The dialog lies over the screens, so a document opened beneath it couldn't be read.
  setShowTermsAndConditionModal(false);
  navigationRef.navigate('DocumentWebView', {
    url,
    onUnmount: () => {
      // If the customer has changed while the document was open, the flag stays false and the next
      // one isn't shown a dialog they didn't leave.
      if (isStillHere()) setShowTermsAndConditionModal(true);
    },
  });
}

/**
 * Undefined as long as any part of the path is missing. The dialog uses that to stay away, the
 * form to fall back to an empty object.
 */
const useNotice = () => useAppParametersStore((state) => state.appParameters?.legalTerms?.modal);

/** Begins anew each time the dialog opens. */
function TermsAndConditionForm() {
  // The title gets a default because toUpperCase is called on it below; a missing description is
  // simply skipped when the texts are drawn.
  const { title = '', description1, description2 } = useNotice() ?? {};
  // isSaving disables the close button along with the submit button, so the dialog can't be closed
  // there in the middle of a save.
  const { form, isSaving, submit } = useTermsForm();
  // The insets pad the dark area rather than the card, so the background reaches the screen's
  // edges while the card keeps clear of them.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.dark, { paddingTop: top, paddingBottom: bottom }]}>
      {/* Where the keyboard begins, before the way out. */}
      <View style={styles.card} tabIndex={-1}>
        <View style={styles.header}>
          <Text style={styles.title} role="heading" {...recordable}>
            {title.toUpperCase()}
          </Text>
          <Touchable
            style={styles.close}
            drawnSize={24}
            disabled={isSaving}
            aria-label={t('spoken.close')}
            onPress={() => setShowTermsAndConditionModal(false)}
          >
            <Icon name="close" />
          </Touchable>
        </View>
        <FormProvider {...form}>
          <ScrollView contentContainerStyle={styles.body} alwaysBounceVertical={false}>
            {[description1, description2].map(
              (description) =>
                description && (
                  <Text key={description} style={styles.text} {...recordable}>
                    {description}
                  </Text>
                ),
            )}
            <Consents seeMoreActive deUnaUrl={settings.DE_UNA_LEGAL_URL} openDocument={openDocument} />
            <LongButton
              centerText={t('common.continue')}
              onPress={submit}
              disabled={isSaving}
              isLoading={isSaving}
            />
          </ScrollView>
        </FormProvider>
      </View>
    </View>
  );
}

/** Asks registered customers to agree to what has changed, over whatever they are doing. */
export function TermsAndConditionsModal() {
  // The flag alone isn't enough. If it is set before the parameters have arrived, notice is
  // undefined and nothing shows; the dialog appears in the render where flag, registration and
  // notice are all there.
  const isWanted = useGlobalStore((state) => state.showTermsAndConditionModal);
  const { isRegistered } = useCustomer();
  const notice = useNotice();
  return (
    <CustomModal
      visible={isWanted && isRegistered && notice !== undefined}
      name={notice?.title ?? ''}
      animation="fade"
    >
      <TermsAndConditionForm />
    </CustomModal>
  );
}

/**
 * The card takes the full width up to 480, so in a window 1000 wide it stands centred with dark on
 * both sides. From 85% of the height on it stops growing, and the body scrolls under a header that
 * stays.
 */
const styles = StyleSheet.create({
  dark: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: $space.l,
    backgroundColor: $palette.darkOpacity3,
  },
  card: {
    width: '100%',
    maxWidth: 480,
    maxHeight: '85%',
    borderRadius: $radius.large,
    backgroundColor: $palette.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingTop: $space.xl,
    paddingBottom: $space.m,
    paddingHorizontal: $space.edge,
  },
  // As wide as the button beside it, so that the title stands in the middle.
  title: { ...$type.heading, flex: 1, marginLeft: 24, textAlign: 'center', color: $palette.textBlack },
  close: { width: 24 },
  body: { gap: $space.l, paddingBottom: $space.xl, paddingHorizontal: $space.edge },
  text: { ...$type.body, color: $palette.textBlack },
});
