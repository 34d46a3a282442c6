import { HomeScreen } from '@/features/catalogue/home/HomeScreen';
import { type Screens, type SharedPieces } from '@/navigation/routes';

/** Which screen stands behind each route. A route without one can't be reached. */
export const screens: Screens = { Home: HomeScreen };

/** What features add around and above all screens. */
export const sharedPieces: Partial<SharedPieces> = {};
