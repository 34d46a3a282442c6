/*
 * Switches between the two steps of deleting an account and the message that ends it, all inside
 * one route. The ending wins over isSure, so once the hook reports an outcome neither step is
 * drawn again. The hook does the deleting and the timed departure, while this component holds
 * which step is open and what the first one has collected. The header is rebuilt to match, because
 * its back button has to undo a step before it leaves the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logAttemptUnsubscribe } from '@/analytics';
import { MessagePage } from '@/components/global/MessagePage';
import { createMotion, MovingView } from '@/components/global/Moving';
import { Picture } from '@/components/global/Picture';
import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { t } from '@/i18n';
import { buildHeader } from '@/navigation/headers';

import { FirstStep } from './FirstStep';
import { SecondStep } from './SecondStep';
import { useDeleteAccount } from './useDeleteAccount';

const Farewell = () => (
  <MessagePage
    picture={<Picture name="mascotSad" />}
    title={t('profile.delete.deleteTitle').toUpperCase()}
    description={t('profile.delete.seeYou')}
  />
);

/** Comes up from below the screen. */
function Relief() {
  const { top } = useSafeAreaInsets();
  return (
    <MovingView style={[styles.panel, { paddingTop: top }, motion.comeUp]}>
      <MessagePage
        picture={<Picture name="mascotWaving" />}
        title={t('profile.delete.adviceTitle').toUpperCase()}
        description={t('profile.delete.retract')}
      />
    </MovingView>
  );
}

/** Two steps lead out of an account, and the second one back into it as well. */
export function DeleteAccount() {
  const navigation = useNavigation();
  const [isSure, setIsSure] = useState(false);
  // Kept here rather than in the first step, which is unmounted while the second is shown, so
  // going back finds the choice as it was.
  const [reason, setReason] = useState(1);
  const lastWords = useForm({ defaultValues: { text: '' } });
  const { ending, isDeleting, remove, keep } = useDeleteAccount();

  useLayoutEffect(() => {
    const goBack = () => (isSure ? setIsSure(false) : navigation.goBack());
    // While the deletion runs, the back button is given no handler. isSure is among the
    // dependencies because goBack closes over it: a stale one would leave the screen from the
    // second step.
    navigation.setOptions({
      headerShown: !ending,
      header: buildHeader({ onPressLeftButton: isDeleting ? undefined : goBack }),
    });
  }, [navigation, isSure, isDeleting, ending]);

  if (ending) return ending === 'deleted' ? <Farewell /> : <Relief />;
  if (isSure) return <SecondStep isDeleting={isDeleting} onDelete={remove} onKeep={keep} />;
  return (
    <FormProvider {...lastWords}>
      <FirstStep
        reason={reason}
        onChooseReason={setReason}
        onContinue={() => {
          setIsSure(true);
          logAttemptUnsubscribe();
        }}
      />
    </FormProvider>
  );
}

export const DeleteAccountScreen = () => (
  <ScreenTemplate scrollable={false}>
    <DeleteAccount />
  </ScreenTemplate>
);

/**
 * Only the start is given, so the panel moves from its own height below to its normal place, in a
 * quarter of a second.
 */
const motion = createMotion({
  comeUp: {
    animationName: { from: { transform: [{ translateY: '100%' }] } },
    animationDuration: 250,
    animationTimingFunction: 'linear',
  },
});

const styles = StyleSheet.create({ panel: { flex: 1 } });
