// Not from the package's entry: everything that logs imports this file, and would load all of the navigation.
import { createNavigationContainerRef } from 'expo-router/build/react-navigation/core/createNavigationContainerRef'

import type { Screens } from './screenParams'

/** The inner navigation container, for code that navigates or asks for the current screen from outside any screen. */
export const navigationRef = createNavigationContainerRef<Screens>()
