import {
  type CountryCode,
  type NumericText,
  type PaymentMethod,
  type PaymentProvider,
} from '@crunvo/records';

import { notFound } from '../../apiError';
import { type Section, type Store } from '../../store';
import { type Market } from '../countries';

const cardId = 2;

/** By the names under which the app has pictures of them. */
const brands = [
  { id: 1, name: 'Visa' },
  { id: 2, name: 'Mastercard' },
  { id: 3, name: 'Amex' },
  { id: 4, name: 'Diners' },
  { id: 5, name: 'Discover' },
];
const everywhere = brands.slice(0, 3);

const provider = (id: number, name: string, cardBrands = everywhere): PaymentProvider => ({
  id,
  name,
  cc_brands: cardBrands,
});

const mercadoPago = provider(13, 'Mercadopago');

/** Both versions of DeUna charge, but checkout offers one of them. */
const deUnaIds = [41, 34];

/** Who charges cards in each country, in the order in which checkout offers them. */
const providers: Record<CountryCode, PaymentProvider[]> = {
  EC: [provider(41, 'DeUna', brands), provider(34, 'Duna', brands), provider(4, 'Place to Pay', brands)],
  CO: [mercadoPago],
  CL: [provider(11, 'Transbank')],
  AR: [mercadoPago],
  VE: [provider(32, 'eSitef', everywhere.slice(0, 2))],
};

const listAll = ({ country: { code }, cashTaxes }: Market, deUnaId: number): PaymentMethod[] => [
  { id: 1, name: 'CASH', methods: [], taxes: cashTaxes },
  {
    id: cardId,
    name: 'CREDIT_CARD',
    methods: providers[code].filter(({ id }) => id === deUnaId || !deUnaIds.includes(id)),
  },
  { id: 10, name: 'DATAPHONE', methods: [] },
  ...(code === 'CO' ? [{ id: 19, name: 'PSE', methods: [] }] : []),
];

/** How customers can pay each vendor. */
export class PaymentMethods {
  private readonly taken: Section<Partial<Record<NumericText, number[]>>>;
  private readonly deUna: Section<{ offeredId: number }>;

  constructor(private readonly store: Store) {
    this.taken = store.section('takenPaymentMethods', () => ({}));
    this.deUna = store.section('deUna', () => ({ offeredId: 41 }));
  }

  /** The version of DeUna that Ecuador's checkout offers, and the one that can take its place. */
  get deUnaVersions(): { offeredId: number; otherId: number } {
    const { offeredId } = this.deUna.value;
    return { offeredId, otherId: offeredId === 41 ? 34 : 41 };
  }

  offerDeUna(providerId: number): void {
    if (!deUnaIds.includes(providerId)) throw notFound(`DeUna has no version ${providerId}`);
    this.deUna.value.offeredId = providerId;
    this.store.save();
  }

  /** Every method of a vendor, and whether it is offered now. */
  all(market: Market): { method: PaymentMethod; isOffered: boolean }[] {
    const taken = this.taken.value[market.vendorId] ?? [];
    return listAll(market, this.deUna.value.offeredId).map((method) => ({
      method,
      isOffered: !taken.includes(method.id),
    }));
  }

  offered(market: Market): PaymentMethod[] {
    return this.all(market)
      .filter(({ isOffered }) => isOffered)
      .map(({ method }) => method);
  }

  offer({ vendorId }: Market, methodId: number, isOffered: boolean): void {
    const others = (this.taken.value[vendorId] ?? []).filter((id) => id !== methodId);
    this.taken.value[vendorId] = isOffered ? others : [...others, methodId];
    this.store.save();
  }

  /** Orders name the provider of a card, and the method itself of everything else. */
  accepts(market: Market, paymentId: number): boolean {
    const names = this.offered(market).flatMap(({ id, methods }) =>
      id === cardId ? methods.map((one) => one.id) : [id],
    );
    return names.includes(paymentId);
  }

  /** Whether a provider takes cards of a brand there. */
  acceptsBrand(market: Market, providerId: number, brand: string): boolean {
    const provider = providers[market.country.code].find(({ id }) => id === providerId);
    return provider?.cc_brands.some(({ name }) => name === brand) ?? false;
  }
}
