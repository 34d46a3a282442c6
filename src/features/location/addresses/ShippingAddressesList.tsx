import { type Address } from '@crunvo/records';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import {
  AddressBillingItem,
  AddressBillingItemPlaceholder,
  getAddressBillingItemDataHelper,
} from '@/components/global/AddressBillingItem';
import { Button } from '@/components/global/Button';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

export const ShippingAddressListPlaceholder = () =>
  [0, 1, 2, 3].map((index) => <AddressBillingItemPlaceholder key={index} />);

export interface ShippingAddressesListProps {
  shippingAddressesList?: Address[];
  /** The rows are drawn as in the profile. */
  isProfile: boolean;
  /** The customer can edit and delete. */
  showMenu: boolean;
  chosenId?: number;
  onChoose?: (address: Address) => void;
  onEdit: (address: Address) => void;
  onDelete: (id: number) => void;
  /** Only where a choice has to be confirmed. */
  onConfirm?: () => void;
  isConfirming?: boolean;
}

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
      <Text style={styles.title} role="heading" {...recordable}>
        {t('profile.myShippingAddressTitle').toUpperCase()}
      </Text>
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
      <View style={styles.footer}>
        <Button
          viewStyle={styles.confirm}
          onPress={onConfirm}
          disabled={isConfirming || chosenId === undefined}
          isLoading={isConfirming}
        >
          {t('common.confirm')}
        </Button>
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: $space.edge, paddingTop: $space.xl },
  title: { ...$type.label, fontFamily: 'bold', marginBottom: $space.l, color: $palette.textGray },
  footer: { paddingVertical: $space.m, paddingHorizontal: $space.edge },
  confirm: { minHeight: 54, borderRadius: $radius.pill, backgroundColor: $palette.black2 },
});
