/*
 * Offers the restaurant's proposed tips as pills, with one more pill for an amount of the
 * customer's own. `useTips` holds the choice and says whether to ask at all, while the form and
 * the sheet serve only the typed amount. A proposed tip is set at once; a typed one is set when
 * the sheet confirms it. Together the pills act as one radio group.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/global/Icon';
import { Pill } from '@/components/global/Pill';
import { Touchable } from '@/components/global/Touchable';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { $radius, $space, $touchSize } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';
import { currencyFormatUtility } from '@/utils/money';

import { Section } from '../Section';
import { type TipForm, TipSheet } from './TipSheet';
import { useTips } from './useTips';

interface TipsProps {
  tipFormMethods: TipForm;
  /** Undefined until a way to pay is chosen. */
  isCard: boolean | undefined;
}

/** Leads to another amount, and shows it. */
function CustomPill({ amount, onPress }: { amount: number | undefined; onPress: () => void }) {
  // Undefined means that another pill is chosen or none is, so a typed 0 still counts as chosen
  // here.
  const isChosen = amount !== undefined;
  // The icon and text take this colour in both states; the border takes it only when chosen and is
  // gray otherwise.
  const color = isChosen ? $palette.red1 : $palette.black;
  return (
    <Touchable
      feedback="shrink"
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.custom, { borderColor: isChosen ? color : $palette.gray5 }]}
    >
      <Icon name="edit" size={16} color={color} />
      <Text style={[styles.customText, { color }]} {...recordable}>
        {isChosen ? currencyFormatUtility({ number: amount, noDecimalZero: true }) : t('common.edit')}
      </Text>
    </Touchable>
  );
}

/** What the customer leaves for whoever brings the order. */
export function Tips({ tipFormMethods, isCard }: TipsProps) {
  const { isAsked, amounts, tipAmount, isCustom, pick, enter } = useTips(isCard);
  const [isOpen, setIsOpen] = useState(false);
  // Covers undefined as well as false, so nothing shows until the answer is known. It has to stand
  // below the hooks, which must run in the same order on each render.
  if (!isAsked) return null;
  return (
    <Section title={t('tip.title')}>
      <Text style={styles.description} {...recordable}>
        {t('tip.description')}
      </Text>
      <View style={styles.pills} role="radiogroup" aria-label={t('tip.title')}>
        {amounts.map((amount) => (
          <Pill
            key={amount}
            text={currencyFormatUtility({ number: amount })}
            isSelected={!isCustom && amount === tipAmount}
            onPress={() => {
              // The form is reset along with the pick, so the sheet doesn't open next time with an
              // amount that no longer applies.
              pick(amount);
              tipFormMethods.reset();
            }}
          />
        ))}
        <CustomPill
          amount={isCustom ? tipAmount : undefined}
          onPress={() => {
            // Drops the error of an earlier attempt but leaves the typed amount, so the customer
            // can go on from it.
            tipFormMethods.clearErrors();
            setIsOpen(true);
          }}
        />
      </View>
      <TipSheet
        isOpen={isOpen}
        tipFormMethods={tipFormMethods}
        onClose={() => setIsOpen(false)}
        onConfirm={enter}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  description: { ...$type.small, color: $palette.gray9 },
  custom: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: $space.s,
    minHeight: $touchSize,
    paddingHorizontal: $space.l,
    borderWidth: 1,
    borderRadius: $radius.pill,
  },
  customText: $type.smallLabel,
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: $space.s },
});
