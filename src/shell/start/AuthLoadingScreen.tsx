import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState } from 'react'

import { lateComponent } from '@/core/hooks'
import { useAuthActions, useLoggedIn } from '@/session'
import { getBecomeAccessId } from '@/core/storage'
import { fetchBootstrap } from '@/data/context'
import { hasQuorvelleCookies, setupHttpRequestInterceptor, setUpHttpInterceptor } from '@/data/http'
import { configureRestClient } from '@/data/rest'
import { LoggedOutFlow } from '@/modules/auth'
import { Loader } from '@/orlim/atoms/Loader'

import { animatedSplashStore } from '../root/animatedSplashStore'
import { navigatorStore } from '../root/navigatorStore'
import { isLostLine } from './reportStartFailure'
import { useMinimumVersionControl } from './useMinimumVersionControl'

/** The larger half of the app. It comes when somebody is signed in, or is about to be. */
const LoggedInFlow = lateComponent(() => import('../signedIn/LoggedInFlow'))

/** Long enough for the sign-in form to be there, short enough for nobody to be done with it. */
const WHILE_TYPING = 1_000

/** Finds out who is there, and shows the signed-in or the signed-out half of the app. */
export const AuthLoadingScreen = observer(function AuthLoadingScreen() {
  const { isLoggedIn, setIsLoggedIn } = useLoggedIn()
  const { logout } = useAuthActions()
  const { fetch, check, satisfiesMinimum } = useMinimumVersionControl()
  const [isLoading, setIsLoading] = useState(true)
  const [isFinished, setIsFinished] = useState(false)
  const finish = useCallback(() => setIsFinished(true), [])

  useEffect(() => {
    // In place before the first request: each one needs the session, and may find it ended.
    const sending = setupHttpRequestInterceptor()
    const receiving = setUpHttpInterceptor(async details => {
      void logout({ errorMessage: JSON.stringify(details) }) // the request that noticed need not wait for it
    })

    const start = async () => {
      if (await hasQuorvelleCookies()) void LoggedInFlow.preload()
      await configureRestClient(Boolean(await getBecomeAccessId()))
      await fetch()
      check()
      await setIsLoggedIn(await fetchBootstrap())
    }
    start()
      .then(finish)
      .catch((error: unknown) => {
        if (isLostLine(error, 'AuthLoadingScreen', "isNetworkError': ")) return
        void logout({ type: 'emergency', errorMessage: String(error) }) // a sign-in waits for its end, the form needn't
        finish()
      })
      .finally(() => setIsLoading(false))

    return () => {
      sending.remove()
      receiving.remove()
    }
  }, [logout, setIsLoggedIn, fetch, check, finish])

  const isReady = isFinished && satisfiesMinimum
  useEffect(() => navigatorStore().setAppReady(isReady), [isReady])

  const isSignedOut = !isLoading && !isLoggedIn
  useEffect(() => {
    if (!isSignedOut) return
    animatedSplashStore().setReady()
    const timer = setTimeout(() => void LoggedInFlow.preload(), WHILE_TYPING)
    return () => clearTimeout(timer)
  }, [isSignedOut])

  if (isLoading) return <Loader />
  return isLoggedIn ? <LoggedInFlow onAppReady={finish} /> : <LoggedOutFlow />
})
