/**
 * Spanish texts for the home page, the product lists and the up-sell window. They are also read on
 * devices set to a third language, such as French, because whatever is not English gets Spanish. A
 * path added to the English twin needs its text here as well.
 */
export const catalogue = {
  home: {
    fixPhone: 'Debes corregir tu número telefónico \t Editar',
    customizeMenu: 'Personaliza tu menú',
    saveChanges: 'Guardar cambios',
    slowStart: 'Esto tarda más de lo normal. Revisa tu conexión: seguimos intentando.',
  },
  homeProduct: {
    title: 'Disfruta del sabor CRUNVO',
  },
  productHomeModal: {
    howDoYouWantYourOrder: '¿Cómo quieres tu pedido?',
    selectHowYouWantToReceiveYourOrder: 'Selecciona cómo quieres recibir tu pedido',
  },
  categoriesHomeList: {
    title: 'Menú',
  },
  products: {
    emptyProductsTitle: 'No hay productos disponibles',
    emptyProductsDescription: 'Intenta volver más tarde para poder visualizar tus productos favoritos',
    emptyProductsSearchTitle: 'No encontramos coincidencias para',
    emptyProductsSearchDescription:
      'Lo sentimos no encontramos lo que estás buscando. Por favor vuelve a intentarlo.',
  },
  upSellModal: {
    title: 'Elige tu opción favorita',
    iWantIt: '¡Lo quiero!',
  },
};
