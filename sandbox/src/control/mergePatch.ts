type Branch = Record<string, unknown>;

const isBranch = (value: unknown): value is Branch =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Changes only what the patch names, at any depth; null takes a member away. */
export function mergePatch(target: unknown, patch: object): Branch {
  const merged: Branch = isBranch(target) ? { ...target } : {};
  for (const [name, value] of Object.entries(patch)) {
    if (value === null) delete merged[name];
    else merged[name] = isBranch(value) ? mergePatch(merged[name], value) : value;
  }
  return merged;
}
