/**
 * English wordings kept by country code: CL and CO have one text each, AR has four.
 */
export const countries = {
  CL: {
    pickupInPlace: 'To be served',
  },
  AR: {
    pickupInPlace: 'To be served',
    selectYourCoupons: 'Select your coupons',
    emptyCartDescription: 'What do you look for? Explore our menu and start to buy.',
    loginWithAccount: 'Login with your account',
  },
  CO: {
    pickupInPlace: 'In restaurant',
  },
};
