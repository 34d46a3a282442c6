/*
 * Holds the theme in use, which starts as the default one, exported again here.
 */
import { defaultTheme, type Theme } from '@/styles/palette';

import { createFieldStore } from './createFieldStore';

export const defaultValues: { theme: Theme } = { theme: defaultTheme };

export const useThemeStore = createFieldStore(defaultValues);

export { defaultTheme };
