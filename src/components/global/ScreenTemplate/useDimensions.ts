import { useEffect, useState } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';

export interface MeasuredArea {
  /** The app's window, or the whole screen of the device. */
  container: 'window' | 'screen';
  /** What to leave out, a header for instance. */
  offsets?: { width?: number; height?: number };
}

/** The size of the window or of the screen, less the offsets. It follows a rotation. */
export function useDimensions({ container, offsets }: MeasuredArea): { width: number; height: number } {
  const [size, setSize] = useState<Pick<ScaledSize, 'width' | 'height'>>(() => Dimensions.get(container));

  useEffect(() => {
    const subscription = Dimensions.addEventListener('change', (sizes) => setSize(sizes[container]));
    return () => subscription.remove();
  }, [container]);

  return { width: size.width - (offsets?.width ?? 0), height: size.height - (offsets?.height ?? 0) };
}
