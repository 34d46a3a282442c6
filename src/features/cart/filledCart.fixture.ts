/*
 * Prepares a real cart for tests through the same engine and requests that the app uses.
 * `startCart` sets the stores for a country, fetches a restaurant and its shipping cost, and
 * creates an empty cart. The functions it returns share that owner, restaurant and shipping cost,
 * so they keep working on the same cart. What they change reaches the cart store when `show`
 * copies it there.
 */
import { getGiftId, getOrderBill, getWalletPath } from '@crunvo/cart-engine';
import { type ConfiguredProduct, type ModifiersForm, registerModifiersForm } from '@crunvo/products';
import {
  type Benefit,
  type Cart,
  type CountryCode,
  type OrderRequest,
  type ProductDetails,
} from '@crunvo/records';

import { CONSTANTS } from '@/config/constants';
import { appParametersIdsByCountry } from '@/config/countries';
import { settings } from '@/config/settings';
import {
  addProduct,
  applyBenefit,
  createShoppingCart,
  deleteShoppingCart,
  getShoppingCart,
  redeemCoupon,
} from '@/platform/cartEngine';
import { readDocument } from '@/platform/documents';
import { locateOwnCart } from '@/services/cart/ownCart';
import { postOrder } from '@/services/orders/requests';
import { fetchProductDetails } from '@/services/products/requests';
import { fetchShippingCost } from '@/services/shippingCost/requests';
import { fetchDefaultStore } from '@/services/stores/requests';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useCountriesStore } from '@/stores/useCountriesStore';
import { useGeoStore } from '@/stores/useGeoStore';
import { useShoppingCartStore } from '@/stores/useShoppingCartStore';
import { useStoresStore } from '@/stores/useStoresStore';
import { useVendorsStore } from '@/stores/useVendorsStore';
import { setCurrencyCountryUtility } from '@/utils/money';

/** One unit of a product with the first answers that it asks for, and perhaps the first extra that costs something. */
function configure(details: ProductDetails, withExtra: boolean): ConfiguredProduct {
  // Empty until the form is registered; the callback then replaces it at each change. The finders
  // below therefore read `form` anew at every call instead of keeping a part of it.
  let form = {} as ModifiersForm;
  registerModifiersForm(details, (next) => (form = next));
  const findExtra = () =>
    form.renderer.flatMap(({ modifiers }) => modifiers).find(({ data }) => data.prices.NORMAL.netPrice > 0);
  const findOpen = () => form.renderer.find(({ status }) => status !== 'OK');
  // The extra is chosen before the loop, so that the loop fills whatever is still open afterwards.
  // A product without a priced extra is simply left without one.
  if (withExtra) findExtra()?.handleChange(1);
  // Each round raises one untouched modifier to 1 and looks again. A group that needs two answers
  // takes the first modifier in one round and the second in the next, as the first no longer has
  // amount 0.
  for (let open = findOpen(); open; open = findOpen()) {
    // Modifiers with groups of their own are passed over, since choosing one could open further
    // questions.
    const free = open.modifiers.find(({ amount, groups }) => amount === 0 && groups.length === 0);
    // Without a modifier left to choose, the loop would never end, so it fails with the product's
    // name.
    if (!free) throw new Error(`${details.name} can't be configured`);
    free.handleChange(1);
  }
  return form.product;
}

/**
 * The customer who is signed in orders beside a restaurant of their country: an empty cart is there, and what happens to it
 * is on the screen as soon as `show` has been called.
 */
export async function startCart(code: CountryCode = 'EC') {
  const country = CONSTANTS.TESSAL.COUNTRIES.find((candidate) => candidate.code === code);
  const { vendorId } = appParametersIdsByCountry[code];
  // Country, vendor and the clean stores come before the requests and before `locateOwnCart`, so
  // nothing of an earlier test's choice is left in them.
  useCountriesStore.getState().setSelectedCountry(country);
  useVendorsStore.getState().setSelectedVendorId(vendorId);
  useCataloguesStore.getState().reset();
  useShoppingCartStore.getState().reset();
  setCurrencyCountryUtility(code);

  const store = await fetchDefaultStore(vendorId, '1');
  // The customer stands exactly where the restaurant is, and the shipping cost is fetched for that
  // spot.
  const place = { lat: store.latitude, lng: store.longitude };
  useStoresStore.setState({ selectedStore: store });
  useGeoStore.setState({ selectedLocation: { ...place, place: 'Av. Central 12' } as never });
  const shippingCost = await fetchShippingCost({ storeId: store.storeId, catalogueId: '1', ...place });
  const owner = locateOwnCart();
  // Kept as a function because `startAnew` needs the same empty cart again after deleting the old
  // one.
  const start = () =>
    createShoppingCart(owner, { channelId: 1, shippingCost, latitude: place.lat, longitude: place.lng });
  await start();

  // The cast takes it for granted that the cart exists; `show` below copes with a missing one.
  const read = async () => (await getShoppingCart(owner)) as Cart;
  return {
    read,
    /** Has the screen show what is in the cart now. */
    show: async () => {
      const cart = await getShoppingCart(owner);
      // Both fields change in one update, so no subscriber sees a new cart with the old id.
      useShoppingCartStore.setState({ shoppingCart: cart, ownCartId: cart?.id });
    },

    startAnew: async () => {
      await deleteShoppingCart(owner);
      await start();
    },

    /** Each country numbers the same products after its own vendor. */
    add: async (seedId: number, amount = 1, withExtra = false) => {
      // For example, seed 20 becomes "1020" for vendor "1" and "2020" for vendor "2".
      const productId = String(Number(vendorId) * 1000 + seedId);
      const details = await fetchProductDetails({ productId, vendorId });
      await addProduct(configure(details, withExtra), { ...owner, amount, store });
    },

    applyCoupon: async (coupon: string) => {
      const server = { ...owner, apiURL: settings.API_URL };
      await redeemCoupon({ ...server, vendorId }, coupon);
      // The wallet is read after redeeming, and its first benefit is taken as the coupon's. A
      // customer who already has others may get a different one applied.
      const wallet = await readDocument<{ benefits: Benefit[] }>(getWalletPath({ ...owner, vendorId }));
      const benefit = wallet?.benefits[0] as Benefit;
      const productId = getGiftId(benefit);
      // When the benefit has no gift product this is falsy, and spreading it below adds nothing.
      // Otherwise the gift is configured like any other product, without a paid extra.
      const gift = productId && {
        product: configure(await fetchProductDetails({ productId, vendorId }), false),
        productConfig: { ...owner, store },
      };
      await applyBenefit({ ...server, benefitId: benefit.benefitId, shippingCost, ...gift });
    },

    /** Orders the cart as a stranger. An order to be paid by card waits for that. */
    order: async (paymentMethodId: number) => {
      const ordered = await read();
      // The bill depends on the country and the payment method, so the amount paid is worked out
      // for the very method that the order names.
      const { total } = getOrderBill(ordered, { countryCode: code, paymentMethodId });
      return postOrder({
        shoppingCartId: ordered.id,
        countryId: country?.id,
        allocation: 'DELIVERY',
        comment: '',
        additionalInfo: { version: '3.5.2' },
        paymentMethod: [{ paymentMethodId, paymentAmount: total, customerCashAmount: 0 }],
        user: { name: 'Ana', email: 'ana@example.com' },
        shippingAddress: { mainStreet: 'Av. Central 12', ...place },
      } as OrderRequest);
    },
  };
}
