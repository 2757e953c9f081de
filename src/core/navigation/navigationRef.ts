import { createNavigationContainerRef } from './routerInternals'
import type { Screens } from './screenParams'

/** The inner navigation container, for code that navigates or asks for the current screen from outside any screen. */
export const navigationRef = createNavigationContainerRef<Screens>()
