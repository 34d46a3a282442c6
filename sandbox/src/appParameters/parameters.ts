/*
 * Builds the remote parameters that the app reads, one document for each country and one shared by
 * all. The differences between countries are kept in a small table of settings, and buildCountry
 * expands an entry into the full structure, adding what is the same everywhere. Wording comes from
 * two shared sets, one for "tú" and one for "vos", which a country can take whole or override in
 * part. Links to legal texts and pictures are written as sandbox: addresses, and the legal ones
 * must match the routes and names in legalPages.ts.
 */
import { type AppParameters, type CountryCode, type HomeProduct, type UpdateSupport } from '@crunvo/records';

/**
 * Where a country differs from the others. The rest of its parameters is put together from this. What the app says by
 * itself is left out: it knows the customer's language.
 */
interface CountrySettings {
  /** How the brand speaks there: Argentina says "pedí" where the others say "pide". */
  words: {
    /**
     * Set for Argentina alone; elsewhere the parameter stays undefined.
     */
    homeTitle?: string;
    /**
     * Title of both promotions for new users, delivery and pick-up.
     */
    welcome: string;
    /**
     * Text of the delivery promotion for a new user.
     */
    firstOrder: string;
    /**
     * Text of the delivery promotion for a returning user.
     */
    welcomeBack: string;
    /**
     * Text of the pick-up promotion, the same for new and returning users.
     */
    enjoy: string;
    /**
     * What the pick-up service is called. Argentina and Chile set it; the others leave it
     * undefined.
     */
    pickupName?: string;
    /**
     * Second paragraph of the notice about changed terms, after a first one that is the same in
     * all countries.
     */
    accept: string;
  };
  /**
   * Kept as text, since a number would lose the leading zero of 018000000278.
   */
  contactPhone: string;
  /**
   * Digits alone, starting with the calling code of the country, such as 593 for Ecuador.
   */
  whatsappNumber: string;
  /**
   * Required because the promotions are built from it: an entry without a productId would not
   * compile.
   */
  deliveryProduct: Required<HomeProduct>;
  /** Without one, the country has no pick-up. */
  pickUpProduct?: Required<HomeProduct>;
  /** Whether the customer may correct the street that the map found, and is asked for the crossing one. */
  writesStreets: boolean;
  /**
   * Ends up in the feature flag withDragonTail.
   */
  withTrackingPage: boolean;
  maxCreditCardAmount: number;
}

const wordsForTu: CountrySettings['words'] = {
  welcome: '¡Qué bueno tenerte aquí!',
  firstOrder: 'Estrena la app con nuestro combo más pedido, recién hecho y crocante hasta la última papa.',
  welcomeBack: 'Tu favorito te espera. Pídelo otra vez y llega tan crocante como la primera.',
  enjoy: 'Pide desde tu celular y retira sin hacer fila.',
  accept: 'Léelos con calma y cuéntanos si estás de acuerdo para seguir pidiendo.',
};

/**
 * Holds the same sentences as wordsForTu in the other form of address, plus two optional ones. A
 * change of meaning in one set has to be made in the other as well.
 */
const wordsForVos: CountrySettings['words'] = {
  homeTitle: 'Disfrutá el sabor Crunvo',
  welcome: '¡Qué bueno tenerte acá!',
  firstOrder: 'Estrená la app con nuestro combo más pedido, recién hecho y crocante hasta la última papa.',
  welcomeBack: 'Tu favorito te espera. Pedilo otra vez y llega tan crocante como la primera.',
  enjoy: 'Pedí desde tu celular y retirá sin hacer fila.',
  pickupName: 'Pedí y retirá',
  accept: 'Leelos con calma y contanos si estás de acuerdo para seguir pidiendo.',
};

/**
 * Every country code needs an entry. The products have different ids in each country even where
 * the names are equal: the Combo Crispy is 1001 in Ecuador and 4001 in Colombia.
 */
const countries: Record<CountryCode, CountrySettings> = {
  EC: {
    words: wordsForTu,
    contactPhone: '1800000278',
    whatsappNumber: '593990000278',
    deliveryProduct: { productId: '1001', productName: 'Combo Crispy' },
    pickUpProduct: { productId: '1002', productName: 'Balde Familiar' },
    writesStreets: true,
    withTrackingPage: true,
    maxCreditCardAmount: 3,
  },
  CO: {
    words: wordsForTu,
    contactPhone: '018000000278',
    whatsappNumber: '573000000278',
    deliveryProduct: { productId: '4001', productName: 'Combo Crispy' },
    pickUpProduct: { productId: '4002', productName: 'Balde Familiar' },
    writesStreets: false,
    withTrackingPage: false,
    maxCreditCardAmount: 5,
  },
  CL: {
    words: { ...wordsForTu, pickupName: 'Pide y retira' },
    contactPhone: '800000278',
    whatsappNumber: '56900000278',
    deliveryProduct: { productId: '7001', productName: 'Combo Crispy' },
    pickUpProduct: { productId: '7002', productName: 'Balde Familiar' },
    writesStreets: false,
    withTrackingPage: true,
    maxCreditCardAmount: 3,
  },
  AR: {
    words: wordsForVos,
    contactPhone: '08000000278',
    whatsappNumber: '5491100000278',
    deliveryProduct: { productId: '10001', productName: 'Combo Crispy' },
    pickUpProduct: { productId: '10002', productName: 'Balde Familiar' },
    writesStreets: false,
    withTrackingPage: false,
    maxCreditCardAmount: 3,
  },
  VE: {
    words: wordsForTu,
    contactPhone: '08000000278',
    whatsappNumber: '584140000278',
    deliveryProduct: { productId: '34001', productName: 'Combo Crispy' },
    writesStreets: true,
    withTrackingPage: false,
    maxCreditCardAmount: 3,
  },
};

