import { usePathname, useRouter } from 'expo-router'
import { useNavigation } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { navigatorStore } from './navigatorStore'

/** For an address without a file in `routes`, which the inner navigation opens: goes back to that, once it can do so. */
export const NotFound = observer(function NotFound() {
  const router = useRouter()
  const navigation = useNavigation()
  const path = usePathname()
  const { appReady } = navigatorStore()
  useEffect(() => {
    if (!appReady) return
    // The router itself can't tell yet where Android draws a started app anew, and a second index page is a second app.
    if (navigation.canGoBack()) navigation.goBack()
    else router.replace('/')
    // The page below has taken over the address's parts, and would keep them in its own.
    return () => router.setParams({ 'not-found': undefined })
  }, [appReady, navigation, path, router])
  return null
})
