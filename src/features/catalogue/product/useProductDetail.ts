import { giveAway } from '@crunvo/cart-engine';
import { type BaseProduct, type Prices } from '@crunvo/records';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { logBrazeProductSelectUtility } from '@/analytics';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useCataloguesStore } from '@/stores/useCataloguesStore';
import { useGlobalStore } from '@/stores/useGlobalStore';
import { useStoresStore } from '@/stores/useStoresStore';

import { getVisibleProducts } from '../productCard/visibility';
import { useAddToCart } from './cart/useAddToCart';
import { type CategoryReference } from './category';
import { useEntry } from './useEntry';
import { useProduct } from './useProduct';
import { useProductEvents } from './useProductEvents';
import { useProductForm } from './useProductForm';
import { useVisit } from './useVisit';

/** Leaves the screen after its product has got into the cart, unless the customer has gone on by themselves. */
function useAddToCartFinish(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const { productId, isFromPromotion, isFromDeepLink, goToCategoriesHome } = useRouteParams('ProductDetail');

  return () => {
    if (isFromPromotion) useGlobalStore.getState().setShowAgainPromoPopUp(false);
    const { routes, key: stack } = navigation.getState() ?? { routes: [] };
    const own = routes.find((route) => route.key === key);
    // Gone already, or taken by another product.
    if ((own?.params as { productId?: string } | undefined)?.productId !== productId) return;
    if (navigation.isFocused() && (isFromDeepLink || goToCategoriesHome))
      navigation.navigate('CategoriesHome');
    // Whatever lies over the screen stays.
    else navigation.dispatch({ ...StackActions.pop(), target: stack });
  };
}

/** Takes down the loading page that covers the way of a link to its product. */
function useLinkArrival(): void {
  const params = useRouteParams('ProductDetail');
  useEffect(() => {
    // Each link brings parameters of its own, also when it leads to the same product.
    if (params.isFromDeepLink) useGlobalStore.getState().setLoading({ show: false });
  }, [params]);
}

const asGift = <Product extends { prices: Prices }>(product: Product): Product => ({
  ...product,
  prices: giveAway(product.prices),
});

export function useProductDetail(scrollToQuestion: (index: number) => void) {
  const navigation = useNavigation();
  const { productId, benefitId, ...params } = useRouteParams('ProductDetail');
  const isStoreOpen = useStoresStore((state) => state.selectedStore?.isOpen);
  const { edited, gift } = useVisit();
  const { product, refresh } = useProduct(productId, edited);
  const { amount, comment, setAmount, setComment } = useEntry(edited);
  const ownForm = useProductForm(product);
  const form = gift && ownForm ? { ...ownForm, product: asGift(ownForm.product) } : ownForm;

  const ownCategories = product && 'categories' in product ? product.categories : undefined;
  const category = params.category ?? ownCategories?.[0];
  useProductEvents(product, category);
  useLinkArrival();

  /** Leads to the first question that still needs an answer. */
  const errorHandler = () => {
    const index = form?.renderer.findIndex(({ status }) => status !== 'OK') ?? -1;
    if (index >= 0) scrollToQuestion(index);
  };
  const { isAdding, onPress } = useAddToCart({
    form,
    amount,
    comment,
    category,
    edited,
    gift,
    onError: errorHandler,
    onFinish: useAddToCartFinish(),
  });

  const categoryReference: CategoryReference | undefined = category && {
    categoryId: category.categoryId,
    name: category.name,
  };
  /** The suggestion takes the place of the product on this very screen. */
  const goToProductDetail = (suggestion: BaseProduct) => {
    const workflow = useCataloguesStore.getState().selectedCatalogue.name;
    logBrazeProductSelectUtility(suggestion, workflow, categoryReference);
    navigation.navigate('ProductDetail', {
      productId: suggestion.productId,
      name: suggestion.name,
      category,
      suggestionSource: 'up_sell_modal',
    });
  };

  // A closed restaurant shows all that it cooks.
  const isSoldOut = Boolean(isStoreOpen && form && !form.product.available);

  return {
    product: product && gift ? asGift(product) : product,
    form,
    amount,
    setAmount,
    comment,
    setComment,
    categoryReference,
    refresh,
    isAdding,
    addToCart: onPress,
    isEdited: edited !== undefined,
    addHasBenefit: Boolean(form?.product.benefitId || benefitId || gift),
    isSoldOut,
    isLocked: isAdding || isSoldOut,
    upSellProducts: getVisibleProducts(params.upSellProducts ?? [], isStoreOpen),
    goToProductDetail,
  };
}
