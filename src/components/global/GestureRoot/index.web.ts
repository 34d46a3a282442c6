/** In a browser, what knows gestures brings a root of its own: the first screen knows none. */
export { View as GestureRoot } from 'react-native';
