import { createNavigationContainerRef, type ParamListBase } from 'expo-router/react-navigation'

/** The inner navigation container, for code that navigates or asks for the current screen from outside any screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>()
