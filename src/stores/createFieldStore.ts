import { create, type StoreApi, type UseBoundStore } from 'zustand';

/** A new value, or a function that makes it from the previous one. */
export type NextValue<T> = T | ((previous: T) => T);

type Setters<Fields> = {
  [Name in keyof Fields & string as `set${Capitalize<Name>}`]: (next: NextValue<Fields[Name]>) => void;
};

export type FieldStore<Fields, Actions = unknown> = UseBoundStore<
  StoreApi<Fields & Omit<Setters<Fields>, keyof Actions> & Actions>
>;

export function getStoreSetState<T>(next: NextValue<T>, previous: T): T {
  return typeof next === 'function' ? (next as (previous: T) => T)(previous) : next;
}

const setterName = (field: string) => `set${field[0]?.toUpperCase()}${field.slice(1)}`;

/**
 * A store of named fields with one setter for each (`email` has `setEmail`). Operations that write more
 * than one field, or check their value, are given as `actions` and replace the plain setter of that name.
 */
export function createFieldStore<Fields extends object, Actions extends object = object>(
  defaultValues: Fields,
  actions?: (set: (change: Partial<Fields>) => void, get: () => Fields) => Actions,
): FieldStore<Fields, Actions> {
  return create((set, get) => {
    const setters = Object.keys(defaultValues).map((field) => [
      setterName(field),
      (next: NextValue<unknown>) =>
        set({ [field]: getStoreSetState(next, (get() as Record<string, unknown>)[field]) } as never),
    ]);
    return {
      ...defaultValues,
      ...Object.fromEntries(setters),
      ...actions?.((change) => set(change as never), get as () => Fields),
    };
  }) as FieldStore<Fields, Actions>;
}
