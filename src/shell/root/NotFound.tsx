import { usePathname, useRouter } from 'expo-router'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { navigatorStore } from './navigatorStore'

/** An address that no file serves belongs to the inner navigation: this steps back to it once it can take it. */
export const NotFound = observer(function NotFound() {
  const router = useRouter()
  const path = usePathname()
  const { appReady } = navigatorStore()
  useEffect(() => {
    if (!appReady) return
    if (router.canGoBack()) router.back()
    else router.replace('/')
    // The page below has taken over the address's parts, and would keep them in its own.
    return () => router.setParams({ 'not-found': undefined })
  }, [appReady, path, router])
  return null
})
