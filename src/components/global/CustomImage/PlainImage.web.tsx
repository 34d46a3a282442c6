import { type CSSProperties } from 'react';

import { type PlainImageProps } from './PlainImage';

/** The browser's own picture: the library around it costs a list several frames a second. */
export const PlainImage = ({ address, radius, onError }: PlainImageProps) => (
  <img
    key={address}
    src={address}
    alt=""
    decoding="async"
    draggable={false}
    style={{ ...fill, borderRadius: radius }}
    onError={onError}
  />
);

const fill: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
