import { useEffect } from 'react'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { promptFinishDemo } from '@/session/demo'

/** Draws nothing: it asks over the app, which is there again for those who stay in the demo. */
export function EndDemo() {
  const navigation = useStackNavigation()
  useEffect(() => {
    navigation.popTo(ROUTES.authLoadingScreen)
    promptFinishDemo({ source: 'link' })
  }, [navigation])
  return null
}
