import { type PropsWithChildren } from 'react';

/** A phone draws the app when it is shown; see the browser's variant. */
export const DrawnAhead = ({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) =>
  isShown ? children : null;
