/*
 * Registers `App` as the root component, after the launch-time module has loaded.
 */
import { registerRootComponent } from 'expo';

import '@/utils/launchTime';
import { App } from '@/app/App';

registerRootComponent(App);
