/*
 * Shows the long button, the button and the toast in their states, and the layers that open over a
 * page. Most pieces are drawn in place with fixed props. The dialog and the sheet open from
 * buttons and share one state, while the lower row of toast buttons goes through the toast library
 * and so needs the ToastHost that the gallery mounts.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import ToastFacility from 'react-native-toast-message';

import { Button } from '@/components/global/Button';
import { CustomModal } from '@/components/global/CustomModal';
import { Icon } from '@/components/global/Icon';
import { LongButton } from '@/components/global/LongButton';
import { Toast, type ToastProps } from '@/components/global/overlays/Toast';
import { Sheet } from '@/components/global/Sheet';
import { Tooltip } from '@/components/global/Tooltip';
import { t } from '@/i18n';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { Row, Section, Shown } from './Section';

/**
 * The Record type demands a text for every toast type, so a new type fails to compile until it
 * gets one here. The same table feeds the toasts drawn in place and the buttons that raise them.
 */
const toasts: Record<ToastProps['type'], string> = {
  success: t('success.shippingAddress.onCreate'),
  error: t('deepLinks.productNotFound'),
  info: t('common.deliveryInfo'),
  warning: t('errors.shoppingCart.onAdd'),
};

/**
 * Both layers stay mounted and are shown by their visible prop, so each of them can handle its own
 * opening and closing.
 */
function Layers() {
  // One value for both layers means that at most one is open: setting 'sheet' makes the dialog's
  // test false in the same render. Undefined means neither.
  const [open, setOpen] = useState<'dialog' | 'sheet'>();
  // Serves the onClose of both layers and the accept button in the dialog. It need not know which
  // one is open, as undefined closes either.
  const close = () => setOpen(undefined);
  const arrow = <Icon name="arrowRight" color={$palette.white} />;
  return (
    <Section title="Dialog, sheet, tooltip">
      <LongButton leftText="CustomModal" rightIcon={arrow} onPress={() => setOpen('dialog')} />
      <LongButton leftText="Sheet" rightIcon={arrow} onPress={() => setOpen('sheet')} />
      <View style={styles.tooltipPlace}>
        <Tooltip text={t('common.categoriesTooltip')} showTime={3_600_000} />
      </View>
      <CustomModal visible={open === 'dialog'} name={t('support.updateTitle')} onClose={close}>
        <View style={styles.dimmed}>
          <View style={styles.dialog}>
            <Text style={styles.title}>{t('support.updateTitle')}</Text>
            <Text style={styles.text}>{t('support.updateDescription')}</Text>
            <LongButton centerText={t('common.accept')} onPress={close} />
          </View>
        </View>
      </CustomModal>
      <Sheet visible={open === 'sheet'} name={t('support.updateTitle')} onClose={close}>
        <View style={styles.sheet}>
          <Text style={styles.title}>{t('support.updateTitle')}</Text>
          <Text style={styles.text}>{t('support.updateDescription')}</Text>
        </View>
      </Sheet>
    </Section>
  );
}

/**
 * Object.entries widens the keys to string, hence the cast back to a toast type for Toast. The
 * disabled and loading buttons are given no onPress, and neither are the plain ones: they are here
 * for their looks.
 */
export const Actions = () => (
  <>
    <Section title="LongButton">
      <LongButton leftText={t('common.goToPay')} rightText="$ 24.90" />
      <LongButton centerText={t('common.continue')} />
      <LongButton
        leftText={t('profile.newShippingAddressData')}
        rightIcon={<Icon name="plus" color={$palette.white} />}
      />
      <Shown as="disabled">
        <LongButton leftText={t('common.goToPay')} rightText="$ 24.90" disabled />
      </Shown>
      <Shown as="isLoading">
        <LongButton
          centerText={t('common.continue')}
          isLoading
          loadingText={t('loading.generalMessage')}
          disabled
        />
      </Shown>
    </Section>
    <Section title="Button">
      <Row>
        <Button>{t('common.accept')}</Button>
        <Button iconLeft={<Icon name="refresh" color={$palette.white} />}>{t('retry')}</Button>
        <Button viewStyle={styles.dark}>{t('common.tryAgain')}</Button>
        <Button disabled>{t('common.accept')}</Button>
        <Button isLoading loaderColor={$palette.white}>
          {t('common.accept')}
        </Button>
        <Button isLoading loadingText={t('loading.generalMessage')} loaderColor={$palette.white} />
      </Row>
    </Section>
    <Section title="Toast">
      {Object.entries(toasts).map(([type, text1]) => (
        <Toast key={type} type={type as ToastProps['type']} text1={text1} />
      ))}
      <Row>
        {Object.entries(toasts).map(([type, text1]) => (
          <Button key={type} viewStyle={styles.dark} onPress={() => ToastFacility.show({ type, text1 })}>
            {type}
          </Button>
        ))}
      </Row>
    </Section>
    <Layers />
  </>
);

/**
 * The dialog sits at the bottom because dimmed fills the modal and pushes its content to the end;
 * that is why just the top corners are rounded. The sheet's style sets nothing but a gap, since
 * its frame comes from Sheet itself.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: $palette.textBlack },
  tooltipPlace: { height: 72 },
  dimmed: { flex: 1, justifyContent: 'flex-end', backgroundColor: $palette.black1 },
  dialog: {
    gap: $space.l,
    padding: $space.xl,
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
  },
  sheet: { gap: $space.l },
  title: { ...$type.title, color: $palette.textBlack },
  text: { ...$type.body, color: $palette.textBlack },
});
