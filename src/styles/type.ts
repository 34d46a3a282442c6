import { type TextStyle } from 'react-native';

/**
 * The type scale. Condensed and bold speaks up, medium names things, regular explains:
 * `title: { ...$type.title, color: $palette.textBlack }`.
 */
export const $type = {
  hero: { fontFamily: 'bold', fontSize: 48, lineHeight: 48 },
  /** On a page that says nothing else. */
  pageTitle: { fontFamily: 'bold', fontSize: 34, lineHeight: 36 },
  title: { fontFamily: 'bold', fontSize: 32, lineHeight: 34 },
  heading: { fontFamily: 'bold', fontSize: 24, lineHeight: 28 },
  subheading: { fontFamily: 'bold', fontSize: 20, lineHeight: 24 },
  label: { fontFamily: 'medium', fontSize: 16, lineHeight: 22 },
  body: { fontFamily: 'regular', fontSize: 16, lineHeight: 22 },
  smallLabel: { fontFamily: 'medium', fontSize: 14, lineHeight: 20 },
  small: { fontFamily: 'regular', fontSize: 14, lineHeight: 20 },
  captionLabel: { fontFamily: 'medium', fontSize: 12, lineHeight: 16 },
  caption: { fontFamily: 'regular', fontSize: 12, lineHeight: 16 },
} as const satisfies Record<string, TextStyle>;
