import { type RouteProp, useRoute } from '@react-navigation/native';

import { type Routes } from './routes';

/** What the screen was opened with: `const { orderId } = useRouteParams('OrderDetail')`. */
export function useRouteParams<Name extends keyof Routes>(_name: Name): NonNullable<Routes[Name]> {
  const { params } = useRoute<RouteProp<Routes, Name>>();
  return (params ?? {}) as NonNullable<Routes[Name]>;
}
