import type { ParamListBase } from 'expo-router/react-navigation'
// Not from the package's entry: everything that logs imports this file, and would load all of the navigation.
import { createNavigationContainerRef } from 'expo-router/build/react-navigation/core/createNavigationContainerRef'

/** The inner navigation container, for code that navigates or asks for the current screen from outside any screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()
