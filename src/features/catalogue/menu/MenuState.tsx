import { type PropsWithChildren, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { NoStores } from '@/features/location/stores/NoStores';
import { useMissingStore } from '@/services/stores/hooks';
import { useStoresStore } from '@/stores/useStoresStore';
import { $space } from '@/styles/layout';

import { EmptyProductsByCategoryList } from './EmptyProductsByCategoryList';
import { type Menu } from './useMenu';

interface MenuStateProps extends PropsWithChildren {
  menu: Menu;
  isThere?: boolean;
  placeholder: ReactNode;
  /** What floats at the foot of the screen hides no button. */
  bottomSpace?: number;
}

/** Without a restaurant there is no menu, whatever the former one has cooked. */
function useMenuStore() {
  const hasStore = useStoresStore((state) => state.selectedStore !== undefined);
  const { isStoreMissing, searchAgain } = useMissingStore();
  return { isStoreMissing: !hasStore && isStoreMissing, searchAgain };
}

export function useIsMenuShown({ categories }: Menu): boolean {
  const { isStoreMissing } = useMenuStore();
  return categories.length > 0 && !isStoreMissing;
}

/** Shows the menu, or why there is none. As long as a restaurant or its menu is on the way, the placeholder stands. */
export function MenuState({
  menu,
  isThere = menu.categories.length > 0,
  placeholder,
  bottomSpace = 0,
  children,
}: MenuStateProps) {
  const { isStoreMissing, searchAgain } = useMenuStore();
  if (isThere && !isStoreMissing) return children;
  if (!menu.isAtRest && !isStoreMissing) return placeholder;
  return (
    <View style={[styles.screen, { paddingBottom: bottomSpace }]}>
      {isStoreMissing ? (
        <ScrollView contentContainerStyle={styles.page} alwaysBounceVertical={false}>
          <NoStores onRetry={searchAgain} />
        </ScrollView>
      ) : (
        <EmptyProductsByCategoryList onRefresh={menu.refresh} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'center', padding: $space.xl },
});
