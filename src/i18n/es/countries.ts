/**
 * Spanish wordings kept by country code; those of AR address the customer with "vos" forms, as in
 * "Explorá".
 */
export const countries = {
  CL: {
    pickupInPlace: 'Para servir',
  },
  AR: {
    pickupInPlace: 'Comer en local',
    selectYourCoupons: 'Seleccioná tus cupones',
    emptyCartDescription: '¿Qué esperás? Explorá nuestro menú y empezá a comprar.',
    loginWithAccount: 'Ingresá con tu cuenta',
  },
  CO: {
    pickupInPlace: 'En restaurante',
  },
};
