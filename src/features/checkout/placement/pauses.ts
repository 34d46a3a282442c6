/** The customer sees that the order exists before its payment begins, and that it is paid before its details open. */
export const pauses = { beforePayment: 2000, beforeDetails: 3000 };
