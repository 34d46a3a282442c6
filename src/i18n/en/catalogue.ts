/**
 * English texts for the home page, the product lists and the up-sell window, under the same paths
 * as their Spanish twins. emptyProductsSearchTitle ends open, so that what was searched can follow
 * it, and fixPhone has a tab before its last word.
 */
export const catalogue = {
  home: {
    fixPhone: 'You must correct your phone number \t Edit',
    customizeMenu: 'Customize your menu',
    saveChanges: 'Save changes',
    slowStart: 'This is taking longer than usual. Check your connection: we keep trying.',
  },
  homeProduct: {
    title: 'Enjoy the CRUNVO flavor',
  },
  productHomeModal: {
    howDoYouWantYourOrder: 'How do you want your order?',
    selectHowYouWantToReceiveYourOrder: 'Select how you want to receive your order',
  },
  categoriesHomeList: {
    title: 'Menu',
  },
  products: {
    emptyProductsTitle: 'No products available',
    emptyProductsDescription: 'Come back later to see your favorite products',
    emptyProductsSearchTitle: 'We found no matches for',
    emptyProductsSearchDescription: "Sorry, we couldn't find what you're looking for. Please try again.",
  },
  upSellModal: {
    title: 'Choose your favorite option',
    iWantIt: 'I want it!',
  },
};
