/**
 * Marks a text or a picture that the usage recorder may keep as it is. Everything else that a customer
 * sees is blacked out on their phone: `<Text {...recordable}>`.
 */
export const recordable = { fsClass: 'fs-unmask' } as const;
