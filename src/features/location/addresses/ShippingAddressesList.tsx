/*
 * Draws saved addresses as rows under a heading, with an optional confirm button below the
 * scrolling part. It keeps no state: the chosen id comes in as a prop, and each tap goes out
 * through a callback. Which callbacks are given decides the behaviour: onChoose turns the rows
 * into a radio group, and onConfirm brings the button.
 */
import { type Address } from '@crunvo/records';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  AddressBillingItem,
  AddressBillingItemPlaceholder,
  getAddressBillingItemDataHelper,
} from '@/components/global/AddressBillingItem';
import { Button, type ButtonProps } from '@/components/global/Button';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/**
 * The bare array has no wrapper, so the rows take their layout from the parent that renders them.
 */
export const ShippingAddressListPlaceholder = () =>
  [0, 1, 2, 3].map((index) => <AddressBillingItemPlaceholder key={index} />);

export const ShippingAddressListTitle = () => (
  <Text style={styles.title} role="heading" {...recordable}>
    {t('profile.myShippingAddressTitle').toUpperCase()}
  </Text>
);

/** Stays in reach below the list, above the edge of the phone. */
function ConfirmButton({
  onPress,
  disabled,
  isLoading,
}: Pick<ButtonProps, 'onPress' | 'disabled' | 'isLoading'>) {
  const { bottom } = useSafeAreaInsets();
  // The larger of the two paddings counts, not their sum: with a bottom inset of 0 it is $space.l,
  // and an inset above that replaces it.
  return (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, $space.l) }]}>
      <Button
        viewStyle={styles.confirm}
        disabledStyle={isLoading ? styles.running : undefined}
        onPress={onPress}
        disabled={disabled}
        isLoading={isLoading}
      >
        {t('common.confirm')}
      </Button>
    </View>
  );
}

export interface ShippingAddressesListProps {
  shippingAddressesList?: Address[];
  /** The rows are drawn as in the profile. */
  isProfile: boolean;
  /** The customer can edit and delete. */
  showMenu: boolean;
  /**
   * When undefined, no row is marked and the confirm button, if there is one, stays disabled.
   */
  chosenId?: number;
  /**
   * Without it the rows get no press handler and their container no radiogroup role.
   */
  onChoose?: (address: Address) => void;
  onEdit: (address: Address) => void;
  onDelete: (id: number) => void;
  /** Only where a choice has to be confirmed. */
  onConfirm?: () => void;
  isConfirming?: boolean;
}

/**
 * isDefault is set after the helper's data is spread, so chosenId decides which row is marked,
 * whatever the helper returned. While isConfirming is true, the rows and the button are disabled,
 * so the choice can't change under a confirmation that is still being checked.
 */
export const ShippingAddressesList = ({
  shippingAddressesList = [],
  isProfile,
  showMenu,
  chosenId,
  onChoose,
  onEdit,
  onDelete,
  onConfirm,
  isConfirming = false,
}: ShippingAddressesListProps) => (
  <>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
      <ShippingAddressListTitle />
      <View role={onChoose && 'radiogroup'} aria-label={t('profile.myShippingAddressTitle')}>
        {shippingAddressesList.map((address) => (
          <AddressBillingItem
            key={address.id}
            data={{
              ...getAddressBillingItemDataHelper(address, isProfile),
              isDefault: address.id === chosenId,
            }}
            isProfile={isProfile}
            showMenu={showMenu}
            onPressItem={onChoose && (() => onChoose(address))}
            onPressEdit={() => onEdit(address)}
            onPressDelete={onDelete}
            disable={isConfirming}
          />
        ))}
      </View>
    </ScrollView>
    {onConfirm && (
      <ConfirmButton
        onPress={onConfirm}
        disabled={isConfirming || chosenId === undefined}
        isLoading={isConfirming}
      />
    )}
  </>
);

/**
 * The button is disabled both without a choice and while it confirms; running keeps it at full
 * opacity in the second case.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: $space.edge, paddingTop: $space.l },
  title: { ...$type.label, fontFamily: 'bold', marginBottom: $space.l, color: $palette.textGray },
  footer: { paddingTop: $space.m, paddingHorizontal: $space.edge },
  confirm: { minHeight: 54, borderRadius: $radius.pill, backgroundColor: $palette.black2 },
  running: { opacity: 1 },
});
