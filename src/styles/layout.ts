import { type ViewStyle } from 'react-native';

/** Distances between and inside things. `edge` keeps a screen's content off its sides. */
export const $space = { xs: 4, s: 8, m: 12, l: 16, edge: 20, xl: 24, xxl: 32, xxxl: 48 } as const;

export const $radius = { small: 8, medium: 12, large: 20, pill: 999 } as const;

/** How far a thing lies above the page: a card rests on it, a floating button hovers, a sheet covers it. */
export const $shadow = {
  card: { boxShadow: '0 1px 2px hsla(14, 30%, 15%, 0.06), 0 4px 14px hsla(14, 30%, 15%, 0.07)' },
  floating: { boxShadow: '0 2px 4px hsla(14, 30%, 15%, 0.08), 0 8px 24px hsla(14, 30%, 15%, 0.14)' },
  sheet: { boxShadow: '0 -4px 32px hsla(14, 30%, 15%, 0.16)' },
} as const satisfies Record<string, ViewStyle>;

/** The least side of anything that a finger has to find. */
export const $touchSize = 44;

/** Enlarges the touch area of a thing that is drawn smaller than a finger. */
export const hitSlopFor = (size: number) => Math.max(0, Math.ceil(($touchSize - size) / 2));

/** Durations in milliseconds: a press answers, a thing changes, a thing comes or goes. */
export const $motion = { press: 90, change: 180, enter: 280 } as const;
