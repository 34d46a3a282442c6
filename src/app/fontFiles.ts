import { Barlow_400Regular } from '@expo-google-fonts/barlow/400Regular';
import { Barlow_600SemiBold } from '@expo-google-fonts/barlow/600SemiBold';
import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';

/** Every style names fonts by these three families only. */
export const fontFiles = {
  regular: Barlow_400Regular as number,
  medium: Barlow_600SemiBold as number,
  bold: BarlowCondensed_700Bold as number,
};
