import { type CountryCode } from '@crunvo/records';

import { t } from '@/i18n';

/** One entry of a select field. */
export interface SelectOption {
  label: string;
  value: string;
}

const PASSPORT: SelectOption = { label: t('form.passport'), value: 'PASSPORT' };

/** The identity documents of each country, under the names that they have there in every language. */
export const documentTypeItems: Record<CountryCode, SelectOption[]> = {
  EC: [{ label: 'Cédula', value: 'CI' }, { label: 'Ruc', value: 'RUC' }, PASSPORT],
  AR: [{ label: 'DNI', value: 'DNI' }, PASSPORT],
  CL: [{ label: 'RUT', value: 'RUT' }, PASSPORT],
  CO: [{ label: 'Cédula de ciudadanía', value: 'CI_CO' }, { label: 'Nit', value: 'NIT' }, PASSPORT],
  VE: [
    { label: 'Cédula', value: 'CI_VE' },
    { label: 'Cédula Extranjera', value: 'CE_VE' },
    { label: 'RIF', value: 'RIF' },
    PASSPORT,
    { label: t('form.otherDocument'), value: 'OTHER' },
  ],
};

/** Where a card's holder can't choose among all documents. */
const cardHolderTypes: Partial<Record<CountryCode, string[]>> = {
  VE: ['CI_VE', 'OTHER'],
  CO: ['CI_CO'],
  AR: ['DNI'],
};

/** The documents that a customer can choose from, or a card's holder. "Otro" is for holders only. */
export function getDocumentTypeItemsByCountryCodeUtility(
  countryCode: CountryCode | undefined,
  isCardHolder = false,
): SelectOption[] {
  if (!countryCode) return [];
  const allowed = isCardHolder ? cardHolderTypes[countryCode] : undefined;
  return documentTypeItems[countryCode].filter(({ value }) =>
    allowed ? allowed.includes(value) : value !== 'OTHER',
  );
}

export const getDocumentTypeItemsByMercadoPagoCoUtility = (
  types: { id: string; name: string }[],
): SelectOption[] => types.map(({ id, name }) => ({ label: name, value: id }));
