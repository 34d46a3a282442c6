import { genItems, genNumber } from './utils';

/**
 * A kind of sample record: the name of many, and how one is made. What the caller has fixed replaces the
 * generated members afterwards; `given` is for members that depend on it.
 */
type Sample = readonly [plural: string, generate: (given: never) => object];

type RecordOf<Entry extends Sample> = ReturnType<Entry[1]>;

type Builders<Samples extends Record<string, Sample>> = {
  readonly [Name in keyof Samples & string as `build${Name}`]: (
    given?: Partial<RecordOf<Samples[Name]>>,
  ) => RecordOf<Samples[Name]>;
} & {
  readonly [Name in keyof Samples & string as `gen${Samples[Name][0]}`]: (
    count?: number,
  ) => RecordOf<Samples[Name]>[];
};

/**
 * `{ User: ['Users', () => …] }` makes `buildUser(given)` for one and `genUsers(count)` for many: without a count,
 * any number up to `most`.
 */
export function createBuilders<const Samples extends Record<string, Sample>>(
  samples: Samples,
  most = 10,
): Builders<Samples> {
  const builders = Object.entries(samples).flatMap(([name, [plural, generate]]) => {
    const build = (given: object = {}) => ({ ...generate(given as never), ...given });
    return [
      [`build${name}`, build],
      [`gen${plural}`, (count = genNumber({ min: 1, max: most })) => genItems(() => build(), count)],
    ];
  });
  return Object.freeze(Object.fromEntries(builders));
}
