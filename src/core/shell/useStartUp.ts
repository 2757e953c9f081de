import { useCallback, useEffect, useState } from 'react'

import { useAuthActions, useLoggedIn } from '@/core/session'
import { fetchBootstrap } from '@/data/context'
import { setGraphQLClientLink } from '@/data/graphql'
import { isNetworkError, setupHttpRequestInterceptor, setUpHttpInterceptor } from '@/data/http'
import { configureRestClient } from '@/data/rest'

/** Finds out whether somebody is signed in, and signs them out again when the platform ends their session. */
export function useStartUp() {
  const { isLoggedIn, setIsLoggedIn } = useLoggedIn()
  const { logout } = useAuthActions()
  const [isBusy, setIsBusy] = useState(true)

  useEffect(() => {
    const sending = setupHttpRequestInterceptor()
    const receiving = setUpHttpInterceptor(async details => {
      void logout({ errorMessage: JSON.stringify(details) }) // the request that noticed need not wait for it
    })
    return () => {
      sending.remove()
      receiving.remove()
    }
  }, [logout])

  const start = useCallback(async () => {
    try {
      await configureRestClient()
      await setGraphQLClientLink()
      setIsLoggedIn(await fetchBootstrap())
    } catch (error) {
      if (!isNetworkError(error)) await logout({ type: 'emergency' })
    } finally {
      setIsBusy(false)
    }
  }, [logout, setIsLoggedIn])

  useEffect(() => void start(), [start])

  return { isBusy, isLoggedIn, start }
}
