/*
 * Shows the wallet in a sheet where one benefit can be chosen and then put into the cart. A tap on
 * a ticket is logged and changes the local selection; the cart is touched only when the footer
 * button calls `applyBenefit`. The selection also follows the benefit that the cart holds, whoever
 * changed it.
 */
import { type Benefit } from '@crunvo/records';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import {
  logBrazeSelectDigitalCouponWallet,
  logBrazeViewStoreCouponsUtility,
  logSelectDigitalCouponWallet,
} from '@/analytics';
import { LongButton } from '@/components/global/LongButton';
import { Picture } from '@/components/global/Picture';
import { Sheet } from '@/components/global/Sheet';
import { SheetTitle } from '@/components/global/Sheet/SheetTitle';
import { useOneAtATime } from '@/components/global/useOneAtATime';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

import { BenefitItem } from './BenefitItem';
import { useApplyBenefit } from './useApplyBenefit';

interface BenefitsWalletModalProps {
  visible: boolean;
  benefits: Benefit[];
  onClose: () => void;
}

/** The benefit that is going to be applied. It follows the cart's own, and outlives its removal. */
function useSelectedBenefit(applied: Benefit | undefined) {
  const [selectedId, setSelectedId] = useState(applied?.benefitId);
  // Remembers which applied benefit was last taken over, so that a choice of the customer is not
  // overwritten on each render. With A applied and B tapped, this is still A, nothing differs, and
  // B stays selected.
  const [followedId, setFollowedId] = useState(selectedId);
  // Setting state while rendering makes React render again at once, and the comparison stops it
  // from looping. If the cart goes from A to B, both ids become B and the next pass finds no
  // difference. If B is then removed, only the followed id is cleared and B stays selected, ready
  // to be applied again.
  if (applied && applied.benefitId !== followedId) setSelectedId(applied.benefitId);
  if (applied?.benefitId !== followedId) setFollowedId(applied?.benefitId);
  return [selectedId, setSelectedId] as const;
}

/** The customer's wallet: one of its benefits can be put into the cart. */
export function BenefitsWalletModal({ visible, benefits, onClose }: BenefitsWalletModalProps) {
  const navigation = useNavigation();
  const workflow = useCataloguesStore((state) => state.selectedCatalogue.name);
  const isCartBusy = useShoppingCartStore((state) => state.isLoading);
  const { applyBenefit, benefitApplied } = useApplyBenefit();
  const { running, run } = useOneAtATime<'application'>();
  const [selectedId, setSelectedId] = useSelectedBenefit(benefitApplied);
  // A selected id that is not in `benefits` gives undefined, which disables the button.
  const selected = benefits.find(({ benefitId }) => benefitId === selectedId);

  // An effect event, so that the empty dependency list below is enough: the view is logged on
  // mount, and only if the screen has the focus.
  const logView = useEffectEvent(() => {
    if (navigation.isFocused()) logBrazeViewStoreCouponsUtility('BenefitsWallet');
  });
  useEffect(() => logView(), []);

  // Letting go of a benefit comes through here too, so both logs can receive undefined.
  const select = (benefit?: Benefit) => {
    logBrazeSelectDigitalCouponWallet(workflow, benefit);
    logSelectDigitalCouponWallet(workflow, benefit);
    setSelectedId(benefit?.benefitId);
  };

  const title = t('walletCoupons.title');
  // `onClose` is handed to `applyBenefit` and not called here, so a tap on the button does not
  // close the sheet by itself.
  return (
    <Sheet
      visible={visible}
      name={title}
      onClose={onClose}
      snapPoints={['70%']}
      footer={
        <LongButton
          centerText={t('coupons.apply')}
          isLoading={running !== undefined}
          loadingText={t('coupons.applying')}
          disabled={!selected || running !== undefined || isCartBusy}
          onPress={() => selected && run('application', () => applyBenefit(onClose, selected))}
        />
      }
    >
      <SheetTitle>{title}</SheetTitle>
      {benefits.length > 0 ? (
        <View style={styles.list} role="radiogroup" aria-label={title}>
          {benefits.map((benefit) => (
            <BenefitItem
              key={benefit.benefitId}
              benefit={benefit}
              isSelected={benefit === selected}
              setSelectedBenefit={select}
            />
          ))}
        </View>
      ) : (
        <View style={styles.empty}>
          <Picture name="emptyWallet" width={200} />
          <Text style={styles.emptyTitle} {...recordable}>
            {t('coupons.emptyTitle').toUpperCase()}
          </Text>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { gap: $space.m, paddingTop: $space.l },
  empty: { alignItems: 'center', gap: $space.l, paddingTop: $space.xxl },
  emptyTitle: { ...$type.subheading, maxWidth: 260, textAlign: 'center', color: $palette.textBlack },
});
