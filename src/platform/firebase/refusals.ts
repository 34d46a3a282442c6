const told = new Set<string>();

/**
 * For whoever set up the project: what Google refuses, and its own word for why. Customers read sentences of ours. It
 * is said once, however often the app tries again.
 */
export function tellRefusal(path: string, word: string): void {
  const refusal = `Google refuses ${path}: ${word}`;
  if (told.has(refusal)) return;
  told.add(refusal);
  console.warn(refusal);
}
