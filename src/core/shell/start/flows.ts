import { lazy } from 'react'

/** Either half of the app loads only when it is needed; which one that will be is known before it is drawn. */
const loadLoggedIn = () => import('../signedIn/LoggedInFlow')
const loadLoggedOut = () => import('@/modules/auth/screens/LoggedOutFlow')

export const LoggedInFlow = lazy(loadLoggedIn)
export const LoggedOutFlow = lazy(loadLoggedOut)

/** Fetches the half that is likely to come while the start-up still waits for the platform. */
export const preloadFlow = (hasSession: boolean) => void (hasSession ? loadLoggedIn() : loadLoggedOut())
