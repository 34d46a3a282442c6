import { useNavigation } from '@react-navigation/native';
import {
  type NativeStackHeaderProps,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useLayoutEffect } from 'react';

import { HeaderScreen, type HeaderScreenProps } from '@/components/global/HeaderScreen';
import { t, type TextKey } from '@/i18n';

import { type Routes, type ScreenName } from './routes';

interface Look extends Partial<HeaderScreenProps> {
  /** A cross at the right leads back, not an arrow at the left. */
  isClosing?: boolean;
}

/** The header of most screens: what this is, and the way back. A screen with other buttons hands them over. */
export const buildHeader = ({ isClosing = false, ...buttons }: Look = {}) =>
  function Header({ navigation, options }: NativeStackHeaderProps) {
    const wayBack = { [isClosing ? 'onPressRightButton' : 'onPressLeftButton']: () => navigation.goBack() };
    return <HeaderScreen primaryTitle={options.title ?? ''} {...wayBack} {...buttons} />;
  };

/** How a screen is shown, as far as what it is opened with decides. */
export type ScreenOptions =
  NativeStackNavigationOptions | ((screen: { route: { params?: object } }) => NativeStackNavigationOptions);

/**
 * The header stands in the first picture of its screen, before the screen itself is drawn: so its title is told here, or
 * read from what the screen is opened with.
 */
export function withHeader<Name extends ScreenName>(
  title?: TextKey | ((params: NonNullable<Routes[Name]>) => string | undefined),
  look?: Look,
  options?: NativeStackNavigationOptions,
) {
  const header = buildHeader(look);
  return ({ route }: { route: { params?: object } }): NativeStackNavigationOptions => ({
    headerShown: true,
    header,
    title:
      typeof title === 'function'
        ? title((route.params ?? {}) as NonNullable<Routes[Name]>)
        : title && t(title),
    ...options,
  });
}

/**
 * For a title that is known only once the screen has read something. It needs one until then, too: a link may have
 * opened the screen over another of its kind.
 */
export function useTitle(title: string): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ title });
  }, [navigation, title]);
}
