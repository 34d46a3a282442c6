import { type PropsWithChildren } from 'react';

/** On a phone the app fills the screen; see the browser's variant. */
export const PhoneColumn = ({ children }: PropsWithChildren) => children;
