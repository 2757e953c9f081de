import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { onNoticeEnd, pause } from '@/core/network'
import { getBecomeAccessId } from '@/core/storage'
import { hasQuorvelleCookies } from '@/data/http'
import { configureRestClient } from '@/data/rest'
import { LoggedOutFlow } from '@/modules/auth'
import { Loader } from '@/orlim/atoms/Loader'
import { signOut, useLoggedIn } from '@/session'

import { animatedSplashStore } from '../root/animatedSplashStore'
import { navigatorStore } from '../root/navigatorStore'
import { LoggedInFlow, version, whoIsThere } from './firstQuestions'
import { useMinimumVersionControl } from './useMinimumVersionControl'
import { useStart } from './useStart'

/** Long enough for the sign-in form to be there, short enough for nobody to be done with it. */
const WHILE_TYPING = 1_000

/** Finds out who is there, and shows the signed-in or the signed-out half of the app. */
export const AuthLoadingScreen = observer(function AuthLoadingScreen() {
  const { isLoggedIn, setIsLoggedIn } = useLoggedIn()
  const { check, satisfiesMinimum } = useMinimumVersionControl()

  const state = useStart({
    type: 'AuthLoadingScreen',
    hint: "isNetworkError': ",
    run: async ask => {
      await configureRestClient(Boolean(await getBecomeAccessId()))
      const isVersionKnown = ask(version.ask)
      const isSomebodyThere = ask(() => pause(0).then(whoIsThere.ask)) // leaves after the other
      isSomebodyThere.catch(() => {}) // a start that has failed over the version waits for it no more
      await isVersionKnown
      check()
      const isSignedIn = await isSomebodyThere
      // The platform has ended the session meanwhile: whoever signs in next must find nothing of the last person.
      if (!isSignedIn && (await hasQuorvelleCookies())) await signOut()
      else await setIsLoggedIn(isSignedIn)
    },
  })

  // A version that is too old sees neither half: what lies under the splash could still be pressed.
  const isReady = state !== 'running' && satisfiesMinimum
  useEffect(() => {
    navigatorStore().setAppReady(isReady)
    return () => navigatorStore().setAppReady(false) // or an app that Android draws anew would take its link too soon
  }, [isReady])

  useEffect(() => {
    if (!isReady) return
    return onNoticeEnd(() => void version.ask().then(check, () => {})) // nothing else asks while the app runs
  }, [isReady, check])

  const isSignedOut = isReady && !isLoggedIn
  useEffect(() => {
    if (!isSignedOut) return
    animatedSplashStore().setReady()
    const timer = setTimeout(() => void LoggedInFlow.preload(), WHILE_TYPING)
    return () => clearTimeout(timer)
  }, [isSignedOut])

  if (!isReady) return <Loader />
  return isLoggedIn ? <LoggedInFlow /> : <LoggedOutFlow />
})
