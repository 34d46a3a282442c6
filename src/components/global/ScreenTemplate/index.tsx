import { type PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { $palette } from '@/styles/palette';

import { ErrorBoundary } from '../ErrorBoundary';

export { useDimensions } from './useDimensions';

export interface ScreenTemplateProps extends PropsWithChildren {
  /** Off for a screen that scrolls a part of itself. */
  scrollable?: boolean;
}

/** The frame of every screen: it fills what header and tab bar leave free, and a crash ends at its edge. */
export const ScreenTemplate = ({ scrollable = true, children }: ScreenTemplateProps) => (
  <ErrorBoundary>
    <View style={styles.area}>
      {scrollable ? (
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          // While somebody types, a button takes the first tap, and no field lies under the keyboard.
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
        >
          {children}
        </ScrollView>
      ) : (
        children
      )}
    </View>
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', backgroundColor: $palette.white },
  content: { flexGrow: 1, backgroundColor: $palette.white },
});
