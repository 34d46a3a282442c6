/** In milliseconds. */
export const pauses = {
  /** The customer sees that the order exists before its payment begins. */
  beforePayment: 2000,
  /** They see that it is paid before its details open. */
  beforeDetails: 3000,
  /** A code that was right is seen to be right. */
  afterCode: 150,
  /** How long the record of an order may take to say what became of its payment. */
  forUnclearPayment: 15_000,
  forRefusal: 5000,
  betweenLooks: 1000,
};
