/** What a phone needs for menus and gestures stands around the whole app; see `Hosts`. */
export { Fragment as LaterHosts } from 'react';
