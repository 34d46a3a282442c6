import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { type Screens } from '@/navigation/routes';

/** Which screen stands behind each route. */
export const screens: Screens = { Home: HomeScreen };
