/*
 * Tells a company how to get its invoice: the address to write to and the details to put in the
 * message. Both come from tables keyed by country code, and the selected country picks the entry.
 * The tables are typed as complete records, so a code added to `CountryCode` fails the type check
 * until each table has an entry for it. Nothing is sent from here; the customer writes the message
 * elsewhere.
 */
import { type CountryCode } from '@crunvo/records';
import { StyleSheet, Text, View } from 'react-native';

import { ScreenTemplate } from '@/components/global/ScreenTemplate';
import { CHILE } from '@/config/countries';
import { settings } from '@/config/settings';
import { t } from '@/i18n';
import { recordable } from '@/platform/usageMarks';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { $radius, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';
import { $type } from '@/styles/type';

/** What a company has to write, in the words of its country's tax office. */
const companiesBilling: Record<CountryCode, string[]> = {
  CL: [
    'Razón social',
    'Rut',
    'Dirección',
    'Teléfonos',
    'Adjuntar copia de la boleta',
    'Fecha de su compra si la conoce',
  ],
  CO: [],
  AR: [],
  EC: [],
  VE: [],
};

/** Where it writes to. */
const billingEmails: Record<CountryCode, string> = {
  CL: settings.CUSTOMER_SERVICE_EMAIL_CL,
  CO: settings.CUSTOMER_SERVICE_EMAIL_CO,
  EC: settings.CUSTOMER_SERVICE_EMAIL_EC,
  AR: '',
  VE: '',
};

/** How a company gets its invoice. */
export function BillingForCompanies() {
  // Until a country is selected its code is undefined, and Chile's stands in. Both lookups below
  // therefore have a code to go by.
  const code = useCountriesStore((state) => state.selectedCountry?.code) ?? CHILE.code;
  // The address is selectable, so that it can be copied into a mail. Each detail serves as its own
  // React key, so the texts within one country must differ from each other.
  return (
    <View style={styles.page}>
      <Text style={styles.title} {...recordable}>
        {t('billingInfo.nextSteps')}
      </Text>
      <View style={styles.step}>
        <Text style={styles.text} {...recordable}>
          {t('billingInfo.sendEmailTo')}
        </Text>
        <Text style={styles.email} selectable {...recordable}>
          {billingEmails[code]}
        </Text>
      </View>
      <View style={styles.step}>
        <Text style={styles.text} {...recordable}>
          {t('billingInfo.nextData')}
        </Text>
        {companiesBilling[code].map((item) => (
          <Text key={item} style={styles.item} {...recordable}>
            {`· ${item}`}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * The content is exported apart from this frame, so it can also be shown inside another screen.
 */
export const BillingForCompaniesScreen = () => (
  <ScreenTemplate>
    <BillingForCompanies />
  </ScreenTemplate>
);

/**
 * The colours come after the spread type styles, so they win over a colour that such a style might
 * bring. Both steps share one panel style and look alike.
 */
const styles = StyleSheet.create({
  page: { gap: $space.xl, paddingVertical: $space.l, paddingHorizontal: $space.edge },
  title: { ...$type.title, color: $palette.textBlack },
  step: { gap: $space.s, padding: $space.l, borderRadius: $radius.medium, backgroundColor: $palette.gray1 },
  text: { ...$type.body, color: $palette.textBlack },
  email: { ...$type.label, color: $palette.primaryColor },
  item: { ...$type.label, color: $palette.textBlack },
});
