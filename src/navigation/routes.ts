import { type ComponentType } from 'react';

export type RootRoutes = { Home: undefined };

export type Screens = { [Route in keyof RootRoutes]: ComponentType };
