import {
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetModal,
  type BottomSheetModalProps,
  BottomSheetScrollView,
} from '@gorhom/bottom-sheet';
import {
  Fragment,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import { Dimensions, Platform, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';

import { $radius, $shadow, $space } from '@/styles/layout';
import { $palette } from '@/styles/palette';

import { AnimatedBackdrop } from '../AnimatedBackdrop';
import { getReach, useCover, useIsCovered } from '../overlays/covers';
import { ToastHost } from '../overlays/Toast';
import { useBackButton } from '../useBackButton';

export interface SheetProps extends PropsWithChildren {
  visible: boolean;
  /** What the sheet is called, for whoever can't see it. */
  name: string;
  /** A tap beside the sheet, a swipe down and the back button ask for this. */
  onClose: () => void;
  /** Heights, as "25%" of the screen or in points. Without them the sheet is as high as its content. */
  snapPoints?: (string | number)[];
  /** At which of them it opens. */
  opensAt?: number;
  /** The customer has drawn the sheet up to a further height. */
  onExpand?: () => void;
  /** Stays in reach at the lower edge while the content scrolls. The sheet needs a height for it. */
  footer?: ReactNode;
}

/** Content that asks for more than the screen gets all of it, and scrolls. */
function fitIntoScreen(height: string | number, topInset: number): string | number {
  if (typeof height === 'number') return height;
  const percent = Math.min(Number.parseFloat(height), 100);
  // Above Android's keyboard there is less room to take a part of: a sheet rises with it, and keeps its height.
  return Platform.OS === 'android'
    ? ((Dimensions.get('screen').height - topInset) * percent) / 100
    : `${percent}%`;
}

/** An iPhone shows modal screens above the app's own window, and sheets have to lie above those. */
const Window = Platform.OS === 'ios' ? FullWindowOverlay : Fragment;

/** Steps aside for dialogs and pages, which would else lie under it. What was typed in it stays. */
function SheetLayer({ children }: { children?: ReactNode }) {
  const isCovered = useIsCovered('sheet');
  return (
    <Window>
      <View
        style={[styles.layer, isCovered && styles.unseen]}
        pointerEvents="box-none"
        {...getReach(isCovered)}
      >
        {children}
        {/* The app's own messages lie under the sheet. */}
        {!isCovered && <ToastHost />}
      </View>
    </Window>
  );
}

// The library's own ones introduce themselves to screen readers, in English.
const Grip = () => <View style={styles.grip} />;
const Paper = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[styles.sheet, style]} pointerEvents={pointerEvents} />
);

/** In a browser, a view is an element of the page. */
const holdsFocus = (view: View | null) =>
  (view as unknown as HTMLElement | null)?.contains(document.activeElement);

/** On a keyboard, Escape closes what the back button closes. */
function useEscape(isOpen: boolean, close: () => void) {
  const press = useEffectEvent(({ key }: KeyboardEvent) => key === 'Escape' && close());
  useEffect(() => {
    if (!isOpen || Platform.OS !== 'web') return;
    const listen = (event: KeyboardEvent) => press(event);
    document.addEventListener('keydown', listen);
    return () => document.removeEventListener('keydown', listen);
  }, [isOpen]);
}

/**
 * A bottom sheet over the whole app, with the app's backdrop. Its content scrolls. It is drawn elsewhere in
 * the tree: what it needs from a context around it (a form, for instance) has to be read outside.
 */
export function Sheet({
  visible,
  name,
  onClose,
  snapPoints,
  opensAt = 0,
  onExpand,
  footer,
  children,
}: SheetProps) {
  const sheet = useRef<BottomSheetModal>(null);
  const isPresented = useRef(false);
  const content = useRef<View>(null);
  const insets = use(SafeAreaInsetsContext);
  const isInFront = useCover('sheet', visible);
  useBackButton(visible, onClose);
  useEscape(isInFront, onClose);

  useEffect(() => {
    if (visible) sheet.current?.present();
    // A sheet that is told to go while it isn't there never comes again.
    else if (isPresented.current) sheet.current?.dismiss();
    isPresented.current = visible;
  }, [visible]);

  const endDismissal = () => {
    const wentByItself = isPresented.current;
    isPresented.current = false;
    if (wentByItself) onClose();
  };

  const settle = (index: number) => {
    // Whoever uses a keyboard goes into the sheet with it, unless a field in it has it already.
    if (index >= 0 && Platform.OS === 'web' && !holdsFocus(content.current)) content.current?.focus();
    if (index > opensAt) onExpand?.();
  };

  const renderBackdrop = (backdrop: BottomSheetBackdropProps) => (
    <AnimatedBackdrop {...backdrop} onPress={onClose} />
  );
  const dialog = {
    ref: content,
    tabIndex: -1,
    role: 'dialog',
    'aria-modal': true,
    'aria-label': name,
    onAccessibilityEscape: onClose,
  } as const;
  const { top = 0, bottom: edge = 0 } = insets ?? {};
  return (
    <BottomSheetModal
      ref={sheet}
      snapPoints={snapPoints?.map((height) => fitIntoScreen(height, top))}
      index={opensAt}
      enableDynamicSizing={!snapPoints}
      topInset={top}
      // It rises with the keyboard, and goes back with it.
      keyboardBlurBehavior="restore"
      // As one element, the sheet would hide all that is in it from an iPhone's screen reader.
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      onChange={settle}
      onDismiss={endDismissal}
      backdropComponent={renderBackdrop}
      containerComponent={SheetLayer as BottomSheetModalProps['containerComponent']}
      handleComponent={Grip}
      backgroundComponent={Paper}
    >
      {footer ? (
        // What stays in reach belongs to the dialog, or no screen reader would find it.
        <View {...dialog} style={styles.whole}>
          <BottomSheetScrollView style={styles.whole}>
            <View style={[styles.content, styles.aboveFooter]}>{children}</View>
          </BottomSheetScrollView>
          <View style={[styles.footer, { paddingBottom: $space.l + edge }]}>{footer}</View>
        </View>
      ) : (
        <BottomSheetScrollView>
          <View {...dialog} style={[styles.content, { paddingBottom: $space.xl + edge }]}>
            {children}
          </View>
        </BottomSheetScrollView>
      )}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: $radius.large,
    borderTopRightRadius: $radius.large,
    backgroundColor: $palette.white,
    ...$shadow.sheet,
  },
  layer: StyleSheet.absoluteFill,
  unseen: { opacity: 0 },
  grip: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    margin: 10,
    borderRadius: $radius.pill,
    backgroundColor: $palette.gray2,
  },
  content: { paddingHorizontal: $space.edge },
  whole: { flex: 1 },
  aboveFooter: { paddingBottom: $space.l },
  footer: { paddingTop: $space.m, paddingHorizontal: $space.edge, backgroundColor: $palette.white },
});
