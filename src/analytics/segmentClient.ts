import { createContext } from 'react';

import { type SegmentClient } from './events';

/** Carries the client from the layout, which starts it, to the screens. */
export const SegmentClientContext = createContext<SegmentClient | undefined>(undefined);
