import { Activity, type PropsWithChildren } from 'react';

/**
 * A browser uses the wait before the first picture to draw the app out of sight. Nothing subscribes or
 * fetches there: effects run only once it is shown.
 */
export const DrawnAhead = ({ isShown, children }: PropsWithChildren<{ isShown: boolean }>) => (
  <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
);
