/** A phone holds the whole app; see the browser's variant. */
export const LoadAgain = () => null;
