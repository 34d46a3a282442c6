/** Phones show no keyboard focus of their own to style; see the browser's variant. */
export const showFocusRing = () => {};
