import { type NumericText } from './reference';

export interface BasePaymentMethod {
  id: number;
  created_at?: string;
  updated_at?: string;
  deleted_at?: string | null;
}

/** A card brand that a provider takes. */
export interface CreditCardMapping extends BasePaymentMethod {
  name: string;
  image_url?: string;
  cc_brands_mapping?: unknown[];
}

/** What a vendor offers at checkout. */
interface PaymentOffer extends BasePaymentMethod {
  name: string;
  image_url?: string;
  default?: boolean;
  external_id?: NumericText;
  external_code?: number;
  parent_id?: NumericText;
}

/** Who charges a payment. */
export interface PaymentProvider extends PaymentOffer {
  methods?: never[];
  cc_brands: CreditCardMapping[];
}

/** A tax that paying in this way adds to the order. */
export interface PaymentMethodTax {
  name: string;
  /** In percent; one without it adds nothing. */
  percentage?: number;
}

/** What the payment method adds to an order. Only cash has taxes of its own: both are null otherwise. */
export interface PaymentTaxes {
  totalAppliedTaxes: number | null;
  appliedTaxes: { name: string; value: number }[] | null;
}

/** What the customer chooses at checkout. */
export interface PaymentMethod extends PaymentOffer {
  methods: PaymentProvider[];
  taxes?: PaymentMethodTax[];
}

/** A saved card; each provider's service fills its own part. Numbers are always masked. */
export interface Card {
  id: number;
  uid?: string;
  userId?: string;
  cardHolder?: string;
  cardHolderDni?: string;
  document?: string;
  documentType?: string;
  company?: string;
  firstSix?: NumericText;
  lastFour?: NumericText;
  number?: string;
  type?: string;
  expirationDate?: string;
  token?: string;
  paymentToken?: string;
  authCode?: string;
  bin?: string;
  paymentMethodId?: number;
  createdAt?: string;
  updatedAt?: string;
  deletedAt?: null;
}

/** A card inscribed with Transbank. */
export interface CardInscription {
  id: number;
  uid: string;
  authCode: string;
  bin: string;
  number: string;
  paymentToken: string;
  type: string;
  createdAt: string;
}

/** What a payment page answered. */
export interface PaymentValidation {
  date: string;
  message: string;
  reason: string;
  status: 'APPROVED' | 'PENDING' | 'REJECTED';
}
