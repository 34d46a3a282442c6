const routesToReturnTo = ['Checkout', 'CategoriesHome', 'ProductsHome', 'Home', 'ShoppingCart', 'Profile'];

/** Whether a customer who chose a place comes back to the screen from which they set out. */
export const getShouldPopOutUtility = (routeName: string | undefined): boolean =>
  routesToReturnTo.includes(routeName ?? '');
