import type { NavigatorScreenParams } from 'expo-router/react-navigation'

import type { ROUTES } from './routes'

/**
 * What each screen has to be told. A feature adds its own screens where it lists them; one that is named nowhere takes
 * nothing:
 *
 *     declare module '@/core/navigation/screenParams' {
 *       interface ScreenParams {
 *         [ROUTES.taskDetailScreen]: { taskId: string }
 *       }
 *     }
 */
export interface ScreenParams {
  /** Who is mentioned in any text leads here. */
  [ROUTES.employeeShow]: { employeeId: number } | { accessId: number }
}

export type ScreenName = (typeof ROUTES)[keyof typeof ROUTES]

/** The same for every screen there is, in the form that navigators take. */
export type Screens = {
  [Name in ScreenName]: Name extends keyof ScreenParams ? ScreenParams[Name] : undefined
}

/** The parameters of a screen that is a navigator itself: which of the screens in it to open, and what to tell it. */
export type InnerScreen<Name extends ScreenName> = NavigatorScreenParams<Pick<Screens, Name>> | undefined
