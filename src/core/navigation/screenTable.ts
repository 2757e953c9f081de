import type { NativeStackNavigationOptions } from 'expo-router/native-stack'
import type { ComponentType } from 'react'

import type { ScreenName, Screens } from './screenParams'

/** All that a feature says of its screens. Its stack begins with the first. */
export type ScreenTable = {
  [Name in ScreenName]?: {
    component: ComponentType
    /** Where something is chosen or written, the tab bar would only take room from the keyboard. */
    hidesTabBar?: true
    /** Asked whenever the stack is drawn: dates age. */
    getInitialParams?: () => Partial<Screens[Name]>
    getOptions?: (params: Screens[Name]) => NativeStackNavigationOptions
  }
}
