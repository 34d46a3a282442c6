export const catalogue = {
  home: {
    fixPhone: 'Fix phone',
    customizeMenu: 'Customize menu',
    saveChanges: 'Save changes',
  },
  homeProduct: {
    title: 'Title',
  },
  productHomeModal: {
    howDoYouWantYourOrder: 'How do you want your order',
    selectHowYouWantToReceiveYourOrder: 'Select how you want to receive your order',
  },
  categoriesHomeList: {
    title: 'Title',
  },
  products: {
    emptyProductsTitle: 'Empty products title',
    emptyProductsDescription: 'Empty products description',
    emptyProductsSearchTitle: 'Empty products search title',
    emptyProductsSearchDescription: 'Empty products search description',
  },
  upSellModal: {
    title: 'Title',
    iWantIt: 'I want it',
  },
};