/**
 * Expands the settings of one country. The code and the settings are passed separately, so the
 * caller has to pair them; the code goes into the legal links and the privacy address.
 */
function buildCountry(code: CountryCode, settings: CountrySettings): AppParameters {
  const { words, deliveryProduct, pickUpProduct } = settings;
  // For EC, the name "preguntas-frecuentes" gives sandbox:/legal/EC/preguntas-frecuentes. The code
  // stays in capitals because the route compares it exactly.
  const legal = (name: string) => `sandbox:/legal/${code}/${name}`;
  // Without a product the promotion is still there, but with show false and no productId. That is
  // the case for pick-up in Venezuela, where title and text are filled in all the same.
  const promote = (product: Required<HomeProduct> | undefined, title: string, description: string) => ({
    show: product !== undefined,
    productId: product?.productId,
    title,
    description,
  });

  // Leaving out pickUpProduct turns off pick-up in two places at once: the service becomes
  // inactive and its promotions are not shown. The promotion terms are the one link that asks for
  // a PDF, by its ending.
  return {
    featureFlags: {
      withCrossSell: true,
      withUpSell: true,
      withRatingOrder: true,
      withDragonTail: settings.withTrackingPage,
      withVelmorIdForOrderQR: false,
      withOldIGTF: false,
    },
    enabledLoginProviders: { withGoogle: true, withFacebook: true, withApple: true },
    servicesAvailability: {
      delivery: { active: true },
      pickup: { active: pickUpProduct !== undefined, name: words.pickupName },
    },
    homeTitle: words.homeTitle,
    homeProduct: { deliveryProduct, pickUpProduct },
    homeImageUrl: 'sandbox:/pictures/home.svg',
    pushInApp: {
      newUser: {
        delivery: promote(deliveryProduct, words.welcome, words.firstOrder),
        pickup: promote(pickUpProduct, words.welcome, words.enjoy),
      },
      oldUser: {
        delivery: promote(deliveryProduct, '¿Lo de siempre?', words.welcomeBack),
        pickup: promote(pickUpProduct, 'Hoy se comparte', words.enjoy),
      },
    },
    legalTerms: {
      termsAndConditions: legal('terminos-y-condiciones'),
      privacyPolicies: legal('politica-de-privacidad'),
      promoTermsAndConditions: legal('terminos-de-promociones.pdf'),
      personalDataProcessingPolicy: legal('tratamiento-de-datos'),
      deUnaTermsAndConditions: legal('terminos-deuna'),
      frequentQuestions: legal('preguntas-frecuentes'),
      privacyEmail: `privacidad.${code.toLowerCase()}@crunvo.example`,
      modal: {
        title: 'Actualizamos nuestros términos',
        description1:
          'Cambiamos los términos y condiciones y la política de privacidad para contarte mejor cómo cuidamos tus datos.',
        description2: words.accept,
      },
    },
    contactPhone: settings.contactPhone,
    outOfService: {
      webURL: legal('preguntas-frecuentes'),
      whatsappNumber: settings.whatsappNumber,
      whatsappMessage: 'Hola, necesito ayuda con mi pedido',
    },
    enableUtensilsQuestion: true,
    crossSellTitle: 'Para acompañar',
    maxCreditCardAmount: settings.maxCreditCardAmount,
    couponsCategoryImage: {
      delivery: {
        iconUrl: 'sandbox:/pictures/motor-scooter.svg',
        imageUrl: 'sandbox:/pictures/delivery.svg',
      },
      crunvoExpress: {
        iconUrl: 'sandbox:/pictures/shopping-bags.svg',
        imageUrl: 'sandbox:/pictures/express.svg',
      },
    },
    forms: {
      deliveryAddressForm: {
        addressLine1: { editable: settings.writesStreets },
        addressLine2: { visible: settings.writesStreets },
      },
    },
  };
}

const updateSupport: UpdateSupport = { outOfService: false, disabledCountries: [], versionCode: 131 };

/** The remote parameters of the first day, one document a country, and the document that they share. */
export const buildAppParameters = (): Record<CountryCode, AppParameters> & {
  /**
   * Sits beside the country codes as one more key, so code that walks over the keys meets a
   * document of another shape.
   */
  updateSupport: UpdateSupport;
} => ({
  EC: buildCountry('EC', countries.EC),
  CO: buildCountry('CO', countries.CO),
  CL: buildCountry('CL', countries.CL),
  AR: buildCountry('AR', countries.AR),
  VE: buildCountry('VE', countries.VE),
  updateSupport,
});
