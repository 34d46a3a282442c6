import { type EdgeInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

import { type SheetProps } from './Sheet';

interface OpenSheet extends SheetProps {
  insets: EdgeInsets | null;
}

/** The sheets of a browser that have been opened at least once, by the component that wants them. */
export const useOpenSheets = create<Record<string, OpenSheet>>(() => ({}));
